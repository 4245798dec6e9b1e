import { Button, Dialog, List, Panel, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { BaoshiAutoComposeView } from '#src/game/modules/baoshi/view/BaoshiAutoComposeView';
import { itemSlot } from '../bag/cells';

const $ = slots(BaoshiAutoComposeView);
const LIST = [600, 270] as const;

export default prefab(
  <node name="BaoshiAutoComposeView" size={[1366, 768]}>
    <BaoshiAutoComposeView />
    <Dialog size={[700, 500]} title="一键合成" closes>
      <Text y={160} maxWidth={640} slot={$.descLbl} />
      <Panel kind="well" size={[LIST[0] + 24, LIST[1] + 20]} />
      <List size={LIST} columns={6} gap={20} cell={itemSlot} slot={$.list} />
      <node name="empty" slot={$.empty}>
        <Text color="note" slot={$.emptyLab} />
      </node>
      <Button name="btnCancel" label="取消" x={-120} y={-196} slot={$.btnCancel} />
      <Button name="btnOk" kind="gold" label="合成" x={120} y={-196} slot={$.btnOk} />
    </Dialog>
  </node>,
);
