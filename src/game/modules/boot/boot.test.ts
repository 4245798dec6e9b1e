/*
 * Checks two things on which the start of the game rests: what readGameParams makes of the phone's
 * own data and the globals set by an update check, and that network.wait serves several callers
 * with one watch.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { readGameParams } from './GameParams';
import { network } from './network';

afterEach(() => {
  vi.unstubAllGlobals();
  vi.useRealTimers();
});

// Versions compare number by number: 1.3.0 is below 1.10.0, though as text it would be above. An
// isPreRelease that was found outweighs the comparison.
test.each([
  [{ appVersion: '1.2.0' }, {}, ['1.0.0', true]],
  [{ appVersion: '1.0.0' }, {}, ['1.0.0', false]],
  [{ appVersion: '1.3.0' }, { serverAppVersion: '1.10.0' }, ['1.10.0', false]],
  [{ appVersion: '1.2.0' }, { isPreRelease: false }, ['1.0.0', false]],
])('a phone with %o, after a check that found %o', (own, found, expected) => {
  vi.spyOn(console, 'log').mockReturnValue();
  vi.stubGlobal('nativeBridge', {
    system: 'android',
    callStatic: () => JSON.stringify({ sdkName: 'GoogleSDK', spId: null, ...own }),
  });
  for (const [name, value] of Object.entries(found)) vi.stubGlobal(name, value);
  const { sdkName, spId, serverAppVersion, isPreRelease } = readGameParams();
  expect([sdkName, spId, [serverAppVersion, isPreRelease]]).toEqual(['GoogleSDK', 'local', expected]);
});

test('all who wait for the network go on together', async () => {
  vi.useFakeTimers();
  const page = { onLine: false };
  vi.stubGlobal('navigator', page);
  const waits = [network.wait(), network.wait()];
  expect(waits[0]).toBe(waits[1]);
  page.onLine = true;
  vi.advanceTimersByTime(1000);
  await Promise.all(waits);
  // No timer is left, because end() clears the interval before the promise resolves.
  expect(vi.getTimerCount()).toBe(0);
});
