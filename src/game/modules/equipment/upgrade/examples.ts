/*
 * Sample data with which views can be opened without a server. Each entry of examples is a
 * function that returns the data of one view, and most of them first fill the equipment manager
 * and the bags through equip. That state is shared and global, so the filling must come before
 * anything is read from it. The small builders above and below make items, attributes and runes
 * with fixed values, apart from the series, which counts on.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_BuffType_Const as Attr } from '../../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ComAttr } from '../../../../config/struct/ComAttr';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { type Examples, type ViewData, ViewId } from '../../../../config/ViewConst';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import { EquipmentManager } from '../model/EquipmentManager';
import { copyOf } from '../model/relics';
import { EquipStrengthType, RelicUpgardeType, StrengthViewType } from '../model/upgradeKinds';
import { weaponTargets } from './weaponTargets';

const { ActorCondition, BagType, ItemType } = gameProto.enum_def;
const { UserItem, Series, attr_info } = gameProto.proto_common;
const SWORD = 1017;
const manager = EquipmentManager.instance;

/**
 * Never reset, so each item gets a series of its own. The upgrade pages tell pieces apart by it,
 * even after equip has run several times.
 */
let last = 0;
const item = (id: number, more: object = {}) =>
  new UserItem({ series: new Series({ time: 1, series: ++last, server: 1 }), id, count: 1, ...more });
/**
 * The first item in the config of that type; it throws if there is none.
 */
const idOf = (kind: number): number => CFG_Item.getList().find(({ type }) => type === kind)!.id;
/**
 * Values rise by place: two types get 60 and 100.
 */
const rolled = (...types: readonly number[]) =>
  types.map((type, i) => new attr_info({ type, value: 60 + 40 * i, show_type: 1 }));

/** A hero of the middle of the game: all but one slot is filled, and his bags hold more of everything. */
function equip(): void {
  ConditionStd.answer({ met: { [ActorCondition.emAC_FinishedQuest]: () => true } }); // all pages are open
  // The last kind of armour, and below the last kind of relic, is left out, so that an empty slot
  // can be seen too.
  const armour = StdItemType.DEFEND_BAG_TYPES.slice(0, -1).map((kind) => item(idOf(kind), { quality: 3 + kind }));
  const relics = StdItemType.GOD_BAG_TYPES.slice(0, -1).map((kind, i) =>
    item(idOf(kind), { quality: 6 + i, strong: 11 + i, refined_exp: 2 * i }),
  );
  const sword = item(SWORD, { strong: 3, quality: 5, refined_exp: 2000, attr: rolled(Attr.attrCrit, Attr.attrDodge) });
  // Gives the ids 1411, 1422 and 1433, with 16 to 18 bullets.
  const cards = [1, 2, 3].map((i) => item(1400 + 10 * i + i, { bullets: 15 + i, strong: i }));
  manager.init({ items: [sword, ...armour, ...relics, ...cards] });
  const slots = [0, ...StdItemType.DEFEND_BAG_TYPES, ...StdItemType.SOUL_CARD_BAG_TYPES];
  // The strength belongs to the slot and not to the piece, so empty slots get one too: 40, 41 or
  // 42 by the remainder of pos.
  manager.updateEquipGridStrongData(slots.map((pos) => ({ pos, strong: 40 + (pos % 3) })));
  const { bagInfo } = App.UserController;
  const fill = (type: number, list: readonly gameProto.proto_common.UserItem[]) =>
    bagInfo.init({ type, list: [...list] });
  // Three weapons share the id of the worn sword, which gives the star page something of the same
  // kind to eat.
  fill(
    BagType.enBag_Weapon,
    [SWORD, SWORD, SWORD, 1010, 1031, 1052, 1073, 1010].map((id) => item(id)),
  );
  fill(BagType.enBag_Relic, [
    ...[1, 2, 3, 4].map((i) => item(idOf(ItemType.itRelic1 + i), { quality: 3 + i, refined_exp: i })),
  ]);
  fill(BagType.enBag_SoulCard, [
    item(694),
    ...[0, 1, 2, 3, 4, 5, 12, 13, 24, 35].map((i) => item(1400 + i, { strong: i % 3 })),
  ]);
  fill(BagType.enBag_Other, [
    item(2001, { count: 36 }),
    item(2002, { count: 12 }),
    item(2003, { count: 60 }),
    item(2014, { count: 6 }),
    item(2016, { count: 4 }),
    item(2071, { count: 23 }),
  ]);
}

/**
 * The arguments become the data of the view as an array, empty if there are none. The equipment is
 * filled anew on each call, not when the table is built.
 */
const equipped =
  (...data: ViewData[typeof ViewId.EQUIPMENT_STRENGTH_MAIN] & object) =>
  () => {
    equip();
    return data;
  };

/**
 * Data is a function because it may read what prepare has only just set up.
 */
const having =
  <Data>(prepare: () => void, data: () => Data) =>
  () => {
    prepare();
    return data();
  };

const { DEFEND, RILIC, COMBINE } = EquipStrengthType;

/**
 * The entries run only when called, which is why they may use risenAttrs and relicIn, constants
 * that are defined further down.
 */
