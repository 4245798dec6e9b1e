/*
 * Draws one bundle as a gift card and buys it on a tap. The ware comes in with its picture from
 * the page's list, and its price, discount and limit are turned into the card's texts here.
 */
import type { CFG_StoreItem } from '../../../../config/autoCFG/ConfigInterface';
import { Throttle } from '../../../../framework/utils/Decorators';
import { GlobalFunc, TIPS_TYPE } from '../../../../manager/GlobalFunc';
import { afford } from '../../../../manager/global/costs';
import { ItemBase } from '../../../component/base/ItemBase';
import { Store4 } from '../../../net/protocol/Store4';
import { itemPicture } from '../../bag/model/itemPictures';
import type { GiftCard } from '../../commonComp/prices/GiftCard';
import { now } from '../../shop/model/buying';
import { boughtOf, leftOf } from '../../shop/model/wares';

export interface PicturedWare {
  readonly ware: CFG_StoreItem;
  readonly picture: string;
}

/** A bundle for diamonds. The one of the day costs nothing. */
export class DiamondGiftItem extends ItemBase<PicturedWare> {
  gift!: GiftCard;

  protected override onLoad(): void {
    this.gift.btn.setOnClick(this.onClickBuy, this);
  }

  /**
   * Only the first cost is shown. A missing cost or a count of zero makes the bundle free, and
   * then no currency is drawn.
   */
  override UpdateItem(one: PicturedWare, index = 0): void {
    super.UpdateItem(one, index);
    const { name, item, price, limit_cnt, discount } = one.ware;
    const [cost] = price;
    const coin = cost && GlobalFunc.parseItem(cost.id, cost.type, cost.count);
    const isFree = !cost?.count;
    // The discount is in tenths of the old price: a cost of 80 at 8 gives 80 / 0.8 = 100 as the
    // old price. Zero or something unreadable hides both texts.
    const tenths = Number(discount) || 0;
    this.gift.show({
      name,
      picture: `image/large/${one.picture}`,
      items: GlobalFunc.parseItems(item).filter((thing) => thing !== null),
      price: isFree ? '免费' : `${cost.count}`,
      currency: isFree || !coin ? '' : itemPicture(coin),
      isFree,
      oldPrice: tenths && cost ? `${Math.round(cost.count / (tenths / 10))}` : '',
      discount: tenths ? `${tenths}折` : '',
      limit: limit_cnt ? `限购(${boughtOf(one.ware)}/${limit_cnt})` : '',
      isSoldOut: leftOf(one.ware) <= 0,
    });
  }

  @Throttle(700)
  private onClickBuy(): void {
    const ware = this.mData?.ware;
    // What is left is counted again at the tap, as the card may have been drawn before the last
    // purchase.
    if (ware && leftOf(ware) > 0)
      afford(ware.price, TIPS_TYPE.default, () => now(() => Store4.sendBuyStoreItem(ware.id, ware.idx, 1)));
  }
}
