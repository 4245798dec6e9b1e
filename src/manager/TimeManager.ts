import { guard } from '../engine/guard';
import { framework } from '../framework/Framework';

export const TimeEvent = { SecondUpdate: 'TimeEvent.SecondUpdate' } as const;

const SECOND = 1000;
const DAY = 86_400_000;

/** The midnight that begins a day, where the player is. */
const midnight = (ms: number): number => new Date(ms).setHours(0, 0, 0, 0);

/**
 * The game server's clock. The server counts seconds from its own epoch. Names that end in `MS` or `Ms` are milliseconds;
 * those with "CurServer" or "DateTime" count from 1970, so that they can be used as dates.
 */
export class TimeManager {
  /** 2020-01-01 00:00 at UTC+8. */
  static readonly MiniDateTimeBase = 1_577_808_000_000;
  private static shared: TimeManager | null = null;

  readonly ms = SECOND;
  private diffTimeMs = 0;
  private lastEmitServerTime = 0;
  private gameStartTime = 0;
  private openServerTime = 0;

  static getInstance(): TimeManager {
    TimeManager.shared ??= new TimeManager();
    return TimeManager.shared;
  }

  // The clock

  get localTime(): number {
    return Math.trunc(Date.now() / SECOND);
  }

  get localTimeMillisecond(): number {
    return Date.now();
  }

  /** Seconds, as the server counts them. */
  get serverTime(): number {
    return Math.floor(this.serverTimeMs / SECOND);
  }

  get serverTimeMs(): number {
    return Date.now() + this.diffTimeMs;
  }

  getCurServerMS(): number {
    return TimeManager.MiniDateTimeBase + this.serverTimeMs;
  }

  getDateTimeMS(serverSeconds: number): number {
    return TimeManager.MiniDateTimeBase + serverSeconds * SECOND;
  }

  getLeftTimeBySerEnd(serverSeconds: number): number {
    return this.getDateTimeMS(serverSeconds) - this.getCurServerMS();
  }

  getPassTimeBySerEnd(serverSeconds: number): number {
    return -this.getLeftTimeBySerEnd(serverSeconds);
  }

  toMS(value: number, isMs: boolean): number {
    return isMs ? value : value * SECOND;
  }

  // The tick

  initSeverTime(serverSeconds: number): void {
    this.diffTimeMs = serverSeconds * SECOND - Date.now();
    this.stopSecondTimer();
    this.emitSecond();
    framework.timer.once(SECOND - (Date.now() % SECOND), this, this.startSecondTimer);
  }

  private startSecondTimer(): void {
    framework.timer.loop(SECOND, this, this.emitSecond);
  }

  private emitSecond(): void {
    const now = this.serverTime;
    if (now === this.lastEmitServerTime) return;
    this.lastEmitServerTime = now;
    // The timer drops a loop that throws: one broken listener would stop the clock of all screens.
    guard.run(TimeEvent.SecondUpdate, () => framework.message.dispatchEvent(TimeEvent.SecondUpdate, now));
  }

  stopSecondTimer(): void {
    framework.timer.clear(this, this.startSecondTimer);
    framework.timer.clear(this, this.emitSecond);
    this.lastEmitServerTime = 0;
  }

  initGameStartTime(): void {
    this.gameStartTime = Date.now();
  }

  GetGameStartTime(): number {
    return this.gameStartTime;
  }

  // Days since the server opened; the day on which it did is 1

  initOpenServerTime(serverSeconds: number): void {
    this.openServerTime = this.getDateTimeMS(serverSeconds);
  }

  getOpenServerTime(): number {
    return this.openServerTime;
  }

  getOpenDay(): number {
    return Math.floor((this.getCurServerMS() - midnight(this.openServerTime)) / DAY) + 1;
  }

  /** Milliseconds until that day begins; negative once it has. */
  getDayZeroSecond(day: number): number {
    return midnight(this.openServerTime) + (day - 1) * DAY - this.getCurServerMS();
  }

  /** Milliseconds until that hour of today. */
  getTimeByDayAndHours(hour: number): number {
    const first = new Date(this.openServerTime).setHours(hour, 0, 0, 0);
    return first + (this.getOpenDay() - 1) * DAY - this.getCurServerMS();
  }

  // Days where the player is

  get tomorrowZeroSecondMS(): number {
    return midnight(this.getCurServerMS()) + DAY;
  }

  /** The same, to be compared with `serverTimeMs`. */
  get tomorrowZeroSecond(): number {
    return this.tomorrowZeroSecondMS - TimeManager.MiniDateTimeBase;
  }

  getThisSundayZeroSecondMS(): number {
    const today = midnight(this.getCurServerMS());
    return today + (7 - new Date(today).getDay()) * DAY;
  }

  isSameDay(a: number, b: number, isMs = true): boolean {
    return midnight(this.toMS(a, isMs)) === midnight(this.toMS(b, isMs));
  }

  getDiffDay(a: number, b: number, isMs = true): number {
    // Rounded: a day on which the clocks change has not 24 hours.
    return Math.round(Math.abs(midnight(this.toMS(a, isMs)) - midnight(this.toMS(b, isMs))) / DAY);
  }

  addDays(time: number, days: number, isMs = true): number {
    const date = new Date(this.toMS(time, isMs));
    return date.setDate(date.getDate() + days);
  }

  /** 2020-1-1 9:5:3 */
  formatTime(serverSeconds: number): string {
    const date = new Date(this.getDateTimeMS(serverSeconds));
    const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-');
    return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].join(':')}`;
  }
}
