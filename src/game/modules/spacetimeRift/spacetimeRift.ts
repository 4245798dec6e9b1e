import { CFG_Teamdungeon } from '../../../config/autoCFG/ConfigInterface';
import { dot, group, ids, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

declare module '../../../neighbours' {
  interface Neighbours {
    SpacetimeRiftMgr: { getRewRemainCount(): number };
  }
}

const newcomer = { getRewRemainCount: () => 0 };

/** Dungeons for teams. */
export const spacetimeRift = {
  isPlot: true,
  managers: { SpacetimeRiftMgr: () => newcomer },
  // biome-ignore format: a table
  dots: () => [
    group('SPACETIME_RIFT_RED'),
    dot('SPACETIME_FIRST_REW_RED', 'SPACETIME_RIFT_RED', () => false,
      ['SPACETIME_FIRST_REW', ...props('TeamDungeonLevel'), 'MainUI_Update'], ids(CFG_Teamdungeon)),
    dot('SPACETIME_REW_COUNT_RED', 'SPACETIME_RIFT_RED', () => false,
      [...props('TeamDungeonCount'), 'MainUI_Update']),
  ],
} satisfies Feature;
