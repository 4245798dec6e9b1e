/*
 * Follows single feasts closely, from the first thing used up to the letters at the end. `on` sets
 * the day of the server and the time, `guest` makes a player who may take part, and `later` moves
 * the clock and calls his hour. The tests gather the messages he hears and look for the latest of
 * a name, since each new message replaces what the player saw before. Sums are chosen so that a
 * prize paid twice or a deed counted twice shows in the numbers.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { THING } from '../../tables/items/things';
import { item } from '../../tables/words';
import { openOn } from '../accounts/opening';
import { propertyOf } from '../hero/body';
import { owned } from '../hero/goods';
import { mailOf } from '../hero/mail';
import { deliver } from '../hero/orders';
import type { Player } from '../hero/Player';
import { ask, testPlayer } from '../testPlayer';

const HOUR = 3_600_000;
/**
 * Used below as single pieces. A larger count is spread over them.
 */
const [CARROT, PAPER, KEY] = [THING.carrot, THING.wishPaper, THING.soulKey].map((id) => item(id!));

afterEach(() => {
  vi.useRealTimers();
  openOn(undefined);
});
/** A day of the server, at such a time. */
function on(day: number, time: string): void {
  // The date is the same for each day of the server: `openOn` moves the opening, not the calendar.
  vi.useFakeTimers({ now: new Date(`2026-03-02T${time}`), toFake: ['Date'] });
  openOn(undefined, day);
}
/**
 * The world doesn't tick here. Reaching the hour is what makes the player notice the time that has
 * passed.
 */
function later(player: Player, ms: number): void {
  vi.setSystemTime(Date.now() + ms);
  player.reach('hour');
}
/** Somebody who has come far enough for all feasts. */
function guest(hear?: Parameters<typeof testPlayer>[1]): Player {
  const player = testPlayer(undefined, hear);
  player.hero.change({ [Prop.QuestId]: 59, [Prop.LoginDays]: 9 });
  player.reach('hour');
  return player;
}
/**
 * Title, and whether there is something in the letter.
 */
const lettersOf = ({ actor }: Player) => mailOf(actor).mails.map(({ title, items }) => [title, items.length > 0]);

test('a feast counts what is used up, pays each prize once, and sends the rest by letter when its week ends', () => {
  // Two seconds before the week ends: day 14 still belongs to week 1, and day 15 begins week 2.
  on(14, '23:59:58');
  const told: [string, Readonly<Record<string, unknown>>][] = [];
  const player = guest((...message) => told.push(message));
  const last = (name: string) => told.findLast(([one]) => one === name)?.[1];
  expect(last('s_loop_act_id_1')).toEqual({ act_id: 1 });
  player.gain([
    { ...CARROT!, count: 3000 },
    { ...PAPER!, count: 51 },
  ]);
  player.pay([{ ...CARROT!, count: 1600 }]);
  // 3000 carrots were gained and 1600 paid. Only the payment counts, one point for each.
  expect([last('s_loop_act_consume_8'), last('s_loop_act_rank_2')]).toMatchObject([
    { count: 1600 },
    { score: 1600, reach: [0, 0, 0, 0, 0] },
  ]);

  const papers = () => owned(player.actor, PAPER!);
  for (const index of [1, 1, 3]) ask(player, 'c_loop_act_rank_award_2', { index });
  // 51 + 3 = 54 papers: the second request for prize 1 and the one for prize 3 bring nothing.
  expect([last('s_loop_act_reach_3'), papers()]).toEqual([{ state: 1, index: 1 }, 54]);
  for (const id of [1, 1, 5]) ask(player, 'c_loop_act_consume_7', { id });
  // Again 3 papers, once, although the first was asked for twice.
  expect(papers()).toBe(57);

  // Fifty wishes fill a bag; nobody makes two or minus ten at once.
  for (const times of [2, -10, 10, 10, 10, 10, 10]) ask(player, 'c_loop_act_pray_search_4', { count: times });
  // The five rounds of ten are accepted, 2 and -10 are not. 50 wishes make 5000 points, 100 for
  // each.
  expect(last('s_loop_act_pray_4')).toMatchObject({ luck: 100, luck_award: 0, score: 5000, rank: 4 });
  // 57 - 50: the refused rounds have cost no paper.
  expect(papers()).toBe(7);
  ask(player, 'c_loop_act_pray_award_5', { type: 2 }, 2);
  // Asked for twice, but `luck_award` rises only to 1.
  expect(last('s_loop_act_pray_award_5')).toMatchObject({ luck_award: 1, reach: Array(9).fill(0) });

  // A stall sells no more than it has, and what was paid for once too often comes back.
  const vouchers = propertyOf(player.actor, Prop.GoldMoney);
  for (let i = 0; i < 4; i++) deliver(player.actor, 101);
  // Four were paid for, and the stall stops at three.
  expect(last('s_loop_act_gfit_update_7')).toEqual({ data: { id: 5, buyCount: 3 } });
  // The fourth payment comes back as 6 vouchers.
  expect(propertyOf(player.actor, Prop.GoldMoney) - vouchers).toBe(6);
  // All four payments count here, 4 * 6 = 24, also the one that was given back.
  expect(last('s_loop_act_recharge_10')).toMatchObject({ money: 24, list: [0, 0, 0, 0, 0] });

  // Somebody who has left the game in the meantime gets his letters, too.
  const away = guest();
  away.gain([{ ...CARROT!, count: 600 }]);
  away.pay([{ ...CARROT!, count: 600 }]);
  // Without a client nothing can be told to him, so his letters must come about without his hour
  // being reached.
  away.actor.account.client = null as never;

  // Crosses midnight into day 15, and with it into the next feast.
  later(player, 2000);
  expect(lettersOf(away).map(([title]) => title)).toEqual(expect.arrayContaining(['蹄声灯会收灯了', '你落下的东西']));
  expect(last('s_loop_act_id_1')).toEqual({ act_id: 2 });
  expect(last('s_loop_act_rank_2')).toMatchObject({ score: 0 });
  // The order matters too: the place, then the wishes, then what wasn't fetched.
  expect(lettersOf(player).slice(-3)).toEqual([
    ['蹄声灯会收灯了', true],
    ['愿望都飞到了', true],
    ['你落下的东西', true],
  ]);
  const letters = lettersOf(player).length;
  later(player, HOUR);
  // The end of a week is settled once. The next hour must not send the letters again.
  expect(lettersOf(player)).toHaveLength(letters);
});

