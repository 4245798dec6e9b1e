/*
 * Checks what the log writes by catching the arguments of console calls in `lines`, under a faked
 * clock that moves only when a test advances it. The log's settings and its memory of printed
 * errors outlive a test, so all kinds are opened again after each one.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { guard } from '../../engine/guard';
import { Logger, LogType } from './Logger';

let lines: unknown[][];
beforeEach(() => {
  vi.useFakeTimers({ now: new Date(2026, 0, 2, 9, 5, 3, 7) });
  lines = [];
  for (const name of ['log', 'error'] as const)
    vi.spyOn(console, name).mockImplementation((...values) => void lines.push(values));
});
afterEach(() => {
  Logger.enable = true;
  vi.useRealTimers();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

class Bag {
  open(): void {
    Logger.logBusiness('full', 'Bag: ');
    this.log('empty');
  }
  private log(text: string): void {
    // One deeper than the default 5, which would name `log` itself. Frame 5 of the stack is
    // `open`, after the head line, `stack`, `print`, `logNet` and `log`.
    Logger.logNet(text, '', '战斗信息', 6);
  }
}

test('a line tells its time, its kind and who wrote it', () => {
  new Bag().open();
  expect(lines.map(([text]) => text)).toEqual([
    '%c[09:05:03:007][业务日志][Bag->open]:Bag: full',
    '%c[09:05:03:007][战斗信息][Bag->open]:empty',
  ]);
});

test('closed kinds write nothing and look at no stack', () => {
  const stack = vi.spyOn(Logger, 'stack');
  Logger.enable = false;
  new Bag().open();
  Logger.trace('a');
  Logger.error('b');
  expect([lines, stack.mock.calls]).toEqual([[], []]);
  Logger.tm_log('start', 1);
  expect(lines).toEqual([[['start', 1]]]);
  Logger.setTags(LogType.Business);
  new Bag().open();
  expect(lines).toHaveLength(2);
});

test('the same error is printed once in ten seconds, whatever is closed', () => {
  Logger.enable = false;
  const error = new Error('broken');
  const fail = (): never => {
    throw error;
  };
  for (let i = 0; i < 600; i++) guard.run('update', fail);
  expect(lines).toEqual([['[RuntimeGuard] update', 'update', error]]);
  vi.advanceTimersByTime(10_000);
  guard.run('update', fail);
  expect(lines).toHaveLength(2);
});

test('the errors that came first are forgotten when there are too many', () => {
  // The 1001st key passes the limit of 1000 and drops the 100 oldest. An error of an earlier test
  // may be among them, so 0 and 200 lie well clear of that edge.
  for (let i = 0; i < 1001; i++) Logger.reportRuntimeGuardError(`many ${i}`, 'broken');
  lines = [];
  for (const i of [1000, 200, 0]) Logger.reportRuntimeGuardError(`many ${i}`, 'broken');
  expect(lines.map(([text]) => text)).toEqual(['[RuntimeGuard] many 0']);
});

test('a report keeps its fields apart, and gives up after some tries', async () => {
  const get = vi.fn((_address: string) => Promise.reject(new Error('offline')));
  vi.stubGlobal('fetch', get);
  // Unescaped, the & would end the id at 7 and the # would cut off the rest of the address.
  Logger.reportParams = { playerId: '7&level=none', name: '路人#1', channelId: '1' };
  const record = { message: 'a&b#c', errorObj: new Error('x&y') };
  Logger.requestReport('http://back.end/api/clientLog', record);
  const query = new URL(get.mock.lastCall![0]).searchParams;
  expect([query.get('level'), query.get('playerId'), query.get('name')]).toEqual(['error', '7&level=none', '路人#1']);
  expect(JSON.parse(query.get('content')!)).toMatchObject({ message: 'a&b#c' });
  expect(query.get('data')).toMatch(/^\{message:x&y,stack:.*,channelId:1\}$/s);
  // The async form lets each rejection settle, so that the next try gets scheduled: they come at
  // 0, 5, 10, 15 and 20 seconds, then no more.
  await vi.advanceTimersByTimeAsync(3_600_000);
  expect(get.mock.calls.length).toBe(5);
});
