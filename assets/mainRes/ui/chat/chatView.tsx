/*
 * Lays out the chat screen: the message window on the left, private chats and the emoji and bag
 * picker to its right, and the small cells those lists repeat. The components placed here, such as
 * ChatView, ChatSmallPanel, MessageList and PrivateChats, do the work; this markup hands them
 * their parts through slots. Data therefore enters through the components, which fill the lists
 * and switch parts on and off. The picker and the private chats start inactive, so only the
 * message window stands there at first.
 */
import { Button, CloseArea, FILL, Head, IconButton, List, Panel, Picture, TapArea, Text } from '#kit';
import { EditBox } from '#src/engine/components/EditBox';
import { Layout } from '#src/engine/components/Layout';
import { RichText } from '#src/engine/components/RichText';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { SelectionMode, VerticalRenderDirection } from '#src/framework/game/VirtualList/VirtualListTypes';
import { UIButton, UIButtonType } from '#src/game/component/buttons/UIButton';
import { NavBtnBar } from '#src/game/component/lists/navigation/NavBtnBar';
import { CustomTimeLab, TimeFormat } from '#src/game/component/numbers/CustomTimeLab';
import { type ChannelTab, ChatBtnItem } from '#src/game/modules/chat/view/ChatBtnItem';
import { ChatSmallPanel } from '#src/game/modules/chat/view/ChatSmallPanel';
import { ChatView } from '#src/game/modules/chat/view/ChatView';
import { EmojItem } from '#src/game/modules/chat/view/EmojItem';
import { FriendChatItem } from '#src/game/modules/chat/view/FriendChatItem';
import { MessageList } from '#src/game/modules/chat/view/MessageList';
import { PrivateChats } from '#src/game/modules/chat/view/PrivateChats';
import bagCell from '../bag/bagItem';
import { cells, WIDTH } from './cells';

/**
 * These constants stand for the fields of one component class each. A piece with slot={$.input}
 * ends up in the field input of ChatView; nodeSlot hands over the node instead of the component on
 * it, which suits pieces that are merely shown or hidden. Renaming a field in the class means
 * renaming it here too.
 */
const $ = slots(ChatView);
const button = slots(UIButton);
const bar = slots(NavBtnBar);
const messages = slots(MessageList);
const friends = slots(PrivateChats);
const friend = slots(FriendChatItem);
const panel = slots(ChatSmallPanel);
const emoji = slots(EmojItem);
const time = slots(CustomTimeLab);

/**
 * Without as const this would be a number[] of unknown length, and size wants a pair.
 */
const TAB = [92, 58] as const;
/**
 * Fixes the type parameter once, so that the tag below can be written plainly and the bar still
 * knows its entries are ChannelTab.
 */
const Bar = NavBtnBar<ChannelTab>;

/**
 * One channel button in the side column. Both pictures have the same size and place, so the radio
 * button can change its look by swapping them; the selected one begins hidden. The title may take
 * 76 of the 92 units, which leaves 8 at either side.
 */
const tab = prefab(
  <node name="chatBtnItem" size={TAB}>
    <ChatBtnItem buttonType={UIButtonType.Radio} selectColor={0xfff3d0} />
    <Picture name="normal" frame="tab-side" size={TAB} nodeSlot={button.normalNode} />
    <Picture name="selected" frame="tab-side-selected" size={TAB} active={false} nodeSlot={button.selectedNode} />
    <Text look="tab" color={0xaeb7c6} maxWidth={76} slot={button.buttonTitle} />
  </node>,
  ChatBtnItem,
);

/**
 * Shared with the list of private chats, which takes its width from ROW[0], so that a row and its
 * list can't drift apart.
 */
const ROW = [276, 72] as const;
/**
 * A row for one private chat. The parts are placed from the middle of the 276 units: the head
 * covers -127 to -73, the name runs from -62 to 78 at most, and the close button begins at 95, so
 * even a long name stays clear of it. The highlight and the red dot are hidden until the component
 * shows them.
 */
const partner = prefab(
  <Picture name="chatFriendItem" frame="row" size={ROW}>
    <FriendChatItem />
    <Picture name="chosen" frame="row-selected" size={ROW} active={false} nodeSlot={friend.selectIcon} />
    <Head size={54} x={-100} slot={friend.headItem} />
    <Text look="toast" color="name" x={-62} anchor={[0, 0.5]} maxWidth={140} slot={friend.nameLab} />
    <Picture name="red" frame="red-dot" x={-76} y={22} active={false} nodeSlot={friend.red} />
    <IconButton frame="button-close" size={[34, 34]} x={112} slot={friend.closeBtn} />
  </Picture>,
  FriendChatItem,
);

/**
 * Makes a new prefab per call, because small and big emoji share a structure but not a size. The
 * scale applies to the picture alone; the frame keeps the full cell size, so the columns of the
 * list still add up.
 */
const emojiCell = (size: readonly [number, number], scale: number) =>
  prefab(
    <Picture name="emojItem" frame="cell-empty" size={size}>
      <EmojItem />
      <Picture name="icon" scale={scale} slot={emoji.icon} />
    </Picture>,
    EmojItem,
  );

