import { guard } from '../guard';
import type { Component } from './Component';
import { frame } from './frame';

/** A callback that a component asked for. It waits while the component is disabled, and ends with it. */
export interface Timer {
  readonly owner: Component;
  readonly callback: (dt: number) => void;
  /** Seconds between two calls; 0 means every frame. */
  readonly interval: number;
  /** Seconds until the next call. */
  wait: number;
  /** Calls that are left. */
  left: number;
  live: boolean;
}

export function stepTimers(dt: number): void {
  const count = frame.timers.length; // timers made by these calls wait for the next frame
  let ended = false;
  for (let i = 0; i < count; i++) {
    const timer = frame.timers[i]!;
    if (timer.live && timer.owner.life.enabled) {
      timer.wait -= dt;
      if (timer.wait <= 1e-9) run(timer, dt);
    }
    ended ||= !timer.live;
  }
  if (ended) frame.timers = frame.timers.filter(({ live }) => live);
}

function run(timer: Timer, dt: number): void {
  // After a long frame a timer catches up with one call, not with a burst.
  timer.wait = Math.max(0, timer.wait + timer.interval);
  if (--timer.left <= 0) timer.live = false;
  try {
    timer.callback.call(timer.owner, timer.interval || dt);
  } catch (error) {
    guard.report(error, `${timer.owner.constructor.name}: timer ${timer.callback.name}`);
  }
}

export function stopTimers(owner: Component, callback?: Timer['callback']): void {
  for (const timer of frame.timers)
    if (timer.owner === owner && (!callback || timer.callback === callback)) timer.live = false;
}
