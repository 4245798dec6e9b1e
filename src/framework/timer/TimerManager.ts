// The game doesn't use this: `CustomTimeLab` counts down, and `framework.timer` calls later.

import { Component } from '../../engine/node/Component';
import { GTimer } from './GTimer';

interface FieldTimer {
  readonly id: string;
  readonly timer: GTimer;
  readonly object: object;
  /** Reads and writes the number that counts down. */
  left: number;
  readonly onSecond: (() => void) | undefined;
  readonly onComplete: (() => void) | undefined;
  startTime: number | null;
}

const SECOND = 1000;

/** Counts numbers of other objects down, one each second. */
export class TimerManager extends Component {
  readonly times = new Map<string, FieldTimer>();
  readonly initTime = Date.now();
  private serverTime = 0;

  /** 32 random hexadecimal digits in groups. */
  static guid(): string {
    const digit = (): string => Math.floor(Math.random() * 16).toString(16);
    return [8, 4, 4, 4, 12].map((length) => Array.from({ length }, digit).join('')).join('-');
  }

  override update(dt: number): void {
    for (const record of this.times.values()) {
      if (!record.timer.update(dt) || record.left <= 0) continue;
      record.left--;
      if (record.left <= 0) this.onTimerComplete(record);
      else record.onSecond?.call(record.object);
    }
  }

  /** The field holds whole seconds. Callbacks run on the object. */
  register<Field extends string>(
    object: { [Key in Field]: number },
    field: Field,
    onSecond?: () => void,
    onComplete?: () => void,
  ): string {
    const id = TimerManager.guid();
    this.times.set(id, {
      id,
      timer: new GTimer(1),
      object,
      get left() {
        return object[field];
      },
      set left(seconds: number) {
        (object as Record<string, number>)[field] = seconds;
      },
      onSecond,
      onComplete,
      startTime: null,
    });
    return id;
  }

  unRegister(id: string): void {
    this.times.delete(id);
  }

  onTimerComplete(record: FieldTimer): void {
    record.onComplete?.call(record.object);
    this.times.delete(record.id);
  }

  /** Before a pause. */
  save(): void {
    for (const record of this.times.values()) record.startTime = this.getTime();
  }

  /** After it: makes up for the time that has passed. */
  load(): void {
    const now = this.getTime();
    for (const record of this.times.values()) {
      record.left = Math.max(0, record.left - Math.floor((now - (record.startTime ?? now)) / SECOND));
      if (record.left === 0) this.onTimerComplete(record);
      else record.startTime = null;
    }
  }

  // Clocks, in milliseconds

  setServerTime(time?: number): number {
    if (time) this.serverTime = time;
    return this.serverTime;
  }

  getServerTime(): number {
    return this.serverTime + this.getTime();
  }

  /** Since the component was made. */
  getTime(): number {
    return Date.now() - this.initTime;
  }

  getLocalTime(): number {
    return Date.now();
  }

  /** "yyyy-MM-dd hh:mm:ss". Also q for the quarter and S for milliseconds; one letter alone adds no zero. */
  format(format: string, date: Date): string {
    const parts: readonly (readonly [RegExp, number])[] = [
      [/M+/, date.getMonth() + 1],
      [/d+/, date.getDate()],
      [/h+/, date.getHours()],
      [/m+/, date.getMinutes()],
      [/s+/, date.getSeconds()],
      [/q+/, Math.floor(date.getMonth() / 3) + 1],
      [/S/, date.getMilliseconds()],
    ];
    const year = format.replace(/y+/, (letters) => String(date.getFullYear()).slice(-letters.length));
    return parts.reduce(
      (text, [letters, value]) => text.replace(letters, (run) => String(value).padStart(Math.min(2, run.length), '0')),
      year,
    );
  }
}
