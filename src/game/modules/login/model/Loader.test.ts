/*
 * Checks the order, progress and error handling of Loader with a stubbed LoadUtils, and the
 * reading of address parameters.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { LoadUtils } from '../../../../framework/assets/LoadUtils';
import { Loader, LoadType } from './Loader';
import { LoginUtils } from './LoginUtils';

afterEach(() => {
  // Spies and stubbed globals are undone separately; either would otherwise leak into the next
  // test.
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

test('all files of a bundle are asked for at once, and one that is missing is left out', async () => {
  const report = vi.spyOn(console, 'error').mockReturnValue();
  const asked: string[] = [];
  vi.spyOn(LoadUtils, 'ensureBundle').mockImplementation((_name, callback) => callback(null, null));
  vi.spyOn(LoadUtils, 'preload').mockImplementation((path, _kind, done, progress) => {
    asked.push(path);
    progress?.(0.5);
    // Ends later, so all four are asked for before the first of these three is done.
    setTimeout(() => done?.(path === 'b' ? 'gone' : null));
  });
  vi.spyOn(LoadUtils, 'loadDir').mockImplementation((folder, done) => {
    asked.push(`${folder}/`);
    done(null);
  });
  const shares: number[] = [];
  const done = vi.fn();
  const ends: unknown[] = [];
  const res = [
    { url: 'a' },
    { url: 'b', complete: (error: unknown) => ends.push(error) },
    { url: 'c' },
    { url: 'd', dir: true, loadType: LoadType.onlyLoad },
  ];
  await new Loader().load([{ bundleName: 'mainRes', res }], (share) => shares.push(share), done);
  // Three halves give 0.125, 0.25 and 0.375. The folder ends at once: 2.5 / 4 = 0.625. Then a, b
  // and c each add an eighth, the failed one too.
  expect([asked, shares, ends]).toEqual([['a', 'b', 'c', 'd/'], [0.125, 0.25, 0.375, 0.625, 0.75, 0.875, 1], ['gone']]);
  expect([done.mock.calls.length, report.mock.calls.length]).toEqual([1, 1]);

  await new Loader().load([], (share) => shares.push(share), done);
  // Both counts stay as they were.
  expect([done.mock.calls.length, shares.length]).toEqual([1, 7]);
});

test('a parameter of the address is found however its name is written', () => {
  vi.stubGlobal('location', { search: '?a=1&B=2%203&d=%E0&e=x=y' });
  // Only the first equals sign divides, and a broken escape stays as written.
  expect(['a', 'b', 'c', 'd', 'e'].map(LoginUtils.getQueryString)).toEqual(['1', '2 3', null, '%E0', 'x=y']);
});