/** Without a slot there is nothing behind it yet. */
const PickerTab = ({ label, x, slot }: { label: string; x: number; slot?: typeof panel.emojiBtn }) => (
  <node size={[104, 40]} x={x} opacity={slot ? 255 : 110}>
    <UIButton buttonType={UIButtonType.Radio} selectColor={0xfff3d0} touchEnable_={!!slot} slot={slot} />
    <Picture name="normal" frame="tab-top" size={[104, 40]} nodeSlot={button.normalNode} />
    <Picture name="selected" frame="tab-top-selected" size={[104, 40]} active={false} nodeSlot={button.selectedNode} />
    <Text text={label} look="body" color={0xaeb7c6} slot={button.buttonTitle} />
  </node>
);

/**
 * Shared by the three picker lists, which lie on top of each other in one well of 410 by 306. Six
 * small emoji need 6 * 58 + 5 * 8 = 388 units and two big ones 2 * 196 + 8 = 400, so both fit into
 * 404. A wider cell or gap has to be checked against that width.
 */
const GRID = [404, 292] as const;

/**
 * The order of siblings is the order of drawing, so the picker has to stay before the window. Its
 * panel ends at y 15 and the private chats begin at y 30, which lets both be open at once. The
 * TouchBlock in each panel keeps taps on it from reaching the closing areas behind. The note and
 * the input row share one place at the bottom, so just one of them can be readable at a time. The
 * message list gets no cell of its own: MessageList holds the set of cells, and rendering runs
 * from the bottom up.
 */
export default prefab(
  <node name="chatView" size={[1366, 768]}>
    <Widget margins={FILL} />
    <ChatView />
    <CloseArea />
    {/* Below the window: a tap beside both closes it. */}
    <node name="picker" size={[1366, 768]} active={false}>
      <Widget margins={FILL} />
      <ChatSmallPanel slot={$.panel} />
      <TapArea isSilent slot={panel.closeBtn} />
      <node size={[0, 768]}>
        <Widget margins={{ left: 0, centerY: 0 }} />
        <Panel kind="window" size={[430, 386]} x={998} y={-178}>
          <TouchBlock />
          <node name="emojiTabs" y={158} slot={panel.emojiTabs}>
            <PickerTab label="表情" x={-150} slot={panel.emojiBtn} />
            <PickerTab label="大表情" x={-38} slot={panel.bigEmojiBtn} />
            <PickerTab label="特殊" x={74} />
          </node>
          <node name="bagTabs" y={158} slot={panel.bagTabs}>
            <PickerTab label="角色" x={-150} slot={panel.wornBtn} />
            <PickerTab label="背包" x={-38} slot={panel.bagBtn} />
          </node>
          <Panel kind="well" size={[410, 306]} y={-28}>
            <List cell={emojiCell([58, 58], 0.8)} size={GRID} columns={6} gap={8} slot={panel.emojList} />
            <List cell={emojiCell([196, 92], 0.8)} size={GRID} columns={2} gap={8} slot={panel.bigEmojList} />
            <List cell={bagCell} size={GRID} columns={4} gap={14} empty="什么也没有" slot={panel.bagList} />
          </Panel>
        </Panel>
      </node>
    </node>
    <node name="left" size={[0, 768]}>
      <Widget margins={{ left: 0, centerY: 0 }} />
      <Panel kind="window" size={[712, 740]} x={370}>
        <TouchBlock />
        <node name="tabs" x={-300} y={349}>
          <Bar navBtnPrefab={tab} slot={$.tabs} />
          <node name="content" anchor={[0.5, 1]} slot={bar.content}>
            <Layout kind="column" resize="container" gapY={8} />
          </node>
        </node>
        <Panel kind="well" size={[586, 634]} x={50} y={39}>
          <MessageList cells={cells} slot={$.messages} />
          <List
            size={[WIDTH, 618]}
            gap={0}
            settings={{ verticalRenderDirection: VerticalRenderDirection.BOTTOM_TO_TOP }}
            empty="这里还没有人说话"
            slot={messages.list}
          />
        </Panel>
        <Text look="small" color="note" x={50} y={-322} maxWidth={560} slot={$.noteLab} />
        <node name="inputRow" y={-323} slot={$.inputRow}>
          <IconButton frame="button-round" icon="func-emoji" size={[54, 54]} x={-314} slot={$.emojiBtn} />
          <IconButton frame="button-round" icon="func-bag" size={[54, 54]} x={-254} slot={$.bagBtn} />
          <IconButton frame="button-round" icon="func-location" size={[54, 54]} x={-194} slot={$.placeBtn} />
          <Picture frame="input" size={[364, 54]} x={29}>
            <node size={[336, 54]} color={0xffffff}>
              <EditBox placeholder="点击输入聊天内容" maxLength={60} style={{ size: 20 }} slot={$.input} />
            </node>
          </Picture>
          <Button kind="gold" size={[116, 54]} x={283} slot={$.sendBtn}>
            <Text text="发送" look="itemName" color="name" y={2} nodeSlot={$.sendLab} />
            <node name="coolDown" color={0xffffff}>
              <RichText size={30} outline={[2, 0x000000]} slot={time.lab} />
              <CustomTimeLab timeFormat={TimeFormat.Seconds} isUseHtml={false} slot={$.coolDown} />
            </node>
          </Button>
        </node>
        <IconButton name="closeBtn" frame="button-back" x={356} y={48} />
      </Panel>
      <Panel kind="window" size={[300, 340]} x={926} y={200} active={false}>
        <TouchBlock />
        <PrivateChats slot={$.friends} />
        <List
          cell={partner}
          size={[ROW[0], 316]}
          settings={{ selectionMode: SelectionMode.SINGLE }}
          empty="还没有私聊"
          slot={friends.list}
        />
      </Panel>
    </node>
  </node>,
);
