import { CFG_SkillGrid } from '../../autoCFG/ConfigInterface';
import { ConditionStd } from '../../struct/ConditionStd';

/** The slots of the skill bar. */
export class CFG_SkillGrid_Int extends CFG_SkillGrid {
  /** Whether the slot is open. */
  static checkAchieve(slot: number): boolean {
    return ConditionStd.checkAllMet(CFG_SkillGrid_Int.getOrNull(slot)?.condition);
  }
}
