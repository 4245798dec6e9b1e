/**
 * Turns the number of a kind into an icon name. Most getters look it up in a frozen-by-type table
 * and fall back to one fixed name when the number has no entry, so an unknown number still yields
 * a name. Weapons have no table: their name is computed from the number, and nothing there catches
 * an unknown one.
 */
type Icons = Readonly<Record<number, string>>;

const ELEMENTS: Icons = {
  1: 'icon_common_017',
  2: 'icon_common_016',
  3: 'icon_common_015',
  4: 'icon_common_018',
  5: 'icon_common_019',
};
const SKILL_RANGES: Icons = {
  8: 'icon_common_110',
  9: 'icon_common_108',
  10: 'icon_common_109',
  11: 'icon_common_036',
};
const BUFFS: Icons = { 5: 'icon_common_003', 9: 'icon_common_001', 11: 'icon_common_002' };
const SKILL_KINDS: Icons = {
  1: 'icon_common_039',
  2: 'icon_common_040',
  3: 'icon_common_041',
  4: 'icon_common_042',
};
const SCENES_ON_MAIN_SCREEN: Icons = { 1: 'icon_zjm_031', 2: 'icon_zjm_030', 3: 'icon_zjm_013' };
const SCENES_ON_MAP: Icons = { 1: 'icon_dt_015', 2: 'icon_dt_016', 3: 'icon_dt_017' };

/** Before the icon of weapon type 1. */
const WEAPONS = 64;

/** Names of the icons that stand for a kind of something. The caller knows which atlas they are in. */
export class ImgPathMgr {
  /** Elements of skills and weapons. */
  static getAttrsTypePng(attsType: number): string {
    return ELEMENTS[attsType] ?? 'icon_common_017';
  }
  static getSkillTypePng(skillFarType: number): string {
    return SKILL_RANGES[skillFarType] ?? 'icon_common_110';
  }
  static getWeaponTypePng(type: number): string {
    // Weapon type 1 gives 64 + 1 = 65, padded to icon_common_065. From type 36 on the number has
    // three digits and needs no padding.
    return `icon_common_${String(WEAPONS + type).padStart(3, '0')}`;
  }
  static getBuffTypeIcon(type: number): string {
    return BUFFS[type] ?? 'icon_common_003';
  }
  static getTypePng(skillSonType: number): string {
    return SKILL_KINDS[skillSonType] ?? 'icon_common_039';
  }
  static getMapTypePng(sceneType: number): string {
    // Both scene getters take the same scene numbers but read different tables, so type 2 is
    // icon_zjm_030 here and icon_dt_016 there.
    return SCENES_ON_MAIN_SCREEN[sceneType] ?? 'icon_zjm_031';
  }
  static getMap1TypePng(sceneType: number): string {
    return SCENES_ON_MAP[sceneType] ?? 'icon_dt_015';
  }
}
