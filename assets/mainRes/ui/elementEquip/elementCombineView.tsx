import { Button, Dialog, List, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ElementCombineView } from '#src/game/modules/elementEquip/view/ElementCombineView';
import { itemSlot } from '../bag/cells';

const $ = slots(ElementCombineView);
const LIST = [690, 280] as const;

export default prefab(
  <node name="elementCombineView" size={[1366, 768]}>
    <ElementCombineView />
    <Dialog size={[790, 530]} title="一键合成" closes>
      <Text look="small" y={176} maxWidth={730} slot={$.descLab} />
      <Panel kind="well" size={[LIST[0] + 24, LIST[1] + 24]} />
      <List size={LIST} columns={7} gap={20} cell={itemSlot} slot={$.list} />
      <Button name="btnCancel" label="取消" x={-120} y={-208} slot={$.btnCancel} />
      <Button name="btnOk" kind="gold" label="合成" x={120} y={-208} slot={$.btnOk} />
      <node name="empty" slot={$.empty}>
        <Text text="暂无可合成的元素装备" color="note" />
        <Button name="btnGo" kind="gold" label="获取元素装备" size={[240, 56]} y={-208} slot={$.btnGo} />
      </node>
    </Dialog>
  </node>,
);
