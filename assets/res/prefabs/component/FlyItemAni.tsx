/*
 * Lays out one icon of 64 by 64 that stays inactive until code turns it on.
 */
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { FlyItemAni } from '#src/game/component/pictures/FlyItemAni';
import { ResSprite } from '#src/game/component/pictures/ResSprite';

/**
 * The component gets the ResSprite, not the Sprite beside it.
 */
const $ = slots(FlyItemAni);

/** Gained items on their way into the bag. */
export default prefab(
  <node name="FlyItemAni">
    <FlyItemAni />
    <node name="ico" size={[64, 64]} active={false}>
      <Sprite size="custom" />
      <ResSprite slot={$.ico} />
    </node>
  </node>,
);
