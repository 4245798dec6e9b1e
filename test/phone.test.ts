/*
 * Tests how a phone finds, fetches and installs a newer package, and how it chooses the server for
 * it. Files lie in a map in memory, and a stubbed `fetch` answers from `served` and notes each
 * path in `asked`; both are emptied after each test. `manifest` builds a list whose digests fit
 * the given bytes, `serve` puts it online, and a `PackageUpdater` has to `check` before it can
 * `update`. Later tests take the same way through the real scenes with a stubbed native bridge.
 */
import { createHash } from 'node:crypto';
import { zipSync } from 'fflate';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { AppConfig } from '../src/AppConfig';
import { host } from '../src/engine/assets/source';
import { Label } from '../src/engine/components/Label';
import { DiskSource } from '../src/engine/host/DiskSource';
import { stage } from '../src/engine/node/Stage';
import { AccountBox } from '../src/game/modules/boot/AccountBox';
import { UpdateEvents } from '../src/game/modules/boot/UpdateEvents';
import { Loading } from '../src/game/modules/login/view/Loading';
import { Store } from '../src/manager/settings/Store';
import { openScene } from '../src/manager/views/openScene';
import { checkVersion, findVersion, isAbroad } from '../src/platform/checkVersion';
import { compareVersions } from '../src/platform/compareVersions';
import { readManifest } from '../src/platform/hotUpdate/Manifest';
import { md5 } from '../src/platform/hotUpdate/md5';
import { MissingFile, PackageUpdater } from '../src/platform/hotUpdate/PackageUpdater';
import { addressFor } from '../src/platform/hotUpdate/region';
import type { NativeBridge, NativeFiles } from '../src/platform/NativeBridge';

import { registerAll } from '../src/registerAll';
import { pass, tap, until } from './boot';

/**
 * Downloads gather beside this folder, in one of the same name with `_temp` at its end, and are
 * moved here when they are complete.
 */
const STORAGE = '/phone/develop/hotupdate';
const SERVER = 'https://packages.example/';

/** A phone whose files lie in memory. */
function makeFiles(): NativeFiles & { readonly all: Map<string, Uint8Array> } {
  // The keys are full paths. Folders have no entries of their own and exist only as the beginning
  // of a path.
  const all = new Map<string, Uint8Array>();
  return {
    all,
    writablePath: '/phone/',
    searchPaths: ['/app'],
    exists: (path) => all.has(path),
    // For a missing path the decoder gets undefined and returns an empty text, so reading does not
    // throw.
    read: (path) => new TextDecoder().decode(all.get(path)),
    write: (path, text) => !!all.set(path, new TextEncoder().encode(text)),
    removeFolder: (folder) => {
      // The slash at the end matters: without it, removing the storage folder would also remove
      // its neighbour ending in `_temp`. Deleting from a map while walking over it is allowed.
      for (const path of all.keys()) if (path.startsWith(`${folder}/`)) all.delete(path);
      return true;
    },
    readBytes: (path) => all.get(path) ?? null,
    writeBytes: (path, bytes) => !!all.set(path, bytes),
    moveInto: (from, to) => {
      // The entries under `from` stay until that folder is removed. The loop also meets the paths
      // it adds, but they do not begin with `from`, so it comes to an end.
      for (const [path, bytes] of all) if (path.startsWith(`${from}/`)) all.set(path.replace(from, to), bytes);
      return true;
    },
  };
}

const digest = (bytes: Uint8Array): string => createHash('md5').update(bytes).digest('hex');
const bytesOf = (text: string): Uint8Array => new TextEncoder().encode(text);
/**
 * Size and digest are taken from the bytes given here, so a test makes a download go wrong by
 * serving other bytes or none. For a path in `compressed`, they are those of the archive, not of
 * what is packed in it.
 */
const manifest = (version: string, files: Readonly<Record<string, Uint8Array>>, compressed: readonly string[] = []) =>
  readManifest(
    JSON.stringify({
      version,
      packageUrl: SERVER,
      remoteManifestUrl: `${SERVER}project.manifest`,
      remoteVersionUrl: `${SERVER}version.manifest`,
      assets: Object.fromEntries(
        Object.entries(files).map(([path, bytes]) => [
          path,
          { md5: digest(bytes), size: bytes.length, ...(compressed.includes(path) ? { compressed: true } : {}) },
        ]),
      ),
    }),
  )!;

/**
 * A number in place of bytes is the HTTP status to answer with.
 */
const served = new Map<string, Uint8Array | number>();
const asked: string[] = [];
/**
 * Both manifest names get the same full list. Files are added to those of earlier calls in the
 * same test, so a later call need only name what changes.
 */
