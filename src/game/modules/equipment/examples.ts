/*
 * Provides sample data for the views of equipment, items and gifts, keyed by view id, with
 * variants named after a # sign. Each entry is a function, so its pieces are built only when the
 * example is asked for. Small helpers feed each other: rolled makes attributes, piece builds
 * equipment with them, and wear enters it in the shared EquipmentManager, where it stays for
 * examples opened later. Most entries return what their view is opened with; the two keyed by a
 * prefab path place the popup themselves and return null.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_BuffType_Const as Attr } from '../../../config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../config/newCfg/items/CFG_Item';
import { CFG_Item_TipsEx } from '../../../config/newCfg/items/CFG_Item_TipsEx';
import { ComAttr } from '../../../config/struct/ComAttr';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { assets } from '../../../engine/assets/Assets';
import { instantiate } from '../../../engine/prefab/prefab';
import { neighbours } from '../../../neighbours';
import { MIDDLE } from '../../component/examples';
import { VoItemData as Item, type VoItemData } from '../bag/model/VoItemData';
import { EquipmentData } from './model/EquipmentData';
import { EquipmentManager } from './model/EquipmentManager';
import { QuickWearEquipCom } from './view/QuickWearEquipCom';

const { ItemType } = gameProto.enum_def;
const AXE = 1046;
const SWORD = 1017;
const SOUL_CARD = 1423;

const rolled = (...attrs: readonly [type: Attr, value: number][]): ComAttr[] =>
  ComAttr.toComAttrArray(attrs.map(([type, value]) => ({ show_type: 1, type, value })));

/** A piece as it lies in a bag. */
function piece(id: number, more: Partial<EquipmentData> = {}): EquipmentData {
  // One argument carries either the suit or the stage, and the suit wins if both are given: armour
  // passes its suitId 2, the element piece its stageLv 3, the sword 0.
  const made = EquipmentData.parse(id, Prop.Item, 1, more.itemQuality ?? 0, more.suitId ?? more.stageLv ?? 0);
  // The caller's values come last and win over the defaults: the axe keeps the series worn instead
  // of 1046|1|1.
  Object.assign(made, { series: `${id}|1|1`, type: 0 }, more);
  // Has to follow the assignment, because it is given the attr that the caller brought.
  made.initBaseAttr(made.staticAttr, made.attr);
  return made;
}

/** The hero puts it on. */
function wear(worn: EquipmentData, strong = 0): EquipmentData {
  const manager = EquipmentManager.instance;
  // The map is keyed by series, so pieces worn together need different ones, as cuirass, boots and
  // helmet have. Opening an example again replaces its piece instead of adding a second.
  manager.eqDataMap.set(worn.series, Object.assign(worn, { wear: true }));
  // Strength is kept for the slot, not in the piece, and the default 0 resets it. Using itemType
  // as the slot does not hold for soul cards, whose slot is in bulletCount.
  manager.updateEquipGridStrongData([{ pos: worn.itemType, strong }]);
  return worn;
}

/**
 * The first item of that kind in the table; a kind without items throws here.
 */
const idOf = (kind: number): number => CFG_Item.getList().find(({ type }) => type === kind)!.id;
const stack = (kind: number, count = 7): VoItemData =>
  Object.assign(Item.parse(idOf(kind), Prop.Item, count), { series: '5|1|1', bagType: 3 });

/** The item of which there is most to read. */
const longest = (kind: (type: number) => boolean): number =>
  CFG_Item.getList()
    .filter(({ type }) => kind(type))
    .toSorted((a, b) => (b.desc + b.name).length - (a.desc + a.name).length)[0]!.id;

const beside = { position: { x: 1000, y: 600 }, margin: 74 };
/**
 * The later position replaces the one spread from beside, while its margin of 74 stays.
 */
const single = { ...beside, position: { x: 430, y: 620 }, isInBag: false };

const axe = (): EquipmentData =>
  piece(AXE, { star: 5, refineLv: 4, series: 'worn', attr: rolled([Attr.attrCrit, 190], [Attr.attrDodge, 60]) });
/**
 * Shares only attrCrit with the axe, 70 against 190; each also has one attribute that the other
 * lacks.
 */
const sword = (): EquipmentData => piece(SWORD, { star: 1, attr: rolled([Attr.attrCrit, 70], [Attr.attrSuckHp, 90]) });
const armour = (kind: number, itemQuality: number, series: string): EquipmentData =>
  piece(idOf(kind), { itemQuality, suitId: 2, series, attr: rolled([Attr.aAttackAdd, 320], [Attr.attrCrit, 40]) });

