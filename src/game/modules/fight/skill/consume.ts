/*
 * Tells whether a skill can be paid for: a skill without costs passes, one missing cost is enough
 * to fail, and so is an item that can't be parsed.
 */
import type { CFG_SkillLevel } from '../../../../config/newCfg/skills/CFG_SkillLevel';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { TIPS_TYPE } from '../../../../manager/global/costs';
import type { VoSkill } from '../../../skill/VoSkill';

type Cost = NonNullable<CFG_SkillLevel['consume']>[number];
export const hasEnough = ({ id, type, count }: Cost, tip?: TIPS_TYPE): boolean =>
  !!GlobalFunc.parseItem(id, type, count)?.getEnough(tip);
/** The player has what the skill costs. */
export const checkSkillConsume = ({ cfgSkill }: VoSkill): boolean =>
  (cfgSkill?.consume ?? []).every((cost) => hasEnough(cost));
