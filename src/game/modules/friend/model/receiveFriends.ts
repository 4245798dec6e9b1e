/*
 * Passes the server's messages about friends on to FriendManager and then tells the screens by an
 * event. The change comes before the event, because the screens read the manager when they hear
 * it.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { neighbours } from '../../../../neighbours';
import type { Receivers } from '../../../net/protocol/BaseProtocol';
import { FriendManager } from './FriendManager';

const friends = FriendManager.instance;

/** Who is a friend, who wants to be one, and who is none any more. */
export const receiveFriends = (): Receivers<14> => ({
  s_social_list_1(message) {
    friends.updateSocialList(message);
    App.EventManager.emit(GameEvent.FRIEND_LIST_UPDATE);
  },

  s_remove_social_2({ aid }) {
    if (!aid) return;
    // This has to come before the removal, since afterwards isFriend would be false for him. Those
    // who only ask or are blocked are skipped.
    if (friends.isFriend(aid)) neighbours.ChatManager.markFriendRead(aid);
    friends.removeSocialByAid(aid);
    App.EventManager.emit(GameEvent.FRIEND_LIST_UPDATE);
  },

  s_search_result_3(message) {
    friends.updateSearchResult(message);
    App.EventManager.emit(GameEvent.FRIEND_SEARCH_RESULT_UPDATE);
  },
});
