/*
 * Shows the outcome after an elemental boss falls: who owned it, from which server, the monster
 * itself and the awards for the player's tier. The hero is loaded and a revival requested as soon
 * as the view starts, while the result and the closing mask wait until SHOWN_AFTER has passed.
 * Only then does updateContent read the view data, look up the boss's award row and fill the
 * cells.
 */
import { App } from '../../../../App';
import { CFG_ElementBossBigMap } from '../../../../config/autoCFG/ConfigInterface';
import { UnitAnim } from '../../../../config/GameDefine';
import type { Node } from '../../../../engine/node/Node';
import { escape, markup } from '../../../../engine/parts/markup';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import { blow, MIDDLE } from '../../../component/pictures/blow';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { MapManager } from '../../../map/MapManager';
import { Property2 } from '../../../net/protocol/Property2';
import type { HeroCom } from '../../commonComp/heroes/HeroCom';
import type { MonsterCom } from '../../commonComp/heroes/MonsterCom';
import { ElementBossMgr } from '../model/ElementBossMgr';
import type { ElementalAwardItem } from './ElementalAwardItem';

/** Whose an invader was, and for what the player is paid: 1 for being there, 2 also for his server, 3 for himself too. */
interface Kill {
  readonly mid: number;
  readonly owner_name: string;
  readonly owner_srv_name: string;
  readonly awards: number;
}
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ELEMENT_RESULT_VIEW]: Kill;
  }
}

/** Nobody shall close it by the last touch of the fight. */
const SHOWN_AFTER = 0.8;
const AFTER_A_FIGHT = 3;
const [JOINED, OF_SERVER] = [1, 2];

/** An invader is down. */
export class ElementalResultView extends BaseView<Kill> {
  closeMaskBtn!: UIButton;
  heroCom!: HeroCom;
  mon!: MonsterCom;
  resultNode!: Node;
  lab1!: RichTextEx;
  lab2!: RichTextEx;
  awards!: CellRow<ElementalAwardItem>;

  override shows = 'prizes' as const;

  protected override start(): void {
    this.resultNode.active = false;
    this.closeMaskBtn.touchEnable = false;
    this.closeMaskBtn.setOnClick(this.close, this);
    if (App.acModel) this.heroCom.loadHeroActrualy(App.acModel, false, UnitAnim.idle2);
    // Sent when the view starts, not when it closes, so a dead player's revival doesn't wait for a
    // touch.
    if (MapManager.curMap?.mainPlayer?.isDead) Property2.sendRelive2(AFTER_A_FIGHT);
    // The node is made active before updateContent fills it, and the mask takes touches from the
    // same moment, so the view can't be closed by it before there is something to read.
    this.scheduleOnce(() => {
      this.resultNode.active = true;
      this.closeMaskBtn.touchEnable = true;
      this.updateContent();
    }, SHOWN_AFTER);
  }

  private updateContent(): void {
    const { mid, owner_name, owner_srv_name, awards: tier } = this.viewData;
    this.lab1.string = markup`归属者:<color=#2C85D7>${escape(owner_name)}</color>`;
    this.lab2.string = markup`归属服务器:<color=#2C85D7>${escape(owner_srv_name)}</color>`;
    void this.mon.loadMonster(mid, [0, 0, 1.6]);
    const theme = ElementBossMgr.instance.getTheme();
    // A row must match both the current theme and the boss. If several do, the last one wins; if
    // none does, the list of awards stays empty and nothing blows.
    const row = CFG_ElementBossBigMap.getList().findLast(
      ({ id, boss_list }) => id === theme && boss_list.some((boss) => boss.id === mid),
    );
    const lists = row ? [row.join_awards, row.server_awards, row.owner_awards] : [];
    // The lists stand in rising order, so the tier is also how many of them to take: 1 gives
    // join_awards, 2 adds server_awards. Any other value, such as 3, takes all that there are.
    const awards = lists.slice(0, tier === JOINED || tier === OF_SERVER ? tier : lists.length).flat();
    this.awards.fill(awards, (cell, award) => cell.show(award));
    const [first] = this.awards.cells;
    if (first) blow(first.node, MIDDLE);
  }
}
