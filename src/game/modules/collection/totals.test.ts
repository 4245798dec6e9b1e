/*
 * Checks the totals of collectibles and dresses against small made-up tables, and the merging on
 * its own. The tables are set before the test runs; own then puts rows into the same data store
 * that growthTotals reads, so the steps inside the test depend on their order.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { ActorDataStrategyFactory } from '../../data/ActorDataStrategyFactory';
import { growthTotals, mergeAttributes } from './model/growthTotals';

const { ADT_CollectionData, ADT_DressUpData } = gameProto.enum_def.ActorDataType;
const [ATTACK, HEALTH, LUCK] = [1, 2, 3];
const attr = (type: number, value: number | string) => ({ type, value });
// The curve gives attack of twice the level. Collectible 3 points to curve 9, which is left out on
// purpose of the table.
testTables({
  CFG_CollectionItems: { 1: { id: 1, lv_lib: 5 }, 2: { id: 2, lv_lib: 5 }, 3: { id: 3, lv_lib: 9 } },
  CFG_CollectionLvLib: { 5: { id: 5, attr: [attr(ATTACK, '2*#')] } },
  CFG_CollectionStar: [1, 2].flatMap((lv) => [1, 2, 3].map((id) => ({ id, lv, attr: [attr(HEALTH, 100 * lv)] }))),
  CFG_DressUpStar: [
    { id: 1, lv: 1, attr: [attr(LUCK, 5), attr(ATTACK, 3)] },
    { id: 2, lv: 1, attr: [attr(LUCK, -5)] },
  ],
} as never);

/**
 * Goes through handleInit of the real strategy, with rows given as id, level and val.
 */
const own = (type: number, ...rows: (readonly [id: number, lv: number, val: number])[]): void => {
  const list = rows.map(([id, lv, val]) => ({ type, id, idx: 0, lv, val }));
  ActorDataStrategyFactory.getStrategy(type)!.handleInit({ type, list } as never);
};

test('a total is the sum of all that the player owns of a kind', () => {
  // An event manager that does nothing, so that events sent along the way have somewhere to go.
  App.register({ EventManager: () => ({ emitEvent: () => {} }) as never });
  vi.spyOn(App, 'acModel', 'get').mockReturnValue(null);
  expect(growthTotals(0)).toEqual([]);
  // Levels 10 and 4, the second one with two stars. The third has no curve.
  own(ADT_CollectionData, [1, 10, 0], [2, 4, 1], [3, 7, 0]);
  // Attack is 2 × 10 + 2 × 4 = 28. Health is 100 + 200 + 100 = 400, since the third still gives
  // its star's part.
  expect(growthTotals(0)).toEqual([attr(ATTACK, 28), attr(HEALTH, 400)]);
  own(ADT_DressUpData, [1, 1, 0], [2, 1, 0]);
  // Luck is 5 - 5 = 0 and disappears from the result.
  expect(growthTotals(1)).toEqual([attr(ATTACK, 3)]);
  expect(mergeAttributes([attr(HEALTH, 1), attr(0, 9), attr(ATTACK, 2), attr(HEALTH, 3)] as never)).toEqual([
    attr(ATTACK, 2),
    attr(HEALTH, 4),
  ]);
});
