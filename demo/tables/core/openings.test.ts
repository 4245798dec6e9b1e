/*
 * Holds the openings against the ids in CFG_Function, and pins the condition values at which the
 * skill slots 1 to 4 open.
 */
import { expect, test } from 'vitest';
import { functions } from './functions';
import { openings, whenSlotOpens } from './openings';

test('the story opens only what there is, and each slot of the skill bar at a moment of its own', () => {
  const known = functions.find(({ name }) => name === 'CFG_Function')!.rows.map((row) => (row as { id: number }).id);
  expect(openings.flatMap((opening) => opening.functions).filter((id) => !known.includes(id))).toEqual([]);
  const moments = [1, 2, 3, 4].map((slot) => whenSlotOpens(slot).map(({ value }) => value));
  // The first slot must come back without conditions, each other with exactly one.
  expect(moments).toEqual([[], [16], [3], [22]]);
});
