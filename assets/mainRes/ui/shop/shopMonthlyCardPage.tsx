/*
 * Lays out the page with the monthly card and the permanent card, side by side. Both come from
 * MonthCard and differ in title, pictures, colour, line icon and the shine that only the permanent
 * one has. ShopMonthlyCardPage passes each card to a ShopMonthlyCardItem, which fills the lists
 * and rewards and drives the buttons.
 */
import { Button, Divider, ItemCells, List, LOOKS, Panel, Picture, type Place, Text } from '#kit';
import { Animation, type AnimationClip } from '#src/engine/components/Animation';
import { Label } from '#src/engine/components/Label';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import type { CellRow } from '#src/game/component/lists/CellRow';
import type { bagItem } from '#src/game/modules/commonComp/cells/bagItem';
import { ShopMonthlyCardCell, ShopMonthlyCardItem } from '#src/game/modules/shop/view/ShopMonthlyCardItem';
import { ShopMonthlyCardPage } from '#src/game/modules/shop/view/ShopMonthlyCardPage';

const $ = slots(ShopMonthlyCardPage);
const card = slots(ShopMonthlyCardItem);
const line = slots(ShopMonthlyCardCell);
/**
 * The cards' centres are 580 apart, so a width of 562 leaves 18 between them.
 */
const SIZE = [562, 644] as const;
/**
 * Four of these lines make up the height of the privilege list, 184, with no gap between them.
 */
const LINE = [260, 46] as const;

/**
 * Each call makes a new cell prefab, because the icon is fixed in it and the two cards use
 * different ones. Places count from the middle, so the left edge is -130: the icon covers -130 to
 * -100, and the text runs from -91 to at most 130.
 */
const privilege = (icon: string) =>
  prefab(
    <node name="privilege" size={LINE}>
      <ShopMonthlyCardCell />
      <Picture frame={icon} size={[30, 30]} x={15 - LINE[0] / 2} />
      <Text color="name" x={39 - LINE[0] / 2} anchor={[0, 0.5]} maxWidth={LINE[0] - 39} slot={line.labDesc} />
    </node>,
    ShopMonthlyCardCell,
  );

/** Light runs round the card that never ends. */
const SHINES: AnimationClip = {
  name: 'animation',
  seconds: 2.4,
  repeats: true,
  tracks: {
    glow: {
      opacity: [
        [0, 40, 'sineInOut'],
        [1.2, 200, 'sineInOut'],
        [2.4, 40],
      ],
    },
  },
};
/**
 * With no slot and `playsOnLoad` left alone, this runs without help from the card's code. The glow
 * goes from opacity 40 to 200 at 1.2 seconds and back to 40 at 2.4, so the loop closes without a
 * jump.
 */
const Shine = () => (
  <node name="shine">
    <Animation clips={[SHINES]} />
    <Picture name="glow" frame="ui/emblem/emblem/bg_wz_005" size={SIZE} />
  </node>
);

/**
 * Position comes from Place and is spread on the outer node. Size is the same for both cards, so
 * it can't be passed.
 */
interface CardProperties extends Omit<Place, 'size' | 'nodeSlot'> {
  readonly title: string;
  readonly ground: string;
  readonly picture: string;
  /**
   * Colours the title, whose look has its gradient taken out so that the plain colour is what
   * counts.
   */
  readonly tint: number;
  /** Before each line of what it allows. */
  readonly icon: string;
  /**
   * When left out, the card gets no Shine node at all.
   */
  readonly isForever?: boolean;
  readonly slot: SlotsOf<ShopMonthlyCardItem>;
}

/**
 * `x` is the left edge of the block: the title starts there, and the cells, 228 wide around 115,
 * start 1 further on. Blocks at -248 and 20 therefore don't touch, as the first ends at -19.
 */
const Rewards = ({ title, x, slot }: { title: string; x: number; slot: SlotsOf<CellRow<bagItem>> }) => (
  <node name="rewards" x={x}>
    <Text text={title} look="heading" color="heading" y={-11} anchor={[0, 0.5]} />
    <ItemCells size={[228, 80]} gap={10} align={0} x={115} y={-82} slot={slot} />
  </node>
);

/**
 * The buttons for buying, claiming and already claimed lie on the same spot with the same size, so
 * the item has to show just one of them. The red dot is a child of the claim button and comes and
 * goes with it. What is seen sits under `nodeCard`, apart from the node that holds the component.
 */
const MonthCard = ({ title, ground, picture, tint, icon, isForever, slot, ...place }: CardProperties) => (
  <node {...place}>
    <ShopMonthlyCardItem slot={slot} />
    <node name="card" slot={card.nodeCard}>
      <Picture frame={ground} size={SIZE} />
      {isForever ? <Shine /> : null}
      <Picture frame="lamp-rays" size={[360, 360]} x={-140} y={166} opacity={150} />
      <Picture frame="lamp-glow" size={[330, 330]} x={-140} y={156} opacity={150} />
      <Picture frame="pedestal" size={[194, 58]} x={-138} y={64} />
      <Picture frame={picture} size={[176, 176]} x={-138} y={158} />
      <node name="title" x={16} y={266} anchor={[0, 0.5]} color={tint}>
        <Label string={title} style={{ ...LOOKS.windowTitle, gradient: undefined }} />
      </node>
      <Panel kind="well" size={[114, 36]} x={196} y={266} nodeSlot={card.nodeTime}>
        <Text color="gain" slot={card.labTime} />
      </Panel>
      <List cell={privilege(icon)} gap={0} size={[LINE[0], 4 * LINE[1]]} x={143} y={135} slot={card.privilegeList} />
      <Divider width={500} y={18} />
      <Rewards title="购买立得" x={-248} slot={card.onceRewards} />
      <Rewards title="每日获得" x={20} slot={card.dailyRewards} />
      <Divider width={500} y={-156} />
      <Button size={[300, 68]} y={-234} slot={card.buyBtn} labelSlot={card.priceLab} />
      <Button kind="gold" label="领取" size={[300, 68]} y={-234} slot={card.getBtn}>
        <Picture name="dot" frame="red-dot" x={145} y={29} />
      </Button>
      <Button kind="off" label="今日已领取" size={[300, 68]} y={-234} slot={card.claimedBtn} />
    </node>
  </node>
);

/**
 * Index 0 of `cards` is the monthly card and 1 the permanent one.
 */
export default prefab(
  <node name="shopMonthlyCardPage">
    <ShopMonthlyCardPage />
    <MonthCard
      title="月卡"
      ground="texture/ui/shop/bg_yk_yk_001"
      picture="image/large/lantern"
      icon="func-month-card"
      tint={0xca80ee}
      x={-202}
      y={-40}
      slot={$.cards[0]!}
    />
    <MonthCard
      title="永久卡"
      ground="texture/ui/shop/bg_yk_zsk_001"
      picture="image/large/lamp"
      icon="func-dress"
      tint={0xfe7d23}
      isForever
      x={378}
      y={-40}
      slot={$.cards[1]!}
    />
  </node>,
);
