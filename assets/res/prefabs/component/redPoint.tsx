/*
 * Draws the red dot as a bare picture of 20 by 20.
 */
import { Sprite } from '#src/engine/components/Sprite';
import { prefab } from '#src/engine/prefab/prefab';

export default prefab(
  <node name="_redPoint_" size={[20, 20]}>
    <Sprite picture="ui/common/common/red-dot" />
  </node>,
);
