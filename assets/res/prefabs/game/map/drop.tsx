/*
 * Lays out a 52 by 52 icon inside a 60 by 60 node and hands it to DropObject.
 */
import { PathPicture } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { DropObject } from '#src/game/unit/ground/DropObject';

const $ = slots(DropObject);

/** An item on the ground. */
export default prefab(
  <node name="drop" size={[60, 60]}>
    <DropObject />
    <PathPicture size={[52, 52]} slot={$.ico} />
  </node>,
);
