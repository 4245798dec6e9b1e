/*
 * Draws one offer as a gift card and turns a tap on its button into a purchase. The tap doesn't
 * use what was drawn: it reads the offer from mData and checks what is left of it at that moment.
 */
import type { CFG_StoreRmbItem } from '../../../../config/autoCFG/ConfigInterface';
import { Throttle } from '../../../../framework/utils/Decorators';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ItemBase } from '../../../component/base/ItemBase';
import { Store4 } from '../../../net/protocol/Store4';
import type { GiftCard } from '../../commonComp/prices/GiftCard';
import { now } from '../../shop/model/buying';
import { getRmbBuyCount, leftOfGift } from '../../shop/model/offers';
import { pay } from '../../shop/model/pay';

/** By what they cost, from nothing on. */
const PICTURES = ['gift_green', 'gift_bag', 'chest_wood', 'chest_violet'];

export interface PlacedOffer {
  readonly offer: CFG_StoreRmbItem;
  /** In the table. */
  readonly place: number;
}

/** A bundle for money. The first one is a present. */
export class DirectBuyItem extends ItemBase<PlacedOffer> {
  gift!: GiftCard;

  protected override onLoad(): void {
    this.gift.btn.setOnClick(this.onClickBuy, this);
  }

  override UpdateItem(one: PlacedOffer, index = 0): void {
    super.UpdateItem(one, index);
    const { id, name, award, limit, rmb } = one.offer;
    // Places 0 to 3 have a picture of their own; a further one, say 5, finds none and takes the
    // last, chest_violet. An rmb of 0 shows as free.
    this.gift.show({
      name,
      picture: `image/large/${PICTURES[one.place] ?? PICTURES.at(-1)}`,
      items: GlobalFunc.parseItems(award).filter((thing) => thing !== null),
      price: rmb ? `${rmb}元` : '免费',
      isFree: !rmb,
      limit: `限购(${getRmbBuyCount(id)}/${limit})`,
      isSoldOut: !leftOfGift(one.offer),
    });
  }

  @Throttle()
  private onClickBuy(): void {
    const offer = this.mData?.offer;
    if (!offer || !leftOfGift(offer)) return;
    // An offer without a price must not reach pay; it is asked for as a free award.
    if (offer.rmb) pay(offer.type, offer.id);
    else now(() => Store4.sendAwardFree(offer.id));
  }
}
