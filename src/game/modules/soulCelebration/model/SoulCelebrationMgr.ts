import type { PushesOf } from '#proto';
import { CFG_SoulCelebrationBase, CFG_SoulCelebrationTask } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { ActivityId, ActivityManager } from '../../../data/ActivityManager';

const isOpen = (): boolean => ActivityManager.instance.isActivityOpen(ActivityId.SoulCelebration);

/** The celebration of souls: draws and tasks. What the server tells after the login replaces all of it. */
export class SoulCelebrationMgr {
  static readonly instance = new SoulCelebrationMgr();

  readonly soulData = {
    drawCount: 0,
    /** By kind of task. */
    taskProgressList: [] as number[],
    /** By task: 1 was fetched. */
    taskAwardList: [] as number[],
  };

  initData_20({ event, list }: PushesOf<102>['s_soul_cele_task_data_20']): void {
    Object.assign(this.soulData, { taskProgressList: [...event], taskAwardList: [...list] });
  }
  upData_21({ event, value }: PushesOf<102>['s_soul_cele_task_progress_21']): void {
    this.soulData.taskProgressList[event] = value;
  }
  upData_22({ idx, state }: PushesOf<102>['s_soul_cele_task_award_22']): void {
    if (idx > 0) this.soulData.taskAwardList[idx - 1] = state;
  }
  initData_23({ count }: PushesOf<102>['s_soul_cele_count_23']): void {
    this.soulData.drawCount = count;
  }

  /** Something of the tasks waits for him. */
  hasSoulCelebrationTaskRedPoint(): boolean {
    const gate = CFG_SoulCelebrationBase.getOrign()?.func_id;
    if (!isOpen() || !gate || !CFGFunction.canOpen(gate, false)) return false;
    const { taskProgressList: done, taskAwardList: taken } = this.soulData;
    return CFG_SoulCelebrationTask.getList().some(
      ({ id, type, cnt }) => taken[id - 1] === 0 && (done[type] ?? -1) >= cnt,
    );
  }

  /** He holds the keys for so many draws. */
  hasSoulCelebrationDrawRed(times: number): boolean {
    if (!isOpen() || !CFGFunction.canOpen(FuncId.SoulActivity, false)) return false;
    const key = CFG_SoulCelebrationBase.getOrign()?.consume;
    return !!key && GlobalFunc.isEnough({ ...key, count: key.count * times })[0];
  }
}
