/*
 * Shows the messages of a channel and sends what the player writes there. A tab leads to
 * `showChannel`, which sets `channel`; the list, the cool-down and sending then go by that field.
 * In the friends' channel, `friends` holds who is talked to and reports a choice through
 * `onChosen`. Buttons and the panel's events fill the input, and `send` or a large emoji ends in
 * `say`, which sends and empties it. `link` runs beside the input: the input shows the name of a
 * thing, while its full text is kept there for sending.
 */
import { App } from '../../../../App';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { EditBox } from '../../../../engine/components/EditBox';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { markup } from '../../../../engine/parts/markup';
import { neighbours } from '../../../../neighbours';
import { BaseView } from '../../../component/base/BaseView';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { NavBtnBar } from '../../../component/lists/navigation/NavBtnBar';
import type { CustomTimeLab } from '../../../component/numbers/CustomTimeLab';
import { Chat7 } from '../../../net/protocol/Chat7';
import type { VoItemData } from '../../bag/model/VoItemData';
import { GuildManager } from '../../guild/model/GuildManager';
import { ChannelType, ChatManager, type ChatMessage } from '../model/ChatManager';
import { readConsoleCode } from '../model/consoleCodes';
import { type Acquaintance, acquaintanceOf } from '../model/friends';
import { type ItemLink, itemLink } from '../model/itemLink';
import { ownMessage, ownPlace } from '../model/ownWords';
import { isOwn } from '../model/rows';
import { ChatEmojype, emojiCode, emojiOf } from '../model/words';
import type { ChannelTab } from './ChatBtnItem';
import { type ChatSmallPanel, ChatSmallPanelType } from './ChatSmallPanel';
import type { MessageList } from './MessageList';
import type { PrivateChats } from './PrivateChats';

/** The channel to show first, and with whom to talk there. */
type Target = readonly [channel?: number, friend?: Acquaintance | null];
declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.CHAT_VIEW]: Target;
  }
}

/**
 * `funId` decides whether the tab is there, and `redType` is passed on in the tab's data.
 */
type Channel = readonly [channel: ChannelType, funId?: FuncId, redType?: string];
const { All, World, Cross, Guild, Team, System, Friend } = ChannelType;
const CHANNELS: readonly Channel[] = [
  [All],
  [World, FuncId.WorldChat],
  [Cross, FuncId.CrossChat],
  [Guild, FuncId.GuildChat],
  [Team, FuncId.TeamChat],
  [System, FuncId.SystemChat],
  [Friend, FuncId.FriendChat, 'FRIEND_CHAT_RED'],
];
/**
 * A channel without `funId` has no conditions to meet, so its tab is there for everybody.
 */
const isShown = ([, funId]: Channel): boolean =>
  !funId || ConditionStd.checkAllMet(CFGFunction.getOrNull(funId)?.showConditions);
const tabOf = ([channel, funId, redType]: Channel): ChannelTab => ({
  channel,
  navText: App.getLanCustom(`channel_type_${channel}`),
  ...(funId ? { funId } : {}),
  ...(redType ? { redType } : {}),
});
/** Pages where nobody can write say why. */
const NOTES: Readonly<Record<number, string>> = { [All]: 'channel_desc_1', [System]: 'channel_desc_2' };

/** Everything that players say to each other, by channel. */
export class ChatView extends BaseView<Target> {
  tabs!: NavBtnBar<ChannelTab>;
  messages!: MessageList;
  friends!: PrivateChats;
  noteLab!: Label;
  inputRow!: Node;
  input!: EditBox;
  panel!: ChatSmallPanel;
  emojiBtn!: UIButton;
  bagBtn!: UIButton;
  placeBtn!: UIButton;
  sendBtn!: UIButton;
  sendLab!: Node;
  coolDown!: CustomTimeLab;

  /**
   * -1 is no channel, so whatever tab is selected first counts as a change.
   */
  private channel = -1;
  /** Those that the player knows of. */
  private channels: readonly ChannelTab[] = [];
  /** What the player tells about, and as what it is sent. */
  private link: ItemLink | null = null;