const serve = (next: object, files: Readonly<Record<string, Uint8Array | number>>): void => {
  for (const name of ['version.manifest', 'project.manifest']) served.set(name, bytesOf(JSON.stringify(next)));
  for (const [path, bytes] of Object.entries(files)) served.set(path, bytes);
};

beforeAll(async () => {
  host.source = new DiskSource('assets');
  registerAll();
  await host.source.prefab('main', 'MainScene_web.tsx'); // with all the code that it needs
});
beforeEach(() => {
  vi.spyOn(console, 'error').mockReturnValue();
  vi.stubGlobal('fetch', async (url: string) => {
    const path = url.replace(SERVER, '');
    asked.push(path);
    // What was not served is answered with 404, so a test leaves a file out to make it missing.
    const answer = served.get(path) ?? 404;
    return typeof answer === 'number' ? new Response(null, { status: answer }) : new Response(answer as BodyInit);
  });
});
afterEach(() => {
  vi.unstubAllGlobals();
  served.clear();
  asked.length = 0;
});

test('digests are those of everybody else', () => {
  // MD5 works in blocks of 64 bytes and ends with a mark and 8 bytes of length. So 55 bytes still
  // fit into one block, 56 need a second, and 63 and 64 lie on either side of a full one.
  for (const length of [0, 1, 55, 56, 63, 64, 1000]) {
    const bytes = Uint8Array.from({ length }, (_, i) => i * 7);
    expect(md5(bytes)).toBe(digest(bytes));
  }
});

test('an update goes on where it was cut off, and comes into force only as a whole', async () => {
  const files = makeFiles();
  const old = { same: bytesOf('same'), 'ui/a': bytesOf('old') };
  const pack = zipSync({ 'deep/c': bytesOf('c') });
  const fresh = { same: old.same, 'ui/a': bytesOf('new'), 'ui/b': bytesOf('b'), 'ui/c.zip': pack };
  // 1.10.0 is newer than 1.9.5 only when the parts are compared as numbers; as text it would be
  // the older one.
  const next = manifest('1.10.0', fresh, ['ui/c.zip']);
  const updater = () => new PackageUpdater(files, STORAGE, manifest('1.9.5', old), compareVersions);

  serve(next, { ...fresh, 'ui/b': 503 });
  const first = updater();
  expect(await first.check()).toBe('newer');
  await expect(first.update(() => {})).rejects.toThrow('503');
  // Whatever was fetched before the 503 must not show in the storage folder yet.
  expect(files.exists(`${STORAGE}/ui/a`)).toBe(false);

  // Only `ui/b` is replaced, by bytes that do not fit the digest in the list; the other files are
  // still served from before.
  serve(next, { 'ui/b': bytesOf('damaged') });
  const second = updater();
  await second.check();
  await expect(second.update(() => {})).rejects.toThrow('damaged');

  // From here on only the requests of the third try are noted. That `ui/a` is not among them shows
  // that it was kept from an earlier try.
  asked.length = 0;
  serve(next, fresh);
  const shares: number[] = [];
  const third = updater();
  await third.check();
  const done = await third.update(({ downloadedBytes, totalBytes }) => shares.push(downloadedBytes / totalBytes));
  expect(done.version).toBe('1.10.0');
  expect(shares.at(-1)).toBe(1);
  expect(asked).not.toContain('ui/a');
  expect(files.read(`${STORAGE}/ui/a`)).toBe('new');
  // An archive is unpacked into the folder in which it lies: `deep/c` out of `ui/c.zip` becomes
  // `ui/deep/c`.
  expect(files.read(`${STORAGE}/ui/deep/c`)).toBe('c');
  expect([...files.all.keys()].filter((path) => path.includes('_temp'))).toEqual([]);
});

test('what an update that was cut off had fetched falls away when the next one comes first', async () => {
  const files = makeFiles();
  const old = { a: bytesOf('old'), b: bytesOf('b') };
  // `assets` is what the list promises and `served` what can really be fetched; the parameter
  // hides the map of the same name. Each call makes a new updater for a phone that still has
  // 1.0.0, while the files stay the same.
  const bring = async (version: string, assets: Readonly<Record<string, Uint8Array>>, served: typeof assets) => {
    serve(manifest(version, assets), served);
    const updater = new PackageUpdater(files, STORAGE, manifest('1.0.0', old), compareVersions);
    await updater.check();
    return updater.update(() => {});
  };
  const hasty = { a: bytesOf('hasty'), b: bytesOf('new') };
  // `a` can be fetched and `b` cannot, so the hasty `a` is left behind in the temporary folder.
  await expect(bring('1.1.0', hasty, { a: hasty.a })).rejects.toThrow(MissingFile);
  // In 1.2.0 `a` is again the one the phone already has. Nothing may be stored for it, or the
  // leftover of 1.1.0 would take its place.
  await bring('1.2.0', { ...old, b: hasty.b }, hasty);
  expect([files.exists(`${STORAGE}/a`), files.read(`${STORAGE}/b`)]).toEqual([false, 'new']);
});

