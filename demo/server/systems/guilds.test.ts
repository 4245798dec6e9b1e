/*
 * Tests who belongs to a guild and who may do what in it, from founding and joining to ranks,
 * names, recruiting and donations. The tests share one world, in which guildOf sets up a new guild
 * for those that need one. Requests go through ask, which returns the names of the messages sent
 * back; functions called directly return an empty string when they succeed. The last test needs no
 * world: it works on Accounts over a store in memory and compares the saved state with the live
 * one after every step.
 */
import { beforeEach, expect, test } from 'vitest';
import { type ClientMessages, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { quests } from '../../tables/adventure/story';
import { Accounts, type Actor } from '../accounts/Accounts';
import type { Store } from '../accounts/Store';
import { propertyOf } from '../hero/body';
import { donate } from '../hero/donations';
import { pay } from '../hero/goods';
import { answer, apply, appoint, expel, handOver, leave } from '../hero/guildMembers';
import { guildsIn, LEADER, leaderOf, memberOf, membersOf, placeOf, roomOf } from '../hero/guilds';
import type { Player } from '../hero/Player';
import { change } from '../hero/presence';
import { ask, testPlayer } from '../testPlayer';
import { World } from '../world/World';
import { found, rename } from './Guild11';
import { jump } from './Task8';

const SETTINGS = { recruit: '灯亮着', icon: 1, colour: 1, enterType: 1, levelLimit: 0 };
const world = new World();
const names = '甲乙丙丁戊己庚辛壬癸';
/**
 * There are ten characters for ten guilds; an index past the end would put the word undefined into
 * the name.
 */
let founded = 0;

function hero(hear?: Parameters<typeof testPlayer>[1]): Player {
  const player = testPlayer(world, hear);
  change(player.actor, { [Prop.CREATURE_LEVEL]: 30, [Prop.BindDomain]: 1000, [Prop.Coin]: 1e6, [Prop.Doamin]: 100 });
  return player;
}
/** A guild with its leader and so many members. */
function guildOf(members: number, settings: Partial<typeof SETTINGS> = {}) {
  const leader = hero();
  expect(found(leader.actor, `灯火${names[founded++]}`, { ...SETTINGS, ...settings })).toBe('');
  const guild = memberOf(leader.actor)!;
  const others = Array.from({ length: members }, () => hero());
  for (const { actor } of others) {
    // With enterType 2 nobody gets in without an answer, so the others stay outside and the test
    // has to let them apply.
    if (settings.enterType === 2) continue;
    ask(actor.account.client!.player!, 'c_join_apply_3', { gid: [guild.id] });
  }
  return { guild, leader, others };
}
const posOf = ({ actor }: Player): number => placeOf(actor).pos;

beforeEach(() => world.stop());

test('whoever may not do something does nothing, whatever he sends, also in the moment in which he loses the right', () => {
  const { guild, leader, others } = guildOf(4);
  const [vice, captain, member, peer] = others as [Player, Player, Player, Player];
  // Together with the next line this fills both places of rank 4, so that the leader's later try
  // to give it to a third member has to fail.
  ask(leader, 'c_set_guild_pos_6', { aid: vice.actor.id, pos: 4 });
  ask(leader, 'c_set_guild_pos_6', { aid: peer.actor.id, pos: 4 });
  ask(vice, 'c_set_guild_pos_6', { aid: captain.actor.id, pos: 2 });
  const stranger = hero();
  // Taken after the appointments. It holds the guild and each member's place as text, so that a
  // single comparison notices whatever a refused request has changed.
  const before = JSON.stringify([guild, membersOf(guild).map(placeOf)]);
  const idOf = ({ actor }: Player) => ({ aid: actor.id });
  const info = { recruit: 'x', flag_icon: 1, flag_color: 1, enter_type: 1, lv_limit: 0 };
  // Each entry is who asks, for what, and with which fields. A plain member and a stranger try the
  // same seven things; after them come those who have a rank and go beyond it. The vice may touch
  // neither the leader nor his peer of rank 4, nor raise himself, and even the leader can't give
  // out rank 5 or 0.
  const tries: readonly (readonly [Player, keyof ClientMessages, object])[] = [
    ...[member, stranger].flatMap((who) => [
      [who, 'c_guild_remove_member_9', idOf(captain)] as const,
      [who, 'c_set_guild_pos_6', { ...idOf(captain), pos: 1 }] as const,
      [who, 'c_update_guild_setting_5', { info }] as const,
      [who, 'c_update_guild_memo_7', { memo: 'x' }] as const,
      [who, 'c_guild_change_name_11', { name: '别家' }] as const,
      [who, 'c_guild_recruit_12', { msg: 'x' }] as const,
      [who, 'c_join_apply_result_4', { ...idOf(stranger), result: true }] as const,
    ]),
    [captain, 'c_update_guild_memo_7', { memo: 'x' }],
    [vice, 'c_guild_change_leader_13', idOf(vice)],
    [vice, 'c_guild_change_leader_13', idOf(member)],
    [vice, 'c_guild_remove_member_9', idOf(leader)],
    [vice, 'c_guild_remove_member_9', idOf(peer)],
    [vice, 'c_set_guild_pos_6', { ...idOf(member), pos: 4 }],
    [vice, 'c_set_guild_pos_6', { ...idOf(vice), pos: 5 }],
    [leader, 'c_set_guild_pos_6', { ...idOf(member), pos: 5 }],
    [leader, 'c_set_guild_pos_6', { ...idOf(member), pos: 0 }],
    [leader, 'c_set_guild_pos_6', { ...idOf(member), pos: 4 }], // two hold it already
    [leader, 'c_guild_change_name_11', { name: 'a,b' }],
    [leader, 'c_update_guild_setting_5', { info: { ...info, flag_icon: 12 } }], // from a higher level on
    [leader, 'c_guild_donate_14', { type: 1 }], // without the advertisement
  ];
  for (const [who, name, fields] of tries) ask(who, name, fields);
  expect(JSON.stringify([guild, membersOf(guild).map(placeOf)])).toBe(before);

  // The rank is gone before the next request arrives, so the right has to be looked up for every
  // request and not kept from an earlier one.
  ask(leader, 'c_set_guild_pos_6', { aid: vice.actor.id, pos: 1 });
  ask(vice, 'c_guild_remove_member_9', { aid: member.actor.id });
  expect(memberOf(member.actor)).toBe(guild);
});

test('one of two gets the last place, the other a clear word', () => {
  const { guild, leader } = guildOf(0, { enterType: 2 });
  const words: unknown[] = [];
  // The leader already holds one of the places, so these applicants are one too many: with room
  // for 20, 19 would get in and one would stay outside.
  const applicants = Array.from({ length: roomOf(guild) }, () => hero());
  // The same guild twice and numbers that belong to no guild must neither spoil the application
  // nor let it count double.
  for (const one of applicants) ask(one, 'c_join_apply_3', { gid: [guild.id, guild.id, 0, -1] });
  const last = hero((name, { str }) => name === 's_tipmsg_with_str_2' && words.push(str));
  // All have applied before the first answer, so the last one is accepted by the leader when the
  // guild is already full. The room has to be checked again at the answer, not just at the
  // application.
  for (const { actor } of applicants) ask(leader, 'c_join_apply_result_4', { aid: actor.id, result: true });
  expect(membersOf(guild).length).toBe(roomOf(guild));
  expect(applicants.filter(({ actor }) => !memberOf(actor)).length).toBe(1);
  ask(last, 'c_join_apply_3', { gid: [guild.id] });
  expect(words).toEqual(['公会已满员']);
});

test('who comes and goes is told, and a guild outlives its leader, but not its last member', () => {
  const { guild, leader, others } = guildOf(2);
  const [first, second] = others as [Player, Player];
  // Rank 3 makes the second the heir, although the first joined before him.
  ask(leader, 'c_set_guild_pos_6', { aid: second.actor.id, pos: 3 });
  const told = ask(leader, 'c_guild_member_left_10');
  expect(told).toContain('s_leave_guild_14');
  expect(told).not.toContain('s_guild_member_change_6'); // it would open his guild again
  expect([leaderOf(guild), posOf(second), posOf(leader)]).toEqual([second.actor, LEADER, 0]);
  expect(propertyOf(leader.actor, Prop.GuildId)).toBe(0);
  ask(leader, 'c_join_apply_3', { gid: [guild.id] });
  expect(memberOf(leader.actor)).toBe(null); // he has just left

  // Deleting a hero has to take him out of his guild as well and pass the lead on, or the guild
  // would be left with a leader who doesn't exist.
  second.server.accounts.deleteActor(second.actor);
  expect([leaderOf(guild), membersOf(guild).length]).toEqual([first.actor, 1]);
  ask(first, 'c_guild_member_left_10');
  expect(guildsIn(first.server.accounts)).not.toContain(guild);
});

test('every guild has a name of its own that can be read', () => {
  const { guild, leader } = guildOf(0);
  const outcomesOf = (...tried: readonly string[]): readonly string[] =>
    tried.map((name) => rename(leader.actor, name));
  // The first three contain Hangul filler characters, which show as a blank or as nothing at all.
  const unreadable = outcomesOf('\u3164', '灯\u115F火', '灯\uFFA0火', 'a,b');
  // These would pass for the staff. The last one is a Latin G and the Cyrillic letter that looks
  // like M, so it reads as GM.
  const official = outcomesOf('官方公会', '灯火管理员', 'G\u041C');
  expect(new Set([...unreadable, ...official])).toEqual(new Set(['这个名字不能用']));
  const taken = '这个名字已经有人用了';
  // The order matters: the name with the full-width A is accepted first, and then the plain A and
  // the Cyrillic one count as the same name. The guild's own name is compared too, since the same
  // leader tries them all. It is kept as it was typed.
  expect(outcomesOf('夜灯Ａ', '夜灯A', '夜灯\u0410')).toEqual(['', taken, taken]);
  expect(guild.name).toBe('夜灯Ａ');
});

test('whoever meets a member sees who he is and where he belongs, or he would take him for an enemy', () => {
  const { guild, leader } = guildOf(0);
  const vals = { [Prop.ENTITY_ID]: leader.actor.id, [Prop.GuildId]: guild.id };
  expect(leader.hero.appear({ x: 0, y: 0 })).toMatchObject({ fields: { vals } });
});

test('a guild that looks for members waits only if its card can be posted', () => {
  const { leader } = guildOf(0);
  const { Channel_World: channel } = gameProto.enum_def.ChatMsgType;
  jump(leader, quests.length);
  // His own message starts the pause of the world channel, so the card can't be posted. The
  // refused request must not start the pause for recruiting, which stays at 0.
  ask(leader, 'c_send_chat_msg_1', { channel, text: '晚上好' });
  expect(ask(leader, 'c_guild_recruit_12', { msg: '来' })).not.toContain('s_update_recruit_msg_11');
  expect(propertyOf(leader.actor, Prop.GuildRecuritCD)).toBe(0);
  // Ends the channel's pause by hand. The pauses are properties in a row, so the channel's number
  // is added to ChatCD_Over0.
  change(leader.actor, { [Prop.ChatCD_Over0 + channel]: 0 });
  expect(ask(leader, 'c_guild_recruit_12', { msg: '来' })).toContain('s_update_recruit_msg_11');
});

test('donations cost, count by the day and let the guild grow', () => {
  const { guild, leader } = guildOf(0);
  const coins = (): number => propertyOf(leader.actor, Prop.Coin);
  const before = coins();
  // Of five donations three count, each for 1000 coins, 20 experience and 20 contribution.
  ask(leader, 'c_guild_donate_14', { type: 2 }, 5);
  expect([before - coins(), guild.exp, placeOf(leader.actor).contrib]).toEqual([3000, 60, 60]);
  // The day's count for type 2 lies in the second byte of the flag: 3 * 256 = 768.
  expect(propertyOf(leader.actor, Prop.guildDonateFlag)).toBe(3 * 256);
  // From 999 a single donation reaches level 2, and what goes beyond it is carried over: 99
  // remain, not 0.
  guild.exp = 999;
  ask(leader, 'c_guild_donate_14', { type: 3 });
  expect([guild.level, guild.exp]).toEqual([2, 99]);
  // Makes his donations look like yesterday's, so that the next hour clears the count without
  // moving the clock.
  placeOf(leader.actor).day--;
  leader.reach('hour');
  expect(propertyOf(leader.actor, Prop.guildDonateFlag)).toBe(0);
});

test('wherever the server is killed, the next one finds every guild whole', () => {
  const disk = new Map<number, unknown>();
  // Takes the place of the disk. Without structuredClone the map would hold the same objects as
  // the live accounts, and a save that was forgotten would go unnoticed.
  const store = {
    read: () => [...disk.values()],
    save: (id: number, saved: unknown) => disk.set(id, structuredClone(saved)),
  };
  const accounts = new Accounts(store as unknown as Store);
  const [ada, bob, cleo] = ['ada', 'bob', 'cleo'].map((name) => {
    const actor = accounts.createActor(accounts.login(name)!, 1, { name, sex: 1, job: 1, icon: 1 });
    change(actor, { [Prop.CREATURE_LEVEL]: 30, [Prop.BindDomain]: 1000, [Prop.Coin]: 1e6 });
    // Every hero starts from saved numbers, so a difference found later comes from one of the
    // acts.
    accounts.save(actor.account);
    return actor;
  }) as [Actor, Actor, Actor];
  const rollOf = (known: Accounts) =>
    guildsIn(known).map((guild) => [guild, membersOf(guild).map(placeOf), leaderOf(guild).id]);
  const all = (known: Accounts) => [rollOf(known), known.actors.map(({ id, properties }) => [id, properties])];
  // A function, because there is no guild until the first act has run.
  const id = () => memberOf(ada)!.id;
  // The acts build on each other, so their order is fixed. Bob may rename the guild because he was
  // given rank 4, and Cleo may expel him because she leads by then. When she leaves, Ada is the
  // only one left, and the guild ends with her.
  const acts: readonly (() => unknown)[] = [
    () => found(ada, '夜行小队', { ...SETTINGS, enterType: 2 }),
    () => apply(bob, [id()]),
    () => apply(cleo, [id()]),
    () => answer(ada, bob.id, true),
    () => answer(ada, cleo.id, true),
    () => appoint(ada, bob.id, 4),
    () => donate(cleo, 2, ({ consume }) => pay(cleo, consume)),
    () => rename(bob, '糖醋里脊'),
    () => handOver(ada, cleo.id),
    () => expel(cleo, bob.id),
    () => leave(cleo),
    () => leave(ada),
  ];
  // After each act a second Accounts is built from the saved state, as a new server would do it,
  // and has to equal the live one. String(act) names the step that fails.
  for (const act of acts) {
    expect(act()).toBe('');
    expect(all(new Accounts(store as unknown as Store)), String(act)).toEqual(all(accounts));
  }
  expect(guildsIn(accounts)).toEqual([]);
});
