/*
 * A row that shows a stack's cell and a stepper, and writes the chosen number back into the very
 * stack object it was given.
 */
import { ItemBase } from '../../../component/base/ItemBase';
import type { StepCom } from '../../../component/numbers/StepCom';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';

/** A stack, and how many of it the player wants to use. */
export interface ArrangedStack {
  readonly item: VoItemData;
  count: number;
}

export class ArrangeStepItem extends ItemBase<ArrangedStack> {
  itemCell!: bagItem;
  stepCom!: StepCom;

  override UpdateItem(stack: ArrangedStack, index = 0): void {
    super.UpdateItem(stack, index);
    const { item, count } = stack;
    this.itemCell.initForShow(item, true);
    // The callback of an earlier stack goes first, so nothing that init may report can land in
    // that stack.
    this.stepCom.setValueChangedCallback(null);
    this.stepCom.init(0, item.count, 1, count);
    this.stepCom.setValueChangedCallback((count) => {
      stack.count = count;
    });
  }
}
