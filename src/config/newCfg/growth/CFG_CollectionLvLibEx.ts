import { CFG_CollectionLvLib } from '../../autoCFG/ConfigInterface';
import type { AttrEntry, CostEntry } from '../../struct/cells';
import { evaluateAttrs, evaluateCosts } from '../../struct/formulas';

/** How collectibles grow with their levels. Many share a curve. */
export class CFG_CollectionLvLibEx extends CFG_CollectionLvLib {
  /** The price of reaching a level. */
  getConsumeTransform(level: number | null, placeholder?: string): CostEntry[] {
    return evaluateCosts(this.consume, { method: 'getConsumeTransform', level, placeholder });
  }
  getAttrTransformByLevel(level: number | null, placeholder?: string): AttrEntry[] {
    return evaluateAttrs(this.attr, { method: 'getAttrTransformByLevel', level, placeholder, zeroAtZero: true });
  }
}
