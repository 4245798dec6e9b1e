/*
 * Works out the star attributes of a part by handing its row's formulas to evaluateAttrs.
 */
import { CFG_SoulGodEquipItems } from '../../autoCFG/ConfigInterface';
import type { AttrEntry } from '../../struct/cells';
import { evaluateAttrs } from '../../struct/formulas';

/** The parts of the god gear. */
export class CFG_SoulGodEquipItemsEx extends CFG_SoulGodEquipItems {
  /**
   * An unknown part passes undefined on, and a null star goes through unchanged.
   */
  static getAttrByStarLv(part: number, star: number | null, placeholder = '#'): AttrEntry[] {
    const attrs = CFG_SoulGodEquipItemsEx.getOrNull(part)?.star_attr;
    return evaluateAttrs(attrs, { method: 'getAttrByStarLv', level: star, placeholder });
  }
}
