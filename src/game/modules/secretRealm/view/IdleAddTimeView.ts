/*
 * Tells by how many hours the idle limit has grown and lists the tasks that lengthen it. Both are
 * read once at the start, and nothing here listens for later changes.
 */
import { CFG_HangUpBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { markup } from '../../../../engine/parts/markup';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { ownNumber } from '../../../../manager/ownNumber';
import { PlainView } from '../../../component/base/BaseView';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { type LongerTask, longerTasks } from '../model/idleTime';

const HOUR = 3600;

/** What lets the lamp walk longer. */
export class IdleAddTimeView extends PlainView {
  addTimeLab!: RichTextEx;
  list!: VirtualViewList<LongerTask>;
  override showMask = true;

  protected override start(): void {
    const total = ownNumber(Prop.hangUpTotalTime);
    // Both amounts are in seconds: 36000 in total with 28800 to begin with gives 2 hours.
    const hours = (total - (CFG_HangUpBase.getOrign()?.initTotalAwardNum ?? 0)) / HOUR;
    this.addTimeLab.string = markup`完成任务延长挂机时长上限：<color=#c98000>已累计增加${hours}小时</color>`;
    this.list.ShowData(longerTasks());
  }
}
