import { CFG_EquipWeaponStar } from '../../autoCFG/ConfigInterface';

/** The stars of weapons: their price and how many random attributes they open. */
export class CFG_EquipWeaponStarCfg extends CFG_EquipWeaponStar {
  static getEquipStarCfg(star: number): CFG_EquipWeaponStarCfg | null {
    return CFG_EquipWeaponStarCfg.findByKeys([star], [`找不到star:${star}`]);
  }

  static getMaxStar(): number {
    return CFG_EquipWeaponStarCfg.getGroup().at(-1)?.id ?? 0;
  }

  static getMaxRandomAttrNum(): number {
    return CFG_EquipWeaponStarCfg.getGroup().at(-1)?.attr_cnt ?? 0;
  }

  /** The star that gives a weapon more than so many random attributes. */
  static getUnlockRandomAttrStar(count: number): number {
    const star = CFG_EquipWeaponStarCfg.getGroup().find(({ attr_cnt }) => attr_cnt > count);
    return star?.id ?? CFG_EquipWeaponStarCfg.getMaxStar();
  }
}
