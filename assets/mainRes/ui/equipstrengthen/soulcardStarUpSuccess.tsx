import { Dialog, List } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SoulCardStarUpSuccess } from '#src/game/modules/equipment/upgrade/StarSuccessView';
import { INSIDE } from './parts';
import { StarStrip, starRow } from './stars';

const $ = slots(SoulCardStarUpSuccess);

export default prefab(
  <node name="soulcardStarUpSuccess" size={[1366, 768]}>
    <SoulCardStarUpSuccess />
    <Dialog size={[520, 400]} title="升星成功">
      <StarStrip y={94} slot={$.stars} />
      <List size={[INSIDE, 220]} y={-54} cell={starRow} slot={$.rows} />
    </Dialog>
  </node>,
);
