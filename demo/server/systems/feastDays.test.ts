/*
 * Lets three players do the same through fourteen days and compares what they own in the end. The
 * eager one fetches his prizes each day, the lazy one waits for the letters, and the third is also
 * away at each midnight. Chance is fixed, so a difference can only come from when and how prizes
 * were fetched. Each round goes from noon over midnight to the next morning, and all three share
 * one world and one clock.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { CostEntry } from '../../../src/config/struct/cells';
import { THING } from '../../tables/items/things';
import { rowsOf } from '../../tables/table';
import { feasts } from '../../tables/town/feasts';
import { festivals } from '../../tables/town/festivals';
import { item, some } from '../../tables/words';
import type { Actor } from '../accounts/Accounts';
import { openDay, openOn } from '../accounts/opening';
import { count } from '../hero/deeds';
import { owned } from '../hero/goods';
import { mailOf } from '../hero/mail';
import { Player } from '../hero/Player';
import { ask, testPlayer } from '../testPlayer';
import { World } from '../world/World';

const { achieve_ArenaTimes, achieve_DailyRecharge } = gameProto.enum_def.AchieveEventID;
const HOUR = 3_600_000;
/** Of the first feast that returns. */
const LAST_DAY = 14;

/**
 * Its ids also serve `fetchAll` for the tasks and prizes of the other feasts.
 */
const TASKS = rowsOf(festivals, 'CFG_OpenTask');
/** Whatever waits until somebody fetches it. */
const PRIZES = [
  ...[...TASKS, ...rowsOf(festivals, 'CFG_PhysicGameTask'), ...rowsOf(festivals, 'CFG_SoulCelebrationTask')].flatMap(
    ({ prob }) => prob,
  ),
  ...[...rowsOf(festivals, 'CFG_OpenCircleAward'), ...rowsOf(festivals, 'CFG_PhysicAward')].flatMap(
    ({ awards }) => awards,
  ),
  ...(['Reach', 'PrayReach', 'Consume', 'Recharge'] as const).flatMap((kind) =>
    rowsOf(feasts, `CFG_LAD_Ride${kind}`).flatMap(({ awards }) => awards),
  ),
  some(Prop.PhysicCoin, 0),
];
/**
 * Type and id together name a thing. The count is left out, so the same prize in several tables is
 * one entry.
 */
const nameOf = ({ type, id }: CostEntry): string => `${type} ${id}`;
const richesOf = (actor: Actor) =>
  Object.fromEntries(PRIZES.map((one) => [nameOf(one), owned(actor, one)]).sort(([a], [b]) => (a! < b! ? -1 : 1)));

// Clock, chance and opening day are shared with whatever runs next, so all three go back.
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  openOn(undefined);
});

const world = new World(() => Date.now());
/** The server's clock goes on, and its world with it. */
function passTo(hour: number, ms = 0): void {
  // Sets the hour within the current date. Hour 23 with HOUR - 1 ms gives 23:59:59.999, still the
  // same day.
  vi.setSystemTime(new Date().setHours(hour, 0, 0, ms));
  for (let ticks = 0; ticks < 10; ticks++) world.tick();
}

/** What he plays each day, so that all of them have earned the same. */
function play(player: Player): void {
  const { actor } = player;
  const day = openDay();
  player.gain([
    item(THING.dice!, 10),
    item(THING.throwingKnife!, 26),
    item(THING.soulKey!),
    item(THING.wishPaper!, 10),
  ]);
  player.gain([item(THING.carrot!, 500)]);
  // Paying is what counts as using up, so the carrots are gained only to be spent.
  player.pay([item(THING.carrot!, 500)]);
  // Counted directly, without a duel or a payment. The daily tasks add such deeds to the day's
  // progress.
  count(actor, achieve_ArenaTimes, null, 3);
  count(actor, achieve_DailyRecharge, null, 30);
  ask(player, 'c_openserver_run_1', { normal: true, point: 10 });
  // 26 throws at 25 targets: idx 26 becomes (25 % 25) + 1 = 1, the first target again.
  for (let idx = 1; idx <= 26; idx++) ask(player, 'c_physic_game_use_9', { idx: ((idx - 1) % 25) + 1 });
  ask(player, 'c_soul_celebration_count_12', { count: 1 });
  // The first feast that returns begins on day 8: (8 - 1) / 7 = 1, while day 7 still gives 0.
  if (day > 7) ask(player, 'c_loop_act_pray_search_4', { count: 10 });
}

