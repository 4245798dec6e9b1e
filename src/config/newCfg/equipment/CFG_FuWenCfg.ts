/*
 * Finds runes by id, lists the types that occur and works out a rune's attributes for a quality.
 */
import { CFG_FuWen } from '../../autoCFG/ConfigInterface';
import type { AttrEntry } from '../../struct/cells';
import { evaluateAttrs } from '../../struct/formulas';

/** The runes. */
export class CFG_FuWenCfg extends CFG_FuWen {
  static getFuWenCfg(id: number): CFG_FuWenCfg | null {
    return CFG_FuWenCfg.findByKeys([id], [`找不到符文id:${id}`]);
  }

  /**
   * Each type appears once, where it first occurs: rows of types 2, 1, 2 give 2, 1.
   */
  static getFuwenTypeList(): readonly number[] {
    return [...new Set(CFG_FuWenCfg.getGroup().map(({ type }) => type))];
  }

  getAttrTransformByQaulity(quality: number | null): AttrEntry[] {
    return evaluateAttrs(this.attrs, { method: 'getAttrTransformByQaulity', level: quality });
  }
}
