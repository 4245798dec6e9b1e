/*
 * Checks the small helpers at their edges: signs and high bits, ties in sorting, hidden nodes,
 * archives without files. Most tests call pure functions and compare several results in one array,
 * so a failure shows the neighbouring cases too. The rolling number and the greying need real
 * nodes, which hang below the one shared stage; time passes there only when a test steps it.
 */
import { strToU8, zipSync } from 'fflate';
import { beforeEach, expect, test, vi } from 'vitest';
import { Label } from '../../engine/components/Label';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { ArraySort } from './ArraySort';
import { CommonUtils } from './CommonUtils';
import { MathUtils as M } from './MathUtils';
import { NumberUtils as N } from './NumberUtils';
import { UIUtils } from './UIUtils';
import { ZipUtil } from './ZipUtil';

// The stage is shared by the tests, so nodes and timers of one must not reach the next.
beforeEach(() => stage.clear());

test('packed numbers come apart', () => {
  // A high half of -1 is read as unsigned: 2^64 - 2^32.
  expect([N.MakeLong64String(5, 1), N.MakeLong64String(0, -1)]).toEqual(['4294967301', '18446744069414584320']);
  // 6442450944 is 2^32 + 2^31, so its low half has the top bit set and must still come out
  // positive.
  expect([N.lo32Bit(6442450944), N.Hi32Bit(6442450944), N.Hi32Bit(-1)]).toEqual([2147483648, 1, -1]);
  expect([0, 1, 2].map((bit) => N.getIdxState(5, bit))).toEqual([true, false, true]);
  // Without `wide`, bit 33 wraps round to bit 1, which is set in 2. With it the high half of 2^33
  // is taken, which is 2 again.
  expect([N.getIdxState(-1, 0), N.getIdxState(2, 33), N.getIdxState(2 ** 33, 33, true)]).toEqual([false, true, true]);
  // Stored as an unsigned number, flag 31 doesn't hide the others.
  const flags = N.setIdxState(5, 31, true);
  expect([flags, N.getIdxState(flags >>> 0, 2), N.getIdxState(flags >>> 0, 31)]).toEqual([-2147483643, true, true]);
  // 196613 is 3 * 65536 + 5.
  expect(N.parseClassAndLevel(196613)).toEqual([3, 5]);
  // The number of decimals is chosen before rounding, so 0.96 becomes "1.0" and not "1".
  expect([0.45, 0.96, 2.4].map(N.secondToTimeString)).toEqual(['0.5', '1.0', '2']);
  expect(N.PercentToFixed(0.12345)).toBe('12.35%');
});

test('a rolling number turns its wheels up to the sum', () => {
  const label = stage.root.addChild(new Node()).addComponent(Label);
  const seen: string[] = [];
  N.rollNumber(label, 95, 127);
  // The text is read before each step, so the first entry comes from the tick that `rollNumber`
  // runs at once.
  for (let i = 0; i < 100; i++) {
    seen.push(label.string);
    stage.step(0.05);
  }
  // The fifth tick turns 99 into 100: the carry passes through both wheels within one tick. The
  // end is 95 + 127.
  expect([seen[0], seen[4], seen.at(-1)]).toEqual(['96', '100', '222']);
  // A carry that waited for the next tick would show 90 after 99 and fail here.
  expect(seen.every((text, i) => i === 0 || Number(text) >= Number(seen[i - 1]))).toBe(true);
});

test('directions and crossings on the map', () => {
  const at = (x: number, y: number) => ({ x, y });
  const zero = at(0, 0);
  // The second direction lies about 0.4 degrees below the x axis, and is expected as 360 rather
  // than 0.
  expect([M.calculateAngle(zero, at(0, -1)), M.calculateAngle(zero, at(1, -0.007))]).toEqual([270, 360]);
  expect([M.vectorToAngleCW(0, -1), M.vectorToAngleCW(-1, 0)]).toEqual([180, 270]);
  // From clockwise starting at the top to counterclockwise starting at the right: 90 minus the
  // angle, so 180 gives -90, which is 270.
  expect([0, 90, 180].map(M.getAngleFromAngleCw)).toEqual([90, 0, 270]);
  // Both coordinates are about -7.07 and are expected rounded down, not to the nearest whole
  // number.
  expect(M.getPosInCircle(225, 10, zero)).toEqual(at(-8, -8));
  expect(M.segmentsIntr(zero, at(2, 2), at(0, 2), at(2, 0))).toEqual(at(1, 1));
  // A segment that merely ends on the other one counts as crossing it; the parallel ones below
  // don't.
  expect(M.segmentsIntr(zero, at(1, 1), at(0, 2), at(2, 0))).toEqual(at(1, 1));
  expect(M.segmentsIntr(zero, at(2, 2), at(0, 1), at(2, 3))).toBe(false);
  expect(M.CalculateTriangleArea(zero, at(4, 0), at(0, 3))).toBe(6);
  expect(M.clockwise(zero, at(0, 1), at(1, 0))).toBe(1);
});

