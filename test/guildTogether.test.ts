/*
 * Runs the guild windows against a socket that sends nothing: messages are noted by the name of
 * their class in `sent`, and tips by their text in `tips`. Answers of the server are played by
 * calling the receivers, or by changing the guild data and emitting the event that the windows
 * listen to. Both lists are emptied before each test, while the guild data and the player's
 * properties carry over from one test to the next.
 */
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { CFG_GuildTechCfg } from '../src/config/newCfg/guild/guildTech';
import { ViewId } from '../src/config/ViewConst';
import { GuildManager } from '../src/game/modules/guild/model/GuildManager';
import { receiveGuild } from '../src/game/modules/guild/model/receiveGuild';
import { GuildApplyView } from '../src/game/modules/guild/view/GuildApplyView';
import { GuildBargainView } from '../src/game/modules/guild/view/GuildBargainView';
import { segmentOf } from '../src/game/modules/guild/view/GuildBossFightCom';
import { GuildBossView } from '../src/game/modules/guild/view/GuildBossView';
import { GuildTechDetailView } from '../src/game/modules/guild/view/GuildTechDetailView';
import { TopNameSortType } from '../src/game/modules/guild/view/TopNameNode';
import { requests } from '../src/game/net/protocol/request';
import { boot, open, pass, tap, until } from './boot';

const { guildData } = GuildManager.instance;
const sent: string[] = [];
const tips: string[] = [];
const set = (property: Prop, value: number): unknown => App.acModel!.setPropValue(property, value);

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot();
  vi.spyOn(App.Socket, 'sendBinaryMessage').mockImplementation((message) => void sent.push(message.constructor.name));
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
  set(Prop.GuildId, 7);
});
beforeEach(() => {
  // Emptied in place, because the spies made in beforeAll go on pushing into these same arrays.
  sent.length = tips.length = 0;
});

test('guilds are asked for once, and without any the player is told to choose one', async () => {
  const { btnApply } = await open(ViewId.GUILD_APPLY_MAIN_VIEW, undefined, GuildApplyView);
  expect(sent.filter((name) => name === 'c_guild_list_1')).toHaveLength(1);
  tap(btnApply.node);
  expect(tips).toEqual(['请选择想要加入的公会']);
});

test('a list of guilds begins with its first one, and whoever applies stays with the guild that he has chosen', async () => {
  const common = { recruit: '', enter_type: 1, flag_icon: 1, flag_color: 1, enter_limit: 0, create_time: 0 };
  // Guild i has the id 100 + i and 45 - i members. So index 20 is guild 120, and sorting by
  // members with the largest first leaves the order as it is.
  const list = Array.from({ length: 40 }, (_, i) => ({
    ...{ ...common, id: 100 + i, name: `公会${i}`, level: 8, member: 45 - i, master_name: '', applied: false },
  }));
  const answers = receiveGuild() as Required<ReturnType<typeof receiveGuild>>;
  const view = await open(ViewId.GUILD_APPLY_MAIN_VIEW, undefined, GuildApplyView);
  const place = () => [view.selected?.guildId, view.list.scrollView!.offset.y];
  // Scrolls to the row first and waits, so that it has a node to tap, and returns where the list
  // then stands.
  const choose = async (index: number): Promise<number> => {
    view.list.ScrollToIndex(index, 0);
    await pass(0.1);
    tap(view.list.GetItemNode(index)!);
    return view.list.scrollView!.offset.y;
  };
  answers.s_guild_list_1({ list });
  await pass(0.3);
  expect(place()).toEqual([100, 0]);

  const y = await choose(20);
  // An offset above 500 shows that the list has really moved; at 0 it would prove nothing that the
  // place is kept later on.
  expect([y > 500, place()]).toEqual([true, [120, y]]);
  sent.length = 0;
  tap(view.btnApply.node);
  answers.s_apply_join_success_13({ id: [120] });
  requests.lose();
  await pass(0.3);
  expect([place(), view.list.GetSingleSelectedIndex()]).toEqual([[120, y], 20]);
  tap(view.btnApply.node);
  // The second tap on the same guild sends nothing more and only brings the tip that he has
  // applied already.
  expect([sent, tips]).toEqual([['c_join_apply_3'], ['已申请加入公会']]);

  // Reads the place at once after the change, so the list must have gone back to its beginning by
  // the time the call returns.
  const look = (change: () => void): unknown[] => {
    change();
    return place();
  };
  expect(look(() => App.EventManager.emitEvent(GameEvent.GUILD_TOP_NAME_SORT, TopNameSortType.MEMBER, true))).toEqual([
    100, 0,
  ]);
  await choose(30);
  view.searchBox.string = '公会3';
  expect(look(() => tap(view.btnSearch.node))).toEqual([103, 0]);
  // The search leaves guild 3 and guilds 30 to 39, so index 5 is guild 34 with the id 134. In the
  // full list it stands at index 34, and the list must move there for its row to have a node.
  await choose(5);
  // The answer shows all guilds again, and his among them.
  answers.s_apply_join_success_13({ id: [134] });
  await pass(0.1);
  expect([view.selected?.guildId, view.list.GetItemNode(34) !== null]).toEqual([134, true]);
  await choose(30);
  expect(look(() => answers.s_guild_list_1({ list }))).toEqual([100, 0]);
});

