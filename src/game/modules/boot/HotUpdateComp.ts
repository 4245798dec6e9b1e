import { App } from '../../../App';
import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { openLogin } from '../../../manager/openScene';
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
    if (this.dropOldUpdate()) return;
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

  private read(folder: string): Manifest | null {
    return readManifest(globalThis.nativeBridge!.files.read(`${folder.replace(/\/$/, '')}/${PROJECT}`));
  }

  /** Folders that came with the app. */
  private get ownPaths(): readonly string[] {
    return globalThis.nativeBridge!.files.searchPaths.filter((folder) => !folder.startsWith(getCacheRootPath()));
  }

  /**
   * The stores may have brought an app that is newer than the latest update, whose files would go on hiding the app's own.
   * True if the game starts anew without them.
   */
  private dropOldUpdate(): boolean {
    const { files } = globalThis.nativeBridge!;
    const update = this.read(getCacheRootPath());
    const own = this.findOwn();
    const isOld = !!update && !!own && compareVersions(own.version, update.version) > 0;
    if (!isOld || !files.removeFolder(getCacheRootPath())) return false;
    this.startWith('', this.ownPaths);
    return true;
  }

  private findOwn(): Manifest | null {
    for (const folder of this.ownPaths) {
      const manifest = this.read(folder);
      if (manifest) return manifest;
    }
    return null;
  }

  /** Of the latest update, else the one that came with the app. */
  private findManifest(): Manifest | null {
    const manifest = this.read(getCacheRootPath()) ?? this.findOwn();
    if (!manifest) return null;
    const places = (globalThis as { gameParams?: PackagePlaces }).gameParams ?? {};
    const { packageUrl, remoteManifestUrl, remoteVersionUrl } = manifest;
    return {
      ...manifest,
      packageUrl: addressFor(packageUrl, places),
      remoteManifestUrl: addressFor(remoteManifestUrl, places),
      remoteVersionUrl: addressFor(remoteVersionUrl, places),
    };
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
    this.descLabel.string = '更新完成。';
    const { files } = globalThis.nativeBridge!;
    this.startWith(version, [...new Set([getCacheRootPath(), ...searchPaths, ...files.searchPaths])]);
  }

  private startWith(version: string, paths: readonly string[]): void {
    Store.setItem(GameLocalKey.CurrentV5Versions, version);
    Store.setItem(GameLocalKey.HotUpdateSearchPaths, paths);
    globalThis.nativeBridge!.files.searchPaths = paths;
    App.SoundManager.stopBG();
    globalThis.nativeBridge!.restart();
  }

  private async goOn(): Promise<void> {
    Object.assign((globalThis as { gameParams?: object }).gameParams ?? {}, { isUpdated: true });
    await openLogin();
  }
}
