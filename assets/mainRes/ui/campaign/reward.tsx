import { Cells, CornerTag, ItemCell } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import type { CellRow } from '#src/game/component/lists/CellRow';
import { CamBagItem } from '#src/game/modules/campaign/view/CamBagItem';

const $ = slots(CamBagItem);
const SIZE = 84;

/** A reward of the war, with a tag where not everybody gets it. */
const reward = (size: number) =>
  prefab(
    <node name="reward" size={[size, size]}>
      <CamBagItem />
      <ItemCell size={size} slot={$.bagItem} />
      <CornerTag x={-size * 0.26} y={size * 0.47} active={false} nodeSlot={$.tag} slot={$.tagLab} />
    </node>,
  );

/** They stand side by side from its place on: `showRewards(this.rewards, awards, score, mark)`. */
export const Rewards = ({
  width,
  size = SIZE,
  slot,
  x = 0,
  y = 0,
}: {
  readonly width: number;
  readonly size?: number;
  readonly slot: SlotsOf<CellRow<CamBagItem>>;
  readonly x?: number;
  readonly y?: number;
}) => (
  <Cells
    of={CamBagItem}
    cell={reward(size)}
    size={[width, size + 32]}
    gap={12}
    align={0}
    x={x + width / 2}
    y={y}
    slot={slot}
  />
);
