/*
 * Checks which tasks are shown and in what order, and which step a number of rounds reaches, on
 * small tables set up first.
 */
import { expect, test } from 'vitest';
import { testTables } from '../../autoCFG/testTables';
import { CFG_OpenCircleAwardEx } from './CFG_OpenCircleAwardEx';
import { CFG_OpenTaskEx } from './CFG_OpenTaskEx';

const TASKS = [
  [1, 0, 1],
  [2, 0, 5],
  [3, 0, 10],
  [4, 1, 1],
  [7, 2, 9],
  [9, 3, 1],
] as const;
testTables({
  CFG_OpenTask: Object.fromEntries(TASKS.map(([id, type, cnt]) => [id, { id, type, cnt }])),
  CFG_OpenCircleAward: { 1: { id: 1, lib_id: 1 }, 2: { id: 2, lib_id: 3 }, 3: { id: 3, lib_id: 6 } },
});

// In the last case 9 and 4 have rewards waiting, newest first; 7 still runs at 8 of 9, and type 0
// has nothing left, so its last task 3 ends the list.
test.each<[counts: number[], claimed: number[], shown: number[]]>([
  [[6], [1], [2]],
  [[6], [1, 2], [3]],
  [[10], [1, 2, 3], [3]],
  [
    [10, 1, 8, 1],
    [1, 2, 3],
    [9, 4, 7, 3],
  ],
])('with the counts %j and the rewards %j the player sees %j', (counts, claimed, shown) => {
  const flags = claimed.reduce((sum, id) => sum + 2 ** id, 0);
  expect(CFG_OpenTaskEx.getTaskList(counts, flags).map(({ id }) => id)).toEqual(shown);
});

test('rounds reach steps', () => {
  expect([0, 3, 10].map((rounds) => CFG_OpenCircleAwardEx.getCurProgressByCircleTimes(rounds))).toEqual([0, 2, 3]);
});
