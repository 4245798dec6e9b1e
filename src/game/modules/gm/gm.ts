import type { Feature } from '../../Feature';
import { GMMgr } from './model/GMMgr';

declare module '../../../neighbours' {
  interface Neighbours {
    GMMgr: {
      /** Testers can keep loot on the ground: 0. */
      getAutoPickSt(): number;
      /** They can also hide what pops up over the main screen. */
      getShowQuickWearSt(): number;
      /** And what runs through the picture. */
      getChatBroadcastSt(): number;
    };
  }
}

/** What testers can switch. */
export const gm = {
  managers: { GMMgr: () => GMMgr.instance },
} satisfies Feature;
