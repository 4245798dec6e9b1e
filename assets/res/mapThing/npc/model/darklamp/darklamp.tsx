import { prefab } from '#src/engine/prefab/prefab';
import { Awaited } from '../../../Awaited';
import { Lamp } from '../../../figures';

/** The goal of the story's last task. */
const LAST_LAMP = 1159;

export default prefab(
  <node name="darklamp">
    <Lamp name="darklamp" />
    <Lamp name="litlamp">
      <Awaited achievement={LAST_LAMP} />
    </Lamp>
  </node>,
);
