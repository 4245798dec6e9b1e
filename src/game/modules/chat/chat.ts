import { dot, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';

declare module '../../../neighbours' {
  interface Neighbours {
    ChatManager: {
      clearChatDataByChannel(channel: number): void;
      hasAnyFriendUnread(): boolean;
      /** Nothing of this friend waits any more. */
      markFriendRead(roleId: number): void;
      /** Those with whom the player talks alone stand beside their talk. */
      addChatFriendId(roleId: number): void;
      /** 0 for nobody. */
      getFirstUnreadFriendAid(): number;
      /** The last two messages, the older one first. */
      getTwoNewChatList(): readonly unknown[];
    };
  }
}

const newcomer = {
  clearChatDataByChannel: () => {},
  hasAnyFriendUnread: () => false,
  markFriendRead: () => {},
  addChatFriendId: () => {},
  getFirstUnreadFriendAid: () => 0,
  getTwoNewChatList: () => [],
};

/** What players say to each other. */
export const chat = {
  isPlot: true,
  managers: { ChatManager: () => newcomer },
  dots: () => [dot('FRIEND_CHAT_RED', null, () => false, [...props('CREATURE_LEVEL'), 'FRIEND_CHAT_UNREAD_CHANGE'])],
} satisfies Feature;
