/*
 * Lays out one row with an item and a stepper for its number. Its width of 480 equals that of the
 * list in bagArrangeUseView.
 */
import { ItemCell, Picture, Stepper } from '#kit';
import { prefab, slots } from '#src/engine/prefab/prefab';
import { ArrangeStepItem } from '#src/game/modules/equipment/view/ArrangeStepItem';

const cell = slots(ArrangeStepItem);

export default prefab(
  <node name="arrangeStepItem" size={[480, 84]}>
    <ArrangeStepItem />
    <Picture frame="row" size={[480, 84]} />
    <ItemCell size={64} x={-192} slot={cell.itemCell} />
    <Stepper x={54} width={110} slot={cell.stepCom} />
  </node>,
  ArrangeStepItem,
);
