/*
 * Asks for a name before the game starts, with a fixed figure on a pedestal to the left and the
 * name field with its dice button to the right. CreateRoleView is given the edit box, the dice and
 * the start button through $; the figure has no slot and stays the same.
 */
import { Button, Dialog, FILL, IconButton, Panel, Picture, Text } from '#kit';
import { EditBox } from '#src/engine/components/EditBox';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CreateRoleView } from '#src/game/modules/login/view/CreateRoleView';
import { Fighter } from './figures';

const $ = slots(CreateRoleView);
/**
 * The edit box is 28 narrower than the field's picture, 222 of 250, so the typed text stays 14
 * clear of each end. The field reaches from -59 to 191, and the dice button begins at 206.
 */
const FIELD = [250, 46] as const;

export default prefab(
  <node name="createRole" size={[1366, 768]}>
    <CreateRoleView showMask showMaskTips={false} />
    <Widget margins={FILL} />
    <Dialog
      title="创建角色"
      size={[640, 380]}
      foot={[<Button kind="gold" label="开始游戏" x={108} y={62} slot={$.startBtn} />]}
    >
      <Panel kind="well" size={[204, 276]} x={-190} y={-24}>
        <Picture frame="pedestal" size={[180, 72]} y={-98} />
        <Fighter model={1001} weapon={3102010} y={-94} scale={1.3} />
      </Panel>
      <Text text="名字" look="small" color="note" x={-62} y={88} anchor={[0, 0.5]} />
      <Picture frame="input" size={FIELD} x={66} y={46}>
        <node size={[FIELD[0] - 28, FIELD[1]]} color={0xffffff}>
          <EditBox placeholder="输入名字" maxLength={12} style={{ size: 20 }} slot={$.loginNameEditBox} />
        </node>
      </Picture>
      <IconButton
        frame="button-round"
        icon="image/moduleIcon/icon_dice"
        label="随机"
        size={[60, 60]}
        x={236}
        y={46}
        slot={$.randBtn}
      />
    </Dialog>
  </node>,
);
