/*
 * Loads assets by path and bundle and keeps a record for each key with the count of those who hold
 * it. A load gets its bundle through `ensureBundle`, where requests for the same bundle share one
 * download, then asks the engine for the asset and notes the engine's reference in the record. A
 * release gives back references and counts together, and the record leaves the map when its count
 * reaches 0. Preloading takes the same way to the bundle, but makes no record. All state is
 * static, so a load and its release have to name the same path and bundle.
 */
import { App } from '../../App';
import { AppConfig } from '../../AppConfig';
import { assets } from '../../engine/assets/Assets';
import type { AssetKind, AssetKinds } from '../../engine/assets/kinds';
import { host } from '../../engine/assets/source';
import { guard } from '../../engine/guard';
import type { Node } from '../../engine/node/Node';
import { instantiate, type Prefab } from '../../engine/prefab/prefab';
import { ABAssetInfo, AssetInfo, LoaderState } from './AssetInfo';

/**
 * Where a bundle comes from. One that isn't registered is looked for under the general
 * `remoteUrl`.
 */
interface BundleRegistration {
  readonly bundleName: string;
  /** What the bundle's name is appended to. */
  readonly remoteUrl: string;
  /** False: phone builds have the bundle in their package. */
  readonly nativeRemote: boolean;
}

interface Release {
  readonly key: string;
  readonly path: string;
  readonly bundleName: string;
  count: number;
}

type Progress = (ratio: number) => void;
type BundleCallback = (error: unknown, bundle: ABAssetInfo | null) => void;

const EVERY_PASS = 0;
/** Further pages of an atlas have what is seldom seen at first: nobody waits for them. */
const LATER = /-\d+$/;

/**
 * The one door to the files of the bundles. An asset is kept while somebody counts on it: each answered `load` is one
 * count, which `releaseAsset` gives back. Nothing here throws; a failure is a line in the log and a null.
 */
export class LoadUtils {
  /**
   * The bundle whose name is left out of the keys. Changing it while assets are held would change
   * their keys, and a release would no longer find the record.
   */
  static remoteBundle = 'res';
  /** Address of bundles that nobody registered. */
  static remoteUrl = '';

  private static readonly registrations = new Map<string, BundleRegistration>();
  /**
   * By bundle, from the server's list or set as a fallback. `ensureBundle` heeds them only for
   * remote bundles on a native host.
   */
  private static readonly versions = new Map<string, string>();
  /**
   * An entry means that a load of this bundle is under way; its end answers the callbacks in the
   * list.
   */
  private static readonly waiting = new Map<string, BundleCallback[]>();
  private static readonly bundles = new Map<string, ABAssetInfo>();
  /**
   * By `assetKey`. A record that has ended is taken out, and a later load of the key makes a new
   * one.
   */
  private static readonly infos = new Map<string, AssetInfo>();
  private static releaseQueue: Release[] = [];
  private static isProcessingRelease = false;
  private static maxReleasePerFrame = 10;
  private static releaseScheduleCallback: (() => void) | null = null;
  private static releaseSchedulerInitialized = false;

  static get assetInfoMap(): ReadonlyMap<string, AssetInfo> {
    return LoadUtils.infos;
  }

  // Keys

  static assetKey(path: string, bundle?: string): string {
    // With `res` as the remote bundle, `a` in `res` has the key `a`, and `a` in `gone` has the key
    // `gone:a`.
    return !bundle || bundle === LoadUtils.remoteBundle ? path : `${bundle}:${path}`;
  }

  static parseAssetKey(key: string): { bundleName?: string; path: string } {
    // The first colon parts the bundle from the path, so a path in the remote bundle must not
    // contain one. `gone:a` gives `gone` and `a`; a plain `a` gives no `bundleName`, which leaves
    // the choice to the default of whoever is called next.
    const colon = key.indexOf(':');
    return colon > 0 ? { bundleName: key.slice(0, colon), path: key.slice(colon + 1) } : { path: key };
  }

  // Bundles

  static registerBundle(registration: BundleRegistration): void {
    LoadUtils.registrations.set(registration.bundleName, registration);
  }

