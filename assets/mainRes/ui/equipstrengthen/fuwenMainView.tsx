/*
 * Lays out the rune window in three parts: six relics on the left, the chosen relic with five
 * holes around it, and the bag of runes on the right. relicRow and socket build the repeated
 * pieces from an index, which also picks the handle in FuwenMainView. The shade starts inactive in
 * the middle, at a zIndex below that of the holes.
 */
import {
  Beam,
  Button,
  DropDown,
  Empty,
  EquipmentCell,
  Heading,
  List,
  Panel,
  PathPicture,
  Picture,
  Socket,
  Text,
  Window,
} from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { FuwenHoleItem } from '#src/game/modules/equipment/rune/FuwenHoleItem';
import { FuwenMainView } from '#src/game/modules/equipment/rune/FuwenMainView';
import { RelicFuwenItem } from '#src/game/modules/equipment/rune/RelicFuwenItem';
import { itemSlot } from '../bag/cells';
import { BigPiece } from './parts';

const $ = slots(FuwenMainView);
/**
 * The five sockets share these inner handles, and $.holes[i] tells their components apart.
 */
const hole = slots(FuwenHoleItem);
const relic = slots(RelicFuwenItem);

/** Round the relic, in the order of their numbers, from its middle. */
const HOLES = [
  [-190, 132],
  [190, 132],
  [-212, -86],
  [212, -86],
  [0, -252],
] as const;
/**
 * The stage, the shade and the holes are all placed from this x, so they move together when it
 * changes.
 */
const MIDDLE = -88;
/**
 * The plain and the selected panel both take this size, so the selected one covers the other
 * exactly.
 */
const ROW = [250, 96] as const;

/**
 * Rows are 104 apart and 96 high, which leaves 8 between them. Names count from 1 but handles from
 * 0, so relics[0] is relic_1. The five rings are 28 wide at steps of 29, from x -22 to 94, which
 * keeps them inside the right edge at 125.
 */
const relicRow = (i: number) => (
  <node name={`relic_${i + 1}`} size={ROW} x={-521} y={222 - i * 104}>
    <RelicFuwenItem slot={$.relics[i]} />
    <UIButton slot={relic.btn} />
    <Picture frame="panel-card" size={ROW} />
    <Picture frame="panel-card-selected" size={ROW} active={false} nodeSlot={relic.select} />
    <EquipmentCell size={68} x={-78} slot={relic.relicItem} />
    <Text x={-34} y={20} anchor={[0, 0.5]} maxWidth={150} slot={relic.labName} />
    {[0, 1, 2, 3, 4].map((n) => (
      <node x={-22 + n * 29} y={-18}>
        <Picture frame="skill-ring" size={[28, 28]} />
        <PathPicture size={[20, 20]} slot={relic.icons[n]} />
        <Picture frame="mark-lock" size={[11, 13]} nodeSlot={relic.locks[n]} />
      </node>
    ))}
  </node>
);

/**
 * Places one hole around the relic, with a beam along the line between them. The zIndex of 2 keeps
 * it above the shade, which has 1.
 */
const socket = (i: number) => {
  // The index must be 0 to 4, since the exclamation mark only quiets the type check and a missing
  // entry would fail here.
  const [x, y] = HOLES[i]!;
  // Direction from the middle to the hole, in degrees. The first hole, at -190 and 132, gives
  // about 145, and its distance of about 231 makes a beam of 171. Centred halfway back, the beam
  // stops 30 short of each end.
  const angle = (Math.atan2(y, x) * 180) / Math.PI;
  return (
    <node name={`hole_${i + 1}`} x={MIDDLE + x} y={30 + y} zIndex={2}>
      <FuwenHoleItem slot={$.holes[i]} />
      <Beam length={Math.hypot(x, y) - 60} x={-x / 2} y={-y / 2} angle={angle} nodeSlot={hole.beam} />
      <Socket
        size={96}
        slot={hole.btn}
        iconSlot={hole.icon}
        litSlot={hole.lit}
        groundSlots={[hole.ground[0], hole.ground[1]]}
      >
        <Picture frame="button-add" size={[44, 44]} nodeSlot={hole.add} />
        <Picture frame="mark-lock" size={[30, 38]} nodeSlot={hole.lock} />
        <Picture frame="red-dot" x={36} y={36} active={false} nodeSlot={hole.dot} />
      </Socket>
      <Picture frame="badge-plate" size={[166, 28]} y={-64} />
      <Text look="small" y={-64} maxWidth={158} slot={hole.textLab} />
    </node>
  );
};

/**
 * The panel on the left comes before the relic rows and shares their x of -521, so the rows lie
 * over it. The empty text is laid at the middle of the list, in its place when there are no runes.
 */
export default prefab(
  <Window name="fuwenMainView" money={[$.money[0]!]}>
    <FuwenMainView />
    <Panel kind="window" size={[272, 640]} x={-521} y={-40} />
    {[0, 1, 2, 3, 4, 5].map(relicRow)}
    <BigPiece size={170} stand={250} x={MIDDLE} y={30} slot={$.stage} />
    {/* Two layers: one is too thin to hide the light behind the relic. */}
    <node x={MIDDLE} y={-10} zIndex={1} active={false} slot={$.shade}>
      {[1, 2].map(() => (
        <Picture frame="lamp-glow" size={[760, 860]} tint={0x000000} />
      ))}
    </node>
    {[0, 1, 2, 3, 4].map(socket)}
    <Panel kind="window" size={[446, 640]} x={434} y={-40}>
      <Heading text="符文背包" width={210} x={-206} y={286} />
      <Panel kind="well" size={[420, 492]} y={10} />
      <List size={[400, 472]} y={10} columns={4} gap={20} cell={itemSlot} slot={$.list} />
      <Empty text="暂无符文" y={10} nodeSlot={$.empty} />
      <Button name="btnAttr" label="属性总览" size={[194, 54]} x={-110} y={-278} slot={$.btnAttr} />
      <Button name="btnCombine" kind="gold" label="一键合成" size={[194, 54]} x={110} y={-278} slot={$.btnCombine} />
      <DropDown label="符文类型" width={220} x={104} y={286} rows={8} slot={$.filter} />
    </Panel>
  </Window>,
);
