/*
 * Holds the gift cards and the page layout that the diamond and direct purchase pages have in
 * common. Each page passes one of the two cell prefabs together with its banner and list slots,
 * and the layout puts the banner above a list of those cells.
 */
import { GiftCard, List } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { DiamondGiftItem } from '#src/game/modules/openServerLaunch/view/DiamondGiftItem';
import { DirectBuyItem } from '#src/game/modules/openServerLaunch/view/DirectBuyItem';

/**
 * Both cells use the same card; what differs is the item component whose gift slot the card fills.
 */
const diamond = slots(DiamondGiftItem);
const direct = slots(DirectBuyItem);

/**
 * The width is tied to the list below: three cards of 366 and two gaps of 16 take 1130 of its
 * 1140, so a wider card or gap soon breaks the row.
 */
export const diamondCell = prefab(
  <node name="DiamondGiftItem" size={[366, 250]}>
    <DiamondGiftItem />
    <GiftCard slot={diamond.gift} />
  </node>,
  DiamondGiftItem,
);
export const directCell = prefab(
  <node name="DirectBuyItem" size={[366, 250]}>
    <DirectBuyItem />
    <GiftCard slot={direct.gift} />
  </node>,
  DirectBuyItem,
);

/** Three cards a row, under the banner of the carnival. */
export const Gifts = <Data,>({
  banner,
  cell,
  slot,
}: {
  readonly banner: SlotsOf<Sprite>;
  /**
   * Shares its data type with the list slot, so a cell cannot be paired with a list of other data.
   * The cast further down changes the type alone; the same prefab is passed on.
   */
  readonly cell: Prefab<Data>;
  readonly slot: SlotsOf<VirtualViewList<Data>>;
}) => (
  <node name="gifts">
    <node name="banner" size={[440, 104]} x={88} y={244}>
      <Sprite slot={banner} />
    </node>
    <List
      cell={cell as Prefab<NoInfer<Data>>}
      columns={3}
      gap={16}
      size={[1140, 560]}
      x={88}
      y={-94}
      settings={{ paddingTop: 8 }}
      slot={slot}
    />
  </node>
);
