/*
 * Feeds server messages to the guild's receiver and checks what comes out: member lists, red dots,
 * opened views and sent messages. The helper tell hands a message to Guild11 by its number, own
 * sets properties on the player's model, and the assertions read the manager, its guildData or the
 * two recording arrays. Spies stand in for the views, the socket and App.acModel. All tests share
 * one manager, so beforeEach empties it and sets the player up again.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { testTables } from '../../../config/autoCFG/testTables';
import { dynEvent, GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../config/ViewConst';
import { readMarkup } from '../../../engine/parts/readMarkup';
import { RedPointManager } from '../../../manager/redPoint/RedPointManager';
import { Store } from '../../../manager/settings/Store';
import { registerAll } from '../../../registerAll';
import { ActorPropertyModel } from '../../data/ActorPropertyModel';
import { Guild11 } from '../../net/protocol/Guild11';
import { guild as record } from './guild';
import { GuildManager } from './model/GuildManager';
import { readLevel, styled } from './model/joining';

const OWN = 7;
const level = (progress: number, unlock?: { id: number; value: number }) => ({
  ...{ id: 1, subId: 1, techType: 1, progress, consume: [], ...(unlock && { unlock: [unlock] }) },
});
// The numbers below are chosen for the assertions. Position 1 has no rights, donations 1 and 2
// cost nothing while 3 has a price, and big technology 2 needs two levels in big technology 1. Its
// row overrides id because the manager reads a big technology's number from the row of its first
// level.
testTables({
  CFG_GuildPos: Object.fromEntries([1, 2, 4, 5].map((id) => [id, { id, name: `${id}`, auth: id > 1 ? [1, 4] : [] }])),
  CFG_GuildLevel: { 1: { id: 1, member: 25 } },
  CFG_GuildDonate: Object.fromEntries([1, 2, 3].map((id) => [id, { id, times: 1, consume: id > 2 ? [{}] : [] }])),
  CFG_GuildTech: {
    1: { 1: { 1: level(10), 2: level(10) }, 2: { 1: level(10) } },
    2: { 1: { 1: { ...level(10, { id: 1, value: 2 }), id: 2 } } },
  },
  CFG_GuildBossBase: { count: 2 },
  CFG_GuildBossProgress: { 1: { id: 1, damage: 100 }, 2: { id: 2, damage: 500 } },
  CFG_GuildGiftBargain: { 1: { id: 1, lastNum: 9 }, 2: { id: 2, lastNum: 0 } },
});
registerAll();
const opened: string[] = [];
const sent: string[] = [];
vi.spyOn(App.ViewManager, 'show').mockImplementation((...[id]: unknown[]) => void opened.push(String(id)));
vi.spyOn(App.ViewManager, 'closeByUri').mockImplementation(() => {});
// Messages are kept as text, so a test can search them for a fragment.
vi.spyOn(App.Socket, 'sendBinaryMessage').mockImplementation((message) => void sent.push(JSON.stringify(message)));
const hero = new ActorPropertyModel();
vi.spyOn(App, 'acModel', 'get').mockReturnValue(hero);
const manager = GuildManager.instance;
/**
 * Taking this reference once is enough: resetData copies fresh values into the same object instead
 * of replacing it.
 */
const { guildData } = manager;
const guild = new Guild11();
const tell = (sub: number, message: object): void => guild.handleMessage(11, sub, message);
const own = (values: Readonly<Partial<Record<Prop, number>>>): void => {
  // Object.entries turns the numeric keys into strings, hence the Number.
  for (const [id, value] of Object.entries(values)) hero.setPropValue(Number(id), value);
};

beforeEach(() => {
  manager.resetData();
  Store.clear();
  own({ [Prop.ENTITY_ID]: OWN, [Prop.GuildId]: 3, [Prop.GuildPos]: 4, [Prop.guildDonateFlag]: 0 });
  // Emptied in place, since the spies keep pushing into these same arrays.
  opened.length = sent.length = 0;
});

