import { CFG_AbyssLevel } from '../../autoCFG/ConfigInterface';

/** The chapters of the abyss. */
export class CFG_AbyssLevelEx extends CFG_AbyssLevel {
  /** Waves count from 1. */
  getMonsterCount(wave: number): number {
    return (this.monster_num[wave - 1] ?? []).reduce((sum, count) => sum + count, 0);
  }
}
