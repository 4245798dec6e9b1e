/*
 * Follows friendship between ada and the residents over two days: requests that come by
 * themselves, one called for by a wish, one that ada makes, and the letter of the day after. Time
 * passes only in `live`, and the counts depend on all that went before.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { Bot } from '../../Bot';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { befriend, block } from '../hero/friends';
import { mailOf } from '../hero/mail';
import { isFriendOf, peopleOf } from '../hero/relations';
import { startServer } from '../startServer';
import { jump } from '../systems/Task8';
import { wishes } from './wishes';

const { SOCIAL_APPLY, SOCIAL_FRIEND } = gameProto.SocialRelation;
const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;
const FRIENDS_OPEN = 20;

test('one neighbour a day asks, all say yes, and a friend writes the next day', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date(2026, 4, 6, 20) });
  const server = await startServer({ residents: true });
  const town = server.town!;
  // The markup in the name is there for the letter, which has to show it escaped.
  const bot = await Bot.enter(server.apiUrl, '<b>ada');
  const ada = server.accounts.find('<b>ada')!.client!.player!;
  /** The town goes on, second by second. */
  const live = async (minutes: number): Promise<void> => {
    // The faked clock moves along with the ticks, as the days and waits are compared with it.
    for (let second = 0; second < minutes * 60; second++) {
      vi.setSystemTime(Date.now() + 1000);
      await town.tick(Date.now());
    }
  };
  const asking = () => peopleOf(ada.actor, SOCIAL_APPLY);

  await live(3);
  expect(asking()).toEqual([]); // nobody has friends yet
  jump(ada, FRIENDS_OPEN);
  // Waiting counts from the first tick after the opening, and 1.9 minutes are still too few.
  await live(1.9);
  expect(asking()).toEqual([]);
  await live(30);
  expect(asking()).toHaveLength(1);

  // A wish goes to `approach` without looking at `askedOn`, so a second request can come on the
  // same day.
  wishes.get('friend')!(town, ada.actor, Date.now());
  await live(1);
  expect(asking()).toHaveLength(2);

  const [one, other] = town.there.map(({ actor }) => actor).filter((actor) => !asking().includes(actor));
  befriend(ada.actor, one!);
  await live(1);
  expect(peopleOf(ada.actor, SOCIAL_FRIEND)).toEqual([one]);
  const before = mailOf(ada.actor).mails.length;
  block(ada.actor, asking()[0]!);
  vi.setSystemTime(Date.now() + DAY);
  await live(2);
  const letters = mailOf(ada.actor).mails.slice(before);
  expect(letters.map(({ items }) => items)).toEqual([[item(THING.bread)]]);
  expect(letters[0]!.content).toContain('&lt;b&gt;ada');
  // The new day brings another request in place of the blocked one. `other` was never asked and is
  // no friend.
  expect([asking().length, isFriendOf(ada.actor, other!)]).toEqual([2, false]);

  bot.leave();
  await server.stop();
  vi.useRealTimers();
});
