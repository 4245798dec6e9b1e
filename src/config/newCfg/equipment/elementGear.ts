/*
 * Answers what a piece of element gear gives at a stage, how far it can be strengthened, what
 * tempering costs and adds, and what breaking it returns. Each class adds lookups to the table it
 * extends, and a lookup that finds no row gives null, mostly with a text in `Logger`. Breaking
 * joins three tables: element and place give a rule, rule and stage give a count, and the base row
 * names the item.
 */
import { Logger } from '../../../framework/log/Logger';
import {
  CFG_EleEquipTemper,
  CFG_ElementEquip,
  CFG_ElementEquipBase,
  CFG_ElementEquipBreak,
  CFG_ElementEquipBreakIds,
  CFG_ElementEquipStrong,
} from '../../autoCFG/ConfigInterface';
import type { AttrEntry, CostEntry, RewardEntry } from '../../struct/cells';
import { evaluateAttrs, evaluateCosts } from '../../struct/formulas';
import { CFG_BuffType_Const as Attr } from '../core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../core/CFG_PropId_Const';

// Gear of the elements, which count physical, ice, fire, holy and dark, from 1. Skills and powers have other orders.

const POWERS: readonly number[] = [
  Attr.aPhysicalPower,
  Attr.aForstPower,
  Attr.aFlamePower,
  Attr.aHolyPower,
  Attr.aLightPower,
];
/** It counts against the element itself. */
export const isPower = ({ type }: Pick<AttrEntry, 'type'>): boolean => POWERS.includes(type);

/** The stages of each piece. */
export class CFG_ElementEquipCfg extends CFG_ElementEquip {
  static getElementStageList(item: number): readonly CFG_ElementEquipCfg[] {
    return CFG_ElementEquipCfg.getGroup(item);
  }
  static getMaxLv(item: number): number {
    // Counts the rows of the piece, so it equals the highest stage as long as stages run from 1
    // without gaps. An unknown item gives 0, on which `getElementStageCfg` relies.
    return CFG_ElementEquipCfg.getGroup(item).length;
  }
  static getElementStageCfg(item: number, stage: number): CFG_ElementEquipCfg | null {
    // The item is known to have rows here, so what can still be missing is the stage, the second
    // key with the second text.
    if (CFG_ElementEquipCfg.getMaxLv(item)) return CFG_ElementEquipCfg.findByKeys([item, stage], ['', noStage(stage)]);
    Logger.log(`找不到itemId:${item}`);
    return null;
  }

  /** What it does against the element itself. */
  static getElementPowerAttr(item: number, stage: number): AttrEntry | null {
    // Where a stage lists several powers the last one counts: of ice 20, health 50 and fire 30 it
    // is fire.
    return CFG_ElementEquipCfg.getElementStageCfg(item, stage)?.attr?.findLast(isPower) ?? null;
  }
  static getExcludePowerAttr(item: number, stage: number): AttrEntry[] | null {
    const attrs = CFG_ElementEquipCfg.getElementStageCfg(item, stage)?.attr;
    // Null means that the stage is missing or has no attributes; an empty list means that all it
    // has are powers. Callers have to handle both.
    return attrs?.length ? attrs.filter((attr) => !isPower(attr)) : null;
  }
}

/** The levels to which the places of an element can be strengthened. */
export class CFG_ElementEquipStrongCfg extends CFG_ElementEquipStrong {
  static getElementStrongList(element: number): readonly CFG_ElementEquipStrongCfg[] {
    return CFG_ElementEquipStrongCfg.getGroup(element);
  }
  static getMaxStrong(element: number): number {
    return CFG_ElementEquipStrongCfg.getGroup(element).length;
  }
  static getElementStrongCfg(element: number, level: number): CFG_ElementEquipStrongCfg | null {
    const row = CFG_ElementEquipStrongCfg.getByKeys(element, level);
    if (row) return row;
    // An element that has rows merely lacks this level, which is logged; an element without rows
    // is an error.
    if (CFG_ElementEquipStrongCfg.getMaxStrong(element)) Logger.log(noStage(level));
    else Logger.error(noElement(element));
    return null;
  }
}

/** How the powers are tempered: those of the elements, and chaos, the sixth. */
export class CFG_EleEquipTemperCfg extends CFG_EleEquipTemper {
  static getElementRefineCfg(power: number): CFG_EleEquipTemperCfg | null {
    return CFG_EleEquipTemperCfg.findByKeys([power], [`找不到元素type:${power}`]);
  }

  getAttrTransformByLevel(level: number, placeholder = '#'): AttrEntry[] {
    // The level takes the place of the placeholder in each formula: '5*#' at level 5 gives 25.
    return evaluateAttrs(this.attr, { method: 'getAttrTransformByLevel', level, placeholder });
  }
  /** Of reaching a level. */
  getCostTransformByLevel(level: number, placeholder = 'lv'): CostEntry[] {
    return evaluateCosts(this.consumes, { method: 'getCostTransformByLevel', level, placeholder, step: 1 });
  }
}

/** By which rule a piece is broken. Places of an element count from 1. */
export class CFG_ElementEquipBreakIdsCfg extends CFG_ElementEquipBreakIds {
  static getElementBreakRuleId(element: number, place: number): number | null {
    // Within this method `missing` is the list of texts, one for each key in the same order, and
    // hides the function of that name.
    const missing = [noElement(element), `找不到pos:${place}`];
    // A rule of 0 passes through unchanged, since `??` replaces just null and undefined.
    return CFG_ElementEquipBreakIdsCfg.findByKeys([element, place], missing)?.rule_idx ?? null;
  }
}

/** What breaking a piece gives. */
export class CFG_ElementEquipBreakCfg extends CFG_ElementEquipBreak {
  static getElementBreakAwards(element: number, place: number, stage: number): RewardEntry | null {
    const rule = CFG_ElementEquipBreakIdsCfg.getElementBreakRuleId(element, place);
    // Stops at null as well as at 0, so 0 can't be used as the id of a rule.
    if (!rule) return missing(`找不到ruleId:${rule}`);
    const steps = [`找不到ruleId的方案:${rule}`, `找不到ruleId的stageLv方案:${rule} stageLv:${stage}`];
    const row = CFG_ElementEquipBreakCfg.findByKeys([rule, stage], steps);
    if (!row) return null;
    const rules = CFG_ElementEquipBase.getOrign();
    if (!rules) return missing(`找不到type:${element} 的基础配置`);
    // Elements count from 1 and the list from 0, so element 3 takes the item at index 2.
    const id = rules.break_items[element - 1];
    // An element beyond the list and an entry of 0 both end in null, never in a reward without an
    // item.
    return id ? { type: Prop.Item, id, count: row.count } : missing(`找不到ItemdId的道具:${id}`);
  }
}

const noStage = (stage: number): string => `找不到stageLv:${stage}`;
const noElement = (element: number): string => `找不到type:${element}`;

/**
 * Returns null so that a caller can report and leave in a single expression.
 */
function missing(text: string): null {
  Logger.error(text);
  return null;
}
