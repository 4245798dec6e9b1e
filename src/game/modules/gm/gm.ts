import type { Feature } from '../../Feature';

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

const newcomer = { getAutoPickSt: () => 1, getShowQuickWearSt: () => 1, getChatBroadcastSt: () => 1 };

/** What testers can switch. */
export const gm = {
  isPlot: true,
  managers: { GMMgr: () => newcomer },
} satisfies Feature;
