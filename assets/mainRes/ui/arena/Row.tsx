import { Sprite } from '#src/engine/components/Sprite';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { ResSprite, ResSpriteSize } from '#src/game/component/pictures/ResSprite';

/** The ground of a row, which tells what it is about. */
export const Row = ({
  size,
  slot,
}: {
  readonly size: readonly [width: number, height: number];
  readonly slot: SlotsOf<ResSprite>;
}) => (
  <node name="row" size={size}>
    <Sprite />
    <ResSprite sizeType={ResSpriteSize.KEEP_SIZE} slot={slot} />
  </node>
);
