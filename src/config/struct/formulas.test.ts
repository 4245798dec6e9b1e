/*
 * Checks how formula cells become numbers: one test covers placeholders, levels and rounding, the
 * other covers cells that can't be read. Both go through two helpers that wrap a single cell in a
 * list and unwrap its result.
 */
import { expect, test, vi } from 'vitest';
import { Logger } from '../../framework/log/Logger';
import { evaluateAttrs, evaluateCosts } from './formulas';

const attr = (value: unknown, level: number | null, options = {}) =>
  evaluateAttrs([{ type: 9, value: value as string }], { method: 'test', level, ...options })[0]?.value;
const cost = (count: unknown, level: number | null, round?: number, step?: number) =>
  evaluateCosts([{ type: 1002, id: 5, count: count as string, round }], { method: 'test', level, step })[0]?.count;

test('cells give numbers at a level', () => {
  vi.spyOn(Logger, 'error').mockReturnValue();
  // Math.round takes halves upwards, so 7.5 gives 8 but -7.5 gives -7.
  expect([attr('100+20*#', 3), attr('#/2', 15), attr('#/2', -15), attr('250', null)]).toEqual([160, 8, -7, 250]);
  expect([attr('5+#', 0), attr('5+#', 0, { zeroAtZero: true }), attr('#/2', 15, { exact: true })]).toEqual([5, 0, 7.5]);
  // 1250 / 100 = 12.5 rounds to 13 steps, hence 1300.
  expect([cost('1000*lv', 3, 100), cost('1234', null, 100), cost('1250', null, 100)]).toEqual([3000, 1200, 1300]);
  // The caller's step of 10 wins over the table's 100: 14 becomes 10, where 100 would give 0.
  expect([cost('lv*7', 2, 100, 10), cost('15', null, 1, 10), cost('lv', 7)]).toEqual([10, 20, 7]);
  expect(Logger.error).not.toHaveBeenCalled();
});

test('a cell that is no formula counts as 0 and is named in the log', () => {
  const log = vi.spyOn(Logger, 'error').mockReturnValue();
  // The last cell is a valid formula without a level: it gives 0 silently, so four cells leave
  // three messages.
  expect([attr(250, 1), attr(' ', 1), cost(undefined, 1, 10), cost('100*lv', null, 10)]).toEqual([0, 0, 0, 0]);
  expect(log.mock.calls.flat()).toEqual([
    'test: 无效的 value 值，type: 9, value: 250',
    'test: 无效的 value 值，type: 9, value:  ',
    'test: 无效的 count 值，type: 1002, id: 5, count: undefined',
  ]);
  expect(evaluateAttrs(undefined, { method: 'test', level: 1 })).toEqual([]);
});
