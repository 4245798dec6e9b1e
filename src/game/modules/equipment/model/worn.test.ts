/*
 * Drives the equipment manager as the server would: messages go through the real handlers of
 * Equip9 and Bag10, and the tests then read the manager, the bags, the events and the views that
 * were opened. Small tables stand in for the configuration, and a plain object for the hero. The
 * bags, the manager, `properties`, `views` and `heard` are shared by all tests and reset before
 * each one. Numbers for series only grow, so no two items made by `item` share one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { testTables } from '../../../../config/autoCFG/testTables';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import { Logger } from '../../../../framework/log/Logger';
import { EventManager } from '../../../../manager/event/EventManager';
import { I18nManager } from '../../../../manager/texts/I18nManager';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { join } from '../../../Feature';
import { MapManager } from '../../../map/MapManager';
import { Bag10 } from '../../../net/protocol/Bag10';
import { Equip9 } from '../../../net/protocol/Equip9';
import { bag } from '../../bag/bag';
import { BagInfo } from '../../bag/model/BagInfo';
import { equipment } from '../equipment';
import { EquipmentManager } from './EquipmentManager';

const { BagType: Bag, ItemType: Kind, ActorDataType } = gameProto.enum_def;
const { UserItem, Series } = gameProto.proto_common;

/**
 * From BOOTS to ORB the id is also the item type in the table below, and the slot, so a test can
 * pass GRAIL as a position.
 */
const [SWORD, AXE, BOOTS, RING, NECKLACE, BRACELET, GRAIL, ORB, CARD, STONE] = [1, 2, 6, 7, 8, 9, 10, 11, 16, 50];
const byId = <Row extends { readonly id: number }>(rows: readonly Row[]) =>
  Object.fromEntries(rows.map((one) => [one.id, one]));
/**
 * Steps are keyed from 1, and each teaches the same skill. Suit 5 thus gets steps at 2, 4 and 6
 * pieces on level 1, and a single one at 3 pieces on level 2.
 */
const steps = (counts: readonly number[], skillId: number) =>
  Object.fromEntries(
    counts.map((cnt, i) => [i + 1, { id: 5, idx: i + 1, cnt, attr: [{ type: 343, value: skillId }] }]),
  );
/**
 * Met at level 30, which the hero has, but not at 29. The last test uses this to close the
 * features.
 */
const OPEN = [{ type: 0, value: 30 }];

// The numbers are chosen for the tests: suit level equals quality, strengthening has a row for
// level 1 alone, star 1 eats one weapon and star 2 eats two, and refinements need 100 and 200. The
// third rune hole asks for 99 and stays closed to a hero of level 30.
testTables({
  CFG_Item_Int: byId([
    ...[SWORD, AXE].map((id) => ({ id, type: Kind.itWeapon, showColor: 2 })),
    ...[BOOTS, RING, NECKLACE, BRACELET, GRAIL, ORB].map((id) => ({ id, type: id, showColor: 1 })),
    { id: CARD, type: Kind.itSoulCard1, showColor: 1, attsType: 2 },
    { id: CARD + 1, type: Kind.itSoulCard1, showColor: 1, attsType: 2 },
    { id: STONE, type: 1000 },
  ]),
  CFG_EquipQualityAttr: byId([1, 2, 3].map((id) => ({ id, color: id, suit_level: id }))),
  CFG_Suit: { 5: { 1: steps([2, 4, 6], 900), 2: steps([3], 901) } },
  CFG_SoulCardGrid: byId([1, 2, 3].map((id) => ({ id, unlock: [] }))),
  CFG_FuWen: byId([501, 502, 503].map((id) => ({ id, type: id === 503 ? 1 : 2 }))),
  CFG_FuWenUnlock: {
    10: byId([1, 2, 3].map((id) => ({ id, unlock_conditions: id === 3 ? [{ type: 0, value: 99 }] : [], cost: [] }))),
  },
  CFG_Function: byId(
    [FuncId.DefenceStrength, FuncId.WeaponStar, FuncId.WeaponRefine].map((id) => ({ id, conditons: OPEN })),
  ),
  CFG_EquipStrongAttr: { 1: { 1: { id: 1, level: 1, count: 2, consume: { type: Prop.Coin, count: 10 } } } },
  CFG_EquipStrongConsume: { 1: { id: 1, vvv: 10, item_id: { 0: STONE, 6: STONE } } },
  CFG_EquipWeaponStar: byId([1, 2].map((id) => ({ id, material_cnt: id }))),
  CFG_EquipWeaponRefined: byId([1, 2].map((id) => ({ id, exp: id * 100, star_limit: 0 }))),
  CFG_EquipBase: { weapon_material: [], weapon_eat_exp: [10, 60], weapon_quality: 3 },
});
Logger.enable = false;

