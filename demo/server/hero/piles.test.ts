/*
 * Floods one hero's bag with bread and checks that bag and letters together still hold every loaf.
 */
import { expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { testPlayer } from '../testPlayer';
import { bagOf } from './bags';
import { gain } from './goods';
import { mailOf } from './mail';
import { bagTypeOf } from './piles';

test('however much comes at once, what has no room waits in a few letters, which are written together', () => {
  const { actor } = testPlayer();
  const save = vi.spyOn(actor.account.accounts, 'save');
  const sum = (piles: readonly { readonly count: number }[]): number =>
    piles.reduce((all, { count }) => all + count, 0);
  const bread = { type: Prop.Item, id: THING.bread };
  gain(actor, [{ ...bread, count: 1_000_000 }]);
  gain(actor, [{ ...bread, count: 1 }]);
  // One save for each gain, however many letters the first of them has to write.
  expect(save).toHaveBeenCalledTimes(2);

  const { mails, waiting } = mailOf(actor);
  const letters = [...mails, ...waiting].flatMap(({ items = [] }) => items);
  const inBag = bagOf(actor, bagTypeOf(bread.id)).filter(({ id }) => id === bread.id);
  expect(sum([...inBag, ...letters])).toBe(1_000_001);
  // The last waiting letter may be only partly filled, so it is left out; the set shrinks to the
  // single value 8 only if all the others carry eight piles.
  expect(new Set(waiting.slice(0, -1).map(({ items = [] }) => items.length))).toEqual(new Set([8]));
});
