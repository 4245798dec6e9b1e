import { compareVersions } from '../../../platform/compareVersions';
import { PlatFormUtils } from '../../../platform/PlatFormUtils';
import { takePageParams } from '../../../platform/pageParams';

/** Folder names on the servers of a phone build's packages, and hosts by region. */
const PACKAGES = {
  cn_CDN_prefix: import.meta.env?.VITE_CDN_HOME ?? '',
  hw_CDN_prefix: import.meta.env?.VITE_CDN_ABROAD ?? '',
  review_CDN_folder: '/v5Other/',
  release_CDN_folder: '/v5Trunk/',
} as const;

/** They grant rights: releases have them from their build or the back end, not from an address that anybody may write. */
const RIGHTS = ['test', 'openGm', 'isCanUseExMoney'];

/** What the check before the start has found out on phones. */
interface Found {
  readonly serverAppVersion?: string;
  readonly isPreRelease?: boolean;
  readonly deviceRegion?: string;
  readonly useOverseasCdn?: boolean;
}

/** How this run was launched. Whoever comes later reads it as the global `gameParams`. */
export interface GameParams {
  channelId: number;
  gameVersion: number;
  remoteUrl: string;
  apiUrl: string;
  spId: string;
  sdkName: string;
  appVersion: string;
  debug: string;
  test: string;
  openId?: string;
  [key: string]: unknown;
}

/** The settings of the build, over them those of the phone or of the page's address. */
export function readGameParams(): GameParams {
  const env = import.meta.env ?? {};
  const params: GameParams = Object.assign(Object.create(null) as GameParams, PACKAGES, {
    channelId: 1,
    gameVersion: 0,
    remoteUrl: env.VITE_REMOTE_URL ?? '',
    apiUrl: env.VITE_API_URL ?? '',
    spId: 'local',
    sdkName: 'SdkBase',
    appVersion: '1.0.0',
    debug: '0',
    test: env.VITE_TEST ?? (env.PROD ? '0' : '1'),
  });
  if (globalThis.nativeBridge) {
    for (const [key, value] of Object.entries(PlatFormUtils.getGameParams())) params[key] = value ?? params[key];
  } else if (PlatFormUtils.isWebPlatform()) takePageParams(params, location.href, env.PROD ? RIGHTS : []);

  const found = globalThis as Found;
  params.serverAppVersion = found.serverAppVersion || '1.0.0';
  params.isPreRelease = found.isPreRelease ?? isNewer(String(params.appVersion), String(params.serverAppVersion));
  if (PlatFormUtils.isIOSPlatform()) {
    params.deviceRegion = found.deviceRegion ?? '';
    params.useOverseasCdn = found.useOverseasCdn ?? false;
  }
  Object.assign(globalThis, { gameParams: params });
  return params;
}

function isNewer(own: string, online: string): boolean {
  console.log('当前app版本 :  ', own, ' , 远程app版本 : ', online);
  return compareVersions(own, online) > 0;
}
