import { CFG_SoulCelebrationTask } from '../../autoCFG/ConfigInterface';
import { pickTasks } from './eventTasks';

/** The tasks of the celebration of souls. */
export class CFG_SoulCelebrationTaskEx extends CFG_SoulCelebrationTask {
  /** Those that the player sees. The flags, one a task, are 1 where the reward was taken. */
  static getTaskList(counts: readonly number[], flags: readonly number[]): CFG_SoulCelebrationTaskEx[] {
    return pickTasks(CFG_SoulCelebrationTaskEx.getList(), counts, (id) => flags[id - 1] === 1);
  }
}
