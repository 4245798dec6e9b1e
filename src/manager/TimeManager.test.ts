/*
 * Checks the server clock against a faked local one. Tests set the server's time first, through
 * `initSeverTime` or `setNow`, then let fake time pass or read the derived values. All of them
 * share one `TimeManager`, so its timer is stopped after each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { framework } from '../framework/Framework';
import { TimeEvent, TimeManager } from './TimeManager';

const HOUR = 3_600_000;
const clock = TimeManager.getInstance();
const seconds = (date: Date): number => (date.getTime() - TimeManager.MiniDateTimeBase) / 1000;

/** Lets the server say that it is now this time. */
const setNow = (...[year, month, ...rest]: [number, number, ...number[]]): void =>
  clock.initSeverTime(seconds(new Date(year, month - 1, ...(rest as [number]))));

// A quarter of a second past a full one, so the tick first has to wait 750 ms.
beforeEach(() => void vi.useFakeTimers({ now: 1_800_000_000_250 }));
afterEach(() => {
  clock.stopSecondTimer();
  vi.useRealTimers();
});

test('the server says what time it is', () => {
  clock.initSeverTime(100);
  expect([clock.serverTime, clock.getCurServerMS()]).toEqual([100, 1_577_808_100_000]);
  vi.advanceTimersByTime(1500);
  expect([clock.serverTime, clock.getLeftTimeBySerEnd(103), clock.getPassTimeBySerEnd(100)]).toEqual([101, 1500, 1500]);
});

test('each second is told once, and a listener that fails does not end that', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const told: unknown[] = [];
  const hear = (_name: string, second: unknown): void => {
    told.push(second);
    if (second === 102) throw new Error('broken');
  };
  framework.message.on(TimeEvent.SecondUpdate, hear);
  // The second call replaces the first: it clears the waiting timer and tells 100 at once.
  clock.initSeverTime(99);
  clock.initSeverTime(100);
  for (let i = 0; i < 40; i++) {
    vi.advanceTimersByTime(100);
    framework.execute();
  }
  framework.message.off(TimeEvent.SecondUpdate, hear);
  vi.restoreAllMocks();
  expect(told).toEqual([99, 100, 101, 102, 103]);
});

test('days since the server opened begin at midnight', () => {
  clock.initOpenServerTime(seconds(new Date(2020, 0, 1, 10)));
  setNow(2020, 1, 1, 11);
  // One hour after opening: day 2 is 13 hours away, noon one hour.
  expect([clock.getOpenDay(), clock.getDayZeroSecond(2), clock.getTimeByDayAndHours(12)]).toEqual([1, 13 * HOUR, HOUR]);
  setNow(2020, 1, 2, 0);
  // Only 14 hours after opening, but midnight has passed, so it is day 2.
  expect(clock.getOpenDay()).toBe(2);
  setNow(2020, 1, 2, 8);
  expect([clock.getOpenDay(), clock.getDayZeroSecond(2)]).toEqual([2, -8 * HOUR]);
});

test('days and weeks end where the player is', () => {
  setNow(2026, 3, 7, 23, 59); // a Saturday
  expect(clock.tomorrowZeroSecond - clock.serverTimeMs).toBe(60_000);
  expect(clock.getThisSundayZeroSecondMS()).toBe(new Date(2026, 2, 8).getTime());
  setNow(2026, 3, 15, 1); // a Sunday
  // On a Sunday the next one counts, seven days on, not the day itself.
  expect(clock.getThisSundayZeroSecondMS()).toBe(new Date(2026, 2, 22).getTime());
  const [evening, morning] = [new Date(2026, 0, 1, 23).getTime(), new Date(2026, 0, 2, 1).getTime()];
  expect([clock.isSameDay(evening, morning), clock.getDiffDay(evening, morning)]).toEqual([false, 1]);
  expect(clock.formatTime(seconds(new Date(2020, 0, 1, 9, 5, 3)))).toBe('2020-1-1 9:5:3');
});
