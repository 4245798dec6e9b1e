/*
 * Shows the ranking of wishes in a dialog, with column heads above the list and the player's own
 * rank and score below it.
 */
import { Dialog, List, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { CycleActPrayRankView } from '#src/game/modules/cycleAct/view/rankViews';
import { RankHead, wishRankItem } from './parts';

const $ = slots(CycleActPrayRankView);

/**
 * The two lines at the bottom are anchored at -302 and 302, the edges of the 604 wide list, so
 * they stay aligned with it whatever their length.
 */
export default prefab(
  <node name="CycleActPrayRankView" size={[1366, 768]}>
    <CycleActPrayRankView />
    <Dialog size={[680, 676]} title="祈愿排行" closes>
      <RankHead y={260} />
      <List cell={wishRankItem} size={[604, 506]} y={-14} thumb slot={$.list} />
      <Text color="name" x={-302} y={-300} anchor={[0, 0.5]} slot={$.rankLab} />
      <Text color="name" x={302} y={-300} anchor={[1, 0.5]} slot={$.scoreLab} />
    </Dialog>
  </node>,
);
