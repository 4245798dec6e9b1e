/*
 * Shows one ware as an offer card and handles a tap on it: a ware still to be had opens the buying
 * window, a used up one only gives a tip. What is left is asked anew at the tap, not taken from
 * the drawing.
 */
import { App } from '../../../../App';
import type { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { ViewId } from '../../../../config/ViewConst';
import { OfferCard } from '../../commonComp/prices/OfferCard';
import { GENERAL_STORE, leftOf } from '../model/wares';
import { itemOf, titleOf } from './ShopItemItem';

/** Something for the coins of a carnival. */
export class AdventureShopItem extends OfferCard<CFG_StoreItem> {
  override UpdateItem(ware: CFG_StoreItem, index = 0): void {
    super.UpdateItem(ware, index);
    const [goods] = ware.item;
    if (!goods) return;
    // An infinite count means no limit: no limit text, and never sold out. Otherwise 3 left reads
    // 限购：3, while 0 or less reads 0 and marks the card sold out.
    const left = leftOf(ware);
    this.showOffer({
      name: titleOf(ware.name, goods),
      item: itemOf(goods),
      price: ware.price[0],
      limit: Number.isFinite(left) ? `限购：${Math.max(0, left)}` : '',
      isSoldOut: left <= 0,
    });
  }

  protected override onClick(): void {
    const ware = this.mData;
    if (!ware) return;
    if (leftOf(ware) <= 0) App.showTip('已售罄');
    else App.ViewManager.show(ViewId.ITEM_BUY_VIEW1, { type: GENERAL_STORE, data: ware });
  }
}
