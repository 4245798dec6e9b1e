/*
 * Runs the systems' hooks, their answers to client messages and the deletion of a hero against a
 * spied `actors` getter, and lists those that read it. A second test puts Ranks through the same
 * changes as a plain Map, then compares order, places and neighbours.
 */
import { expect, test, vi } from 'vitest';
import { clientMessages } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Ranks } from '../hero/Ranks';
import { systems, whoAnswers } from '../systems';
import { ask, testPlayer } from '../testPlayer';
import { fillRegisters } from './registers';

test('nobody waits until all heroes were looked through, whatever he asks for', () => {
  const player = testPlayer();
  const { accounts } = player.server;
  player.hero.change({ [Prop.QuestId]: 59, [Prop.LoginDays]: 9 });
  // Has to come before the spy: registers may go through all actors while they are made, and that
  // must not count.
  fillRegisters(accounts);
  const all = vi.spyOn(accounts, 'actors', 'get');
  const slow: string[] = [];
  const watch = (what: string, act: () => unknown): void => {
    act();
    if (all.mock.calls.length) slow.push(what);
    all.mockClear();
  };
  for (const moment of ['enter', 'arrive', 'hour'] as const)
    for (const part of systems) if (!part.atGate) watch(`${moment} ${part.id}`, () => part[moment]?.(player));
  for (const { name } of clientMessages.values())
    if (whoAnswers(name)?.answers[name] && !whoAnswers(name)!.atGate) watch(name, () => ask(player, name as never));
  watch('the end of a hero', () => accounts.deleteActor(player.actor));
  expect(slow).toEqual([]);
});

test('ranks keep their order, whoever gains, loses or goes', () => {
  const scores = new Map(Array.from({ length: 50 }, (_, id) => [id, (id * 7) % 10]));
  const ranks = new Ranks(scores);
  for (let i = 0; i < 200; i++) {
    const id = (i * 13) % 60;
    if (i % 5) ranks.set(id, (i * 11) % 17);
    else ranks.delete(id);
    if (i % 5) scores.set(id, (i * 11) % 17);
    else scores.delete(id);
  }
  // Higher scores come first, and among equals the smaller id.
  const order = [...scores].sort(([a, one], [b, other]) => other - one || a - b).map(([id]) => id);
  expect(ranks.best(60)).toEqual(order);
  expect(order.map((id) => ranks.placeOf(id))).toEqual(order.map((_, i) => i + 1));
  // An id without a score has place 0. The second best has just one ahead of him, so two on either
  // side give three neighbours, himself left out.
  expect([ranks.placeOf(99), ranks.around(order[1]!, 2)]).toEqual([0, [order[0], order[2], order[3]]]);
});
