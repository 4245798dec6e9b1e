import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

declare module '../../../neighbours' {
  interface Neighbours {
    FriendManager: { isFriend(roleId: number): boolean; getApplyList(): readonly unknown[] };
  }
}

const newcomer = { isFriend: () => false, getApplyList: () => [] };

/** Friends, and those who want to become some. */
export const friend = {
  isPlot: true,
  managers: { FriendManager: () => newcomer },
  dots: () => [
    group('FRIEND_MAIN_RED'),
    dot('FRIEND_APPLY_PAGE_RED', 'FRIEND_MAIN_RED', () => false, [
      ...props('EmblemLevel', 'CREATURE_LEVEL'),
      'FRIEND_LIST_UPDATE',
    ]),
  ],
} satisfies Feature;
