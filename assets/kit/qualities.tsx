import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { NamePlate } from '#src/game/modules/commonComp/notices/NamePlate';
import { type Place, Text } from './basics';
import { Light } from './lights';
import { LOOKS } from './looks';

const name = slots(NamePlate);

type PlateProperties = Omit<Place, 'size'> & {
  readonly width: number;
  readonly look?: 'field' | 'itemName' | 'title';
  /** Path of other plates, to which the quality is added. */
  readonly frames?: string;
  /** They are ribbons, whose ends hang down. */
  readonly hangs?: boolean;
  /** Names above this quality stand in their light instead. */
  readonly litAbove?: number | undefined;
  readonly slot?: SlotsOf<NamePlate> | undefined;
};

/** A name on the plate of its quality: `this.name.show('青铜灯', 3)`. */
export const Plate = ({
  width,
  look = 'title',
  frames = '',
  hangs = false,
  litAbove,
  slot,
  nodeSlot,
  ...place
}: PlateProperties) => (
  <node name="plate" {...place} slot={nodeSlot}>
    <NamePlate frames={frames} litAbove={litAbove ?? 0} slot={slot} />
    {litAbove === undefined ? null : <Light size={width} scaleY={0.4} slot={name.light} />}
    <node name="face" size={[width, hangs ? 48 : LOOKS[look].size + 14]} y={hangs ? -4 : 0}>
      <Sprite size="custom" slot={name.plate} />
    </node>
    <Text name="name" look={look} color={0xffffff} maxWidth={width - 24} slot={name.nameLab} />
  </node>
);
