/** What leads to the next task: nothing, a talk with its giver, or a tap on the task. */
export enum TaskAcceptType {
  Auto = 1,
  Npc,
  Click,
}
/** There are the same ways of handing it in. */
export { TaskAcceptType as TaskCommitType };

/** The step of the main story that the player is at. The story tells it here, and the people on the map ask. */
export class TaskMgr {
  static readonly instance = new TaskMgr();

  /** Also the next task, while it waits to be accepted; 0 before the story has begun. */
  curTask = 0;
  acceptType: TaskAcceptType | 0 = 0;
  commitType: TaskAcceptType | 0 = 0;

  clear(): void {
    this.curTask = this.acceptType = this.commitType = 0;
  }
}
