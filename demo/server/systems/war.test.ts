/*
 * Plays the expedition war from the client's side and checks what the map, the scores, the energy
 * and the letters become. A traveller with all of the story behind him sends requests by name; his
 * answers and the news of others land in a map that the tests read. The hour matters as much as
 * the requests: the clock is faked, and a test moves it by hand, after which the next look at the
 * war makes up for the time gone by. Rare situations are arranged by writing into the war itself
 * before the request under test is sent.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import type { RewardList } from '../../../src/config/struct/cells';
import { accountOf, CAST } from '../../residents/cast';
import { quests } from '../../tables/adventure/story';
import { signOf } from '../../tables/adventure/war';
import { some } from '../../tables/words';
import { Accounts, shownName } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { count } from '../hero/deeds';
import { mailOf } from '../hero/mail';
import { Player } from '../hero/Player';
import {
  besides,
  CITIES,
  cellsOf,
  endErrand,
  errandRow,
  explore,
  findOn,
  isBeside,
  isCity,
  isRest,
  RULES,
  ranking,
  sideOf,
  warriors,
} from '../hero/war';
import { ask, testPlayer } from '../testPlayer';
import { bring, catchUp } from '../town/lamps';
import type { Den } from '../world/Den';
import type { Duel } from '../world/Duel';
import { KINDS } from '../world/Monster';
import { VILLAGE } from '../world/Scene';
import { World } from '../world/World';
import { arrange } from './warFights';

const DAY = 86_400_000;
/** A Monday, here, at ten in the morning. */
const MONDAY = new Date(2026, 5, 1, 10).getTime();
// Only `Date` is faked: the time of day stands still until a test sets it, while real timers go on
// running, so a test may still wait for work that is put off.
beforeEach(() => void vi.useFakeTimers({ now: MONDAY, toFake: ['Date'] }));
afterEach(() => void vi.useRealTimers());

/**
 * Makes a player, sets his town and progress, and only then sends the first request, whose answers
 * are kept in `told`. `heard` keeps just the last message of each name, so a later one hides an
 * earlier one, and a test that wants to see that something is not sent has to clear the map first.
 */
function wayfarer(town = 1, world = new World()) {
  const heard = new Map<string, Record<string, unknown>>();
  const player = testPlayer(world, (name, fields) => heard.set(name, fields));
  const { actor } = player;
  Object.assign(actor, { server: town });
  for (const property of [Prop.QuestId, Prop.CREATURE_LEVEL]) actor.properties.set(property, quests.length);
  const told = ask(player, 'c_spark_expedition_1');
  // A function and not a value: each call goes through `bring`, so the war is read as it stands at
  // the faked hour of that moment.
  const war = () => bring(actor.account.accounts)!.war;
  /** A cell beside his land. */
  const next = (fits: (cell: number) => boolean): number =>
    [...war().cells]
      .filter(([, { town: owner }]) => owner === sideOf(actor))
      .flatMap(([cell]) => besides(cell))
      .find((cell) => !war().cells.has(cell) && !isCity(cell) && fits(cell))!;
  return { player, actor, heard, told, war, next };
}

type Wayfarer = ReturnType<typeof wayfarer>;

