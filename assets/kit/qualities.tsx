import { Sprite } from '#src/engine/components/Sprite';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { NamePlate } from '#src/game/modules/commonComp/NamePlate';
import { type Place, Text } from './basics';
import { Light } from './lights';
import { LOOKS } from './looks';

const name = slots(NamePlate);

type PlateProperties = Omit<Place, 'size'> & {
  readonly width: number;
  readonly look?: 'field' | 'itemName' | 'title';
  /** Of a pet that is offered or arrives. */
  readonly isOffer?: boolean;
  /** Those of high quality stand in their light instead. */
  readonly isLit?: boolean;
  readonly slot?: SlotsOf<NamePlate> | undefined;
};

/** A name on the plate of its quality: `this.name.show('青铜灯', 3)`. */
export const Plate = ({ width, look = 'title', isOffer, isLit, slot, nodeSlot, ...place }: PlateProperties) => (
  <node name="plate" {...place} slot={nodeSlot}>
    <NamePlate slot={slot} {...(isOffer ? { isOffer } : {})} />
    {isLit ? <Light size={width} scaleY={0.4} slot={name.light} /> : null}
    {/* The ends of a ribbon hang down. */}
    <node name="face" size={[width, isOffer ? 48 : LOOKS[look].size + 14]} y={isOffer ? -4 : 0}>
      <Sprite size="custom" slot={name.plate} />
    </node>
    <Text name="name" look={look} color={0xffffff} maxWidth={width - 24} slot={name.nameLab} />
  </node>
);
