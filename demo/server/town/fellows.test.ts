/*
 * Plays one evening of a single player, ada, against a town with residents, and follows a party
 * from its founding to its end. Each step changes something directly, through `parties` or
 * `server.world`, then lets the town tick, because residents notice and act only within a tick.
 * The steps build on each other: the guests won in the first half are those who travel, drop out,
 * return and vanish in the second.
 */
import { expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Bot } from '../../Bot';
import { rule } from '../../residents/cast';
import { DUEL_GROUND } from '../../tables/world/scenes';
import type { Actor } from '../accounts/Accounts';
import * as parties from '../hero/parties';
import { startServer } from '../startServer';
import type { Town } from './Town';

const FOREST = 2;

test('residents come when they are asked, go along into every land, and leave with the player', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 6, 20) });
  const { apiUrl, town, home, accounts, stop } = await startServer({ residents: true });
  await Bot.enter(apiUrl, 'ada');
  const { actor, hero, server } = [...home.clients][0]!.player!;
  const { player } = hero;
  let now = Date.now();
  // Only `now` moves on here. The faked `Date` stands still, so each tick gets its time as an
  // argument.
  const pass = async (seconds: number): Promise<void> => {
    for (let second = 0; second < seconds; second++) await (town as Town).tick((now += 1000));
  };
  await pass(5);
  const open = [...parties.partiesOf(accounts)];
  expect(open.length).toBeGreaterThan(1);
  expect(open.every((party) => parties.fits(party, actor))).toBe(true);

  // Somebody who leads others of his kind leaves them for a player, and lets him lead.
  const [first, second] = open as [parties.Party, parties.Party];
  // Taken before ada applies: `first.leader` is ada herself afterwards.
  const guests: readonly Actor[] = [first.leader, second.leader];
  parties.apply(actor, first);
  // The first tick finds the application and draws a wait of at most `rule('accept')[1]` seconds,
  // so one tick more reaches its end.
  await pass(rule('accept')[1] + 1);
  const party = parties.partyOf(actor)!;
  expect([party, party.leader]).toEqual([first, actor]);
  // Nobody refuses twice.
  for (let asked = 0; asked < 2 && parties.partyOf(guests[1]!) !== party; asked++) {
    // A refusal puts the asker into `refused`, and his next question gets a yes whatever the luck.
    // Two rounds are therefore enough.
    parties.invite(party, guests[1]!, actor);
    await pass(rule('accept')[1] + 1);
  }
  const along = (): readonly boolean[] => guests.map((guest) => [...hero.comrades].some((one) => one.actor === guest));
  expect(along()).toEqual([true, true]);

  const forest = server.world.scene(FOREST)!;
  server.world.travel(player, forest, forest.arriveAt());
  await pass(1);
  expect([...hero.comrades].every(({ scene }) => scene === forest)).toBe(true);
  const ground = server.world.scene(DUEL_GROUND)!;
  server.world.travel(player, ground, ground.arriveAt());
  await pass(1);
  expect(along()).toEqual([false, false]); // there he fights alone
  server.world.comeBack(player);
  await pass(1);
  expect(along()).toEqual([true, true]);

  parties.leave(party, actor);
  await pass(1);
  expect([along(), parties.partiesOf(accounts).has(party)]).toEqual([[false, false], false]);
  // Leaving the party isn't all: `goHome` also has to take the guests' bodies out of the scene
  // they stood in.
  expect([...forest.bodies.keys()].filter((handle) => guests.some(({ id }) => id === handle))).toEqual([]);
  expect(actor.properties.get(Prop.TeamId)).toBe(0);
  await stop();
  vi.useRealTimers();
});
