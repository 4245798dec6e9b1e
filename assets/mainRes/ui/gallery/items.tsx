/*
 * Lays out sample items, amounts and attributes in three panels. Most groups are spread from a
 * running index that gives both the place and the slot in GalleryItems, so the count in a group
 * also settles how many of its slots are bound.
 */
import {
  AttrRow,
  Cost,
  CostButton,
  CostSlot,
  Currency,
  EquipmentCell,
  GrowthRow,
  Heading,
  IconLine,
  ItemCell,
  LiveAttr,
  Material,
  Panel,
} from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GalleryItems } from '#src/game/modules/gallery/view/GalleryItems';

const $ = slots(GalleryItems);

/**
 * Spreading keys() gives real numbers, so upTo(3) is 0, 1, 2; mapping over Array(3) directly would
 * skip its holes and draw nothing. Zero gives an empty list.
 */
const upTo = (count: number): number[] => [...Array(count).keys()];
/**
 * Matched by index with SIZE_PLACES, so a new size needs a new place: the ! there hides a missing
 * one from the type checker, and x would become NaN.
 */
const SIZES = [88, 80, 76, 64];
/**
 * Keeps 8 between cells of unequal size: each step adds half of both neighbours and the gap, as in
 * 44 + 40 + 8 = 92, then 92 + 40 + 38 + 8 = 178.
 */
const SIZE_PLACES = [0, 92, 178, 256];

/** Everything that shows items, prices and attributes. */
export default prefab(
  <node name="items" size={[1160, 740]}>
    <GalleryItems />
    <Panel kind="window" size={[1160, 380]} y={180}>
      <Heading text="物品 Items" x={-560} y={162} />
      {upTo(10).map((i) => (
        <ItemCell x={-500 + i * 100} y={92} slot={$.grades[i]} />
      ))}
      {upTo(11).map((i) => (
        <ItemCell x={-500 + i * 100} y={-14} slot={$.kinds[i]} />
      ))}
      {upTo(5).map((i) => (
        <ItemCell x={-500 + i * 100} y={-122} slot={$.states[i]} />
      ))}
      {SIZES.map((size, i) => (
        <ItemCell size={size} x={40 + SIZE_PLACES[i]!} y={-122} slot={$.sizes[i]} />
      ))}
      {upTo(2).map((i) => (
        <EquipmentCell x={400 + i * 100} y={-122} slot={$.worn[i]} />
      ))}
    </Panel>
    <Panel kind="window" size={[650, 346]} x={-255} y={-194}>
      <Heading text="数量 Amounts" x={-305} y={144} />
      {upTo(3).map((i) => (
        <Currency x={-200 + i * 200} y={92} slot={$.money[i]} />
      ))}
      <Cost x={-200} y={36} slot={$.costs[0]} />
      <Cost x={0} y={36} slot={$.costs[1]} />
      <IconLine x={200} y={36} slot={$.line} />
      <CostSlot x={-250} y={-56} slot={$.parts[0]} />
      <CostSlot x={-150} y={-56} slot={$.parts[1]} />
      <Material x={-54} y={-56} slot={$.material} />
      <CostButton label="召唤十次" x={170} y={-56} slot={$.draw} />
    </Panel>
    <Panel kind="window" size={[494, 346]} x={333} y={-194}>
      <Heading text="属性 Attributes" x={-227} y={144} />
      {upTo(2).map((i) => (
        <LiveAttr x={-117 + i * 234} y={98} width={226} slot={$.own[i]} />
      ))}
      {upTo(2).map((i) => (
        <AttrRow x={-78} y={48 - i * 42} slot={$.rows[i]} />
      ))}
      {upTo(3).map((i) => (
        <GrowthRow x={-29} y={-48 - i * 42} slot={$.growth[i]} />
      ))}
    </Panel>
  </node>,
);
