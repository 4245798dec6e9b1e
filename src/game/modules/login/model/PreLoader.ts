import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { LoginEvent } from '../../../../config/LoginEvent';
import { Logger } from '../../../../framework/log/Logger';
import { openScene } from '../../../../manager/views/openScene';
import { Loader, LoadType } from './Loader';

/** Fetches the game while the player still reads the login screen. What fails is fetched again when it is needed. */
export class PreLoader {
  static readonly instance = new PreLoader();

  /** The highest share that was told of. */
  private percent = 0;
  private run: Promise<void> | null = null;

  getPercent(): number {
    return this.percent;
  }

  /** Once for all logins: the files stay. */
  start(): Promise<void> {
    this.run ??= this.load();
    return this.run;
  }

  private load(): Promise<void> {
    Logger.tm_log('preload begins');
    const res = [
      { url: 'config/config', type: 'bytes' },
      { url: 'config/map', type: 'bytes' },
      { url: 'game', type: 'scene' },
      { url: 'ui/common', dir: true, loadType: LoadType.onlyLoad },
    ] as const;
    return new Loader().load(
      [{ bundleName: AppConfig.mainResBundle, res }],
      (share) => this.tell(share),
      () => {
        Logger.tm_log('preload ends');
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
    Logger.tm_log('game scene launched');
  }
}
