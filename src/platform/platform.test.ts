/*
 * Checks how text from outside becomes settings and answers: the query of the page's address, the
 * parameters it may replace, and what the phone's bridge returns. Warnings are silenced for each
 * test, because refused parameters and unreadable escapes are reported there. The bridge is a
 * stubbed global whose `system` changes between calls, so the platform must be looked up anew.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { PlatFormUtils } from './PlatFormUtils';
import { readQuery, takePageParams } from './pageParams';

beforeEach(() => void vi.spyOn(console, 'warn').mockImplementation(() => {}));
afterEach(() => vi.unstubAllGlobals());

test('a query is read piece by piece', () => {
  // The later `a` replaces the value but keeps the first place, as a `Map` does. What follows a
  // second "=" or "?" is dropped, and an incomplete escape stays as written.
  expect([...readQuery('http://page/?a=1&b&c=x%20y&k=a=b&a=2&d=%E0?e=1#f')]).toEqual([
    ['a', '2'],
    ['b', ''],
    ['c', 'x y'],
    ['k', 'a'],
    ['d', '%E0'],
  ]);
});

test.each([
  ['apiUrl', 'https://play.example/api', true],
  ['apiUrl', '/api', true],
  ['apiUrl', 'http://localhost:8080', true],
  ['apiUrl', 'https://evil.example', false],
  ['apiUrl', '//evil.example', false],
  ['apiUrl', 'https://play.example@evil.example', false],
  ['apiUrl', 'javascript:alert(1)', false],
  ['remoteUrl', 'https://play.example', false], // "res" follows, and play.exampleres is somebody else
  ['remoteUrl', 'https://play.example/cdn/', true],
  ['resourceBundle', 'https://evil.example/res', false],
  ['resourceBundle', '/evil.example/res', false], // after a remoteUrl of "/"
  ['resourceBundle', 'res2', true],
  ['loginHost', 'play.example', true],
  ['loginHost', '127.0.0.1', true],
  ['loginHost', 'evil.example', false],
  ['spId', 'https://evil.example', true],
])('the page may set %s to %s: %s', (key, value, isTaken) => {
  const params: Record<string, unknown> = { [key]: 'built' };
  takePageParams(params, `https://play.example/?__proto__=x&${key}=${encodeURIComponent(value)}`);
  expect(params).toEqual({ [key]: isTaken ? value : 'built' });
});

test('calls to the phone find their class and name, and a broken one gives an empty answer', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const callStatic = vi.fn((_type: string, method: string): unknown => {
    if (method === 'getAppVersion') throw new Error('broken');
    return { getDeviceRegion: 5, isEmulator: 'TRUE', getGameParams: '{"spId":"7"}' }[method];
  });
  const bridge = { system: 'android', callStatic };
  vi.stubGlobal('nativeBridge', bridge);
  expect([PlatFormUtils.isAndroidPlatform(), PlatFormUtils.isWebPlatform(), PlatFormUtils.isEmulator()]).toEqual([
    true,
    false,
    true,
  ]);
  // One call throws, the other answers with a number where a text is due: both end as an empty
  // string.
  expect([PlatFormUtils.getAppVersion(), PlatFormUtils.getDeviceRegion()]).toEqual(['', '']);
  expect(error.mock.calls[0]![0]).toBe('PlatFormUtils__getAppVersion__android error');
  expect(PlatFormUtils.getGameParams()).toEqual({ spId: '7' });

  bridge.system = 'windows';
  // Windows still counts as Android here, but its bridge isn't believed to be an emulator, though
  // the stub answers 'TRUE' as before.
  expect([PlatFormUtils.isAndroidPlatform(), PlatFormUtils.isEmulator()]).toEqual([true, false]);
  bridge.system = 'ios';
  PlatFormUtils.openUrl('http://a');
  expect(callStatic).toHaveBeenLastCalledWith('IOSUtils', 'openURL:', 'http://a');
});

test('native booleans and records come in many forms', () => {
  expect(['TRUE', '1', 'yes', 2, 0, true, null].map(PlatFormUtils.parseNativeBoolean)).toEqual([
    true,
    true,
    false,
    true,
    false,
    true,
    false,
  ]);
  // 5 and null are valid JSON but no records, so they give an empty object just as the empty text
  // does.
  expect(['5', 'null', '', '{"a":1}'].map(PlatFormUtils.parseGameParams)).toEqual([{}, {}, {}, { a: 1 }]);
});
