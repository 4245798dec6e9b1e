/*
 * Shows a ranking in a closable dialog, with a header above one list. Header and rows come from
 * the shared parts, so a change to them shows on the ranking page as well.
 */
import { Dialog, List } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActRankDetailView } from '#src/game/modules/cycleAct/view/rankViews';
import { RankHead, rankItem } from './parts';

const $ = slots(CycleActRankDetailView);

export default prefab(
  <node name="CycleActRankDetailView" size={[1366, 768]}>
    <CycleActRankDetailView />
    <Dialog size={[680, 676]} title="排行榜" closes>
      <RankHead y={260} />
      <List cell={rankItem} size={[604, 560]} y={-42} thumb slot={$.list} />
    </Dialog>
  </node>,
);
