/*
 * Players send the team messages through `ask`, and the tests read the outcome from the party
 * itself, from the copy of its id that each actor carries in `Prop.TeamId`, or from the messages a
 * listening player has heard. Order matters throughout: an answer counts after a question, and a
 * right passes with the leadership. Where waiting plays a part, the clock is faked or handed to
 * the `World`, so seconds pass when a test says so. The last test leaves the messages aside and
 * checks what a party changes in the world: shared experience and the right to a drop.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { serverSeconds } from '../clock';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { partyOf, partyWith } from '../hero/parties';
import { ask, testPlayer } from '../testPlayer';
import { Drop } from '../world/Drop';
import { Monster } from '../world/Monster';
import { World } from '../world/World';

// Runs after a failed test too, so a clock that stands still can't leak into the next one.
afterEach(() => void vi.useRealTimers());
/**
 * 0 stands for no party, the same value `Prop.TeamId` has then, so both can be compared with the
 * same number.
 */
const idOf = ({ actor }: Player): number => partyOf(actor)?.id ?? 0;
const leaderOf = ({ actor }: Player) => partyOf(actor)?.leader;

test('a party is found, joined, led by another one, and ends with its last member', () => {
  const [ada, bob, eve] = [testPlayer(), testPlayer(), testPlayer()];
  ask(ada, 'c_team_create_1');
  const id = idOf(ada);
  // With `limit: 0` an application waits for the leader's consent, as Bob's does below. In tests
  // that never send this message, applying is enough to be let in.
  ask(ada, 'c_team_setting_9', { target: 2, level_min: 1, level_max: 50, limit: 0 });
  expect([id > 0, propertyOf(ada.actor, Prop.TeamId)]).toEqual([true, id]);

  // An id that no party has, here 999, must not spoil the application to the one that exists.
  ask(bob, 'c_team_apply_3', { id: [id, 999] });
  ask(eve, 'c_team_apply_result_12', { aid: [bob.actor.id], agree: 1 }); // it isn't hers
  expect(idOf(bob)).toBe(0);
  ask(ada, 'c_team_apply_result_12', { aid: [bob.actor.id], agree: 1 });
  expect(idOf(bob)).toBe(id);

  ask(eve, 'c_team_invate_result_13', { id, aid: ada.actor.id, agree: 1 }); // nobody has asked her
  expect(idOf(eve)).toBe(0);
  // Everybody in this file who is to be invited is put at quest 50 first. Bob, who merely applied,
  // got in without it.
  eve.hero.change({ [Prop.QuestId]: 50 });
  // Bob is a plain member, yet he may invite. His invitation also passes by the leader's consent:
  // Eve is in as soon as she says yes, though `limit` is still 0.
  ask(bob, 'c_team_invate_2', { aid: eve.actor.id });
  ask(eve, 'c_team_invate_result_13', { id, aid: bob.actor.id, agree: 1 });
  expect(idOf(eve)).toBe(id);

  // Bob doesn't lead, so he can neither appoint himself nor throw Ada out. One check covers both,
  // since either success would leave the party with another leader than Ada.
  ask(bob, 'c_team_leader_change_7', { aid: bob.actor.id });
  ask(bob, 'c_team_remove_4', { aid: ada.actor.id });
  expect(leaderOf(bob)).toBe(ada.actor);
  // The same two requests work once they come from the leader. The handover has to be first,
  // because it gives Bob the right to remove Eve.
  ask(ada, 'c_team_leader_change_7', { aid: bob.actor.id });
  ask(bob, 'c_team_remove_4', { aid: eve.actor.id });
  expect([leaderOf(ada), idOf(eve), propertyOf(eve.actor, Prop.TeamId)]).toEqual([bob.actor, 0, 0]);
  // When the leader goes, the lead falls to whoever remains.
  ask(bob, 'c_team_left_5');
  expect(leaderOf(ada)).toBe(ada.actor);
  ask(ada, 'c_team_left_5');
  // `id` was noted at the start. The party ended when Ada left as its last member, so applying to
  // that number leads nowhere.
  ask(eve, 'c_team_apply_3', { id: [id] });
  expect([idOf(ada), idOf(eve)]).toEqual([0, 0]);
});

test('whoever is alone in his party may come into another one, and his own ends', () => {
  const [ada, bob, eve, dora] = [testPlayer(), testPlayer(), testPlayer(), testPlayer()];
  for (const one of [ada, bob, eve, dora]) {
    one.hero.change({ [Prop.QuestId]: 50 });
    ask(one, 'c_team_create_1');
  }
  // Both ids are noted before anyone moves, because Bob's party no longer exists by the time it is
  // asked about.
  const [id, old] = [idOf(ada), idOf(bob)];
  ask(ada, 'c_team_apply_3', { id: [id] }); // her own
  // The two invite each other crosswise. Bob answers first and moves to Ada, which ends `old`.
  // Ada's yes then names a party that is gone, and she must stay where she is.
  ask(ada, 'c_team_invate_2', { aid: bob.actor.id });
  ask(bob, 'c_team_invate_2', { aid: ada.actor.id });
  ask(bob, 'c_team_invate_result_13', { id, aid: ada.actor.id, agree: 1 });
  ask(ada, 'c_team_invate_result_13', { id: old, aid: bob.actor.id, agree: 1 });
  ask(eve, 'c_team_apply_3', { id: [id] });
  ask(ada, 'c_team_apply_3', { id: [idOf(dora)] }); // she has company
  expect([ada, bob, eve, dora].map((one) => idOf(one) === id)).toEqual([true, true, true, false]);
  // The party Bob left behind must be gone from the accounts, and his property must show the new
  // id, not the old one.
  expect([partyWith(ada.server.accounts, old), propertyOf(bob.actor, Prop.TeamId)]).toEqual([null, id]);
});

