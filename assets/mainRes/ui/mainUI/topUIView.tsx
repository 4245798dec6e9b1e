import { FILL } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab } from '#src/engine/prefab/prefab';
import { FillWindow } from '#src/manager/views/FillWindow';

/** Over all screens: tips and what celebrates. */
export default prefab(
  <node name="topUIView" size={[1366, 768]}>
    <FillWindow />
    <node name="tips" size={[1366, 768]}>
      <Widget margins={FILL} />
    </node>
  </node>,
);
