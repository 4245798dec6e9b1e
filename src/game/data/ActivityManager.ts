/*
 * Keeps the latest record of each activity by its id and answers whether one is open or closed.
 * Messages from the server write the records first and then emit ACTIVITY_LIST_UPDATE, so
 * listeners read the new state. One shared instance serves the program.
 */
import type { gameProto } from '#proto';
import { App } from '../../App';
import { GameEvent } from '../../config/GameEvent';

export enum ActivityId {
  SoulCelebration = 106,
}
export enum ActivityStatus {
  NotStarted,
  Open,
}
type Activity = gameProto.s_activity_status_5['acts'][number];

/** Which activities run. The server tells of those that change. */
export class ActivityManager {
  static readonly instance = new ActivityManager();
  private readonly activities = new Map<number, Activity>();

  /** Whoever holds the record of an activity sees it change. */
  initActivityData({ acts }: { readonly acts: readonly Activity[] }): void {
    for (const activity of acts) {
      const { id, status, open_time, close_time, progress, param } = activity;
      const known = this.activities.get(id) ?? ({} as Activity);
      this.activities.set(id, Object.assign(known, { id, status, open_time, close_time, progress, param }));
    }
    App.EventManager.emitEvent(GameEvent.ACTIVITY_LIST_UPDATE);
  }
  updateProgress(id: number, progress: number): void {
    const activity = this.activities.get(id);
    // Progress for an unknown id is dropped, yet the event goes out.
    if (activity) activity.progress = progress;
    App.EventManager.emitEvent(GameEvent.ACTIVITY_LIST_UPDATE);
  }

  getActivityData(id: number): Activity | undefined {
    return this.activities.get(id);
  }
  isActivityOpen(id: number): boolean {
    return this.activities.get(id)?.status === ActivityStatus.Open;
  }
  isActivityClose(id: number): boolean {
    // An activity without a record counts as closed. This isn't the opposite of isActivityOpen:
    // with a status of 2 both answer false.
    return (this.activities.get(id)?.status ?? ActivityStatus.NotStarted) === ActivityStatus.NotStarted;
  }
  clearActivityData(): void {
    // Tells nobody. Records held elsewhere stop changing, because the next message creates new
    // ones.
    this.activities.clear();
  }
}
