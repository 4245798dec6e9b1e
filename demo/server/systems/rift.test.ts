/*
 * These tests play the rift through the requests a page would send, and read what came back from
 * the last message kept under each name. Apart from the test with strangers, which starts a server
 * with residents, they share one world, whose clock moves only when a test lets time pass. A test
 * makes its climbers, brings them in by a search that all must accept or by a party's direct
 * entry, and then fights, falls, leaves or cuts a connection. What counts afterwards is the scene
 * a hero stands in, the state of the fight and what his actor has been paid.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { Bot } from '../../Bot';
import { isResident } from '../../residents/cast';
import { quests } from '../../tables/adventure/story';
import { letterFor } from '../../tables/town/letters';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { mailOf } from '../hero/mail';
import { Player } from '../hero/Player';
import { startServer } from '../startServer';
import { ask, testPlayer } from '../testPlayer';
import type { Town } from '../town/Town';
import { Monster } from '../world/Monster';
import { FLOORS } from '../world/Rift';
import { agree, type Check, checkOf, match, searchesIn } from '../world/rifts';
import { VILLAGE } from '../world/Scene';
import { World } from '../world/World';

const FLOOR = 1;
const byId = (a: Actor, b: Actor): number => a.id - b.id;
/**
 * The clock of the shared world, in milliseconds. It isn't set back between tests, so a test may
 * rely on how much time has passed, but not on the value itself.
 */
let now = 0;
const world = new World(() => now);
// The date starts at ten in the morning for each test, so the few minutes that a test lets pass
// never cross midnight, where counts of the day could begin anew.
beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 5, 1, 10) }));
afterEach(() => void vi.useRealTimers());

type Heard = Record<string, Record<string, unknown>>;
/** Somebody who has come as far as the rift. */
function climber(place = world): { player: Player; heard: Heard } {
  // Keeps only the newest message of each name. A test that wants to see a message sent again has
  // to delete the old one first, or look for a field that has changed.
  const heard: Heard = {};
  const player = testPlayer(place, (name, fields) => Object.assign(heard, { [name]: fields }));
  // Both values are written before he enters the world, so he is already far enough when his first
  // request is handled.
  for (const [property, value] of [
    [Prop.QuestId, quests.length],
    [Prop.CREATURE_LEVEL, 60],
  ] as const)
    player.actor.properties.set(property, value);
  place.enter(player);
  place.stop();
  return { player, heard };
}
/**
 * Moves the world's clock and the faked timers by the same 100 ms before each tick, so code that
 * reads either of them sees the same time go by. pass(4) makes 40 ticks.
 */
function pass(seconds: number): void {
  for (let i = 0; i < seconds * 10; i++) {
    now += 100;
    vi.advanceTimersByTime(100);
    world.tick();
  }
  world.stop();
}
const placeOf = ({ player }: { player: Player }): number => player.hero.scene!.id;
const of = ({ player }: { player: Player }, property: Prop): number => propertyOf(player.actor, property);
const strikeAll = ({ player }: { player: Player }): void => {
  // The bodies are copied first, since a blow may change the map while the loop still runs over
  // it.
  for (const body of [...player.hero.scene!.bodies.values()])
    if (body instanceof Monster) player.hero.scene!.hurt(body, 1e9, player.hero);
};
/**
 * So much health that the monsters can't end the fight before the test does. It holds for this
 * hero only: his comrades can still fall.
 */
const endure = ({ player }: { player: Player }): void =>
  player.hero.change({ [Prop.CREATURE_MAXHP]: 1e9, [Prop.CREATURE_HP]: 1e9 });
/**
 * Wins a floor in about 14 seconds: three waves with 4 seconds each to appear before they are
 * struck down, then 2 more for the result. Striking without the wait could find nobody there yet.
 */
const clear = (one: { player: Player }): void => {
  endure(one);
  for (let wave = 0; wave < 3; wave++) {
    pass(4);
    strikeAll(one);
  }
  pass(2);
};

