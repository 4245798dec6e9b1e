/*
 * The rewards in the bags are split into money and other things, and the money is shown plain, as
 * a bonus percentage and as the final sum. Whether the run was won decides which bags count and
 * whether the bonus applies. A subclass calls showWorth with the bonus rate, may replace showItems
 * to present the things differently, and calls leave to end the run.
 */
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { RewardEntry } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { ownNumber } from '../../../../manager/ownNumber';
import { PlainView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import type { ResSprite } from '../../../component/pictures/ResSprite';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { SecretAwardItem } from '../../commonComp/rewards/SecretAwardItem';
import { sumOf } from '../../shop/model/awards';
import { BoxBagMgr } from '../model/BoxBagMgr';
import { BagType } from '../model/grid';
import { percentOf, withRate } from '../model/loot';
import type { BoxBagGridCom } from './BoxBagGridCom';

const { FIGHT, SAFE } = BagType;

/** What a run has brought: the bags, what they are worth, and what else was in them. */
export abstract class RunWorthView<Data> extends PlainView<Data> {
  closeMaskBtn!: UIButton;
  fightBagCom!: BoxBagGridCom;
  safeBagCom!: BoxBagGridCom;
  valLab!: Label;
  rateLab!: Label;
  resultLab!: Label;
  moneyIcon!: ResSprite;
  collectNode!: Node;
  godContent!: CellRow<SecretAwardItem>;

  override isBaseView = true;
  protected readonly bags = BoxBagMgr.instance;

  /** Of a run that was lost, only the safe box comes home. */
  protected showWorth(wonRate: number): void {
    const { bags } = this;
    // The status is read from the manager on each call, so calling again after it has changed
    // gives the right bags.
    const rewards = (bags.isWin ? [FIGHT, SAFE] : [SAFE]).flatMap((bag) => bags.calBaseRewardsByType(bag));
    const isMoney = ({ type }: RewardEntry): boolean => type === Prop.AbyssMoney;
    const money = rewards.filter(isMoney).reduce((sum, { count }) => sum + count, 0);
    // The rate passed in counts only for a win. After a loss it is 0, whatever the caller hands
    // over.
    const rate = bags.isWin ? wonRate : 0;
    // A run at twice the speed brings twice as much. Things say so on their badges.
    const times = Math.max(1, ownNumber(Prop.abyssHangRate));
    this.moneyIcon.setSpriteFrame('image/item/abyss_coin');
    // Before the bonus but with the speed: entries of 120 and 80 make 200, which at twice the
    // speed reads 400. The lower limit of 1 on the factor keeps an own number of 0 from wiping out
    // the sum.
    this.valLab.string = `${money * times}`;
    this.rateLab.string = `${percentOf(rate)}%`;
    // The bonus is worked out on the money at single speed, and the result is then multiplied.
    this.resultLab.string = `${withRate(money, rate) * times}`;
    // Here the counts aren't multiplied by the speed, unlike the money.
    const others = rewards.filter((reward) => !isMoney(reward));
    // With nothing but money in the bags the whole section is hidden.
    this.collectNode.active = others.length > 0;
    this.showItems(this.godContent, sumOf(others));
  }
  /**
   * Called with an empty list too, so an override must be able to cope with no items.
   */
  protected showItems(row: CellRow<SecretAwardItem>, items: readonly VoItemData[]): void {
    row.fill(items, (cell, item) => cell.initForShow(item, true));
  }

  /**
   * The manager is told to leave the run first, and then the window closes.
   */
  protected leave(): void {
    this.bags.leaveFuben();
    this.close();
  }
}