test('a cell is lit by an errand that is done in time; energy is spent once, and others see who is busy there', () => {
  const [one, other] = [wayfarer(), wayfarer(2)];
  expect(one.told.filter((name) => name.startsWith('s_spark'))).toEqual([
    ...['s_spark_exp_actor_data_12', 's_spark_expedition_1', 's_spark_expedition_init_2', 's_spark_exp_clac_11'],
  ]);
  // A cell without a find is needed here, since a find is won at once and would leave no errand to
  // wait for.
  const cell = one.next((near) => !findOn(near));
  ask(one.player, 'c_spark_expedition_act_3', { grid: cell });
  expect(one.heard.get('s_spark_expedition_cnt_sco_3')).toMatchObject({ count: RULES.event_consume, score: 0 });
  expect(one.heard.get('s_spark_exp_show_win_9')).toMatchObject({ grid: cell, type: 1, firstBuild: 1 });
  // While the errand runs the cell still belongs to nobody, owner 0, but flag 1 tells others that
  // somebody is busy there. Once it is lit, the same message has owner 1 and flag 0.
  expect(other.heard.get('s_spark_expedition_grid_4')).toMatchObject({ grid: { grid: cell, owner: 0, flag: 1 } });
  // Neither twice, nor far away, nor beside the map.
  for (const grid of [cell, 1600, -1, 5000]) ask(one.player, 'c_spark_expedition_act_3', { grid });
  // The map has cells 0 to 1680, so 1600 is on it but far from his land, while -1 and 5000 are off
  // it. None of the four requests may cost energy or add an errand: what is used stays at the
  // price of one.
  expect(warriors.of(one.actor)).toMatchObject({ used: RULES.event_consume, errands: [{ cell }] });

  // Asked too early, with nothing done yet: the cell must stay dark and the errand must stay open.
  ask(one.player, 'c_spark_exp_task_award_7', { grid: cell });
  expect(one.war().cells.has(cell)).toBe(false);
  // The row is looked up while the errand is still on his list, because its event, amount and
  // score are needed afterwards, when the reward has been fetched.
  const errand = errandRow(warriors.of(one.actor)!.errands[0]!.idx);
  count(one.actor, errand.event, errand.params[0] ?? null, errand.count);
  ask(one.player, 'c_spark_exp_task_award_7', { grid: cell });
  // The second request for the same reward must find nothing left: the week's score below is that
  // of one errand, not of two.
  ask(one.player, 'c_spark_exp_task_award_7', { grid: cell });
  expect([one.war().cells.get(cell), one.war().scores.get(one.actor.id)?.week]).toEqual([
    { town: 1, by: one.actor.id },
    errand.score,
  ]);
  expect(other.heard.get('s_spark_expedition_grid_4')).toMatchObject({ grid: { grid: cell, owner: 1, flag: 0 } });

  // Too slow: the cell is free again.
  const late = one.next((near) => !findOn(near));
  ask(one.player, 'c_spark_expedition_act_3', { grid: late });
  vi.setSystemTime(MONDAY + DAY / 4);
  // Six hours have gone by without a request from him. It is the other player's look at the
  // ranking that makes the server notice it, and the news still has to reach the one who was late.
  ask(other.player, 'c_spark_expedition_rank_2', { type: 1 });
  expect(one.heard.get('s_spark_exp_delete_task_8')).toEqual({ grid: late });
  expect([one.war().cells.has(late), warriors.of(one.actor)!.errands]).toEqual([false, []]);

  // Who is away then hears of it when he is back.
  ask(one.player, 'c_spark_expedition_act_3', { grid: late });
  // Without a player on his client he counts as away when the next errand runs out, again noticed
  // through somebody else's request.
  one.player.client.player = null;
  vi.setSystemTime(MONDAY + DAY / 2);
  ask(other.player, 'c_spark_expedition_rank_2', { type: 1 });
  one.heard.clear();
  one.player.client.player = one.player;
  one.player.reach('enter');
  // The tip is looked for ten seconds after he has entered, once the world has been ticked by
  // hand.
  vi.setSystemTime(MONDAY + DAY / 2 + 10_000);
  one.player.server.world.tick();
  one.player.server.world.stop();
  expect(one.heard.get('s_tipmsg_with_str_2')).toMatchObject({ str: expect.stringContaining('没能按时完成') });
});

test('whoever has lit nothing yet begins with an errand of the meadows, also on a ridge', () => {
  const { player, actor, war } = wayfarer();
  const ridges = [...Array(1681).keys()].filter((cell) => signOf(cell) === '^').slice(0, 2);
  const grounds = ridges.map((grid, lit) => {
    // This property counts the cells he has lit. With 0 the ridge gives him an errand of the
    // ground `.`, and with 1 it gives one of its own ground `^`.
    actor.properties.set(Prop.growUpFundVal3, lit);
    // The ridge needs a lit neighbour of his town, or it would be out of his reach and there would
    // be no errand to look up.
    war().cells.set(besides(grid)[0]!, { town: 1, by: 0 });
    ask(player, 'c_spark_expedition_act_3', { grid });
    return errandRow(warriors.of(actor)!.errands.find(({ cell }) => cell === grid)!.idx).ground;
  });
  expect(grounds).toEqual(['.', '^']);
});

