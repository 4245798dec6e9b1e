import { AmountIcon, type Place, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { AssetComp } from '#src/game/modules/commonComp/prices/AssetComp';

const $ = slots(AssetComp);

/** Points of the arena behind their picture. Its place is the picture's. */
export const Score = ({
  end,
  slot,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & {
  /** Where the number ends. Without it, it begins beside the picture. */
  readonly end?: number;
  readonly slot: SlotsOf<AssetComp>;
}) => (
  <node {...place}>
    <AssetComp slot={slot} />
    <AmountIcon size={32} />
    <Text
      name="amount"
      look={end ? 'amount' : 'itemName'}
      color="name"
      x={end ?? 24}
      anchor={[end ? 1 : 0, 0.5]}
      slot={$.labNum}
    />
  </node>
);
