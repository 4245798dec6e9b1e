/*
 * Lays out the dialog that confirms giving something back for a pet, with the title and note
 * filled through slots. Returned items are cells of their own, each with a label below.
 */
import { Button, Cells, Cost, Dialog, Divider, ItemCell, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetResetView, PetReturnCell } from '#src/game/modules/pet/view/PetResetView';
import { PetCard } from './parts';

const $ = slots(PetResetView);
const cell = slots(PetReturnCell);

const returned = prefab(
  <node name="return" size={[76, 76]}>
    <PetReturnCell />
    <ItemCell size={76} slot={cell.cell} />
    <Text look="small" color="note" y={-54} slot={cell.shareLab} />
  </node>,
);

/**
 * Five returns fit in 560, as 5 * 76 + 4 * 24 = 476, while six would need 576. The fee has a node
 * of its own, so it can be hidden without the button.
 */
export default prefab(
  <node name="PetResetView" size={[1366, 768]}>
    <PetResetView />
    <Dialog size={[620, 430]} titleSlot={$.titleLab} closes>
      <PetCard y={98} slot={$.pet} />
      <Divider width={540} y={38} />
      <Text look="body" y={12} slot={$.noteLab} />
      <Cells of={PetReturnCell} cell={returned} size={[560, 76]} gap={24} y={-52} slot={$.returns} />
      <node name="fee" x={-130} y={-166} slot={$.feeNode}>
        <Cost x={40} slot={$.fee} />
      </node>
      <Button kind="gold" label="确认" x={120} y={-166} slot={$.submitBtn} />
    </Dialog>
  </node>,
);
