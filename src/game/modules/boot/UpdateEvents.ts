import type { Progress } from '../../../platform/hotUpdate/PackageUpdater';

/** What the update of a phone build tells. */
export const UpdateEvents = {
  V5_Update_Version_Show: 'V5_Update_Version_Show',
  V5_Update_Download_Progress: 'V5_Update_Download_Progress',
  /** True if the game is up to date, false if nobody could be asked. */
  V5_Update_Download_Finished: 'V5_Update_Download_Finished',
} as const;

interface UpdateInfo extends Progress {
  /** By bytes, 0 to 1. */
  readonly percent: number;
  readonly percentByFile: number;
  /** All is there: the game starts anew with it. */
  readonly needRestart: boolean;
}

declare module '../../../manager/event/EventMap' {
  interface EventMap {
    V5_Update_Version_Show: [version: string];
    V5_Update_Download_Progress: [progress: { readonly percent: number; readonly info: UpdateInfo }];
    V5_Update_Download_Finished: [isCurrent: boolean];
  }
}