test('a find is there at once, with its finder as its guardian', () => {
  const { player, actor, heard, war } = wayfarer();
  const cell = [...Array(1681).keys()].find((one) => signOf(one) === 'G')!;
  war().cells.set(besides(cell)[0]!, { town: 1, by: actor.id });
  ask(player, 'c_spark_expedition_act_3', { grid: cell });
  expect(heard.get('s_spark_exp_show_win_9')).toMatchObject({ grid: cell, type: 2, buildId: 1, firstBuild: 1 });
  ask(player, 'c_spark_exp_grid_info_9', { grid: cell });
  expect(heard.get('s_spark_exp_grid_detail_info_10')).toMatchObject({ grid: cell, aid: actor.id, buildId: 1 });
});

/** A gold mine of the other town, beside his land. */
function rivals() {
  const [one, other] = [wayfarer(), wayfarer(2)];
  arrange(one.player, 2, 1);
  // `arrange` gives the find to the other town with `by: 0`, so that nobody owns it; this is how
  // the cell is recognised. The next line names the other player as its owner, which makes him the
  // guardian whose copy is fought.
  const mine = [...one.war().cells.keys()].find((cell) => signOf(cell) === 'G' && one.war().cells.get(cell)!.by === 0)!;
  one.war().cells.set(mine, { town: 2, by: other.actor.id });
  return { one, other, mine };
}

// Four ways out of the same duel, each with the result that it must count as. They take different
// paths through the scene, but all have to arrive at the one callback that frees the cell and
// settles the map.
test.each([
  { way: 'his victory', isWon: true, leave: (duel: Duel) => duel.rival.suffer(1e9) },
  { way: 'his defeat', isWon: false, leave: (duel: Duel) => duel.onFall() },
  {
    way: 'giving up',
    isWon: false,
    leave: (_: Duel, { player }: Wayfarer) => ask(player, 'c_spark_exp_pvp_give_up_10'),
  },
  { way: 'a closed page', isWon: false, leave: (duel: Duel, { player }: Wayfarer) => duel.leave(player.hero) },
])('a duel for a find ends with $way: energy is spent once, and only a victory changes the map', ({ isWon, leave }) => {
  const { one, other, mine } = rivals();
  // The other player looks at the mine before the fight, which makes him somebody who has to be
  // told when its guardian changes.
  ask(other.player, 'c_spark_exp_grid_info_9', { grid: mine });
  ask(one.player, 'c_spark_expedition_pvp_4', { grid: mine }, 2);
  const duel = one.player.hero.scene as Duel;
  // The time shown is the smaller of the battle time and the seconds left, so 90 here, where the
  // day is still long; the test about Sunday below has the case where the day cuts it short.
  expect([duel.rival.actor, one.heard.get('s_spark_exp_pvp_enter_fuben_13')]).toMatchObject([
    { id: other.actor.id },
    { lastTime: 90 },
  ]);
  expect(other.heard.get('s_spark_expedition_grid_4')).toMatchObject({ grid: { grid: mine, owner: 2, flag: 1 } });
  // What was heard on the way in is forgotten, so that everything checked from here on comes from
  // the end of the duel.
  one.heard.clear();
  leave(duel, one);
  // Ends the duel a second time with the opposite result. The first end has to stand: otherwise a
  // victory would also bring the notice of defeat, or a defeat would hand over the mine.
  duel.end(!isWon);
  expect(warriors.of(one.actor)!.used).toBe(RULES.pvp_consume);
  expect(one.war().cells.get(mine)).toEqual(isWon ? { town: 1, by: one.actor.id } : { town: 2, by: other.actor.id });
  // Who has looked at the mine is shown whose it is, without asking again.
  const keeper = isWon ? one.actor : other.actor;
  expect(other.heard.get('s_spark_exp_grid_detail_info_10')).toMatchObject({ grid: mine, aid: keeper.id });
  // The claim kept others from beginning a duel there. If it outlived this one, the find would
  // stay barred to them until the claim ran out.
  expect(one.war().claims.has(mine)).toBe(false);
  expect([one.heard.has('s_spark_exp_show_win_9'), one.heard.has('s_spark_exp_pvp_fail_notice_14')]).toEqual([
    isWon,
    !isWon,
  ]);
});