  /** Asks the server which versions of the bundles it has. Never rejects: without an answer the game uses what it knows. */
  static initRemoteBundleVersion(url: string, bundle = LoadUtils.remoteBundle): Promise<string | null> {
    // Versions play no part without a native host, so the server isn't asked.
    if (!host.native) return Promise.resolve(null);
    const warn = (what: string): null => {
      console.warn(`[LoadUtils] initRemoteBundleVersion: ${what}`);
      return null;
    };
    // The time makes each address a new one, so that an old answer from a cache isn't taken for
    // the server's.
    const address = `${url}${url.includes('?') ? '&' : '?'}_t=${Date.now()}`;
    return new Promise((resolve) => {
      App.NetManager.sendGet(
        address,
        (answer: unknown) => {
          if (!answer || typeof answer !== 'object') return resolve(warn('数据解析失败'));
          // Cleared only once there is an answer that can be read: a failed request leaves known
          // versions and fallbacks as they are.
          LoadUtils.versions.clear();
          for (const [name, entry] of Object.entries(answer)) {
            const version = (entry as { version?: unknown } | null)?.version;
            if (version) LoadUtils.versions.set(name, String(version));
          }
          const version = LoadUtils.versions.get(bundle);
          if (!version) return resolve(warn(`bundle="${bundle}" 在 manifest 中未找到版本信息`));
          console.log(`[LoadUtils] initRemoteBundleVersion: bundle="${bundle}" version="${version}"`);
          resolve(version);
        },
        () => resolve(warn('请求失败')),
        undefined,
        false,
      );
    });
  }

  static getRemoteBundleVersion(bundle = LoadUtils.remoteBundle): string | null {
    return LoadUtils.versions.get(bundle) ?? null;
  }

  static setFallbackBundleVersion(version: string, bundle = LoadUtils.remoteBundle): void {
    // What the server said isn't overwritten. Its next answer, however, clears the fallbacks along
    // with the rest.
    if (!LoadUtils.versions.has(bundle)) LoadUtils.versions.set(bundle, version);
  }

  static ensureRemoteBundle(callback: BundleCallback, progress?: Progress): void {
    LoadUtils.ensureBundle(LoadUtils.remoteBundle, callback, progress);
  }

  static checkLoadAb(
    path: string,
    bundle: string,
    callback: (error: unknown, path: string, bundle: ABAssetInfo | null) => void,
    progress?: Progress,
  ): void {
    LoadUtils.ensureBundle(bundle, (error, info) => callback(error, path, info), progress);
  }

  static removeAb(name: string): void {
    // Only the record goes. While the engine still has the bundle, `ensureBundle` can take it over
    // from there without a download, provided that no version is known for it.
    LoadUtils.bundles.delete(name);
  }

  /** Loads a bundle once, and again only when the server has another version of it. */
  static ensureBundle(name: string, callback: BundleCallback, progress?: Progress): void {
    const registration = LoadUtils.registrations.get(name);
    // Local is a bundle in the package of the app. It gets no version below, so once loaded it is
    // never outdated.
    const isLocal = !!registration && host.native && !registration.nativeRemote;
    const version = host.native && !isLocal ? (LoadUtils.versions.get(name) ?? null) : null;
    const there = LoadUtils.bundles.get(name);
    const waiting = LoadUtils.waiting.get(name);
    // Without a known version, whatever is loaded will do. With version 2 known and 1 loaded, the
    // code goes on and loads again.
    if (there && (!version || there.loadedVersion === version)) {
      progress?.(1);
      return callback(null, there);
    }
    if (waiting) {
      waiting.push(callback);
      return;
    }
    LoadUtils.bundles.delete(name);
    const held = assets.bundles.get(name);
    // The engine can have a bundle that has no record here, for instance after `removeAb`. Nothing
    // tells which version that is, so it will do only if none is asked for.
    if (held && !version) {
      const info = LoadUtils.keepBundle(name, held, null);
      progress?.(1);
      return callback(null, info);
    }
    assets.removeBundle(name);

    // A local bundle is addressed by its bare name. For the others the name is appended as it is,
    // so the URL has to bring its own slash at the end.
    const address = isLocal ? name : `${registration?.remoteUrl ?? LoadUtils.remoteUrl}${name}`;
    // Entered before the load starts, so that requests from now on join it instead of starting
    // another.
    LoadUtils.waiting.set(name, [callback]);
    const answer = (error: unknown, info: ABAssetInfo | null): void => {
      const callbacks = LoadUtils.waiting.get(name) ?? [];
      // The list goes before the callbacks run. One that asks for the bundle again would otherwise
      // join a list that is already being answered, and wait for good.
      LoadUtils.waiting.delete(name);
      // A guard for each, so that an error in one callback doesn't leave the others without their
      // answer.
      for (const each of callbacks) guard.run('LoadUtils.ensureBundle', () => each(error, info));
    };
    assets.loadBundle(name, { address, version }).then(
      (bundle) => {
        progress?.(1);
        answer(null, LoadUtils.keepBundle(name, bundle, version));
      },
      (error: unknown) => {
        console.error(`[LoadUtils] ensureBundle 加载失败: bundleName="${name}" url="${address}"`, error);
        answer(error, null);
      },
    );
  }

