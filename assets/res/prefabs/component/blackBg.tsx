import { Picture } from '#kit';
import { prefab } from '#src/engine/prefab/prefab';
import { FillWindow } from '#src/manager/views/FillWindow';

/** Behind full screens. */
export default prefab(
  <node name="blackBg" size={[1366, 768]}>
    <FillWindow />
    <Picture frame="ui/common/common/backdrop-window" size={[1366, 768]}>
      <FillWindow scales />
    </Picture>
  </node>,
);
