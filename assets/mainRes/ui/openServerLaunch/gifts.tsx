import { GiftCard, List, Picture, Text } from '#kit';
import { type Prefab, prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import type { VirtualViewList } from '#src/framework/game/VirtualList/VirtualViewList';
import { DiamondGiftItem } from '#src/game/modules/openServerLaunch/view/DiamondGiftItem';
import { DirectBuyItem } from '#src/game/modules/openServerLaunch/view/DirectBuyItem';

const diamond = slots(DiamondGiftItem);
const direct = slots(DirectBuyItem);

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

/** Three cards a row, under their name. */
export const Gifts = <Data,>({
  title,
  cell,
  slot,
}: {
  readonly title: string;
  readonly cell: Prefab<Data>;
  readonly slot: SlotsOf<VirtualViewList<Data>>;
}) => (
  <node name="gifts">
    <Picture frame="ribbon" size={[430, 72]} x={88} y={242}>
      <Text text={title} look="windowTitle" color="name" y={3} />
    </Picture>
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
