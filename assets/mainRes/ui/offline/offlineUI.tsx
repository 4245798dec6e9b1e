/*
 * Reports a lost connection in a dialog with one button, over a dimmed window that takes no
 * touches. OfflineUI holds the panel, the text and the button.
 */
import { Button, Dialog, FILL, Text } from '#kit';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { Shade } from '#src/game/component/pictures/Shade';
import { OfflineUI } from '#src/game/modules/msgBox/view/OfflineUI';
import { FillWindow } from '#src/manager/views/FillWindow';

const $ = slots(OfflineUI);

/**
 * The shade has a node of its own because its opacity of 168, about two thirds, would otherwise
 * dim the dialog too. The dialog comes after the touch block, so its button stays within reach.
 */
export default prefab(
  <node name="offlineUI" size={[1366, 768]}>
    <OfflineUI />
    <Widget margins={FILL} />
    <node name="shade" opacity={168}>
      <FillWindow />
      <Shade />
      <TouchBlock />
    </node>
    <Dialog
      title="离线通知"
      nodeSlot={$.panel}
      foot={[<Button name="ok" kind="gold" label="确定" y={48} slot={$.okBtn} />]}
    >
      <Text
        text="网络环境不稳定，请重新连接"
        look="question"
        wrap={480}
        lineHeight={30}
        align="center"
        y={14}
        slot={$.contentLab}
      />
    </Dialog>
  </node>,
);
