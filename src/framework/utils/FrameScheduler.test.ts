/*
 * Checks batches, frame delays, gathered releases, countdowns and the time scale without waiting
 * for real time. Work put off by `setTimeout` runs when the fake clock moves, while frame delays
 * need calls of `framework.timer._update`. The scheduler's state is static, so the second batch of
 * a test acts on the first.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { AssetReleaseScheduler } from '../assets/AssetReleaseScheduler';
import { LoadUtils } from '../assets/LoadUtils';
import { framework } from '../Framework';
import { GameMgr } from '../timer/GameMgr';
import { GTimer } from '../timer/GTimer';
import { TimerManager } from '../timer/TimerManager';
import { FrameScheduler } from './FrameScheduler';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a batch runs a few tasks at a time, also past one that fails', () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const task = vi.fn(() => {
    if (task.mock.calls.length === 3) throw new Error('broken');
  });
  const [progress, complete, replaced] = [vi.fn(), vi.fn(), vi.fn()];
  FrameScheduler.execBatchArray(Array(25).fill(task), 10, replaced, replaced);
  // Takes the place of the first batch, which has run ten tasks and reported once. The timeout of
  // that batch then finds another one and stops, so its other 15 tasks never run: 10 + 25 makes 35
  // calls.
  FrameScheduler.execBatchArray(Array(25).fill(task), 10, progress, complete);
  expect(FrameScheduler.getPendingCount()).toBe(15);
  vi.runAllTimers();
  expect(progress.mock.calls).toEqual([
    [10, 25],
    [20, 25],
    [25, 25],
  ]);
  expect([complete.mock.calls.length, replaced.mock.calls.length, task.mock.calls.length]).toEqual([1, 1, 35]);
  // One task runs at once and `cancel(true)` runs the other, hence 35 + 2 = 37.
  FrameScheduler.execBatch(1, task, task);
  FrameScheduler.cancel(true);
  expect([task.mock.calls.length, FrameScheduler.isProcessing()]).toEqual([37, false]);
});

test('a task waits for its frame', () => {
  const task = vi.fn();
  // A delay of 0 runs the task inside this call, so the first `_update` adds nothing to the count.
  FrameScheduler.execNextFrame(task, 0);
  FrameScheduler.execNextFrame(task, 2);
  framework.timer._update();
  expect(task).toHaveBeenCalledTimes(1);
  framework.timer._update();
  expect(task).toHaveBeenCalledTimes(2);
});

test('releases of one asset wait as one', () => {
  const release = vi.spyOn(LoadUtils, 'releaseAsset').mockImplementation(() => {});
  // These counts add up to 4. The release without a third argument stays an entry of its own.
  for (const count of [1, 2, 1]) AssetReleaseScheduler.addReleaseTask('ui/a', count, 'mainRes');
  AssetReleaseScheduler.addReleaseTask('ui/a');
  expect([AssetReleaseScheduler.getQueueLength(), release.mock.calls.length]).toEqual([2, 0]);
  vi.runAllTimers();
  expect(release.mock.calls).toEqual([
    ['ui/a', 4, 'mainRes'],
    ['ui/a', 1, undefined],
  ]);
});

test('numbers count down to their end, also over a pause', () => {
  const manager = new TimerManager();
  const [second, complete] = [vi.fn(), vi.fn()];
  const chest = { left: 3 };
  manager.register(chest, 'left', second, complete);
  // Six half steps make three seconds: the first two call `second`, the last calls `complete`
  // instead.
  for (let i = 0; i < 6; i++) manager.update(0.5);
  expect([chest.left, second.mock.calls.length, complete.mock.contexts]).toEqual([0, 2, [chest]]);

  const [short, long] = [{ left: 5 }, { left: 9 }];
  manager.register(short, 'left', undefined, complete);
  manager.register(long, 'left');
  manager.save();
  // Counts as five whole seconds: 5 ends at 0 and its record goes, 9 becomes 4.
  vi.advanceTimersByTime(5500);
  manager.load();
  expect([short.left, long.left, manager.times.size, complete.mock.calls.length]).toEqual([0, 4, 1, 2]);
});

test('steps, ids and dates', () => {
  const timer = new GTimer(1);
  // A step of 2.5 holds two whole intervals, given out one a call, so even an empty step can
  // return true.
  expect([timer.update(2.5), timer.update(0), timer.update(0)]).toEqual([true, true, false]);
  expect(TimerManager.guid()).toMatch(/^[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}$/);
  const date = new Date(2026, 2, 5, 9, 7);
  const manager = new TimerManager();
  expect(manager.format('yyyy-MM-dd hh:mm', date)).toBe('2026-03-05 09:07');
  expect(manager.format('yy M/d q', date)).toBe('26 3/5 1');
});

test('the whole game runs faster or slower', () => {
  const game = new GameMgr(new Node());
  // The 1 after the 2 shows that a scale replaces the one before: multiplied, it would give 0.02
  // again.
  const lasts = [2, 1].map((scale) => {
    game.setTimeScale(scale);
    stage.step(0.01);
    return stage.dt;
  });
  expect(lasts).toEqual([0.02, 0.01]);
});