test('three friends who ask each other in a ring come together, whoever answers first', () => {
  const ring = [0, 1, 2];
  // Friend 0 asks 1, 1 asks 2 and 2 asks 0. In both orders friend 1 answers first and moves to
  // friend 0, so the id friend 2 later answers with belongs to a party that has ended. He must
  // still arrive where friend 1 is now.
  for (const order of [ring, [0, 2, 1]]) {
    const friends = ring.map(() => testPlayer());
    for (const one of friends) {
      one.hero.change({ [Prop.QuestId]: 50 });
      ask(one, 'c_team_create_1');
    }
    // The ids are taken before the first answer, as each invitation carried them, and aren't
    // brought up to date afterwards.
    const asked = ring.map((i) => ({ by: friends[i]!, to: friends[(i + 1) % 3]!, id: idOf(friends[i]!) }));
    for (const { by, to } of asked) ask(by, 'c_team_invate_2', { aid: to.actor.id });
    for (const { by, to, id } of order.map((i) => asked[i]!))
      ask(to, 'c_team_invate_result_13', { id, aid: by.actor.id, agree: 1 });
    expect(new Set(friends.map(idOf)).size).toBe(1);
  }
});

test('an invitation waits for its answer, also when the page is loaded anew', () => {
  const invitations: unknown[] = [];
  const ada = testPlayer();
  const bob = testPlayer(
    undefined,
    (name, { id }) => name === gameProto.s_team_notice_invate_4.name && invitations.push(id),
  );
  bob.hero.change({ [Prop.QuestId]: 50 });
  ask(ada, 'c_team_create_1');
  ask(ada, 'c_team_invate_2', { aid: bob.actor.id });
  // Entering anew repeats the open question, so the same id is heard twice.
  bob.reach('enter');
  expect(invitations).toEqual([idOf(ada), idOf(ada)]);
  // A refusal settles the question as well: the next entry adds nothing, and the count stays at
  // two.
  ask(bob, 'c_team_invate_result_13', { id: idOf(ada), agree: 0 });
  bob.reach('enter');
  expect(invitations).toHaveLength(2);
});

test('the list of parties closes for whoever founds one there, and once', () => {
  // Just `Date` is faked. It stands still until a test sets it, while real timers go on running.
  vi.useFakeTimers({ toFake: ['Date'] });
  const news: unknown[] = [];
  const hear = (name: string, { data_type }: { readonly data_type?: unknown }) =>
    name === gameProto.s_team_info_1.name && news.push(data_type);
  const ada = testPlayer(undefined, hear);
  const choose = (target: number) => ask(ada, 'c_team_setting_9', { target, level_min: 0, level_max: 511, limit: 1 });
  ask(ada, 'c_team_create_1');
  for (const target of [3, 1]) choose(target);
  // Two goals chosen in the same moment as the founding bring two notices in all. `splice(0)`
  // empties the list, so the next check sees what comes after this.
  expect(news.splice(0)).toEqual([1, 2]);
  // Founded elsewhere, it gets its goal later: no window opens for that.
  ask(ada, 'c_team_left_5');
  ask(ada, 'c_team_create_1');
  // Ten seconds between founding and choosing a goal are what tells this case from the first one.
  vi.setSystemTime(Date.now() + 10_000);
  choose(3);
  expect(news).toEqual([1]);
  vi.useRealTimers();
});

test('nobody calls, asks or leaves others again and again', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const calls: string[] = [];
  const { s_send_chat_msg_5: call, s_team_notice_invate_4: question, s_team_leave_notice_3: farewell } = gameProto;
  // Serves twice: as the filter for what Bob records, and at the end as the expected list, in the
  // order in which the events happen.
  const heard = [call.name, question.name, farewell.name];
  const bob = testPlayer(undefined, (name) => heard.includes(name) && calls.push(name));
  bob.hero.change({ [Prop.QuestId]: 50 });
  const ada = testPlayer();
  // No time passes between the rounds. Each round founds a new party, so the limit must hold for
  // the person who calls and asks, not for one party.
  for (let i = 0; i < 3; i++) {
    ask(ada, 'c_team_create_1');
    ask(ada, 'c_team_chat_invate_8', { msg: '来' });
    ask(ada, 'c_team_invate_2', { aid: bob.actor.id });
    ask(ada, 'c_team_left_5');
  }
  // Now Bob has a party that Ada can enter and leave three times. He should hear of her leaving
  // once.
  ask(bob, 'c_team_create_1');
  for (let i = 0; i < 3; i++) {
    ask(ada, 'c_team_apply_3', { id: [idOf(bob)] });
    ask(ada, 'c_team_left_5');
  }
  // Equal to `heard` means one message of each kind, in this order: call, question, farewell.
  expect(calls).toEqual(heard);
});

