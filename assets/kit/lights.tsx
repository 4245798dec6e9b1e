import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { LoopingLight } from '#src/game/modules/commonComp/lights/LoopingLight';
import { Picture, type Place } from './basics';

const light = slots(LoopingLight);

type LightProperties = Omit<Place, 'size'> & {
  readonly size: number;
  readonly slot?: SlotsOf<LoopingLight> | undefined;
};

/** Lies behind a thing, dark until it is told its colours: `this.light.show({ rays: 0xffa040, glow: 0xffe07a })`. */
export const Light = ({ size, slot, nodeSlot, ...place }: LightProperties) => (
  <node name="light" {...place} size={[size, size]} slot={nodeSlot}>
    <LoopingLight slot={slot} />
    <Picture frame="lamp-rays" size={[size, size]} active={false} nodeSlot={light.rays} />
    <Picture frame="lamp-glow" size={[size * 0.9, size * 0.9]} active={false} nodeSlot={light.glow} />
  </node>
);
