/*
 * The shadow under a unit: one fixed picture, with the Shadow component beside it.
 */
import { Sprite } from '#src/engine/components/Sprite';
import { prefab } from '#src/engine/prefab/prefab';
import { Shadow } from '#src/game/unit/shadow/Shadow';

export default prefab(
  <node name="shadow" size={[78, 30]}>
    <Sprite picture="mapThing/shadow" />
    <Shadow />
  </node>,
);
