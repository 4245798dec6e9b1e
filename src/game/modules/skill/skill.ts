import { CFG_SkillGrid } from '../../../config/autoCFG/ConfigInterface';
import { dot, group, places, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { receiveSkillBook } from './model/receiveSkillBook';
import { SkillInfoManager } from './model/SkillInfoManager';
import { skillDots } from './model/skillPlans';

declare module '../../../neighbours' {
  interface Neighbours {
    SkillInfoManager: {
      /** Before gifts are opened: what the player has now isn't shown as new. */
      noteSkills(): void;
      /** Of the skill that he had then; null if it was new to him. */
      getNotedQuality(skill: number): number | null;
      /** The player has learned it. */
      isActiveSkill(skill: number): boolean;
    };
  }
}

/** Before a draw or a gift: what he has then isn't new. */
let noted: ReadonlyMap<number, number> = new Map();

const answers = {
  noteSkills(): void {
    noted = new Map(SkillInfoManager.instance.allSkills.map((skill) => [skill.skillId, skill.skillQuality]));
  },
  getNotedQuality: (skill: number): number | null => noted.get(skill) ?? null,
  isActiveSkill: (skill: number): boolean => SkillInfoManager.instance.isActiveSkill(skill),
};

/** The skill book: what the player has learnt, and how it grows. */
export const skill = {
  managers: { SkillInfoManager: () => answers },
  receives: { Skill5: receiveSkillBook },
  // biome-ignore format: a table
  dots: () => [
    group('SKILL', 'NAV'),
    group('SKILL_ASSEMBLE_ALL', 'SKILL'),
    dot('SKILL_ASSEMBLE', 'SKILL_ASSEMBLE_ALL', skillDots.checkzpAllRedPoint,
      ['CREATE_ROLE_SUCCESS', 'SKILLFRAGMENT_CHANGE', 'SKILLDATA_CHANGE', 'SKILLSTARDATA_CHANGE',
        ...props('CREATURE_LEVEL')], places(CFG_SkillGrid)),
    group('SKILL_BOOK_ALL', 'SKILL'),
    dot('SKILL_BOOK', 'SKILL_BOOK_ALL', skillDots.checkSkillBookAllRedPoint,
      ['CREATE_ROLE_SUCCESS', 'ITEM_CHANGE', 'SKILLDATA_CHANGE', 'SKILLQUALITYDATA_CHANGE', 'SKILLSTARDATA_CHANGE',
        ...props('EmblemLevel')], places(CFG_SkillGrid)),
  ],
} satisfies Feature;