  private static keepBundle(name: string, bundle: ABAssetInfo['abAsset'], version: string | null): ABAssetInfo {
    const info = LoadUtils.bundles.get(name) ?? new ABAssetInfo(name, bundle, () => LoadUtils.removeAb(name));
    // Null for a bundle without a known version. It differs from any version, so one that becomes
    // known later leads to a new load.
    info.loadedVersion = version;
    LoadUtils.bundles.set(name, info);
    return info;
  }

  // Assets

  static load<Kind extends AssetKind>(
    path: string,
    kind: Kind,
    onComplete: (asset: AssetKinds[Kind] | null) => void,
    onProgress?: Progress | null,
    bundle = AppConfig.getBundleName(path),
  ): void {
    const key = LoadUtils.assetKey(path, bundle);
    let info = LoadUtils.infos.get(key);
    if (!info) LoadUtils.infos.set(key, (info = new AssetInfo(path, bundle)));
    // Counted when asked, not when answered: a release can then end the record while the asset is
    // on its way, and the answer sees that by `destroyed`.
    info.addRef();
    // `Done` says that some kind of this path has arrived, perhaps not the one wanted now. In that
    // case the engine has nothing to give, and the load goes on below.
    const there = info.resState === LoaderState.Done ? assets.get(kind, path, bundle) : null;
    if (there) {
      // The new count needs a reference of the engine to match it, or the first release would take
      // away the asset from the other holders. Note that this answer comes before `load` returns.
      assets.retain(kind, path, bundle);
      info.take(kind);
      return onComplete(there);
    }
    // Takes back the one count from above, but no reference of the engine, as a failed load has
    // none: hence the 0.
    const fail = (): void => {
      // Another record may have this key by now: its count isn't ours to take.
      if (!info.destroyed) LoadUtils.drop(key, info, 1, 0);
      onComplete(null);
    };
    LoadUtils.ensureBundle(bundle, (error, abInfo) => {
      if (error || !abInfo) {
        console.error(`加载ab包失败---->${path} (bundle: ${bundle})`);
        return fail();
      }
      assets.load(kind, path, bundle, onProgress).then(
        (asset) => {
          guard.run(`load ${path}`, () => {
            // The last count was given back on the way. The reference that came with the asset
            // goes straight back, and `onComplete` isn't called.
            if (info.destroyed) {
              assets.release(kind, path, bundle);
              return console.log('取消已加载回调');
            }
            info.resState = LoaderState.Done;
            // Done with the first asset that arrives, so a record counts once on its bundle,
            // however many loads it answers.
            if (!info.asset) info.initAsset(asset, abInfo);
            info.take(kind);
            // Say two loads are on their way and one count is given back: the count is 1. The
            // first answer makes `resCount` 1, the second makes it 2, and the surplus reference
            // returns to the engine. Both callbacks are answered, as the record itself lives on.
            if (info.resCount > info.count) info.giveBack(1); // somebody gave his count back meanwhile
            onProgress?.(1);
            onComplete(asset);
          });
        },
        (reason: unknown) => {
          console.error(`加载资源失败---->${path} (bundle: ${bundle})`, reason);
          guard.run(`load ${path}`, fail);
        },
      );
    });
  }

  static loadPrefab(
    path: string,
    onComplete: (prefab: Prefab | null) => void,
    onProgress?: Progress | null,
    bundle?: string,
  ): void {
    LoadUtils.load(path, 'prefab', onComplete, onProgress, bundle);
  }

  static loadPrefabNode(
    path: string,
    onComplete: (node: Node | null) => void,
    onProgress?: Progress | null,
    bundle?: string,
  ): void {
    // The count belongs to the prefab, and destroying the node doesn't give it back. Whoever takes
    // the node has to call `releaseAsset` with the same path.
    LoadUtils.loadPrefab(path, (prefab) => onComplete(prefab && instantiate(prefab)), onProgress, bundle);
  }

