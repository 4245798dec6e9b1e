import { App } from '../../../../App';
import type { CFG_MysticShop, CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { RewardEntry } from '../../../../config/struct/cells';
import { ViewId } from '../../../../config/ViewConst';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { Store4 } from '../../../net/protocol/Store4';
import { StringUtils } from '../../../utils/StringUtils';
import { BagManager } from '../../bag/model/BagManager';
import { OfferCard } from '../../commonComp/OfferCard';
import { canBuy, GENERAL_STORE, leftOf } from '../model/wares';

/** Something that the travelling merchant has with him today. */
export interface MysticOffer {
  /** Its place in his list, from 0. */
  readonly id: number;
  readonly isBuy: boolean;
}

const LIMITS = ['', '每日可购：', '每周可购：', '每月可购：', '永久限购：'];

/** One of what is bought, whatever a purchase gives. */
const fits = ({ id, type }: RewardEntry): boolean => {
  const hasRoom = BagManager.instance.checkCanPutInBag(GlobalFunc.parseItem(id, type, 1));
  if (!hasRoom) App.showTip('背包已满');
  return hasRoom;
};

const titleOf = (name: string, { count }: RewardEntry): string =>
  count > 1 ? `${name}X${StringUtils.formatCurrencyKM(count, 2)}` : name;

const itemOf = ({ id, type, count, quality, strong }: RewardEntry) =>
  GlobalFunc.parseItem(id, type, count, quality, strong);

/** Something that a store of the game sells. Each cell serves a store or the travelling merchant, never both. */
export class ShopItemItem extends OfferCard<CFG_StoreItem> {
  private mystic: { readonly row: CFG_MysticShop; readonly offer: MysticOffer } | null = null;

  override UpdateItem(ware: CFG_StoreItem, index = 0): void {
    super.UpdateItem(ware, index);
    const [goods] = ware.item;
    if (!goods) return;
    const left = leftOf(ware);
    const isLimited = ware.limit_type > 0 && Number.isFinite(left);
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

  initData(row: CFG_MysticShop, offer: MysticOffer): void {
    this.mystic = { row, offer };
    const [goods] = row.awards;
    if (!goods) return;
    this.showOffer({
      ...{ name: titleOf(row.name, goods), item: itemOf(goods), price: row.consumes[0], isSoldOut: offer.isBuy },
    });
  }

  protected override onClick(): void {
    if (this.mystic) return this.buyMystic(this.mystic);
    const ware = this.mData;
    if (!ware) return;
    const { id, idx, price, item, ad_id } = ware;
    if (price[0]?.count) return App.ViewManager.show(ViewId.ITEM_BUY_VIEW1, { type: GENERAL_STORE, data: ware });
    if (!canBuy(ware, true) || !item[0] || !fits(item[0])) return;
    if (ad_id) this.watchAd(ware);
    else Store4.sendBuyStoreItem(id, idx, 1);
  }

  private watchAd({ id, idx, ad_id }: CFG_StoreItem): void {
    const sdk = App.SdkManger;
    if (!sdk.hasAd(true)) return;
    if (sdk.getAdLeftCount(ad_id) <= 0) return App.showTip('广告次数不足');
    if (sdk.isAdCd(ad_id)) return App.showTip('广告冷却中');
    sdk.showAd(ad_id, () => Store4.sendBuyStoreItem(id, idx, 1, true), this);
  }

  private buyMystic({ row, offer }: NonNullable<ShopItemItem['mystic']>): void {
    if (offer.isBuy) return App.showTip('剩余购买次数不足');
    const [goods] = row.awards;
    const [price] = row.consumes;
    if (!goods || !price || !fits(goods)) return;
    GlobalFunc.isEnough(price, TIPS_TYPE.matrial, () => Store4.sendBuyMysticItem(offer.id), this);
  }
}
