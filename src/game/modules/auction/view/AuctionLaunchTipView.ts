/*
 * Sets the currency and two prices for a relic and sends it to auction, either fresh from the bag
 * or again after it ended unsold. Choosing a currency looks up the usual price and derives the
 * limits and steps of both steppers from it. From then on each stepper moves a limit of the other.
 * Launching sends the chosen values and closes the window.
 */
import { App } from '../../../../App';
import { CFG_AuctionBase } from '../../../../config/autoCFG/ConfigInterface';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_AuctionPriceEx } from '../../../../config/newCfg/equipment/CFG_AuctionPriceEx';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { StepCom } from '../../../component/numbers/StepCom';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import { Store4 } from '../../../net/protocol/Store4';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import type { VoAuctionItem } from '../model/VoAuctionItem';
import { showName, showPrice } from './showOffer';

/**
 * The flag tells the two cases apart, and with it the type of data: a bag item when it is absent
 * or false, a whole offer when it is true.
 */
type Goods =
  | { readonly data: VoItemData; readonly isRelaunchAgain?: false }
  /** An own offer that has ended unsold. */
  | { readonly data: VoAuctionItem; readonly isRelaunchAgain: true };

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.AUCTION_LAUNCH_TIP_VIEW]: Goods;
  }
}

/**
 * Both are multiples of the usual price: LEAST gives the lowest start price and the step, MOST the
 * upper limit of both prices.
 */
const LEAST = 0.3;
const MOST = 3;

/** For how much the player offers something. */
export class AuctionLaunchTipView extends BaseView<Goods> {
  titleLab!: Label;
  item!: bagItem;
  qualityLabel!: QualityLabel;
  /** Star coins, diamonds. */
  moneyBtns: UIButton[] = [];
  tjLab!: AssetComp;
  stepCom1!: StepCom;
  stepCom2!: StepCom;
  /** What it was offered for last. */
  lastNode!: Node;
  lastInitialLab!: AssetComp;
  lastOneLab!: AssetComp;
  cancelBtn!: UIButton;
  launchBtn!: UIButton;

  override showMask = true;
  override canClickBgClose = true;

  /**
   * Place in the list of currencies, not the money type itself; this place is what the server is
   * sent.
   */
  private selectType = 0;
  /**
   * Usual price in the chosen currency, and the floor of the second price.
   */
  private usual = 0;

  protected override start(): void {
    const { itemData, last } = this;
    // What is about to be sold isn't put on meanwhile.
    App.EventManager.emitEvent(GameEvent.CLOSE_QUICKLY_WEAR_EQUIP);
    this.titleLab.string = last ? '重新上架' : '上架';
    this.item.initForAuctionShow(itemData, true, { isPreview: true });
    showName(this.qualityLabel, itemData);
    this.moneyBtns.forEach((button, i) => {
      button.setOnClick(() => this.choose(i), this);
    });
    this.cancelBtn.setOnClick(this.close, this);
    this.launchBtn.setOnClick(this.launch, this);
    // The start price is never above the other.
    this.stepCom1.setValueChangedCallback((price) => {
      // The second price has two floors. With a usual price of 1000, a start price of 600 leaves
      // its minimum at 1000, and one of 1600 lifts it to 1600.
      this.stepCom2.minValue = Math.max(this.usual, price);
    });
    this.stepCom2.setValueChangedCallback((price) => {
      this.stepCom1.maxValue = price;
    });
    // A currency that isn't in the list gives -1, which becomes 0, the first one. The callbacks
    // above are in place before this sets up the steppers.
    this.choose(Math.max(0, this.currencies.indexOf(last?.money_type ?? 0)));
  }

  private get itemData(): VoItemData {
    const { viewData } = this;
    return viewData.isRelaunchAgain ? viewData.data.itemData : viewData.data;
  }
  private get last(): VoAuctionItem['itemBase'] | null {
    return this.viewData.isRelaunchAgain ? this.viewData.data.itemBase : null;
  }
  private get currencies(): readonly number[] {
    return CFG_AuctionBase.getConstants().money_type;
  }

  /**
   * Runs for the first currency and again for each tap, and sets both steppers anew, since prices
   * in one currency say nothing about another.
   */
  private choose(currency: number): void {
    const { last } = this;
    const money = this.currencies[currency]!;
    const usual = CFG_AuctionPriceEx.getAuctionPriceRange(this.itemData)[currency]!;
    // For a usual price of 1000 the step is 300. The start price then ranges from 300 to 3000, the
    // second price from 1000 to 3000.
    const step = Math.floor(usual * LEAST);
    this.selectType = currency;
    // Set before the steppers, because the callback of the first one reads it.
    this.usual = usual;
    this.moneyBtns[currency]!.checked = true;
    this.stepCom1.init(step, MOST * usual, step, usual);
    this.stepCom2.init(usual, MOST * usual, step, MOST * usual);
    showPrice(this.tjLab, money, usual);
    // The former prices are in the former currency, so they show only while that one is chosen.
    // For a relic from the bag there are none, and the node stays hidden.
    this.lastNode.active = last?.money_type === money;
    if (!last) return;
    showPrice(this.lastInitialLab, money, last.cur_price);
    showPrice(this.lastOneLab, money, last.final_price);
  }

  private launch(): void {
    const { viewData, selectType } = this;
    const prices = [this.stepCom1.currentValue, this.stepCom2.currentValue] as const;
    // An offer put up again is named by its series, while a new one is sent as the item itself.
    if (viewData.isRelaunchAgain) Store4.sendReAuction(viewData.data.series, selectType, ...prices);
    else Store4.sendAuctionItem(viewData.data, selectType, ...prices);
    this.close();
  }
}
