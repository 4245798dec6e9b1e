import { App } from '../../../../App';
import { UnitAnim } from '../../../../config/GameDefine';

/** The chest opens a little before the reward comes. */
const AHEAD_MS = 1500;

/** The boss of the opening days, and the rewards that come by the clock. Times are the server's, in milliseconds. */
export class OpenServerBossMgr {
  static readonly instance = new OpenServerBossMgr();

  /** The player has seen that the boss is there, and needn't be told again. */
  isShowedGotoComp = false;
  rewardEndTimeMs = 0;
  private isUp = false;
  private next = 0;
  /** Once for each reward. */
  private hasCelebrated = false;

  get isOpen(): boolean {
    return this.isUp;
  }
  set isOpen(isOpen: boolean) {
    this.isUp = isOpen;
    if (isOpen) this.hasCelebrated = false;
  }

  get nextRewardShowTimeMs(): number {
    return this.next;
  }
  set nextRewardShowTimeMs(time: number) {
    this.next = time;
    this.hasCelebrated = false;
  }

  /** How the chest looks now. Whoever asks shows it. */
  getCurGatherLimitMonsterAnimation(): UnitAnim.idle | UnitAnim.idle2 {
    if (this.hasCelebrated || this.next - AHEAD_MS >= App.TimeManager.serverTimeMs) return UnitAnim.idle;
    this.hasCelebrated = true;
    return UnitAnim.idle2;
  }

  clear(): void {
    this.isOpen = this.isShowedGotoComp = this.hasCelebrated = false;
    this.rewardEndTimeMs = this.next = 0;
  }
}
