/*
 * Lays out the mailbox: a list of mails on the left, the open letter on the right and the buttons
 * below them. MailView gets the slots of the dialog, and each row is a mailItem with its own
 * MailItem. The letter has two forms, a long text alone or a shorter one above a strip of gifts,
 * both built by Words. At the start the empty notice is active and the letter is not.
 */
import { Button, COLORS, Dialog, Divider, List, Panel, Picture, Rich, Stamp, Text } from '#kit';
import { Label } from '#src/engine/components/Label';
import { Mask } from '#src/engine/components/Mask';
import { ScrollView } from '#src/engine/components/ScrollView';
import type { Node } from '#src/engine/node/Node';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { SelectionMode } from '#src/framework/game/VirtualList/VirtualListTypes';
import type { RichTextEx } from '#src/game/component/texts/RichTextEx';
import { MailItem } from '#src/game/modules/email/view/MailItem';
import { MailView } from '#src/game/modules/email/view/MailView';
import bagCell from '../bag/bagItem';

const $ = slots(MailView);
const row = slots(MailItem);
/**
 * Needed in Words, where the node of the text is made the content that the ScrollView moves.
 */
const scroll = slots(ScrollView);

/**
 * Size of a row. The list is 20 wider, and its height of 548 holds six rows: 6 * 83 + 5 * 7 + 2 *
 * 7 = 547.
 */
const ROW = [356, 83] as const;
const LETTER = [50, 50] as const;
/**
 * Width of the letter's text and the y of its upper edge. Sender, divider and gifts use the same
 * width, so they line up with the words.
 */
const [SHEET, TOP] = [508, 164];
const INK = 0x8a7460;

/**
 * The open and closed letters lie on the same spot, and so do the plain and the tinted row, so
 * what is seen depends on which nodes MailItem leaves active.
 */
const mailItem = prefab(
  <node name="mailItem" size={ROW}>
    <MailItem />
    <Picture frame="row" size={ROW} />
    <Picture name="done" frame="row" size={ROW} tint={0x8a93a6} nodeSlot={row.bg1} />
    <Picture name="chosen" frame="row-selected" size={ROW} active={false} nodeSlot={row.selectBg} />
    <Picture name="closed" frame="image/item/letter" size={LETTER} x={-136} nodeSlot={row.unReadIcon} />
    <Picture name="open" frame="image/item/letter_open" size={LETTER} x={-136} nodeSlot={row.readIcon} />
    <Text look="toast" color="name" x={-98} y={15} anchor={[0, 0.5]} maxWidth={220} slot={row.title} />
    <Text look="tiny" x={-98} y={-16} anchor={[0, 0.5]} slot={row.from} />
    <Text look="tiny" x={164} y={-16} anchor={[1, 0.5]} slot={row.leftTime} />
    <Picture name="gift" frame="func-gift" size={[28, 28]} x={148} y={16} nodeSlot={row.giftNode} />
    <Picture name="dot" frame="red-dot" x={170} y={34} nodeSlot={row.redPoint} />
  </node>,
  MailItem,
);

/** What the letter says. A longer one scrolls. */
const Words = ({
  height,
  slot,
  nodeSlot,
}: {
  /**
   * The upper edge stays at TOP for any height, because y is TOP - height / 2. A height of 430
   * gives y -51 and a lower edge of -266; 300 gives y 14 and a lower edge of -136, which clears
   * the gift strip that starts at -152.
   */
  readonly height: number;
  readonly slot: SlotsOf<RichTextEx>;
  /**
   * The frame with its ScrollView and Mask. The letter without gifts passes it so that the whole
   * text can be hidden; the other one is hidden through rewardNode.
   */
  readonly nodeSlot?: SlotsOf<Node>;
}) => (
  <node size={[SHEET, height]} y={TOP - height / 2} slot={nodeSlot}>
    <ScrollView />
    <Mask />
    <Rich
      color="paper"
      maxWidth={SHEET}
      lineHeight={34}
      anchor={[0.5, 1]}
      y={height / 2}
      slot={slot}
      nodeSlot={scroll.content}
    />
  </node>
);

/**
 * descNode and rewardNode cover the same sheet, and neither is inactive in the layout, so MailView
 * has to pick one. The button to claim and the stamp also share x 365 and both start inactive, as
 * do the red dots. A new element in that corner needs the same care about which state shows it.
 */
export default prefab(
  <node name="mailView" size={[1366, 768]}>
    <MailView />
    <Dialog size={[1000, 700]} title="邮件" closes>
      <Panel kind="well" size={[380, 558]} x={-294} y={1} />
      <List
        size={[ROW[0] + 20, 548]}
        x={-294}
        y={1}
        gap={7}
        cell={mailItem}
        settings={{ selectionMode: SelectionMode.SINGLE, paddingTop: 7, paddingBottom: 7 }}
        slot={$.mailList}
      />
      <Text look="small" color="note" x={-471} y={-314} anchor={[0, 0.5]} slot={$.maxNum} />
      <Button label="删除已读" size={[150, 48]} x={-181} y={-314} slot={$.btnDelete} />
      <Panel kind="paper" size={[572, 558]} x={198} y={1} />
      <node name="empty" x={198} slot={$.emptyNode}>
        <Picture frame="image/item/letter" size={[120, 120]} y={40} opacity={150} />
        <Text text="当前邮箱空空如也" look="body" color="paper" y={-50} nodeSlot={$.emptyWords} />
      </node>
      <node name="letter" x={198} active={false} slot={$.contentNode}>
        <node y={240} color={COLORS.paperTitle}>
          <Label style={{ size: 30, face: 'title' }} maxWidth={480} slot={$.title} />
        </node>
        <Text look="tiny" color={INK} x={-SHEET / 2} y={202} anchor={[0, 0.5]} slot={$.from} />
        <Text look="tiny" color={INK} x={9} y={202} slot={$.sendTime} />
        <Text look="tiny" color={0xca3b3b} x={SHEET / 2} y={202} anchor={[1, 0.5]} slot={$.leftTime} />
        <Divider width={SHEET} y={180} />
        <Words height={430} slot={$.txt_desc} nodeSlot={$.descNode} />
        <node name="withGifts" slot={$.rewardNode}>
          <Words height={300} slot={$.reward_desc} />
          <Panel kind="well" size={[532, 112]} y={-208} />
          <List cell={bagCell} size={[SHEET, 88]} y={-208} rows={1} gap={10} slot={$.rewards} />
        </node>
      </node>
      <Button label="一键领取" size={[176, 52]} x={137} y={-314} slot={$.btnAll}>
        <Picture name="dot" frame="red-dot" x={80} y={22} active={false} nodeSlot={$.allRed} />
      </Button>
      <Button kind="gold" label="领 取" size={[220, 52]} x={365} y={-314} active={false} slot={$.btnGet}>
        <Picture name="dot" frame="red-dot" x={102} y={22} active={false} nodeSlot={$.redPoint} />
      </Button>
      <Stamp text="已领取" x={365} y={-304} active={false} nodeSlot={$.hasGet} />
    </Dialog>
  </node>,
);
