/*
 * Builds a message box with a single button; MsgBoxEx gets the title, the panel, the text and the
 * button through slots.
 */
import { Button, Dialog, FILL } from '#kit';
import { RichText } from '#src/engine/components/RichText';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MsgBoxEx } from '#src/game/modules/msgBox/view/MsgBoxEx';

const $ = slots(MsgBoxEx);

/**
 * The title is only a default. The text is centred and wraps at 480, so long messages grow in
 * height.
 */
export default prefab(
  <node name="MsgBoxEx" size={[1366, 768]}>
    <MsgBoxEx />
    <Widget margins={FILL} />
    <Dialog
      title="提示"
      titleSlot={$.titleLab}
      nodeSlot={$.panel}
      foot={[<Button name="ok" kind="gold" label="确定" y={48} slot={$.okBtn} />]}
    >
      <node y={14} color={0xd3d8de}>
        <RichText size={22} maxWidth={480} lineHeight={30} align="center" slot={$.content} />
      </node>
    </Dialog>
  </node>,
);