test.each([
  { fight: 'a duel', request: 'c_spark_expedition_pvp_4', kind: 2, sign: 'G', entry: 's_spark_exp_pvp_enter_fuben_13' },
  {
    fight: 'a beast',
    request: 'c_spark_expedition_fuben_5',
    kind: 3,
    sign: 'B',
    entry: 's_spark_exp_fuben_enter_fuben_15',
  },
] as const)('$fight waits a minute for somebody whose connection is lost', ({ request, kind, sign, entry }) => {
  const { one, other } = rivals();
  const { actor, client } = one.player;
  // For the duel this arranges the same find again and sets its `by` back to 0, so both kinds can
  // be found by the same search for a cell that nobody owns. The rival is then put back as
  // guardian.
  arrange(one.player, kind, 1);
  const [cell] = [...one.war().cells].find(([at, { by }]) => signOf(at) === sign && !by)!;
  if (kind === 2) one.war().cells.set(cell, { town: 2, by: other.actor.id });
  ask(one.player, request, { grid: cell });
  const { scene } = one.player.hero;
  // Both rounds count from their own loss of connection: 50 seconds lie within the minute, so he
  // is back in the same scene and is introduced to it again; 61 seconds do not, and he finds
  // neither the scene nor its opening message.
  for (const seconds of [50, 61]) {
    client.player!.reach('leave');
    one.heard.clear();
    vi.setSystemTime(Date.now() + 1000 * seconds);
    // A new `Player` for the same actor on the same client, as after a new login. The old scene
    // can therefore only be found through the actor, not through the player object that left.
    client.player = new Player(actor, client);
    client.player.reach('enter');
    client.player.server.world.stop();
    expect([client.player.hero.scene === scene, one.heard.has(entry)]).toEqual([seconds < 60, seconds < 60]);
    // The rival has waited for him.
    if (kind === 2 && seconds < 60) expect(one.heard.get(entry)).toMatchObject({ lastTime: 90 });
    expect(propertyOf(actor, Prop.sparkExpeditionEnergy)).toBe(0); // that is for fights that the server has ended
  }
});

test('whoever fells a beast has its cell and its box, once; its wounds stay when he goes', () => {
  const { player, actor, heard, war } = wayfarer();
  arrange(player, 3, 1);
  const [cell] = [...war().cells].find(([one, { by }]) => signOf(one) === 'B' && !by)!;
  // Gives back whatever scene he stands in after asking. When the visit is refused that is the
  // village and no den at all, so then only its `id` may be read.
  const visit = (): Den => {
    ask(player, 'c_spark_expedition_fuben_5', { grid: cell });
    return player.hero.scene as Den;
  };
  const { sleeper } = visit();
  const [hero, beast] = [player.hero, sleeper].map((body) => body.place(Date.now()));
  expect(Math.abs(beast!.y - hero!.y)).toBeLessThan(200); // low windows show both
  // Half of the health is struck off, which the cell's details show as 5000 of 10000 once he has
  // left.
  sleeper.suffer(sleeper.health / 2, player.hero);
  ask(player, 'c_spark_exp_boss_leave_12');
  expect(player.hero.scene!.id).toBe(VILLAGE);
  ask(player, 'c_spark_exp_grid_info_9', { grid: cell });
  expect(heard.get('s_spark_exp_grid_detail_info_10')).toMatchObject({ bossHpRate: 5000 });
  expect(visit().sleeper).toBe(sleeper);
  // The bar over the fight reads the row.
  expect([sleeper.kind, KINDS.get(sleeper.kind.id)]).toMatchObject([{ level: 50 }, { name: '赖床将军', level: 50 }]);
  const boxes = propertyOf(actor, Prop.TreaMap_2);
  // Three deadly blows, as if several had struck at the same moment. The first takes the den off
  // the list, and the others must not pay again: one box and 200 points in all.
  for (let blow = 0; blow < 3; blow++) sleeper.suffer(1e9, player.hero);
  expect(heard.get('s_spark_exp_fuben_boss_kill_16')).toMatchObject({ bossIdx: 1 });
  ask(player, 'c_spark_exp_boss_leave_12');
  // The felled beast is gone, so this third visit is turned away before energy is taken. That is
  // why only two entries are paid for in the end.
  expect(visit().id).toBe(VILLAGE);
  expect([propertyOf(actor, Prop.TreaMap_2) - boxes, war().scores.get(actor.id)?.week]).toEqual([1, 200]);
  expect([war().cells.get(cell)!.by, warriors.of(actor)!.used]).toEqual([actor.id, 2 * RULES.boss_enter_consumes]);
});

