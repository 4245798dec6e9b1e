import { EquipmentCell, LevelStep, OpenBand } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { RelicUpgradeSuccess } from '#src/game/modules/equipment/upgrade/RelicUpgradeSuccess';

const $ = slots(RelicUpgradeSuccess);

export default prefab(
  <node name="relicUpgradeSuccess" size={[1366, 768]}>
    <RelicUpgradeSuccess />
    <OpenBand top={150} height={344} titleSlot={$.titleLab} bandSlot={$.band} light="title">
      {[0, 1].map((i) => (
        <node name="line" slot={$.lines[i]}>
          <EquipmentCell size={104} x={-130} slot={$.cells[2 * i]} />
          <LevelStep size={34} slot={$.levels[i]} />
          <EquipmentCell size={104} x={130} slot={$.cells[2 * i + 1]} />
        </node>
      ))}
    </OpenBand>
  </node>,
);
