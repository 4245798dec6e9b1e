import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { App } from '../src/App';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_BuffType_Const as Attr } from '../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../src/config/ViewConst';
import { assets } from '../src/engine/assets/Assets';
import { toWorld } from '../src/engine/node/space';
import { instantiate } from '../src/engine/prefab/prefab';
import { RichTextEx } from '../src/game/component/texts/RichTextEx';
import type { VoItemData } from '../src/game/modules/bag/model/VoItemData';
import { chat } from '../src/game/modules/chat/chat';
import { ChannelType, ChatManager, type ChatMessage } from '../src/game/modules/chat/model/ChatManager';
import { itemLink } from '../src/game/modules/chat/model/itemLink';
import { rowOf } from '../src/game/modules/chat/model/rows';
import { spoken } from '../src/game/modules/chat/model/words';
import { ChatItem } from '../src/game/modules/chat/view/ChatItem';
import { ChatView } from '../src/game/modules/chat/view/ChatView';
import { TeamChatItem } from '../src/game/modules/chat/view/cardCells';
import { MainChatItem } from '../src/game/modules/chat/view/MainChatItem';
import { MessageCell } from '../src/game/modules/chat/view/MessageCell';
import { EXAMPLE_PEOPLE } from '../src/game/modules/commonComp/examples';
import { EquipmentTipViewNew } from '../src/game/modules/equipment/view/EquipmentTipViewNew';
import { Chat7 } from '../src/game/net/protocol/Chat7';
import { GlobalFunc } from '../src/manager/GlobalFunc';
import { boot, finishStory, open, opened, pass, tap, tapAt } from './boot';

const { World, Friend, System, All } = ChannelType;
const [ANNA, BEN] = EXAMPLE_PEOPLE as [(typeof EXAMPLE_PEOPLE)[number], (typeof EXAMPLE_PEOPLE)[number]];
const store = ChatManager.instance;
const sent: object[] = [];
const tips: string[] = [];
/**
 * Two ways of not being there. Someone in offline has an offline_time and isn't online; someone in
 * blocked has an offline_time of 0 and still isn't reported as online.
 */
const offline = new Set<number>();
const blocked = new Set<number>();

beforeAll(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  await boot();
  finishStory();
  vi.spyOn(App.Socket, 'sendBinaryMessage').mockImplementation((message) => void sent.push(message));
  vi.spyOn(App, 'showTip').mockImplementation((text) => void tips.push(text));
  // Whoever isn't among the example people has no social data, so the result is undefined for him.
  const known = (aid: number) => {
    const basic = EXAMPLE_PEOPLE.find((one) => one.aid === aid);
    return basic && { basic, social: 1, offline_time: offline.has(aid) ? 5 : 0, sid: 1 };
  };
  App.register({
    FriendManager: () =>
      ({
        ...{ isFriend: () => true, isFriendOnline: (aid: number) => !offline.has(aid) && !blocked.has(aid) },
        ...{ getApplyList: () => [], getSocialInfoByAid: known },
      }) as never,
  });
});
// The windows go first, so that anything they send or say while closing is wiped as well. The
// arrays are emptied in place because the spies push into them.
beforeEach(() => {
  App.ViewManager.closeAll();
  store.clearChatData();
  sent.length = tips.length = 0;
  offline.clear();
});

const says = (text: string, basic = ANNA, channel = World): ChatMessage => ({ channel, text, basic, tick: 7 });
/**
 * Enters where a message of the server would, at the handler of module 7, so that its sorting and
 * spreading are tested too.
 */
const hear = (sub: number, message: object): void => new Chat7().handleMessage(7, sub, message);
/**
 * Only chat texts count, written as channel number and text, such as '4 你好' for the world and '5
 * 嗨' for a friend. Other requests in sent are passed over.
 */
const said = (): string[] =>
  sent.flatMap((message) =>
    message instanceof gameProto.c_send_chat_msg_1 ? [`${message.channel} ${message.text}`] : [],
  );

