/*
 * Builds the window of team applications: a List repeats teamApplyItem inside a well, and two
 * buttons below it concern the list as a whole.
 */
import { Button, Dialog, List, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TeamApplyView } from '#src/game/modules/team/view/TeamApplyView';
import teamApplyItem from './teamApplyItem';

const $ = slots(TeamApplyView);

/**
 * Five rows of 80 with four gaps of 7 take 428 of the list's 434, so a sixth has to be scrolled
 * to.
 */
export default prefab(
  <node name="teamApplyView" size={[1366, 768]}>
    <TeamApplyView />
    <Dialog size={[760, 620]} title="申请列表" closes>
      <Panel kind="well" size={[724, 454]} y={20}>
        <List cell={teamApplyItem} size={[704, 434]} gap={7} empty="暂无队伍申请消息" slot={$.list} />
      </Panel>
      <Button label="清空列表" x={-116} y={-258} slot={$.btnClear} />
      <Button kind="gold" label="全部通过" x={116} y={-258} slot={$.btnPass} />
    </Dialog>
  </node>,
);
