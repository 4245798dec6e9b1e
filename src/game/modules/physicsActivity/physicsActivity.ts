import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { receiveCarnival } from './model/receive';

/** The carnival, with a game of falling balls. */
export const physicsActivity = {
  isPlot: true,
  receives: { Activity102: receiveCarnival },
  dots: () => [
    group('PHYSICS_CARNIVAL_MAIN'),
    dot('PHYSICS_CARNIVAL_PAGE1', 'PHYSICS_CARNIVAL_MAIN', () => false, [
      'PHYSICS_TASK_CHANGE',
      'PHYSICS_SCORE_CHANGE',
      'PHYSICS_CHANGE',
    ]),
  ],
} satisfies Feature;
