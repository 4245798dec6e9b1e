/*
 * Runs the probe on a fake clock, with a sender that records the numbers and can refuse them. The
 * first test follows late, unknown and too slow answers into the figures, the second follows the
 * pauses.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../../App';
import { Logger } from '../../../framework/log/Logger';
import { LatencyProbe } from './LatencyProbe';

Logger.enable = false;
const published = vi.fn();
App.register({ EventManager: () => ({ emit: published }) as never });

let probe: LatencyProbe;
let isConnected = true;
const pings: number[] = [];
const send = (seq: number): boolean => {
  if (isConnected) pings.push(seq);
  return isConnected;
};

beforeEach(() => {
  vi.useFakeTimers({ now: 1000 });
  published.mockClear();
  pings.length = 0;
  isConnected = true;
  probe = new LatencyProbe();
});
afterEach(() => probe.destroy());

test('a late answer gives the delay, and shows which ones were lost', () => {
  probe.start(send);
  vi.advanceTimersByTime(10_120);
  expect(published).not.toHaveBeenCalled();
  // Pings 1, 2 and 3 left after 0, 5 and 10 seconds. 99 fits none; 3 comes 120 ms late and makes 1
  // and 2 lost, so two of three.
  for (const tick of [99, 3]) probe.onHeartbeatReply(tick);
  expect(probe.getLatencyStats()).toEqual({
    last: 120,
    avg: 120,
    min: 120,
    max: 120,
    samples: 1,
    lossRate: 2 / 3,
    seq: 3,
  });
  expect(published).toHaveBeenCalledOnce();

  vi.advanceTimersByTime(4880);
  // Ping 4 has just left. 9000 ms is over the limit of 8000: the event goes out again, with the
  // old figures.
  vi.setSystemTime(Date.now() + 9000);
  probe.onHeartbeatReply(4);
  expect([published.mock.calls.length, probe.getLatency()]).toEqual([2, 120]);
  probe.reset();
  expect([published.mock.calls.length, probe.getLatency()]).toEqual([2, -1]);
});

test('it rests in the background and without a connection', () => {
  // 100 is raised to 500, hence the second ping after 500 ms.
  probe.start(send, 100);
  vi.advanceTimersByTime(500);
  expect(pings).toEqual([1, 2]);
  probe.setForeground(false);
  vi.advanceTimersByTime(5000);
  isConnected = false;
  probe.setForeground(true);
  vi.advanceTimersByTime(5000);
  isConnected = true;
  vi.advanceTimersByTime(500);
  // The refused attempts used up no number.
  expect(pings).toEqual([1, 2, 3]);
  probe.onHeartbeatReply(3);
  // Pings 1 and 2 were dropped by the pause, not lost.
  expect(probe.getLatencyStats()).toMatchObject({ samples: 1, lossRate: 0 });
});