/**
 * Filled by the tests and read by the hero at each call, so a change shows at once. A property
 * that isn't set is 0.
 */
const properties: Record<number, number> = {};
const hero = {
  roleId: 7,
  lv: 30,
  getPropValueAsNumber: (id: number) => properties[id] ?? 0,
  // A getter, so that a test can open other places in the middle by writing the property.
  get soulCardUnlockFlag() {
    return this.getPropValueAsNumber(Prop.SoulCardUnlockFlag);
  },
};
const bags = new BagInfo();
const views: unknown[][] = [];
const heard: unknown[][] = [];
App.register({
  UserController: () =>
    ({ bagInfo: bags, userInfo: {}, heroInfo: { getMainHero: () => ({ acModel: hero }) } }) as never,
  EventManager: () => EventManager.getInstance(),
  I18nManager: () => I18nManager.getInstance(),
  ViewManager: () => ({ show: (...values: unknown[]) => void views.push(values) }) as never,
});
join([bag, equipment]);
const manager = EquipmentManager.instance;
const initSkillGroup = vi.fn();
// The hero on the map has nothing but initSkillGroup, whose calls the tests count. Code that asks
// him for more, such as isDie, would throw.
vi.spyOn(MapManager, 'curMap', 'get').mockReturnValue({ mainPlayer: { skillLearned: { initSkillGroup } } } as never);
// Notes what takeOffEquip is while the event runs, because the manager may have cleared it by the
// time a test looks.
for (const event of [GameEvent.EQUIPMENT_WEAR, GameEvent.EQUIPMENT_OFF] as const)
  EventManager.getInstance().on(event, (...[piece]) => void heard.push([event, piece?.id, manager.takeOffEquip?.id]));

const server = [new Equip9(), new Bag10()] as const;
/**
 * The class name says where a message goes: its last number is the command, and the start decides
 * the handler. s_bag_add_new_item_2 is command 2 of Bag10, and s_equip_list_1 is command 1 of
 * Equip9.
 */
const tell = (message: object): void => {
  const [, command] = /_(\d+)$/.exec(message.constructor.name)!;
  server[message.constructor.name.startsWith('s_bag') ? 1 : 0].handleMessage(0, Number(command), message);
};
let last = 0;
const series = (number: number) => new Series({ time: 1, series: number, server: 1 });
const item = (id: number, more: object = {}) => new UserItem({ series: series(++last), id, count: 1, ...more });
/**
 * The text form of a series, with the same 1 for time and server as above. Without an argument it
 * is that of the newest item.
 */
const key = (number = last): string => `1|${number}|1`;
/** Into its bag. Gives its number. */
function own(id: number, type: number, more: object = {}): number {
  // `item` raises `last` while the message is built, so the value returned below is the number of
  // this very item.
  tell(new gameProto.s_bag_add_new_item_2({ type, item: item(id, more) }));
  return last;
}
/**
 * The message carries only a series, so the piece must already be in a bag.
 */
const wear = (pos: number, number: number): void =>
  tell(new gameProto.s_take_on_equip_2({ pos, series: series(number) }));
/**
 * The list replaces all that was worn: the test of suits relies on this to go from three pieces to
 * two.
 */
const worn = (...items: InstanceType<typeof UserItem>[]): void => tell(new gameProto.s_equip_list_1({ items }));
const wornIds = (...slots: number[]) => slots.map((slot) => manager.getWearEqDataByType(slot)?.id);

