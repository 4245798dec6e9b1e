/*
 * Compares the installed content of a phone build with the remote one, downloads what is newer and
 * restarts the game with the new files, or else goes on to the login. First an update older than
 * the app itself is thrown away, which also ends in a restart. PackageUpdater does the checking
 * and downloading, while this component reports each step through the label, SDK events and
 * UpdateEvents. Search paths and version are stored before a restart, as nothing of this run is
 * left after it.
 */
import { App } from '../../../App';
import type { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { Store } from '../../../manager/settings/Store';
import { openScene } from '../../../manager/views/openScene';
import { compareVersions } from '../../../platform/compareVersions';
import { isInside, type Manifest } from '../../../platform/hotUpdate/Manifest';
import { MissingFile, PackageUpdater, type Progress } from '../../../platform/hotUpdate/PackageUpdater';
import { addressFor } from '../../../platform/hotUpdate/region';
import { TimingType } from '../../../sdk/TimingType';
import type { AccountBox } from './AccountBox';
import type { GameParams } from './GameParams';
import { findManifest, GameLocalKey, getCacheRootPath, getCurrentVersion, ownPaths } from './installed';
import { UpdateEvents } from './UpdateEvents';

const launch = globalThis as { gameParams?: GameParams };
const log = (...values: unknown[]): void => console.log('V5UpdateComp', ...values);

/** Phone builds bring their content up to date here, before the login. */
export class HotUpdateComp extends Component {
  progressNode!: Node;
  accountBox!: AccountBox;
  descLabel!: Label;
  versionLabel!: Label;

  protected override onLoad(): void {
    this.accountBox.node.active = false;
    this.accountBox.onEnter = (account) => {
      // Has to be set before the login scene is opened, since this component passes the name on in
      // no other way.
      if (launch.gameParams) launch.gameParams.openId = account;
      void this.openLogin();
    };
  }
  /** The channel has been started meanwhile: it hears of each step. */
  protected override start(): void {
    log('远程版本缓存路径:', getCacheRootPath());
    void this.begin();
  }

  private async begin(): Promise<void> {
    // The game is already restarting here, so nothing more may be started.
    if (dropOldUpdate()) return;
    this.versionLabel.string = `当前版本号:${getCurrentVersion()}`;
    // The cache folder is asked before the app's own paths, so that a downloaded manifest is
    // preferred to the one the app came with.
    const local = findManifest([getCacheRootPath(), ...ownPaths()]);
    if (!local) return this.tell('加载本地manifest文件失败');
    try {
      await this.bringUp(local, true);
    } catch (error) {
      console.error('更新失败', error);
      App.SdkManger.trackEvent(TimingType.HOTUPDATE_DOWN_FAIL);
      this.tell('更新失败');
    }
  }

  private tell(text: string): void {
    if (this.isValid) this.descLabel.string = text;
  }

  /**
   * begin() allows one retry and the retry itself allows none, so a list that keeps naming missing
   * files ends in begin's error message after the second attempt.
   */
  private async bringUp(local: Manifest, mayRetry: boolean): Promise<void> {
    const { files } = globalThis.nativeBridge!;
    const { SdkManger, EventManager } = App;
    // Handed to the updater in place of plain compareVersions, so that the version check is
    // tracked and logged when the updater makes it.
    const compare = (installed: string, remote: string): number => {
      SdkManger.trackEvent(TimingType.LOCAL_VERSION_CHECK);
      log('当前版本 : ', installed, ' , 远程版本 : ', remote);
      return compareVersions(installed, remote);
    };
    const places = launch.gameParams ?? {};
    const place = (address: string): string => addressFor(address, places);
    const updater = new PackageUpdater(files, getCacheRootPath(), local, compare, place);
    const result = await updater.check();
    // The scene may have gone while the check was waiting for an answer.
    if (!this.isValid) return;
    if (result !== 'newer') {
      // Every result but 'newer' leads on to the login. The flag tells listeners whether the
      // content is really up to date or the check ended in some other way.
      EventManager.emitEvent(UpdateEvents.V5_Update_Download_Finished, result === 'current');
      if (result === 'current') SdkManger.trackEvent(TimingType.HOTUPDATE_DOWN_SUCCESS);
      return this.goOn();
    }
    SdkManger.trackEvent(TimingType.HOTUPDATE_DOWN);
    this.descLabel.string = '努力更新中...';
    this.progressNode.active = true;
    publish({ downloadedBytes: 0, totalBytes: 1, downloadedFiles: 0, totalFiles: 1 });
    try {
      this.restart(await updater.update((progress) => this.isValid && publish(progress)));
    } catch (error) {
      // Only a missing file is worth a second try. Other errors, and a second missing file, go up
      // to begin().
      if (!(error instanceof MissingFile) || !mayRetry) throw error;
      console.warn('An update lists a file that is gone: its list is fetched anew.', error.message);
      this.descLabel.string = '更新资源缺失，正在重新拉取更新列表...';
      // What was downloaded so far belongs to the outdated list, so it is cleared before the check
      // starts over.
      files.removeFolder(updater.temporary);
      await this.bringUp(local, false);
    }
  }

  /** The new files come before those of the app from now on. */
  private restart({ version, searchPaths }: Manifest): void {
    this.descLabel.string = '更新完成。';
    publish({ downloadedBytes: 1, totalBytes: 1, downloadedFiles: 1, totalFiles: 1 }, true);
    const root = getCacheRootPath();
    const folders = searchPaths.filter(isInside).map((folder) => `${root}/${folder}`);
    // The Set keeps the first of equal paths. With [root, app] in use and a folder "a" in the
    // manifest, the result is [root, root/a, app]: root stays in front and repeated updates don't
    // lengthen the list with duplicates.
    startWith(version, [...new Set([root, ...folders, ...globalThis.nativeBridge!.files.searchPaths])]);
  }

  /** To the login. Test accounts name themselves first. */
  private goOn(): void {
    log('当前系统标识:', globalThis.nativeBridge!.system.toUpperCase());
    this.progressNode.active = false;
    // Any other channel, or none at all, skips the account box.
    if (App.SdkManger.getSdkBase()?.SdkName !== 'SdkBase') return void this.openLogin();
    this.descLabel.string = '';
    this.accountBox.node.active = true;
  }

  private async openLogin(): Promise<void> {
    this.accountBox.node.active = false;
    try {
      await openScene('LoadingScene', 'Game');
    } catch (error) {
      console.error('加载loading包异常!', error);
    }
  }
}

function publish(progress: Progress, needRestart = false): void {
  const { downloadedBytes, totalBytes, downloadedFiles, totalFiles } = progress;
  // A total of 0 counts as finished, which avoids a division by zero. 50 of 200 bytes give 0.25,
  // and 210 of 200 are held at 1.
  const percent = totalBytes ? Math.min(1, downloadedBytes / totalBytes) : 1;
  const info = { ...progress, percent, percentByFile: totalFiles ? downloadedFiles / totalFiles : 1, needRestart };
  App.EventManager.emitEvent(UpdateEvents.V5_Update_Download_Progress, { percent, info });
}

/**
 * The stores may have brought an app that is newer than the latest update, whose files would go on hiding the app's own.
 * True if the game starts anew without them.
 */
function dropOldUpdate(): boolean {
  // Both manifests must be found for a verdict. An app of 1.3.0 drops an update of 1.2.0, while
  // equal versions keep it.
  const update = findManifest([getCacheRootPath()]);
  const own = findManifest(ownPaths());
  const isOld = !!update && !!own && compareVersions(own.version, update.version) > 0;
  // If the folder can't be removed the run goes on as usual, because a restart would meet the same
  // old update again.
  if (!isOld || !globalThis.nativeBridge!.files.removeFolder(getCacheRootPath())) return false;
  startWith('', ownPaths());
  return true;
}

/**
 * The restart comes last: the stored values, the search paths and the silenced sound all have to
 * be in place before it.
 */
function startWith(version: string, paths: readonly string[]): void {
  Store.setItem(GameLocalKey.CurrentV5Versions, version);
  Store.setItem(GameLocalKey.HotUpdateSearchPaths, paths);
  globalThis.nativeBridge!.files.searchPaths = paths;
  App.SoundManager.stopAllMusicAndSound();
  globalThis.nativeBridge!.restart();
}
