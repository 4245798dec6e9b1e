/*
 * Answers whether worn pieces, weapons or merging recipes can be improved right now with what the
 * player holds. Strength, stars, refinement and blessing look up the row one level above the
 * present one, and a missing row or a closed feature means false; then the cost is compared with
 * the bags and the hero's properties. The checks for whole groups stop at the first yes. Nothing
 * is stored here, so each call reads the present state.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFG_EquipBase } from '../../../../config/autoCFG/ConfigInterface';
import { canPay } from '../../../../config/newCfg/canPay';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_EquipRelicBlessCfg } from '../../../../config/newCfg/equipment/CFG_EquipRelicBlessCfg';
import { CFG_EquipStrongAttrCfg } from '../../../../config/newCfg/equipment/CFG_EquipStrongAttrCfg';
import { CFG_EquipStrongConsumeCfg } from '../../../../config/newCfg/equipment/CFG_EquipStrongConsumeCfg';
import { CFG_EquipWeaponRefinedCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponRefinedCfg';
import { CFG_EquipWeaponStarCfg } from '../../../../config/newCfg/equipment/CFG_EquipWeaponStarCfg';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { CFG_MaterialMergeCfg } from '../../../../config/newCfg/items/CFG_MaterialMergeCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { BagInfo } from '../../bag/model/BagInfo';
import type { EquipmentData } from './EquipmentData';
import { StrengthViewType } from './upgradeKinds';
import { equipment, strengthKind } from './WornEquipment';

const { enBag_Weapon } = gameProto.enum_def.BagType;

/**
 * While there is no hero the amount is -1, so even a cost of 0 doesn't pass.
 */
const has = (property: number, count: number): boolean => (App.acModel?.getPropValueAsNumber(property) ?? -1) >= count;

const bags = (): BagInfo => App.UserController.bagInfo;

/** Weapons without a star are used up for others. */
const food = (): EquipmentData[] =>
  bags()
    .getAllEquips(enBag_Weapon)
    .filter(({ star }) => star === 0);
/**
 * Callers make this map once and hand it to canRise, which then needs a lookup for each weapon and
 * no further walk through the bag.
 */
function foodById(): ReadonlyMap<number, number> {
  const counts = new Map<number, number>();
  for (const { itemConfigId: id } of food()) counts.set(id, (counts.get(id) ?? 0) + 1);
  return counts;
}

/** It eats weapons of its kind, or the iron for its quality. Of that each pile counts once. */
function canRise(weapon: EquipmentData, twins: ReadonlyMap<number, number>): boolean {
  const next = CFG_EquipWeaponStarCfg.getByKeys(weapon.star + 1);
  if (!next) return false;
  // A weapon without a star that lies in the bag is in the counts too, but can't eat itself: of
  // three alike in the bag, each has 2 others. One that has a star was not counted, so nothing is
  // taken off.
  const isAmongThem = weapon.star === 0 && !!bags().getThing(enBag_Weapon, weapon.series);
  const others = (twins.get(weapon.itemConfigId) ?? 0) - (isAmongThem ? 1 : 0);
  if (others >= next.material_cnt) return true;
  // Quality counts from 1 and the list from 0.
  const iron = CFG_EquipBase.getOrign()?.weapon_material[weapon.getQuality() - 1] ?? 0;
  // Iron fills the gap that the twins leave. With 1 twin and a need of 3, two piles are enough
  // whatever their size, while a single pile of 50 is not.
  return bags().getItemNumById(iron) > 0 && others + bags().getAllItemById(iron).length >= next.material_cnt;
}

/**
 * Whether something that is worn can be made better at once. Every change in a bag asks all of these, so they ask the
 * tables for the next level alone, and walk through a bag once at most.
 */