test('the gift: a cut, then the price, and nothing to pay once nothing is left', async () => {
  guildData.updateGiftBargain({ isInit: true, lastMoney: 600, list: [] });
  const view = await open(ViewId.GUILD_BARGAIN_VIEW, undefined, GuildBargainView);
  tap(view.actBtn.node);
  expect([view.actLab.string, sent]).toEqual(['砍价', ['c_guild_gift_oper_24']]);
  requests.lose();
  // The data is changed before the event goes out, since the window may read it as soon as it
  // hears of the change.
  const change = async (property: Prop, price: number): Promise<void> => {
    set(property, 1);
    guildData.bargainLastMoney = price;
    App.EventManager.emitEvent(GameEvent.GUILD_GIFT_BARGAIN_CHANGE, { lastMoney: price, isInit: false });
    await pass(0.1);
  };
  await change(Prop.guildBargainDo, 540);
  tap(view.actBtn.node);
  // Still 1, from the cut before: this tap has sent nothing yet.
  expect([view.actLab.string, view.speechLab.string, sent.length]).toEqual(['购买', '不能再少了！', 1]); // it asks first
  await until(() => App.ViewManager.hasView(ViewId.MsgBox));
  // Closed without an answer, so nothing is bought here.
  App.ViewManager.closeByUri(ViewId.MsgBox);
  // At a price of 0 the tap sends its message without a question first.
  await change(Prop.guildBargainDo, 0);
  tap(view.actBtn.node);
  expect(sent.length).toBe(2);
  await change(Prop.guildBargainBuy, 0);
  expect([view.actBtn.node.active, view.bought.active]).toEqual([false, true]);
});

test('without a challenge left all ways lead to buying one, and from there to the limit', async () => {
  const boss = { bossIdx: 1, awardIndex: 0, buycount: 3, count: 5, guildDamage: 0, maxDamage: 0 };
  guildData.bossInfo = boss;
  const view = await open(ViewId.GUILD_BOSS_VIEW, undefined, GuildBossView);
  // Forgets what opening the window has asked for, so that only the taps count.
  sent.length = 0;
  for (const maxDamage of [0, 10, 20_000]) {
    guildData.bossInfo = { ...boss, maxDamage };
    tap(view.sweepBtn.node);
    await pass(0.1);
  }
  for (const button of [view.fightBtn, view.addBtn]) tap(button.node);
  // Five taps give five tips. The sweeps with a damage of 0 and 10 each get a tip of their own;
  // the sweep with 20,000, the fight and the plus button all end at the limit. That makes three
  // different texts, and nothing is sent.
  expect(tips.slice(2)).toEqual(Array(3).fill('今日购买次数已达上限'));
  expect([new Set(tips).size, sent]).toEqual([3, []]);
});

test('boxes of a fight: each has a bar of its own, and the last one stays full', () => {
  // A box that is exactly full hands over to the next, so 20,000 is box 1 with 0. From 70,000 the
  // first two boxes take 20,000 and 40,000, which leaves 10,000 in box 2. From 9,000,000 the ten
  // boxes before the last take 3,500,000, and the rest gathers in box 10, whose size of 0 sets no
  // end.
  expect([0, 19_999, 20_000, 70_000, 9e6].map(segmentOf)).toEqual([
    { box: 0, damage: 0, size: 20_000 },
    { box: 0, damage: 19_999, size: 20_000 },
    { box: 1, damage: 0, size: 40_000 },
    { box: 2, damage: 10_000, size: 60_000 },
    { box: 10, damage: 5_500_000, size: 0 },
  ]);
});

test('a study shows what can be done for it', async () => {
  const item = CFG_GuildTechCfg.getTechAllSubIdByBigId(1).map(() => ({ lv: 0, progress: 0, time: 0 }));
  guildData.initGuildTechData({ isReq: 0, info: [{ item }] });
  const techData = CFG_GuildTechCfg.getTechLevelInfoByIdAndLv(1, 1, 1)!;
  const view = await open(ViewId.GUILD_TECH_DETAIL_VIEW, { techType: 1, techData }, GuildTechDetailView);
  // Just one of the four parts is to be active at a time, in the order invest, study, lock, full.
  const shown = () => [view.invest, view.study, view.lock, view.full].map(({ active }) => active);
  expect(shown()).toEqual([true, false, false, false]);
  const update = async (lv: number, time: number): Promise<boolean[]> => {
    guildData.updateGuildTechData({ id: 1, sub_id: 1, lv, progress: 0, time });
    App.EventManager.emitEvent(GameEvent.GUILD_TECH_INFO_CHANGE);
    await pass(0.1);
    return shown();
  };
  // An end that lies ahead of the server's time means that the study is running. Without one,
  // level 5 shows as full.
  expect(await update(1, App.TimeManager.serverTime + 60)).toEqual([false, true, false, false]);
  expect(await update(5, 0)).toEqual([false, false, false, true]);
});
