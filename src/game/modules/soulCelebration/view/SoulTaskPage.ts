/*
 * Turns the progress and the taken awards that the manager holds into rows for the common list of
 * tasks. A change of the tasks builds the rows again from that state, and a claim sends the task's
 * id to the server.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SoulCelebrationTaskEx } from '../../../../config/newCfg/tasks/CFG_SoulCelebrationTaskEx';
import { Activity102 } from '../../../net/protocol/Activity102';
import { type EventTask, EventTasksView } from '../../commonComp/rewards/EventTasks';
import { SoulCelebrationMgr } from '../model/SoulCelebrationMgr';

/** The daily tasks of the celebration of souls. */
export class SoulTaskPage extends EventTasksView {
  protected override onLoad(): void {
    this.redrawOn([GameEvent.SOUL_CELEBRATION_TASK_CHANGE], this.refreshList);
  }

  protected override getTasks(): readonly EventTask[] {
    const { taskProgressList: progress, taskAwardList: taken } = SoulCelebrationMgr.instance.soulData;
    // Progress is looked up by the task's type, so tasks of one type share a count, while awards
    // are looked up by id from 1: task 3 reads taken[2].
    return CFG_SoulCelebrationTaskEx.getTaskList(progress, taken).map((task) => ({
      task,
      done: progress[task.type] ?? 0,
      isTaken: taken[task.id - 1] === 1,
      take: () => Activity102.requestSoulCelebrationTaskAward(task.id),
    }));
  }
}
