/*
 * Lays out an invitation to a group chat, with a fighter on one side and a scannable code on the
 * other. The code is drawn from rows of text, not loaded as a picture: stretches turns each run of
 * # into one dark rectangle. The view is imported under a capitalised name because JSX would take
 * a lowercase tag for a built-in element.
 */
import { Panel, Picture, Text } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { Shade } from '#src/game/component/pictures/Shade';
import { qqQunView as GroupInvitation } from '#src/game/modules/setting/view/qqQunView';
import { FillWindow } from '#src/manager/views/FillWindow';
import { Fighter } from '../login/figures';

const $ = slots(GroupInvitation);

/** It says "LAMPLIGHT WAYFARERS", which is what to ask for. A publisher puts the address of his group here. */
const CODE = [
  '#######..#..#.#######',
  '#.....#..###..#.....#',
  '#.###.#.##..#.#.###.#',
  '#.###.#.#####.#.###.#',
  '#.###.#.##..#.#.###.#',
  '#.....#.###.#.#.....#',
  '#######.#.#.#.#######',
  '........##..#........',
  '#.#####..#..#.#####..',
  '..####..###.##..#####',
  '#.#.#.#.###.##.###..#',
  '.####..##..#.#...#.##',
  '##.#..##...###..#...#',
  '........##.##.#.##.##',
  '#######..#..#..#....#',
  '#.....#.#..##....#.#.',
  '#.###.#.#.....#.##..#',
  '#.###.#.#....#.#..#..',
  '#.###.#.###....#..#..',
  '#.....#......##.##..#',
  '#######.#..#..#..##..',
];
/**
 * Side of one dot. The 21 rows come to 210, which leaves 31 on each side of the 272 panel.
 */
const DOT = 10;
/**
 * Index of the middle row, 10 for 21 rows. It centres the columns too, so CODE must stay square,
 * with each line as long as there are lines.
 */
const MIDDLE = (CODE.length - 1) / 2;

/** The dark stretches of a line. */
const stretches = (line: string, y: number) =>
  [...line.matchAll(/#+/g)].map(({ 0: { length }, index }) => (
    <node size={[length * DOT, DOT]} x={(index + (length - 1) / 2 - MIDDLE) * DOT} y={(MIDDLE - y) * DOT}>
      <Shade fillColor={0x1b1b22} />
    </node>
  ));

/**
 * The mask button fills the window and comes before the content, so it lies beneath it. flatMap
 * passes the row number as y, and row 0 ends up at the top: its first run has index 0 and length
 * 7, which gives a width of 70, x = (0 + 3 - 10) * 10 = -70 and y = 100.
 */
export default prefab(
  <node name="wxQunView" size={[1366, 768]}>
    <GroupInvitation />
    <node name="maskBg">
      <FillWindow />
      <UIButton scaleMin={1} scaleMax={1} touchSoundEnable_={false} slot={$.btn_close} />
    </node>
    <node name="content" slot={$.content}>
      <Panel kind="dialog" size={[860, 420]} title="旅人集会" />
      <node name="img_hero" x={-230} y={-150}>
        <Picture frame="pedestal" size={[260, 80]} />
        <Fighter model={1001} weapon={3102010} scale={1.6} />
      </node>
      <Text name="img_title" text="扫一扫，和其他旅人一起聊天" look="itemName" color="heading" x={180} y={116} />
      <Panel kind="paper" size={[272, 272]} x={180} y={-44}>
        <node name="img_QrCode">{CODE.flatMap(stretches)}</node>
      </Panel>
    </node>
    <Text text="点击空白区域关闭界面" look="field" color="note" y={-356} />
  </node>,
);
