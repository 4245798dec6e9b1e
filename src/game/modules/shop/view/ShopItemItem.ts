/*
 * Draws a ware as an offer card and decides what a tap on it does. A ware with a price opens the
 * window where the number is chosen; one without goes through limit and bag room here, and is then
 * asked for at once or after an advertisement. The small helpers for room, title and item take a
 * plain reward entry, so they work without a card.
 */
import { App } from '../../../../App';
import type { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { RewardEntry } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Store4 } from '../../../net/protocol/Store4';
import { StringUtils } from '../../../utils/StringUtils';
import { BagManager } from '../../bag/model/BagManager';
import { OfferCard } from '../../commonComp/prices/OfferCard';
import { now } from '../model/buying';
import { canBuy, GENERAL_STORE, leftOf } from '../model/wares';

/**
 * Looked up by limit_type. Place 0 is empty because such a ware has no limit, and a kind beyond
 * the list gets no words but keeps its number.
 */
const LIMITS = ['', '每日可购：', '每周可购：', '每月可购：', '永久限购：'];

/** One of what is bought, whatever a purchase gives. */
export const fits = ({ id, type }: RewardEntry): boolean => {
  // Asks for room for a single piece, whatever the entry's count. The tip is shown here, so a
  // caller only has to stop on false.
  const hasRoom = BagManager.instance.checkCanPutInBag(GlobalFunc.parseItem(id, type, 1));
  if (!hasRoom) App.showTip('背包已满');
  return hasRoom;
};

/**
 * One piece keeps the bare name; with 5 the name is followed by X and the formatted count.
 */
export const titleOf = (name: string, { count }: RewardEntry): string =>
  count > 1 ? `${name}X${StringUtils.formatCurrencyKM(count, 2)}` : name;

export const itemOf = ({ id, type, count, quality, strong }: RewardEntry) =>
  GlobalFunc.parseItem(id, type, count, quality, strong);

/** Something that a store of the game sells. */
export class ShopItemItem extends OfferCard<CFG_StoreItem> {
  override UpdateItem(ware: CFG_StoreItem, index = 0): void {
    super.UpdateItem(ware, index);
    const [goods] = ware.item;
    if (!goods) return;
    const left = leftOf(ware);
    const isLimited = ware.limit_type > 0 && Number.isFinite(left);
    // A limited ware with -1 left shows 0 and counts as sold out. A numeric discount gets its sign
    // added, while a text is shown as it is. The lock carries the name of the condition, and only
    // while that isn't met.
    this.showOffer({
      name: titleOf(ware.name, goods),
      item: itemOf(goods),
      price: ware.price[0],
      isAd: ware.ad_id > 0,
      oldPrice: `${ware.show_price}`,
      discount: typeof ware.discount === 'number' ? `${ware.discount}折` : ware.discount,
      isHot: !!ware.tag,
      limit: isLimited ? `${LIMITS[ware.limit_type] ?? ''}${Math.max(0, left)}` : '',
      lock: ConditionStd.checkAllMet(ware.buy_condition) ? undefined : ConditionStd.getName(ware.buy_condition),
      isSoldOut: isLimited && left <= 0,
    });
  }

  protected override onClick(): void {
    const ware = this.mData;
    if (!ware) return;
    const { id, idx, price, item, ad_id } = ware;
    if (price[0]?.count) return void App.ViewManager.show(ViewId.ITEM_BUY_VIEW1, { type: GENERAL_STORE, data: ware });
    // The room is asked for last, since fits may show a tip of its own and there is no use in that
    // if the purchase is refused anyway.
    if (!canBuy(ware, true) || !item[0] || !fits(item[0])) return;
    if (ad_id) this.watchAd(ware);
    else now(() => Store4.sendBuyStoreItem(id, idx, 1));
  }

  private watchAd({ id, idx, ad_id }: CFG_StoreItem): void {
    const sdk = App.SdkManger;
    if (!sdk.hasAd(true)) return;
    if (sdk.getAdLeftCount(ad_id) <= 0) return App.showTip('广告次数不足');
    if (sdk.isAdCd(ad_id)) return App.showTip('广告冷却中');
    // The purchase is sent from the callback, not after the call, so it waits for showAd to report
    // back.
    sdk.showAd(ad_id, () => now(() => Store4.sendBuyStoreItem(id, idx, 1, true)), this);
  }
}
