import { CFG_EmblemGroup } from '../../../config/autoCFG/ConfigInterface';
import { dot, group, places, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import type { VoItemData } from '../bag/model/VoItemData';
import { EmblemMgr } from './model/EmblemMgr';

declare module '../../../neighbours' {
  interface Neighbours {
    EmblemMgr: {
      /** The player looks at the emblems, where the rewards of all claims are shown together. */
      isSeen(): boolean;
      /** This is what one has brought. */
      collect(items: readonly VoItemData[]): void;
      /** The task that the tracker shows. One whose reward was taken makes way for the next. */
      getEmAchiCfg(): { readonly achieve: number } | null;
      /** Chooses one, if there is none. */
      handleEmAchiNone(): void;
      /** No task is left, and the day of the next emblem has come. */
      isLevelUpDue(): boolean;
    };
  }
}

/** The ladder of emblems: tasks for the time in which the story waits. */
export const emblem = {
  managers: { EmblemMgr: () => EmblemMgr.instance() },
  // biome-ignore format: a table
  dots: () => [
    group('EMBLEM_SYSTEM', 'BOSS_ACTIVITY_MAIN'),
    dot('EMBLEM_PAGE', 'EMBLEM_SYSTEM', (place) => EmblemMgr.instance().checkRedPoint(place),
      ['ACHIEVE_UPDATE', ...props('EmblemLevel', 'BitFlag0')], places(CFG_EmblemGroup)),
  ],
  forgets: { 'EmblemMgr.clear': () => EmblemMgr.instance().clear() },
} satisfies Feature;
