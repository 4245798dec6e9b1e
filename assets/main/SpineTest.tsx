/*
 * Puts the `SpineTest` component on a bare canvas of 1366 by 768.
 */
import { Canvas } from '#src/engine/components/Canvas';
import { prefab } from '#src/engine/prefab/prefab';
import { SpineTest } from '#src/game/modules/boot/SpineTest';

export default prefab(
  <node name="Canvas" size={[1366, 768]}>
    <Canvas />
    <SpineTest />
  </node>,
);
