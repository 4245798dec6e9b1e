import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { LoginEvent } from '../../../../config/LoginEvent';
import { LoadUtils } from '../../../../framework/assets/LoadUtils';
import { Logger } from '../../../../framework/log/Logger';
import { openScene } from '../../../../manager/openScene';

type Done = (error?: unknown) => void;
type Progress = (share: number) => void;

/** Fetches the game while the player still reads the login screen. What fails is fetched again when it is needed. */
class PreLoader {
  /** The highest share that was told of. */
  percent = 0;
  private run: Promise<void> | null = null;

  start(): Promise<void> {
    this.run ??= this.load();
    return this.run;
  }

  private async load(): Promise<void> {
    Logger.tm_log('preload begins');
    const bundle = AppConfig.mainResBundle;
    const steps: readonly ((done: Done, progress: Progress) => void)[] = [
      (done, progress) => LoadUtils.preload('config/config', 'bytes', done, progress, bundle),
      (done, progress) => LoadUtils.preload('config/map', 'bytes', done, progress, bundle),
      (done, progress) => LoadUtils.preloadScene('game', done, progress, bundle),
      (done, progress) => LoadUtils.preloadDir('ui/common', done, progress, bundle),
    ];
    for (const [index, step] of steps.entries())
      await new Promise<void>((resolve) =>
        step(
          (error) => {
            if (error) console.error('preload', error);
            this.tell((index + 1) / steps.length);
            resolve();
          },
          (share) => this.tell((index + share) / steps.length),
        ),
      );
    Logger.tm_log('preload ends');
    App.EventManager.emitEvent(LoginEvent.PRE_LOAD_COMPLETE);
  }

  private tell(share: number): void {
    if (share <= this.percent) return;
    this.percent = share;
    App.EventManager.emitEvent(LoginEvent.PRE_LOADING_PROGRESS, share);
  }

  async enter(): Promise<void> {
    await openScene('game', AppConfig.mainResBundle);
    Logger.tm_log('game scene launched');
  }
}

export const preLoader = new PreLoader();
