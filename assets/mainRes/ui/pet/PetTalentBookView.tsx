/*
 * Lays out the dialog that lists the talents a pet can get. Four cells fit a row, as 4 * 104 + 3 *
 * 14 = 458 of the 460 given.
 */
import { Dialog, List, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetTalentBookView } from '#src/game/modules/pet/view/PetTalentBookView';
import { talentCell } from './parts';

const $ = slots(PetTalentBookView);

export default prefab(
  <node name="PetTalentBookView" size={[1366, 768]}>
    <PetTalentBookView />
    <Dialog title="宠物天赋" size={[560, 360]} closes>
      <Text text="任何宠物都有概率获得以下天赋" look="small" color="note" y={96} />
      <List cell={talentCell} columns={4} gap={14} size={[460, 220]} y={-40} slot={$.list} />
    </Dialog>
  </node>,
);