test('the oldest words go first, and private ones wait until somebody reads them', () => {
  const unread: number[] = [];
  App.EventManager.addEventListener(GameEvent.FRIEND_CHAT_UNREAD_CHANGE, (aid) => unread.push(aid), unread);
  // One more than the store keeps: of 0 to 50 the 0 is dropped, 50 remain, and the newest two are
  // 49 and 50. The world's own list has to drop it as well.
  for (let i = 0; i < 51; i++) store.addChatData(says(`${i}`));
  expect(store.getChatListByChannel(World)!.map(({ text }) => text)).toEqual(
    store.getAllChatList().map(({ text }) => text),
  );
  expect([store.getAllChatList().length, store.getTwoNewChatList().map(({ text }) => text)]).toEqual([
    50,
    ['49', '50'],
  ]);

  // The second word from Anna tells nobody anything new, so there is a single event. A private
  // message without a sender belongs to no conversation and is ignored.
  store.addChatData(says('?', ANNA, Friend));
  store.addChatData(says('?', ANNA, Friend));
  store.addChatData({ channel: Friend, text: 'nobody', tick: 1 });
  expect([unread, store.getChatFriendList(), store.getFirstUnreadFriendAid()]).toEqual([
    [ANNA.aid],
    [ANNA.aid],
    ANNA.aid,
  ]);
  // Opening her conversation marks it as read, which is the second event. What she says while it
  // is open is read at once and raises none.
  store.setCurOpenFriendChat(ANNA.aid);
  store.addChatData(says('!', ANNA, Friend));
  expect([unread.length, store.hasAnyFriendUnread()]).toEqual([2, false]);
  // The icon that calls for him rests as well.
  store.addChatData(says('?', BEN, Friend));
  store.deleteChatFriendId(BEN.aid);
  // Ben gives two events of his own: one when his word comes in, one when his conversation is
  // deleted unread.
  expect(unread.slice(2)).toEqual([BEN.aid, BEN.aid]);
  App.EventManager.targetOff(unread);
});

test('after a lost connection or a gate the server tells again what everybody heard, and private words are still there', () => {
  store.addChatData(says('大家好'));
  store.addChatData(says('只有你知道', ANNA, Friend));
  // The start of a reconnect has to drop the public words, or the list that follows would put the
  // same sentence there twice. The private ones stay, as the server's list doesn't bring them
  // back.
  App.EventManager.emit(GameEvent.RECONNECT_START);
  hear(7, { list: [{ channel: World as number, text: '大家好', basic: ANNA, srv: 1, tick: 3 }] });
  expect(store.getAllChatList().map(({ text }) => text)).toEqual(['大家好', '只有你知道']);
  chat.forgets['ChatManager.clearChatData'](true); // through a gate
  // The unread mark survives along with the words.
  expect([store.getChatListByFriend(ANNA.aid)!.length, store.getChatFriendList()]).toEqual([1, [ANNA.aid]]);
  expect(store.getFirstUnreadFriendAid()).toBe(ANNA.aid);
});

test('what was said before comes in its order, and is told once', () => {
  let told = 0;
  App.EventManager.addEventListener(GameEvent.ADD_NEW_CHAT_MSG, () => told++, store);
  // The ticks are out of order on purpose. The whole list raises one event and not three.
  const list = [30, 10, 20].map((tick) => ({ channel: World as number, text: `${tick}`, basic: ANNA, srv: 1, tick }));
  hear(7, { list });
  App.EventManager.targetOff(store);
  expect([store.getAllChatList().map(({ text }) => text), told]).toEqual([['10', '20', '30'], 1]);
  // Its own words: 1 floats up, 2 and 8 run through the picture, 4 stays here.
  hear(2, { type: 5, str: '开战' });
  expect([tips, store.getChatListByChannel(System)![0]!.text]).toEqual([['开战'], '开战']);
});

