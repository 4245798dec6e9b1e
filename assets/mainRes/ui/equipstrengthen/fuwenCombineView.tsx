import { Button, Dialog, List, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { FuwenCombineView } from '#src/game/modules/equipment/rune/FuwenCombineView';
import { itemSlot } from '../bag/cells';

const $ = slots(FuwenCombineView);
const LIST = [600, 270] as const;

export default prefab(
  <node name="fuwenCombineView" size={[1366, 768]}>
    <FuwenCombineView />
    <Dialog size={[700, 500]} title="一键合成" closes>
      <Text text="以下符文将合成更高品质的符文" y={160} />
      <Panel kind="well" size={[LIST[0] + 24, LIST[1] + 20]} />
      <List size={LIST} columns={6} gap={20} cell={itemSlot} slot={$.list} />
      <Text text="暂无可合成的符文" color="note" nodeSlot={$.empty} />
      <Button name="btnCancel" label="取消" x={-120} y={-196} slot={$.btnCancel} />
      <Button name="btnOk" kind="gold" label="合成" x={120} y={-196} slot={$.btnOk} />
    </Dialog>
  </node>,
);
