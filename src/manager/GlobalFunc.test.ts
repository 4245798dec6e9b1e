/*
 * Checks the helpers that decide whether a cost can be paid, ask the player, read rewards, open
 * item tips and pick ports. Managers are replaced by small stubs: `show` records the views opened,
 * `tips` the messages, and `owned` together with `hero` holds what the player has. These are
 * shared by all tests and reset before each one. Costs are first checked silently, then with a
 * kind of tip and a callback, which is what makes messages, boxes and payments happen.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../App';
import { AppConfig } from '../AppConfig';
import { testTables } from '../config/autoCFG/testTables';
import { CFG_PropId_Const as Prop } from '../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../config/ViewConst';
import { Node } from '../engine/node/Node';
import { windowSize } from '../engine/node/windowSize';
import { Logger } from '../framework/log/Logger';
import { GlobalFunc, TIPS_TYPE } from './GlobalFunc';
import type { UserController } from './Player';
import { Store } from './settings/Store';
import { TimeManager } from './TimeManager';
import { I18nManager } from './texts/I18nManager';
import type { ViewManager } from './views/ViewManager';

const { itPet } = gameProto.enum_def.ItemType;

// Names in the tips come from here: for items the name, for currencies the comment. Item 99 is
// left out, which the test of rewards relies on.
testTables({
  CFG_Item_Int: {
    1: { id: 1, name: '剑', type: 0 },
    5: { id: 5, name: '灯油', type: 1000 },
    6: { id: 6, name: '蓝晶', type: 1000 },
  },
  CFG_PropId: {
    [Prop.BindDomain]: { id: Prop.BindDomain, comment: '绑定蓝晶', item: 6 },
    [Prop.Doamin]: { id: Prop.Doamin, comment: '蓝晶', item: 6 },
    [Prop.Coin]: { id: Prop.Coin, comment: '金币', item: 0 },
    [Prop.HpWPercent]: { id: Prop.HpWPercent, comment: '生命', item: 6 },
  },
  CFG_Item_Tips: {},
});

Logger.setTags(0);

const show = vi.fn();
const tips = vi.fn();
const owned: Record<number, number> = {};
/**
 * Reads `owned` at each call, so a test can change a balance halfway through. Whatever isn't
 * listed counts as 0.
 */
const hero = { hp: 0, isAmmoFree: false, getPropValueAsNumber: (id: number) => owned[id] ?? 0 };

/** What the game above makes: plain records, and boxes that note what they ask. */
class Box {
  /**
   * Keeps what the code under test hands over, so that a test can read the cost and press OK by
   * calling callOkCallback itself.
   */
  recordKey = '';
  cost: readonly unknown[] = [];
  callOkCallback = (): void => {};
  showCost(...cost: readonly unknown[]): void {
    this.cost = cost;
  }
  setOKCallBack(callback: () => void): void {
    this.callOkCallback = callback;
  }
  setTodayShowCallBack(_callback: () => void, _target: unknown, recordKey: string): void {
    this.recordKey = recordKey;
  }
}

App.register({
  // The two parsers differ in the itemType they give, 1000 here and 0 for equipment. This shows
  // afterwards which of them was used.
  VoItemData: () => ({ parse: (id, type, count) => ({ id, type, count, itemType: 1000 }) as never }),
  EquipmentData: () => ({ parse: (id, type, count) => ({ id, type, count, itemType: 0 }) as never }),
  MsgBox: () => Box as never,
  I18nManager: () => I18nManager.getInstance(),
  TimeManager: () => TimeManager.getInstance(),
  ViewManager: () => ({ show, isOpened: () => false }) as unknown as ViewManager,
  MessageTipManager: () => ({ showTip: ({ text }) => tips(text) }),
  // Three bullets are loaded, and below there are two pieces of item 5. The table of costs counts
  // on both.
  EquipmentManager: () => ({ getWearEqDataByType: () => ({ bulletCount: 3 }) }) as never,
  UserController: () =>
    ({
      heroInfo: { getMainHero: () => ({ acModel: hero }) },
      bagInfo: { getItemNumById: (id: number) => (id === 5 ? 2 : 0) },
    }) as unknown as UserController,
});

