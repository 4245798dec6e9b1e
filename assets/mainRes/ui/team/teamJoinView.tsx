/*
 * Builds the window for finding a team. A Menu on the left and a List of teamJoinItem rows on the
 * right are both slotted into TeamJoinView, as are the three buttons below them.
 */
import { Button, Dialog, List, Menu, Panel } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TeamJoinView } from '#src/game/modules/team/view/TeamJoinView';
import teamJoinItem from './teamjoinItem';

const $ = slots(TeamJoinView);

/**
 * The wells span -491 to -283 and -279 to 479, so widening either one closes the gap of 4. Four
 * rows of 104 with gaps of 6 take 434 of the list's 496, and the rest shows part of a fifth.
 */
export default prefab(
  <node name="teamJoinView" size={[1366, 768]}>
    <TeamJoinView />
    <Dialog size={[996, 676]} title="加入队伍" closes>
      <Panel kind="well" size={[208, 512]} x={-387} y={14}>
        <Menu size={[196, 496]} slot={$.targets} />
      </Panel>
      <Panel kind="well" size={[758, 512]} x={100} y={14}>
        <List cell={teamJoinItem} size={[742, 496]} gap={6} empty="暂无队伍，请创建一个队伍" slot={$.list} />
      </Panel>
      <Button label="刷新" size={[138, 54]} x={-413} y={-288} slot={$.btnRefresh} />
      <Button label="一键申请" size={[188, 54]} x={159} y={-288} slot={$.btnApplyAll} />
      <Button kind="gold" label="创建队伍" size={[202, 54]} x={371} y={-288} slot={$.btnCreate} />
    </Dialog>
  </node>,
);
