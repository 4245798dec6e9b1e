import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { LoadUtils } from '../../../../framework/assets/LoadUtils';
import { storage } from '../../../../manager/settings/storage';
import { PlatFormUtils } from '../../../../platform/PlatFormUtils';
import { getCacheRootPath, ownPaths } from '../../boot/installed';

const RESTART_MS = 100;

export const isPhone = (): boolean => PlatFormUtils.isAndroidPlatform() || PlatFormUtils.isIOSPlatform();

/** Where the game's files come from. Phones have the screens in their package. */
export function registerBundles(): void {
  const { remoteUrl, resourceBundle, mainResBundle } = AppConfig;
  LoadUtils.remoteUrl = remoteUrl;
  LoadUtils.remoteBundle = resourceBundle;
  LoadUtils.registerBundle({ bundleName: resourceBundle, remoteUrl, nativeRemote: true });
  LoadUtils.registerBundle({ bundleName: mainResBundle, remoteUrl, nativeRemote: !isPhone() });
}

/** Which version of the remote files this start takes. Never rejects: without an answer the phone keeps what it has. */
export async function findBundleVersion(): Promise<void> {
  const url = AppConfig.getBundleVersionsUrl();
  console.log('[Loading] native 端，等待远程 bundle 版本确认:', url);
  const version = await LoadUtils.initRemoteBundleVersion(url);
  if (version) {
    AppConfig.resourceMd5 = version;
    console.log('[Loading] 远程 bundle 版本已确认:', version);
    return;
  }
  const { resourceMd5 } = AppConfig;
  console.warn('[Loading] 远程 bundle 版本拉取失败，降级使用已有版本:', resourceMd5 || '（无）');
  if (resourceMd5) LoadUtils.setFallbackBundleVersion(resourceMd5);
}

/** Forgets everything on this device. Phones also drop their updates, and start anew with what came with the app. */
export function clearLocalData(): void {
  const { nativeBridge } = globalThis;
  if (!nativeBridge) return storage.clear();
  const { files } = nativeBridge;
  const paths = ownPaths();
  for (const folder of [getCacheRootPath(), `${getCacheRootPath()}_temp`])
    if (files.removeFolder(folder)) console.log('[clearLocalData] 已删除热更目录:', folder);
  files.searchPaths = paths.length ? paths : [files.writablePath];
  console.log('[clearLocalData] 已还原搜索路径:', JSON.stringify(files.searchPaths));
  storage.clear();
  console.log('[clearLocalData] 即将重启游戏...');
  App.SoundManager.stopAllMusicAndSound();
  setTimeout(() => nativeBridge.restart(), RESTART_MS);
}
