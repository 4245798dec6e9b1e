/*
 * Lays out the dialog that asks whether to move a blessing level when the newly worn relic has a
 * lower one. `RelicChangeTipsView` sits on the root, and the slots hand it the title, the
 * question, both relic cells and the two buttons. `worn` stands on the left and `former` on the
 * right.
 */
import { Button, Dialog, EquipmentCell, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { RelicChangeTipsView } from '#src/game/modules/equipment/upgrade/RelicChangeTipsView';

const $ = slots(RelicChangeTipsView);

export default prefab(
  <node name="relicChangeTipsView" size={[1366, 768]}>
    <RelicChangeTipsView />
    <Dialog size={[620, 380]} title="提示" titleSlot={$.titleLab}>
      <Text
        text="替换后的遗物祝福等级较低，是否进行祝福等级转移？"
        look="question"
        y={94}
        wrap={540}
        align="center"
        slot={$.contentLab}
      />
      <EquipmentCell size={100} x={-110} y={4} slot={$.worn} />
      <EquipmentCell size={100} x={110} y={4} slot={$.former} />
      <Button name="btnCancel" label="取消" x={-120} y={-120} slot={$.btnCancel} />
      <Button name="btnGo" kind="gold" label="前往转移" x={120} y={-120} slot={$.btnGo} />
    </Dialog>
  </node>,
);