test('an update that ended among its last steps is no version yet', async () => {
  const files = makeFiles();
  const next = { a: bytesOf('new') };
  serve(manifest('1.1.0', next), next);
  const updater = new PackageUpdater(files, STORAGE, manifest('1.0.0', {}), compareVersions);
  await updater.check();
  const { moveInto } = files;
  // The first move is really done but reports failure, so the update breaks off with the files
  // already in their place. Later calls go to the true method again.
  vi.spyOn(files, 'moveInto').mockImplementationOnce((from, to) => !moveInto(from, to));
  await expect(updater.update(() => {})).rejects.toThrow('room');
  const hasList = (): boolean => files.exists(`${STORAGE}/project.manifest`);
  // The list in the storage folder is what makes the files there a version, so it must not be
  // there before the last step has worked.
  expect(hasList()).toBe(false);
  await updater.update(() => {});
  expect(hasList()).toBe(true);
});

test('nothing to do, nobody there, a file that is gone', async () => {
  const local = manifest('1.0.0', {});
  const updater = new PackageUpdater(makeFiles(), STORAGE, local, compareVersions);
  // Nothing is served yet, so each request ends in 404, and the check reports that instead of
  // throwing.
  expect(await updater.check()).toBe('unreachable');
  serve(local, {});
  expect(await updater.check()).toBe('current');
  // A version without numbers cannot be ordered, but the same one on both sides still counts as
  // current.
  const nameless = manifest('beta', {});
  serve(nameless, {});
  expect(await new PackageUpdater(makeFiles(), STORAGE, nameless, compareVersions).check()).toBe('current');
  // The list names `a`, but no such file is online. That 404 becomes a `MissingFile`, unlike the
  // 503 of the earlier test, which is named in the message.
  serve(manifest('1.0.1', { a: bytesOf('a') }), {});
  await updater.check();
  await expect(updater.update(() => {})).rejects.toThrow(MissingFile);
});

test.each(['../a', '/a', 'C:\\a', 'ui\\..\\..\\a'])('a list that names %s writes nothing', async (path) => {
  const files = makeFiles();
  // The bad path comes first in the list itself, then inside an archive whose own name is
  // harmless.
  for (const assets of [{ [path]: bytesOf('a') }, { 'ui/a.zip': zipSync({ [path]: bytesOf('a') }) }]) {
    serve(manifest('2.0.0', assets, ['ui/a.zip']), assets);
    const updater = new PackageUpdater(files, STORAGE, manifest('1.0.0', {}), compareVersions);
    await updater.check();
    await expect(updater.update(() => {})).rejects.toThrow('outside');
  }
  // The first round leaves no more than the list. In the second the archive may be fetched, since
  // its name is fine, and is refused when unpacked. The storage folder stays empty in both.
  expect([...files.all.keys()]).toEqual([`${STORAGE}_temp/project.manifest`, `${STORAGE}_temp/files/ui/a.zip`]);
});

