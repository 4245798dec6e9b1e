/*
 * Works out how far pets can grow, what levels, stars and talents give, and what comes back of a
 * price already paid. The limits come from one global row, while gains and prices are formulas in
 * the rows, evaluated for a given level. Refunds build on the same level prices that an upgrade
 * asks for, so a change to those formulas changes both.
 */
import { CFG_PetGlobal, CFG_PetQuality, CFG_PetTalent } from '../../autoCFG/ConfigInterface';
import type { AttrEntry, CostEntry } from '../../struct/cells';
import { evaluateAttrs, evaluateCosts } from '../../struct/formulas';

/** Part of a price that comes back. */
export interface ReturnEntry extends CostEntry {
  /**
   * Already applied to count; multiplying by it again would shrink the refund twice.
   */
  readonly ratio: number;
}

/** How far pets can grow. */
export class CFG_PetGlobalEx extends CFG_PetGlobal {
  /**
   * Without the global row the limit is 0, so level 0 already counts as the highest.
   */
  static isMaxLevel(level: number): boolean {
    return level >= (CFG_PetGlobalEx.getOrign()?.max_lv ?? 0);
  }
  static isMaxStar(star: number): boolean {
    return star >= CFG_PetGlobalEx.getMaxStar();
  }
  static getMaxStar(): number {
    return CFG_PetGlobalEx.getOrign()?.max_star ?? 0;
  }
  /** How many stars a pet gains from others with so many. */
  static getCanUpLv(star: number, offered: number): number {
    // Stars beyond the maximum are lost: with a maximum of 10, star 8 and 5 offered give 2. The
    // outer bound keeps a pet above the maximum from getting a negative gain.
    return Math.max(0, Math.min(star + offered, CFG_PetGlobalEx.getMaxStar()) - star);
  }
  static getMaxSkillLevel(): number {
    return CFG_PetGlobalEx.getOrign()?.max_skill_lv ?? 0;
  }
}

/** How pets of a quality grow. */
export class CFG_PetQualityEx extends CFG_PetQuality {
  parseAttrItem(entry: { readonly type: number; readonly value: string }, level: number): AttrEntry {
    return evaluateAttrs([entry], { method: 'parseAttrItem', level })[0]!;
  }
  getAttrTransformByLevel(level: number): AttrEntry[] {
    return (this.lv_attr ?? []).map((entry) => this.parseAttrItem(entry, level));
  }
  getAttrTransformByStar(star: number): AttrEntry[] {
    return (this.star_attr ?? []).map((entry) => this.parseAttrItem(entry, star));
  }
  /** Of going on from a level. */
  getConsumeTransform(level: number, placeholder = 'lv'): CostEntry[] {
    return evaluateCosts(this.lv_consume, { method: 'getConsumeTransform', level, placeholder, step: 1 });
  }

  /** A share of all that was paid for so many levels. */
  getAllConsume(level: number, ratio: number): ReturnEntry[] {
    // Sums by type and id, so items of one type but different ids stay apart.
    const sums = new Map<string, ReturnEntry>();
    // Level 3 takes the prices of going on from 0, 1 and 2; level 0 gives an empty list.
    for (let before = 0; before < level; before++)
      for (const cost of this.getConsumeTransform(before)) {
        const key = `${cost.type}_${cost.id}`;
        sums.set(key, { ...cost, ratio, count: cost.count + (sums.get(key)?.count ?? 0) });
      }
    // The share is taken once from the whole sum: 10, 20 and 30 at a ratio of 0.5 give 30. Nothing
    // is rounded here, so counts can be fractions.
    return [...sums.values()].map((entry) => ({ ...entry, count: entry.count * ratio }));
  }
  /**
   * Only the first reward counts. A worth of 10 at ratio 0.5 for 3 stars gives 15; no stars or no
   * reward gives null.
   */
  getUpStarConsume(stars: number, ratio: number): ReturnEntry | null {
    const worth = this.decompose_rewards[0];
    return stars && worth ? { type: worth.type, id: worth.id, count: worth.count * ratio * stars, ratio } : null;
  }
}

/** What pets learn. */
export class CFG_PetTalentEx extends CFG_PetTalent {
  getAttrTransformByTalentLevel(level: number, placeholder = '#'): AttrEntry[] {
    return evaluateAttrs(this.attr, { method: 'getAttrTransformByTalentLevel', level, placeholder });
  }
}
