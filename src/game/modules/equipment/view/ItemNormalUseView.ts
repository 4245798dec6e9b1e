/*
 * Shows one item with its name and description and lets a stepper set how many of it to use. The
 * stepper writes useCount, which the base class checks before it calls use.
 */
import type { StepCom } from '../../../component/numbers/StepCom';
import type { QualityLabel } from '../../../component/texts/QualityLabel';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';
import { useStack } from '../model/useItems';
import { UseDialogView } from './UseDialogView';

/** Asks how many of a stack the player wants to use. */
export class ItemNormalUseView extends UseDialogView {
  itemCell!: bagItem;
  nameLab!: QualityLabel;
  descLab!: RichTextEx;
  stepCom!: StepCom;

  protected override show(item: VoItemData): void {
    this.itemCell.initForShow(item, true);
    this.nameLab.setName(item.getName(), item.getQuality());
    this.descLab.setImageString(item.getDesc());
    // The whole stack is the choice until the stepper reports another number.
    this.useCount = item.count;
    this.stepCom.init(1, item.count, 1, item.count);
    this.stepCom.setValueChangedCallback((count) => {
      this.useCount = count;
    });
  }

  protected override use(item: VoItemData, count: number): boolean {
    // The result of useStack decides whether the dialog closes: on false it stays open.
    return useStack(item, count);
  }
}