export const upgradeDots = {
  getEquipStrongRed(slot: number): boolean {
    if (!CFGFunction.isOpen(FuncId.DefenceStrength) || !equipment.getWearEqDataByType(slot)) return false;
    const level = equipment.getEquipGridStrong(slot);
    // The row of the next level holds the amounts, while the consume table is asked with the
    // present level and names the material. At the top level there is no next row, so the material
    // is missing too and the answer is false.
    const next = CFG_EquipStrongAttrCfg.getStrongAttrCfg(strengthKind(slot), level + 1);
    const material = next && CFG_EquipStrongConsumeCfg.getStrongConsumeId(slot, level);
    if (!material) return false;
    const bag = StdItemType.getBagType(CFG_Item.getOrNull(material)?.type ?? 0);
    return bags().getThingNumByItemId(bag, material) >= next.count && has(next.consume.type, next.consume.count);
  },

  getAllDefendStrongRed(): boolean {
    // The method can be passed bare because it names upgradeDots and not `this`. `some` also hands
    // over the index, which a second parameter would receive.
    return StdItemType.DEFEND_BAG_TYPES.some(upgradeDots.getEquipStrongRed);
  },

  getWeaponTabRed(tab: StrengthViewType): boolean {
    if (tab === StrengthViewType.STRENGTH) return StdItemType.WEAPON_BAG_TYPES.some(upgradeDots.getEquipStrongRed);
    if (tab === StrengthViewType.REFINE) return upgradeDots.getWeaponRefineRed();
    return tab === StrengthViewType.STAR && upgradeDots.getAllWeaponStarRed();
  },

  getWeaponStarRed(weapon: EquipmentData): boolean {
    return CFGFunction.isOpen(FuncId.WeaponStar) && canRise(weapon, foodById());
  },
  getAllWeaponStarRed(): boolean {
    if (!CFGFunction.isOpen(FuncId.WeaponStar)) return false;
    // Counted once for the whole list, not again for each weapon.
    const twins = foodById();
    return equipment.getCanUpStarEquipList().some((weapon) => canRise(weapon, twins));
  },

  /** Whether plain weapons would lift the worn one to its next refinement. */
  getWeaponRefineRed(): boolean {
    const [weapon] = equipment.wornIn(StdItemType.WEAPON_BAG_TYPES);
    const rules = CFG_EquipBase.getOrign();
    const next = weapon && CFG_EquipWeaponRefinedCfg.getRefineCfg(weapon.refineLv + 1);
    if (!next || next.star_limit > weapon.star || !rules || !CFGFunction.isOpen(FuncId.WeaponRefine)) return false;
    const meals = food().filter((one) => one.getQuality() <= rules.weapon_quality);
    // If two weapons give 60 each, the gain is 120 and fills a need of 100 from nothing; one alone
    // doesn't. A quality without an entry adds 0.
    const gain = meals.reduce((sum, one) => sum + (rules.weapon_eat_exp[one.getQuality() - 1] ?? 0), 0);
    // Experience that already suffices lights no dot by itself: there must be a weapon to eat.
    return meals.length > 0 && weapon.refinedExp + gain >= next.exp;
  },

  getRelicBlessRed(slot: number): boolean {
    const relic = equipment.getWearEqDataByType(slot);
    // A closed feature and an empty slot both end as no next row.
    const next =
      relic && CFGFunction.isOpen(FuncId.RelicBless) ? CFG_EquipRelicBlessCfg.getByKeys(relic.blessLv + 1) : null;
    return !!next && canPay(next.consume);
  },
  getAllRelicBlessRed(): boolean {
    return StdItemType.GOD_BAG_TYPES.some(upgradeDots.getRelicBlessRed);
  },

  getCombineRedByGroupIdAndSubId(group: number, recipe: number): boolean {
    const row = CFG_MaterialMergeCfg.getByKeys(group, recipe);
    return (
      !!row && CFGFunction.isOpen(FuncId.Combine) && ConditionStd.checkAllMet(row.condition) && canPay(row.consumes)
    );
  },
  /** Where the merging window opens: a group, and the place of a recipe among those that it offers. */
  getCombineRedIndex(): readonly [group: number, place: number] {
    // Recipes are checked by their idx, but the answer holds the position in the list: a first
    // recipe with idx 7 gives 0. When nothing can be merged the result is [0, 0], so it can't be
    // told from a find at the very start of a group 0.
    for (const [group, recipes] of CFG_MaterialMergeCfg.getBigGroupList()) {
      const place = recipes.findIndex(({ idx }) => upgradeDots.getCombineRedByGroupIdAndSubId(group, idx));
      if (place >= 0) return [group, place];
    }
    return [0, 0];
  },
};