// Entering the same role again keeps its equipment, so the way leads through role 0 to drop what
// the last test left. The arrays and `properties` are emptied in place because the fakes above
// hold on to them. The hero's level isn't reset here; a test that changes it must put it back.
beforeEach(() => {
  bags.destroy();
  manager.enter(0);
  manager.enter(7);
  for (const list of [views, heard]) list.length = 0;
  initSkillGroup.mockClear();
  for (const id of Object.keys(properties)) delete properties[Number(id)];
});

test('a piece moves from its bag to its slot, and the former one back', () => {
  // The unknown item in the middle must not keep the boots after it from being worn.
  worn(item(RING), item(999), item(BOOTS)); // one that the tables don't know
  // Three items were just made and the ring was the first, so its number is two below the last.
  const former = key(last - 2);
  const necklace = own(NECKLACE, Bag.enBag_Defence);
  const ring = own(RING, Bag.enBag_Defence);
  wear(Kind.itNecklace, necklace);
  tell(new gameProto.s_take_off_equip_3({ pos: Kind.itRing }));
  wear(Kind.itRing, ring);
  expect([manager.hasWearEquip(key(ring)), manager.getLastOffSeries(), manager.takeOffEquip]).toEqual([
    true,
    former,
    null,
  ]);
  // Both new pieces have left the bag. The count is 0 because taking off doesn't put the former
  // ring there; the server sends that as a message of its own.
  expect([wornIds(6, 7, 8, 9), bags.getBagCount(Bag.enBag_Defence)]).toEqual([[BOOTS, RING, NECKLACE, undefined], 0]);
  // The former ring is still known while the new one is announced, though takeOffEquip is null
  // once the message is done.
  expect(heard).toEqual([
    ['EQUIPMENT_WEAR', NECKLACE, undefined],
    ['EQUIPMENT_OFF', undefined, RING],
    ['EQUIPMENT_WEAR', RING, RING],
  ]);
  expect(initSkillGroup).toHaveBeenCalledTimes(3);
  tell(new gameProto.s_take_off_equip_3({ pos: Kind.itFoot }));
  wear(Kind.itFoot, 999); // no bag has it
  // The count stays at 3: neither taking off the boots nor a piece that can't be found sets up the
  // skills again. The event is still sent, without a piece, and the slot stays empty.
  expect([initSkillGroup.mock.calls.length, heard.at(-1), wornIds(6)]).toEqual([
    3,
    ['EQUIPMENT_WEAR', undefined, BOOTS],
    [undefined],
  ]);
});

test('another role finds nothing of the last one; after a lost connection all is there', () => {
  worn(item(SWORD));
  manager.updateEquipGridStrongData([{ pos: 0, strong: 4 }]);
  manager.setLastRelicPos(12);
  // Role 7 is the one that beforeEach entered, so this is a return after a lost connection, and
  // everything is kept.
  manager.enter(7);
  expect([wornIds(0), manager.getEquipGridStrong(0), manager.getLastRelicPos()]).toEqual([[SWORD], 4, 12]);
  manager.enter(8);
  expect([wornIds(0), manager.getEquipGridStrong(0), manager.getLastRelicPos()]).toEqual([[undefined], 0, 0]);
});

test('suits count in their group, and teach by their poorest piece', () => {
  // The highest step that is reached counts, not the number of pieces: 1 piece reaches none, 3
  // still count as 2, and 5 as 4.
  expect([1, 2, 3, 5, 6].map((pieces) => manager.getActiveSuitCunt(5, 1, pieces))).toEqual([0, 2, 2, 4, 6]);
  // The field `strong` carries the suit for jewellery here, so every piece belongs to suit 5.
  const jewellery = (...qualities: number[]) =>
    worn(
      ...[RING, NECKLACE, BRACELET]
        .slice(0, qualities.length)
        .map((id, i) => item(id, { strong: 5, quality: qualities[i] })),
    );
  // The lowest of the levels 3, 2 and 2 decides. Level 2 asks for 3 pieces and teaches 901.
  jewellery(3, 2, 2);
  expect(manager.getDefendType2Skill()).toBe(901);
  // The other two have quality 2, below the 3 that is asked for, so the slot itself is all that
  // remains.
  expect(manager.getActiveSuitEquips(RING, 5, 3)).toEqual([RING]);
  expect(manager.getDefendActivedSuit(RING, 5, true).map(({ type, lv }) => [type, lv])).toEqual([
    [NECKLACE, 2],
    [BRACELET, 2],
  ]);
  // The bracelet is gone, and with two pieces the suit teaches nothing.
  jewellery(3, 1);
  expect(manager.getDefendType2Skill()).toBeNull();
});