  override fromLink([channel, aid = 0]: readonly number[]): Target {
    return [channel, acquaintanceOf(aid)];
  }

  override addUIBindEvents(): void {
    this.panel.node.active = false;
    this.emojiBtn.setOnClick(() => this.openPanel(ChatSmallPanelType.Emoj));
    this.bagBtn.setOnClick(() => this.openPanel(ChatSmallPanelType.Bag));
    this.placeBtn.setOnClick(this.writePlace, this);
    this.sendBtn.setOnClick(this.send, this);
    this.input.node.on('typed', this.onTyped, this);
    this.input.node.on('entered', this.send, this);
    this.coolDown.setText(markup`$1$`);
    this.coolDown.node.on('complete', this.updateCoolDown, this);
    this.friends.onChosen = (isOther) => {
      if (isOther) this.clearInput();
      this.showFriend();
    };
    this.messages.onStale = () => this.showMessages();
  }

  override addAllEventListener(): void {
    this.listen(GameEvent.ADD_NEW_CHAT_MSG, this.onMessage);
    this.listen(GameEvent.CHAT_SELECT_BAG_ITEM, (item) => this.writeItem(item as VoItemData));
    this.listen(GameEvent.CHAT_SELECT_EMOJ, this.writeEmoji);
    this.listen(GameEvent.DELETE_FRIEND_PRIVITE_CHAT, () => {
      // The friend kept here is forgotten, or `showChannel` would hand him to `friends` again at
      // the next visit.
      this.viewData = [];
      this.friends.show();
    });
    this.listen(GameEvent.SELECT_FRIEND_PRIVITE_CHAT_TAB, (channel, friend) => {
      if (!(friend as Acquaintance | null)?.basic) return;
      this.viewData = [channel, friend as Acquaintance];
      // Set back so that the handler from `start` lets the channel through even if it is the one
      // shown; that is how the new friend gets to `showChannel`.
      this.channel = -1;
      // A channel without a tab gives -1, which becomes 0, the first tab.
      this.tabs.setSelectedIndex(Math.max(0, this.indexOf(channel)));
    });
    // The cool-down of a channel is a property of its own, numbered from `ChatCD_Over0`: a channel
    // numbered 3 is heard at that number plus 3. `updateCoolDown` then looks at the open channel
    // alone.
    for (const [channel] of CHANNELS)
      this.listen(dynEvent(GameEvent.ACMODEL_PROP, (Prop.ChatCD_Over0 + channel) as Prop), this.updateCoolDown);
  }

  protected override start(): void {
    // The handler and `channels` have to be there before `setData`: `indexOf` searches `channels`,
    // and the handler is what shows a channel when the bar selects it.
    this.tabs.onSelectionChanged = ({ channel }) => channel !== this.channel && this.showChannel(channel);
    this.channels = CHANNELS.filter(isShown).map(tabOf);
    this.tabs.setData(this.channels, this.indexOf(this.viewData?.[0]));
    GuildManager.instance.ensureApplyGuildListFetched();
  }

  protected override onDestroy(): void {
    // The manager outlives the view and would go on taking that chat for open.
    ChatManager.instance.clearCurOpenFriendChat();
  }

  private indexOf(channel: number | undefined): number {
    return this.channels.findIndex((one) => one.channel === channel);
  }

  // What is shown

  private showChannel(channel: number): void {
    // What was meant for a friend is for nobody else.
    if (this.channel === Friend) this.clearInput();
    this.channel = channel;
    const note = NOTES[channel];
    this.noteLab.string = note ? App.getLanCustom(note) : '';
    this.inputRow.active = !note;
    if (note) this.panel.close();
    // Goes by `channel`, so it comes after that is set.
    this.updateCoolDown();
    const isFriend = channel === Friend;
    this.friends.node.active = isFriend;
    // The messages aren't shown from here: for a friend that happens when `friends` calls
    // `onChosen`.
    if (isFriend) return this.friends.show(this.viewData?.[1]);
    this.friends.leave();
    this.showMessages();
  }

