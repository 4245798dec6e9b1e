/*
 * Builds the dialog for GM commands: a list of groups, a list of commands beside it, and on the
 * right the name, two input fields, a note and the send button. GMView on the root node holds the
 * lists, fields and button through its slots. The two list cells are prefabs of their own, each
 * with its own script and a UIButton on its root.
 */
import { Button, Dialog, List, Picture, Text } from '#kit';
import { EditBox } from '#src/engine/components/EditBox';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { GMFuncItem, GMFuncSubItem, GMView } from '#src/game/modules/gm/view/GMView';

const $ = slots(GMView);
const category = slots(GMFuncItem);
/**
 * Kept apart from `category` because the two cells have different scripts, though both call their
 * text `labName`.
 */
const command = slots(GMFuncSubItem);

/**
 * The class given as the second argument is the same one that stands on the cell's root. The text
 * may be 170 wide in a row of 190, which keeps 10 free at each side.
 */
const GMFunc = prefab(
  <Picture name="GMFuncItem" frame="row" size={[190, 52]}>
    <GMFuncItem />
    <UIButton />
    <Text look="body" color="name" maxWidth={170} slot={category.labName} />
  </Picture>,
  GMFuncItem,
);
const GMFuncSub = prefab(
  <Picture name="GMFuncSubItem" frame="chip" size={[220, 48]}>
    <GMFuncSubItem />
    <UIButton />
    <Text look="body" color="name" maxWidth={200} slot={command.labName} />
  </Picture>,
  GMFuncSubItem,
);

/**
 * An input with its frame. The edit box is 412 wide in a frame of 440, so typed text stays 14 away
 * from each side, and input is limited to 200 characters.
 */
const Field = ({ y, placeholder, slot }: { y: number; placeholder: string; slot: SlotsOf<EditBox> }) => (
  <Picture frame="input" size={[440, 52]} x={240} y={y}>
    <node size={[412, 52]} color={0xffffff}>
      <EditBox placeholder={placeholder} maxLength={200} style={{ size: 20 }} slot={slot} />
    </node>
  </Picture>
);

/**
 * The cell and list widths must agree: the lists are 190 and 220 wide and stand at x -370 and
 * -150, so one ends at -275 and the next begins at -260.
 */
export default prefab(
  <node name="GM" size={[1366, 768]}>
    <GMView />
    <Dialog size={[980, 620]} title="GM" closes>
      <List cell={GMFunc} size={[190, 520]} x={-370} y={-28} slot={$.gmFuncScrollView} />
      <List cell={GMFuncSub} size={[220, 520]} x={-150} y={-28} slot={$.gmCommandScrollView} />
      <Text look="heading" color="heading" x={240} y={200} slot={$.gmNameLab} />
      <Field y={110} placeholder="请输入命令" slot={$.gmCommandEditBox} />
      <Field y={40} placeholder="" slot={$.gmParamEditBox} />
      <Text look="small" color="note" x={240} y={-60} slot={$.gmText} />
      <Button kind="gold" label="发送" x={240} y={-240} slot={$.gmCommandSendBtn} />
    </Dialog>
  </node>,
);