test('members stand by presence and position; who loses the right to answer applicants forgets them', () => {
  const member = (aid: number, online: number, pos: number) => ({
    info: { aid },
    contrib: 0,
    online,
    scene_id: 1,
    pos,
  });
  // Online 0 means present, so 7 and 3 lead, the higher position first. Of those who left, 2 is
  // the latest (90); 5 and 1 tie at 50 and position 2 beats 1.
  tell(10, { info: [member(1, 50, 1), member(2, 90, 1), member(3, 0, 1), member(OWN, 0, 4), member(5, 50, 2)] });
  const order = () => guildData.memberList.map(({ playerId }) => playerId);
  expect(order()).toEqual([OWN, 3, 2, 5, 1]);
  // An empty full list changes nothing. Type 0 then removes 3, and type 1 puts 9 at the end
  // without sorting again. Neither is the player, so no view opens.
  tell(10, { info: [] });
  tell(6, { aid: 3, type: 0, info: null });
  tell(6, { aid: 9, type: 1, info: member(9, 0, 1) });
  expect([order(), opened]).toEqual([[OWN, 2, 5, 1, 9], []]);
  // He is already in the list, so it stays as it is, but a change that names the player opens the
  // entrance.
  tell(6, { aid: OWN, type: 1, info: member(OWN, 0, 4) });
  expect(opened).toEqual([ViewId.GUILD_ENTRANCE_VIEW]);

  tell(3, { info: [{ aid: 20 }, { aid: 21 }] });
  tell(4, { aid: 20 });
  // The model keeps position 4 throughout; only the message carries the new one. Position 2 still
  // has the right, so applicant 21 stays, while position 1 has none and the list is emptied.
  tell(8, { aid: OWN, pos: 2 });
  expect(manager.getMemberApplyRed()).toBe(true);
  tell(8, { aid: OWN, pos: 1 });
  expect(manager.getMemberApplyRed()).toBe(false);
});

test('a lost connection forgets the applicants, since the next login names them all', () => {
  tell(3, { info: [{ aid: 20 }, { aid: 21 }] });
  App.EventManager.emitEvent(GameEvent.RECONNECT_START);
  // Message 3 appends, so without the clearing the list would read 20, 21, 20.
  tell(3, { info: [{ aid: 20 }] });
  expect(guildData.memberApplyList.map(({ playerId }) => playerId)).toEqual([20]);
});

test('applicants call nobody who has left the guild', () => {
  const { instance: dots } = RedPointManager;
  dots.registerRedPoint(record.dots().find(({ id }) => id === 'GUILD_APPLY')!);
  tell(3, { info: [{ aid: 20 }] });
  expect(dots.isRedPointShow('GUILD_APPLY')).toBe(true);
  // Leaving resets the data but emits no event of its own, so the dot is worked out again only
  // when the change of GuildId is announced below. The property is set first because the dot's
  // condition reads it.
  tell(14, {});
  own({ [Prop.GuildId]: 0 });
  App.EventManager.emitEvent(dynEvent(GameEvent.ACMODEL_PROP, Prop.GuildId), hero.handler, '0', 3);
  expect(dots.isRedPointShow('GUILD_APPLY')).toBe(false);
  dots.destroy();
});

