import { Dialog, EquipmentCell, LevelStep } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { RelicUpgradeSuccess } from '#src/game/modules/equipment/upgrade/RelicUpgradeSuccess';

const $ = slots(RelicUpgradeSuccess);

export default prefab(
  <node name="relicUpgradeSuccess" size={[1366, 768]}>
    <RelicUpgradeSuccess />
    <Dialog size={[560, 344]} title="交换成功" titleSlot={$.titleLab} nodeSlot={$.panel}>
      {[0, 1].map((i) => (
        <node name="line" slot={$.lines[i]}>
          <EquipmentCell size={104} x={-130} slot={$.cells[2 * i]} />
          <LevelStep size={34} slot={$.levels[i]} />
          <EquipmentCell size={104} x={130} slot={$.cells[2 * i + 1]} />
        </node>
      ))}
    </Dialog>
  </node>,
);
