/*
 * Builds the two lists of choices by which the player narrows down weapons, defence, relics or
 * soul cards, and reads, clears and words what he has chosen. The choices themselves are kept by
 * the equipment manager behind `neighbours`; here they are only passed on. An id of 0 means all,
 * on either level.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_Suit, CFG_WeaponAttrType } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_EquipRandomSuitCfg } from '../../../../config/newCfg/equipment/CFG_EquipRandomSuitCfg';
import { CFG_RelicNameCfg } from '../../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { neighbours } from '../../../../neighbours';
import { ALL, type FilterChoice, FilterType } from './FilterType';

interface Level {
  readonly title: string;
  readonly options: readonly FilterChoice[];
}
type Levels = readonly [first: Level, second: Level];

const ELEMENTS = 5;
const WEAPON_KINDS = 17;
const CARD_KINDS = 3;

export const suitName = (suit: number): string => App.getLan(CFG_Suit.getByKeys(suit, 1, 1)?.suit_name ?? '');

/**
 * ALL always comes first, so that a choice can be taken back.
 */
const level = (title: string, ids: readonly number[], name: (id: number) => string): Level => ({
  title,
  options: [ALL, ...ids.map((id) => ({ id, sName: name(id) }))],
});
/** Names of the language files, by a number that counts from 1. */
const named = (title: string, count: number, key: string): Level =>
  level(
    title,
    Array.from({ length: count }, (_, i) => i + 1),
    (id) => App.getLanCustom(key + id),
  );

const cards = (): Levels => [
  named('魂卡类型', CARD_KINDS, 'soul_card_type'),
  named('魂卡元素', ELEMENTS, 'item_attr_type_'),
];

/**
 * Functions, not finished lists: the names are looked up at each call, and `defenceSuits` further
 * down doesn't exist yet while this table is being made.
 */
const LEVELS: Readonly<Record<FilterType, () => Levels>> = {
  [FilterType.Weapon]: () => [
    named('元素类型', ELEMENTS, 'item_attr_type_'),
    named('武器类型', WEAPON_KINDS, 'item_sub_type_'),
  ],
  [FilterType.Defence]: () => [
    level('部位', StdItemType.DEFEND_BAG_TYPES, StdItemType.getDefendEquipTypeName),
    level('套装', defenceSuits(), suitName),
  ],
  [FilterType.Relic]: () => [
    level('类型', StdItemType.GOD_BAG_TYPES, (kind) => CFG_RelicNameCfg.getNameType(kind)),
    level('特性', [1, 2], (id) => (id === 1 ? '无特性' : '有特性')),
  ],
  [FilterType.SoulCard]: cards,
  [FilterType.SoulCardRecycle]: cards,
};

export const defenceSuits = (): readonly number[] =>
  CFG_EquipRandomSuitCfg.getAllSuitIdsByEequipType(gameProto.enum_def.BagType.enBag_Defence);

export const filterLevels = (list: FilterType): Levels => LEVELS[list]();

/** Whether anything of the second level goes with the choice on the first. */
export function goesWith(list: FilterType, first: number, second: number): boolean {
  // All goes with everything.
  if (!first || !second) return true;
  // Each element's row lists the kinds of weapon it has. An element without a row goes with none.
  if (list === FilterType.Weapon) return !!CFG_WeaponAttrType.getByKeys(first)?.weaponSubType.includes(second);
  if (list === FilterType.Defence) return CFG_EquipRandomSuitCfg.getSuitIdsByEquipType(first).includes(second);
  // On relics and soul cards the two levels don't depend on each other.
  return true;
}

export function filterOf(list: FilterType): readonly [first: FilterChoice, second: FilterChoice] {
  // Before anything was chosen the list may be empty, and both levels then count as all.
  const [first = ALL, second = ALL] = neighbours.EquipmentManager.getFilterTypeList(list);
  return [first, second];
}

export function clearFilters(...lists: readonly FilterType[]): void {
  for (const list of lists) neighbours.EquipmentManager.setFilterTypeList(list, ALL, ALL);
}

/** What the button of the filter says. */
export function filterText(list: FilterType): string {
  // A level left at all isn't named: two choices give "A/B", one gives just its own name, and none
  // the name of ALL.
  const chosen = filterOf(list).filter(({ id }) => id > 0);
  return chosen.map(({ sName }) => sName).join('/') || ALL.sName;
}
