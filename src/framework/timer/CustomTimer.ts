/*
 * Runs a countdown or a count-up and tells its listeners on every tick how far it has come.
 * `start` notes the present time and sets an interval, and each tick works out the current time
 * from that note until one completes and stops the interval. Starting after a stop begins at
 * `startTime` again, not where it left off.
 */
import { Emitter } from '../../engine/node/Emitter';

export enum TimerDirection {
  UP = 1,
  DOWN = 2,
}

export const TimerEventType = { COMPLETE: 'timer_complete', UPDATE: 'timer_update' } as const;

interface Moment {
  readonly currentTime: number;
  readonly startTime: number;
  readonly endTime: number;
  readonly direction: TimerDirection;
}

interface TimerEvents {
  [TimerEventType.COMPLETE]: [moment: Moment];
  [TimerEventType.UPDATE]: [moment: Moment];
}

type Interval = ReturnType<typeof setInterval>;

/**
 * Counts milliseconds by the clock of the device: a tick that comes late, or never, doesn't move the end. It counts down
 * to `endTime`, or up to it.
 */
export class CustomTimer extends Emitter<TimerEvents> {
  static readonly TIME_DIR_UP = TimerDirection.UP;
  static readonly TIME_DIR_DOWN = TimerDirection.DOWN;

  currentTime = 0;
  /** Called on every tick but the last. */
  timeFormatFn: ((time: number, uiObj: unknown) => void) | null = null;
  /** The receiver of that call. */
  uiObj: unknown = null;
  private _startTime = 0;
  private startedAt = 0;
  private ticking: Interval | null = null;

  constructor(
    startTime = 0,
    public endTime = 0,
    private direction = TimerDirection.DOWN,
    public interval = 1000,
  ) {
    super('CustomTimer');
    this.startTime = startTime;
  }

  get startTime(): number {
    return this._startTime;
  }
  /**
   * Setting the same value leaves `currentTime` alone: when 5000 has run down to 2000, setting
   * 5000 again doesn't rewind it.
   */
  set startTime(time: number) {
    if (time !== this._startTime) this._startTime = this.currentTime = time;
  }

  get isRunning(): boolean {
    return this.ticking !== null;
  }

  setDirection(direction: TimerDirection): void {
    this.direction = direction;
  }

  /** The first tick comes within the call. */
  start(): void {
    if (this.ticking !== null) return;
    this.startedAt = Date.now();
    // Set before the first tick, which would return at once while `ticking` is null. That tick may
    // already be the last: with the defaults, 0 down to 0, it completes within this call.
    this.ticking = setInterval(() => this.advanceTime(), this.interval);
    this.advanceTime();
  }

  stop(): void {
    if (this.ticking !== null) clearInterval(this.ticking);
    this.ticking = null;
  }

  clear(): void {
    this.stop();
    this.startTime = 0;
  }

  destroy(): void {
    this.stop();
    this.offTarget(this);
  }

  advanceTime(now = Date.now()): void {
    if (this.ticking === null) return;
    const { startTime, endTime, direction } = this;
    const isUp = direction === TimerDirection.UP;
    const elapsed = now - this.startedAt;
    const time = (this.currentTime = isUp ? startTime + elapsed : startTime - elapsed);
    // An `endTime` of 0, or one not after the start, lets counting up go on without end. Counting
    // down ends at 0 at the latest.
    const isOver = isUp ? endTime !== 0 && startTime < endTime && time >= endTime : time <= endTime || time <= 0;
    if (isOver) {
      // A late tick overshoots: 3000 down to 0, ticking at 3200 ms, gives -200, but listeners are
      // told 0.
      this.currentTime = endTime;
      // Stopped before the event goes out, so a listener may call `start` again.
      this.stop();
    } else this.timeFormatFn?.call(this.uiObj, time, this.uiObj);
    this.emit(isOver ? TimerEventType.COMPLETE : TimerEventType.UPDATE, {
      currentTime: this.currentTime,
      startTime,
      endTime,
      direction,
    });
  }
}
