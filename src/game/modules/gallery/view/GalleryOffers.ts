/*
 * Fills ware cells and gift cards with example data once, when the component starts. Cells and
 * examples are paired by position, so neither list may hold more cells than there are examples for
 * it.
 */
import { Component } from '../../../../engine/node/Component';
import { exampleGifts } from '../../commonComp/examples';
import type { GiftCard } from '../../commonComp/prices/GiftCard';
import { exampleWares } from '../../shop/examples';
import type { ShopItemItem } from '../../shop/view/ShopItemItem';

/** Offers in all their states. */
export class GalleryOffers extends Component {
  wares: ShopItemItem[] = [];
  gifts: GiftCard[] = [];

  protected override start(): void {
    const wares = exampleWares();
    this.wares.forEach((cell, i) => cell.UpdateItem(wares[i]!));
    const gifts = exampleGifts();
    this.gifts.forEach((card, i) => card.show(gifts[i]!));
  }
}
