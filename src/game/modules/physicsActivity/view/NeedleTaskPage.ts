/*
 * Feeds the task list of the knife game from the activity's data and redraws it when the tasks
 * change.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_PhysicGameTaskEx } from '../../../../config/newCfg/tasks/CFG_PhysicGameTaskEx';
import { Activity102 } from '../../../net/protocol/Activity102';
import { type EventTask, EventTasksView } from '../../commonComp/rewards/EventTasks';
import { PhysicsActivityMgr } from '../model/PhysicsActivityMgr';

/** Everyday deeds that bring knives. */
export class NeedleTaskPage extends EventTasksView {
  protected override onLoad(): void {
    this.redrawOn([GameEvent.PHYSICS_TASK_CHANGE], this.refreshList);
  }

  /**
   * Progress is looked up by task type, so tasks of one type share it. Awards taken are looked up
   * by id - 1: task 1 reads entry 0, and 1 there means taken.
   */
  protected override getTasks(): readonly EventTask[] {
    const { taskProgressList: progress, taskAwardList: taken } = PhysicsActivityMgr.instance.physicsData;
    return CFG_PhysicGameTaskEx.getTaskList(progress, taken).map((task) => ({
      task,
      done: progress[task.type] ?? 0,
      isTaken: taken[task.id - 1] === 1,
      take: () => Activity102.requestPhysicsTaskAward(task.id),
    }));
  }
}
