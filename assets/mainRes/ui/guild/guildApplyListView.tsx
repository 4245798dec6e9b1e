/*
 * Lays out the dialog with the players who ask to join, one row for an applicant with a button to
 * refuse and one to accept. The row prefab is handed to the list, and GuildApplyListView reaches
 * that list through `$`.
 */
import { Button, Dialog, Divider, Head, List, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildApplyListItem } from '#src/game/modules/guild/view/GuildApplyListItem';
import { GuildApplyListView } from '#src/game/modules/guild/view/GuildApplyListView';
import { ColumnHead } from './parts';

const $ = slots(GuildApplyListView);
const row = slots(GuildApplyListItem);
const SIZE = [716, 70] as const;
/**
 * Shared by the column head and the level in the row. Both count x from the same middle, so one
 * number keeps them in line.
 */
const LEVEL = -10;

/**
 * The row is as wide as the list, 716. The buttons span 114 to 226 and 234 to 346, inside the edge
 * at 358.
 */
const cell = prefab(
  <node name="applicant" size={SIZE}>
    <GuildApplyListItem />
    <Picture frame="row" size={SIZE} />
    <Head size={58} level x={-316} slot={row.head} />
    <Text look="toast" color="name" x={-272} anchor={[0, 0.5]} maxWidth={200} slot={row.nameLab} />
    <Text color="level" x={LEVEL} slot={row.levelLab} />
    <Button label="拒绝" size={[112, 48]} x={170} slot={row.btnRefuse} />
    <Button kind="gold" label="通过" size={[112, 48]} x={290} slot={row.btnPass} />
  </node>,
  GuildApplyListItem,
);

export default prefab(
  <node name="guildApplyListView" size={[1366, 768]}>
    <GuildApplyListView />
    <Dialog size={[760, 560]} title="申请列表" closes>
      <Text text="玩家" look="small" x={-252} y={200} />
      <ColumnHead text="等级" x={LEVEL} y={200} slot={$.topName} />
      <Divider width={710} y={178} />
      <List cell={cell} size={[716, 430]} y={-44} empty="暂无申请玩家" slot={$.list} />
    </Dialog>
  </node>,
);
