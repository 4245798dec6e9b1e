/*
 * Describes the arena as one Feature object. Its manager, message receiver, red dots, requests and
 * clean-up all work on the single ArenaMgr instance, which other features reach through the
 * narrower type declared in Neighbours.
 */
import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { Arena101 } from '../../net/protocol/Arena101';
import { ArenaMgr } from './model/ArenaMgr';
import { receiveArena } from './model/receiveArena';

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

const manager = ArenaMgr.instance;

/** Duels with other heroes. */
export const arena = {
  managers: { ArenaMgr: () => manager },
  receives: { Arena101: receiveArena },
  // The three properties listed with ARENA_PAGE are the ones checkArenaRed reads for the
  // challenges left and the weekly boxes.
  dots: () => [
    group('ARENA_MAIN', 'NAV'),
    dot('ARENA_PAGE', 'ARENA_MAIN', () => manager.checkArenaRed(), [
      ...props('arenaCount', 'arenaBoxAward', 'arenaWeekCount'),
    ]),
  ],
  asks: () => {
    Arena101.requestArenaInfo();
    Arena101.requestArenaSelectList();
  },
  forgets: { 'ArenaMgr.clearData': () => manager.clearData() },
} satisfies Feature;