function fetchAll(player: Player): void {
  ask(player, 'c_openserver_circle_award_2');
  ask(player, 'c_physic_game_award_10');
  // Asks for everything, reached or not. What isn't due must bring nothing, or the eager one would
  // end up richer.
  for (const { id } of TASKS) {
    ask(player, 'c_openserver_task_award_3', { id });
    ask(player, 'c_physic_task_award_11', { idx: id });
    ask(player, 'c_soul_celebration_award_13', { idx: id });
    ask(player, 'c_loop_act_rank_award_2', { index: id });
    ask(player, 'c_loop_act_consume_7', { id });
    ask(player, 'c_loop_act_recharge_8', { id });
  }
  ask(player, 'c_loop_act_pray_award_5', { type: 1 });
  // The last argument repeats the request, here five times.
  ask(player, 'c_loop_act_pray_award_5', { type: 2 }, 5);
}

/** All but what the places in a feast bring: these differ. */
function readLetters(player: Player): void {
  // Their titles tell these letters apart. They stay unread, so their items don't enter the
  // comparison.
  const letters = mailOf(player.actor).mails.filter(({ title }) => !/收灯了|愿望/.test(title));
  ask(player, 'c_get_mail_item_3', { ids: letters.map(({ series }) => series) });
}

test('through all feasts of two weeks nobody wins more or less for when he fetches his prizes, and nothing useless stays', () => {
  vi.useFakeTimers({ now: new Date('2026-03-02T08:00:00'), toFake: ['Date'] });
  // The same value for each draw, so that all three win alike.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  openOn(undefined, 1);
  const heroes = ['eager', 'lazy', 'away'].map((habit) => ({ habit, player: testPlayer(world) }));
  for (const { player } of heroes) player.hero.change({ [Prop.QuestId]: 59, [Prop.LoginDays]: 9 });

  // `openDay` follows the faked clock, so each round must cross midnight for the loop to end.
  while (openDay() <= LAST_DAY) {
    passTo(12);
    for (const { habit, player } of heroes) {
      readLetters(player);
      play(player);
      if (habit === 'eager') fetchAll(player);
    }
    // The last millisecond of the day: whoever leaves now has played the whole day, but misses its
    // end.
    passTo(23, HOUR - 1);
    const away = heroes[2]!;
    const { actor, client } = away.player;
    away.player.reach('leave');
    actor.account.client = null;
    // Before the world has noticed that it is another day.
    vi.setSystemTime(Date.now() + 1);
    // No tick has come since midnight, so the requests themselves must notice the new day. `take`
    // of the daily tasks does so by calling `renew` first.
    fetchAll(heroes[0]!.player);
    passTo(0);
    passTo(9);
    // A new Player for the same actor at nine: the day has changed without him, and he must still
    // get what he left.
    away.player = new Player(actor, client);
    actor.account.client = Object.assign(client, { player: away.player });
    away.player.reach('enter');
    world.stop();
  }
  for (const { player } of heroes) readLetters(player);
  // Another hour and ten ticks, so that letters which come only now are read as well.
  passTo(10);
  for (const { player } of heroes) readLetters(player);

  const [eager, lazy, late] = heroes.map(({ player }) => richesOf(player.actor));
  // Compares amounts by name, so a failure shows which prize came too often or too seldom.
  expect(lazy).toEqual(eager);
  expect(late).toEqual(eager);
  // What only served a feast must be gone after it, down to the last piece.
  const useless = [item(THING.dice!), item(THING.goldDice!), item(THING.throwingKnife!), some(Prop.PhysicCoin, 1)];
  expect(useless.map((one) => owned(heroes[0]!.player.actor, one))).toEqual([0, 0, 0, 0]);
});
