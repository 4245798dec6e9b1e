/*
 * Plays the feasts of the opening days through requests, as a page would send them: dice on a
 * ring, knives on a wheel, and the letters that bring what was not fetched. guestOn sets a faked
 * clock and a day of the server, the tests move that clock past midnight, and reach('hour') lets
 * the server notice it. Results are read from the names that ask returns, from the last message of
 * a name, and from the mail. The clock has to be moved before reach is called, or no new day is
 * seen.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { openOn } from '../accounts/opening';
import { propertyOf } from '../hero/body';
import { mailOf } from '../hero/mail';
import { deliver } from '../hero/orders';
import type { Player } from '../hero/Player';
import { ask, testPlayer } from '../testPlayer';

const HOUR = 3_600_000;
const { dice, goldDice, throwingKnife } = THING as Readonly<Record<string, number>>;
type Told = Readonly<Record<string, unknown>>;

// The clock, Math.random and the day of the server are shared by all tests here, so each test has
// to hand them back.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  openOn(undefined);
});

/** Somebody who may play, on a day of the server, an hour before midnight. `last` is what he was told last by that name. */
function guestOn(day: number) {
  // Only Date is faked; real timers keep running. At 23:00 a step of 24 hours crosses exactly one
  // midnight.
  vi.useFakeTimers({ now: new Date('2026-03-02T23:00:00'), toFake: ['Date'] });
  openOn(undefined, day);
  const told = new Map<string, Told>();
  // A later message of the same name overwrites the earlier one, so last has to be read before the
  // next request if the older state matters.
  const player = testPlayer(undefined, (name, fields) => told.set(name, fields));
  player.hero.change({ [Prop.QuestId]: 59, [Prop.LoginDays]: 9 });
  player.reach('hour');
  return { player, last: (name: string) => told.get(name) as Told };
}
/**
 * Letters are picked by their title, so other mail doesn't disturb the counts.
 */
const lettersOf = ({ actor }: Player) => mailOf(actor).mails.filter(({ title }) => title === '你落下的东西');

test('dice move him round the ring, and only the square where he stops pays', () => {
  const { player, last } = guestOn(6);
  player.gain([item(dice!, 12), item(goldDice!, 1)]);
  const ring = () => {
    const { circle_times, cur_grid_idx } = last('s_openserver_info_1');
    return [circle_times, cur_grid_idx];
  };
  vi.spyOn(Math, 'random').mockReturnValue(0.99); // a six
  // Only the last two messages are compared: the new position is told before the prize.
  expect(ask(player, 'c_openserver_run_1', { normal: true, point: 1 }).slice(-2)).toEqual([
    's_openserver_info_1',
    's_common_show_awards_7',
  ]);
  expect([ring(), last('s_common_show_awards_7')]).toMatchObject([
    [0, 6],
    { show_type: 6, awards: [{ type: Prop.AdventureCoin, count: 45 }] },
  ]);
  // Ten sixes are 60 steps, from 6 to 66. A lap has 24 squares, so that is two laps and square 18.
  ask(player, 'c_openserver_run_1', { normal: true, point: 10 });
  expect(ring()).toEqual([2, 18]);
  // A golden die goes as far as he asks, whatever Math.random gives: 18 + 2 = 20.
  ask(player, 'c_openserver_run_1', { normal: false, point: 2 });
  expect(ring()).toEqual([2, 20]);

  // One common die is left, and no golden one. Others ask for rolls that don't exist.
  for (const [normal, point] of [
    [true, 10],
    [true, -1],
    [true, 2],
    [false, 3],
    [false, 7],
  ] as const)
    expect(ask(player, 'c_openserver_run_1', { normal, point })).toEqual([]);

  // What two laps have earned is paid once.
  expect(ask(player, 'c_openserver_circle_award_2')).toContain('s_common_show_awards_7');
  // The second request is answered with nothing at all, as there is nothing left to fetch.
  expect(ask(player, 'c_openserver_circle_award_2')).toEqual([]);
  expect(last('s_openserver_info_1').circle_award_flag).toBe(0b10);
});

test('nothing comes by letter for the day before a feast opened to somebody', () => {
  const { player } = guestOn(1);
  player.hero.change({ [Prop.LoginDays]: 1 });
  // Two midnights pass. The first brings no letter, as the feast wasn't open to him the day
  // before; the second brings one with the two dice of the day between.
  const letters = [2, 3].map(() => {
    vi.setSystemTime(Date.now() + 24 * HOUR);
    player.reach('hour');
    return lettersOf(player).map(({ items }) => items);
  });
  expect(letters).toEqual([[], [[item(dice!, 2)]]]);
});

