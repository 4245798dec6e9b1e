/*
 * Lays out a dialog that sets what a purchase brings at once beside what it brings in all, with a
 * buy button at its foot. The tree only places parts: text, items and the button's state come
 * through the slots of the view component that sits in the same root node. Three looping clips
 * from the openings module move the rays, the button's light and the arrow, and need no call from
 * the view.
 */
import { Button, Dialog, GrowthArrow, ItemCells, Panel, Picture, Stamp, Text } from '#kit';
import { Animation } from '#src/engine/components/Animation';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import type { CellRow } from '#src/game/component/lists/CellRow';
import type { bagItem } from '#src/game/modules/commonComp/cells/bagItem';
import { InvestPlanRmbGift } from '#src/game/modules/shop/view/InvestPlanRmbGift';
import { beckons, passes, turns } from './openings';

const $ = slots(InvestPlanRmbGift);
const button = slots(UIButton);

/**
 * Rays turn only behind the card that is not `isNow`; that one has the selected frame instead.
 */
const Share = ({
  text,
  x,
  isNow = false,
  slot,
}: {
  readonly text: string;
  readonly x: number;
  readonly isNow?: boolean;
  readonly slot: SlotsOf<CellRow<bagItem>>;
}) => (
  <Panel kind={isNow ? 'card-selected' : 'card'} size={[330, 280]} x={x} y={34}>
    {isNow ? null : (
      <Picture frame="lamp-rays" size={[250, 250]} y={-20} opacity={130}>
        <Animation clips={[turns]} />
      </Picture>
    )}
    <Text text={text} look="title" color={0xffffff} y={100} />
    <ItemCells size={[306, 92]} gap={10} y={-20} slot={slot} />
  </Panel>
);

/**
 * The cards are 330 wide and stand at -182 and 182, so a gap of 34 is left between them for the
 * arrow of 32. The clip moves the arrow's wrapper node by 5 either way.
 */
export default prefab(
  <node name="InvestPlanRmbGift" size={[760, 520]}>
    <InvestPlanRmbGift />
    <Dialog
      size={[760, 520]}
      titleSlot={$.titleLab}
      foot={[
        <Button kind="gold" size={[300, 66]} y={72} slot={$.buyBtn} labelSlot={button.buttonTitle}>
          <Picture frame="lamp-glow" size={[120, 62]} opacity={0}>
            <Animation clips={[passes]} />
          </Picture>
        </Button>,
        <Stamp kind="active" text="已激活" y={72} nodeSlot={$.isBuy} />,
      ]}
    >
      <Share text="购买立得" x={-182} isNow slot={$.now} />
      <Share text="累计获得" x={182} slot={$.all} />
      <node name="arrow">
        <Animation clips={[beckons]} />
        <GrowthArrow size={32} y={42} />
      </node>
    </Dialog>
  </node>,
);
