/*
 * Finds a blessing level's row and tells how many levels there are.
 */
import { CFG_EquipRelicBless } from '../../autoCFG/ConfigInterface';

/** The blessing levels of relics. */
export class CFG_EquipRelicBlessCfg extends CFG_EquipRelicBless {
  static getBlessEquipLvCfg(level: number): CFG_EquipRelicBlessCfg | null {
    return CFG_EquipRelicBlessCfg.findByKeys([level], [`找不到level:${level}`]);
  }

  /**
   * Counts rows, so levels must run from 1 without gaps.
   */
  static getMaxLv(): number {
    return CFG_EquipRelicBlessCfg.getGroup().length;
  }
}
