/*
 * Lists the open-server tasks with their progress. Nothing is kept here: each drawing reads the
 * manager afresh. Taking a reward only sends the request, and the list is redrawn when
 * OPEN_SERVER_INFO_UPDATE comes.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_OpenTaskEx } from '../../../../config/newCfg/tasks/CFG_OpenTaskEx';
import { OpenServe22 } from '../../../net/protocol/OpenServe22';
import { NumberUtils } from '../../../utils/NumberUtils';
import { type EventTask, EventTasksView } from '../../commonComp/rewards/EventTasks';
import { OpenServerLaunchMgr } from '../model/OpenServerLaunchMgr';

/** Everyday deeds that bring dice. */
export class DiceTaskPage extends EventTasksView {
  protected override onLoad(): void {
    this.redrawOn([GameEvent.OPEN_SERVER_INFO_UPDATE], this.refreshList);
  }

  protected override getTasks(): readonly EventTask[] {
    // Until the manager has data the defaults stand in, so that every task shows 0 done.
    const { task_times: times = [], task_award_flag: flags = 0 } = OpenServerLaunchMgr.instance.openServerData ?? {};
    return CFG_OpenTaskEx.getTaskList(times, flags).map((task) => ({
      task,
      done: times[task.type] ?? 0,
      isTaken: NumberUtils.getIdxState(flags, task.id),
      take: () => OpenServe22.sendGetOpenTaskAward(task.id),
    }));
  }
}
