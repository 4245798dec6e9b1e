/*
 * Checks how settings are filled from outside, forgotten again and built into addresses. All tests
 * share the one `AppConfig` object, so its fields are put back before each test and stubbed
 * globals are removed after it. Most expectations read the fields or the finished address rather
 * than the steps between.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { AppConfig } from './AppConfig';

/**
 * The spread takes own fields only, so the getters of the class stay out.
 */
const fresh = structuredClone({ ...AppConfig });
beforeEach(() => {
  // Cloned again each time, or a test that changes an array would change the saved state too.
  Object.assign(AppConfig, structuredClone(fresh));
  vi.spyOn(console, 'warn').mockImplementation(() => {});
});
afterEach(() => vi.unstubAllGlobals());

test('the launch record fills fields and nothing else', () => {
  // `JSON.parse` makes `__proto__` an ordinary own key, which a literal would not. `isTest`,
  // `frameTime` and `getBundleName` live on the prototype of the settings and `gameVersion`
  // nowhere, so the own-field check skips them.
  const gameParams = JSON.parse(
    '{"debug":"1","test":1,"spId":"7","isTest":true,"getBundleName":"x","gameVersion":3,"frameTime":"0","__proto__":{"upStarOpen":true}}',
  );
  vi.stubGlobal('gameParams', gameParams);
  AppConfig.initParams();
  // The flag `test` arrives as the number 1, and only the text "1" turns it on.
  expect(AppConfig).toMatchObject({ isDebug: true, isTest: false, spId: '7', upStarOpen: false, frameTime: 1 / 30 });
  expect(Object.keys(AppConfig)).toEqual(Object.keys(fresh));
  expect(['ui/a', 'map/tmx_1/a', 'model/ui/x'].map((path) => AppConfig.getBundleName(path))).toEqual([
    'mainRes',
    'mainRes',
    'res',
  ]);
});

test("the server's answer fills what it has, and its token stays out of the log", () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  AppConfig.loginPort = 9;
  // The number 0 is falsy and leaves port 9 alone, while the text "0" is truthy and is converted
  // to 0.
  AppConfig.initServerParams({ srvaddr: 'host', srvport: 0, maxport: '0', SPVerify: 'secret', isCanUseExMoney: '1' });
  expect(AppConfig).toMatchObject({ loginHost: 'host', loginPort: 9, loginPortMax: 0, SPVerify: 'secret' });
  expect(AppConfig.isCanUseExMoney).toBe(true);
  // 2 is truthy, so it is taken over, but anything other than 1 switches the vouchers off.
  AppConfig.initServerParams({ isCanUseExMoney: 2, srvport: '80' });
  expect([AppConfig.isCanUseExMoney, AppConfig.loginPort]).toEqual([false, 80]);
  expect(log.mock.calls.join()).toContain('"SPVerify":"***"');
  expect(log.mock.calls.join()).not.toContain('secret');

  AppConfig.openId = 'me';
  AppConfig.clearCache();
  expect(AppConfig).toMatchObject({ loginHost: '', SPVerify: '', openId: 'me', limitCreateDay: 999, openGm: false });
});

test('no value can end its part of an address', () => {
  AppConfig.apiUrl = 'http://api';
  // In the first address `encodeURI` turns the space into `%20` and leaves `&`, which the second
  // pass makes `%26`. In the third, `%` becomes `%25` first and `+` becomes `%2B` after it.
  expect([
    AppConfig.getLoginUrl('a b&gm=1', '1', 'sp#', 2, '1.0'),
    AppConfig.getLoginUrlByPublicaiton('u', '{"a":"+"}', 'sp', 2, '1.0'),
    AppConfig.getServerInfoUrl(4, 'sp', 'x+%20y', 1),
    AppConfig.getAnnouceUrl('sp'),
  ]).toEqual([
    'http://api/login?spid=sp%23&uid=a%20b%26gm=1&channelid=2&state=1&gm=&version=1.0',
    'http://api/login?spid=sp&uid=u&channelid=2&str=%7B%22a%22%3A%22%2B%22%7D&version=1.0',
    'http://api/getserverinfo?spid=sp&index=4&user=x%2B%2520y&channelid=1',
    'http://api/get_plat_notice?spid=sp',
  ]);
});

test('a phone build asks its bundle server, then the nearest manifest, then the launch record', () => {
  AppConfig.remoteUrl = 'http://cdn';
  expect(AppConfig.getBundleVersionsUrl()).toBe('http://cdn/remote/bundle-versions.json');
  // `/none` reads as empty and `/a/` doesn't parse, so the search goes on to `/b`.
  const read = (path: string): string =>
    ({ '/a/project.manifest': 'no JSON', '/b/project.manifest': '{"packageUrl":"http://package"}' })[path] ?? '';
  const bridge = { bundleServer: '', files: { searchPaths: ['/none', '/a/', '/b'], read } };
  vi.stubGlobal('nativeBridge', bridge);
  expect(AppConfig.getBundleVersionsUrl()).toBe('http://package/remote/bundle-versions.json');
  bridge.bundleServer = 'http://bundles/';
  expect(AppConfig.getBundleVersionsUrl()).toBe('http://bundles/remote/bundle-versions.json');
});
