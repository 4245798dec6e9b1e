/*
 * Walks the talent tree from untouched to three complete tiers, over small made-up tables and a
 * faked hero. The steps build on each other: the numbers set in one remain for the next.
 */
import { expect, test, vi } from 'vitest';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { BranchState, TalentTree } from './branches';

/**
 * Spaced so that three branches (3 to 5) and fifteen attributes (11 to 25) don't overlap.
 */
const NUMBERS = { tier: 1, activity: 2, node: 3, attr: 11 };
const ATTRS = Array.from({ length: 15 }, (_, i) => i + 1);
/** Four tiers, in each two levels of each attribute. */
testTables({
  CFG_TalentNode: [1, 2, 3].flatMap((id) => [1, 2, 3, 4].map((lv) => ({ id, lv }))),
  CFG_TalentNodeLv: ATTRS.flatMap((id) =>
    [1, 2, 3, 4, 5, 6, 7, 8].map((lv) => ({ id, lv, owner_lv: Math.ceil(lv / 2) })),
  ),
} as never);

const { CanStudy, Studying, CantStudySame, CantStudyDiff, StudyOver } = BranchState;
/**
 * One tree is enough for all steps, as it keeps only the ids and reads the values at each call.
 */
const tree = new TalentTree(NUMBERS);
const states = (tier: number) => [0, 1, 2].map((branch) => tree.getState(branch, tier));

test('one branch of a tier is studied at a time, and the next tier waits for all three', () => {
  const numbers = new Map<number, number>();
  // Numbers not yet set read as 0, which is a hero without talents.
  vi.spyOn(App, 'acModel', 'get').mockReturnValue({
    getPropValueAsNumber: (id: number) => numbers.get(id) ?? 0,
  } as never);
  expect([tree.tiers, states(1), states(2)]).toEqual([
    [1, 2],
    [CanStudy, CanStudy, CanStudy],
    [CantStudyDiff, CantStudyDiff, CantStudyDiff],
  ]);

  // The second branch is active, and its first attribute half grown.
  numbers
    .set(NUMBERS.activity, 0x0100)
    .set(NUMBERS.node + 1, 1)
    .set(NUMBERS.attr + 5, 1);
  expect(states(1)).toEqual([CantStudySame, Studying, CantStudySame]);
  expect(tree.progress(6, 1)).toEqual({ lv: 1, max: 2 });

  // Attributes 6 to 10, all of the second branch, reach level 2, the last of tier 1.
  for (const attr of [5, 6, 7, 8, 9]) numbers.set(NUMBERS.attr + attr, 2);
  // The second byte is now neither inactive nor active, so the other branches are free again.
  numbers.set(NUMBERS.activity, 0x0200);
  expect(states(1)).toEqual([CanStudy, StudyOver, CanStudy]);

  numbers.set(NUMBERS.tier, 3);
  // Attribute 1 is still at level 0, but a completed tier reports its maximum.
  expect([tree.tiers, tree.progress(1, 2)]).toEqual([[1, 2, 3, 4], { lv: 2, max: 2 }]);
});
