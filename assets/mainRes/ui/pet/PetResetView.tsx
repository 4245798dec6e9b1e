import { Button, Cost, Dialog, Divider, ItemCell, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { PetResetView } from '#src/game/modules/pet/view/PetResetView';
import { PetCard } from './parts';

const $ = slots(PetResetView);

export default prefab(
  <node name="PetResetView" size={[1366, 768]}>
    <PetResetView />
    <Dialog size={[620, 430]} titleSlot={$.titleLab} closes>
      <PetCard y={98} slot={$.pet} />
      <Divider width={540} y={38} />
      <Text look="body" y={12} slot={$.noteLab} />
      {[0, 1, 2, 3].map((i) => (
        <node x={-150 + i * 100} y={-52}>
          <ItemCell size={76} slot={$.items[i]!} />
          <Text look="small" color="note" y={-54} slot={$.shares[i]!} />
        </node>
      ))}
      <node name="fee" x={-130} y={-166} slot={$.feeNode}>
        <Cost x={40} slot={$.fee} />
      </node>
      <Button kind="gold" label="确认" x={120} y={-166} slot={$.submitBtn} />
    </Dialog>
  </node>,
);
