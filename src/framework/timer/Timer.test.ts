/*
 * Pins down when and how often `Timer` makes its calls, by moving a faked clock and running the
 * frames by hand. Each test gets a new timer, but the one about later calls works on the shared
 * `framework.timer` through `framework.execute`. The last test covers `Handler`, which needs no
 * clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { framework } from '../Framework';
import { Handler } from './Handler';
import { Timer } from './Timer';

let timer: Timer;
const owner = {};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  timer = new Timer();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** Lets time pass, and then a frame begin. */
function frame(ms = 0): void {
  vi.advanceTimersByTime(ms);
  timer._update();
}

test('a caller has one call of each method, unless it asks for more', () => {
  const call = vi.fn();
  timer.once(100, owner, call, 'first');
  vi.advanceTimersByTime(60);
  // Replaces the first call and starts the delay afresh: it is due at 60 + 100 = 160 ms, so the
  // frame at 120 brings nothing.
  timer.once(100, owner, call, 'second');
  frame(60);
  expect(call).not.toHaveBeenCalled();
  frame(40);
  expect(call.mock.calls).toEqual([['second']]);

  timer.once(100, owner, call, 'kept', false);
  // With `false` the earlier call stays beside this one, and `clear` then takes away only the
  // later.
  timer.once(100, owner, call, 'dropped', false);
  timer.clear(owner, call);
  frame(100);
  expect(call.mock.lastCall).toEqual(['kept']);

  timer.once(100, owner, call, null, false);
  timer.loop(100, owner, call, null, false);
  timer.clearAll(owner);
  frame(100);
  expect(call).toHaveBeenCalledTimes(2);
});

test('frames are counted one by one, and without a delay the call comes at once', () => {
  const call = vi.fn();
  // Only the number of frames counts, not the second that each one takes. The list arrives as one
  // argument, whereas `Handler` spreads it.
  timer.frameOnce(7, owner, call, ['a', 'b']);
  for (let i = 1; i < 7; i++) frame(1000);
  expect(call).not.toHaveBeenCalled();
  frame();
  expect(call.mock.calls).toEqual([[['a', 'b']]]);
  expect(timer.loop(0, owner, call, 5)).toBeNull();
  expect(call.mock.lastCall).toEqual([5]);
});

test('a loop that fell behind runs once and keeps its phase', () => {
  const call = vi.fn();
  timer.loop(1000, owner, call);
  // Five turns are overdue, yet one call is made. The next is due at 6000, not at 6500.
  frame(5500);
  frame(499);
  expect(call).toHaveBeenCalledTimes(1);
  frame(1);
  expect(call).toHaveBeenCalledTimes(2);
});

test('paused time is not made up', () => {
  const call = vi.fn();
  timer.once(100, owner, call);
  timer.pause();
  frame(1000);
  timer.resume();
  frame(99);
  expect(call).not.toHaveBeenCalled();
  frame(1);
  expect(call).toHaveBeenCalled();
});

test('setting the clock of the device back stops nothing', () => {
  const call = vi.fn();
  timer.once(100, owner, call);
  vi.setSystemTime(Date.now() - 3_600_000);
  frame();
  frame(100);
  expect(call).toHaveBeenCalled();
});

test('a call that fails never comes again, and the others still do', () => {
  const broken = vi.fn(() => {
    throw new Error('broken');
  });
  // Asking again from inside its own call counts from the next frame, so three frames give three
  // calls.
  const again = vi.fn(() => void timer.frameOnce(1, owner, again));
  timer.frameLoop(1, owner, broken);
  timer.frameOnce(1, owner, again);
  for (let i = 0; i < 3; i++) frame();
  expect([broken.mock.calls.length, again.mock.calls.length]).toEqual([1, 3]);
});

test('whoever still holds an ended call cannot stop that of another', () => {
  const held = timer.once(1, owner, () => {});
  for (let i = 0; i < 200; i++) frame(1);
  const call = vi.fn();
  // If the ended call's handle served again for one of these five, clearing `held` would leave
  // only four.
  const calls = Array.from({ length: 5 }, () => timer.once(10, owner, call, null, false));
  timer.clear(held);
  frame(10);
  expect(call).toHaveBeenCalledTimes(calls.length);
});

test('what several changes ask for happens once, after the timers', () => {
  const done: string[] = [];
  const layout = (): void => void done.push('layout');
  const broken = (): void => {
    throw new Error('broken');
  };
  framework.timer.callLater(owner, broken);
  framework.timer.callLater(owner, layout);
  framework.timer.callLater(owner, layout);
  framework.timer.frameOnce(1, owner, () => done.push('timer'));
  framework.execute();
  expect(done).toEqual(['timer', 'layout']);
  framework.timer.callLater(owner, layout);
  // Runs the waiting call now. Asked for once more, it runs again in the next frame, which makes
  // three layouts in all.
  framework.timer.runCallLater(owner, layout);
  framework.timer.callLater(owner, layout);
  framework.execute();
  expect(done).toEqual(['timer', 'layout', 'layout', 'layout']);
});

test('a stored callback gets its own values first', () => {
  const move = vi.fn();
  const repeating = new Handler(owner, move, ['send']);
  repeating.runWith([3, 4]);
  repeating.runWith(5);
  expect(move.mock.calls).toEqual([
    ['send', 3, 4],
    ['send', 5],
  ]);
  const once = Handler.create(owner, move);
  once.run();
  once.run();
  // Two from `repeating` and one from `once`, which drops its method before calling it, so its
  // second `run` does nothing.
  expect(move).toHaveBeenCalledTimes(3);
});
