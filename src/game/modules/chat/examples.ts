/*
 * Fills the chat with sample messages so that its view can be shown with ordinary talk, request
 * cards, odd markup or a system line. Each entry is a function: when called, it replaces
 * everything in the shared `ChatManager` and returns the view's arguments. Messages are built at
 * that moment, because the player's own words need his model.
 */
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { EXAMPLE_PEOPLE } from '../commonComp/examples';
import { ChannelType, ChatManager, type ChatMessage } from './model/ChatManager';
import { ownMessage } from './model/ownWords';

const { World, Guild, System } = ChannelType;
/**
 * Laid out as `itemLink` does for a thing that is no piece: five zeros, then an empty field for
 * attributes, hence the last comma.
 */
const link =
  '<on click="onClickFunc" param="##showItemPanel,1002,1010,1,5,0,0,0,0,0,"> <gr>@@item,[炽阳之刃],5</gr></on>';
const tick = 1;

/** What somebody of the examples says; without him it is the game itself. */
const says = (who: number, text: string, channel = World): ChatMessage => ({
  channel,
  text,
  tick,
  basic: EXAMPLE_PEOPLE[who]!,
});

/**
 * Clearing first keeps examples from piling up; `true` suppresses the event for each message.
 */
function fill(messages: readonly ChatMessage[]): void {
  const store = ChatManager.instance;
  store.clearChatData();
  for (const message of messages) store.addChatData(message, true);
}

/** The player himself. */
const ownWords = (text: string): ChatMessage => {
  // Set before `ownMessage`, which asks for the icon.
  App.acModel!.setPropValue(Prop.Icon, 1);
  // `channel` must follow the spread: left as Friend, the message would be filed as a private talk
  // with the player himself.
  return { ...ownMessage(text), channel: World };
};

const talk = (): ChatMessage[] => [
  says(0, '裂缝三缺一，来个输出，准时开车'),
  says(1, link),
  says(3, '<gr>@@teamInvite,7,1,7,80,100,3,4,来奶妈，有语音，打完直接下一层</gr>'),
  {
    channel: World,
    text: '恭喜<color=#65b4ff>夜行人</color>击败<color=#fb5762>裂谷熔岩巨像</color>',
    tick,
    isSystem: true,
  },
  ownWords('我在 翠语森林[26, 18] 等你们(#4)'),
  says(2, '(#19)'),
];
/**
 * `readTeamCard` reads the last card as team 7, levels 80 to 100, with 3 of 4 places taken.
 */
const cards = (): ChatMessage[] => [
  says(0, '<gr>@@guild,3,星火同盟,1,30,5,12,每晚八点一起打公会首领，缺一位会吹口哨的。新人也带，灯亮着。,</gr>'),
  says(
    1,
    '<gr>@@techAddSpeed,我正在加速<color=#EED757>会心</color>公会科技，家人们一起帮忙加速吧！,1,2,1,</gr>',
    Guild,
  ),
  says(3, '<gr>@@petAdvenHelpBack,2,夜行人,5//0//,96200,4,今天也要早睡,2,5/1010/0/0/0/0,</gr>', Guild),
  says(2, '礼包只要462钻石了！<on click="onClickGuildBargain"><color=#30e57c>【来砍一刀】</color></on>', Guild),
  says(1, '<gr>@@teamInvite,7,1,7,80,100,3,4,来奶妈，有语音，打完直接下一层</gr>'),
];
/** What people try. All of it is only text. */
const tricks = (): ChatMessage[] => [
  says(0, '<size=200>大</size><img src="ui/common/common/panel-window" /><color=#ff0000>红'),
  says(1, '<on click="onClickFunc" param="@@showWin,GM">点我</on><on click="close">关</on>'),
  says(2, '<gr>@@teamInvite'),
  says(3, '<gr>@@petAdvenHelpBack,,,,,,,,,,,,,,'),
];

/**
 * Compares with undefined because channel 0 is a valid value.
 */
const shows = (make: () => ChatMessage[], channel?: ChannelType) => (): readonly [ChannelType?] => {
  fill(make());
  return channel === undefined ? [] : [channel];
};

export const examples: Examples = {
  [ViewId.CHAT_VIEW]: shows(talk, World),
  [`${ViewId.CHAT_VIEW}#cards` as const]: shows(cards),
  [`${ViewId.CHAT_VIEW}#tricks` as const]: shows(tricks),
  [`${ViewId.CHAT_VIEW}#system` as const]: shows(
    () => [
      { channel: System, text: '今晚八点，<color=#eed757>星火远征</color>开战，灯油备足！', tick, isSystem: true },
    ],
    System,
  ),
};