test('players of both towns meet one dragon: the last blow takes its city for that day', () => {
  const world = new World();
  // Both are put into one world, as they have to stand in the same den.
  const [one, other] = [wayfarer(1, world), wayfarer(2, world)];
  const city = CITIES[2]!;
  for (const { player } of [one, other]) {
    // Arranging and entering belong in the same round. `arrange` picks the first suitable cell
    // beside the city, the same one for both players, so the second call takes it over for town 2;
    // by then the first player is already inside.
    arrange(player, 4, city.id);
    ask(player, 'c_spark_expedition_scene_6', { id: city.id });
  }
  const den = one.player.hero.scene as Den;
  expect([other.player.hero.scene === den, one.heard.get('s_spark_exp_scene_enter_scene_17')]).toMatchObject([
    true,
    { buildId: city.id },
  ]);
  expect(KINDS.get(den.sleeper.kind.id)).toMatchObject({ name: '神圣神龙', level: den.sleeper.kind.level });
  // The first player does all the damage but one point. The city, the points and the name still go
  // to the other, as only the last blow counts.
  den.sleeper.suffer(den.sleeper.health - 1, one.player.hero);
  den.sleeper.suffer(1, other.player.hero);
  expect(other.heard.get('s_spark_exp_scene_boss_kill_18')).toMatchObject({
    buildId: city.id,
    killName: shownName(other.actor),
  });
  // Only the winner's town gets the message of victory; for the loser's side the change arrives as
  // news about the boss.
  expect(one.heard.has('s_spark_exp_scene_boss_kill_18')).toBe(false);
  expect(one.heard.get('s_spark_expedition_boss_6')).toMatchObject({
    boss: { id: city.id, killerName: shownName(other.actor) },
  });
  const owners = (): unknown => city.grids.map((cell) => one.war().cells.get(cell)!.town);
  expect([owners(), one.war().scores.get(other.actor.id)?.week]).toEqual([city.grids.map(() => 2), city.kill_award]);
  // Nobody has to find the way out.
  den.tick(Date.now() + 60_000, true);
  expect([one, other].map(({ player }) => player.hero.scene!.id)).toEqual([VILLAGE, VILLAGE]);
  ask(one.player, 'c_spark_expedition_scene_6', { id: city.id });
  // His second request on the same day is refused without payment: one entry is all that he has
  // used.
  expect([one.player.hero.scene!.id, warriors.of(one.actor)!.used]).toEqual([VILLAGE, city.consume]);
});

test('a box gives one thing of its kind, and its points open prizes one after the other', () => {
  const { player, actor } = wayfarer();
  const of = (property: Prop): number => propertyOf(actor, property);
  player.gain([some(Prop.TreaMap_5, 2)]);
  ask(player, 'c_open_treasure_box_28', { type: 5 }, 3);
  ask(player, 'c_open_treasure_box_28', { type: 0 });
  // Two boxes bring 32 points together. The request with type 0 names no box and must add nothing.
  expect([of(Prop.TreaMap_5), of(Prop.TreaMapScore)]).toEqual([0, 32]);
  ask(player, 'c_get_treasure_box_29', { type: 1 }, 3);
  // Prizes move the index on but do not use up the points, which stay at 32; the points only
  // decide how far the index may go.
  expect([of(Prop.treasureBoxAwardIdx), of(Prop.TreaMapScore)]).toEqual([2, 32]);
});

