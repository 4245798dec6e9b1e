import { Chance, Dialog, List, Rich } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActRankDescTip, ScoredThing } from '#src/game/modules/cycleAct/view/rankViews';

const $ = slots(CycleActRankDescTip);
const cell = slots(ScoredThing);

const scored = prefab(
  <node name="scored" size={[128, 120]}>
    <ScoredThing />
    <Chance slot={cell.thing} />
  </node>,
  ScoredThing,
);

export default prefab(
  <node name="CycleActRankDescTip" size={[1366, 768]}>
    <CycleActRankDescTip />
    <Dialog size={[620, 320]} title="积分说明" closes>
      <Rich color="body" y={66} maxWidth={540} align="center" slot={$.descLab} />
      <List cell={scored} columns={4} gap={6} size={[530, 130]} y={-60} slot={$.list} />
    </Dialog>
  </node>,
);