test('relics swap their blessings, and the view shows both as they were', () => {
  worn(item(GRAIL, { refined_exp: 5 }));
  // `series(last)` must come first, as `own` raises `last`; in the other order both would name the
  // orb. The field refined_exp carries the blessing of a relic.
  const [seriesA, seriesB] = [series(last), series(own(ORB, Bag.enBag_Relic, { refined_exp: 2 }))];
  tell(new gameProto.s_relic_bless_exchange_ret_8({ seriesA, seriesB }));
  const [[view, data]] = views as [
    [string, Record<'data1' | 'data2', Record<'oldEquip' | 'newEquip', { blessLv: number }>>],
  ];
  // The old and new pieces must be separate copies. If both were the same object, the pairs would
  // read 2, 2 and 5, 5.
  const levels = [data.data1, data.data2].map(({ oldEquip, newEquip }) => [oldEquip.blessLv, newEquip.blessLv]);
  expect([view, levels]).toEqual([
    ViewId.RELIC_UPGRADE_SUCCESS_VIEW,
    [
      [5, 2],
      [2, 5],
    ],
  ]);

  // One that is blessed less comes into its place.
  const plain = own(GRAIL, Bag.enBag_Relic);
  // After the swap the grail is blessed 2 and the plain one less, so the tip about a higher former
  // relic is due.
  tell(new gameProto.s_take_off_equip_3({ pos: GRAIL }));
  wear(GRAIL, plain);
  // The grail that was taken off returns to the bag under its old series. By then the tip has been
  // shown and the manager has let go of the former relic.
  tell(
    new gameProto.s_bag_add_new_item_2({
      type: Bag.enBag_Relic,
      item: new UserItem({ series: seriesA, id: GRAIL, count: 1, refined_exp: 2 }),
    }),
  );
  expect([views.at(-1)![0], manager.takeOffRelicEquip]).toEqual([ViewId.RELIC_CHANGE_TIPS_VIEW, null]);
});

test('a weapon shows what a star has changed', () => {
  worn(
    item(SWORD, {
      strong: 1,
      attr: [
        { type: 9, value: 10 },
        { type: 5, value: 5 },
      ],
    }),
  );
  // Type 9 grows, 44 is new and 5 is gone, which covers each way in which an attribute can change.
  const attr = [
    { type: 9, value: 12 },
    { type: 44, value: 3 },
  ];
  tell(new gameProto.s_weapon_star_up_ret_6({ series: series(last), star: 2, attr }));
  const [[view, { curAttrs, nextAttrs }]] = views as [
    [string, Record<'curAttrs' | 'nextAttrs', { type: number; value: number }[]>],
  ];
  // The lists are matched by position. They follow the new attributes: 44 starts from 0, and the
  // lost type 5 isn't shown.
  const pairs = curAttrs.map(({ type, value }, i) => [type, value, nextAttrs[i]!.value]);
  expect([view, pairs]).toEqual([
    ViewId.WEAPON_STAR_SUCCESS_VIEW,
    [
      [9, 10, 12],
      [44, 0, 3],
    ],
  ]);
  // The star is 2 already, so no second view opens, yet the attributes are still replaced.
  tell(new gameProto.s_weapon_star_up_ret_6({ series: series(last), star: 2, attr: [{ type: 9, value: 1 }] }));
  const weapon = manager.getWearEqDataByType(0)!;
  expect([views.length, weapon.star, weapon.attr.length]).toEqual([1, 2, 1]);
});

