/*
 * Shows five element suits side by side as cards, each with its steps, its state and a button to
 * activate it. The view holds the cards by index, and each ElementSuitItem fills its own card. The
 * steps aren't laid out here, because their prefab is handed to the card's component and a layout
 * on the steps node arranges them.
 */
import { Button, Dialog, PathPicture, Picture, type Place, Rich, Text } from '#kit';
import { Layout } from '#src/engine/components/Layout';
import { prefab, slots } from '#src/engine/prefab/prefab';
import type { SlotsOf } from '#src/engine/prefab/tree';
import { UIButton } from '#src/game/component/buttons/UIButton';
import { ElementEquipSuitView } from '#src/game/modules/elementEquip/view/ElementEquipSuitView';
import { ElementSuitAttrItem } from '#src/game/modules/elementEquip/view/ElementSuitAttrItem';
import { ElementSuitItem } from '#src/game/modules/elementEquip/view/ElementSuitItem';

const $ = slots(ElementEquipSuitView);
const card = slots(ElementSuitItem);
const step = slots(ElementSuitAttrItem);

/**
 * Cards stand 232 apart, which leaves 12 between them; five take 4 * 232 + 220 = 1148 of the
 * dialog's 1210.
 */
const CARD = [220, 396] as const;
/**
 * Three steps of 52 with two gaps of 5 need 166, which fits the 170 high steps node of a card.
 */
const STEP = [196, 52] as const;

/**
 * Passed to ElementSuitItem as stepPrefab instead of being placed in the card, so it brings its
 * own component and slots.
 */
const suitStep = prefab(
  <node name="step" size={STEP}>
    <ElementSuitAttrItem />
    <Picture frame="row" size={STEP} />
    <Text look="field" x={-88} y={12} anchor={[0, 0.5]} slot={step.countLab} />
    <Rich look="small" outline="black" x={-88} y={-12} anchor={[0, 0.5]} maxWidth={178} slot={step.valueLab} />
  </node>,
);

/**
 * The 生效中 badge and the 激活 button share their place below the card, whose lower edge is at -198,
 * so the component has to show one at a time. The badge, the selected rim and the red dot start
 * hidden; the lock and the button don't, and must be hidden when they don't apply.
 */
const Suit = ({ slot, ...place }: Omit<Place, 'size'> & { readonly slot: SlotsOf<ElementSuitItem> }) => (
  <node {...place} size={CARD}>
    <ElementSuitItem stepPrefab={suitStep} slot={slot} />
    <UIButton scaleMax={1.03} slot={card.btn} />
    <PathPicture size={CARD} slot={card.background} />
    <Picture frame="card-rim" size={CARD} active={false} nodeSlot={card.selected} />
    <node name="steps" size={[STEP[0], 170]} y={-76} slot={card.steps}>
      <Layout gapY={5} />
    </node>
    <Picture frame="badge-plate" size={[120, 32]} y={-226} active={false} nodeSlot={card.activeNode}>
      <Text text="生效中" look="field" color="gain" />
    </Picture>
    <Button name="btnActive" kind="gold" label="激活" size={[150, 50]} y={-226} slot={card.btnActive} />
    <node name="lock" slot={card.lockNode}>
      <Picture frame="mark-lock" size={[46, 58]} y={-50} />
      <Text text="未解锁" look="field" y={-104} />
    </node>
    <Picture frame="red-dot" x={CARD[0] / 2 - 8} y={CARD[1] / 2 - 8} active={false} nodeSlot={card.red} />
  </node>
);

/**
 * The middle card, index 2, stands at x 0, and the outer ones at -464 and 464.
 */
export default prefab(
  <node name="elementEquipSuitView" size={[1366, 768]}>
    <ElementEquipSuitView />
    <Dialog size={[1210, 570]} title="元素套装" closes>
      {[0, 1, 2, 3, 4].map((i) => (
        <Suit x={(i - 2) * 232} y={2} slot={$.cards[i]!} />
      ))}
    </Dialog>
  </node>,
);