test('whoever loses his connection keeps his place for a while', () => {
  vi.useFakeTimers({ toFake: ['Date'] });
  const world = new World();
  const tips: unknown[] = [];
  const hear = (name: string, { str }: { readonly str?: unknown }) => name === 's_tipmsg_with_str_2' && tips.push(str);
  const [ada, bob] = [testPlayer(world, hear), testPlayer()];
  ask(ada, 'c_team_create_1');
  ask(bob, 'c_team_apply_3', { id: [idOf(ada)] });
  // The player is taken off the client before he leaves, as when a connection breaks.
  const lose = (): void => {
    ada.client.player = null;
    ada.reach('leave');
  };
  lose();
  // `goneAt` holds the second at which a member was lost, and 0 for one who is there. The exact
  // comparison works because the clock stands still.
  expect(partyOf(bob.actor)!.members.map(({ goneAt }) => goneAt)).toEqual([serverSeconds(), 0]);
  ada.client.player = ada;
  ada.reach('enter');
  expect(partyOf(bob.actor)!.members.map(({ goneAt }) => goneAt)).toEqual([0, 0]);
  lose();
  // Setting the date sets off no timer. After these 600 seconds it is Bob's next request that
  // finds Ada's time is up, removes her and makes him leader.
  vi.setSystemTime(Date.now() + 600_000);
  ask(bob, 'c_team_update_hp_11');
  expect([idOf(ada), propertyOf(ada.actor, Prop.TeamId), leaderOf(bob)]).toEqual([0, 0, bob.actor]);
  ada.client.player = ada;
  // She enters twice but may be told once. The tip isn't there at once: the clock moves on ten
  // seconds, and a tick of the world follows before it is checked.
  for (let times = 0; times < 2; times++) ada.reach('enter');
  vi.setSystemTime(Date.now() + 10_000);
  world.tick();
  world.stop();
  expect(tips).toEqual([expect.stringContaining('你离开太久')]);
});

test('whose party was forgotten when the server started anew is told so, once', () => {
  let now = 0;
  const world = new World(() => now);
  const tips: unknown[] = [];
  const player = testPlayer(world, (name, { str }) => name === gameProto.s_tipmsg_with_str_2.name && tips.push(str));
  // The state after a restart: the actor still carries a party's id, but no such party was ever
  // founded here.
  player.hero.change({ [Prop.TeamId]: 7 });
  for (let times = 0; times < 2; times++) player.reach('enter');
  now = 10_000;
  world.tick();
  expect([propertyOf(player.actor, Prop.TeamId), tips]).toEqual([0, [expect.stringContaining('队伍已解散')]]);
});

test('players who fell a monster together share what it gives, and both may take what it drops', () => {
  const told = new Map<string, number[]>();
  const hear = (who: string) => (message: string, fields: Readonly<Record<string, unknown>>) => {
    if (message === gameProto.s_actor_map_data_change_2.name)
      told.get(who)?.push((fields.vals as Record<number, number>)[Prop.ACTOR_Exp] ?? 0);
  };
  const world = new World();
  const [ada, bob, eve] = ['ada', 'bob', 'eve'].map((name) => testPlayer(world, hear(name))) as [
    Player,
    Player,
    Player,
  ];
  const scene = world.scene(2)!;
  const [prey] = [...scene.bodies.values()].filter((body) => body instanceof Monster);
  // All three stand where the monster is, so distance can't be why Eve gets nothing.
  for (const player of [ada, bob, eve]) world.travel(player, scene, prey!.place(0));
  ask(ada, 'c_team_create_1');
  ask(bob, 'c_team_apply_3', { id: [idOf(ada)] });
  const before = [ada, bob, eve].map(({ actor }) => propertyOf(actor, Prop.ACTOR_Exp));
  // Ada alone deals the blow. Bob's equal share can therefore come from nothing but the party.
  prey!.suffer(1e9, ada.hero);
  const gained = [ada, bob, eve].map(({ actor }, i) => propertyOf(actor, Prop.ACTOR_Exp) - before[i]!);
  expect([gained[0]! > 0, gained[1], gained[2]]).toEqual([true, gained[0], 0]);

  // The drop belongs to Ada and carries her party's id. Bob may take it because his `TeamId` is
  // the same; Eve's is 0.
  const drop = new Drop({ type: Prop.Coin, id: 0, count: 1 }, ada.actor.id, { x: 0, y: 0 }, 0, idOf(ada));
  expect([bob, eve].map(({ actor }) => drop.isFor(actor.id, propertyOf(actor, Prop.TeamId)))).toEqual([true, false]);
});
