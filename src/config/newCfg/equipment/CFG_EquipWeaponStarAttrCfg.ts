/*
 * Turns a damage type, a star and a quality into attributes, and finds the star from which an
 * attribute counts. The base attributes are filtered out of the full list, so both follow the same
 * formula. The questions about the last star and the unlocking star work on the whole group of a
 * damage type instead.
 */
import { Logger } from '../../../framework/log/Logger';
import { CFG_EquipWeaponStarAttr } from '../../autoCFG/ConfigInterface';
import { ComAttr } from '../../struct/ComAttr';
import { CFG_BuffType_Const } from '../core/CFG_BuffType_Const';

const BASE_KINDS: readonly number[] = [
  CFG_BuffType_Const.aMaxHpAdd,
  CFG_BuffType_Const.aAttackAdd,
  CFG_BuffType_Const.aDefenceAdd,
];

/** What the stars give weapons of a damage type. */
export class CFG_EquipWeaponStarAttrCfg extends CFG_EquipWeaponStarAttr {
  static getWeaponStarAttr(damageType: number, star: number): CFG_EquipWeaponStarAttrCfg | null {
    return CFG_EquipWeaponStarAttrCfg.findByKeys([damageType, star], [`找不到id:${damageType}`]);
  }

  /** For a weapon of that quality. */
  static getStarAttrs(damageType: number, star: number, quality: number): ComAttr[] {
    const attrs = CFG_EquipWeaponStarAttrCfg.getWeaponStarAttr(damageType, star)?.attr ?? [];
    // Quality 1 gives plain v0 and each further grade adds v1: v0 = 100, v1 = 20 and quality 3
    // make 100 + 20 * 2 = 140.
    return ComAttr.toComAttrArray(attrs.map(({ type, v0, v1 }) => ({ type, value: v0 + v1 * (quality - 1) })));
  }

  /** Only health, attack and defence. */
  static getStarBaseAttr(damageType: number, star: number, quality: number): ComAttr[] {
    const attrs = CFG_EquipWeaponStarAttrCfg.getStarAttrs(damageType, star, quality);
    return attrs.filter(({ type, value }) => value > 0 && BASE_KINDS.includes(type));
  }

  static getMaxLv(damageType: number): number {
    return CFG_EquipWeaponStarAttrCfg.getGroup(damageType).length;
  }

  /** The star from which on an attribute counts; the last one if it never does. */
  static getAttrUnlockStar(damageType: number, attribute: number): number | null {
    const stars = CFG_EquipWeaponStarAttrCfg.getGroup(damageType);
    if (!stars.length) {
      Logger.error(`找不到id:${damageType}`);
      return null;
    }
    // Relies on rows in rising order of stars. Quality plays no part: v0 = 0 with v1 = 5 already
    // counts.
    const first = stars.find(({ attr }) => attr.some(({ type, v0, v1 }) => type === attribute && (v0 || v1)));
    return first?.star ?? stars.length;
  }
}