test('four who wait for the same floor are asked, one refusal ends it for all, and silence is one', () => {
  // Nobody here is in a party, so it's the fourth request that completes a group.
  const four = [climber(), climber(), climber(), climber()];
  const [ada, bob] = four as [(typeof four)[0], (typeof four)[0]];
  // Asks for all four and gives the id of the check that this opened. It can be called again after
  // a check has failed, as everybody then has to search anew.
  const matchAll = (): number => {
    for (const { player } of four) ask(player, 'c_team_dungeon_match_16', { lv: FLOOR });
    return ada.heard.s_team_dungeon_match_success_14!.id as number;
  };
  const answers = (): unknown[] => four.map(({ heard }) => heard.s_team_dungeon_replay_15?.agree);

  ask(ada.player, 'c_team_dungeon_match_16', { lv: FLOOR + 1 }); // it is closed
  expect(ada.heard.s_team_dungeon_match_13?.is_match).toBeUndefined();
  const first = matchAll();
  // In an answer 1 accepts and 2 refuses. Bob's refusal is told to all four, and the acceptances
  // that follow for the same id move nobody out of the village.
  ask(bob.player, 'c_team_dungeon_replay_19', { id: first, replay: 2 });
  for (const { player } of four) ask(player, 'c_team_dungeon_replay_19', { id: first, replay: 1 }); // too late
  expect([answers(), four.map(placeOf)]).toEqual([[2, 2, 2, 2], Array(4).fill(VILLAGE)]);

  const second = matchAll();
  // One has accepted and three say nothing. After 17 seconds their silence has ended the check
  // just as a refusal would, and the new id is higher than the first.
  ask(ada.player, 'c_team_dungeon_replay_19', { id: second, replay: 1 });
  pass(17);
  expect([second > first, answers()]).toEqual([true, [2, 2, 2, 2]]);

  const third = matchAll();
  // A closed page only ends it for him.
  for (const { player } of four.slice(0, 3)) ask(player, 'c_team_dungeon_replay_19', { id: third, replay: 1 });
  // He goes while the other three have already accepted and only his answer is open. The check
  // must not wait for him any longer: the three land in one and the same scene.
  const gone = four[3]!.player;
  gone.client.player = null;
  gone.reach('leave');
  world.leave(gone);
  expect(new Set(four.slice(0, 3).map(placeOf)).size).toBe(1);
  expect(placeOf(ada)).not.toBe(VILLAGE);
  // Leaving is each one's own affair: Bob is back in the village while Ada stays in the rift.
  ask(bob.player, 'c_team_dungeon_leave_20');
  expect([placeOf(bob), placeOf(ada) === VILLAGE]).toEqual([VILLAGE, false]);
});

test('who lies when the rift opens stays behind, and whoever lies there alone has lost', () => {
  const four = [climber(), climber(), climber(), climber()];
  const [ada, bob, cleo] = four as [(typeof four)[0], (typeof four)[0], (typeof four)[0]];
  for (const { player } of four) ask(player, 'c_team_dungeon_match_16', { lv: FLOOR });
  const { id } = ada.heard.s_team_dungeon_match_success_14 as { id: number };
  const accept = ({ player }: typeof ada): void => void ask(player, 'c_team_dungeon_replay_19', { id, replay: 1 });
  // The order matters: Ada accepts while she still stands, and falls before the last answer opens
  // the rift. So she is judged by her state at the opening, and her earlier yes turns into a 2
  // under her own id.
  accept(ada);
  ada.player.hero.hurt(1e9, '', now);
  four.slice(1).forEach(accept);
  expect([placeOf(ada), ada.heard.s_team_dungeon_replay_15]).toEqual([
    VILLAGE,
    expect.objectContaining({ aid: ada.player.actor.id, agree: 2 }),
  ]);
  expect(placeOf(bob)).not.toBe(VILLAGE);

  // Bob lies, but two others still stand, so the fight goes on with step 1. Once they have left,
  // he is the only one there and lies, which makes it step 3 without a win.
  bob.player.hero.hurt(1e9, '', now);
  pass(2);
  expect(bob.heard.s_team_dungeon_fuben_17).toMatchObject({ step: 1 });
  for (const { player } of [cleo, four[3]!]) ask(player, 'c_team_dungeon_leave_20');
  pass(2);
  expect(bob.heard.s_team_dungeon_fuben_17).toMatchObject({ step: 3, win: 0 });
});

