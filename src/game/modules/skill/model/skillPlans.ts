/*
 * Plans level and quality rises for the skills in the book, and uses the same plans to decide on
 * red dots. Nothing here spends or sends anything: planLevels simulates the purchases in a purse
 * of its own and returns how often each skill can rise. The book is fetched once at load, which
 * holds because SkillInfoManager.clear empties the instance instead of replacing it.
 */
import { CFG_SkillBase, CFG_SkillGrid } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { CFG_SkillUpLevel } from '../../../../config/newCfg/skills/CFG_SkillUpLevel';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ownedAmount } from '../../commonComp/prices/ownedAmount';
import type { SkillInfo } from './SkillInfo';
import { SkillInfoManager } from './SkillInfoManager';

// What one press of a button can do for the whole book, and where that shows a red dot.

const book = SkillInfoManager.instance;
/**
 * planBook leaves out skills of type 0, which is also what attsType gives for a skill without a
 * config row.
 */
const DAMAGE_TYPES = [1, 2, 3, 4, 5];

/** Levels that the player can pay for, in turns, so that all skills of the list get their share. */
export function planLevels(skills: readonly SkillInfo[]): { skill_id: number; times: number }[] {
  // Holds what remains of an item once the plan has spent some of it; until then left asks for the
  // amount the player owns.
  const purse = new Map<string, number>();
  const left = (type: number, id: number): number => {
    const item = GlobalFunc.parseItem(id, type, 0);
    return purse.get(`${type}_${id}`) ?? (item ? (ownedAmount(item) ?? 0) : 0);
  };
  const perStar = CFG_SkillBase.getOrign()?.star_lv_limit ?? 0;
  const plans = skills.flatMap((skill) => {
    const curve = CFG_SkillUpLevel.getOrNull(skill.attsType);
    // With 10 levels per star, a skill with 2 stars may reach level 30, or the curve's max if that
    // is lower. A product of 0 means that stars set no limit.
    const most = Math.min(curve?.max ?? 0, perStar * (skill.skillStar + 1) || Infinity);
    return curve ? [{ skill_id: skill.skillId, times: 0, from: skill.skillLv, curve, most }] : [];
  });
  for (let open = plans; open.length; ) {
    // This filter also buys: each pass gives every open skill one level, in list order. A skill
    // that fails is dropped for good, since the purse only shrinks. The curve's max bounds the
    // passes.
    open = open.filter((plan) => {
      const level = plan.from + plan.times + 1;
      const costs = level <= plan.most ? plan.curve.getConsumeTransform(level) : null;
      // Beyond the highest level costs is null, which ends the plan too. Every cost is checked
      // before any is taken, so a skill that can't rise uses up nothing.
      if (!costs?.every(({ type, id, count }) => left(type, id) >= count)) return false;
      for (const { type, id, count } of costs) purse.set(`${type}_${id}`, left(type, id) - count);
      plan.times++;
      return true;
    });
  }
  return plans.filter(({ times }) => times).map(({ skill_id, times }) => ({ skill_id, times }));
}

export const planQualities = (skills = book.listSkills): { skill_id: number }[] =>
  skills.filter(({ skillMaxQuality }) => skillMaxQuality > 0).map(({ skillId }) => ({ skill_id: skillId }));

/** Each damage type reckons with all that the player has. The server sells what he can pay in the end. */
export const planBook = (): { skill_id: number; times: number }[] =>
  DAMAGE_TYPES.flatMap((type) => planLevels(book.listSkills.filter(({ attsType }) => attsType === type)));

export const skillDots = {
  checkzpAllRedPoint(place: number): boolean {
    // place is a position in the list, counted from 0, not the id of a row.
    const slot = CFG_SkillGrid.getList()[place];
    if (!slot || !ConditionStd.checkAllMet(slot.condition)) return false;
    return book.filterSkillsByType(slot.type).some((skill) => CFG_SkillLevel.canPayStar(skill));
  },
  checkSkillBookAllRedPoint(place: number): boolean {
    const slot = CFG_SkillGrid.getList()[place];
    if (!slot || !CFGFunction.canOpen(FuncId.SkillBooksPage, false)) return false;
    const skills = book.filterSkillsByType(slot.type);
    // One waiting reward is enough for the dot; the level plan comes last and runs only if nothing
    // before it has settled the answer.
    const waits = skills.some(({ skillId }) => book.getSkillCanAward(skillId));
    return waits || planQualities(skills).length > 0 || planLevels(skills).length > 0;
  },
};
