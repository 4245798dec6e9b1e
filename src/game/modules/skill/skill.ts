import type { Feature } from '../../Feature';
import { SkillInfoManager } from './model/SkillInfoManager';
import { skillDots } from './model/skillPlans';

/** Before a draw or a gift: what he has then isn't new. */
let noted: ReadonlyMap<number, number> = new Map();

const answers = {
  noteSkills(): void {
    noted = new Map(SkillInfoManager.instance.allSkills.map((skill) => [skill.skillId, skill.skillQuality]));
  },
  getNotedQuality: (skill: number): number | null => noted.get(skill) ?? null,
  isActiveSkill: (skill: number): boolean => SkillInfoManager.instance.isActiveSkill(skill),
  ...skillDots,
};

/** The skill book: what the player has learnt, and how it grows. */
export const skill = { managers: { SkillInfoManager: () => answers } } satisfies Feature;
