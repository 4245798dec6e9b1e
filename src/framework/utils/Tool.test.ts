/*
 * Pins down the results of the helpers, first in a table of plain values, then in tests of copies,
 * ids, draws and movements. The table's values are computed while the tests are being declared,
 * before any `beforeEach` has run. Movements advance only through `run`, which steps the stage by
 * hand.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { Tool } from './Tool';

/**
 * The order of the corners matters: as listed they give two triangles, reversed they give none.
 */
const square = [
  { x: 0, y: 0 },
  { x: 4, y: 0 },
  { x: 4, y: 4 },
  { x: 0, y: 4 },
];

// Each row pairs computed values with expected ones. `formatTimeString` is wrapped in an arrow
// because `map` would pass the index as its format. Some results are cut and not rounded: 123456
// gives 123.4K. A binary search for 3 in [1, 2, 4, 8] gives 1, the last entry not above it, but
// with `true` it gives 2, the place where 3 would go in.
test.each<[shown: unknown, expected: unknown]>([
  [[999, 1000.9, 1234567, -123, -1234].map(Tool.formatNumber), ['999', '1,000', '1,234,567', '-123', '-1,234']],
  [[0.5, 9999, 12050, 1050000].map(Tool.formatNumberToEng), ['1', '9999', '12.0K', '1.0M']],
  [[123456, 1234567890, 1e12, 1.2346e13].map(Tool.formatNumberToEng), ['123.4K', '1.2B', '1.000e12', '1.235e13']],
  [
    [999, 1234, 999999, 1e6, 2.5e6].map((value) => Tool.formatEngNumber(value)),
    ['999', '1.23K', '1000K', '1M', '2.5M'],
  ],
  [['1.500', '2.00', '1.50', '100', '0.010'].map(Tool.formatEndingZero), ['1.5', '2', '1.5', '100', '0.01']],
  [[100000, 123456].map(Tool.toFixedWan), ['100000', '12万']],
  [
    [Tool.calculatePercentage(0, 5), Tool.calculatePercentage(3, 1), Tool.calculatePercentage(10000, 0)],
    ['0%', '33.33%', '0.01%'],
  ],
  [
    [Tool.floatCompute(0.1, 0.2, '+'), Tool.floatCompute(1.1, 1.1, '*'), Tool.floatCompute(3e-7, 1e-7, '-')],
    [0.3, 1.21, 2e-7],
  ],
  [
    [Tool.fomatFloat(1.25, 1, 1), Tool.fomatFloat(1.29), Tool.fomatFloat(Number.NaN)],
    [1.3, 1.2, 0],
  ],
  [
    [Tool.lerp(0, 10, 0.01, 1), Tool.lerp(0, 10, 0.5, 20), Tool.lerp(5, 5, 0.5), Tool.lerp(10, 0, 0.1)],
    [1, 10, 5, 9],
  ],
  [[59, 3725, 90000].map((time) => Tool.formatTimeString(time)), ['00:00:59', '01:02:05', '25:00:00']],
  [Tool.formatTimeString(90000, '%{d}d %{hh}:%{mm}'), '1d 01:00'],
  [Tool.formatTimeString(59, { D: '%{d}', H: '%{h}', M: '%{m}', S: '%{s}s' }), '59s'],
  [
    [Tool.formatTimeInterval(59.9), Tool.formatTimeInterval(5, { showHours: true }), Tool.formatTimeInterval(3725)],
    ['59', '00:00:05', '01:02:05'],
  ],
  [
    [Tool.getCountdown(0, 90061000), Tool.getCountdown(5, 5)],
    [[1, 1, 1, 1], []],
  ],
  [Tool.replaceStr('%s of %d %f', '%d', 2), '%d of 2 %f'],
  [[1, 3, 4, 9].map((value) => Tool.binarySearch([1, 2, 4, 8], value)), [0, 1, 2, 3]],
  [[0, 3, 9].map((value) => Tool.binarySearch([1, 2, 4, 8], value, true)), [0, 2, 4]],
  [
    [Tool.binarySearch([5], 5), Tool.binarySearch([5], 4), Tool.binarySearch([], 1, true)],
    [0, -1, 0],
  ],
  [Tool.getBitHigh16(Tool.makeLong(1, 0x8000)), -32768],
  [Tool.setBitPosValue(0x11223344, 1, 0xff), 0x1122ff44],
  [Tool.getPosAngle({ x: 1, y: 0 }, { x: 0, y: 0 }), -180],
  [Tool.splitePolygon(square), [0, 1, 2, 0, 2, 3]],
  [Tool.splitePolygon([...square].reverse()), []],
  [
    [
      { x: 2, y: 3 },
      { x: 5, y: 1 },
    ].map((point) => Tool.isInPolygon(point, square)),
    [true, false],
  ],
])('%j', (shown, expected) => expect(shown).toEqual(expected));