beforeEach(() => {
  vi.clearAllMocks();
  // Assigned into the same object, because the hero's stub holds on to it. A new object would
  // never reach that stub.
  Object.assign(owned, { [Prop.Coin]: 10, [Prop.BindDomain]: 60, [Prop.Doamin]: 500, [Prop.CREATURE_MAXHP]: 200 });
  Object.assign(owned, { [Prop.Spark_Energy]: 1, [Prop.Spark_Energy - 1]: 4 });
  hero.hp = 100;
});

// The second part of a result is what is missing for items, currency and bullets: 3 - 2, 12 - 10
// and 4 - 3. Half of a maximum of 200 is 100, exactly the life that the hero has, and is refused
// all the same. The energy is enough because the 1 and the 4 of the neighbouring id are added up.
test.each([
  { what: 'items', cost: [Prop.Item, 5, 3], result: [false, 1], tip: '灯油不足' },
  { what: 'a currency', cost: [Prop.Coin, 0, 12], result: [false, 2], tip: '金币不足' },
  { what: 'half of the life', cost: [Prop.HpWPercent, 0, 5000], result: [false, 100], tip: '生命不足' },
  { what: 'bullets', cost: [Prop.Bullet, 0, 4], result: [false, 1], tip: '换弹中' },
  { what: 'energy of two kinds', cost: [Prop.Spark_Energy, 0, 5], result: [true, 0], tip: null },
])('checks $what and tells what is missing', ({ cost: [type = 0, id = 0, count = 0], result, tip }) => {
  const cost = { type, id, count };
  const pay = vi.fn();
  // The single coin can be paid, so the result is that of the second cost. Without a kind of tip
  // the check stays silent.
  expect(GlobalFunc.checkIsEnough([{ type: Prop.Coin, id: 0, count: 1 }, cost])).toEqual(result);
  expect(tips).not.toHaveBeenCalled();
  expect(GlobalFunc.checkIsEnough([cost], TIPS_TYPE.default, pay, {})).toEqual(result);
  expect(tips.mock.calls).toEqual(tip ? [[tip]] : []);
  // The callback runs only if everything can be paid.
  expect(pay).toHaveBeenCalledTimes(result[0] ? 1 : 0);
});

test('what is missing of a bound currency may be paid with the other one', () => {
  const cost = { type: Prop.BindDomain, id: 0, count: 100 };
  const pay = vi.fn();
  // 60 of 100 are there, so 40 are missing. Without a callback the box isn't offered.
  expect(GlobalFunc.isEnough(cost)).toEqual([false, 40]);
  expect(show).not.toHaveBeenCalled();

  expect(GlobalFunc.isEnough(cost, TIPS_TYPE.default, pay, {})).toEqual([false, 40]);
  expect(GlobalFunc.checkIsEnough([cost], TIPS_TYPE.matrial, pay, {})).toEqual([false, 40]);
  expect(show).toHaveBeenCalledTimes(2);
  // The box travels in the parameters of the opened view.
  const [view, { msgbox }] = show.mock.lastCall as [string, { msgbox: Box }];
  expect(view).toBe(ViewId.MsgBox2);
  // Only the missing 40 are asked of the other currency, not the whole 100.
  expect(msgbox.cost).toEqual([Prop.Doamin, 0, 40, '绑定蓝晶不足，是否确认使用', '进行补全']);
  msgbox.callOkCallback();
  expect(pay).toHaveBeenCalledOnce();
  // The balance is checked again when OK is pressed, since it may have changed while the box was
  // open. 39 don't cover 40: nothing is paid and a tip appears instead.
  owned[Prop.Doamin] = 39;
  msgbox.callOkCallback();
  expect(pay).toHaveBeenCalledOnce();
  expect(tips.mock.calls).toEqual([['蓝晶不足']]);
  GlobalFunc.isEnough(cost, TIPS_TYPE.matrial, pay, {}); // offered all the same
  expect([show.mock.calls.length, tips.mock.calls.length]).toEqual([3, 1]);
});

