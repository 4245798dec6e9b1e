/*
 * Matches the funds the player has yet to buy with the cards of the view by position, and closes
 * at once when none is left.
 */
import { PlainView } from '../../../component/base/BaseView';
import { isFundOwn, paidFunds } from '../model/fund';
import type { abyssActivityRmbGiftItem } from './abyssActivityRmbGiftItem';

/** The two paid shares of the abyss fund, until they are his. */
export class abyssActivityRmbGift extends PlainView {
  items: abyssActivityRmbGiftItem[] = [];
  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const left = paidFunds().filter(({ id }) => !isFundOwn(id));
    if (!left.length) return this.close();
    this.items.forEach((card, i) => {
      const fund = left[i];
      card.node.active = !!fund;
      if (fund) card.updateItem(fund);
      // A lone fund lands on the first card, which moves to x = 0.
      if (left.length === 1) card.node.x = 0;
    });
  }
}
