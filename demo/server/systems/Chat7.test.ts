/*
 * Tests chat from the request to what each player hears, along with news, tester commands and the
 * talk of residents. Players made by newcomer collect the texts sent to them in heard, and the
 * expectations compare these lists. The players share one set of accounts, so words and news of
 * one test are still there in the next. Time in the residents' test is passed in by hand, so half
 * an hour runs at once.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { CAST } from '../../residents/cast';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { type Actor, shownName } from '../accounts/Accounts';
import { takeRumours, tellFind, tellKill } from '../hero/news';
import type { Player } from '../hero/Player';
import { tiesOf } from '../hero/relations';
import { ask, testPlayer } from '../testPlayer';
import { listenAndTalk } from '../town/chatter';
import { Talk } from '../town/Talk';
import type { Town } from '../town/Town';
import { say } from './Chat7';
import { obey } from './commands';

const { Channel_World, Channel_Team, Channel_Friend, Channel_System, Channel_Secret, Channel_Cross } =
  gameProto.enum_def.ChatMsgType;
const LAST_TASK = 59;

/**
 * Words heard live are kept as they are. Those from the list at login get "before: " in front, so
 * a test can tell the two apart.
 */
function newcomer(): { player: Player; heard: string[] } {
  const heard: string[] = [];
  const player = testPlayer(undefined, (name, fields) => {
    const { single, list = [] } = fields as { single?: { text: string }; list?: { text: string }[] };
    if (name === 's_send_chat_msg_5') heard.push(single!.text);
    if (name === 's_login_chat_list_7') heard.push(...list.map(({ text }) => `before: ${text}`));
  });
  return { player, heard };
}

/**
 * Goes one way only: one now counts other as a friend, not the reverse. For private words it is
 * the reader's side that matters.
 */
const befriend = (one: Actor, other: Actor): void =>
  void tiesOf(one).ties.set(other.id, { relation: gameProto.SocialRelation.SOCIAL_FRIEND, since: 0 });

test('everybody hears what is meant for him, and nobody else', () => {
  const [ada, ben, cleo] = [newcomer(), newcomer(), newcomer()];
  // Returns how many messages came back to the speaker, so 0 means a silent refusal. The pause of
  // the channel is cleared first, so that it can't be the reason.
  const write = (who: Player, channel: number, text: string, aid = 0): number => {
    who.actor.properties.delete(Prop.ChatCD_Over0 + channel);
    return ask(who, 'c_send_chat_msg_1', { channel, text, aid }).length;
  };
  expect(write(ada.player, Channel_World, '太早')).toBe(0); // the story hasn't come so far
  for (const { player } of [ada, ben, cleo]) obey(player, `@set ${Prop.QuestId} ${LAST_TASK}`);
  for (const { player } of [ada, ben]) player.actor.properties.set(Prop.TeamId, 5);
  // Cleo blocks Ada by this tie, which is why nothing Ada says reaches her below.
  tiesOf(cleo.player.actor).ties.set(ada.player.actor.id, {
    relation: gameProto.SocialRelation.SOCIAL_BLANK,
    since: 0,
  });

  // Refused, since Cleo doesn't count Ben as a friend yet. The same channel works for him once she
  // does.
  write(ben.player, Channel_Friend, '我们认识吗', cleo.player.actor.id);
  befriend(cleo.player.actor, ben.player.actor);

  // Those who are away are not even looked at: there may be thousands.
  const all = vi.spyOn(ada.player.server.accounts, 'actors', 'get');
  write(ada.player, Channel_World, '大家好');
  expect(all).not.toHaveBeenCalled();
  write(ben.player, Channel_World, '你好');
  write(ada.player, Channel_Team, '走');
  write(ben.player, Channel_Friend, '悄悄话', cleo.player.actor.id);
  write(ada.player, Channel_Friend, '听得见吗', cleo.player.actor.id);
  expect([ada.heard, ben.heard, cleo.heard]).toEqual([
    ['大家好', '你好', '走'],
    ['大家好', '你好', '走'],
    ['你好', '悄悄话'],
  ]);
  // Her connection may have been dead already.
  for (const moment of ['leave', 'enter'] as const) cleo.player.reach(moment);
  expect(cleo.heard.at(-1)).toBe('before: 悄悄话');
  expect(write(cleo.player, Channel_Team, '我也去')).toBe(1); // a tip: she has no team
  // Four refusals without a tip: two channels that are no place to speak, a text that is empty
  // once trimmed, and 200 letters where 160 are allowed.
  for (const [channel, text] of [
    [Channel_System, '我是系统'],
    [9, '？'],
    [Channel_World, ' \n '],
    [Channel_World, '长'.repeat(200)],
  ] as const)
    expect(write(cleo.player, channel, text)).toBe(0);
  expect(write(ada.player, Channel_World, '一')).toBeGreaterThan(0);
  // Asks directly instead of through write, so the pause begun by the message just before still
  // holds.
  expect(ask(ada.player, 'c_send_chat_msg_1', { channel: Channel_World, text: '太快' })).toEqual([]);
  // Somebody new gets only the world's words. Team words need the same team, and private ones are
  // not kept in the common list.
  expect(newcomer().heard).toEqual(['before: 大家好', 'before: 你好', 'before: 一']);
});