test('who was away on a day gets nothing for coming then, also if a payment arrived', () => {
  const { player } = guestOn(2);
  const { account } = player.actor;
  const { client } = account;
  // Without a client he counts as away. The payment reaches the account in that time, on the day
  // after the first midnight.
  account.client = null;
  vi.setSystemTime(Date.now() + 24 * HOUR);
  deliver(player.actor, 1, 'channel-1');
  vi.setSystemTime(Date.now() + 24 * HOUR);
  account.client = client;
  player.reach('hour');
  // Two midnights have passed but only one letter is there, for the day on which he was present.
  expect(lettersOf(player).map(({ items }) => items)).toEqual([[item(dice!, 2)]]);
});

test('a knife in a taken field ends the game, which is paid by what stuck', () => {
  const { player, last } = guestOn(6);
  player.gain([item(throwingKnife!, 30)]);
  const coins = () => propertyOf(player.actor, Prop.PhysicCoin);
  const hit = (idx: number) => ask(player, 'c_physic_game_use_9', { idx });
  for (const idx of [1, 3]) hit(idx);
  // Field idx is bit idx - 1, so knives in 1 and 3 give 0b101. The score stays 0 while the game
  // goes on.
  expect(last('s_physic_game_use_14')).toEqual({ count: 0b101, score: 0 });
  // The fields run from 1 to 25; other numbers get no answer.
  for (const idx of [0, 26, -1]) expect(hit(idx)).toEqual([]);
  // Field 3 is taken, so the game ends: the board is empty again, and the two knives that stuck
  // bring 4 points and 4 coins.
  hit(3);
  expect([last('s_physic_game_use_14'), coins()]).toEqual([{ count: 0, score: 4 }, 4]);
  // All 25 fields filled end the game too, without a miss. This adds 100 points and 60 coins to
  // the 4 of each.
  for (let idx = 1; idx <= 25; idx++) hit(idx);
  expect([last('s_physic_game_use_14'), coins()]).toEqual([{ count: 0, score: 104 }, 64]);
  // So far 3 + 25 knives are thrown, so these two use up the 30.
  expect(hit(1)).toContain('s_physic_game_use_14');
  expect(hit(2)).toContain('s_physic_game_use_14');
  expect(hit(4)).toEqual([]); // no knife is left

  expect(ask(player, 'c_physic_game_award_10')).toContain('s_common_show_awards_7');
  expect([last('s_physic_game_data_13').list, ask(player, 'c_physic_game_award_10')]).toEqual([[1, 0, 0, 0, 0], []]);
});

test.each([
  {
    name: 'the ring',
    day: 7,
    tryIt: (player: Player) => ask(player, 'c_openserver_run_1', { normal: true, point: 1 }),
  },
  { name: 'the wheel', day: 11, tryIt: (player: Player) => ask(player, 'c_physic_game_use_9', { idx: 9 }) },
])('after the last second of $name, what was won and not fetched comes by letter, once', ({ day, tryIt }) => {
  const { player, last } = guestOn(day);
  // More than the games below need (10 dice or 25 knives), so that tryIt has something left to
  // play with.
  player.gain([item(dice!, 30), item(throwingKnife!, 30)]);
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  if (day === 7) ask(player, 'c_openserver_run_1', { normal: true, point: 10 });
  else for (let idx = 1; idx <= 25; idx++) ask(player, 'c_physic_game_use_9', { idx });
  // One second before midnight the game still answers and no letter has come.
  vi.setSystemTime(Date.now() + HOUR - 1000);
  player.reach('hour');
  expect([tryIt(player).length > 0, lettersOf(player)]).toEqual([true, []]);

  vi.setSystemTime(Date.now() + 1000);
  player.reach('hour');
  // The first lap, or a hundred points. Tasks of the day come in letters of their own.
  const prizes = () => lettersOf(player).filter(({ items }) => items.some(({ id }) => id === THING.strengthenStone));
  const letters = prizes();
  expect([letters.length, lettersOf(player).length > 1]).toEqual([1, true]);
  // Another day and a fresh entry must not send the same prizes again; the list is compared with
  // the letters of the first midnight.
  vi.setSystemTime(Date.now() + 24 * HOUR);
  player.reach('hour');
  player.reach('enter');
  expect([tryIt(player), prizes()]).toEqual([['s_tipmsg_with_str_2'], letters]);
  expect(last('s_carnival_act_list_12')).toMatchObject({ list: [{ act_id: 1, stats: day === 7 ? 1 : 2 }] });
});
