import { Text } from '#kit';
import { Widget } from '#src/engine/components/Widget';
import { prefab } from '#src/engine/prefab/prefab';
import { CloseMask } from '#src/game/component/base/CloseMask';
import { Shade } from '#src/game/component/pictures/Shade';
import { FillWindow } from '#src/manager/views/FillWindow';

/** The dark sheet under dialogs, with a word on how to leave them. */
export default prefab(
  <node name="CloseMask" size={[1366, 768]}>
    <CloseMask />
    <FillWindow />
    <node name="maskBg" opacity={165}>
      <FillWindow />
      <Shade />
    </node>
    <node name="propName" size={[400, 24]}>
      <Widget margins={{ bottom: 14, centerX: 0 }} />
      <Text text="点击空白区域关闭界面" look="field" color="note" />
    </node>
  </node>,
);
