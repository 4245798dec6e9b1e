/*
 * Shows the guild's log in a dialog, as a list whose rows are built from the cell prefab kept
 * here; GuildLogView gets the list, GuildLogItem the two texts of a row.
 */
import { Dialog, List, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildLogItem } from '#src/game/modules/guild/view/GuildLogItem';
import { GuildLogView } from '#src/game/modules/guild/view/GuildLogView';

const $ = slots(GuildLogView);
const row = slots(GuildLogItem);
/**
 * Shared by the row and its background, and as wide as the list below, so change the list's 716
 * along with it.
 */
const SIZE = [716, 48] as const;

const cell = prefab(
  <node name="logListItem" size={SIZE}>
    <GuildLogItem />
    <Picture frame="row" size={SIZE} />
    <Rich look="small" x={-340} anchor={[0, 0.5]} slot={row.message} />
    <Text look="tiny" color="note" x={342} anchor={[1, 0.5]} slot={row.timeLab} />
  </node>,
  GuildLogItem,
);

export default prefab(
  <node name="guildLogView" size={[1366, 768]}>
    <GuildLogView />
    <Dialog size={[760, 560]} title="查看日志" closes>
      <List cell={cell} size={[716, 470]} y={-24} empty="暂无日志" slot={$.list} />
    </Dialog>
  </node>,
);
