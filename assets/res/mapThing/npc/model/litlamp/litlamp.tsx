/*
 * Shows the lit lamp from the start, with no achievement to wait for.
 */
import { prefab } from '#src/engine/prefab/prefab';
import { Lamp } from '../../../figures';

export default prefab(
  <node name="litlamp">
    <Lamp name="litlamp" />
  </node>,
);
