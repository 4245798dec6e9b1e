/*
 * Shows one timed task in a cell of the tracker: UpdateItem takes the row and fills title, text
 * and button from it, and a tap opens the view that belongs to the row's funId.
 */
import type { CFG_LimitActTask } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import type { Label } from '../../../../engine/components/Label';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { RichTextEx } from '../../../component/texts/RichTextEx';

/** Something that goes on only for some hours. */
export class LimitActTaskCom extends ItemBase<CFG_LimitActTask> {
  titleLab!: Label;
  descLab!: RichTextEx;
  /** Leads there. */
  btn!: UIButton;

  protected override onLoad(): void {
    // Looks up the row at the moment of the tap, not when the cell is built, because one cell may
    // show several rows in turn.
    this.btn.setOnClick(() => this.mData && CFGFunction.openView(this.mData.funId));
  }

  override UpdateItem(task: CFG_LimitActTask, index = 0): void {
    if (task === this.mData) return;
    super.UpdateItem(task, index);
    this.titleLab.string = task.name;
    this.descLab.setImageString(task.desc);
    this.btn.node.active = !!task.showNav;
  }
}
