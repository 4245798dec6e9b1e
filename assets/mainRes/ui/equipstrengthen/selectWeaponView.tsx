/*
 * Lays out the dialog for picking a weapon from a grid and confirming the choice. The list and the
 * `empty` group share the middle of the dialog; the group holds a message and a button that leads
 * elsewhere, both with texts that `SelectWeaponView` can set.
 */
import { Button, Dialog, Empty, EquipmentCell, List, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectWeaponView } from '#src/game/modules/equipment/upgrade/SelectWeaponView';
import { EquipmentItem } from '#src/game/modules/equipment/view/EquipmentItem';

const $ = slots(SelectWeaponView);
const piece = prefab(<EquipmentCell name="piece" size={88} />, EquipmentItem);
/**
 * Seven cells of 88 with six gaps of 10 take 676 of the 680, so an eighth column or a wider gap
 * would not fit.
 */
const LIST = [680, 380] as const;

export default prefab(
  <node name="selectWeaponView" size={[1366, 768]}>
    <SelectWeaponView />
    <Dialog size={[760, 580]} title="选择武器" titleSlot={$.titleLab} closes>
      <Panel kind="well" size={[LIST[0] + 24, LIST[1] + 20]} y={16} />
      <List size={LIST} y={16} columns={7} gap={10} cell={piece} settings={{ paddingTop: 10 }} slot={$.list} />
      <node name="empty" slot={$.empty}>
        <Empty y={40} slot={$.emptyLab} />
        <Button name="btnGo" label="前往" size={[188, 56]} y={-40} slot={$.btnGo} labelSlot={$.goLab} />
      </node>
      <Button name="btnOk" kind="gold" label="确认" size={[220, 56]} y={-238} slot={$.btnOk} />
    </Dialog>
  </node>,
);
