/*
 * Finds the row of a quality grade and reads single values from it, with getAttrCfg as the shared
 * lookup.
 */
import { CFG_EquipQualityAttr } from '../../autoCFG/ConfigInterface';

/** What the quality grades of defence items and relics mean. */
export class CFG_EquipQualityAttrCfg extends CFG_EquipQualityAttr {
  static getAttrCfg(quality: number): CFG_EquipQualityAttrCfg | null {
    return CFG_EquipQualityAttrCfg.findByKeys([quality], [`找不到品质:${quality}`]);
  }

  /**
   * A quality without a row counts as suit level 0.
   */
  static getSuitLv(quality: number): number {
    return CFG_EquipQualityAttrCfg.getAttrCfg(quality)?.suit_level ?? 0;
  }

  static getSuitScore(quality: number): number {
    return CFG_EquipQualityAttrCfg.getAttrCfg(quality)?.suit_score ?? 0;
  }
}