test('copies go all the way down and drop classes', () => {
  class Row {
    cost = [{ id: 1 }];
  }
  const row = Object.assign(new Row(), { by: new Map([['a', { b: 1 }]]) });
  const copy = Tool.deepCopy(row);
  row.cost[0]!.id = 2;
  row.by.get('a')!.b = 2;
  // `toStrictEqual` compares classes too, so it fails if the copy is still a `Row`.
  expect(copy).toStrictEqual({ cost: [{ id: 1 }], by: new Map([['a', { b: 1 }]]) });
  // `JSON.parse` makes `__proto__` an own key, which an object literal would not. A copy that
  // simply assigned it would change its prototype, and `admin` would read as true.
  const hostile = Tool.deepCopy(JSON.parse('{"__proto__":{"admin":true}}')) as { admin?: boolean };
  expect(hostile.admin).toBeUndefined();
});

test('an object keeps its id, and a fresh one gets one only if asked', () => {
  const fresh = {};
  expect([Tool.getClassId(fresh), Tool.getClassId({ id: 7 }), Tool.getClassId(new Node())]).toEqual([
    undefined,
    '7',
    expect.stringMatching(/^n\d/),
  ]);
  // The left side runs first and gives the id; the right side reads it back without asking for
  // one.
  expect(Tool.getClassId(fresh, true)).toBe(Tool.getClassId(fresh));
});

test('weights are drawn by their size, not in proportion', () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  const draw = (share: number): number => {
    vi.spyOn(Math, 'random').mockReturnValueOnce(share);
    return Tool.randomWeightIndex([10, 20, 70]);
  };
  // In proportion, 0.25 would fall between 10 and 30 of 100 and give index 1. The expected 2 fits
  // a comparison with each weight by itself: 25 is above 20 but below 70.
  expect([0.05, 0.15, 0.25, 0.99].map(draw)).toEqual([0, 1, 2, 2]);
});

let node: Node;
beforeEach(() => {
  stage.clear();
  node = stage.root.addChild(new Node('n'));
});
const run = async (seconds: number): Promise<void> => {
  // Rounding keeps the number of steps exact: 0.07 * 100 is slightly above 7 and would make eight.
  for (let i = 0; i < Math.round(seconds * 100); i++) stage.step(0.01);
  await Promise.resolve();
};

test('a movement without a duration has the speed of 1800 units a second', async () => {
  const done = vi.fn();
  // 180 units at 1800 a second take 0.1 seconds, so the checks at 0.08 and 0.12 lie on both sides
  // of the end.
  void Tool.moveTo(node, { x: 180, y: 0 }).then(done);
  await run(0.08);
  expect(done).not.toHaveBeenCalled();
  await run(0.04);
  expect([node.x, node.scale, node.opacity, done.mock.calls.length]).toEqual([180, 1, 255, 1]);
});

test('a shaken node comes back to its place, and a chain can repeat', async () => {
  node.setPosition(3, 4);
  void Tool.shake(node, 0.9);
  await run(0.1);
  // The node is 5 units away along the diagonal, about 3.54 on each axis.
  expect([node.x, node.y]).toEqual([expect.closeTo(3 - 5 * Math.SQRT1_2), expect.closeTo(4 - 5 * Math.SQRT1_2)]);
  await run(0.85);
  expect([node.x, node.y]).toEqual([3, 4]);
  // Awaited only after `run`, since the steps that finish it come from there. Two rounds of 1 take
  // x from 3 to 5.
  const repeated = Tool.runRepeatTweenSync(node, 2, (steps) => steps.by(0.1, { x: 1 }));
  await run(0.25);
  expect([await repeated, node.x]).toEqual([true, expect.closeTo(5)]);
});
