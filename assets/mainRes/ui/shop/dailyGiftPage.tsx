/*
 * Lays out the daily gift page: a tall panel on the left that sells or hands over everything at
 * once, and six gift cards in two rows of three beside it. DailyGiftPage holds the panel's labels,
 * button and stamp, and passes each card on to a DailyGiftItem through its `cards` slots.
 */
import { Divider, ItemCells, Panel, PathPicture, Picture, type Place, Stamp, Text } from '#kit';
import { Sprite } from '#src/engine/components/Sprite';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { Shade } from '#src/game/component/pictures/Shade';
import { DailyGiftItem } from '#src/game/modules/shop/view/DailyGiftItem';
import { DailyGiftPage } from '#src/game/modules/shop/view/DailyGiftPage';

const $ = slots(DailyGiftPage);
/**
 * Fields of a single card's DailyGiftItem; the same set is used for each of the six, next to that
 * card's own component.
 */
const card = slots(DailyGiftItem);
/**
 * The dark cover of a taken card is 246 by 310, so 3 of the frame still shows on each side. Its
 * opacity of 165 sits on the inner node alone, which leaves the stamp beside it at full strength.
 */
const SIZE = [252, 316] as const;

/**
 * Size is fixed and `slot` stands for the DailyGiftItem, so neither `size` nor `nodeSlot` may be
 * given; what is left of the place goes straight to the node.
 */
const GiftOfTheDay = ({ slot, ...place }: Omit<Place, 'size' | 'nodeSlot'> & { slot: SlotsOf<DailyGiftItem> }) => (
  <node {...place} size={SIZE}>
    <DailyGiftItem slot={slot} />
    <UIButton slot={card.btn} />
    <Picture frame="panel-card" size={SIZE} slot={card.frame} />
    <Picture frame="lamp-glow" size={[200, 200]} y={50} opacity={140} />
    <PathPicture name="picture" size={[106, 106]} y={51} slot={card.picture} />
    <Text look="itemName" color="heading" y={133} maxWidth={230} slot={card.titleLab} />
    <ItemCells size={[220, 60]} gap={10} y={-56} slot={card.items} />
    <Picture name="plate" frame="price-plate" size={[248, 46]} y={-133}>
      <Text look="itemName" color={0xffe9b5} slot={card.priceLab} />
    </Picture>
    <node name="taken" slot={card.maskNode}>
      <node size={[246, 310]} opacity={165}>
        <Shade fillColor={0x0a0d15} />
      </node>
      <Stamp text="已领取" y={30} />
    </node>
    <Picture name="dot" frame="red-dot" x={122} y={154} nodeSlot={card.redpointNode} />
  </node>
);

/**
 * Cards fill row by row: card 4 has column 1 and row 1, so it stands at x 259, y -206. Steps of
 * 266 and 332 leave gaps of 14 and 16. In the panel, the button and the sold-out stamp share y
 * -256, so the page has to show one at a time.
 */
export default prefab(
  <node name="dailyGiftPage">
    <DailyGiftPage />
    <Panel kind="window" size={[328, 646]} x={-319} y={-39}>
      <Picture frame="lamp-rays" size={[300, 300]} y={140} opacity={190} />
      <Picture frame="lamp-glow" size={[310, 310]} y={130} opacity={130} />
      <Picture frame="pedestal" size={[250, 75]} y={50} />
      <Text text="全部带走" look="windowTitle" color={0xffffff} y={274} />
      <Picture frame="image/large/chest_gold" size={[190, 190]} y={140} />
      <ItemCells size={[290, 72]} gap={14} y={-45} slot={$.awards} />
      <Text text="购买所有秒杀礼包后可领取" look="small" color="note" y={-116} />
      <Divider width={280} y={-152} />
      <node name="origin" y={-188}>
        <Text text="原价:" color="note" x={-24} />
        <node name="price" x={34}>
          <Text color="note" slot={$.originPriceLab} />
          <Picture name="stroke" frame="bar-exp" size={[40, 2]} tint={0x9aa0aa} nodeSlot={$.stroke} />
        </node>
      </node>
      <node name="buy" size={[284, 66]} y={-256}>
        <Sprite picture="ui/common/common/button-gold" slot={$.btnFace} />
        <UIButton slot={$.btn} />
        <Text look="amount" color="name" y={2} maxWidth={250} slot={$.btnLab} />
        <Picture name="dot" frame="red-dot" x={137} y={28} nodeSlot={$.dot} />
      </node>
      <Stamp text="已售罄" y={-256} nodeSlot={$.doneNode} />
    </Panel>
    {[0, 1, 2, 3, 4, 5].map((i) => (
      <GiftOfTheDay x={-7 + (i % 3) * 266} y={126 - Math.floor(i / 3) * 332} slot={$.cards[i]!} />
    ))}
  </node>,
);
