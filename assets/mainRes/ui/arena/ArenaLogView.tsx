/*
 * Shows past arena fights as a scrolling list in a closable dialog. The list builds its rows from
 * logCell, whose ArenaLogItem fills the row through the cell slots, while the slots of the view
 * itself cover just the list. With no records the list has a text of its own to show.
 */
import { Dialog, Head, List, PathPicture, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArenaLogItem } from '#src/game/modules/arena/view/ArenaLogItem';
import { ArenaLogView } from '#src/game/modules/arena/view/ArenaLogView';
import { Row } from './Row';

const $ = slots(ArenaLogView);
const cell = slots(ArenaLogItem);
/**
 * Rows are as wide as the list, 852. With the gap of 8 each takes 100 of height, so five whole
 * rows (492) fit into 516.
 */
const ROW = [852, 92] as const;

/**
 * The ground, plate and word have no fixed frame, since they depend on the result. The gain and
 * loss labels share one spot and would overlap if both held text.
 */
const logCell = prefab(
  <node name="ArenaLogItem" size={ROW}>
    <ArenaLogItem />
    <Row size={ROW} slot={cell.resultBg} />
    <PathPicture name="plate" size={[172, 58]} x={-334} slot={cell.resultBg2} />
    <PathPicture name="word" size={[94, 54]} x={-334} y={2} slot={cell.resultImg} />
    <Head size={72} level x={-196} slot={cell.headItem} />
    <Text look="itemName" color="name" x={-144} y={17} anchor={[0, 0.5]} maxWidth={240} slot={cell.nameLab} />
    <Picture frame="func-power" size={[22, 22]} x={-132} y={-17} />
    <Text look="heading" color="heading" x={-114} y={-17} anchor={[0, 0.5]} slot={cell.fightLab} />
    <Text text="积分:" look="small" color="body" x={118} anchor={[0, 0.5]} />
    <Text look="amount" color="gain" x={232} anchor={[1, 0.5]} slot={cell.winScoreLab} />
    <Text look="amount" color="loss" x={232} anchor={[1, 0.5]} slot={cell.loseScoreLab} />
    <Text look="small" color="body" x={402} anchor={[1, 0.5]} slot={cell.timeLab} />
  </node>,
  ArenaLogItem,
);

export default prefab(
  <node name="ArenaLogView" size={[1366, 768]}>
    <ArenaLogView />
    <Dialog title="日志" size={[900, 612]} y={12} closes>
      <List cell={logCell} gap={8} size={[852, 516]} y={-32} thumb empty="暂无记录" slot={$.scrollView} />
    </Dialog>
  </node>,
);
