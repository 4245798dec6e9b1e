/*
 * Shows a month card with its privileges, its rewards and a button for its present state.
 * updateContent remembers which card it drew, and both click handlers work on that one, so a tap
 * before the first drawing does nothing. Buying goes through pay and claiming through a request to
 * the server; neither redraws the card, which waits for its owner to call updateContent again.
 */
import { App } from '../../../../App';
import { CFG_MonthCard, CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BComponent } from '../../../component/base/BComponent';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import { Misc15 } from '../../../net/protocol/Misc15';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { fillCells } from '../../commonComp/cells/fillCells';
import { itemsOf } from '../model/awards';
import { now } from '../model/buying';
import { type EMonthCardType, getMonthCardInfo } from '../model/monthCards';
import { OfferKind } from '../model/offers';
import { pay } from '../model/pay';

const SLIDE = 100;
const SLIDE_SECONDS = 0.5;

/** Something that a card allows. */
export class ShopMonthlyCardCell extends ItemBase<string> {
  labDesc!: Label;

  override UpdateItem(line: string, index = 0): void {
    super.UpdateItem(line, index);
    this.labDesc.string = line;
  }
}

/** A card: what it allows, what it brings, and one button. */
export class ShopMonthlyCardItem extends BComponent {
  nodeCard!: Node;
  nodeTime!: Node;
  labTime!: Label;
  privilegeList!: VirtualViewList<string>;
  onceRewards!: CellRow<bagItem>;
  dailyRewards!: CellRow<bagItem>;
  buyBtn!: UIButton;
  priceLab!: Label;
  getBtn!: UIButton;
  claimedBtn!: UIButton;
  private card: EMonthCardType | null = null;

  protected override onLoad(): void {
    this.buyBtn.setOnClick(this.onClickBuy, this);
    this.getBtn.setOnClick(this.onClickGet, this);
    this.claimedBtn.setOnClick(() => App.showTip('已领取'), this);
    const { nodeCard } = this;
    // The resting place is read before the card is moved aside. The card starts 100 units off and
    // unseen, and glides back to x in half a second.
    const { x } = nodeCard;
    nodeCard.x = x + SLIDE;
    nodeCard.opacity = 0;
    this.trackTween(tween(nodeCard).to(SLIDE_SECONDS, { x, opacity: 255 }, 'sineOut').start());
  }

  updateContent(card: EMonthCardType): void {
    const row = CFG_MonthCard.getOrNull(card);
    if (!row) return;
    // Stored only once the row is found, so an unknown kind leaves the former card in place, both
    // on the screen and for the buttons.
    this.card = card;
    const { isBuy, expireTime, onceReward, dailyReward } = getMonthCardInfo(card);
    // One text holds all the privileges: "a#b" becomes two lines of the list.
    this.privilegeList.UpdateData(row.desc.split('#'));
    // onceReward and dailyReward say that something is still waiting. On a bought card, a flag
    // that is off therefore means that the reward has been taken.
    fillCells(this.onceRewards, itemsOf(row.once_reward), isBuy && !onceReward);
    fillCells(this.dailyRewards, itemsOf(row.daily_reward), isBuy && !dailyReward);
    this.nodeTime.active = isBuy;
    // A card whose row has no days doesn't run out, so it shows that it is active instead of a
    // number of days.
    this.labTime.string = row.days ? `${expireTime}天` : '已激活';
    // One waiting reward is enough for the claim button. On a bought card either that button or
    // the claimed one is shown, never both.
    const isDue = onceReward || dailyReward;
    this.buyBtn.node.active = !isBuy;
    this.getBtn.node.active = isDue;
    this.claimedBtn.node.active = isBuy && !isDue;
    this.priceLab.string = `￥${CFG_StoreRmbItem.getOrNull(row.recharge_id)?.rmb ?? ''}`;
  }

  private onClickBuy(): unknown {
    // What is paid for is the row's recharge_id, not the number of the card. Without a card or its
    // row the handler ends here.
    const row = this.card && CFG_MonthCard.getOrNull(this.card);
    return row && pay(OfferKind.MonthCard, row.recharge_id);
  }

  private onClickGet(): void {
    const { card } = this;
    if (card) now(() => Misc15.sendGetMonthCardReward(card));
  }
}
