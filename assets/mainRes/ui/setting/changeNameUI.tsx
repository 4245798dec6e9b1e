/*
 * Lays out the dialog in which a player types a new name, with cancel and confirm in its foot.
 * ChangeNameUI reads the name from the edit box, which accepts at most 6 characters.
 */
import { Button, Dialog, Picture, Text } from '#kit';
import { EditBox } from '#src/engine/components/EditBox';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ChangeNameUI } from '#src/game/modules/setting/view/ChangeNameUI';

const $ = slots(ChangeNameUI);
/**
 * Size of the input frame. The edit box inside is 28 narrower, 292, which keeps the text 14 away
 * from either side.
 */
const FIELD = [320, 52] as const;

export default prefab(
  <node name="changeNameUI" size={[1366, 768]}>
    <ChangeNameUI />
    <Dialog
      title="提示"
      foot={[
        <Button label="取消" x={-108} y={48} slot={$.cancelBtn} />,
        <Button kind="gold" label="确认" x={108} y={48} slot={$.confirmBtn} />,
      ]}
    >
      <Text text="花费一张改名卡更改你的角色名称" look="question" y={52} maxWidth={500} />
      <Picture frame="input" size={FIELD} y={-10}>
        <node size={[FIELD[0] - 28, FIELD[1]]} color={0xffffff}>
          <EditBox maxLength={6} style={{ size: 22 }} slot={$.newName} />
        </node>
      </Picture>
    </Dialog>
  </node>,
);