test('midnight gives energy back and pays each day once: to whoever asks, or by one letter for all that he has missed', async () => {
  const { player, actor, heard, war } = wayfarer();
  // Counts letters that are in his box and those that still wait for room or for his return, so it
  // doesn't matter which of the two a letter has reached.
  const letters = () =>
    [...mailOf(actor).mails, ...mailOf(actor).waiting].filter(({ title }) => title === '你落下的东西');
  const at = (days: number): void => void vi.setSystemTime(MONDAY + days * DAY);
  ask(player, 'c_spark_expedition_act_3', { grid: wayfarer().next((near) => !findOn(near)) });
  at(1);
  ask(player, 'c_spark_expedition_1');
  expect(heard.get('s_spark_exp_actor_data_12')).toMatchObject({ count: 0 });
  expect(heard.get('s_spark_exp_clac_11')).toMatchObject({ state: 1 });
  expect(ask(player, 'c_spark_exp_award_8')).toContain('s_spark_exp_clac_state_19');
  expect(ask(player, 'c_spark_exp_award_8')).toEqual([]);
  // Monday's reward was fetched on Tuesday. Tuesday's is only looked at here and not fetched, so
  // on the next day it is replaced in the report and has to come by letter.
  at(2);
  ask(player, 'c_spark_expedition_1');
  at(3);
  ask(player, 'c_spark_expedition_1');
  await expect.poll(() => letters().length).toBe(1); // others have their turns before him

  // Watches which accounts are written while he is away: three midnights pass without a letter for
  // him and without a save of his account.
  const save = vi.spyOn(actor.account.accounts, 'save');
  player.client.player = null;
  const coinsOf = (rewards: RewardList): number => rewards.find(({ type }) => type === Prop.Coin)!.count;
  const coins = new Map<number, number>();
  for (const day of [3, 4, 5]) {
    at(day);
    const { report } = war();
    coins.set(report!.day, coinsOf(report!.awards[0]));
  }
  expect([letters().length, save.mock.calls.flat().includes(actor.account)]).toEqual([1, false]);
  player.client.player = player;
  // He enters twice, and the missed days must still arrive once. Of the three reports noted, the
  // first two are overdue and share one letter, with their coins added up.
  for (const _ of 'twice') player.reach('enter');
  player.server.world.stop();
  // The last day's reward still waits in the report.
  const due = [...coins.values()].slice(0, -1);
  expect([due.length, letters().length]).toEqual([2, 2]);
  expect(coinsOf(letters()[1]!.items!)).toBe(due.reduce((sum, count) => sum + count));
});

test('whoever asks for his reward right after midnight loses none, though others hear of the day before him', () => {
  const crowd = Array.from({ length: 7 }, () => wayfarer());
  // The last of seven, so the others have their turn before him. His request falls together with
  // the change of day: he gets the reward of the day just ended, and the older one that he never
  // fetched comes by letter.
  const { player, actor, heard } = crowd.at(-1)!;
  vi.setSystemTime(MONDAY + DAY);
  ask(player, 'c_spark_expedition_1');
  vi.setSystemTime(MONDAY + 2 * DAY);
  ask(player, 'c_spark_exp_award_8');
  expect(heard.get('s_spark_exp_clac_state_19')).toEqual({ state: 2 });
  expect(mailOf(actor).mails.filter(({ title }) => title === '你落下的东西')).toHaveLength(1);
});

/**
 * Adds the residents above level 50 to the given accounts. A test with players has to pass the
 * accounts of those players, or the residents would live apart from them.
 */
function townsfolk(accounts = new Accounts()): Accounts {
  for (const role of CAST.filter(({ level }) => level > 50))
    accounts.createActor(accounts.login(accountOf(role))!, role.town, { name: role.name, sex: 1, job: 1, icon: 1 });
  return accounts;
}

test('three or four of his town go along to a dragon, nobody with two players, and leave with him', () => {
  const world = new World();
  const players = [wayfarer(1, world), wayfarer(1, world)].map(({ player }) => player);
  townsfolk(players[0]!.actor.account.accounts);
  // One call is enough for both: they are of the same town, and the lit cell beside the city
  // serves everybody in it.
  arrange(players[0]!, 4, 3);
  for (const player of players) ask(player, 'c_spark_expedition_scene_6', { id: 3 });
  const { bodies } = players[0]!.hero.scene!;
  const [first = [], second = []] = players.map(({ hero }) => [...hero.comrades].map(({ actor }) => actor.id));
  expect([first, second].every(({ length }) => length === 3 || length === 4)).toBe(true);
  // The set is as large as both groups together only if nobody is in both. The den gives those
  // already inside to the choice of companions, so the second player gets other ones.
  expect(new Set([...first, ...second]).size).toBe(first.length + second.length);
  ask(players[0]!, 'c_spark_exp_boss_leave_12');
  expect([players[0]!.hero.comrades.size, first.some((id) => bodies.has(id)), bodies.has(second[0]!)]).toEqual([
    ...[0, false, true],
  ]);
});

