/*
 * Lays out the offer of the two paid shares as a pair of panels built by one loop. Each panel has
 * its own `GiftItem`, reached by index through the view, and shows what is had at once above what
 * adds up over time. Below them the buy button and the text for a share already active take the
 * same place, so the item must show one and hide the other.
 */
import { Button, FILL, GrowthArrow, List, Panel, Picture, Text } from '#kit';
import { Animation } from '#src/engine/components/Animation';
import { TouchBlock } from '#src/engine/components/TouchBlock';
import { Widget } from '#src/engine/components/Widget';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { Children } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { abyssActivityRmbGift as Gift } from '#src/game/modules/secretRealm/view/abyssActivityRmbGift';
import { abyssActivityRmbGiftItem as GiftItem } from '#src/game/modules/secretRealm/view/abyssActivityRmbGiftItem';
import { beckons, passes, turns } from '../Activity/openings';
import cell from '../bag/bagItem';

/**
 * Index 0 is the panel on the left at -240 and index 1 the one on the right at 240. At 452 wide
 * they leave 28 between them.
 */
const $ = slots(Gift);
/**
 * Both panels are drawn with these same slots. The panels differ in the slot of the `GiftItem`
 * itself, `items[0]` or `items[1]`.
 */
const card = slots(GiftItem);
/**
 * Gives the buy button's label to its `buttonTitle`, so that the text can be changed through the
 * button.
 */
const button = slots(UIButton);
const LEFT = [0, 0.5] as const;

/**
 * The children come before the text and the list, so whatever is passed in lies behind them. The
 * turning rays of the second block rely on this.
 */
const Things = ({
  text,
  y,
  slot,
  children,
}: {
  readonly text: string;
  readonly y: number;
  /**
   * Typed after `list1`, but `list2` is passed as well, so both lists must hold the same kind of
   * item.
   */
  readonly slot: typeof card.list1;
  readonly children?: Children;
}) => (
  <Panel kind="well" size={[412, 148]} y={y}>
    {children}
    <Text text={text} look="field" color="heading" x={-190} y={52} anchor={LEFT} />
    <List size={[384, 92]} cell={cell} rows={1} gap={8} y={-16} slot={slot} />
  </Panel>
);

/** Both paid shares side by side. */
export default prefab(
  <node name="abyssActivityRmbGift" size={[1366, 768]}>
    <Gift />
    <Widget margins={FILL} />
    {[0, 1].map((i) => (
      <Panel kind="window" size={[452, 500]} x={i ? 240 : -240}>
        <TouchBlock />
        <GiftItem slot={$.items[i]!} />
        <Text look="title" color={0xffffff} y={212} maxWidth={400} slot={card.nameLab} />
        <Things text="购买立得" y={112} slot={card.list1} />
        <Things text="累计获得" y={-64} slot={card.list2}>
          <Picture frame="lamp-rays" size={[200, 200]} opacity={130}>
            <Animation clips={[turns]} />
          </Picture>
        </Things>
        <node name="arrow" y={24} angle={-90}>
          <node>
            <Animation clips={[beckons]} />
            <GrowthArrow size={28} />
          </node>
        </node>
        <Button kind="gold" size={[260, 62]} y={-190} slot={card.buyBtn} labelSlot={button.buttonTitle}>
          <Picture frame="lamp-glow" size={[110, 58]} opacity={0}>
            <Animation clips={[passes]} />
          </Picture>
        </Button>
        <Text text="已激活" look="title" color="gain" y={-190} nodeSlot={card.isBuy} />
      </Panel>
    ))}
  </node>,
);
