import { Logger } from '../../../framework/log/Logger';
import { CFG_SkillStar_Int } from '../../autoCFG/ConfigInterface';
import type { AttrEntry, CostEntry } from '../../struct/cells';

const WINDOW = 5;
/** How many stars beyond the present one are shown. */
const AHEAD = 2;

/** The star ladders of the skills. */
export class CFG_SkillStar extends CFG_SkillStar_Int {
  // For the screen that asked last: what the star adds, whether it is reached, whether it is the present one.
  descAttr: readonly AttrEntry[] = [];
  isLock = false;
  isNew = false;

  static getInIdLevelIndex(ladder: number, star: number): CFG_SkillStar | null {
    const row = CFG_SkillStar.getByKeys(ladder, star);
    if (!row) Logger.error(`找不到技能 id:${ladder} lv:${star}`);
    return row;
  }

  static getMaxLv(ladder: number): number {
    return CFG_SkillStar.getGroup(ladder).length;
  }

  /** The price of reaching a star, paid in the skill's own fragments. */
  static getConsume(ladder: number, star: number, fragment: number): CostEntry[] {
    if (star > CFG_SkillStar.getMaxLv(ladder)) return [];
    const costs = CFG_SkillStar.getInIdLevelIndex(ladder, star)?.consume ?? [];
    return costs.map(({ id, count }) => ({ type: fragment, id, count }));
  }

  /** As many stars as the window holds, with the present one in its middle where possible. */
  static getAroundFiveStars(ladder: number, star: number, hasStar: boolean, window = WINDOW): readonly CFG_SkillStar[] {
    const rows = CFG_SkillStar.show(ladder, star, hasStar, 'getAroundFiveStars');
    const distances = rows.map(({ level }) => Math.abs(level - star));
    const nearest = distances.indexOf(Math.min(...distances));
    const start = Math.max(0, Math.min(nearest - Math.floor(window / 2), rows.length - window));
    return rows.slice(start, start + window);
  }

  /** The first stars up to two beyond the present one, at least five. */
  static getAroundStars(ladder: number, star: number, hasStar: boolean): readonly CFG_SkillStar[] {
    return CFG_SkillStar.show(ladder, star, hasStar, 'getAroundStars').slice(0, Math.max(WINDOW, star + AHEAD));
  }

  private static show(ladder: number, star: number, hasStar: boolean, method: string): readonly CFG_SkillStar[] {
    const rows = CFG_SkillStar.getGroup(ladder);
    if (!rows.length) Logger.error(`CFG_SkillStar:${method} 找不到技能 id:`, ladder);
    for (const row of rows) {
      const before = CFG_SkillStar.getByKeys(ladder, row.level - 1)?.attr ?? [];
      row.descAttr = (row.attr ?? []) // some stars add nothing
        .map(({ type, value }) => ({ type, value: value - (before.find((one) => one.type === type)?.value ?? 0) }))
        .filter(({ value }) => value !== 0);
      row.isLock = hasStar && star >= row.level;
      row.isNew = hasStar && star === row.level;
    }
    return rows;
  }
}
