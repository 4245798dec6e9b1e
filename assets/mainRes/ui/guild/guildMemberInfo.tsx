/*
 * Presents one guild member in a dialog: portrait, name, guild and id on the left, the flag on the
 * right, and a row of four actions below. GuildMemberInfoView gets a slot for each of them.
 */
import { Button, Dialog, Flag, Head, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { GuildMemberInfoView } from '#src/game/modules/guild/view/GuildMemberInfoView';

const $ = slots(GuildMemberInfoView);
const LEFT = [0, 0.5] as const;

/**
 * The button row has no width of its own, because its Layout resizes it to what it holds. With all
 * four buttons that is 4 × 132 + 3 × 10 = 558, which still fits the dialog's 620.
 */
export default prefab(
  <node name="guildMemberInfo" size={[1366, 768]}>
    <GuildMemberInfoView />
    <Dialog size={[620, 320]} title="成员信息" closes>
      <Head size={112} level x={-220} y={24} slot={$.head} />
      <Text look="title" x={-144} y={60} anchor={LEFT} maxWidth={280} slot={$.nameLab} />
      <Text color="level" x={-144} y={20} anchor={LEFT} slot={$.guildLab} />
      <Text look="small" color="note" x={-144} y={-12} anchor={LEFT} slot={$.idLab} />
      <Flag height={130} x={222} y={24} slot={$.flag} />
      <node name="buttons" size={[0, 52]} y={-106}>
        <Layout kind="row" gapX={10} resize="container" />
        <Button label="添加" size={[132, 52]} slot={$.btnAdd} />
        <Button label="任命" size={[132, 52]} slot={$.btnAppoint} />
        <Button label="转让" size={[132, 52]} slot={$.btnTransfer} />
        <Button kind="red" label="踢出" size={[132, 52]} slot={$.btnKick} />
      </node>
    </Dialog>
  </node>,
);
