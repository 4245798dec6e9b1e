/*
 * Builds the friends window: a dialog with tabs over a well, and a stack of four pages in front of
 * it. Tabs and stack are both handed to FriendMainView through its slots.
 */
import { Dialog, PageStack, Panel, Tabs } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { FriendMainView } from '#src/game/modules/friend/view/FriendMainView';
import { addPage, applyPage, blackPage, listPage } from './pages';

const $ = slots(FriendMainView);

export default prefab(
  <node name="friendMainView" size={[1366, 768]}>
    <FriendMainView />
    <Dialog size={[980, 680]} title="好友" closes>
      <Tabs x={-464} y={243} slot={$.tabs} />
      <Panel kind="well" size={[940, 542]} y={-49} />
    </Dialog>
    <PageStack pages={[listPage, applyPage, addPage, blackPage]} slot={$.pages} />
  </node>,
);
