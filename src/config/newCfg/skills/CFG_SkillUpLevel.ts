import { CFG_SkillUpLevel_Int } from '../../autoCFG/ConfigInterface';
import type { AttrEntry, CostEntry } from '../../struct/cells';
import { evaluateAttrs, evaluateCosts } from '../../struct/formulas';

/** Prices are whole tens. */
const PRICE_STEP = 10;

/** The level curves of the skills, one for each damage type. */
export class CFG_SkillUpLevel extends CFG_SkillUpLevel_Int {
  /** The price of reaching a level. */
  getConsumeTransform(level: number | null): CostEntry[] {
    return evaluateCosts(this.consume, { method: 'getConsumeTransform', level, step: PRICE_STEP });
  }

  getAttrTransformByLevel(level: number | null): AttrEntry[] {
    return evaluateAttrs(this.attr, { method: 'getAttrTransformByLevel', level, zeroAtZero: true, exact: true });
  }
}