export const examples: Examples = {
  // Only the sword is returned. The axe, in a slot of strength 42, can be reached through the
  // manager alone, so it is worn before the view gets its data.
  [ViewId.EQUIPMENT_TIP_VIEW]: () => {
    wear(axe(), 42);
    return { ...beside, data: sword(), isInBag: true };
  },
  [`${ViewId.EQUIPMENT_TIP_VIEW}#worn` as const]: () => ({ ...single, data: wear(axe(), 42) }),
  // All three pieces have suitId 2 and are worn, but only the helmet is returned; the other two
  // count through the manager.
  [`${ViewId.EQUIPMENT_TIP_VIEW}#armour` as const]: () => {
    wear(armour(ItemType.itCuirass, 12, 'cuirass'));
    wear(armour(ItemType.itFoot, 12, 'boots'));
    return { ...single, data: wear(armour(ItemType.itHelmet, 12, 'helmet'), 41) };
  },
  [`${ViewId.EQUIPMENT_TIP_VIEW}#relic` as const]: () => ({
    ...single,
    data: piece(idOf(ItemType.itRelic1), {
      itemQuality: 15,
      suitId: 11,
      blessLv: 6,
      attr: rolled([Attr.attrCrit, 50]),
    }),
  }),
  [`${ViewId.EQUIPMENT_TIP_VIEW}#element` as const]: () => ({
    ...single,
    data: piece(idOf(ItemType.itElePhyGodSword), { stageLv: 3 }),
  }),
  [`${ViewId.EQUIPMENT_TIP_VIEW}#soulCard` as const]: () => ({
    ...single,
    data: piece(SOUL_CARD, { star: 3, attr: rolled([Attr.aAttackAdd, 120]) }),
    isInBag: true,
  }),
  [ViewId.ITEM_TIPS_VIEW]: () => ({ ...single, data: Item.parse(2001, Prop.Item, 1) }),
  // Two extremes at once: the longest name and description among kinds above 1000, and a count of
  // nine digits.
  [`${ViewId.ITEM_TIPS_VIEW}#long` as const]: () => ({
    ...single,
    data: Item.parse(
      longest((kind) => kind > 1000),
      Prop.Item,
      123_456_789,
    ),
  }),
  [`${ViewId.ITEM_TIPS_VIEW}#use` as const]: () => ({
    ...single,
    data: stack(ItemType.itEventItem),
    isInBag: true,
    canUse: true,
  }),
  [ViewId.ITEM_TIPS_VIEW2]: () => ({ ...single, data: stack(ItemType.itRandGift), isInBag: true, canUse: true }),
  [ViewId.BAOSHI_TIP_VIEW]: () => ({
    ...single,
    data: Object.assign(Item.parse(idOf(ItemType.itDiamond), Prop.Item, 1, 5, 4), { itemQuality: 5 }),
    isInBag: true,
  }),
  [`${ViewId.BAOSHI_TIP_VIEW}#board` as const]: () => ({
    ...single,
    data: Item.parse(idOf(ItemType.itChessBoard), Prop.Item, 1, 5),
  }),
  [ViewId.FUWEN_TIPS_VIEW]: () => ({ ...single, data: Item.parse(2401, Prop.Item, 1, 5), isInBag: true }),
  [ViewId.WEAPON_SKILL_TIP_VIEW]: () => {
    const data = sword();
    return { ...single, data, skills: CFG_Item.getOrThrow(data.id).skills ?? [], isNormal: true };
  },
  // The same view and sword as above, but with the passive skills, which isNormal false tells
  // apart.
  [`${ViewId.WEAPON_SKILL_TIP_VIEW}#trait` as const]: () => {
    const data = sword();
    return { ...single, data, skills: CFG_Item.getOrThrow(data.id).passiveSkill ?? [], isNormal: false };
  },
  [ViewId.MOUNT_SKILL_TIP_VIEW]: () => ({ ...single, skillId: 101 }),
  [ViewId.MODEL_TIP_VIEW]: () => {
    // Prefers a row that has a skillicon and falls back to the first row, so only an empty table
    // fails.
    const cfg = CFG_Item_TipsEx.getList().find(({ skillicon }) => skillicon.length) ?? CFG_Item_TipsEx.getList()[0]!;
    return { ...single, cfg, vo: Item.parse(cfg.id, Prop.Item, 1) };
  },
  [ViewId.ITEM_NORMAL_USE_VIEW]: () => ({ data: stack(ItemType.itEventItem) }),
  [ViewId.ITEM_GIFT_COMMON_VIEW]: () => ({ data: stack(ItemType.itRandGift) }),
  [ViewId.ITEM_GIFT_OPTIONAL_VIEW]: () => ({ data: stack(ItemType.itOptionalGift) }),
  // Counts rise with the place in the list: the first item has 3, the second 4. The series is made
  // from the id, so different items get different keys.
  [ViewId.BAG_ARRANGE_USE_VIEW]: () => ({
    dataList: CFG_Item.getList()
      .filter(({ sortUse }) => sortUse)
      .map(({ id }, i) => Object.assign(Item.parse(id, Prop.Item, i + 3), { series: `${id}|1|1` })),
  }),
  [ViewId.WEAPON_GET_VIEW]: () => ({ data: [{ id: 1019 }, { id: 1119 }] }),
  'ui/equipment/quickWear': () => {
    // The entry returns null at once and the rest follows when the prefab has loaded. The offer is
    // made only then, since the next lines take an instance for granted.
    void place('ui/equipment/quickWear').then(() => {
      QuickWearEquipCom.enqueue(sword());
      const offer = QuickWearEquipCom.instance!;
      offer.scheduleOnce(() => offer.countdownLab.timer?.stop(), 1); // at its end he would wear it
    });
    return null;
  },
  'ui/equipment/auctionPopup': () => {
    // The auction opens with the story.
    ConditionStd.answer({ met: { [gameProto.enum_def.ActorCondition.emAC_FinishedQuest]: () => true } });
    void place('ui/equipment/auctionPopup').then(() => {
      const itemData = sword();
      const { classifiedItems } = neighbours.AuctionPopupCom!;
      // The key repeats the item's own series, here 1017|1|1 as piece made it.
      classifiedItems.set(itemData.series, { type: 3, item: { series: itemData.series, itemData } });
    });
    return null;
  },
};

async function place(path: string): Promise<void> {
  // The layer is looked up before the prefab is awaited, so the game scene must already exist when
  // this is called.
  const popup = App.gameScene!.topUILayer.addChild(instantiate(await assets.load('prefab', path)));
  // An offset from MIDDLE: if that were (683, 384), the popup would stand at (0, 0).
  popup.setPosition(MIDDLE.x - 683, MIDDLE.y - 384);
}
