export enum TaskStatus {
  Unfinished,
  Finished,
  /** The reward was taken. */
  Received,
}

export enum TaskSystemType {
  NONE_TASK_TYPE,
  MAINLINE,
  DAILY_TASK,
  WEEKLY_TASK,
}
