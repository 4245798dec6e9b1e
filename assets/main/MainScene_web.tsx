import { Button, Dialog, first, Picture, Text } from '#kit';
import { Canvas } from '#src/engine/components/Canvas';
import { EditBox } from '#src/engine/components/EditBox';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { MainEntry2 } from '#src/game/modules/boot/MainEntry2';
import { FillWindow } from '#src/manager/FillWindow';

const $ = slots(MainEntry2);
const FIELD = [300, 46] as const;

export default prefab(
  first(
    <node name="Canvas" size={[1366, 768]}>
      <Canvas />
      <MainEntry2 />
      <Picture frame="backdrop-title" size={[1366, 768]}>
        <FillWindow scales />
      </Picture>
      <Picture frame="logo" size={[496, 200]} y={250} />
      <Dialog
        title="登陆游戏"
        y={-60}
        nodeSlot={$.accountBox}
        foot={[<Button kind="gold" label="确认" y={48} slot={$.enterBtn} />]}
      >
        <Text text="账号：" look="question" x={-140} y={34} anchor={[1, 0.5]} />
        <Text text="密码：" look="question" x={-140} y={-22} anchor={[1, 0.5]} />
        <Picture frame="input" size={FIELD} x={20} y={-22}>
          <node size={[FIELD[0] - 28, FIELD[1]]} color={0xffffff}>
            <EditBox placeholder="输入密码" maxLength={32} secret style={{ size: 20 }} />
          </node>
        </Picture>
        <Picture frame="input" size={FIELD} x={20} y={34}>
          <node size={[FIELD[0] - 28, FIELD[1]]} color={0xffffff}>
            <EditBox placeholder="输入账号" maxLength={32} style={{ size: 20 }} slot={$.account} />
          </node>
        </Picture>
      </Dialog>
      <Text look="field" color="name" y={-250} slot={$.progress} />
    </node>,
  ),
);