test('whoever joins a party that looks for others learns for which floor', () => {
  const [ada, bob] = [climber(), climber()];
  ask(ada.player, 'c_team_create_1');
  ask(ada.player, 'c_team_dungeon_match_16', { lv: FLOOR });
  // He joins after the search has begun, so the floor has to reach him by a message of its own;
  // Ada's earlier request was answered before he was in the party.
  ask(bob.player, 'c_team_apply_3', { id: [of(ada, Prop.TeamId)] });
  const queue = { teamId: of(ada, Prop.TeamId), is_match: 1, lv: FLOOR };
  expect([ada, bob].map(({ heard }) => heard.s_team_dungeon_match_13)).toEqual(
    Array(2).fill(expect.objectContaining(queue)),
  );
  expect(bob.heard.s_team_info_1).toMatchObject({ is_match: 1 });
});

test('whose connection was cut hears that the search has ended without him', () => {
  const { player, heard } = climber();
  const { client } = player;
  ask(player, 'c_team_dungeon_match_16', { lv: FLOOR });
  expect(heard.s_team_dungeon_match_13?.is_match).toBe(1);
  client.player = null;
  // Only the call matters here, not its result: the searches are looked through while the client
  // has no player. The same player is then put back and enters again.
  searchesIn(world);
  client.player = player;
  player.reach('enter');
  expect(heard.s_team_dungeon_match_13?.is_match).toBeUndefined();
});

test('a floor that is cleared brings cards: each is paid once, and nobody loses his by going', () => {
  const [ada, bob] = [climber(), climber()];
  ask(ada.player, 'c_team_create_1');
  ask(bob.player, 'c_team_apply_3', { id: [of(ada, Prop.TeamId)] });
  ask(ada.player, 'c_team_dungeon_in_17', { lv: FLOOR });
  // A party's own entry asks its other members too, under the same message as a search, and Bob
  // needs its id to accept.
  const { id } = bob.heard.s_team_dungeon_match_success_14 as { id: number };
  // He declares himself a helper before he accepts. That gives him one card where Ada gets two,
  // and raises his count of helps instead of his count of runs.
  ask(bob.player, 'c_team_dungeon_help_settle_22', { is_help: 1 });
  ask(bob.player, 'c_team_dungeon_replay_19', { id, replay: 1 });
  clear(ada);
  expect([ada, bob].map(({ heard }) => heard.s_team_dungeon_award_18?.count)).toEqual([2, 1]);
  expect(ada.heard.s_team_dungeon_fuben_17).toMatchObject({ step: 2, idx: 3, win: 1 });
  // Saves stand for payments. Of the choices 1, 1 and 99 only the first is paid, and Bob's choice
  // of the card that Ada has turned adds nothing, so it stays at one save. Her leaving pays the
  // second card, which makes two.
  const gained = vi.spyOn(ada.player.actor.account.accounts, 'save');
  for (const awardIndex of [1, 1, 99]) ask(ada.player, 'c_team_dungeon_choice_award_21', { awardIndex });
  ask(bob.player, 'c_team_dungeon_choice_award_21', { awardIndex: 1 }); // it is hers
  expect(gained).toHaveBeenCalledTimes(1);
  ask(ada.player, 'c_team_dungeon_leave_20');
  expect([gained.mock.calls.length, placeOf(ada)]).toEqual([2, VILLAGE]);
  pass(16); // the clock turns his
  expect(bob.heard.s_team_dungeon_fuben_17).toMatchObject({ step: 3, win: 1 });
  // After the result has been shown for a while, whoever is still there is taken home without
  // asking.
  pass(21);
  expect(placeOf(bob)).toBe(VILLAGE);
  const counts = [Prop.TeamDungeonCount, Prop.TeamDungeonHelpCount, Prop.TeamDungeonLevel];
  expect([ada, bob].map((one) => counts.map((property) => of(one, property)))).toEqual([
    [1, 0, 1],
    [0, 1, 1],
  ]);

  // An answer with any message counts as paid. The award for the first clear is given once, so the
  // second request is answered with nothing.
  const first = (): boolean => ask(ada.player, 'c_team_dungeon_get_fp_award_23', { lv: FLOOR }).length > 0;
  expect([first(), first()]).toEqual([true, false]);
});

