/*
 * Draws thousands of times at random and compares how often each result comes with the odds in the
 * tables. `shares` turns the draws into percentages by result, and `check` holds them against a
 * book. Results become JSON text on both sides, so objects compare by content.
 */
import { expect, test } from 'vitest';
import { fight } from '../../tables/fight';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { prizeOf } from './Lottery15';
import { qualityOf } from './SkillDraw5';

const DRAWS = 10_000;
/** In percent: five times the usual error of so many draws. */
const ERROR = 2.5;

/** How often each result comes, in percent. */
function shares(draw: () => unknown): ReadonlyMap<string, number> {
  const found = new Map<string, number>();
  for (let i = 0; i < DRAWS; i++) {
    const result = JSON.stringify(draw());
    // Each draw adds 100 / 10,000 = 0.01 percent.
    found.set(result, (found.get(result) ?? 0) + 100 / DRAWS);
  }
  return found;
}

/** Books add up to all draws, and nothing comes that they don't name. */
function check(
  found: ReadonlyMap<string, number>,
  book: readonly (readonly [result: unknown, percent: number])[],
): void {
  const odds = new Map<string, number>();
  for (const [result, percent] of book) {
    const key = JSON.stringify(result);
    // Rows with the same result add up, because the draws can't tell them apart.
    odds.set(key, (odds.get(key) ?? 0) + percent);
  }
  expect([...odds.values()].reduce((sum, percent) => sum + percent, 0)).toBeCloseTo(100, 1);
  expect([...found.keys()].filter((key) => !odds.has(key))).toEqual([]);
  // A named result that didn't come counts as 0, so it passes only if its odds are below 2.5
  // percent.
  for (const [key, percent] of odds) expect(Math.abs((found.get(key) ?? 0) - percent)).toBeLessThan(ERROR);
}

test('10,000 draws match the odds that the player reads, at each level of drawing and in each book', () => {
  for (const level of rowsOf(fight, 'CFG_SkillDrawLibLv'))
    check(
      shares(() => qualityOf(level, 1)),
      level.desc2.map(({ quality, desc }) => [quality, desc]),
    );
  for (const name of ['CFG_WeaponBook', 'CFG_CollectionBook'] as const) {
    const book = rowsOf(tables, name);
    check(
      shares(() => prizeOf({ book, ad: 0, round: 50 }, 1)),
      book.flatMap(({ item }) => item.map(({ book: share, ...prize }) => [prize, share / 1000] as const)),
    );
    // With 100 in place of 1, only prizes of the book's last row may come.
    const grand = [...shares(() => prizeOf({ book, ad: 0, round: 50 }, 100)).keys()];
    expect(book.at(-1)!.item.map(({ book: _, ...prize }) => JSON.stringify(prize))).toEqual(
      expect.arrayContaining(grand),
    );
  }
});
