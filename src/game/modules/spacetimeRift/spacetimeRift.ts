import { CFG_Teamdungeon } from '../../../config/autoCFG/ConfigInterface';
import { dot, group, ids, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { receiveRift } from './model/receiveRift';
import { SpacetimeFirstRewState, SpacetimeRiftMgr } from './model/SpacetimeRiftMgr';

declare module '../../../neighbours' {
  interface Neighbours {
    SpacetimeRiftMgr: {
      /** How often the cards still pay today. */
      getRewRemainCount(): number;
      /** The player and his team look for others. */
      isMatching(): boolean;
      // The team tells it what it hears of the rift.
      setMatchLevelId(floor: number): void;
      followQueue(): void;
      setHelpSt(value: number, notify?: boolean): void;
    };
  }
}

const manager = SpacetimeRiftMgr.instance;

/** Dungeons for teams. */
export const spacetimeRift = {
  managers: { SpacetimeRiftMgr: () => manager },
  receives: { Team20: receiveRift },
  // biome-ignore format: a table
  dots: () => [
    group('SPACETIME_RIFT_RED'),
    dot('SPACETIME_FIRST_REW_RED', 'SPACETIME_RIFT_RED', (id: number) => manager.getFirstState(id) === SpacetimeFirstRewState.CanGet,
      ['SPACETIME_FIRST_REW', ...props('TeamDungeonLevel'), 'MainUI_Update'], ids(CFG_Teamdungeon)),
    dot('SPACETIME_REW_COUNT_RED', 'SPACETIME_RIFT_RED', () => manager.getRewRemainCount() > 0,
      [...props('TeamDungeonCount'), 'MainUI_Update']),
  ],
  forgets: { 'SpacetimeRiftMgr.clear': () => manager.clear() },
} satisfies Feature;