  static loadPrefabArray(
    paths: readonly string[],
    onComplete: (prefabs: (Prefab | null)[]) => void,
    _onProgress?: Progress | null,
    bundle?: string,
  ): void {
    // The results have the order of `paths`, with null where a prefab failed. Each prefab that
    // arrives holds a count, so a path that is listed twice has to be released twice.
    const loads = paths.map(
      (path) => new Promise<Prefab | null>((resolve) => LoadUtils.loadPrefab(path, resolve, null, bundle)),
    );
    Promise.all(loads).then(onComplete, (error: unknown) => console.error('加载错误', error));
  }

  /** Fetches a whole folder. Counts nothing. */
  static loadDir(
    folder: string,
    onComplete: (nothing: null) => void,
    onProgress?: Progress | null,
    bundle = AppConfig.getBundleName(folder),
  ): void {
    // The callback hears null after a failure too; the error isn't passed on.
    LoadUtils.fetchFolder('loadDir', folder, () => onComplete(null), onProgress, bundle);
  }

  static preload(
    path: string,
    kind: AssetKind,
    onComplete?: (error: unknown) => void,
    onProgress?: Progress | null,
    bundle = LoadUtils.remoteBundle,
  ): void {
    // Makes no record, so there is nothing to release afterwards. The bundle isn't derived from
    // the path here, unlike in `load`.
    LoadUtils.fetch('preload', bundle, onComplete, () => assets.preload(kind, [path], bundle, onProgress));
  }

  static preloadScene(
    scene: string,
    onComplete?: (error: unknown) => void,
    onProgress?: Progress | null,
    bundle = LoadUtils.remoteBundle,
  ): void {
    LoadUtils.fetch('preloadScene', bundle, onComplete, () => assets.preload('scene', [scene], bundle, onProgress));
  }

  static preloadDir(
    folder: string,
    onComplete?: (error: unknown) => void,
    onProgress?: Progress | null,
    bundle = LoadUtils.remoteBundle,
  ): void {
    LoadUtils.fetchFolder('preloadDir', folder, onComplete, onProgress, bundle);
  }

  private static fetchFolder(
    name: string,
    folder: string,
    onComplete: ((error: unknown) => void) | undefined,
    onProgress: Progress | null | undefined,
    bundle: string,
  ): void {
    LoadUtils.fetch(name, bundle, onComplete, async () => {
      // Looked up only now, when `fetch` has made sure of the bundle; before that its list of
      // paths might not be there.
      const place = assets.bundles.get(bundle);
      const paths = place?.paths(folder) ?? [];
      // The number alone doesn't decide. `ui/icons-2` waits because `ui/icons` has a json, while
      // `ui/sky-2` without a `ui/sky` json is fetched at once.
      const isLater = (path: string): boolean => LATER.test(path) && place!.has(path.replace(LATER, ''), ['json']);
      await assets.preload(
        null,
        paths.filter((path) => !isLater(path)),
        bundle,
        onProgress,
      );
      // What can't be had now is asked for again when it is needed.
      host.whenIdle(() => void assets.preload(null, paths.filter(isLater), bundle).catch(() => {}));
    });
  }

  private static fetch(
    name: string,
    bundle: string,
    onComplete: ((error: unknown) => void) | undefined,
    start: () => Promise<void>,
  ): void {
    LoadUtils.ensureBundle(bundle, (error) => {
      if (error) {
        console.error(`[LoadUtils] ${name}: 加载 bundle"${bundle}"失败`);
        return onComplete?.(error);
      }
      // A failure reaches the caller as the argument of the callback, and null stands for success.
      start().then(
        () => onComplete?.(null),
        (reason: unknown) => onComplete?.(reason),
      );
    });
  }

  static get<Kind extends AssetKind>(
    path: string,
    kind: Kind,
    bundle = LoadUtils.remoteBundle,
  ): AssetKinds[Kind] | null {
    // Adds no count. The asset is sure to stay only while somebody holds one from `load`.
    return assets.get(kind, path, bundle);
  }

  // Giving back

  static releaseAsset(path: string, count = 1, bundle = AppConfig.getBundleName(path)): void {
    const key = LoadUtils.assetKey(path, bundle);
    const info = LoadUtils.infos.get(key);
    // A key without a record is passed over in silence, so a release that comes after the end of
    // the record does no harm.
    if (info) LoadUtils.drop(key, info, count, count);
  }