test('a question that was answered for today is not asked again', () => {
  const box = new Box();
  const answer = vi.fn();
  box.setOKCallBack(answer);
  box.recordKey = 'sweep';
  // The answer is stored per account, server and question, so one player's choice doesn't silence
  // the box for another.
  const key = `${AppConfig.openId}${AppConfig.serverID}sweep`;
  const now = TimeManager.getInstance().serverTimeMs;
  // The stored value is the time until which the answer holds. Neither 0 nor a moment in the past
  // suppresses the box.
  for (const until of [0, now - 1000]) {
    Store.setItem(key, until);
    GlobalFunc.showMsgBox(box as never);
  }
  expect([show.mock.calls.length, answer.mock.calls.length]).toEqual([2, 0]);
  // With a minute left, the callback runs at once and no view opens.
  Store.setItem(key, now + 60_000);
  GlobalFunc.showMsgBox(box as never);
  expect([show.mock.calls.length, answer.mock.calls.length]).toEqual([2, 1]);
});

test('reads rewards and joins equal ones', () => {
  const rewards = [
    { id: 5, type: Prop.Item, count: 2 },
    { id: 1, type: Prop.Item, count: 1 },
    { id: 99, type: Prop.Item, count: 1 },
    { id: 5, type: Prop.Item, count: 3 },
    { id: 0, type: Prop.Coin, count: 9 },
  ];
  const items = GlobalFunc.parseItems(rewards);
  // An unknown item leaves null in its place, so the results keep the positions of the rewards.
  // The nulls have to be filtered out before merging.
  expect(items[2]).toBeNull();
  // The two entries of item 5 become one of 2 + 3, at the place of the first. The itemType 0 of
  // item 1 shows that it went through the parser for equipment.
  expect(GlobalFunc.mergeSameItem(items.filter((item) => item !== null))).toMatchObject([
    { id: 5, count: 5 },
    { id: 1, itemType: 0 },
    { type: Prop.Coin, count: 9 },
  ]);
});

// The collection is recognised by its type, as its itemType is the same 1000 that plain items have
// here.
test.each([
  { item: { id: 1, type: Prop.Item, itemType: 0 }, view: ViewId.EQUIPMENT_TIP_VIEW },
  { item: { id: 8, type: Prop.Item, itemType: itPet }, view: ViewId.PET_ATTR_TIP_VIEW },
  { item: { id: 8, type: Prop.Collection, itemType: 1000 }, view: ViewId.COLLECTIONUP_TIP_VIEW },
])('each kind of item has its tip: $view', ({ item, view }) => {
  GlobalFunc.showItemTips({ ...item, count: 1 } as never, new Node(), { canUse: true });
  expect(show.mock.lastCall![0]).toBe(view);
  expect(show.mock.lastCall![1]).toMatchObject({ data: item });
});

test('spreads players over the ports', () => {
  // The port follows from the clock, so fifty successive milliseconds stand in for many players.
  // The upper bound is left out, as is the third argument: 5010 and 5003 never appear.
  const ports = Array.from({ length: 50 }, (_, i) => {
    vi.spyOn(Date, 'now').mockReturnValue(1e12 + i);
    return GlobalFunc.randomPort(5000, 5010, 5003);
  });
  // The real clock has to return, or later code would see a frozen time.
  vi.mocked(Date.now).mockRestore();
  expect([...new Set(ports)].sort()).toEqual([5000, 5001, 5002, 5004, 5005, 5006, 5007, 5008, 5009]);
  // A range of one port leaves no choice, and an upper bound below the first port falls back to
  // the first.
  expect([GlobalFunc.randomPort(5000, 5001), GlobalFunc.randomPort(5000, 0)]).toEqual([5000, 5000]);
});

test('finds notches on phones only', () => {
  App.register({ SdkManger: () => ({ getSdkBase: () => null }) as unknown as typeof App.SdkManger });
  // An inset of 88 at the left isn't enough by itself: without the native bridge this counts as a
  // browser.
  windowSize.fit(2400, 1080, { left: 88, right: 0, top: 0, bottom: 0 });
  expect(GlobalFunc.isNotchScreen()).toBe(false);
  vi.stubGlobal('nativeBridge', { system: 'android' });
  expect(GlobalFunc.isNotchScreen()).toBe(true);
  // The bridge is still there, but without insets there is no notch.
  windowSize.fit(2400, 1080);
  expect(GlobalFunc.isNotchScreen()).toBe(false);
  vi.unstubAllGlobals();
});
