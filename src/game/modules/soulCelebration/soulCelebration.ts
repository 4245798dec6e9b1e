import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

/** The celebration of souls. */
export const soulCelebration = {
  isPlot: true,
  dots: () => [
    group('SOUL_CELEBRATION_ENTRANCE_RED'),
    dot('SOUL_CARNIVAL_PAGE1', 'SOUL_CELEBRATION_ENTRANCE_RED', () => false, [
      'SOUL_CELEBRATION_TASK_CHANGE',
      'ITEM_CHANGE',
    ]),
  ],
} satisfies Feature;
