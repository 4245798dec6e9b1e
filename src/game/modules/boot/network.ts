import { PlatFormUtils } from '../../../platform/PlatFormUtils';

const CHECK_MS = 1000;

/** Waits until there is a network. All who wait share one watch. */
class Network {
  private waiting: Promise<void> | null = null;
  private stop: (() => void) | null = null;

  wait(): Promise<void> {
    if (this.isThere()) return Promise.resolve();
    this.waiting ??= new Promise((resolve) => {
      const check = (): void => {
        if (!this.isThere()) return;
        this.end();
        resolve();
      };
      const timer = setInterval(check, CHECK_MS);
      globalThis.addEventListener?.('online', check);
      this.stop = () => {
        clearInterval(timer);
        globalThis.removeEventListener?.('online', check);
      };
    });
    return this.waiting;
  }

  /** Whoever still waits is never answered: the screen that asked is gone. */
  end(): void {
    this.stop?.();
    this.stop = this.waiting = null;
  }

  private isThere(): boolean {
    return PlatFormUtils.getNetWorkType() !== 'none';
  }
}

export const network = new Network();
