import { dot, group, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { Friend14 } from '../../net/protocol/Friend14';
import { FriendManager, type SocialRecord } from './model/FriendManager';
import { receiveFriends } from './model/receiveFriends';

declare module '../../../neighbours' {
  interface Neighbours {
    FriendManager: {
      isFriend(roleId: number): boolean;
      isFriendOnline(roleId: number): boolean;
      /** Those who wait for an answer. */
      getApplyList(): readonly SocialRecord[];
      getFriendList(): readonly SocialRecord[];
      /** Also of somebody who only asks, or is blocked. */
      getSocialInfoByAid(roleId: number): SocialRecord | null;
    };
  }
}

/** Friends, those who want to become some, and those whom the player blocks. */
export const friend = {
  managers: { FriendManager: () => FriendManager.instance },
  receives: { Friend14: receiveFriends },
  dots: () => [
    group('FRIEND_MAIN_RED'),
    dot('FRIEND_APPLY_PAGE_RED', 'FRIEND_MAIN_RED', () => FriendManager.instance.checkApplyRedPoint(), [
      ...props('EmblemLevel', 'CREATURE_LEVEL'),
      'FRIEND_LIST_UPDATE',
    ]),
  ],
  asksAgain: () => Friend14.sendRequestFriendList(),
  // After a lost connection, whoever is a friend no longer may not have been named.
  hears: { CREATE_ROLE_SUCCESS: () => FriendManager.instance.resetData() },
  forgets: { 'FriendManager.resetData': () => FriendManager.instance.resetData() },
} satisfies Feature;
