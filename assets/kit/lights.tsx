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

/**
 * Beams behind what stands in one part of a panel. They have the size of that part, and fade before it ends: cut off, they
 * would have a straight edge in the middle of the panel.
 */
export const Beams = (place: Place & { readonly tint?: number }) => (
  <Picture name="beams" frame="lamp-rays" opacity={230} {...place} />
);
