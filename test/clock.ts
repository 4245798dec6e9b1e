import { vi } from 'vitest';

/** Whoever is kept from working for longer isn't late. */
const LONGEST_TURN_MS = 50;

/** Client and server in one process get a clock of their own. It stands still but for `passTime` and `vi`. */
export const ownClock = () =>
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout', 'setInterval', 'clearTimeout', 'clearInterval'] });

/** Time goes as usual, and waits for a busy machine, until somebody calls the result. */
export function passTime(): () => void {
  let isPassing = true;
  let last = performance.now();
  const turn = (): void => {
    if (!isPassing) return;
    const past = Math.floor(performance.now() - last);
    if (past) {
      last += past;
      vi.advanceTimersByTime(Math.min(past, LONGEST_TURN_MS));
    }
    setImmediate(turn);
  };
  turn();
  return () => {
    isPassing = false;
  };
}