test('a fallen boss and a rare find are news for everybody, small things are not', () => {
  const news: string[] = [];
  const board: string[] = [];
  // Both listeners write to the same two arrays, so their order shows who got what: the first one
  // hears news live, the second gets a list on entering.
  const listen = () =>
    testPlayer(undefined, (name, { is_die, item_id, single, list }) => {
      if (name.includes('banner')) news.push(`${is_die ?? item_id}`);
      if (name === 's_tipmsg_with_id_1') board.push((single as gameProto.single_tips_id).params.join());
      if (name === 's_login_system_tips_8') board.push(`before: ${(list as object[]).length}`);
    });
  listen();
  const { actor } = newcomer().player;
  actor.name = '<b>';
  tellKill(actor, { id: 1, name: '呱呱大王' });
  const piece = (quality: number, now: number) =>
    tellFind(actor, { type: Prop.Item, id: 1210, count: 1, quality }, now);
  // The quality with the highest color in the table, so the test doesn't depend on its id.
  const best = rowsOf(tables, 'CFG_EquipQualityAttr').toSorted((a, b) => b.color - a.color)[0]!.id;
  piece(1, 0);
  piece(best, 0);
  piece(best, 1000);
  // Two entries from four events: the find of quality 1 is too small, and the second great find,
  // one second after the first, isn't announced again.
  expect(news).toEqual(['true', '1210']);
  expect(takeRumours(actor.account.accounts).at(-1)!.about).toBe('灯神头盔');
  listen(); // whoever comes later reads it on the board
  expect(board).toEqual([
    `${shownName(actor)},呱呱大王`,
    `${shownName(actor)},<gr>@@item,1210,${best},0</gr>`,
    'before: 2',
  ]);
});

test('commands need a server for testers', () => {
  const { player } = newcomer();
  const level = (): number => player.actor.properties.get(Prop.CREATURE_LEVEL)!;
  // The secret channel passes its text to obey on any server, so the refusal tested here has to
  // come from there.
  Object.assign(player.server, { isTest: false });
  expect(ask(player, 'c_send_chat_msg_1', { channel: Channel_Secret, text: '@set 7 50' })).toEqual([]);
  expect(level()).toBe(1);
  Object.assign(player.server, { isTest: true });
  ask(player, 'c_send_chat_msg_1', { channel: Channel_Secret, text: '@set 7 50' });
  expect(level()).toBe(50);
});

test('a question gets an answer from the town, a friend there answers alone, and nothing else changes its pace', () => {
  const { player, heard } = newcomer();
  const { actor } = player;
  // Clears what earlier tests left in the shared accounts, so that residents have nothing of it to
  // talk about.
  takeRumours(actor.account.accounts);
  heard.length = 0;
  obey(player, `@set ${Prop.QuestId} ${LAST_TASK}`);
  const residents = CAST.filter(({ town }) => town === 1).map((role) => ({ role, actor: testPlayer().actor }));
  // Acts that the town puts off land here and run only when the test calls them.
  const due: (() => void)[] = [];
  const talk = new Talk(() => 0.5);
  const channels: number[] = [];
  const speak = (...words: Parameters<typeof say>): void => {
    channels.push(words[1]);
    say(...words);
  };
  // Only the parts of a town that the chatter needs here, hence the cast. Luck is fixed at 0.5 to
  // make each run the same.
  const town = {
    ...{
      server: player.server,
      players: [player],
      there: residents,
      residents,
      talkOf: () => talk,
      crossTalk: new Talk(() => 0.5, false),
      luck: () => 0.5,
    },
    soon: (_at: number, act: () => void) => due.push(act),
  } as unknown as Town;
  let now = 0;
  // One step for each second. The clock goes on from call to call and never starts anew.
  const live = (seconds: number): void => {
    for (let i = 0; i < seconds; i++) listenAndTalk(town, (now += 1000), speak);
  };
  live(5);
  expect(heard).toEqual([]);
  ask(player, 'c_send_chat_msg_1', { channel: Channel_World, text: '你们是真人吗' });
  live(30);
  // His own question and a single answer, though many residents could have spoken.
  expect(heard).toHaveLength(2);
  expect(heard[1]).toMatch(/居民/);
  ask(player, 'c_send_chat_msg_1', { channel: Channel_Cross, text: '你们是真人吗' });
  live(30);
  expect(channels.slice(0, 2)).toEqual([Channel_World, Channel_Cross]); // where he has asked
  heard.splice(2);
  befriend(residents[0]!.actor, actor);
  ask(player, 'c_send_chat_msg_1', { channel: Channel_Friend, text: '在吗', aid: residents[0]!.actor.id });
  live(1);
  // The friend's answer is only planned so far. It is heard once the act runs, and his own private
  // words don't come back to him, so heard grows from 2 to 3.
  expect(due).toHaveLength(1);
  due[0]!();
  expect(heard).toHaveLength(3);
  live(1800);
  // Three lines were there before, so half an hour brings between 4 and 26 more: the town is
  // neither silent nor flooding the chat.
  expect(heard.length).toBeGreaterThan(6);
  expect(heard.length).toBeLessThan(30);
});
