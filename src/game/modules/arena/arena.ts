import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { Arena101 } from '../../net/protocol/Arena101';

declare module '../../../neighbours' {
  interface Neighbours {
    ArenaMgr: {
      /** Whom the player fights now. */
      getCurrentEnemy(): { readonly name: string; readonly attack: number } | null;
      getRank(): number;
      getLeftChallengeTimes(): number;
    };
  }
}

const newcomer = { getCurrentEnemy: () => null, getRank: () => 0, getLeftChallengeTimes: () => 0 };

/** Duels with other heroes. */
export const arena = {
  isPlot: true,
  managers: { ArenaMgr: () => newcomer },
  dots: () => [
    group('ARENA_MAIN', 'NAV'),
    dot('ARENA_PAGE', 'ARENA_MAIN', () => false, props('arenaCount', 'arenaBoxAward', 'arenaWeekCount')),
  ],
  asks: () => {
    Arena101.requestArenaInfo();
    Arena101.requestArenaSelectList();
  },
} satisfies Feature;
