/*
 * Feeds server messages through a real Bag10 into a real BagInfo and BagManager, then checks the
 * slots, totals, events, requests and tips that come of it. What surrounds them is faked: small
 * tables, a hero, his settings, a socket and tips that only write into arrays. The features are
 * joined once, so the bags, the manager and the arrays are shared by all tests, and the hook
 * before each test empties what the last one left. Small helpers build keys, items and messages,
 * so that a test reads as a row of pushes followed by what the player would find.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { Logger } from '../../../../framework/log/Logger';
import { EventManager } from '../../../../manager/event/EventManager';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { Store } from '../../../../manager/settings/Store';
import { I18nManager } from '../../../../manager/texts/I18nManager';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { join } from '../../../Feature';
import { Bag10 } from '../../../net/protocol/Bag10';
import { equipment } from '../../equipment/equipment';
import { EquipmentData } from '../../equipment/model/EquipmentData';
import { EquipmentManager } from '../../equipment/model/EquipmentManager';
import { bag } from '../bag';
import { BagInfo } from './BagInfo';
import { BagManager } from './BagManager';
import type { VoItemData } from './VoItemData';

const Bag = gameProto.enum_def.BagType;
const { UserItem, Series } = gameProto.proto_common;

const [SWORD, HELMET, RELIC, HERB, POTION, GEM] = [1, 2, 10, 50, 51, 70];
/**
 * What one piece gives when recycled. A row without `rec` can't be recycled at all, which keeps
 * swords, potions and gems out of it.
 */
const HERB_GOLD = [{ type: Prop.Coin, id: 0, count: 5 }];
const row = (id: number, type: number, more: object = {}) => ({
  id,
  type,
  icon: '',
  showColor: 3,
  attsType: 0,
  ...more,
});
/**
 * Keyed by id, as the tables are looked up; of two rows with the same id the later would win.
 */
const byId = (...rows: readonly { readonly id: number }[]) => Object.fromEntries(rows.map((one) => [one.id, one]));

// The numbers below carry the expectations: each of the four bags has 4 slots, herbs and potions
// stack up to 10, and potions outrank the rest by colour 5 against 3. The size of a bag grows by
// the hero's property `Prop.Bag1Add + bag`.
testTables({
  CFG_Item_Int: byId(
    row(SWORD, 0),
    row(HELMET, 1, { rec: HERB_GOLD, conds: [{ type: 0, value: 20 }] }),
    row(RELIC, 10, { rec: HERB_GOLD }),
    row(HERB, 1000, { dup: 10, rec: HERB_GOLD }),
    row(POTION, 1000, { dup: 10, showColor: 5 }),
    row(GEM, 1015),
  ),
  CFG_PropId: byId({ id: Prop.Coin, item: 0 } as { id: number }),
  CFG_Bag: byId(
    ...[Bag.enBag_Weapon, Bag.enBag_Defence, Bag.enBag_Relic, Bag.enBag_Other].map((bag) => ({
      id: bag + 1,
      default: 4,
      cnt_prop: Prop.Bag1Add + bag,
    })),
  ),
  CFG_EquipQualityAttr: byId(...[1, 2, 3, 4, 5].map((id) => ({ id, color: id }))),
  CFG_EquipRecycle: { 1: {} },
  CFG_Function: byId({ id: FuncId.BagRecycle }, { id: FuncId.Bag }),
});
Logger.enable = false;

/**
 * Read anew at each question, so a test can enlarge a bag midway. Nothing empties it between
 * tests: a value set in one holds for those after it.
 */
const properties: Record<number, number> = {};
const hero = { roleId: 7, lv: 30, getPropValueAsNumber: (id: number) => properties[id] ?? 0 };
/**
 * With these, pieces up to quality 4 may go. A level choice of 0 sets no limit, so the helmet's
 * level of 20 doesn't hold it back.
 */
