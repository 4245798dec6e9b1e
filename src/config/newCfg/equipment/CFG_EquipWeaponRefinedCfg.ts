import { CFG_EquipWeaponRefined } from '../../autoCFG/ConfigInterface';

/** The refining levels of weapons. */
export class CFG_EquipWeaponRefinedCfg extends CFG_EquipWeaponRefined {
  static getRefineCfg(level: number): CFG_EquipWeaponRefinedCfg | null {
    return CFG_EquipWeaponRefinedCfg.getByKeys(level);
  }

  static getRefineMaxLv(): number {
    return CFG_EquipWeaponRefinedCfg.getGroup().length;
  }

  /** The highest level that a weapon with so many stars can reach. */
  static getLimitRefineMaxLv(star: number): number {
    return CFG_EquipWeaponRefinedCfg.getGroup().findLast(({ star_limit }) => star_limit <= star)?.id ?? 0;
  }

  /** How many levels a weapon rises by so much experience, counted from the start of its level. */
  static getCanUpLv(level: number, added: number): number {
    const experience = (CFG_EquipWeaponRefinedCfg.getByKeys(level)?.exp ?? 0) + added;
    const levels = CFG_EquipWeaponRefinedCfg.getGroup();
    return levels.length ? (levels.findLast(({ exp }) => exp <= experience)?.id ?? 0) - level : 0;
  }
}
