import { App } from '../../../App';
import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { openScene } from '../../../manager/openScene';
import { Store } from '../../../manager/Store';
import { compareVersions } from '../../../platform/compareVersions';
import { type Manifest, readManifest } from '../../../platform/hotUpdate/Manifest';
import { MissingFile, PackageUpdater, PROJECT, type Progress } from '../../../platform/hotUpdate/PackageUpdater';
import { addressFor, type PackagePlaces } from '../../../platform/hotUpdate/region';
import { TimingType } from '../../../sdk/TimingType';
import type { UIButton } from '../../component/UIButton';
import { getCacheRootPath } from './cacheRoot';

/** Under which the device remembers the installed version, and where the app looks for files when it starts. */
export const GameLocalKey = {
  CurrentV5Versions: 'CurrentV5Versions',
  HotUpdateSearchPaths: 'HotUpdateSearchPaths',
} as const;

/** Phone builds bring their content up to date here, before the login. */
export class HotUpdateComp extends Component {
  progressNode!: Node;
  bar!: ProgressBar;
  percent!: Label;
  descLabel!: Label;
  versionLabel!: Label;
  /** Shown when an update has failed. */
  againBtn!: UIButton;

  protected override onLoad(): void {
    App.SdkManger.init();
    App.SdkManger.hideSplash();
    this.againBtn.setOnClick(this.begin, this);
    void this.begin();
  }

  private async begin(): Promise<void> {
    this.progressNode.active = this.againBtn.node.active = false;
    this.descLabel.string = '检查更新中......';
    const local = this.findManifest();
    if (!local) return this.fail('加载本地manifest文件失败');
    this.versionLabel.string = `当前版本号:${Store.getItem(GameLocalKey.CurrentV5Versions) || local.version}`;
    try {
      await this.bringUp(local, true);
    } catch (error) {
      console.error('更新失败', error);
      App.SdkManger.trackEvent(TimingType.HOTUPDATE_DOWN_FAIL);
      this.fail('更新失败');
    }
  }

  private fail(text: string): void {
    this.descLabel.string = text;
    this.againBtn.node.active = true;
  }

  /** Of the latest update, else the one that came with the app. */
  private findManifest(): Manifest | null {
    const { files } = globalThis.nativeBridge!;
    const places = (globalThis as { gameParams?: PackagePlaces }).gameParams ?? {};
    for (const folder of [getCacheRootPath(), ...files.searchPaths]) {
      const manifest = readManifest(files.read(`${folder.replace(/\/$/, '')}/${PROJECT}`));
      if (!manifest) continue;
      const { packageUrl, remoteManifestUrl, remoteVersionUrl } = manifest;
      return {
        ...manifest,
        packageUrl: addressFor(packageUrl, places),
        remoteManifestUrl: addressFor(remoteManifestUrl, places),
        remoteVersionUrl: addressFor(remoteVersionUrl, places),
      };
    }
    return null;
  }

  private async bringUp(local: Manifest, mayRetry: boolean): Promise<void> {
    const { files } = globalThis.nativeBridge!;
    const { SdkManger } = App;
    const updater = new PackageUpdater(files, getCacheRootPath(), local, compareVersions);
    SdkManger.trackEvent(TimingType.LOCAL_VERSION_CHECK);
    const result = await updater.check();
    if (!this.isValid) return;
    if (result !== 'newer') {
      if (result === 'current') SdkManger.trackEvent(TimingType.HOTUPDATE_DOWN_SUCCESS);
      return this.goOn();
    }
    SdkManger.trackEvent(TimingType.HOTUPDATE_DOWN);
    this.descLabel.string = '努力更新中...';
    this.progressNode.active = true;
    try {
      this.restart(await updater.update((progress) => this.show(progress)));
    } catch (error) {
      if (!(error instanceof MissingFile) || !mayRetry) throw error;
      console.warn('An update lists a file that is gone: its list is fetched anew.', error.message);
      this.descLabel.string = '更新资源缺失，正在重新拉取更新列表...';
      files.removeFolder(updater.temporary);
      await this.bringUp(local, false);
    }
  }

  private show({ downloadedBytes, totalBytes }: Progress): void {
    if (!this.isValid) return;
    const share = totalBytes ? Math.min(1, downloadedBytes / totalBytes) : 1;
    this.bar.value = share;
    this.percent.string = `${Math.ceil(share * 100)}%`;
  }

  /** The new files come before those of the app from now on. */
  private restart({ version, searchPaths }: Manifest): void {
    const { files } = globalThis.nativeBridge!;
    this.descLabel.string = '更新完成。';
    Store.setItem(GameLocalKey.CurrentV5Versions, version);
    const paths = [...new Set([getCacheRootPath(), ...searchPaths, ...files.searchPaths])];
    Store.setItem(GameLocalKey.HotUpdateSearchPaths, paths);
    files.searchPaths = paths;
    App.SoundManager.stopBG();
    globalThis.nativeBridge!.restart();
  }

  private async goOn(): Promise<void> {
    Object.assign((globalThis as { gameParams?: object }).gameParams ?? {}, { isUpdated: true });
    // Test accounts name themselves first.
    if (App.SdkManger.getSdkBase()?.SdkName === 'SdkBase') await openScene('MainScene_web', 'main');
    else await openScene('LoadingScene', 'Game');
  }
}
