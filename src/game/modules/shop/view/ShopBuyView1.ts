/*
 * Lets the player choose a number of one ware and pay for them together. One field, count, ties it
 * together: the stepper reports a number, changeStep stores it and prices the button for it, and a
 * tap on the button reads it back. start sets both callbacks before updateContent fills the
 * window, which closes at once if the ware or its first item is missing. A tap goes through limit,
 * bag room and money in that order, and the window closes when the request is sent.
 */
import { App } from '../../../../App';
import type { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { BaseView } from '../../../component/base/BaseView';
import type { StepCom } from '../../../component/numbers/StepCom';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { Store4 } from '../../../net/protocol/Store4';
import { ColorUtils } from '../../../utils/ColorUtils';
import { BagManager } from '../../bag/model/BagManager';
import { frameQuality } from '../../bag/model/itemPictures';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { PRICE_ALONE } from '../../commonComp/prices/AssetComp';
import type { ConsumeBtn } from '../../commonComp/prices/ConsumeBtn';
import { ownedAmount } from '../../commonComp/prices/ownedAmount';
import { now } from '../model/buying';
import { canBuy, leftOf } from '../model/wares';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.ITEM_BUY_VIEW1]: Opened;
  }
}
interface Opened {
  /** The general store. */
  readonly type: number;
  readonly data: CFG_StoreItem;
}

/** In one purchase. */
const MOST = 9999;

/** How many of something the player buys. The price lies on the button and follows the number. */
export class ShopBuyView1 extends BaseView<Opened> {
  item!: bagItem;
  light!: Node;
  nameLab!: QualityLabel;
  descLab!: RichTextEx;
  limitLab!: Label;
  step!: StepCom;
  buyBtn!: ConsumeBtn;
  private count = 1;

  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    this.step.setValueChangedCallback((count) => this.changeStep(count));
    this.buyBtn.setOnClick(this.onClickBuy, this);
    this.updateContent();
  }

  private updateContent(): void {
    const ware = this.viewData?.data;
    const [goods] = ware?.item ?? [];
    const item = goods && GlobalFunc.parseItem(goods.id, goods.type, goods.count, goods.quality, goods.strong);
    if (!ware || !item) return this.close();
    const grade = frameQuality(item);
    this.item.initForShow(item, true);
    this.light.color = ColorUtils.getColorByQuality(grade);
    this.nameLab.setName(item.getName(), grade);
    this.descLab.setImageString(item.getDesc());
    const left = leftOf(ware);
    // leftOf can give a number that isn't finite for a ware without a limit, so both tests are
    // needed before the number is written; otherwise the label stays empty.
    this.limitLab.string = ware.limit_type && Number.isFinite(left) ? `限购剩余:${left}` : '';
    this.step.minValue = 1;
    // The bounds are set before the value, so the stepper already has this ware's range when it
    // gets 1.
    this.step.maxValue = this.mostOf(ware);
    this.step.setValue(1);
    // Called here too, so that the stored count and the price on the button don't depend on
    // setValue reporting the 1.
    this.changeStep(1);
  }

  /**
   * Takes the first price entry and multiplies it by the number: 30 coins and 4 times give an item
   * of 120. A ware without a price entry gives null.
   */
  private priceOf({ price: [price] }: CFG_StoreItem, times: number): VoItemData | null {
    return price ? GlobalFunc.parseItem(price.id, price.type, price.count * times) : null;
  }

  /** As many as he can pay for and may buy, but at least one: a tap then tells what is missing. */
  private mostOf(ware: CFG_StoreItem): number {
    const price = this.priceOf(ware, 1);
    // A missing or zero price would mean dividing by nothing, so money sets no bound then. With
    // 250 owned at 60 each, this gives 4; if 3 are left to buy, the result is 3. With 50 owned it
    // gives 0, which the last line raises to 1.
    const affordable = price?.count ? Math.floor((ownedAmount(price) ?? 0) / price.count) : MOST;
    const left = leftOf(ware);
    return Math.max(1, Math.min(affordable, left > 0 ? left : MOST, MOST));
  }

  private changeStep(count: number): void {
    this.count = count;
    this.buyBtn.initByVo(this.priceOf(this.viewData.data, count), PRICE_ALONE);
  }

  private onClickBuy(): void {
    const { count } = this;
    const ware = this.viewData.data;
    const [goods] = ware.item;
    const [price] = ware.price;
    // The stepper's range is no proof that the purchase is allowed, as it never goes below 1, so
    // the limit is asked for again here.
    if (!goods || !price || !canBuy(ware, true)) return;
    if (!BagManager.instance.checkCanPutInBag(GlobalFunc.parseItem(goods.id, goods.type, count)))
      return App.showTip('背包已满');
    // The total goes into a copy. The ware's row keeps its price for one, which priceOf multiplies
    // anew at each change.
    afford({ ...price, count: price.count * count }, TIPS_TYPE.default, () =>
      now(() => {
        Store4.sendBuyStoreItem(ware.id, ware.idx, count);
        this.close();
      }),
    );
  }
}
