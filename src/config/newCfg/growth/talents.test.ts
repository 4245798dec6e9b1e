/*
 * Checks two ways of learning talents: one line of steps split into rows of nodes, and a tree
 * whose levels run on through its tiers. The values differ from step to step, so a wrong sum or a
 * neighbouring row shows up in the result.
 */
import { expect, test } from 'vitest';
import { testTables } from '../../autoCFG/testTables';
import { CFG_TalentLevelEx as Talents } from './CFG_TalentLevelEx';
import { CFG_TalentNodeLvEx as Growing } from './CFG_TalentNodeLvEx';

// Three large nodes, with two, one and one small ones. Each step adds its id.
const SLOTS = [0, 1, 1, 1, 2, 2, 0, 1, 1, 0, 1];
/**
 * Levels 1 to 3 form the first tier, 4 and 5 the second. Their values are squares, so each
 * difference is unique.
 */
const TIERS = [1, 1, 1, 2, 2];
testTables({
  CFG_TalentLevel: Object.fromEntries(
    SLOTS.map((slot, i) => [
      i + 1,
      { id: i + 1, owner_type: slot ? 1 : 0, owner_index: slot, attr: [{ type: 7 + slot, value: i + 1 }] },
    ]),
  ),
  CFG_TalentNodeLv: TIERS.map((owner_lv, i) => ({
    id: 1,
    lv: i + 1,
    owner_lv,
    attr: [{ type: 9, value: (i + 1) ** 2 }],
  })),
});

test('talents stand in rows, which open as they are learned', () => {
  expect(Talents.getGroupedByNode().map((group) => group.map((steps) => steps.map(({ id }) => id)))).toEqual([
    [[1], [2, 3, 4], [5, 6]],
    [[7], [8, 9]],
    [[10], [11]],
  ]);
  // A row counts once its last step is learned, here at 6, 9 and 11.
  expect([5, 6, 9, 11].map((level) => Talents.getUnlockedCount(level))).toEqual([0, 1, 2, 3]);
  expect([0, 5].map((level) => Talents.get_mListData(level).length)).toEqual([2, 3]);
  expect([Talents.getUnlockedSmallCount(0, 3), Talents.getUnlockedSmallCount(0, 1)]).toEqual([1, 0]);
  expect(Talents.getUnlockedSmallCount(3, 11)).toBe(5);
});

test('what a slot gives is summed over all rows', () => {
  // Steps 2 and 3 make 5, and step 4 would make 9.
  expect(Talents.getNextLevelAttr(1, 3)).toEqual([{ type: 8, currentValue: 5, nextValue: 9 }]);
  // After the last step there is no next value, which reads as 0.
  expect(Talents.getNextLevelAttr(1, 11)).toEqual([{ type: 8, currentValue: 37, nextValue: 0 }]);
  expect(Talents.getLearnedAttrs(0, 7)).toEqual([{ type: 7, value: 8 }]);
});

test('levels of the tree count on from tier to tier', () => {
  // Tier 0 is treated as the first one; level 1 isn't in tier 2 and gives 0.
  expect([Growing.getMaxLv(1, 2), Growing.getlv(2, 5, 1), Growing.getlv(0, 2, 1), Growing.getlv(2, 1, 1)]).toEqual([
    2, 2, 2, 0,
  ]);
  // Level 1 gives its own value, level 2 looks ahead (9-4), level 5 looks back (25-16), and level
  // 6 has no row.
  expect([1, 2, 5, 6].map((level) => Growing.getAttr(1, level).value)).toEqual([1, 5, 9, 0]);
  expect(Growing.getCfg(1, 5)).toBeUndefined();
});
