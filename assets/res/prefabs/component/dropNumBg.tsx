import { Picture } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';

/** Behind the name of what lies on the ground. */
export default prefab(
  <node name="dropNumBg">
    <Picture name="bgNode" frame="panel-hud" size={[140, 30]} />
  </node>,
);
