/*
 * Connects worn equipment with the rest of the game: it hands out the manager, sends Equip9
 * messages to receiveEquipment, answers a condition about slot strength and describes a tree of
 * red points. In that tree a group only gathers what hangs below it, while a dot brings its own
 * check, the events that concern it and, where it has several copies, the parameters for the
 * check. CREATE_ROLE_SUCCESS makes the manager drop what another role had, so it must come before
 * the new lists, or they would be cleared too. A strength condition without a level is never met,
 * because the level is then Infinity.
 */
import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFG_MaterialMergeCfg } from '../../../config/newCfg/items/CFG_MaterialMergeCfg';
import { CFG_MaterialMergeRedTypeCfg } from '../../../config/newCfg/items/CFG_MaterialMergeRedTypeCfg';
import { StdItemType } from '../../../config/newCfg/items/StdItemType';
import { count, dot, group, props } from '../../../manager/redPoint/describe';
import type { RedPointConfig } from '../../../manager/redPoint/RedPointConfig';
import type { Feature } from '../../Feature';
import type { FilterChoice, FilterType } from '../bag/model/FilterType';
import type { VoItemData } from '../bag/model/VoItemData';
import type { EquipmentData } from './model/EquipmentData';
import { EquipmentManager } from './model/EquipmentManager';
import { receiveEquipment } from './model/receiveEquipment';
import { runeDots } from './model/runeDots';
import { soulCardDots } from './model/soulCardDots';
import { upgradeDots } from './model/upgradeDots';

/**
 * Merges into the one shared interface, so that other modules can be typed against the manager
 * without importing it. This is types only: the object itself comes from managers below, under the
 * same name.
 */
declare module '../../../neighbours' {
  interface Neighbours {
    /**
     * Only these members are declared for others, so a changed signature here reaches callers
     * outside this folder. They see the relic as a VoItemData, although WornEquipment holds an
     * EquipmentData.
     */
    EquipmentManager: {
      /** The relic that the player took off last, until it is back in his bag. */
      takeOffRelicEquip: VoItemData | null;
      /**
       * Takes a slot number and returns the first worn piece that fits, or null for an empty slot.
       * A soul card is matched by its bulletCount, which holds its slot once worn: a card in slot
       * 17 is found by 17, whatever its own type. Other pieces are matched by their type.
       */
      getWearEqDataByType(itemType: number): EquipmentData | null;
      /** Skills that a full suit of relics, or a piece of armour, gives to whoever wears them. */
      getRelicSuitSkill(): number | null;
      getDefendType2Skill(): number | null;
      /** The list's two choices. */
      getFilterTypeList(list: FilterType): readonly FilterChoice[];
      /**
       * Replaces both choices of a list together. They are forgotten when another role enters, and
       * getFilterTypeList then answers with id 0 twice.
       */
      setFilterTypeList(list: FilterType, first: FilterChoice, second: FilterChoice): void;
      /** Key of the piece that was taken off last. */
      getLastOffSeries(): string | null;
      /** Tells what the player loses with the relic that he took off. */
      checkRelicChangeTips(itemType: number): void;
    };
  }
}

/**
 * Dots count from 0 but the checks for armour and relics want slot numbers, so these tables
 * translate: the dot for relic 3, hole 0 asks about GOD_BAG_TYPES[2] and hole 1. Their lengths
 * also decide how many dots there are. Of the soul card table only the length is used, as those
 * checks take the index itself.
 */
const { DEFEND_BAG_TYPES, GOD_BAG_TYPES, SOUL_CARD_BAG_TYPES } = StdItemType;

