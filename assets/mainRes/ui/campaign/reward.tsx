import { CornerTag, ItemCell, type Place } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { CamBagItem } from '#src/game/modules/campaign/view/CamBagItem';

const $ = slots(CamBagItem);
const SIZE = 84;

/** A reward of the war, with a tag where not everybody gets it: `this.reward.initForShow(item, RewardMark.Dragon)`. */
export const Reward = ({
  size = SIZE,
  slot,
  nodeSlot,
  ...place
}: Omit<Place, 'size'> & { readonly size?: number; readonly slot?: SlotsOf<CamBagItem> | undefined }) => (
  <node {...place} size={[size, size]} slot={nodeSlot}>
    <CamBagItem slot={slot} />
    <ItemCell size={size} slot={$.bagItem} />
    <CornerTag x={-size * 0.26} y={size * 0.47} active={false} nodeSlot={$.tag} slot={$.tagLab} />
  </node>
);

/** They stand side by side from its place on: `showRewards(this.rewards, awards, score, mark)`. */
export const Rewards = ({
  count,
  size = SIZE,
  slot,
  x = 0,
  y = 0,
}: {
  readonly count: number;
  readonly size?: number;
  readonly slot: Readonly<Record<number, SlotsOf<CamBagItem>>>;
  readonly x?: number;
  readonly y?: number;
}) => (
  <node name="rewards" x={x} y={y}>
    {Array.from({ length: count }, (_, i) => (
      <Reward size={size} x={size / 2 + i * (size + 12)} slot={slot[i]} />
    ))}
  </node>
);
