/*
 * Draws the light behind a collectible from two pictures, rays and glow. Both start inactive and
 * are tied to CollectionLight, so nothing is seen until one is switched on.
 */
import { Picture, type Place } from '#kit';
import { slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { CollectionLight } from '#src/game/modules/commonComp/CollectionLight';

const light = slots(CollectionLight);

type LightProperties = Omit<Place, 'size'> & {
  /**
   * Side of a square, in place of the pair that Place has; at 300 the rays measure 300 and the
   * glow 270.
   */
  readonly size: number;
  readonly slot?: SlotsOf<CollectionLight> | undefined;
};

/** Lies behind a collectible. */
export const Light = ({ size, slot, nodeSlot, ...place }: LightProperties) => (
  <node name="light" {...place} size={[size, size]} slot={nodeSlot}>
    <CollectionLight slot={slot} />
    <Picture frame="lamp-rays" size={[size, size]} active={false} nodeSlot={light.rays} />
    <Picture frame="lamp-glow" size={[size * 0.9, size * 0.9]} active={false} nodeSlot={light.glow} />
  </node>
);
