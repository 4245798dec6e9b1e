import { Picture, type Place, Text } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { AssetComp } from '#src/game/modules/commonComp/AssetComp';

const $ = slots(AssetComp);

/** Points of the arena behind their sign. Its place is the sign's. */
export const Score = ({
  icon,
  end,
  slot,
  ...place
}: Omit<Place, 'size' | 'nodeSlot'> & {
  readonly icon: string;
  /** Where the number ends. Without it, it begins beside the sign. */
  readonly end?: number;
  readonly slot: SlotsOf<AssetComp>;
}) => (
  <node {...place}>
    <AssetComp slot={slot} />
    <Picture frame={icon} size={[32, 32]} />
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
