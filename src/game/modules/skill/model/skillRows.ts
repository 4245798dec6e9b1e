import { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { recommendedSkills } from './builds';
import { installedSkill } from './installedSkill';
import type { SkillInfo } from './SkillInfo';
import { SkillInfoManager } from './SkillInfoManager';

/** A skill of the book, and the player's copy if he has one. */
export interface BookSkill {
  readonly row: CFG_SkillLevel;
  /** As it is now: its advanced form if that is awake. */
  readonly shown: CFG_SkillLevel;
  readonly own: SkillInfo | undefined;
  /** It suits the player's hero. */
  readonly isRecommended: boolean;
}

/** Kinds of skills in the order in which screens show them. */
export const KINDS = [
  [1, '基础技能'],
  [3, '战术技能'],
  [2, '核心技能'],
  [4, '终结技能'],
] as const;

export const bookSkill = (row: CFG_SkillLevel, recommended = recommendedSkills()): BookSkill => {
  const own = SkillInfoManager.instance.getSkillById(row.id);
  const shown = (own && installedSkill({ skillId: row.id, flag: own.flag })) || row;
  return { row, own, shown, isRecommended: recommended.has(row.id) };
};

type Order = (skill: BookSkill) => readonly boolean[];
/** What comes first in each list: its first test weighs more than all others. Equal ones go by their number. */
const ORDERS = {
  bar: ({ own, isRecommended }) => [!!own, !!own?.skillGrid, isRecommended, CFG_SkillLevel.upStarIsEnough(own)],
  book: ({ row, own }) => [
    !!own?.skillGrid,
    SkillInfoManager.instance.getSkillCanAward(row.id),
    !!own?.skillMaxQuality,
    CFG_SkillLevel.upLvIsEnough(own, row.attsType),
    !!own,
  ],
} as const satisfies Record<string, Order>;

export function listSkills(kind: number, damageType: number, order: keyof typeof ORDERS): BookSkill[] {
  const weigh = (skill: BookSkill): number =>
    ORDERS[order](skill).reduce((sum: number, holds) => 2 * sum + Number(holds), 0);
  const recommended = recommendedSkills();
  return CFG_SkillLevel.getSkillsByFarType(kind, damageType)
    .map((row) => bookSkill(row, recommended))
    .map((skill) => ({ skill, weight: weigh(skill) }))
    .sort((a, b) => b.weight - a.weight || a.skill.row.id - b.skill.row.id)
    .map(({ skill }) => skill);
}