test('a phone updates before the login, and starts anew with the new files first', async () => {
  const files = makeFiles();
  const restart = vi.fn();
  files.write('/app/project.manifest', JSON.stringify(manifest('1.0.0', {})));
  vi.stubGlobal('gameParams', {});
  vi.stubGlobal('nativeBridge', { system: 'android', files, callStatic: () => '', restart } as unknown as NativeBridge);
  // The list brings search paths of its own. `more` lies within the storage folder and is used;
  // the other leads out of it and is missing from the result below.
  const next = { ...manifest('1.1.0', { a: bytesOf('a') }), searchPaths: ['more', '../../elsewhere'] };
  serve(next, { a: 500 });
  await openScene('MainScene_web', 'main');
  // Returns a function for `until`, which looks through the scene of that moment for a label with
  // exactly this text.
  const shown = (text: string) => () => stage.scene!.getComponentsInChildren(Label).find((one) => one.string === text);
  await until(shown('更新失败'));
  // The failed file is now there, and opening the update scene tries again.
  served.set('a', bytesOf('a'));
  await openScene('HotUpdateScene', 'Game');
  await until(() => restart.mock.calls.length);
  // Earlier folders win, so the downloaded files come before those of the app, which still serve
  // for whatever was not replaced.
  expect(files.searchPaths).toEqual([STORAGE, `${STORAGE}/more`, '/app']);
  expect(Store.getItem('CurrentV5Versions')).toBe('1.1.0');

  // A newer app from the store starts with its own files again.
  files.write('/app/project.manifest', JSON.stringify(manifest('2.0.0', {})));
  await openScene('HotUpdateScene', 'Game');
  await until(() => restart.mock.calls.length === 2);
  // Online there is still 1.1.0, which is older than the 2.0.0 of the app. The downloaded files
  // must go, or they would keep hiding the newer ones; the second restart comes with the app's
  // folder alone.
  expect([files.searchPaths, files.exists(`${STORAGE}/a`), Store.getItem('CurrentV5Versions')]).toEqual([
    ['/app'],
    false,
    '',
  ]);

  // With nothing newer, the test account is asked for its name.
  serve(manifest('2.0.0', {}), {});
  const finished = vi.fn();
  App.EventManager.addEventListener(UpdateEvents.V5_Update_Download_Finished, finished);
  await openScene('HotUpdateScene', 'Game');
  // The condition yields the label itself once the box is visible, so its node can be tapped
  // below.
  const box = await until(() => stage.scene!.getComponentInChildren(AccountBox)?.node.active && shown('确认')());
  await pass(0.05);
  tap(box.node); // without a name
  stage.scene!.getComponentInChildren(AccountBox)!.account.string = 'ada';
  tap(box.node);
  await until(() => stage.scene!.getComponentInChildren(Loading));
  // The event was sent exactly once, with true, in spite of two taps, and the typed name has
  // become the account.
  expect([finished.mock.calls, AppConfig.openId]).toEqual([[[true]], 'ada']);
});

test('packages come from the nearest server and the folder of the build', () => {
  const places = {
    cn_CDN_prefix: 'home.',
    hw_CDN_prefix: 'abroad.',
    review_CDN_folder: '/v5Other/',
    release_CDN_folder: '/v5Trunk/',
  };
  const address = 'https://home.example/v5Trunk/';
  // Only the beginning of the host changes for players abroad, from `home.` to `abroad.`; the
  // folder stays.
  expect(addressFor(address, { ...places, useOverseasCdn: true })).toBe('https://abroad.example/v5Trunk/');
  // The text 'true' is not the value true, so the server at home is kept. The other folder comes
  // from `isPreRelease` alone.
  expect(addressFor(address, { ...places, useOverseasCdn: 'true', isPreRelease: true })).toBe(
    'https://home.example/v5Other/',
  );
  // Several spellings of the home country are known, and an empty answer counts as home too.
  expect(['cn', 'Mainland-China', '中国大陆', '', 'US'].map(isAbroad)).toEqual([false, false, false, false, true]);
});

test('a build newer than what is online is under review', async () => {
  // A version is found under differing keys and at differing depths, and text is trimmed. A number
  // counts under a key, as 2 does here, but not when it is the whole answer; where nothing is
  // found the result is an empty text.
  expect([{ a: { v: 2 } }, ' 1.4 ', 1.4, { data: '1.2' }, { version: {} }].map(findVersion)).toEqual([
    '2',
    '1.4',
    '',
    '1.2',
    '',
  ]);
  // `SERVER` ends with a slash already, so this address has two. The request below is only
  // answered if the surplus one is dropped.
  const params = { apiUrl: `${SERVER}/`, spId: 'x', appVersion: '1.3.0' };
  vi.stubGlobal('nativeBridge', {
    system: 'ios',
    bundleServer: 'https://home.example/v5Release/ios',
    // Any method other than `getGameParams` answers 'CN', so the phone counts as being at home.
    callStatic: (_type: string, method: string) => (method === 'getGameParams' ? JSON.stringify(params) : 'CN'),
  } as unknown as NativeBridge);
  served.set('client_version?spid=x&platform=iOS', bytesOf('{"data":{"version":"1.2.9"}}'));
  // The app is 1.3.0 and the server knows 1.2.9, which makes this build a preview.
  expect(await checkVersion()).toMatchObject({ serverAppVersion: '1.2.9', isPreRelease: true, useOverseasCdn: false });
  // `checkVersion` also rewrites the address in the bridge itself: the folder changes, while host
  // and platform stay.
  expect(globalThis.nativeBridge!.bundleServer).toBe('https://home.example/v5Other/ios');
});
