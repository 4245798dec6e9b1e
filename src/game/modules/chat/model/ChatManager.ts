import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import type { Markup } from '../../../../engine/parts/markup';
import { Friend14 } from '../../../net/protocol/Friend14';
import { acquaintanceOf, isAway, type Person } from './friends';

declare module '../../../../config/GameEvent' {
  interface EventRecords {
    chatMessage: ChatMessage;
  }
}

export enum ChannelType {
  /** No tab shows it: testers write their commands there. */
  Secret,
  Guild,
  Team,
  System,
  World,
  Friend,
  Cross,
  Max,
  /** The tab with all of them. */
  All,
}

/** Something that somebody has said. `text` is a stranger's, unless the game itself speaks. */
export interface ChatMessage {
  readonly channel: number;
  readonly text: string;
  /** Nobody, if the game itself speaks. */
  readonly basic?: Person | null;
  /** Where he plays. */
  readonly srv?: number;
  /** In the server's seconds. */
  readonly tick: number;
  readonly isSystem?: boolean;
}

/** Messages that each list remembers, unless the tables say otherwise. */
const MOST = 50;

const byTick = (one: ChatMessage, other: ChatMessage): number => one.tick - other.tick;

/** All that was said lately: by channel, by friend, and all together, with the oldest first. */
export class ChatManager {
  private static made: ChatManager | null = null;
  static get instance(): ChatManager {
    return (ChatManager.made ??= new ChatManager());
  }

  private readonly channels = new Map<number, ChatMessage[]>();
  private readonly friends = new Map<number, ChatMessage[]>();
  private all: ChatMessage[] = [];
  /** With whom the player talks in private. */
  private partners: number[] = [];
  private readonly unread = new Set<number>();
  /** Whose words the player reads now; 0 for nobody. */
  private openFriend = 0;

  // Filing

  /** `isSilent`: whoever files many tells of all of them together. */
  addChatData(message: ChatMessage | null | undefined, isSilent = false): void {
    if (!message) return;
    if (message.channel === ChannelType.Friend) {
      const aid = message.basic?.aid;
      if (!aid) return;
      add(listOf(this.friends, aid), message);
      this.addChatFriendId(aid);
      if (!this.isFriendChatOpen(aid)) this.markFriendUnread(aid);
    } else add(listOf(this.channels, message.channel), message);
    add(this.all, message);
    if (!isSilent) App.EventManager.emitEvent(GameEvent.ADD_NEW_CHAT_MSG, message);
  }

  /** The game itself speaks. */
  addSystemLine(text: Markup, tick = App.TimeManager.serverTime || 0, isSilent = false): void {
    this.addChatData({ channel: ChannelType.System, text, tick, isSystem: true }, isSilent);
  }

  /** The player's own words to a friend: the server doesn't send them back. */
  addChatToFriend(aid: number, message: ChatMessage | null | undefined): void {
    if (!aid || !message) return;
    add(listOf(this.friends, aid), message);
    add(this.all, message);
    App.EventManager.emitEvent(GameEvent.ADD_NEW_CHAT_MSG, message);
  }

  sortAllChatList(): void {
    this.all.sort(byTick);
  }

  // Reading

  getChatListByChannel(channel: number): readonly ChatMessage[] | undefined {
    return this.channels.get(channel);
  }
  getChatListByFriend(aid: number): readonly ChatMessage[] | undefined {
    return this.friends.get(aid);
  }
  getAllChatList(): readonly ChatMessage[] {
    return this.all;
  }
  getTwoNewChatList(): ChatMessage[] {
    return this.all.slice(-2);
  }
  getAllFriendChatList(): (readonly ChatMessage[])[] {
    return [...this.friends.values()];
  }
  getChatFriendList(): readonly number[] {
    return this.partners;
  }
  hasFriendPrivateChat(): boolean {
    return this.partners.length > 0;
  }

  // Partners

  /** Whoever seemed to be away may have come back. */
  addChatFriendId(aid: number): void {
    if (!aid) return;
    if (isAway(acquaintanceOf(aid))) Friend14.sendRequestFriendList();
    if (!this.partners.includes(aid)) this.partners.push(aid);
  }
  deleteChatFriendId(aid: number): void {
    if (!this.partners.includes(aid)) return;
    this.partners = this.partners.filter((one) => one !== aid);
    this.friends.delete(aid);
    this.markFriendRead(aid);
  }

  // What the player hasn't read

  markFriendUnread(aid: number): void {
    if (!aid || this.unread.has(aid)) return;
    this.unread.add(aid);
    App.EventManager.emitEvent(GameEvent.FRIEND_CHAT_UNREAD_CHANGE, aid);
  }
  markFriendRead(aid: number): void {
    if (this.unread.delete(aid)) App.EventManager.emitEvent(GameEvent.FRIEND_CHAT_UNREAD_CHANGE, aid);
  }
  hasFriendUnread(aid: number): boolean {
    return this.unread.has(aid) && CFGFunction.canOpen(FuncId.FriendChat, false);
  }
  hasAnyFriendUnread(): boolean {
    return this.unread.size > 0 && CFGFunction.canOpen(FuncId.FriendChat, false);
  }
  /** Who has waited longest; 0 for nobody. */
  getFirstUnreadFriendAid(): number {
    const [first = 0] = this.unread;
    return first;
  }

  setCurOpenFriendChat(aid: number | null | undefined): void {
    this.openFriend = aid ?? 0;
    this.markFriendRead(this.openFriend);
  }
  clearCurOpenFriendChat(): void {
    this.openFriend = 0;
  }
  isFriendChatOpen(aid: number): boolean {
    return this.openFriend !== 0 && this.openFriend === aid;
  }

  // Forgetting

  clearChatData(): void {
    this.channels.clear();
    this.friends.clear();
    this.all = [];
    this.partners = [];
    this.unread.clear();
    this.openFriend = 0;
  }
  /** The server tells it again. Private words it doesn't: they stay. */
  clearPublicData(): void {
    this.channels.clear();
    this.all = this.all.filter(({ channel }) => channel === ChannelType.Friend);
  }
  /** What was said there stays among all the rest. */
  clearChatDataByChannel(channel: number): void {
    this.channels.delete(channel);
  }
  clearChatDataByFriend(aid: number): void {
    this.friends.delete(aid);
  }
}

function listOf(lists: Map<number, ChatMessage[]>, key: number): ChatMessage[] {
  const list = lists.get(key) ?? [];
  lists.set(key, list);
  return list;
}

function add(list: ChatMessage[], message: ChatMessage): void {
  if (list.length >= Number(CFGGlobalDefine.getByKey('talk_message_max') ?? MOST)) list.shift();
  list.push(message);
}
