/*
 * Lays out the dialog where pets are chosen as material for a star. Several rows may be selected
 * at once, and a single button confirms them.
 */
import { Button, Dialog, Empty, List } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import { PetUpStarCostView } from '#src/game/modules/pet/view/PetUpStarCostView';
import { givenPet } from './parts';

const $ = slots(PetUpStarCostView);

/**
 * Two rows take 2 * 116 + 6 = 238 of the 280, so a third is cut off until scrolled.
 */
export default prefab(
  <node name="PetUpStarCostView" size={[1366, 768]}>
    <PetUpStarCostView />
    <Dialog title="选择材料" size={[640, 440]} closes>
      <List
        cell={givenPet}
        gap={6}
        size={[590, 280]}
        y={10}
        settings={{ selectionMode: SelectionMode.MULTIPLE }}
        slot={$.list}
      />
      <Empty text="暂无可消耗的同名宠物" nodeSlot={$.empty} />
      <Button kind="gold" label="确认" y={-170} slot={$.submitBtn} />
    </Dialog>
  </node>,
);
