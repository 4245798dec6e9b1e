/*
 * Draws one row in the list of tasks that lengthen idle time. UpdateItem gets a task and rewrites
 * the row from it: whether the task is over decides texts, colour and button, and whether it is
 * the month card decides the frames. A tap on the button leaves the idle windows for the place
 * where the task is done.
 */
import { App } from '../../../../App';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Sprite } from '../../../../engine/components/Sprite';
import { ItemBase } from '../../../component/base/ItemBase';
import { showButtonKind } from '../../../component/buttons/buttonKind';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { isMonthCard, isOver, type LongerTask } from '../model/idleTime';

const NOTE = 0xd3d8de;
/** Frames of the cell and its button, and which outline the letters on it have. */
const MONTH_CARD = ['list_common_003', 'btn_common_017', 'gold'] as const;
const OTHERS = ['list_common_001', 'btn_common_014', 'plain'] as const;

/** One way to longer idle time. The month card shines. */
export class IdleAddTimeCell extends ItemBase<LongerTask> {
  face!: Sprite;
  progress!: ProgressBar;
  jdLab!: Label;
  /** What it will add, or what it has added. */
  timeLab!: Label;
  timeLab2!: Label;
  tipsLab!: Label;
  goBtn!: UIButton;
  goFace!: Sprite;

  override UpdateItem(task: LongerTask, index = 0): void {
    super.UpdateItem(task, index);
    const { row, done, needed } = task;
    const isDone = isOver(task);
    const [cell, button, kind] = isMonthCard(task) ? MONTH_CARD : OTHERS;
    this.face.picture = `${Bundles.KIT}/${cell}`;
    showButtonKind(this.goFace, kind);
    this.goFace.picture = `${Bundles.KIT}/${button}`;
    // A share from 0 to 1: 30 of 120 fills a quarter.
    this.progress.value = done / needed;
    this.jdLab.string = `${done}/${needed}`;
    this.jdLab.node.color = isDone ? ColorUtils.GREEN : NOTE;
    this.tipsLab.string = row.desc;
    // Both labels are written on each update and one of them is emptied, so a cell that is handed
    // another task keeps no text of the last.
    this.timeLab.string = isDone ? '' : row.timeDesc;
    this.timeLab2.string = isDone ? `已增加${row.timeDesc}` : '';
    this.goBtn.node.active = !isDone;
    // The handler holds this task's row, so it has to be set again with each update.
    this.goBtn.setOnClick(() => {
      for (const view of [ViewId.IDLE_ADD_TIME_VIEW, ViewId.IDLE_VIEW]) App.ViewManager.closeByUri(view);
      CFGFunction.openView(row.link);
    }, this);
  }
}
