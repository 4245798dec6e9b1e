import { dot } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

declare module '../../../neighbours' {
  interface Neighbours {
    MailManager: {
      /** A letter waits. */
      allMailRed(): boolean;
    };
  }
}

const newcomer = { allMailRed: () => false };

/** Letters, and what comes with them. */
export const email = {
  isPlot: true,
  managers: { MailManager: () => newcomer },
  dots: () => [dot('EMAIL', 'NAV', () => false, ['UPDATE_MAIL_LIST', 'UPDATE_MAIL_RED_RED', 'UPDATE_MAIL_REWARD'])],
} satisfies Feature;
