/*
 * Plays arena duels through the requests a page sends and checks what they do to scores,
 * challenges, mails and the ladder. A fighter is set up with the story done and a first arena
 * request; challenge then takes him into a duel, which the test ends by hand, by giving up or by
 * leaving. Results are read back from his properties, his standing and the messages he heard. Time
 * is moved by setting a faked Date, so days pass between two requests. The last test runs a whole
 * server with residents and a bot on a real connection.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Bot } from '../../Bot';
import { quests } from '../../tables/adventure/story';
import { some } from '../../tables/words';
import { attackOf, join, ladderOf, rankOf, rivalsFor, scoreOf, settle, standingOf } from '../hero/arena';
import { propertyOf } from '../hero/body';
import { mailOf } from '../hero/mail';
import type { Player } from '../hero/Player';
import { startServer } from '../startServer';
import { ask, reload, testPlayer } from '../testPlayer';
import type { Duel } from '../world/Duel';
import { VILLAGE } from '../world/Scene';

/**
 * Hours are added to MONDAY, which is a noon: 9 is 21:00 that day, and 6 * 24 + 11 is Sunday at
 * 23:00.
 */
const HOUR = 3_600_000;
/** A Monday, at noon. */
const MONDAY = new Date(2025, 8, 29, 12).getTime();
// Runs also after a failed expectation, so a stopped Date can't leak into the next test.
afterEach(() => vi.useRealTimers());

/** He has the whole story behind him. */
function fighter(attack = 100) {
  // Keeps the last message of each name, as a later one replaces an earlier one.
  const heard = new Map<string, Record<string, unknown>>();
  const player = testPlayer(undefined, (name, fields) => heard.set(name, fields));
  player.actor.properties.set(Prop.QuestId, quests.length);
  player.actor.properties.set(Prop.CREATURE_ATTACK, attack);
  const of = (property: Prop): number => propertyOf(player.actor, property);
  // The first test reads standings after nothing but this request.
  ask(player, 'c_arena_info_1');
  return { player, actor: player.actor, heard, of };
}
function challenge({ player }: { player: Player }): Duel {
  ask(player, 'c_arena_pk_list_2');
  // The rival is named by his place in the list just asked for. Places count from 1: the last test
  // takes 3 out of three.
  ask(player, 'c_arena_fight_4', { idx: 1 });
  return player.hero.scene as Duel;
}

test('whoever begins a fight moves by the difference in score, the copy of the other one only a little', () => {
  const [a, b] = [fighter().actor, fighter().actor];
  const scores = (): number[] => [scoreOf(a), scoreOf(b)];
  // Without a third argument the winner is the one who began: from 1000 each he gains 20, and the
  // other loses 8.
  settle(a, b);
  expect(scores()).toEqual([1020, 992]);
  // The third argument says that a began, though he lost: he drops 15 to 1005, while b gains the
  // small 8.
  settle(b, a, a);
  expect(scores()).toEqual([1005, 1000]);
  // Points are the distance from 1000, so b stands at 1400. Beating him brings a 35 instead of 20,
  // and b still loses 8.
  standingOf(b)!.points = 400;
  settle(a, b);
  expect(scores()).toEqual([1040, 1392]);
  // This is a score of 3, so a loss of 8 is cut to 3, and the log below keeps the cut amount.
  standingOf(b)!.points = -997;
  settle(a, b);
  expect(scores()).toEqual([1045, 0]); // nobody owes points
  expect(standingOf(b)!.log.map(({ isWon, score }) => [isWon, score])).toEqual([
    [false, -8],
    [true, 8],
    [false, -8],
    [false, -3],
  ]);
});

