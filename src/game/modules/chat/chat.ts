import { gameProto } from '#proto';
import { App } from '../../../App';
import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../config/ViewConst';
import type { Markup } from '../../../engine/parts/markup';
import { dot, props } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { ChannelType, ChatManager, type ChatMessage } from './model/ChatManager';
import { receiveChat } from './model/receiveChat';

declare module '../../../neighbours' {
  interface Neighbours {
    ChatManager: {
      /** A line of the game itself. */
      addSystemLine(text: Markup): void;
      clearChatDataByChannel(channel: number): void;
      /** The last two messages, the older one first. */
      getTwoNewChatList(): readonly ChatMessage[];
      /** Before a private talk is opened: it becomes one of the player's talks. */
      addChatFriendId(roleId: number): void;
      /** Somebody isn't a friend any more. */
      markFriendRead(roleId: number): void;
    };
  }
}

const store = () => ChatManager.instance;

/** What players say to each other. */
export const chat = {
  managers: { ChatManager: store },
  receives: { Chat7: receiveChat },
  conditions: { met: { [gameProto.enum_def.ActorCondition.emAC_HasFriendChat]: () => store().hasFriendPrivateChat() } },
  dots: () => [
    dot('FRIEND_CHAT_RED', null, () => store().hasAnyFriendUnread(), [
      ...props('CREATURE_LEVEL'),
      'FRIEND_CHAT_UNREAD_CHANGE',
    ]),
  ],
  notices: {
    chatIcon: {
      checkFunc: () => store().hasAnyFriendUnread(),
      updateEvents: ['FRIEND_CHAT_UNREAD_CHANGE'],
      onClick() {
        const friend = CFGFunction.canOpen(FuncId.FriendChat) && store().getFirstUnreadFriendAid();
        if (friend) App.ViewManager.showByLink(ViewId.CHAT_VIEW, [ChannelType.Friend, friend]);
      },
    },
  },
  hears: {
    RECONNECT_START: () => store().clearPublicData(),
  },
  forgets: {
    // Behind a gate the player goes on with his talks.
    'ChatManager.clearChatData': (isGate) => (isGate ? store().clearPublicData() : store().clearChatData()),
  },
} satisfies Feature;
