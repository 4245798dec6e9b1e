/*
 * Checks how `Share` rations the server's time among the connections of one address. Work is
 * simulated by raising `busy`, which moves `performance.now` but fires no timer. Whether a line is
 * paused or resumed shows if its address has to wait.
 */
import { EventEmitter } from 'node:events';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { Share } from './Share';

/** Milliseconds that the server has been busy. */
let busy = 0;
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date', 'setTimeout'] });
  vi.spyOn(performance, 'now').mockImplementation(() => Date.now() + busy);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

class Line extends EventEmitter {
  isHeard = true;
  pause = () => void (this.isHeard = false);
  resume = () => void (this.isHeard = true);
}
function twoLines() {
  const share = new Share();
  const lines = [new Line(), new Line()];
  for (const line of lines) share.greet(line as never);
  return { share, lines, heard: () => lines.map(({ isHeard }) => isHeard) };
}

test('all connections of an address take turns, and wait together', () => {
  const { share, heard } = twoLines();
  let done = '';
  const ask = (name: string, count: number): void =>
    share.ask(() => {
      // False tells that this asker has nothing left.
      if (!count--) return false;
      done += name;
      busy += 4;
      return true;
    });
  ask('a', 50);
  const first = done.length;
  ask('b', 3);
  // At 4 ms a piece, the share is used up before all 50 are done, so `b` gets nothing yet and both
  // lines pause.
  expect([first < 50, done.length, heard()]).toEqual([true, first, [false, false]]);
  vi.advanceTimersByTime(5000);
  expect([done.slice(first, first + 6), done.length, heard()]).toEqual(['ababab', 53, [true, true]]);
});

test('bytes that ask for nothing count, and what the machine does meanwhile doesn’t', () => {
  const { share, lines, heard } = twoLines();
  share.ask(() => {
    busy += 1000;
    return false; // only half a frame was there
  });
  expect(heard()).toEqual([true, true]);
  // Bytes on one line pause the other as well.
  lines[0]!.emit('data', Buffer.alloc(2 ** 18));
  expect(heard()).toEqual([false, false]);
});

test('who breaks off one connection after the other gets no more done by it', () => {
  const { share } = twoLines();
  // `busy` isn't reset between tests, so only the difference counts.
  const before = busy;
  // The callback returns true every time, so `finish` itself has to stop, on average before a
  // second call.
  for (let i = 0; i < 100; i++) share.finish(() => !!(busy += 1));
  expect(busy - before).toBeLessThan(200);
});
