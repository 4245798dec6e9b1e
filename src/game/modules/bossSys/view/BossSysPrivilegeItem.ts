/*
 * Shows one privilege as a list of text lines, with either its price and button or a mark that it
 * is active. The owner calls updateItem with a position in OFFERS, and that position then decides
 * the text, the price and the request. A change of the privilege flags comes back through
 * updataBtn, which switches between the two nodes.
 */
import { App } from '../../../../App';
import { CFG_PrivilegeConfig } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Node } from '../../../../engine/node/Node';
import type { Markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { blow, GREAT } from '../../../component/pictures/blow';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { Misc15 } from '../../../net/protocol/Misc15';
import type { AssetComp } from '../../commonComp/prices/AssetComp';

/** Each is woken for ever by a card of its own. */
const OFFERS = [
  { id: 26, card: 697 },
  { id: 27, card: 698 },
] as const;
const LINES = '//';

/** One of the two: what it gives, and its card unless it is active. */
export class BossSysPrivilegeItem extends BComponent {
  lines!: VirtualViewList<Markup>;
  cost!: AssetComp;
  btn!: UIButton;
  offer!: Node;
  active!: Node;
  /**
   * Index into OFFERS. It has to be 0 or 1, since the lookups assume that an entry exists.
   */
  private offered = 0;

  protected override onLoad(): void {
    this.btn.setOnClick(this.buy, this);
    this.listenOwn([Prop.PrivilegeActiveFlag], () => this.updataBtn(true));
  }

  updateItem(offered: number): void {
    this.offered = offered;
    // The description holds several lines in one string: 'a//b' becomes two entries. A missing row
    // gives an empty list.
    const text = CFG_PrivilegeConfig.getOrNull(OFFERS[offered]!.id)?.desc2;
    this.lines.ShowData((text?.split(LINES) ?? []) as Markup[]);
    this.cost.setData(this.price);
    this.updataBtn();
  }

  private get price() {
    return { type: Prop.Item, id: OFFERS[this.offered]!.card, count: 1 };
  }

  updataBtn(isNews = false): void {
    const isActive = PrivilegeMgr.instance.getPrivilegeIdIsActive(OFFERS[this.offered]!.id);
    // The effect needs the old state of the node, so this comes before the assignment below. It
    // plays when news turns the privilege active, not when the panel opens on one that already is.
    if (isNews && isActive && !this.active.active) blow(this.node, GREAT);
    this.active.active = isActive;
    this.offer.active = !isActive;
  }

  private buy(): void {
    const { id } = OFFERS[this.offered]!;
    // The request is handed over as a callback for when the card is there; the display changes
    // later, once the flags do.
    GlobalFunc.isEnough(this.price, TIPS_TYPE.matrial, () => Misc15.sendConsumePrivilege(id), App);
  }
}
