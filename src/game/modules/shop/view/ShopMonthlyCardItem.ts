import { App } from '../../../../App';
import { CFG_MonthCard, CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import type { RewardList } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { escape, type Markup, markup } from '../../../../engine/parts/markup';
import { tween } from '../../../../engine/tween/Tween';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Misc15 } from '../../../net/protocol/Misc15';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { BagManager } from '../../bag/model/BagManager';
import type { bagItem } from '../../commonComp/bagItem';
import { claim } from '../model/buying';
import { type EMonthCardType, getMonthCardInfo, LAST_CLAIMS } from '../model/monthCards';
import { OfferKind } from '../model/offers';
import { pay } from '../model/pay';

const SLIDE = 100;
const SLIDE_SECONDS = 0.5;

/** "挂机时间+4小时": how much more it is stands out. */
function withGain(line: string): Markup {
  const [what = '', gain] = line.split('+');
  return gain ? markup`${escape(what)}${HtmlUtils.makeGreenHtml(escape(`+${gain}`))}` : escape(what);
}

const thingsOf = (rewards: RewardList) =>
  rewards.flatMap(({ id, type, count }) => GlobalFunc.parseItem(id, type, count) ?? []);

/** A card: what it allows, what it brings, and one button. */
export class ShopMonthlyCardItem extends BComponent {
  nodeCard!: Node;
  nodeTime!: Node;
  labTime!: Label;
  privileges: RichTextEx[] = [];
  onceRewards: bagItem[] = [];
  dailyRewards: bagItem[] = [];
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
    const { x } = nodeCard;
    nodeCard.x = x + SLIDE;
    nodeCard.opacity = 0;
    this.trackTween(tween(nodeCard).to(SLIDE_SECONDS, { x, opacity: 255 }, 'sineOut').start());
  }

  updateContent(card: EMonthCardType): void {
    const row = CFG_MonthCard.getOrNull(card);
    if (!row) return;
    this.card = card;
    const { isBuy, expireTime, onceReward, dailyReward } = getMonthCardInfo(card);
    const lines = row.desc.split('#');
    this.privileges.forEach((line, i) => {
      line.node.parent!.active = !!lines[i];
      line.string = withGain(lines[i] ?? '');
    });
    this.showRewards(this.onceRewards, row.once_reward, isBuy && !onceReward);
    this.showRewards(this.dailyRewards, row.daily_reward, isBuy && !dailyReward);
    this.nodeTime.active = isBuy;
    this.labTime.string = row.days ? `${expireTime}天` : '已激活';
    const isDue = onceReward || dailyReward;
    this.buyBtn.node.active = !isBuy;
    this.getBtn.node.active = isDue;
    this.claimedBtn.node.active = isBuy && !isDue;
    this.priceLab.string = `￥${CFG_StoreRmbItem.getOrNull(row.recharge_id)?.rmb ?? ''}`;
  }

  private showRewards(cells: readonly bagItem[], rewards: RewardList, isTaken: boolean): void {
    const things = thingsOf(rewards);
    cells.forEach((cell, i) => {
      cell.node.active = !!things[i];
      if (!things[i]) return;
      cell.initForShow(things[i], true);
      cell.setSelectMask(isTaken);
    });
  }

  private onClickBuy(): void {
    const row = this.card && CFG_MonthCard.getOrNull(this.card);
    if (row) pay(OfferKind.MonthCard, row.recharge_id);
  }

  private onClickGet(): unknown {
    const { card } = this;
    const row = card && CFG_MonthCard.getOrNull(card);
    if (!row || !BagManager.instance.checkCanPutInBagList(thingsOf([...row.once_reward, ...row.daily_reward])))
      return undefined;
    return claim(() => Misc15.sendGetMonthCardReward(card), LAST_CLAIMS[card]);
  }
}