// A row's height has to be known from its text alone. One emoji by itself is drawn large and needs
// 188, while two together need only 89.76. The markup of a link takes no room: its 17 visible
// characters are as high as the 16 plain ones. With two cards in one line the first decides the
// template.
test.each([
  ['一二三四五六七八九十一二三四五六', 'chatLeftItem', 115.76],
  ['(#19)', 'chatLeftItem', 188],
  ['(#19)(#1)', 'chatLeftItem', 89.76],
  ['<gr>@@teamInvite <gr>@@guild', 'chatLeftGuildItem', 230],
  ['<on click="onClickGuildBargain">[二三四五六七八九十一二三四五六]', 'chatLeftItem', 115.76],
])('%s has the height of %s', (text, template, height) => {
  expect(rowOf(says(text))).toEqual({ template, height: expect.closeTo(height) });
});

/**
 * Pieces of markup, whole and broken, to be strung together at random. Some aim at the parsing: a
 * number too long to be exact, 1e999, which becomes Infinity, an entity that is already escaped,
 * and $&, which stands for the match in a JavaScript replacement string.
 */
const TRICKS = [
  '<on click="onClickFunc" param="@@showWin,GM">',
  '<on click="onClickFunc" param="##showItemPanel,1002,1010,1,5,0,0,0,0,0,">',
  '<on click="send" param="1">',
  '<on click="onClickGuildBargain">',
  ...[
    '<img src="ui/common/common/panel-window" click="clickHandler"/>',
    '<size=900>',
    '<color=#ff0000>',
    '</on>',
    '</gr>',
  ],
  ...['<gr>@@item,[', '],5', '<gr>@@guild,', '<gr>@@techAddSpeed,', '<gr>@@petAdvenHelpBack,', '<gr>@@teamInvite,'],
  ...['(#19)', '(#99999999999999999999)', '(#', ',,,,', '-1,1e999,NaN,', '"', "'", '>', '<', '&lt;', '\\', '$&', '字'],
];

