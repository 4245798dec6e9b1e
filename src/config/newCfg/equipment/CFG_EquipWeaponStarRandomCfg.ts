import { CFG_EquipWeaponStarRandom } from '../../autoCFG/ConfigInterface';

/** Between which values the random attributes of a weapon lie, by its stars. */
export class CFG_EquipWeaponStarRandomCfg extends CFG_EquipWeaponStarRandom {
  static getStarRandomAttrCfg(star: number, attribute: number): CFG_EquipWeaponStarRandomCfg | null {
    return CFG_EquipWeaponStarRandomCfg.findByKeys(
      [star, attribute],
      [`找不到:${star}星的配置`, `找不到${attribute}类型的属性`],
    );
  }
}
