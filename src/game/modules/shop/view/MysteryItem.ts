import { App } from '../../../../App';
import { CFG_MysticShop } from '../../../../config/autoCFG/ConfigInterface';
import { afford, TIPS_TYPE } from '../../../../manager/global/costs';
import { settle } from '../../../component/buttons/settle';
import { Store4 } from '../../../net/protocol/Store4';
import { OfferCard } from '../../commonComp/OfferCard';
import { askMerchant } from '../model/buying';
import { type MysticItemInfo, ShopMgr } from '../model/ShopMgr';
import { fits, itemOf, titleOf } from './ShopItemItem';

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

  protected override onClick(): unknown {
    const offer = this.mData;
    const row = offer && rowOf(offer.idx);
    const [goods] = row?.awards ?? [];
    const [price] = row?.consumes ?? [];
    if (!offer || !goods || !price) return undefined;
    if (offer.isBuy) return App.showTip('剩余购买次数不足');
    if (!fits(goods)) return undefined;
    // What is sold makes room for the next ware.
    return afford(price, TIPS_TYPE.matrial, () => {
      // The player may have thought about the price until the merchant had other things.
      const isThere = ShopMgr.instance.mysticData.itemInfoList[offer.id]?.idx === offer.idx;
      if (!isThere) return App.showTip('货架刚刚换新，请再看一眼');
      return settle(askMerchant(() => Store4.sendBuyMysticItem(offer.id)));
    });
  }
}