test('a fight costs a challenge once it is over, also for somebody who gives up or goes away', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: MONDAY });
  const [me] = [fighter(), fighter()];
  const won = challenge(me);
  // The count is still 5 inside the duel; the three fights of this test bring it down to 2.
  expect([me.of(Prop.arenaCount), me.heard.get('s_arena_enter_fuben_6')]).toMatchObject([5, { lastTime: 90 }]);
  ask(me.player, 'c_arena_fight_4', { idx: 1 }); // one at a time
  won.rival.suffer(1e9);
  won.end(false);
  expect(me.heard.get('s_arena_battle_result_5')).toMatchObject({ win: 1 });
  ask(me.player, 'c_arena_leave_10');
  expect(me.player.hero.scene!.id).toBe(VILLAGE);

  challenge(me);
  ask(me.player, 'c_arena_give_up_9');
  expect(me.heard.get('s_arena_battle_result_5')).toMatchObject({ win: 2 });
  ask(me.player, 'c_arena_leave_10');
  const duel = challenge(me);
  // What is checked next must have been sent after the reload.
  me.heard.clear();
  // The callback runs while he is gone, so 50 seconds pass without him. The reload gives a new
  // player, who has to replace the old one here.
  me.player = reload(me.player, () => vi.setSystemTime(MONDAY + 50_000));
  expect([me.player.hero.scene === duel, me.heard.has('s_arena_init_1')]).toEqual([true, true]);
  expect(me.heard.get('s_arena_enter_fuben_6')).toMatchObject({ lastTime: 90 }); // the rival has waited for him
  ask(me.player, 'c_pet_adven_leave_12'); // by the door of another duel
  const fights = standingOf(me.actor)!.log.map(({ isWon }) => isWon);
  expect([fights, me.of(Prop.arenaCount), me.of(Prop.ArenaPoints)]).toEqual([[true, false, false], 2, 49]);

  // By 21:00 the count has grown from 2 to 4 with time alone, while the week keeps its three
  // fights.
  vi.setSystemTime(MONDAY + 9 * HOUR);
  ask(me.player, 'c_arena_info_1');
  expect([me.of(Prop.arenaCount), me.of(Prop.arenaWeekCount)]).toEqual([4, 3]);
  ask(me.player, 'c_arena_buy_count_8');
  expect(me.of(Prop.arenaCount)).toBe(4); // he has nothing to pay with
  me.player.gain([some(Prop.BindDomain, 1000)]);
  ask(me.player, 'c_arena_buy_count_8', {}, 9);
  // Five challenges were bought for 300 of the 1000, which brings the count from 4 to 9.
  expect([me.of(Prop.arenaCount), me.of(Prop.arenaBuyCount), me.of(Prop.BindDomain)]).toEqual([9, 5, 700]);
});

test('places are paid each evening and on Sunday, with the boxes that were left, to whoever was there that week', () => {
  vi.useFakeTimers({ toFake: ['Date'], now: MONDAY });
  const me = fighter();
  me.player.hero.change({ [Prop.arenaWeekCount]: 12 });
  // The place in a title is replaced by n, so the test doesn't depend on the rank.
  const titles = (): string[] => mailOf(me.actor).mails.map(({ title }) => title.replace(/\d+/, 'n'));
  const old = titles().length;
  // Hours count from MONDAY, not from the call before. The request is what lets the server catch
  // up on everything due by then.
  const after = (hours: number): string[] => {
    vi.setSystemTime(MONDAY + hours * HOUR);
    ask(me.player, 'c_arena_info_1');
    return titles().slice(old);
  };
  const [day, week, left] = ['今日战报：第n名', '本周战报：第n名', '你落下的东西'];
  // These are 21:54, 22:00 and 23:00: the day is paid at 22:00, and a later request doesn't pay it
  // again.
  expect([after(9.9), after(10), after(11)]).toEqual([[], [day], [day]]);
  ask(me.player, 'c_arena_award_6', {}, 3);
  expect(me.of(Prop.arenaBoxAward)).toBe(2);
  // Lowered from 2, so that a box is left over for the mail at the end of the week.
  me.player.hero.change({ [Prop.arenaBoxAward]: 1 });
  // On Sunday at 22:30 one request has brought all seven evenings; the week itself closes at
  // 23:00.
  expect(after(6 * 24 + 10.5)).toEqual(Array(7).fill(day));
  expect(after(6 * 24 + 11).slice(7)).toEqual([left, week]);
  expect([me.of(Prop.arenaWeekCount), me.of(Prop.arenaBoxAward)]).toEqual([0, 0]);
  after(30 * 24);
  expect(mailOf(me.actor).last - old).toBe(9 + 7 + 1); // the weeks without him brought nothing
});

