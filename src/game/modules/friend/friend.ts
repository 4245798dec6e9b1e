import { App } from '../../../App';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../config/ViewConst';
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
      /** Also of somebody who only asks, or is blocked. */
      getSocialInfoByAid(roleId: number): SocialRecord | null;
    };
  }
}

/** Of the window: those who ask. */
const REQUESTS_PAGE = 1;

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
  notices: {
    friendIcon: {
      checkFunc: () => FriendManager.instance.getApplyList().length,
      updateEvents: ['FRIEND_LIST_UPDATE'],
      onClick() {
        if (CFGFunction.canOpen(FuncId.Friend)) App.ViewManager.showByLink(ViewId.FRIEND_MAIN_VIEW, [REQUESTS_PAGE]);
      },
    },
  },
  asksAgain: () => Friend14.sendRequestFriendList(),
  // After a lost connection, whoever is a friend no longer may not have been named.
  hears: { CREATE_ROLE_SUCCESS: () => FriendManager.instance.resetData() },
  forgets: { 'FriendManager.resetData': () => FriendManager.instance.resetData() },
} satisfies Feature;
