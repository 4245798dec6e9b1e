/*
 * Lays out the dialog that lists trips to plunder, with three tabs over one list. The dialog's own
 * slots come from PetLogView, those of a row from PetRobCell, and those of the countdown from
 * TripClock, which sits inside the row. The row is a prefab of its own, handed to the list as its
 * cell.
 */
import { Bar, Button, Dialog, Empty, ItemCells, List, PathPicture, Picture, Rich, Tab, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { PetLogView } from '#src/game/modules/pet/view/PetLogView';
import { PetRobCell } from '#src/game/modules/pet/view/PetRobCell';
import { TripClock } from '#src/game/modules/pet/view/TripClock';
import { TripKind } from './parts';

const $ = slots(PetLogView);
const cell = slots(PetRobCell);
const clock = slots(TripClock);
/**
 * Shared by the row and both its backgrounds. Its width is also that of the list below, so change
 * the two together.
 */
const ROW = [932, 88] as const;

/**
 * The clock covers x 223 to 441 and the button 311 to 441. They overlap and both start active, so
 * the row's component has to show one and hide the other. The highlighted background starts
 * inactive.
 */
const robCell = prefab(
  <node name="cell" size={ROW}>
    <PetRobCell />
    <Picture frame="row" size={ROW} />
    <Picture name="mine" frame="row-mine" size={ROW} active={false} nodeSlot={cell.running} />
    <PathPicture name="head" size={[64, 64]} x={-414} slot={cell.head} />
    <Picture frame="head-frame" size={[70, 70]} x={-414} />
    <Text look="itemName" color="name" x={-368} y={16} anchor={[0, 0.5]} maxWidth={170} slot={cell.nameLab} />
    <Picture frame="func-power" size={[22, 22]} x={-356} y={-16} />
    <Text look="body" x={-338} y={-16} anchor={[0, 0.5]} slot={cell.powerLab} />
    <TripKind x={-114} bg={cell.kindBg} icon={cell.kindIcon} label={cell.kindLab} />
    <ItemCells size={[184, 64]} align={0} x={112} slot={cell.awards} />
    <node name="clock" x={332}>
      <TripClock format={TimeFormat.Words} slot={cell.clock} />
      <Text text="掠夺中" color="level" x={-108} y={16} anchor={[0, 0.5]} />
      <Text size={16} outline="black" color="gain" x={108} y={16} anchor={[1, 0.5]} slot={clock.timeLab} />
      <Bar color="green" width={218} y={-14} slot={clock.bar} />
    </node>
    <Button label="掠夺" size={[130, 50]} x={376} slot={cell.btn} labelSlot={cell.btnLab} />
  </node>,
  PetRobCell,
);

/**
 * The refresh and the claim button share one place, x 396 and y 240, and neither starts inactive,
 * so which one is seen must be settled at run time.
 */
export default prefab(
  <node name="PetLogView" size={[1366, 768]}>
    <PetLogView />
    <Dialog title="掠夺列表" size={[980, 664]} closes>
      <node name="tabs">
        {['全部探险', '仇人探险', '我的掠夺'].map((label, i) => (
          <Tab label={label} size={[132, 46]} x={-400 + i * 140} y={240} slot={$.tabs[i]!} />
        ))}
      </node>
      <Rich x={186} y={240} anchor={[0, 0.5]} slot={$.countLab} />
      <Button label="刷新" size={[140, 46]} x={396} y={240} slot={$.refreshBtn} labelSlot={$.refreshLab} />
      <Button kind="gold" label="一键领取" size={[140, 46]} x={396} y={240} slot={$.allBtn} />
      <List cell={robCell} size={[932, 466]} y={-30} slot={$.list} />
      <Empty slot={$.emptyLab} />
      <Text text="掠夺需要1小时，掠夺期间不被驱逐即可掠夺成功。" look="small" color="note" y={-294} />
    </Dialog>
  </node>,
);