const settings = {
  bagRecyAutoRecycle: true,
  bagRecyLevelChoice: 0,
  bagRecyQualityChoice: 4,
  bagRecyRetainHighScore: false,
  bagRecyRetainSuitRelic: false,
  // Every suit of defence counts as one to keep, so a helmet goes by itself only if it has no
  // suit.
  getBagRecyDefenceSuit: () => true,
};
const bags = new BagInfo();
const sent: unknown[] = [];
const tips: string[] = [];
const heard: unknown[][] = [];
App.register({
  // Hands out the same objects at each call, so a setting changed in the middle of a test counts
  // from the next question on.
  UserController: () =>
    ({ bagInfo: bags, userInfo: settings, heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as never,
  EventManager: () => EventManager.getInstance(),
  I18nManager: () => I18nManager.getInstance(),
  Socket: () => ({ sendBinaryMessage: (message: unknown) => sent.push(message) }) as never,
  MessageTipManager: () => ({ showTip: ({ text }) => tips.push(text) }),
});
// Puts the receivers of the bag messages in place. Without them, the pushes below would change
// nothing.
join([bag, equipment]);
PrivilegeMgr.instance.getPrivilegeParamsByType = () => true;
// ITEM_CHANGE is left out on purpose of the record: it follows each of these, and would hide the
// telling event from `heard.at(-1)`.
for (const event of [GameEvent.ITEM_INIT, GameEvent.ITEM_ADD, GameEvent.ITEM_UPDATE, GameEvent.ITEM_DEL] as const)
  EventManager.getInstance().on(event, (...values: unknown[]) => heard.push([event, ...values]));

let server = new Bag10();
const manager = BagManager.instance;

/** Keys go up to the greatest number of 32 bits. */
const series = (number: number) => new Series({ time: 4_294_967_295, series: number, server: 4_000_000_001 });
/**
 * The text that the bags use as key for `series(number)`: time, number and server. Both helpers
 * must be changed together.
 */
const key = (number: number): string => `4294967295|${number}|4000000001`;
const item = (number: number, id: number, count = 1, more: object = {}) =>
  new UserItem({ series: series(number), id, count, ...more });
/**
 * Takes a ready message instead of bytes. The command is the number at the end of the message's
 * name, such as 2 for `s_bag_add_new_item_2`.
 */
const push = (command: number, message: object): void => server.handleMessage(10, command, message);
const page = (type: number, cur_page: number, all_page: number, ...list: InstanceType<typeof UserItem>[]): void =>
  push(1, new gameProto.s_push_bag_item_1({ type, cur_page, all_page, list }));
const add = (type: number, one: InstanceType<typeof UserItem>): void =>
  push(2, new gameProto.s_bag_add_new_item_2({ type, item: one }));
const change = (type: number, number: number, cnt: number): void =>
  push(3, new gameProto.s_bag_item_num_change_3({ type, series: series(number), cnt }));
/**
 * The numbers of the items in the order of their slots, taken from the middle of each key; null
 * stands for an empty slot.
 */
const slots = (bag: number): (number | null)[] =>
  bags
    .getStore(bag)
    .getItemList()
    .map((one) => one && Number(one.series.split('|')[1]));

beforeEach(() => {
  bags.destroy();
  server = new Bag10();
  // Emptied in place, because the fakes and listeners above write into these very arrays.
  for (const list of [sent, tips, heard]) list.length = 0;
  // The marks of new items outlive the bags, as they are kept in the store under the role's id,
  // here 7.
  for (const bag of [0, 1, 2, 3]) Store.setItem(`equipment_new_redpoint_7_${bag}`, {});
});

test('the pages of a bag come in any order, and fill it once', () => {
  page(Bag.enBag_Other, 2, 3, item(3, HERB), item(4, POTION));
  page(Bag.enBag_Depot, 1, 1, item(9, HERB));
  page(Bag.enBag_Other, 3, 3, item(5, HERB));
  // Two of three pages fill nothing yet. The one event belongs to the depot, whose single page was
  // complete at once.
  expect([bags.getBagCount(Bag.enBag_Other), heard.length]).toEqual([0, 1]);
  page(Bag.enBag_Other, 1, 3, item(1, HERB), item(2, POTION));
  // By quality and row; equal ones keep the order of the pages.
  expect(slots(Bag.enBag_Other)).toEqual([2, 4, 1, 3, 5]);
  expect(heard).toEqual([['ITEM_INIT'], ['ITEM_INIT']]);

  // Without the first page, the bag stays as it was, and the next list starts anew.
  page(Bag.enBag_Other, 2, 2);
  // The receiver counts pages, so number 3 completes the announced two. It then finds no number 1
  // and drops them.
  page(Bag.enBag_Other, 3, 2);
  page(Bag.enBag_Other, 1, 1, item(6, HERB));
  expect(slots(Bag.enBag_Other)).toEqual([6]);

  // The connection was lost between two pages.
  page(Bag.enBag_Other, 1, 2, item(7, HERB));
  // Forgets the half list. Otherwise the next page would replace page 1 of the old one, which
  // would go on waiting for its second, and the bag would still show item 6.
  EventManager.getInstance().emit(GameEvent.CREATE_ROLE_SUCCESS);
  page(Bag.enBag_Other, 1, 1, item(8, HERB));
  expect(slots(Bag.enBag_Other)).toEqual([8]);
});

test('items come, change and go, and the totals with them', () => {
  for (const number of [1, 2, 3]) add(Bag.enBag_Other, item(number, HERB, 10));
  // Leaves a hole in the middle, which the potion then fills instead of going to the end.
  push(4, new gameProto.s_bag_delete_item_4({ type: Bag.enBag_Other, series: series(2) }));
  add(Bag.enBag_Other, item(4, POTION, 3));
  expect(slots(Bag.enBag_Other)).toEqual([1, 4, 3]);
  change(Bag.enBag_Other, 1, 4);
  // The last value is the growth: from 10 to 4 makes -6.
  expect(heard.at(-1)).toEqual(['ITEM_UPDATE', bags.getItem(key(1)), 4, -6]);
  change(Bag.enBag_Other, 3, 0); // a message without a count
  expect(bags.getItemNumById(HERB)).toBe(14);

  // The same key again takes the place of the former item.
  add(Bag.enBag_Other, item(1, HERB, 7));
  expect([slots(Bag.enBag_Other), bags.getBagCount(Bag.enBag_Other), bags.getItemNumById(HERB)]).toEqual([
    [1, 4, 3],
    3,
    17,
  ]);
  // A count below zero takes the item out and leaves its slot empty, while a key that isn't in the
  // bag changes nothing. Only the 10 herbs of item 3 remain.
  change(Bag.enBag_Other, 1, -1);
  change(Bag.enBag_Other, 99, 5);
  expect([slots(Bag.enBag_Other), bags.getItemNumById(HERB)]).toEqual([[null, 4, 3], 10]);
  // Sorting also closes the holes.
  bags.sortThing(Bag.enBag_Other);
  expect(slots(Bag.enBag_Other)).toEqual([4, 3]);
});

test('each kind of bag has its own ways', () => {
  for (const number of [1, 2, 3]) add(Bag.enBag_Depot, item(number, HERB));
  // Unlike the other bag, the depot closes the gap at once.
  bags.removeThing(Bag.enBag_Depot, key(2));
  expect(slots(Bag.enBag_Depot)).toEqual([1, 3]);
  add(Bag.enBag_Depot, item(4, SWORD));
  expect(bags.getThing(Bag.enBag_Depot, key(4))).toBeInstanceOf(EquipmentData);
  // What lies in the depot isn't found when the bags are searched by key alone.
  expect(bags.getThingItem(key(4))).toBeNull();

  heard.length = 0;
  add(Bag.enBag_Hangup, item(5, HERB));
  // Things in this bag are counted, but the receiver returns before it tells anyone.
  expect([bags.getBagCount(Bag.enBag_Hangup), heard]).toEqual([1, []]);
  add(Bag.enBag_AuctionPending, item(6, HERB));
  change(Bag.enBag_AuctionPending, 6, 3);
  // Nothing is stored for this bag: the new item is announced as null, and the change of its
  // number is passed over in silence.
  expect(heard).toEqual([['ITEM_ADD', null, Bag.enBag_AuctionPending]]);

  add(Bag.enBag_Diamond, item(7, GEM, 1, { quality: 4, strong: 2 }));
  add(Bag.enBag_Diamond, item(8, GEM, 1, { quality: 5, strong: 2 }));
  const gems = bags.getStore(Bag.enBag_Diamond);
  // Gems are totalled by id, quality and `strong` together, so the bare id finds none.
  expect([gems.getTotal('70_4_2'), gems.getTotal('70_5_2'), gems.getTotal(GEM)]).toEqual([1, 1, 0]);

  add(Bag.enBag_Weapon, item(9, SWORD, 1, { strong: 3 }));
  add(Bag.enBag_Weapon, item(10, SWORD));
  change(Bag.enBag_Weapon, 10, 5);
  // Item 9 is left out for its `strong` of 3, and a piece of equipment stays single even when the
  // server says 5.
  expect(bags.getAllEquipsExceptStar().map(({ series, count }) => [series, count])).toEqual([[key(10), 1]]);
});

test('a full bag takes money, but no more items', () => {
  for (const number of [1, 2, 3]) add(Bag.enBag_Other, item(number, HERB));
  const reward = (id: number, count: number): VoItemData => GlobalFunc.parseItem(id, Prop.Item, count)!;
  const coins = GlobalFunc.parseItem(0, Prop.Coin, 1000);
  // One slot is free. Ten herbs fill it, fifteen would need two, since the room left on the three
  // stacks of one isn't counted. Coins take no slot.
  expect([reward(HERB, 10), reward(HERB, 15), coins, null].map((one) => manager.checkCanPutInBag(one))).toEqual([
    true,
    false,
    true,
    false,
  ]);
  // In a list, null is passed over, though alone it counts as something that doesn't fit.
  expect(manager.checkCanPutInBagList([reward(HERB, 8), coins, null])).toBe(true);
  // Herbs and potions need a slot each, and just one is free. However much is lacking, the player
  // gets a single tip.
  expect(manager.checkCanPutInBagList([reward(HERB, 8), reward(POTION, 5), reward(HELMET, 9)])).toBe(false);
  expect(tips).toEqual(['背包空间不足']);
  add(Bag.enBag_Other, item(4, HERB));
  expect(manager.isFull(Bag.enBag_Other)).toBe(true);
  properties[Prop.Bag1Add + Bag.enBag_Other] = 1;
  expect(manager.isFull(Bag.enBag_Other)).toBe(false);
});

test('cheap pieces are recycled by themselves, all that come together in one request', () => {
  vi.useFakeTimers();
  add(Bag.enBag_Defence, item(1, HELMET, 1, { quality: 2 }));
  vi.advanceTimersByTime(1500);
  add(Bag.enBag_Relic, item(2, RELIC, 1, { quality: 2, strong: 3 }));
  add(Bag.enBag_Defence, item(3, HELMET, 1, { quality: 5 })); // too good
  add(Bag.enBag_Defence, item(4, HELMET, 1, { quality: 2, strong: 1 })); // of a suit that is kept
  add(Bag.enBag_Defence, item(5, HELMET, 1, { quality: 1 }));
  vi.advanceTimersByTime(1500);
  // 3000 ms have passed since the first helmet, but only 1500 since the latest pieces, and nothing
  // has gone out yet.
  expect(sent).toEqual([]);
  // The settings are asked again when the request is made, so the relic, which was cheap on
  // arrival, now stays for its suit.
  settings.bagRecyRetainSuitRelic = true; // meanwhile
  vi.advanceTimersByTime(500);
  expect(sent).toEqual([
    new gameProto.c_rec_bag_item_3({
      items: [1, 5].map((number) => ({ bag_type: Bag.enBag_Defence, series: series(number) })),
      is_auto: true,
    }),
  ]);
  vi.useRealTimers();
});

test('new pieces are marked until the player sees them, or they leave', () => {
  for (const number of [1, 2, 3]) add(Bag.enBag_Weapon, item(number, SWORD));
  // Must come before the piece itself, as the mark is decided on arrival.
  EquipmentManager.instance.setLastOffSeries(key(4));
  add(Bag.enBag_Weapon, item(4, SWORD)); // just taken off
  expect(Store.getItem('equipment_new_redpoint_7_0')).toEqual({ [key(1)]: 1, [key(2)]: 1, [key(3)]: 1 });
  expect([manager.getTabTypeBagRed(Bag.enBag_Weapon), manager.getBagAllNewRedPoint()]).toEqual([true, true]);

  // Three ways to lose a mark, one for each piece: recycled by the server, put on, or looked at.
  push(7, new gameProto.s_rec_bag_item_7({ items: [{ bag_type: Bag.enBag_Weapon, series: series(1) }] }));
  bags.removeEquip(Bag.enBag_Weapon, key(2)); // put on
  manager.deleteEquipNewRedPoint(key(3), Bag.enBag_Weapon); // looked at
  expect([Store.getItem('equipment_new_redpoint_7_0'), manager.getBagAllNewRedPoint()]).toEqual([{}, false]);
  expect(heard.at(-1)?.[0]).toBe('ITEM_DEL');
});

test('recycling is previewed by what the selected stacks give together', () => {
  for (const number of [1, 2]) add(Bag.enBag_Other, item(number, HERB, number));
  add(Bag.enBag_Other, item(3, POTION));
  // Picks the herbs of quality 3, and leaves the potion, which is of quality 5 and gives nothing.
  manager.chooseRecByQuality(Bag.enBag_Other, 4);
  expect(manager.getBagSelectList()).toEqual([key(1), key(2)]);
  // One herb and two herbs at 5 coins each: 5 + 10 = 15, joined into one entry.
  expect(manager.getRecycleRewards()).toMatchObject([{ type: Prop.Coin, count: 15 }]);
  // The manager outlives the test, and its selection with it.
  manager.clearSelect();
});
