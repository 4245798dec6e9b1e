/*
 * Checks under a faked clock how the day of the server is counted, kept beside the heroes and
 * overridden, and which options are refused.
 */
import { mkdtempSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterEach, expect, test, vi } from 'vitest';
import { openDay, openOn, readDay } from './opening';

afterEach(() => void vi.useRealTimers());

test('a server counts its days from its first start, whatever day a tester chooses', () => {
  vi.useFakeTimers({ now: new Date(2025, 4, 1, 22) });
  const newFolder = (): string => mkdtempSync(join(tmpdir(), 'opening-'));
  const [folder, old] = [newFolder(), newFolder()];
  writeFileSync(join(old, '1001'), 'a hero of a version that counted no days');
  const dayOf = (...options: Parameters<typeof openOn>): number => {
    openOn(...options);
    return openDay();
  };
  expect([dayOf(undefined), dayOf(folder), dayOf(old), dayOf(folder, 7)]).toEqual([1, 1, 4, 7]);
  // Only 27 hours later, but two midnights have passed: the folders go from 1 to 3 and from 4 to
  // 6, and the chosen 7 has left no trace.
  vi.setSystemTime(new Date(2025, 4, 3, 1));
  expect([dayOf(undefined), dayOf(folder), dayOf(old)]).toEqual([1, 3, 6]);
});

test.each(['0', '-1', '1.5', 'x', ''])('--day %s is no day', (option) => {
  expect(() => readDay(option)).toThrow('--day');
});