test('residents play a week by the clock alone: the fronts meet, Sunday rests, and the next war begins anew', () => {
  const accounts = townsfolk();
  const at = (days: number): NonNullable<ReturnType<typeof bring>> => {
    vi.setSystemTime(MONDAY + days * DAY);
    return bring(accounts)!;
  };
  // The war is one object that goes on changing: `land` reads it anew after each step of the
  // clock. Whatever is to be compared later has to be taken out before the clock moves on.
  const monday = at(0);
  const land = (): number => cellsOf(monday.war)[0] + cellsOf(monday.war)[1];
  const first = land();
  expect(at(0).lit.size).toBe(0); // nothing twice
  at(0.3);
  expect(land()).toBeGreaterThan(first);
  // Monday at ten plus 4.6 days is Saturday, 24 minutes past midnight: the new day has no scores
  // yet, but the week has.
  const night = at(4.6).war;
  expect([ranking(night, 'day').length, ranking(night, 'week').length > 0]).toEqual([0, true]);
  const saturday = at(5.5).war;
  const [left, right] = cellsOf(saturday);
  // The front is made of lit cells with a neighbour of the other town; towns are 1 and 2, so `3 -
  // town` is the other one.
  const front = [...saturday.cells].filter(([cell, { town }]) =>
    besides(cell).some((next) => saturday.cells.get(next)?.town === 3 - town),
  );
  expect([left > 200, right > 200, front.length > 0, saturday.slayers.size > 0]).toEqual([true, true, true, true]);
  const places = ranking(saturday, 'week').map(({ rank }) => rank);
  expect(new Set(places).size).toBe(places.length);

  const sunday = at(6).war;
  expect([sunday.winner > 0, sunday.report!.cells]).toEqual([true, cellsOf(sunday)]);
  expect(sunday.report!.best[0]!.score).toBe(ranking(sunday, 'week')[0]!.score);
  expect(ranking(sunday, 'day').length).toBeGreaterThan(0); // Saturday's
  const next = at(7).war;
  expect(cellsOf(next).every((cells) => cells < 60)).toBe(true);
  expect(CITIES.slice(0, 2).map(({ id, grid }) => next.cells.get(grid)?.town === id)).toEqual([true, true]);
});

test('a war that was begun is paid, also if nobody looks before the next one is long over', () => {
  const accounts = townsfolk();
  const actor = accounts.createActor(accounts.login('ada')!, 1, { name: 'Ada', sex: 1, job: 1, icon: 1 });
  for (const property of [Prop.QuestId, Prop.CREATURE_LEVEL]) actor.properties.set(property, quests.length);
  vi.setSystemTime(MONDAY + 2 * DAY);
  const { war } = bring(accounts)!;
  explore(actor, war, [...Array(1681).keys()].find((one) => isBeside(war, 1, one) && !war.cells.has(one))!);
  // Runs over a copy, since `endErrand` may take the errand off the list that is being read.
  for (const errand of [...warriors.of(actor)!.errands]) {
    errand.progress = errandRow(errand.idx).count;
    endErrand(actor, war, errand.cell);
  }
  // Sixteen days later is the Wednesday of the third week, so a whole war has passed in between
  // without anybody looking. He is owed one weekly letter for the first war, and nothing for the
  // one he took no part in.
  vi.setSystemTime(MONDAY + 16 * DAY);
  catchUp(actor, bring(accounts)!.war);
  const { mails, waiting } = mailOf(actor);
  expect([mails.map(({ title }) => title.split('：')[0]), waiting]).toEqual([['远征周报'], []]);
});