test('runes and soul cards go into the first free place, or the player chooses', () => {
  // Hands rows to the same strategy that takes the hero's data at the start. What `lv` and `val`
  // mean depends on the type: for inlaid runes the rune and its quality, for runes in stock `val`
  // is the count and `idx` the quality.
  const keep = (type: number, ...rows: readonly (readonly [id: number, idx: number, lv: number, val: number])[]) =>
    ActorDataStrategyFactory.getStrategy(type)!.handleInit({
      type,
      list: rows.map(([id, idx, lv, val]) => ({ type, id, idx, lv, val })),
    });
  // With no data at all, hole 1 is the first free one; a row with rune 0 in it, as below, means
  // the same.
  expect(manager.getRelicNextFuwenHoleIdx(10)).toEqual([1, false]);
  keep(ActorDataType.ADT_FuWenInlayData, [10, 1, 0, 0], [10, 2, 501, 2]);
  expect(manager.getRelicNextFuwenHoleIdx(10)).toEqual([1, false]);
  keep(ActorDataType.ADT_FuWenInlayData, [10, 1, 502, 3], [10, 2, 501, 2]);
  // Holes 1 and 2 are full and 3 is closed, so there is no place to name and the player must
  // choose.
  expect(manager.getRelicNextFuwenHoleIdx(10)).toEqual([0, true]);
  // Hole 2 already has rune 501 at quality 2. The same quality brings nothing, while quality 3 may
  // replace it there.
  expect(
    [2, 3].map((quality) => [manager.isCanInlay(10, 501, quality), manager.getLowerQualityFuwenIdx(10, 501, quality)]),
  ).toEqual([
    [false, 0],
    [true, 2],
  ]);
  // Of four stacks two remain. Rune 503 differs from 501 by its type in the table, and the stack
  // of quality 10 isn't offered. Of 5 runes 4 can be used, the largest even number.
  keep(ActorDataType.ADT_FuWenData, [501, 3, 0, 2], [503, 3, 0, 2], [502, 3, 0, 5], [501, 10, 0, 9]);
  expect(manager.getCanCombineFuwenList()).toEqual([
    { id: 501, quality: 3, originalCount: 2, count: 2 },
    { id: 502, quality: 3, originalCount: 5, count: 4 },
  ]);

  // Bit 0 of the flags opens place 1 and bit 1 opens place 2, so 2 opens the second alone and 3
  // opens both.
  const places = (flags: number) => {
    properties[Prop.SoulCardUnlockFlag] = flags;
    return manager.getNextSoulCardPos();
  };
  wear(17, own(CARD, Bag.enBag_SoulCard));
  // The card is in slot 17, which is place 2. If that is the one open place, it is named although
  // it is full, since there is nothing to choose; with both open, the empty place 1 wins.
  expect([0, 2, 3].map(places)).toEqual([
    [0, false],
    [2, false],
    [1, false],
  ]);
  wear(16, own(CARD + 1, Bag.enBag_SoulCard));
  // Now both open places are full, so the player chooses. Both cards have damage type 2.
  expect([places(3), manager.getSameSoulCardPos(CARD), manager.getSoulCardSameSuitCunt(2)]).toEqual([[0, true], 2, 2]);
});

test('dots show what can be made better now', () => {
  const dots = () => [0, 1, 2].map((tab) => manager.getWeaponTabRed(tab));
  worn(item(SWORD), item(BOOTS));
  // The tabs are strength, refinement and stars, in this order.
  expect(dots()).toEqual([false, false, false]);
  // Two stones and 10 coins are exactly the price of the first level.
  own(STONE, Bag.enBag_Other, { count: 2 });
  properties[Prop.Coin] = 10;
  expect(dots()).toEqual([true, false, false]);
  // One twin is enough for the first star. As food it gives 60, short of the 100 for the first
  // refinement.
  own(SWORD, Bag.enBag_Weapon);
  expect(dots()).toEqual([true, false, true]);
  // The axe is no twin of the sword but can be eaten for refinement: 60 and 60 pass 100.
  own(AXE, Bag.enBag_Weapon);
  expect(dots()).toEqual([true, true, true]);
  // Level 2 has no row, which puts out the dot for strength whatever the hero's level is. The
  // level of 29 below closes the other two.
  manager.updateEquipGridStrongData([{ pos: 0, strong: 1 }]);
  hero.lv = 29;
  expect(dots()).toEqual([false, false, false]);
  // The hero is shared and beforeEach leaves his level alone, so it is put back by hand.
  hero.lv = 30;
});
