// The game doesn't use this: its heroes have no grades.

import { CFG_HeroGrade_Int } from '../../autoCFG/ConfigInterface';

/** The grades of the heroes. */
export class CFG_HeroGrade extends CFG_HeroGrade_Int {
  static getByLevel(hero: number, level: number): CFG_HeroGrade | null {
    return CFG_HeroGrade.getList().find((row) => row.heroIdentity === hero && row.level === level) ?? null;
  }
}
