/*
 * Runs the decorators on a small class under fake timers, and feeds the frame counter hand-made
 * frame lengths. The decorated methods push their value into `calls`, so the array tells which
 * calls got through. The clock moves only when a test advances it, so limits are tried to the
 * millisecond.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import { stage } from '../../engine/node/Stage';
import { DelayTrigger, Once, Throttle } from './Decorators';
import { FPSCounter } from './FPSCounter';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

class Page {
  isValid = true;
  readonly calls: number[] = [];

  @DelayTrigger(100)
  refresh(value: number): void {
    this.calls.push(value);
  }
  @Throttle()
  buy(value: number): void {
    this.calls.push(value);
  }
  @Once()
  greet(value: number): number {
    return this.calls.push(value);
  }
}

test('DelayTrigger gathers calls, for each object on its own', () => {
  const [page, other, gone] = [new Page(), new Page(), new Page()];
  page.refresh(1);
  other.refresh(7);
  gone.refresh(9);
  gone.isValid = false;
  vi.advanceTimersByTime(90);
  // Replaces the waiting value 1 but doesn't restart the wait, so 3 arrives at 100 ms and not at
  // 190.
  page.refresh(3);
  expect(page.calls).toEqual([]);
  vi.advanceTimersByTime(10);
  page.refresh(4);
  vi.advanceTimersByTime(100);
  expect([page.calls, other.calls, gone.calls]).toEqual([[3, 4], [7], []]);
});

test('Throttle drops what follows too soon, Once all that follows', () => {
  const [page, other] = [new Page(), new Page()];
  page.buy(1);
  vi.advanceTimersByTime(499);
  page.buy(2);
  other.buy(3);
  vi.advanceTimersByTime(1);
  page.buy(4);
  expect([page.greet(5), page.greet(6)]).toEqual([3, undefined]);
  expect([page.calls, other.calls]).toEqual([[1, 4, 5], [3]]);
});

test('the counter tells that ten seconds in a row were slow', () => {
  const emitEvent = vi.fn();
  App.register({ EventManager: () => ({ emitEvent }) as unknown as typeof App.EventManager });
  stage.frameRate = 60;
  const counter = new FPSCounter();
  const seconds = (count: number, fps: number): void => {
    // The extra 1e-9 lifts the sum of a second's frames just over 1, so rounding can't put off the
    // measurement by a frame. It also makes 40 read as 39 once floored.
    for (let frame = 0; frame < count * fps; frame++) counter.update(1 / fps + 1e-9);
  };
  seconds(9, 40);
  // 50 is above the limit of 60 * 0.8 = 48, so the nine low seconds before it no longer count.
  seconds(1, 50);
  seconds(9, 40);
  expect(emitEvent).not.toHaveBeenCalled();
  seconds(1, 40);
  expect(emitEvent.mock.calls).toEqual([['FPS_DURATION_ERROR']]);
  expect([counter.getFPS(), counter.getFrameTime(), Math.round(counter.maxFps)]).toEqual([39, '25', 50]);
});