  private showMessages(): void {
    const store = ChatManager.instance;
    if (this.channel === Friend) return this.showFriend();
    this.messages.show(
      (this.channel === All ? store.getAllChatList() : store.getChatListByChannel(this.channel)) ?? [],
      this.channel,
    );
  }
  private showFriend(): void {
    const list = ChatManager.instance.getChatListByFriend(this.friends.chosen?.aid ?? 0);
    this.messages.show(list ?? [], Friend);
  }

  /** The page of all channels stands still. */
  private onMessage(message?: ChatMessage): void {
    if (message?.channel !== this.channel) return;
    const { chosen } = this.friends;
    // With nobody chosen there is no conversation to add to, so the friends are shown anew
    // instead.
    if (this.channel === Friend && !chosen) return this.friends.show();
    // In the friends' channel, words from somebody other than the chosen one leave the list alone.
    if (this.channel !== Friend || isOwn(message) || message.basic?.aid === chosen?.aid) this.messages.hear();
  }

  // Cooling down

  /** Milliseconds until the player may write here again. */
  private get wait(): number {
    return App.TimeManager.getLeftTimeBySerEnd(App.acModel?.getChatCDTimeByChannel(this.channel) ?? 0);
  }
  /**
   * Called again by the label's `complete`, which brings the send button back even if the property
   * doesn't change.
   */
  private updateCoolDown(): void {
    const { wait } = this;
    const isCooling = wait > 0;
    this.sendBtn.setGrayEffect(isCooling);
    this.sendLab.active = !isCooling;
    this.coolDown.node.active = isCooling;
    if (isCooling) this.coolDown.startMs(wait);
    else this.coolDown.timer?.clear();
  }

  // Writing

  private clearInput(): void {
    this.input.string = '';
    this.link = null;
  }
  private onTyped(text: string): void {
    if (!text.trim()) this.clearInput();
  }
  private openPanel(page: ChatSmallPanelType): void {
    this.link = null;
    this.panel.openEmojPanel(page);
  }

  private writePlace(): void {
    const place = ownPlace();
    if (place) this.input.string = place;
  }

  private writeItem(item: VoItemData | null): void {
    // With no item, or no link for it, the input stays as it is.
    this.link = item && itemLink(item);
    if (this.link) this.input.string = this.link.name;
  }

  /**
   * A small emoji is added to the input as its code, 12 as `(#12)`. A large one goes out at once,
   * and the wait is checked for it alone, because `isCooling` also shows a tip.
   */
  private writeEmoji(id: number): void {
    const emoji = emojiOf(id);
    if (emoji?.type === ChatEmojype.Emoj) this.input.string += emojiCode(id);
    else if (emoji?.type === ChatEmojype.BigEmoj && !this.isCooling()) this.say(emojiCode(id));
  }

  private send(): void {
    const text = this.input.string;
    if (!App.acModel || this.isCooling()) return;
    if (!text.trim()) {
      this.link = null;
      return App.showTip('请输入内容');
    }
    const isShown = readConsoleCode(text);
    // A console code is carried out here and isn't sent to anybody. `false` is a valid answer too,
    // so the test is against null.
    if (isShown !== null) return App.EventManager.emitEvent(GameEvent.SET_GM_ICON_OPEN, isShown);
    // For a thing the input holds just the name, so the link's text goes before it.
    this.say(this.link?.text ?? text);
  }

  private isCooling(): boolean {
    const isCooling = this.wait > 0;
    if (isCooling) App.showTip('聊天冷却中！');
    return isCooling;
  }

  private say(text: string): void {
    if (this.channel === Friend) this.sayToFriend(text);
    else Chat7.sendChatMessage(this.channel as number, text);
    this.clearInput();
  }

  private sayToFriend(text: string): void {
    const { chosen } = this.friends;
    // Both checks come before sending: without a chosen friend there is no `aid` to send to.
    if (!chosen) return App.showTip('请选择聊天好友');
    if (!neighbours.FriendManager.isFriendOnline(chosen.aid)) return App.showTip('该好友不在线');
    Chat7.sendChatMessage(Friend as number, text, chosen.aid);
    // The sent words are also added to the friend's list here, so the conversation has the
    // player's side.
    ChatManager.instance.addChatToFriend(chosen.aid, ownMessage(text));
  }
}
