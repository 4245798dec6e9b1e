/*
 * Fills the shared Rebate layout with a chest picture and the rebate row, then adds a ribbon with
 * a fixed title above the chest. The chest is given as a function because Rebate decides its size
 * and position.
 */
import { Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActRebatePage } from '#src/game/modules/cycleAct/view/rebates';
import { Rebate, rebateItem } from './rebates';

const $ = slots(CycleActRebatePage);

export default prefab(
  <node name="CycleActRebatePage">
    <CycleActRebatePage />
    <Rebate
      thing={(place) => <Picture name="thing" frame="image/large/chest_gold" {...place} />}
      cell={rebateItem}
      listSlot={$.list}
    />
    <Picture name="ribbon" frame="ribbon" size={[300, 66]} x={-337} y={200}>
      <Text text="充值返利" look="title" color={0xffffff} y={4} />
    </Picture>
  </node>,
);
