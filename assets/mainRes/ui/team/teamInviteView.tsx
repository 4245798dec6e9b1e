/*
 * Builds the invitation window: Tabs above a well, and in it a List that repeats teamInviteItem;
 * the title is slotted, so the view can reach it.
 */
import { Dialog, List, Panel, Tabs } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TeamInviteView } from '#src/game/modules/team/view/TeamInviteView';
import teamInviteItem from './teamInviteItem';

const $ = slots(TeamInviteView);

/**
 * The well's top edge lies at -50 + 241 = 191, which leaves the strip above it for the tabs at
 * 218.
 */
export default prefab(
  <node name="teamInviteView" size={[1366, 768]}>
    <TeamInviteView />
    <Dialog size={[560, 620]} title="邀请玩家" titleSlot={$.titleLab} closes>
      <Panel kind="well" size={[528, 482]} y={-50}>
        <List cell={teamInviteItem} size={[504, 462]} gap={7} empty="暂无可邀请的玩家" slot={$.list} />
      </Panel>
      <Tabs x={-254} y={218} slot={$.tabs} />
    </Dialog>
  </node>,
);