test('lists are sorted by flags, and stay as they are without a known one', () => {
  const units = [
    { hp: 5, distance: 3 },
    { hp: 1, distance: 3 },
    { hp: 9, distance: 1 },
  ];
  // Sorts a copy and gives the old index of each unit, so that ties show whether their order was
  // kept.
  const order = (...sorting: [('hp' | 'distance')[], number[]]) =>
    ArraySort.sortOn([...units], ...sorting).map((unit) => units.indexOf(unit));
  expect(order(['distance'], [ArraySort.NUMERIC])).toEqual([2, 0, 1]);
  // Flags belong to the fields by position: the larger distance first, then among equals the
  // smaller hp.
  expect(order(['distance', 'hp'], [ArraySort.DESCENDING, ArraySort.NUMERIC])).toEqual([1, 0, 2]);
  expect(order(['hp'], [0])).toEqual([0, 1, 2]);
  expect(ArraySort.sort(['pear', 'apple', 'Avocado'], ArraySort.CASEINSENSITIVE)).toEqual(['apple', 'Avocado', 'pear']);
});

test('greying covers what is shown, and colours come back everywhere', () => {
  const cell = stage.root.addChild(new Node('cell'));
  const [icon, lock] = [cell.addChild(new Node('icon')), cell.addChild(new Node('lock'))];
  lock.active = false;
  const greys = (): number[] => [cell, icon, lock].map((node) => node.view.effect & 0xff);
  CommonUtils.setNodeSpriteGray(cell, true);
  expect(greys()).toEqual([255, 255, 0]);
  // Hidden after it was greyed, the icon must still get its colours back.
  icon.active = false;
  CommonUtils.setNodeSpriteGray(cell, false);
  expect(greys()).toEqual([0, 0, 0]);
  CommonUtils.setNodeSpriteGray(lock, true);
  expect(greys()).toEqual([0, 0, 0]);
});

test('nodes are found by name and path', () => {
  const root = new Node('root');
  const title = root.addChild(new Node('bg')).addChild(new Node('title'));
  title.addChild(new Node('title'));
  // `find` looks only below the root, while `seekNodeByName` also considers the root itself.
  expect([UIUtils.find('root', root), CommonUtils.seekNodeByName(root, 'root')]).toEqual([null, root]);
  // The inner title is left out, because the search doesn't go below a match.
  expect(UIUtils.findAll('title', root)).toEqual([title]);
  expect(Object.keys(UIUtils.getUINodeDic(root))).toEqual(['bg', 'bg/title', 'bg/title/title']);
});

test('an archive answers exactly once', () => {
  // Failures are logged by `unZipToMemory`, which would clutter the output of the tests.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const unpack = (bytes: Uint8Array) => {
    const [ok, fail] = [vi.fn(), vi.fn()];
    ZipUtil.unZipToMemory(bytes, null, ok, fail, 'config/');
    return [ok.mock.calls, fail.mock.calls.length];
  };
  const files = { 'a.json': strToU8('{}'), b: { '.DS_Store': strToU8('x') } };
  expect(unpack(zipSync(files))).toEqual([[[{ 'config/a.json': '{}' }]], 0]);
  // Once the .DS_Store entry is filtered out nothing is left, which counts as a failure just like
  // an empty archive.
  expect(unpack(zipSync({ '.DS_Store': strToU8('x') }))).toEqual([[], 1]);
  expect(unpack(zipSync({}))).toEqual([[], 1]);
  expect(unpack(strToU8('nonsense'))).toEqual([[], 1]);
});