test('nothing that an officer writes ends a field of the card, or becomes more than a colour', () => {
  // The receiver compares the push with this id, not with the player's property, and the reset
  // left it at 0. The card for guild 4 is therefore dropped and one message goes out.
  guildData.guildId = 3;
  const call = { id: 3, name: 'a,b', enter_type: 1, enter_limit: 0, msg: '来</gr>,1' };
  tell(11, { ...call, id: 4 });
  tell(11, call);
  expect(sent.length).toBe(1);
  // Level and member count are 0 after the reset. The comma in the name becomes full-width, while
  // the one in the message may stay because that field is last.
  expect(sent[0]).toContain('<gr>@@guild,3,a，b,1,0,0,0,来＜/gr＞,1,</gr>');
  // Everything is escaped first and only plain style tags are restored, so the on tag remains text
  // and yields no link.
  const pieces = readMarkup(styled('</color><color=#ff0000>红</color><on click="x">@@showWin</on>'), 20);
  expect(pieces[0]).toMatchObject({ text: '红', color: 0xff0000 });
  expect(pieces.some(({ link }) => link)).toBe(false);
  // Surrounding spaces are accepted and an empty box means no limit, but a typed 0, a fraction or
  // a lone space is refused. Too large a number is cut to the highest one allowed.
  expect([' 12 ', '', '0', '1.5', ' ', '99999999999'].map(readLevel)).toEqual([12, 0, null, null, null, 2147483647]);
});

test('a technology opens by the levels of another, and is marked until it has been seen', () => {
  const item = { lv: 0, progress: 0, time: 0 };
  // Big technology 1 now has 1 + 0 levels, one short of the 2 that the second one asks for.
  tell(20, { isReq: 0, info: [{ item: [{ ...item, lv: 1 }, item] }, { item: [item] }] });
  expect([manager.isBigTechOpen(2), manager.isTechOpen(1, 1), manager.getTechTypeWithByNew()]).toEqual([
    false,
    true,
    [0, 0],
  ]);
  tell(21, { id: 1, sub_id: 2, ...item, lv: 1 });
  // There is no small technology 9, so its 5 levels are not added and the sum stays 1 + 1 = 2.
  tell(21, { id: 1, sub_id: 9, ...item, lv: 5 });
  expect([manager.getTechBigAllLv(1), manager.isBigTechOpen(2)]).toEqual([2, true]);
  // Tab 1, and place 1 counted from 0, which is big technology 2. Message 21 stored its mark.
  expect(manager.getTechTypeWithByNew()).toEqual([1, 1]);
  own({ [Prop.GuildId]: 0 });
  expect(manager.isTechOpen(1, 1)).toBe(false);
});

test('dots call for what is free: donations, fights, boxes, cuts', () => {
  const dots = () => [
    manager.getAllDonateRed(),
    manager.getGuildBossFightRed(),
    manager.getAllBoxRed(),
    manager.getGuildBargainRed(),
  ];
  const boss = { bossIdx: 1, awardIndex: 0, buycount: 0, count: 1, guildDamage: 99, maxDamage: 0 };
  tell(15, boss);
  tell(22, { lastMoney: 9, isInit: true, list: [{ aid: 1, name: '', money: 1, time: 0 }] });
  // One fight of two is used, the guild's damage of 99 is one short of the first box, and one cut
  // has been made.
  expect(dots()).toEqual([true, true, false, true]);
  // One byte for each way of donating: 0x101 is one donation in way 1 and one in way 2, which uses
  // up both free ones.
  own({ [Prop.guildDonateFlag]: 0x101 });
  tell(15, { ...boss, count: 2 });
  // Must follow message 15, which replaces the boss info and would set the damage back to 99.
  tell(19, { guilddamage: 100 });
  // Without isInit the cut is added to the earlier one, and two cuts reach the limit.
  tell(22, { lastMoney: 8, isInit: false, list: [{ aid: 2, name: '', money: 1, time: 0 }] });
  expect(dots()).toEqual([false, false, true, false]);
  GuildManager.buyAndEnterFight = true;
  sent.length = 0;
  // The count rises from 0 to 1 while the flag is set, so the fight is entered and the flag falls.
  // The next rise finds it down and sends nothing.
  tell(15, { ...boss, buycount: 1 });
  tell(15, { ...boss, buycount: 2 });
  expect(sent.length).toBe(1);
  own({ [Prop.GuildId]: 0 });
  expect(dots()).toEqual([false, false, false, false]);
});
