/*
 * Checks how draw levels, duplicate cards and item grades are worked out, using small made-up
 * tables instead of the real config. The tables are set before the tests and shared by them, so a
 * changed row can affect several expectations.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { AppConfig } from '../../../AppConfig';
import { testTables } from '../../../config/autoCFG/testTables';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { DRAWS } from './model/drawKinds';
import { oddsOf, risenOdds, tellDrawLevel } from './model/drawLevel';
import { drawnCard } from './model/drawnCard';

/**
 * Builds one table row under its own id from pairs of quality and chance, so that two rows can be
 * spread into one object.
 */
const level = (id: number, ...odds: readonly (readonly [number, number])[]) => ({
  [id]: { id, desc2: odds.map(([quality, desc]) => ({ quality, desc })) },
});
testTables({
  CFG_SkillDrawLibLv: { ...level(1, [2, 60], [3, 40]), ...level(2, [3, 70], [4, 30]) },
  CFG_Item_Int: { 5: { id: 5, type: 1005, showColor: 4 } },
  CFG_SkillBreak: [2, 3].map((quality) => ({ id: 7, quality, award: [{ type: 9, id: 0, count: 5 * quality }] })),
} as never);

// Level 0 reads row 1. A quality missing from the next row gets 0 there.
test('the odds of the next level stand beside those of this one, and a new level is told once', () => {
  expect(oddsOf(0).map(({ quality, now, next }) => [quality, now, next])).toEqual([
    [2, 60, 0],
    [3, 40, 70],
  ]);
  // Quality 4 appears only in the second row, so it is listed with a present chance of 0.
  expect(risenOdds(1).map(({ quality, now, next }) => [quality, now, next])).toEqual([
    [2, 60, 0],
    [3, 40, 70],
    [4, 0, 30],
  ]);
  // At the last row there is no next level, which is told apart from a chance of 0 by null.
  expect(oddsOf(1).map(({ next }) => next)).toEqual([null, null]);

  // The level of 9 ends up as 1, the last index of a table of two rows. The second call finds it
  // already stored and shows nothing.
  const show = vi.fn();
  App.register({ ViewManager: () => ({ show }) as never });
  vi.spyOn(App, 'acModel', 'get').mockReturnValue({ getPropValueAsNumber: () => 9 } as never); // beyond the table
  AppConfig.lastSkillDrawLv = 0;
  tellDrawLevel();
  tellDrawLevel();
  expect([show.mock.calls.length, AppConfig.lastSkillDrawLv]).toEqual([1, 1]);
});

test('the card of a skill that is no better than the own one says what it falls into', () => {
  // The table gives 5 for each grade of quality, so quality 3 yields 15.
  const copy = { type: Prop.Skill, id: 7, count: 1, quality: 3, isNew: false };
  expect(drawnCard(copy).copy?.count).toBe(15);
  expect(drawnCard({ ...copy, isNew: true }).copy).toBeNull();
});

test('among collectibles a plain item has a grade of its own', () => {
  App.register({ VoItemData: () => ({ parse: () => ({ getQuality: () => 4, getName: () => '' }) as never }) });
  const potion = { type: Prop.Item, id: 5, count: 1 };
  // The same potion keeps its quality of 4 among weapons but counts as 2 among collectibles.
  expect([DRAWS.weapon, DRAWS.collection].map((draw) => drawnCard(potion, draw.itemGrade).quality)).toEqual([4, 2]);
});
