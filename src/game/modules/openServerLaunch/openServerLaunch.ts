import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

/** What goes on while a server is new. */
export const openServerLaunch = {
  isPlot: true,
  dots: () => [
    group('OPEN_SERVER_RED'),
    dot('OPEN_SERVER_PAGE1', 'OPEN_SERVER_RED', () => false, ['ITEM_CHANGE', 'OPEN_SERVER_INFO_UPDATE']),
  ],
} satisfies Feature;
