/*
 * Checks how mounts move through levels and stages, and when a red dot waits for them. One test
 * walks along the packed stage and level directly; the other sets a record and a purse, then asks
 * both dots of mount 1. The services read those two variables at each call, and each case sets
 * both itself, since beforeEach only registers the services.
 */
import { beforeEach, expect, test } from 'vitest';
import { App } from '../../../App';
import { testTables } from '../../autoCFG/testTables';
import { CFG_HorseConfigEx, CFG_RideLevelUpEx } from './mounts';

const cost = (type: number) => [{ type, id: 0, count: 1 }];
const [STAR, FOOD, SADDLE] = [1, 2, 3];
// The mount of the second quality has another id than that.
const stage = (id: number, number: number) => ({
  id,
  stage: number,
  max_lv: 20,
  lv_consume: [{ type: FOOD, id: 0, count: '1+lv*0' }],
  break_consume: cost(SADDLE),
  attr: [],
});
testTables({
  CFG_HorseConfig: {
    1: {
      id: 1,
      quality: 1,
      max_star: 5,
      max_stage: 1,
      star_consume: cost(STAR),
      star_attr: [{ type: 9, value: '7+#' }],
    },
    7: { id: 7, quality: 2, max_star: 5, max_stage: 2, star_consume: cost(STAR) },
  },
  CFG_RideLevelUp: [stage(1, 0), stage(1, 1), stage(2, 0), stage(2, 1), stage(2, 2)],
});

let own: Record<number, { lv: number; val: number }> = {};
/**
 * Holds the types that can be paid, not amounts; the counts in prices play no part here.
 */
let purse: readonly number[] = [];
beforeEach(() => {
  App.register({
    GlobalFunc: () => ({ checkIsEnough: (costs) => [costs.every(({ type }) => purse.includes(type)), 0] }),
    ActorDataStrategyFactory: () => ({
      getDataList: () => [],
      getDataByIdAndIdx: (_, id) => (own[id] ? { id, idx: 0, ...own[id] } : undefined),
    }),
  });
});

test('the way of a mount leads through the stages of its quality, to an end', () => {
  // Gives the next step, the step before and whether the way ends, all from one packed value.
  const at = (quality: number, number: number, level: number) => {
    const row = CFG_RideLevelUpEx.getCfg(quality, number, level)!;
    const val = number * 65536 + level;
    return [row.parseNextClassAndLevel(val), row.getLastStageAndLevel(val), row.lvMax(val)];
  };
  expect(at(1, 0, 0)).toEqual([[0, 1], [0, 20], false]);
  expect(at(1, 0, 20)).toEqual([[1, 0], [0, 19], false]);
  expect(at(1, 1, 20)).toEqual([[0, 0], [1, 19], true]);
  // Quality 2 goes on to stage 2, a limit that is found through mount 7 by its quality and not by
  // its id.
  expect(at(2, 1, 20)).toEqual([[2, 0], [1, 19], false]);
  expect(at(2, 2, 0)).toEqual([[2, 1], [1, 20], false]);
  // The formula 7+# would give 7 at level 0, but stars that aren't there must give nothing.
  expect(CFG_HorseConfigEx.getOrThrow(1).getAttrTransformByLevel(0)).toEqual([{ type: 9, value: 0 }]);
});

// Level 20 closes a stage, so the price changes from food to a saddle there. In the last case star
// 5 and stage 1 are both the maximum, and a full purse changes nothing.
test.each([
  ['not called yet', {}, [STAR, FOOD], [true, false]],
  ['between two levels', { lv: 1, val: 3 }, [FOOD], [false, true]],
  ['at the end of a stage', { lv: 1, val: 20 }, [FOOD], [false, false]],
  ['the same with a saddle', { lv: 1, val: 20 }, [SADDLE], [false, true]],
  ['at the end of everything', { lv: 5, val: 65536 + 20 }, [STAR, FOOD, SADDLE], [false, false]],
])('something waits for a mount: %s', (_, row, owned, waits) => {
  own = 'lv' in row ? { 1: row as { lv: number; val: number } } : {};
  purse = owned;
  expect([CFG_HorseConfigEx.checkRedPoint1(1), CFG_HorseConfigEx.checkRedPoint2(1)]).toEqual(waits);
});
