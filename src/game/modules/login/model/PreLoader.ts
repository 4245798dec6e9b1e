import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { LoginEvent } from '../../../../config/LoginEvent';
import { ViewId } from '../../../../config/ViewConst';
import { host } from '../../../../engine/assets/source';
import { LoadUtils } from '../../../../framework/assets/LoadUtils';
import { Logger } from '../../../../framework/log/Logger';
import { openScene } from '../../../../manager/views/openScene';
import { Loader } from './Loader';

/** What all windows share. It comes when the world stands. */
const WINDOWS = 'ui/common';

/** Fetches the game while the player still reads the login screen. What fails is fetched again when it is needed. */
export class PreLoader {
  static readonly instance = new PreLoader();

  /** The highest share that was told of. */
  private percent = 0;
  private run: Promise<void> | null = null;
  private hasWindows = false;

  getPercent(): number {
    return this.percent;
  }

  /** Once for all logins: the files stay. */
  start(): Promise<void> {
    this.run ??= this.load();
    return this.run;
  }

  private load(): Promise<void> {
    Logger.tm_log('preload begins', Date.now());
    const res = [
      { url: 'config/config', type: 'bytes' },
      { url: 'config/map', type: 'bytes' },
      { url: 'game', type: 'scene' },
    ] as const;
    // Nobody waits for it here: it is needed when the tables have been read.
    LoadUtils.loadPrefab(ViewId.MAINUI, () => {}, null, AppConfig.mainResBundle);
    return new Loader().load(
      [{ bundleName: AppConfig.mainResBundle, res }],
      (share) => this.tell(share),
      () => {
        Logger.tm_log('preload ends', Date.now());
        App.EventManager.emitEvent(LoginEvent.PRE_LOAD_COMPLETE);
      },
    );
  }

  private tell(share: number): void {
    if (share <= this.percent) return;
    this.percent = share;
    App.EventManager.emitEvent(LoginEvent.PRE_LOADING_PROGRESS, share);
  }

  /** Resolves when the game's scene runs. */
  async enter(): Promise<void> {
    await openScene('game', AppConfig.mainResBundle);
    Logger.tm_log('game scene launched', Date.now());
    if (this.hasWindows) return;
    this.hasWindows = true;
    const { mainResBundle } = AppConfig;
    host.whenIdle(() => {
      LoadUtils.preloadDir(WINDOWS, undefined, null, mainResBundle);
      LoadUtils.preload(ViewId.BAG_VIEW, 'prefab', undefined, null, mainResBundle); // it is opened before all others
    });
  }
}
