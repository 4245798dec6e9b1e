import { CFG_OpenTask } from '../../autoCFG/ConfigInterface';
import { pickTasks } from './eventTasks';

/** The tasks of the launch event. */
export class CFG_OpenTaskEx extends CFG_OpenTask {
  /** Those that the player sees. Each task has a bit of the flags, which tells that its reward was taken. */
  static getTaskList(counts: readonly number[], flags: number): CFG_OpenTaskEx[] {
    return pickTasks(CFG_OpenTaskEx.getList(), counts, (id) => Math.floor(flags / 2 ** id) % 2 === 1);
  }
}
