import { CFG_PhysicGameTask } from '../../autoCFG/ConfigInterface';
import { pickTasks } from './eventTasks';

/** The tasks of the physics carnival. */
export class CFG_PhysicGameTaskEx extends CFG_PhysicGameTask {
  /** Those that the player sees. The flags, one a task, are 1 where the reward was taken. */
  static getTaskList(counts: readonly number[], flags: readonly number[]): CFG_PhysicGameTaskEx[] {
    return pickTasks(CFG_PhysicGameTaskEx.getList(), counts, (id) => flags[id - 1] === 1);
  }
}
