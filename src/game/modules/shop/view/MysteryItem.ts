/*
 * Shows one offer of the mystery shop and buys it on a tap. The offer itself brings only ids and
 * whether it was bought; name, goods and price come from a config row, which rowOf looks up both
 * for drawing and for the tap.
 */
import { App } from '../../../../App';
import { CFG_MysticShop } from '../../../../config/autoCFG/ConfigInterface';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { Store4 } from '../../../net/protocol/Store4';
import { OfferCard } from '../../commonComp/prices/OfferCard';
import { now } from '../model/buying';
import { type MysticItemInfo, ShopMgr } from '../model/ShopMgr';
import { fits, itemOf, titleOf } from './ShopItemItem';

/**
 * The row is keyed by the library now in mysticData together with the offer's idx, and each key
 * has its own message for a missing entry.
 */
function rowOf(idx: number): CFG_MysticShop | null {
  const { libId } = ShopMgr.instance.mysticData;
  const missing = [`找不到神秘商城 id:${libId}`, `找不到神秘商城商品 id:${libId} idx:${idx}`];
  return CFG_MysticShop.findByKeys([libId, idx], missing);
}

/** Something that the travelling merchant has with him today. */
export class MysteryItem extends OfferCard<MysticItemInfo> {
  override UpdateItem(offer: MysticItemInfo, index = 0): void {
    super.UpdateItem(offer, index);
    const row = rowOf(offer.idx);
    const [goods] = row?.awards ?? [];
    if (!row || !goods) return;
    const name = titleOf(row.name, goods);
    this.showOffer({ name, item: itemOf(goods), price: row.consumes[0], isSoldOut: offer.isBuy });
  }

  protected override onClick(): void {
    const offer = this.mData;
    const row = offer && rowOf(offer.idx);
    const [goods] = row?.awards ?? [];
    const [price] = row?.consumes ?? [];
    if (!offer || !goods || !price) return;
    if (offer.isBuy) return App.showTip('剩余购买次数不足');
    // The goods must fit and the price be affordable before the request goes out. It carries the
    // offer's id, while idx serves only for the config.
    if (fits(goods)) afford(price, TIPS_TYPE.matrial, () => now(() => Store4.sendBuyMysticItem(offer.id)));
  }
}