test('it is lost when all lie, and when the time is up', () => {
  const ada = climber();
  // Somebody alone has nobody to ask, so this brings him in at once.
  const enter = (): void => void ask(ada.player, 'c_team_dungeon_in_17', { lv: FLOOR });
  enter();
  ada.player.hero.hurt(1e9, '', now);
  pass(2);
  expect(ada.heard.s_team_dungeon_fuben_17).toMatchObject({ step: 3, win: 0 });
  expect(ada.player.hero.isDead).toBe(false); // the dead can't press a button
  ask(ada.player, 'c_team_dungeon_leave_20');
  enter();
  endure(ada);
  // The limit lies between 299 and 301 seconds: at 299 the fight still runs, 2 seconds later it's
  // lost although nobody lies.
  pass(299);
  expect(ada.heard.s_team_dungeon_fuben_17).toMatchObject({ step: 1 });
  pass(2);
  expect(ada.heard.s_team_dungeon_fuben_17).toMatchObject({ step: 3, win: 0 });
});

test("a lost connection ends nobody's fight: for a minute it waits for him, and what the others win meanwhile is his as well", () => {
  const [ada, bob] = [climber(), climber()];
  const { actor, client } = bob.player;
  // The player must be told before the client forgets him, since he is reached through the client.
  const lose = (): void => {
    client.player!.reach('leave');
    client.player = null;
  };
  // A page that comes back gets a new player for the same actor and client. What must survive has
  // to be kept with the actor or in the world, and bob.player is an old player from here on; only
  // its actor may still be read.
  const comeBack = (): Player => {
    client.player = new Player(actor, client);
    client.player.reach('enter');
    world.stop();
    return client.player;
  };
  const enter = (): number => {
    ask(ada.player, 'c_team_dungeon_in_17', { lv: FLOOR });
    const { id } = bob.heard.s_team_dungeon_match_success_14 as { id: number };
    ask(client.player!, 'c_team_dungeon_replay_19', { id, replay: 1 });
    return placeOf(ada);
  };
  ask(ada.player, 'c_team_create_1');
  ask(bob.player, 'c_team_apply_3', { id: [of(ada, Prop.TeamId)] });
  const rift = enter();
  endure(ada);
  lose();
  expect(ada.heard.s_tipmsg_with_str_2?.str).toContain('连线中断');
  // 50 seconds are within the minute, so his place is still kept.
  pass(50);
  // Without this the message from his first entry would still lie there, and the test would pass
  // even if nothing was sent again.
  delete bob.heard.s_team_dungeon_match_success_14;
  expect(comeBack().hero.scene).toBe(ada.player.hero.scene);
  expect(bob.heard).toMatchObject({
    s_team_dungeon_match_success_14: { lv: FLOOR }, // his page knows nothing of it
    s_team_dungeon_fuben_17: { step: 1 },
  });

  lose();
  // The fight takes about 14 seconds, so he returns within the minute. There is no fight left to
  // come back to: he stands in the village, and his share has come by mail.
  clear(ada);
  expect([comeBack().hero.scene!.id, mailOf(actor).mails.length, of(bob, Prop.TeamDungeonLevel)]).toEqual([
    ...[VILLAGE, 3, FLOOR], // after the letters that greet everybody
  ]);
  ask(ada.player, 'c_team_dungeon_leave_20');

  // The next run goes to the same scene id as the first.
  expect(enter()).toBe(rift);
  client.player!.hero.hurt(1e9, '', now);
  client.player!.hero.change({ [Prop.CurSceneCostReliveTimes]: 2 });
  lose();
  // Nobody gets up by closing his page, nor for less.
  expect([comeBack().hero.isDead, of(bob, Prop.CurSceneCostReliveTimes)]).toEqual([true, 2]);
  lose();
  // 61 seconds are just over the minute, and his place is gone.
  pass(61);
  expect(comeBack().hero.scene!.id).toBe(VILLAGE);
});

