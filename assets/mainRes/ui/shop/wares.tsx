import { OfferCard } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { MysteryItem } from '#src/game/modules/shop/view/MysteryItem';
import { ShopItemItem } from '#src/game/modules/shop/view/ShopItemItem';

/** A ware in the list of any store: `<List cell={wareCell} columns={5} gap={10} />`. */
export const wareCell = prefab(
  <OfferCard name="ItemCell">
    <ShopItemItem />
  </OfferCard>,
  ShopItemItem,
);

/** A ware of the travelling merchant. */
export const mysteryCell = prefab(
  <OfferCard name="MysteryItem" size={[240, 174]}>
    <MysteryItem />
  </OfferCard>,
  MysteryItem,
);