  /**
   * Gives back up to `taken` references and `count` counts. With 2 of both, releasing 1 leaves 1
   * of both. Fewer references than asked for is normal: a load that is still on its way has none
   * yet.
   */
  private static drop(key: string, info: AssetInfo, count: number, taken: number): void {
    info.giveBack(taken);
    info.decRef(count);
    if (!info.destroyed) return;
    // A record that has ended must not keep references, as nobody can reach it by its key to give
    // them back.
    info.giveBack(info.resCount);
    if (LoadUtils.infos.get(key) === info) LoadUtils.infos.delete(key);
  }

  /** Now, or a few per turn when many are given back at once. */
  static releaseAssetAsync(path: string, count = 1, bundle = AppConfig.getBundleName(path), immediate = false): void {
    if (!LoadUtils.releaseSchedulerInitialized) LoadUtils.initReleaseScheduler();
    if (immediate || (!LoadUtils.releaseQueue.length && !LoadUtils.isProcessingRelease))
      return LoadUtils.releaseAsset(path, count, bundle);
    const key = LoadUtils.assetKey(path, bundle);
    const queued = LoadUtils.releaseQueue.find((entry) => entry.key === key);
    if (queued) queued.count += count;
    else LoadUtils.releaseQueue.push({ key, path, bundleName: bundle, count });
    LoadUtils.scheduleRelease();
  }

  private static scheduleRelease(): void {
    if (LoadUtils.isProcessingRelease) return;
    LoadUtils.isProcessingRelease = true;
    setTimeout(() => LoadUtils.processReleases(), EVERY_PASS);
  }

  private static processReleases(): void {
    for (const { path, count, bundleName } of LoadUtils.releaseQueue.splice(0, LoadUtils.maxReleasePerFrame))
      LoadUtils.releaseAsset(path, count, bundleName);
    // Has to be reset before the next line, since `scheduleRelease` does nothing while it is set.
    LoadUtils.isProcessingRelease = false;
    if (LoadUtils.releaseQueue.length) LoadUtils.scheduleRelease();
    else LoadUtils.releaseScheduleCallback?.();
  }

  static releaseAssetsBatch(
    entries: { path: string; count?: number; bundleName?: string }[] | null | undefined,
    perPass = 10,
    onProgress?: (done: number, total: number) => void,
    onComplete?: () => void,
  ): void {
    // Without entries the end is told at once; otherwise the work begins in a later turn.
    if (!entries?.length) return onComplete?.();
    const total = entries.length;
    const pass = (): void => {
      // Empties the caller's array as it goes, which is also how the passes know what is left.
      // `perPass` has to be above 0, or the array would never get shorter. Three entries at 2 per
      // pass report 2 of 3 and then 3 of 3.
      for (const { path, count, bundleName } of entries.splice(0, perPass))
        LoadUtils.releaseAsset(path, count, bundleName);
      onProgress?.(total - entries.length, total);
      if (entries.length) setTimeout(pass, EVERY_PASS);
      else onComplete?.();
    };
    setTimeout(pass, EVERY_PASS);
  }

  /** The callback hears when the queue has run empty. */
  static initReleaseScheduler(callback: (() => void) | null = null): void {
    LoadUtils.releaseSchedulerInitialized = true;
    LoadUtils.releaseScheduleCallback = callback;
    if (LoadUtils.releaseQueue.length) LoadUtils.scheduleRelease();
  }

  static setMaxReleasePerFrame(most: number): void {
    // At least 1: with 0 a pass would take nothing from the queue and schedule the next one
    // without end.
    LoadUtils.maxReleasePerFrame = Math.max(1, most);
  }

  static getMaxReleasePerFrame(): number {
    return LoadUtils.maxReleasePerFrame;
  }

  static getReleaseQueueLength(): number {
    return LoadUtils.releaseQueue.length;
  }

  static clearReleaseQueue(executeAll = true): void {
    const queue = LoadUtils.releaseQueue;
    // The new queue is in place before the old one is worked off. With `executeAll` false the old
    // entries are dropped, and their assets keep the counts.
    LoadUtils.releaseQueue = [];
    if (executeAll) for (const { path, count, bundleName } of queue) LoadUtils.releaseAsset(path, count, bundleName);
  }
}

// For the console of testers.
Object.assign(globalThis, { LoadUtils });