test('in the rift, too, whoever enters the game anew every second falls as soon as who stays', () => {
  // With the dice fixed, both fights run alike, and any difference in seconds comes from entering
  // anew.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const secondsOf = (isRestless: boolean): number => {
    const { player } = climber();
    const { actor, client } = player;
    ask(player, 'c_team_dungeon_in_17', { lv: FLOOR });
    let seconds = 0;
    for (; seconds < 200 && propertyOf(actor, Prop.CREATURE_HP); seconds++) {
      pass(1);
      if (!isRestless || !propertyOf(actor, Prop.CREATURE_HP)) continue;
      client.player!.reach('leave');
      client.player = null;
      client.player = new Player(actor, client);
      client.player.reach('enter');
    }
    return seconds;
  };
  // More than 5 seconds leaves room for several returns, and less than 200 shows that he really
  // fell and the loop didn't just run out.
  const [stays, restless] = [secondsOf(false), secondsOf(true)];
  // Restored before the expectation, so that a failure can't leave the dice fixed for later tests.
  luck.mockRestore();
  expect([stays > 5, stays < 200, restless]).toEqual([true, true, stays]);
});

test('strangers stand before the rift within 20 seconds, and none of them lets him down twice in a row', async () => {
  // The fake timers from beforeEach would hold up whatever the started server and the bot wait
  // for.
  vi.useRealTimers();
  const { apiUrl, town, home, stop } = await startServer({ residents: true });
  await Bot.enter(apiUrl, 'ada');
  const { player } = [...home.clients][0]!;
  const { actor, hero } = player!;
  hero.change({ [Prop.QuestId]: quests.length, [Prop.CREATURE_LEVEL]: 60 });
  // From here the test makes time itself: each tick gets a moment one second later, so 20 seconds
  // pass without anybody waiting for them.
  let time = Date.now();
  const wait = async (seconds: number): Promise<void> => {
    for (let second = 0; second < seconds; second++) await (town as Town).tick((time += 1000));
  };
  // The luck stays at 0 for both checks. With it the first one fails within 6 seconds; the second
  // must succeed all the same, which shows that the strangers don't refuse twice in a row.
  const unlucky = vi.spyOn(town as Town, 'luck').mockReturnValue(0);
  const check = async (): Promise<Check> => {
    match(actor, FLOORS[0]!);
    for (let second = 0; second < 20 && !checkOf(actor); second++) await wait(1);
    return checkOf(actor)!;
  };
  const first = await check();
  const strangers = first.group.filter((one) => one !== actor);
  expect(strangers.length).toBe(3);
  expect(strangers.every((one) => isResident(one) && propertyOf(one, Prop.CREATURE_LEVEL) >= 50)).toBe(true);
  await wait(6);
  expect(checkOf(actor)).not.toBe(first);

  // He is still looking for others, and needn't ask again.
  for (let second = 0; second < 20 && !checkOf(actor); second++) await wait(1);
  const second = checkOf(actor)!;
  agree(actor, second.id, true);
  await wait(6);
  // Both sides are sorted by id, since the order in which comrades are listed means nothing.
  expect([...hero.comrades].map((one) => one.actor).toSorted(byId)).toEqual(
    [...second.group].filter((one) => one !== actor).toSorted(byId),
  );
  expect([...hero.comrades].every(({ scene }) => scene === hero.scene && !scene!.isLand)).toBe(true);
  home.world.comeBack(player!);
  expect([hero.comrades.size, hero.scene!.id]).toEqual([0, VILLAGE]);
  unlucky.mockRestore();
  await stop();
});

test.each([
  ['the server has ended', false],
  ['his connection was lost', true],
])('cards that nobody could turn any more, since %s, are paid on the way back, once', (_, isLost) => {
  // The two cases differ only in whether the old player is told to leave. In the other one a new
  // player simply takes over the same actor, with the card still unturned.
  const ada = climber();
  ask(ada.player, 'c_team_dungeon_in_17', { lv: FLOOR });
  clear(ada);
  const { actor, client } = ada.player;
  if (isLost) ada.player.reach('leave');
  const comeBack = (): unknown => {
    const player = new Player(actor, client);
    Object.assign(client, { player });
    player.reach('enter');
    world.stop();
    return mailOf(actor).mails.filter(({ title }) => title === letterFor('left').title).length;
  };
  // One card was there, one letter has come after the first return, and the second return adds
  // none.
  expect([ada.heard.s_team_dungeon_award_18?.count, comeBack(), comeBack()]).toEqual([1, 1, 1]);
});
