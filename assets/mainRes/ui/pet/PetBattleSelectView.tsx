/*
 * Lays out the dialog for choosing pets: a grid that allows several to be selected at once, and a
 * button to confirm. The cells reuse the common pet face and add two marks, one for pets already
 * sent out and one for the current choice.
 */
import { Button, Dialog, List, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { PetBattleSelectView } from '#src/game/modules/pet/view/PetBattleSelectView';
import { PetSelectCell } from '#src/game/modules/pet/view/PetSelectCell';
import { petFace } from './parts';

const $ = slots(PetBattleSelectView);
const cell = slots(PetSelectCell);

/**
 * Both marks start hidden and are switched through their slots. The selection frame is 100 wide on
 * a cell of 90, so it stands out by 5 on either side.
 */
const selectCell = prefab(
  <node name="cellPet" size={[90, 94]}>
    <PetSelectCell />
    {petFace()}
    <Picture name="away" frame="badge-plate" size={[78, 28]} active={false} nodeSlot={cell.away}>
      <Text text="已派遣" look="small" color="gain" />
    </Picture>
    <Picture name="chosen" frame="cell-selected" size={[100, 100]} active={false} nodeSlot={cell.selectIcon} />
  </node>,
  PetSelectCell,
);

/**
 * Six cells of 90 with five gaps of 8 take 580 of the 590 wide list.
 */
export default prefab(
  <node name="PetBattleSelectView" size={[1366, 768]}>
    <PetBattleSelectView />
    <Dialog title="选择宠物" size={[640, 480]} closes>
      <List
        cell={selectCell}
        columns={6}
        gap={8}
        size={[590, 310]}
        y={16}
        settings={{ selectionMode: SelectionMode.MULTIPLE }}
        slot={$.list}
      />
      <Button kind="gold" label="确认" y={-188} slot={$.submitBtn} />
    </Dialog>
  </node>,
);
