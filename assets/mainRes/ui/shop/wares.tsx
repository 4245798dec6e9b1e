import { OfferCard } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { ShopItemItem } from '#src/game/modules/shop/view/ShopItemItem';

/** A ware in the list of any store: `<List cell={wareCell} columns={5} gap={10} />`. */
export const wareCell = prefab(
  <OfferCard name="ItemCell">
    <ShopItemItem />
  </OfferCard>,
  ShopItemItem,
);
