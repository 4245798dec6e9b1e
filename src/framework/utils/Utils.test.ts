/*
 * Puts level formulas through calculateFormula, twice each since treeOf keeps what the first call
 * built, then checks rounding and nested splitting. Console output is silenced because formulas
 * that fail log before they give 0.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Utils } from './Utils';

beforeEach(() => {
  for (const name of ['error', 'warn'] as const) vi.spyOn(console, name).mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

// 1e-7 prints with an exponent, so "lv*2" fails as text, while simpleCalculate still works out
// 100+20*(1e-7-1).
test.each([
  ['100+20*(lv-1)', 5, 180],
  ['lv*1.5!+10', 3, 15],
  ['1.4!+1.4!', 1, 2],
  ['-4.5!+10', 1, 6],
  ['2^3^2', 1, 512],
  ['10-lv', -3, 13],
  ['lv^2', -3, 9],
  ['lv*^2', 3, 6],
  ['2+*-lv', 3, -6],
  ['lv+', 3, 0],
  ['lv/0', 3, 0],
  ['.5*lv', 3, 0],
  ['-(lv+3)', 2, 0],
  ['-lv^2+1', 3, 10],
  ['2lv', 5, 25],
  ['lv*2', 1e-7, 0],
  ['100+20*(lv-1)', 1e-7, 80.000002],
] as const)('%s for %d is %d', (formula, value, result) => {
  expect(Utils.calculateFormula(formula, 'lv', value)).toBe(result);
  expect(Utils.calculateFormula(formula, 'lv', value)).toBe(result); // from the tree as from the text
});

test('results are rounded as asked, and a bad cell is 0', () => {
  // 1.15*100 is 114.99999999999999 in floating point, so only rounding down gives 114.
  expect([0, 1, 2].map((mode) => Utils.calculateFormula('1.15*#', '#', 100, mode as 0))).toEqual([115, 115, 114]);
  expect(Utils.calculateFormula(5 as never, 'lv', 1)).toBe(0);
  expect(Utils.calculateFormula('lv; alert(1)', 'lv', 1)).toBe(0);
  expect(Utils.split('1#2|3#4', '|#')).toEqual([
    ['1', '2'],
    ['3', '4'],
  ]);
});
