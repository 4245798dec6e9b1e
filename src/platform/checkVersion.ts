/*
 * Finds out on iOS whether this build is newer than the version the server reports and whether the
 * device is abroad, then sets the address of the remote bundles accordingly. `checkVersion` reads
 * the parameters of the app, `ask` repeats the request, and `findVersion` searches the reply. The
 * result is returned, but also written to the global object and into `bundleServer`, so whatever
 * reads those has to wait for it. Elsewhere both stay untouched and fixed values come back without
 * a request.
 */
import { compareVersions } from './compareVersions';
import { addressFor, type PackagePlaces } from './hotUpdate/region';
import { PlatFormUtils } from './PlatFormUtils';

/**
 * At worst the start waits about 4.2 seconds: three tries of 1000 ms and two pauses of 600 ms.
 */
const TRIES = 3;
const TIMEOUT_MS = 1000;
const PAUSE_MS = 600;
/**
 * Compared with a name in capitals without spaces, hyphens or underscores, so new entries must be
 * written that way: "Mainland China" arrives as MAINLANDCHINA.
 */
const HOME = ['CN', 'CHN', 'PRC', 'CHINA', 'MAINLANDCHINA'];

/** What a phone has to know before the game starts. */
interface VersionCheck {
  readonly serverAppVersion: string;
  /** Newer than what is online: the stores are still reviewing it. */
  readonly isPreRelease: boolean;
  readonly deviceRegion: string;
  readonly useOverseasCdn: boolean;
}

/** Of all builds that the stores of iOS don't review. */
const ORDINARY: VersionCheck = {
  serverAppVersion: '1.0.0',
  isPreRelease: false,
  deviceRegion: '',
  useOverseasCdn: false,
};

/**
 * Blank counts as missing, but 0 becomes "0" and is kept.
 */
const textOf = (value: unknown, otherwise = ''): string => String(value ?? '').trim() || otherwise;

/** An unknown region counts as home. */
export function isAbroad(region: string): boolean {
  const name = region.replace(/[\s_-]/g, '').toUpperCase();
  return name !== '' && !HOME.includes(name) && !/中国|大陆/.test(name);
}

/** Wherever the back end has put it. */
export function findVersion(body: unknown): string {
  if (typeof body === 'string') return body.trim();
  const found = (value: unknown): string =>
    typeof value === 'string' || typeof value === 'number' ? textOf(value) : '';
  // Grows while the loop walks it, so records are searched level by level and the outermost
  // version wins. In {code: 0, data: {version: "1.2.0"}} the outer record has none, 0 is skipped,
  // and `data` yields "1.2.0".
  const queue = [body];
  for (const record of queue) {
    if (typeof record !== 'object' || record === null) continue;
    const { version, v } = record as { readonly version?: unknown; readonly v?: unknown };
    if (found(version) || found(v)) return found(version) || found(v);
    queue.push(...Object.values(record));
  }
  // Reached when no record had a version: `data` may itself be the text or number.
  return found((body as { readonly data?: unknown } | null)?.data);
}

async function ask(url: string): Promise<unknown> {
  // Has no end condition: it leaves by the return, or by the throw once the third try fails.
  for (let left = TRIES; ; left--)
    try {
      return await askOnce(url);
    } catch (error) {
      if (left <= 1) throw error;
      await new Promise((resolve) => setTimeout(resolve, PAUSE_MS));
    }
}

async function askOnce(url: string): Promise<unknown> {
  // Makes a handler for `catch` that names the failed step, unless time ran out, and keeps the
  // original error as the cause.
  const fail = (what: string) => (cause: unknown) => {
    const isLate = cause instanceof Error && cause.name === 'TimeoutError';
    throw new Error(`checkVersion: ${isLate ? '请求超时' : what}`, { cause });
  };
  const answer = await fetch(url, { signal: AbortSignal.timeout(TIMEOUT_MS) }).catch(fail('网络请求失败'));
  // `fetch` also resolves for statuses such as 404 or 500; throwing makes them count as a failed
  // try.
  if (!answer.ok) throw new Error(`checkVersion: HTTP 状态码异常 ${answer.status}`);
  // The time limit still runs while the body is read, so this step can end in a timeout too.
  return answer.json().catch(fail('返回 JSON 解析失败'));
}

/** On iOS, before anything else: which content this build takes, and from where. Never fails. */
export async function checkVersion(): Promise<VersionCheck> {
  const bridge = globalThis.nativeBridge;
  if (!bridge || !PlatFormUtils.isIOSPlatform()) return ORDINARY;
  const params = PlatFormUtils.getGameParams();
  const [apiUrl, spId] = [textOf(params.apiUrl), textOf(params.spId)];
  const appVersion = textOf(params.appVersion, '1.0.0');
  const deviceRegion = PlatFormUtils.getDeviceRegion();
  // Starts as the build's own version: if the request is skipped, fails or finds nothing, both are
  // equal and the build isn't taken for a pre-release.
  let serverAppVersion = appVersion;
  if (!apiUrl || !spId) console.warn('checkVersion: apiUrl 或 spId 缺失，按非预发处理');
  else
    try {
      const url = `${apiUrl.replace(/\/+$/, '')}/client_version?spid=${encodeURIComponent(spId)}&platform=iOS`;
      serverAppVersion = findVersion(await ask(url)) || appVersion;
    } catch (error) {
      console.error('checkVersion: 请求后台版本失败，重试次数已用尽，按非预发处理', error);
    }
  console.log('当前app版本 : ', appVersion, ' , 远程app版本 : ', serverAppVersion);
  const result: VersionCheck = {
    serverAppVersion,
    isPreRelease: compareVersions(appVersion, serverAppVersion, 0) > 0,
    deviceRegion,
    useOverseasCdn: isAbroad(deviceRegion),
  };
  Object.assign(globalThis, result);
  const places: PackagePlaces = {
    ...result,
    cn_CDN_prefix: import.meta.env?.VITE_CDN_HOME ?? '',
    hw_CDN_prefix: import.meta.env?.VITE_CDN_ABROAD ?? '',
    review_CDN_folder: '/v5Other/',
    release_CDN_folder: textOf(params.releaseCDNFolder, '/v5Release/'),
  };
  const address = addressFor(bridge.bundleServer, places);
  if (address !== bridge.bundleServer) console.log('checkVersion:', bridge.bundleServer, '→', address);
  // Replaces the address it was derived from, so a second run would start from the changed one.
  bridge.bundleServer = address;
  return result;
}