test('a week with a player: his energy moves the front, his copies have guests, and each day is paid once', () => {
  const accounts = townsfolk();
  const actor = accounts.createActor(accounts.login('ada')!, 1, { name: 'Ada', sex: 1, job: 1, icon: 1 });
  for (const property of [Prop.QuestId, Prop.CREATURE_LEVEL]) actor.properties.set(property, quests.length);
  const letters: string[] = [];
  let share = 0;
  let guests = 0;
  let cities = 0;
  // 192 hours from Monday at ten, so the last step is Tuesday at nine in the week after. Each step
  // does what an hour online would: it brings the war up to date and then lets him catch up.
  for (let hour = 0; hour < 8 * 24; hour++) {
    vi.setSystemTime(MONDAY + (hour * DAY) / 24);
    const { war, duels } = bring(accounts)!;
    catchUp(actor, war);
    guests += duels.length;
    const [own, foreign] = cellsOf(war);
    if (isRest(war.day)) share = own / (own + foreign);
    // At noon he uses all that he has: for what he finds, and as near to the others as he can.
    const worth = (cell: number): number => (cell % 41) + (findOn(cell) ? 10 : 0);
    // Hour 2 of each round of 24 is noon. Forty tries are more than his energy allows; those
    // beyond it come to nothing.
    for (let tries = 0; hour % 24 === 2 && tries < 40; tries++) {
      // Plain cells of the other town may be taken, but not a find that already has an owner, as
      // that would need a duel.
      const isOpen = (one: number): boolean => war.cells.get(one)?.town !== 1 && !(findOn(one) && war.cells.has(one));
      const open = [...Array(1681).keys()].filter((one) => isBeside(war, 1, one) && isOpen(one));
      // Goes round the three best cells, so that one which is refused can't use up all the tries.
      const cell = open.sort((a, b) => worth(b) - worth(a))[tries % 3]!;
      explore(actor, war, cell);
      for (const errand of warriors.of(actor)!.errands) errand.progress = errandRow(errand.idx).count;
      endErrand(actor, war, cell);
    }
    // On Friday he fells all dragons before the residents come.
    for (const { id, grids } of hour === 4 * 24 + 9 ? CITIES.slice(2) : []) {
      war.tamed.set(id, war.day);
      for (const cell of grids) war.cells.set(cell, { town: 1, by: actor.id });
    }
    // Two hours after he has felled the dragons, at nine on Friday evening, the five cities must
    // still be his: residents may not fell a dragon again that has given in that day.
    if (hour === 4 * 24 + 11)
      cities = CITIES.slice(2).filter(({ grid }) => war.cells.get(grid)!.by === actor.id).length;
    const box = mailOf(actor);
    // However much he hears of a day.
    expect(box.mails.length + box.waiting.length).toBeLessThan(2);
    letters.push(...box.mails.map(({ title, content }) => title + content));
    box.mails = [];
  }
  const came = (title: string): number => letters.filter((one) => one.includes(title)).length;
  expect(cities).toBe(5);
  expect([share > 0.5, guests > 0, came('你的分身很忙') > 0]).toEqual([true, true, true]);
  // Seven days of war have ended, and the last one's reward still waits to be fetched.
  expect(['远征战报', '远征周报', '你落下的东西'].map(came)).toEqual([7, 1, 6]);
  // Seven noons fall on days of war, Monday to Saturday and the next Monday, as Sunday rests. On
  // each he turns all his energy into lit cells at the price of one errand.
  expect(propertyOf(actor, Prop.growUpFundVal3)).toBe((7 * RULES.max_energy) / RULES.event_consume);
});

test('when the lamps go out on Sunday, everybody comes home, and a late victory changes nothing', () => {
  const SUNDAY = new Date(2026, 5, 7).getTime();
  vi.setSystemTime(SUNDAY - 60_000);
  // Called after the clock is set, so that the travellers and the war belong to Saturday's last
  // minute.
  const { one, other, mine } = rivals();
  ask(one.player, 'c_spark_expedition_pvp_4', { grid: mine });
  // Sixty seconds are left and a duel has to end one before midnight, so 59 are shown instead of
  // the usual 90.
  expect(one.heard.get('s_spark_exp_pvp_enter_fuben_13')).toMatchObject({ lastTime: 59 });
  arrange(other.player, 4, 4);
  ask(other.player, 'c_spark_expedition_scene_6', { id: 4 });
  const den = other.player.hero.scene as Den;
  vi.setSystemTime(SUNDAY + 1000);
  // The rival falls one second into Sunday. A victory gives the cell only while the winner's claim
  // on it still stands, so the mine stays with its owner and no victory is shown.
  (one.player.hero.scene as Duel).rival.suffer(1e9);
  expect([one.war().cells.get(mine)!.by, one.heard.has('s_spark_exp_show_win_9')]).toEqual([other.actor.id, false]);
  // The den was given its closing time when the dragon was woken, at the end of that day, so a
  // single tick after it sends the visitor home.
  den.tick(Date.now(), true);
  expect(other.player.hero.scene!.id).toBe(VILLAGE);
  ask(other.player, 'c_spark_expedition_scene_6', { id: 4 });
  expect(other.player.hero.scene!.id).toBe(VILLAGE);
});