test('a thousand lines of tricks are only text, and no answer acts on anybody else', async () => {
  let dice = 1;
  // A small generator with a fixed start, so that each run makes the same lines and a failure can
  // be repeated. The first step gives 48271, and 48271 % 9 is 4, so the first line has 1 + 4
  // pieces. The products stay far below 2 ** 53 and are therefore exact.
  const roll = (most: number): number => (dice = (dice * 48271) % 2147483647) % most;
  const line = (): string => Array.from({ length: 1 + roll(9) }, () => TRICKS[roll(TRICKS.length)]).join('');
  // Both spies only listen: the windows still open, and errors are still printed.
  const show = vi.spyOn(App.ViewManager, 'show');
  const errors = vi.spyOn(console, 'error');
  const view = await open(ViewId.CHAT_VIEW, [World], ChatView);
  const preview = instantiate(await assets.load('prefab', 'ui/chat/mainChatItem'));
  App.gameScene!.topUILayer.addChild(preview);
  let cards = 0;
  for (let round = 0; round < 20; round++) {
    // Fifty is as much as the store holds, so each of the 20 rounds replaces everything from the
    // one before. The name is made of tricks too and ends in a comma, the sign that separates the
    // fields of a card.
    for (let i = 0; i < 50; i++) store.addChatData(says(line(), { ...ANNA, name: `${line()},` }));
    preview.getComponent(MainChatItem)!.setData(store.getTwoNewChatList()[0]!);
    await pass(0.6);
    for (const cell of view.node.getComponentsInChildren(MessageCell)) {
      for (const name of ['txtBtn', 'btn'] as const) {
        // Only some kinds of cells have these buttons, hence the look-up by name and the check.
        const button = (cell as unknown as Record<string, { node: Parameters<typeof tap>[0] } | undefined>)[name];
        if (button) tap(button.node);
        if (button) cards++;
      }
      for (const text of cell.node.getComponentsInChildren(RichTextEx))
        for (const { piece } of text.segments) {
          // Whatever the line asked for, no piece may get the size 900 or a picture other than an
          // emoji. A piece without a picture passes through the default.
          expect(piece.size).toBeLessThan(30);
          expect(piece.image?.name ?? 'emoj_').toMatch(/^emoj_/);
          // Just two handlers may come out of a line, and the one with a free parameter may only
          // open the panel of an item.
          expect(['onClickFunc', 'onClickGuildBargain', undefined]).toContain(piece.link?.handler);
          if (piece.link?.handler === 'onClickFunc') expect(piece.link.parameter).toMatch(/^##showItemPanel,/);
        }
    }
  }
  preview.destroy();
  // Without this the test would also pass if no card had ever appeared to be tapped.
  expect(cards).toBeGreaterThan(10);
  expect(errors.mock.calls).toEqual([]);
  expect(show.mock.calls.filter(([id]) => ![ViewId.CHAT_VIEW, ViewId.PET_DISMISS_VIEW].includes(id as never))).toEqual(
    [],
  );
  // What a tap on a card may send: requests the player makes for himself. Any other message fails
  // the test.
  const ownRequests = [gameProto.c_team_apply_3, gameProto.c_guild_list_1, gameProto.c_friend_list_5];
  expect(sent.filter((message) => !ownRequests.some((type) => message instanceof type))).toEqual([]);
}, 60_000);

test('the answer on a card asks for the player, with what the card says', async () => {
  const view = await open(ViewId.CHAT_VIEW, [World], ChatView);
  // The store must be empty before each further answer, because the first card in the tree is the
  // one that gets tapped.
  const answer = async (text: string): Promise<void> => {
    store.addChatData(says(text));
    await pass(0.6);
    tap(view.node.getComponentsInChildren(TeamChatItem).at(0)!.txtBtn.node);
  };
  await answer('<gr>@@teamInvite,7,1,0,0,0,3,4,来,<br>都来</gr>');
  // The invitation's own words come last and may contain commas, so they must not be cut at the
  // first one. The line break turns into a space.
  expect(view.node.getComponentInChildren(TeamChatItem)!.chatText.string).toBe('来, 都来');
  expect(sent.at(-1)).toMatchObject({ id: [7] });
  store.clearChatData();
  // The fourth and fifth fields are the range of levels: 90 to 99 shuts him out, while 0 and 0
  // above let him in. In the next card the last two numbers are equal, 4 of 4, so the team is
  // full. Both are refused with a tip.
  await answer('<gr>@@teamInvite,8,1,0,90,99,3,4,</gr>');
  store.clearChatData();
  await answer('<gr>@@teamInvite,9,1,0,0,0,4,4,</gr>');
  expect(tips).toEqual(['入队等级不在限制范围内', '该队伍已满，无法申请']);
});

test('a thing that is linked opens for others as it is', async () => {
  const sword = GlobalFunc.parseItem(1010, Prop.Item, 1) as VoItemData;
  const rolled = { show_type: 0, type: Attr.attrCrit, value: 30 };
  sword.updateRandomAttrs([rolled]);
  const { name, text } = itemLink(sword)!;
  expect(name).toBe(`[${sword.getName()}]`);
  // The link has to come through whole, while the <b> typed after it is escaped into plain text.
  // The rolled attribute travels at the end as show type, type and value, here 0, attrCrit and 30,
  // joined by #.
  expect(spoken(`${text}<b>`)).toBe(
    `<on click="onClickFunc" param="##showItemPanel,1002,1010,1,${sword.itemQuality},0,0,0,0,0,0#${Attr.attrCrit}#30]"><gr>@@item,${name},${sword.getQuality()}</gr></on>&lt;b&gt;`,
  );

  const view = await open(ViewId.CHAT_VIEW, [World], ChatView);
  store.addChatData(says(text));
  await pass(0.3);
  const { node } = view.node.getComponentInChildren(ChatItem)!.chatText;
  // The text hangs down from its upper left corner, so its middle lies half a height below the
  // origin. The tap has to hit the link itself.
  const { x, y } = toWorld(node, { x: node.width / 2, y: -node.height / 2 });
  tapAt(x, y);
  const tip = await opened(ViewId.EQUIPMENT_TIP_VIEW, EquipmentTipViewNew);
  // The tip is built from the link alone. It must show the rolled attribute, and treat the item as
  // not being in the reader's bag.
  expect(tip.viewData).toMatchObject({ data: { itemConfigId: 1010, attr: [rolled] }, isInBag: false });
});

test('the window: a thing, a place to cool down, and private words', async () => {
  const view = await open(ViewId.CHAT_VIEW, [World], ChatView);
  const write = async (text: string): Promise<void> => {
    view.input.string = text;
    tap(view.sendBtn.node);
    await pass(0.1);
  };
  await write('  ');
  await write('你好');
  App.EventManager.emitEvent(GameEvent.CHAT_SELECT_BAG_ITEM, GlobalFunc.parseItem(1010, Prop.Item, 1) as VoItemData);
  // The input holds only what choosing the item put there; the link is made on sending, with the
  // words around it kept.
  await write(`便宜卖${view.input.string}`);
  // An emoji is sent as soon as it is chosen, without a tap on the button.
  App.EventManager.emitEvent(GameEvent.CHAT_SELECT_EMOJ, 19);
  expect(said()).toEqual([
    '4 你好',
    expect.stringMatching(/^4 <on click="onClickFunc" param="##showItemPanel/),
    '4 (#19)',
  ]);
  // Each channel has its own property for the end of its pause, found by adding the channel
  // number. The refused sentence stays in the input, so that it can be sent later.
  App.acModel!.updateProperties(new Map([[Prop.ChatCD_Over0 + World, `${App.TimeManager.serverTime + 60}`]]) as never);
  await write('再说一句');
  expect([tips, said().length, view.input.string]).toEqual([['请输入内容', '聊天冷却中！'], 3, '再说一句']);

  // Anna has written, Ben is chosen.
  store.addChatData(says('在吗', ANNA, Friend));
  App.EventManager.emitEvent(GameEvent.SELECT_FRIEND_PRIVITE_CHAT_TAB, Friend, {
    basic: BEN,
    offline_time: 0,
  } as never);
  await pass(0.1);
  await write('嗨');
  // His own words appear in Ben's conversation although no server has answered, and Anna's stay
  // unread because hers isn't the open one.
  expect([said().at(-1), store.getChatListByFriend(BEN.aid)!.length]).toEqual(['5 嗨', 1]);
  expect([store.isFriendChatOpen(BEN.aid), store.hasFriendUnread(ANNA.aid)]).toEqual([true, true]);
  offline.add(BEN.aid);
  await write('还在吗');
  expect(view.input.string).toBe('');
  offline.clear();
  blocked.add(BEN.aid);
  await write('你在的');
  // Both ways of being away give the same tip, and nothing goes out: three messages to the world
  // and one to Ben are still all.
  expect([tips.slice(-2), said().length]).toEqual([['该好友不在线', '该好友不在线'], 4]);
  blocked.clear();
  // Words begun for Ben must not end up with Anna, so choosing another friend empties the input.
  view.input.string = '只说给你听';
  App.EventManager.emitEvent(GameEvent.SELECT_FRIEND_PRIVITE_CHAT_TAB, Friend, {
    basic: ANNA,
    offline_time: 0,
  } as never);
  await pass(0.1);
  expect(view.input.string).toBe('');
  view.close();
  // Once the window is closed no conversation counts as open; otherwise later words from Ben would
  // pass as read.
  expect(store.isFriendChatOpen(BEN.aid)).toBe(false);
});

test('new words stand at the end of their page, and the page of all channels stands still', async () => {
  for (let i = 0; i < 30; i++) store.addChatData(says(`${i}`));
  const { messages } = await open(ViewId.CHAT_VIEW, [World], ChatView);
  // Distance 0 is the newest end. It is compared with === here, and through Math.abs below,
  // because toEqual tells -0 from 0.
  expect([messages.list.scroll.distance === 0, messages.list.scroll.longest > 1000]).toEqual([true, true]);
  // Scrolled away from the end, the page must still come back to it when something new is said.
  messages.list.scroll.toDistance(600);
  store.addChatData(says('新'));
  await pass(0.5);
  expect([Math.abs(messages.list.scroll.distance), messages.list.GetTotalItemCount()]).toEqual([0, 31]);

  const all = await open(ViewId.CHAT_VIEW, [All], ChatView);
  store.addChatData(says('更新'));
  await pass(0.5);
  // The page opened with 31 messages. The store now has 32, but this page doesn't take in the new
  // one while it is open.
  expect(all.messages.list.GetTotalItemCount()).toBe(31);
});