/** What the player wears. */
export const equipment = {
  managers: { EquipmentManager: () => EquipmentManager.instance },
  receives: { Equip9: receiveEquipment },
  // biome-ignore format: a table
  dots: () => [
    group('EQUIP_UPGRADE', 'NAV'),
    group('WEAPON_UPGRADE_TAB', 'EQUIP_UPGRADE'),
    dot('WEAPON_UPGRADE_PAGE', 'WEAPON_UPGRADE_TAB', (tab) => upgradeDots.getWeaponTabRed(tab),
      ['EQUIPMENT_GRID_STRONG_UPDATE', 'ITEM_CHANGE', ...props('Coin')], count(3)),
    group('DEFEND_UPGRADE_TAB', 'EQUIP_UPGRADE'),
    group('DEFEND_UPGRADE_PAGE', 'DEFEND_UPGRADE_TAB'),
    dot('DEFEND_UPGRADE_ITEM', 'DEFEND_UPGRADE_PAGE', (slot) => upgradeDots.getEquipStrongRed(DEFEND_BAG_TYPES[slot]!),
      ['EQUIPMENT_GRID_STRONG_UPDATE', 'ITEM_CHANGE', ...props('Coin')], count(DEFEND_BAG_TYPES.length)),
    group('RILIC_UPGRADE_TAB', 'EQUIP_UPGRADE'),
    group('RILIC_UPGRADE_PAGE', 'RILIC_UPGRADE_TAB'),
    dot('RILIC_UPGRADE_ITEM', 'RILIC_UPGRADE_PAGE', (slot) => upgradeDots.getRelicBlessRed(GOD_BAG_TYPES[slot]!),
      ['EQUIPMENT_RELIC_BLESS_UPDATE', 'ITEM_CHANGE', ...props('Coin', 'BindStarCoin', 'StarCoin')],
      count(GOD_BAG_TYPES.length)),

    // Merging materials: the table names a dot for each group of recipes
    group('COMBINE_TAB_RED', 'EQUIP_UPGRADE'),
    ...CFG_MaterialMergeRedTypeCfg.getList().flatMap(({ id, redType }): RedPointConfig[] => [
      { id: redType, parentId: 'COMBINE_TAB_RED' },
      {
        id: `${redType}_${id}`,
        parentId: redType,
        // The group id is fixed for each row, and the recipe comes from paramList. For a group 2
        // whose recipes have idx 1 and 2, the check is called with (2, 1) and (2, 2).
        checkFunc: (recipe: number) => upgradeDots.getCombineRedByGroupIdAndSubId(id, recipe),
        updateEvents: [...props('EmblemLevel'), 'EQUIPMENT_GRID_STRONG_UPDATE', 'ITEM_CHANGE', 'CREATE_ROLE_SUCCESS',
          ...props('BindStarCoin')],
        paramList: CFG_MaterialMergeCfg.getSubGroupList(id).map(({ idx }) => idx),
      },
    ]),

    // Runes: five holes in each of the six relics
    group('FUWEN_MAIN', 'NAV'),
    dot('FUWEN_COMBINE', 'FUWEN_MAIN', () => runeDots.getFuwenCombineRed(),
      ['CREATE_ROLE_SUCCESS', 'EQUIPMENT_FUWEN_LIST_UPDATE', 'EQUIPMENT_FUWEN_INLAY_UPDATE']),
    ...([1, 2, 3, 4, 5, 6] as const).flatMap((relic) => [
      group(`FUWEN_RELIC${relic}_RED`, 'FUWEN_MAIN'),
      dot(`FUWEN_RELIC${relic}_HOLE_RED`, `FUWEN_RELIC${relic}_RED`,
        (hole) => runeDots.getFuwenHoleAndItemRed(GOD_BAG_TYPES[relic - 1]!, hole + 1),
        [...props('CREATURE_LEVEL'), 'EQUIPMENT_FUWEN_LIST_UPDATE', 'EQUIPMENT_FUWEN_INLAY_UPDATE',
          'CREATE_ROLE_SUCCESS', ...props('RelicFuWenUnlockPos', 'BindStarCoin')], count(5)),
    ]),

    group('SOUL_CARD_ENTRANCE', 'NAV'),
    group('SOUL_CARD_BAG_TAB', 'SOUL_CARD_ENTRANCE'),
    dot('SOUL_CARD_HOLE_ITEM', 'SOUL_CARD_BAG_TAB', (slot) => soulCardDots.getSoulCardHoleRed(slot),
      [...props('SoulCardUnlockFlag'), 'EQUIPMENT_UPDATE', 'ITEM_CHANGE', ...props('SoulCarditem1')],
      count(SOUL_CARD_BAG_TYPES.length)),
    group('SOUL_CARD_UPGRADE_TAB', 'SOUL_CARD_ENTRANCE'),
    dot('SOUL_CARD_GRID_UPGRADE_ITEM', 'SOUL_CARD_UPGRADE_TAB', (slot) => soulCardDots.getSoulCardUpgradeRed(slot),
      [...props('SoulCardUnlockFlag'), 'EQUIPMENT_GRID_STRONG_UPDATE', 'ITEM_CHANGE', ...props('SoulCarditem2')],
      count(SOUL_CARD_BAG_TYPES.length)),
  ],
  conditions: {
    met: {
      // A slot is strong enough.
      [gameProto.enum_def.ActorCondition.emAC_DefendGridStrong]: ({
        value: slot = 0,
        values: [level = Infinity] = [],
      }) => EquipmentManager.instance.getEquipGridStrong(slot) >= level,
    },
  },
  // Comes with the numbers of the hero, before his equipment.
  hears: { CREATE_ROLE_SUCCESS: () => EquipmentManager.instance.enter(App.acModel!.roleId) },
} satisfies Feature;