test('in the feast of the runes those count that somebody finds', () => {
  // (30 - 1) / 7 gives week 4.
  on(30, '12:00:00');
  const told: [string, Readonly<Record<string, unknown>>][] = [];
  const player = guest((...message) => told.push(message));
  player.gain([item(2401), item(2405, 2)]);
  player.pay([item(2405, 2)]);
  // 1 + 2 found make 3. Paying two of them adds nothing, unlike the carrots of the first feast.
  expect(told.findLast(([name]) => name === 's_loop_act_consume_8')![1]).toMatchObject({ count: 3 });
});

test('every hundredth draw of the souls keeps the promise, also across two celebrations', () => {
  on(13, '12:00:00');
  const told: [string, Readonly<Record<string, unknown>>][] = [];
  const player = guest((...message) => told.push(message));
  const chests = () => owned(player.actor, item(THING.soulChest));
  const { actor } = player;
  player.gain([{ ...KEY!, count: 97 }]);
  // Nine times ten draws use 90 of the 97 keys.
  ask(player, 'c_soul_celebration_count_12', { count: 10 }, 9);
  const before = chests();
  expect(owned(actor, KEY!)).toBe(7);
  expect(ask(player, 'c_soul_celebration_count_12', { count: 10 })).toEqual([]); // three keys are missing, and their price
  // The three missing keys cost 50 each: 150 of the 160 go, and 10 stay.
  player.gain([{ type: Prop.Doamin, id: 0, count: 160 }]);
  // Fixed only for the last ten draws, so that the one chest they bring is that of the hundredth
  // draw and not luck.
  vi.spyOn(Math, 'random').mockReturnValue(0.99);
  ask(player, 'c_soul_celebration_count_12', { count: 10 });
  vi.mocked(Math.random).mockRestore();
  expect([chests() - before, owned(actor, KEY!), propertyOf(actor, Prop.Doamin)]).toEqual([1, 0, 10]);
  expect(told.findLast(([name]) => name === 's_soul_cele_count_23')![1]).toEqual({ count: 100 });

  // Who was there today has a key under his mat. Unfetched, it comes by letter, and then all is closed.
  const status = () => told.findLast(([name]) => name === 's_activity_status_5')![1].acts;
  expect(status()).toMatchObject([{ id: 106, status: 1 }]);
  // From noon to midnight, when day 14 begins.
  later(player, 12 * HOUR);
  expect(status()).toEqual([{ id: 106, status: 0 }]);
  expect(lettersOf(player).at(-1)).toEqual(['你落下的东西', true]);
  // He has a key again, so the refusal comes from the closed celebration and not from an empty
  // bag.
  player.gain([KEY!]);
  expect(ask(player, 'c_soul_celebration_count_12', { count: 1 })).toEqual(['s_tipmsg_with_str_2']);
  expect(ask(player, 'c_soul_celebration_award_13', { idx: 5 })).toEqual(['s_tipmsg_with_str_2']);
});