export const examples: Examples = {
  [ViewId.EQUIPMENT_STRENGTH_MAIN]: equipped(),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#armour` as const]: equipped(DEFEND),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#refine` as const]: equipped(0, 1),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#stars` as const]: equipped(0, 2),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#relics` as const]: equipped(RILIC),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#exchange` as const]: equipped(RILIC, 1),
  [`${ViewId.EQUIPMENT_STRENGTH_MAIN}#merging` as const]: equipped(COMBINE),
  [ViewId.FUWEN_MAIN_VIEW]: () => {
    equip();
    giveRunes();
    return undefined;
  },
  // Needs no equipment: the rows hold all that is passed to the view.
  [ViewId.FUWEN_COMBINE_VIEW]: () => ({
    dataList: [2401, 2402, 2403].map((id, i) => ({ id, quality: 3 + i, originalCount: 7, count: 6 })),
  }),
  [ViewId.SOUL_CARD_MAIN_VIEW]: having(openPlaces, () => [0] as const),
  [`${ViewId.SOUL_CARD_MAIN_VIEW}#levels` as const]: having(openPlaces, () => [1] as const),
  [`${ViewId.SOUL_CARD_MAIN_VIEW}#stars` as const]: having(openPlaces, () => [2] as const),
  [ViewId.SOUL_CARD_SUIT_VIEW]: () => ({
    dataList: [
      { idx: 1, attrType: 2, count: 3 },
      { idx: 2, attrType: 2, count: 6 },
    ],
  }),
  [ViewId.RELIC_CHANGE_TIPS_VIEW]: having(equip, () => [relicIn(1), relicIn(3)]),
  [ViewId.RELIC_UPGRADE_SUCCESS_VIEW]: () => {
    equip();
    // Puts the blessLv of the other relic on a copy, so that old and new can be shown side by
    // side. Called for 1 and 3 and then the other way round, it makes an exchange.
    const changed = (slot: number, other: number) => ({
      oldEquip: relicIn(slot),
      newEquip: Object.assign(copyOf(relicIn(slot)), { blessLv: relicIn(other).blessLv }),
    });
    return { type: RelicUpgardeType.Exchange, data1: changed(1, 3), data2: changed(3, 1) };
  },
  [ViewId.RELIC_STRAIGHT_UP_VIEW]: having(equip, () => ({ data: GlobalFunc.parseItem(2019, Prop.Item, 1)! })),
  [ViewId.SELECT_WEAPON_VIEW]: having(equip, () => ({
    viewType: StrengthViewType.STAR,
    title: '选择需要升星的武器',
    dataList: weaponTargets(() => 0),
  })),
  // The three attributes go from 120, 240 and 0 to 160, 320 and 480, so the last gets the mark of
  // a new one.
  [ViewId.SOUL_CARD_STAR_UP_SUCCESS_VIEW]: () => ({
    star: 3,
    ...risenAttrs([Attr.aAttackAdd, Attr.aMaxHpAdd, Attr.attrCrit]),
  }),
  // The old values are 0, 40 and so on by place, so here it is the first attribute that appears as
  // new.
  [ViewId.WEAPON_STAR_SUCCESS_VIEW]: () => {
    equip();
    const equipData = manager.getWearEqDataByType(0)!;
    const nextAttrs = equipData.getRandomAttrs();
    const curAttrs = nextAttrs.map(({ type }, i) => Object.assign(new ComAttr(), { type, value: 40 * i }));
    return { equipData, star: 3, curAttrs, nextAttrs };
  },
};

/** The last one is new. */
const risenAttrs = (types: readonly number[]) => {
  const attrs = (valueOf: (place: number) => number) =>
    types.map((type, i) => Object.assign(new ComAttr(), { type, value: valueOf(i) }));
  return {
    curAttrs: attrs((i) => (i === types.length - 1 ? 0 : 120 * (i + 1))),
    nextAttrs: attrs((i) => 160 * (i + 1)),
  };
};

/**
 * Place counts within GOD_BAG_TYPES from 0. The last place stays empty after equip, so it must not
 * be asked for.
 */
const relicIn = (place: number) => manager.getWearEqDataByType(StdItemType.GOD_BAG_TYPES[place]!)!;

/**
 * Must stay a function declaration: the table above passes it on while the module loads, when a
 * constant defined here couldn't be read yet.
 */
function openPlaces(): void {
  equip();
  App.acModel?.setPropValue(Prop.SoulCardUnlockFlag, 0b1111);
}

/** Some of each kind, and two of them in the first relic. */
function giveRunes(): void {
  // Both lists go through the strategy of their type, which must be registered, or the call
  // throws.
  const { ADT_FuWenData, ADT_FuWenInlayData } = gameProto.enum_def.ActorDataType;
  const { actor_list_data_info: Row } = gameProto;
  const fill = (type: number, list: readonly object[]) =>
    ActorDataStrategyFactory.getStrategy(type)!.handleInit({
      type,
      list: list.map((row) => new Row({ type, ...row })),
    });
  // Ids run from 2401 to 2409, and idx goes round from 1 to 6: the fifth has 6, the sixth 1 again.
  fill(
    ADT_FuWenData,
    [1, 2, 3, 4, 5, 6, 7, 8, 9].map((i) => ({ id: 2400 + i, idx: 1 + (i % 6), val: i })),
  );
  // Here lv carries the id of a rune from the list above: 2401 in hole 1 and 2402 in hole 2.
  fill(
    ADT_FuWenInlayData,
    [1, 2].map((hole) => ({ id: 10, idx: hole, lv: 2400 + hole, val: 3 })),
  );
}
