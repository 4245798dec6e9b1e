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

  initActivityData({ acts }: { readonly acts: readonly Activity[] }): void {
    for (const activity of acts) this.activities.set(activity.id, activity);
    App.EventManager.emitEvent(GameEvent.ACTIVITY_LIST_UPDATE);
  }
  updateProgress(id: number, progress: number): void {
    const activity = this.activities.get(id);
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
    return (this.activities.get(id)?.status ?? ActivityStatus.NotStarted) === ActivityStatus.NotStarted;
  }
}