test('a fight that ends in the next week counts for that, also far behind those who are paid', () => {
  // Sunday, 22:54. The duel begins six minutes before the week closes and ends six minutes after
  // it.
  vi.useFakeTimers({ toFake: ['Date'], now: MONDAY + (6 * 24 + 10.9) * HOUR });
  for (let before = 0; before < 100; before++) fighter();
  const me = fighter();
  const duel = challenge(me);
  me.player.hero.change({ [Prop.arenaWeekCount]: 7 });
  vi.setSystemTime(MONDAY + (6 * 24 + 11.1) * HOUR);
  duel.end(true);
  ask(me.player, 'c_arena_info_1');
  // The 7 of the old week are gone and this fight is the first of the new one; counted for the old
  // week it would have made 8 or been lost.
  expect(me.of(Prop.arenaWeekCount)).toBe(1);
});

test('residents are the ladder: near his strength, one attacks each morning, and a closed page is a defeat', async () => {
  const { apiUrl, town, home, stop } = await startServer({ residents: true });
  let bot = await Bot.enter(apiUrl, 'ada');
  // The server runs in the same process, so its own actor can be changed directly.
  const actor = home.accounts.find('ada')!.actors[0]!;
  actor.properties.set(Prop.QuestId, quests.length);
  join(actor);
  expect([ladderOf(actor).size > 40, rankOf(actor) > 30]).toEqual([true, true]);
  for (const [attack, edge] of [
    [250, 80],
    [1230, 80],
    [1230, 110],
    [20_000, 150],
  ] as const) {
    actor.properties.set(Prop.CREATURE_ATTACK, attack);
    // The edge is the strongest a rival may be, in percent of his own attack: with 250 and 80,
    // nobody above 200. Three rivals have to be found all the same.
    standingOf(actor)!.edge = edge;
    const shares = rivalsFor(actor).map((one) => (100 * attackOf(one)) / attack);
    expect([shares.length, Math.max(...shares) <= edge]).toEqual([3, true]);
  }

  const list = await bot.answer(gameProto.s_arena_select_list_2, () => bot.say(gameProto.c_arena_pk_list_2));
  expect(list.item.length).toBe(3);
  await bot.answer(gameProto.s_arena_enter_fuben_6, () => bot.say(gameProto.c_arena_fight_4, { idx: 3 }));
  bot.leave();
  // The server learns of the closed connection a little later, in real time, so this has to be
  // polled.
  await expect.poll(() => home.world.isMissing(actor)).toBe(true);
  home.world.forget(actor); // the duel has waited
  bot = await Bot.enter(apiUrl, 'ada');
  expect([standingOf(actor)!.log[0]!.isWon, [...home.clients][0]!.player!.hero.scene!.id]).toEqual([false, VILLAGE]);

  Object.assign(standingOf(actor)!, { since: 0 });
  // Hour 34 of today rolls over to 10:00 tomorrow.
  vi.useFakeTimers({ toFake: ['Date'], now: new Date().setHours(24 + 10, 0, 0, 0) });
  for (let second = 0; second < 3; second++) await town!.tick(Date.now() + second * 1000);
  const { log } = standingOf(actor)!;
  // Three ticks bring a single attack beside the defeat above. The resident began it, so it moves
  // his score by 8, up or down.
  expect([log.length, Math.abs(log[1]!.score)]).toEqual([2, 8]);
  vi.useRealTimers();
  bot.leave();
  await stop();
});
