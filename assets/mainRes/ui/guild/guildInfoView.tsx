/*
 * Lays out the page of one's own guild: flag, level, facts and notice at the left, the members at
 * the right. Column places are kept in one table that serves both the heads and the rows. Buttons
 * for managing the guild stand here next to those for everybody; the layout itself makes no choice
 * between them.
 */
import { Bar, Button, Divider, Flag, Head, List, Panel, Picture, Rich, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { GuildInfoItem } from '#src/game/modules/guild/view/GuildInfoItem';
import { GuildInfoView } from '#src/game/modules/guild/view/GuildInfoView';
import { ColumnHead } from './parts';

const $ = slots(GuildInfoView);
const row = slots(GuildInfoItem);
const SIZE = [780, 66] as const;
/**
 * The index also picks the slot in `$.topNameList`, so the order here is the order of the slots.
 */
const COLUMNS = [
  ['成员', -276],
  ['职位', -60],
  ['等级', 60],
  ['贡献', 180],
  ['状态', 310],
] as const;
/**
 * The first column is skipped, since the member's name is set from its left edge at -310 and not
 * centred under its head. `map` loses the fixed length, hence the cast; a new column needs a
 * change in this line too.
 */
const [, POSITION, LEVEL, CONTRIB, STATE] = COLUMNS.map(([, x]) => x) as [number, number, number, number, number];
/**
 * A fact makes two texts, a caption at the left and a value at the right. The lines stand at 38,
 * 10 and -18. A fourth would be at -46 and touch the notice, whose top is at -45.
 */
const FACTS = [
  ['会长', $.leaderLab],
  ['成员', $.memberLab],
  ['总贡献', $.contribLab],
] as const;

/**
 * The frame for one's own row has the same size and place as the plain one and covers it while
 * shown. The state may be 130 wide, from 245 to 375, and so stays within the edge at 390.
 */
const memberRow = prefab(
  <node name="guildInfoItem" size={SIZE}>
    <GuildInfoItem />
    <UIButton scaleMin={1} scaleMax={1} slot={row.btn} />
    <Picture frame="row" size={SIZE} />
    <Picture frame="row-mine" size={SIZE} nodeSlot={row.own} />
    <Head size={56} level x={-352} slot={row.head} />
    <Text look="toast" color="name" x={-310} anchor={[0, 0.5]} maxWidth={190} slot={row.nameLab} />
    <Text x={POSITION} slot={row.positionLab} />
    <Text color="level" x={LEVEL} slot={row.levelLab} />
    <Text color="name" x={CONTRIB} slot={row.contribLab} />
    <Text look="small" x={STATE} maxWidth={130} slot={row.stateLab} />
  </node>,
  GuildInfoItem,
);

/**
 * The list is 780 wide like its rows and has the same middle as the heads, so equal x values line
 * up. The cooldown badge sits on the top edge of the recruit button, at half of its height of 52,
 * and starts inactive.
 */
export default prefab(
  <node name="guildInfoView">
    <GuildInfoView />
    <Panel kind="window" size={[314, 644]} x={-328} y={-39}>
      <Flag height={150} y={224} slot={$.flag} />
      <Text look="title" y={126} maxWidth={180} slot={$.nameLab} />
      <Button label="改名" size={[64, 36]} x={112} y={126} slot={$.btnRename} />
      <Text look="small" color="level" x={-128} y={94} anchor={[0, 0.5]} slot={$.levelLab} />
      <Text look="small" color="note" x={128} y={94} anchor={[1, 0.5]} slot={$.idLab} />
      <Bar color="gold" width={258} y={68} slot={$.expBar} textSlot={$.expLab} />
      {FACTS.flatMap(([name, slot], i) => [
        <Text text={name} color="note" x={-128} y={38 - i * 28} anchor={[0, 0.5]} />,
        <Text color="name" x={128} y={38 - i * 28} anchor={[1, 0.5]} maxWidth={180} slot={slot} />,
      ])}
      <Panel kind="paper" size={[278, 182]} y={-136}>
        <Text text="公告" look="small" color="paperTitle" y={68} />
        <Rich look="small" color="paper" y={-12} maxWidth={236} lineHeight={27} slot={$.memoLab} />
        <Button label="编辑" size={[64, 34]} x={98} y={68} slot={$.btnMemo} />
      </Panel>
      <Button label="设置" size={[132, 52]} x={-72} y={-270} slot={$.btnSetting} />
      <Button kind="red" label="退出公会" size={[132, 52]} x={72} y={-270} slot={$.btnExit} />
    </Panel>
    <Panel kind="window" size={[808, 644]} x={253} y={-39}>
      <node name="heads" y={298}>
        {COLUMNS.map(([text, x], i) => (
          <ColumnHead text={text} x={x} slot={$.topNameList[i]} />
        ))}
      </node>
      <Divider width={770} y={276} />
      <List cell={memberRow} size={[780, 502]} y={20} settings={{ paddingTop: 2 }} slot={$.list} />
      <Button label="日志" size={[146, 52]} x={-316} y={-274} slot={$.btnLog} />
      <Button label="招募" size={[146, 52]} x={146} y={-274} slot={$.btnRecruit}>
        <Picture frame="badge-plate" size={[104, 24]} y={26} active={false} nodeSlot={$.cooldown}>
          <Text look="tiny" color="level" slot={$.cooldownLab} />
        </Picture>
      </Button>
      <Button kind="gold" label="申请" size={[146, 52]} x={308} y={-274} slot={$.btnApply} />
    </Panel>
  </node>,
);
