import { CFG_ArenaBattleCountAward, CFG_ArenaScore } from '../../autoCFG/ConfigInterface';

/** The boxes for the fights of a week. */
export class CFG_ArenaBattleCountAwardEx extends CFG_ArenaBattleCountAward {
  static getProgressCfgById(id: number): CFG_ArenaBattleCountAward | null {
    return CFG_ArenaBattleCountAwardEx.getOrNull(id);
  }
  /** The last box that so many fights reach; 0 for none. */
  static getCurProgressByDamage(fights: number): number {
    return CFG_ArenaBattleCountAwardEx.getList().findLast(({ count }) => count <= fights)?.id ?? 0;
  }
  static getTotalProgressDamage(): number {
    return CFG_ArenaBattleCountAwardEx.getList().reduce((sum, { count }) => sum + count, 0);
  }
}

/** What a victory is worth. */
export class CFG_ArenaScoreEx extends CFG_ArenaScore {
  static getScore(own: number, other: number): number {
    const ahead = other - own;
    return CFG_ArenaScoreEx.getList().find(({ dist: [low = 0, high = 0] }) => low <= ahead && ahead <= high)?.add ?? 0;
  }
}
