import { guard } from '../engine/guard';
import { framework } from '../framework/Framework';
import { Logger } from '../framework/log/Logger';
import { Misc15 } from '../game/net/protocol/Misc15';

/** An advertisement that the platform never answers mustn't block those after it. */
const PATIENCE_MS = 30_000;

/** One of them is called, once. One that was closed says whether the reward is earned; others weren't seen at all. */
export interface AdCallbacks {
  readonly onSuccess: (isEarned?: boolean) => void;
  readonly onFail: ((isEarned?: boolean) => void) | null;
}

/** Follows one rewarded advertisement from the request to its end. The server hears of both. */
export class PlayAD {
  private current: (AdCallbacks & { readonly adId: number }) | null = null;
  private isEarned = false;
  private isWaiting = false;

  /** From the request until it is on the screen. */
  get isWaitingShow(): boolean {
    return this.isWaiting;
  }

  show(adId: number, callbacks: AdCallbacks): void {
    Logger.logBusiness('调用广告播放');
    this.current = { ...callbacks, adId };
    this.isEarned = false;
    this.isWaiting = true;
    framework.timer.once(PATIENCE_MS, this, this.SDKLoadADFail);
    Misc15.sendStartShowAd(adId);
  }

  SDKLoadADSuccess(): void {
    Logger.logBusiness('广告加载成功');
  }
  SDKLoadADFail(): void {
    Logger.logBusiness('广告加载失败');
    this.end((current) => current.onFail?.());
  }
  SDKShowADSuccess(): void {
    Logger.logBusiness('广告播放成功');
    this.stopWaiting();
  }
  SDKShowADFail(): void {
    Logger.logBusiness('广告播放失败');
    this.end((current) => current.onFail?.());
  }
  SDKADRewardCanGet(): void {
    Logger.logBusiness('广告播放奖励发放');
    this.isEarned = true;
  }
  SDKADClosed(): void {
    Logger.logBusiness('广告关闭');
    const { isEarned } = this;
    this.end((current) => (isEarned ? current.onSuccess(true) : current.onFail?.(false)));
  }

  private stopWaiting(): void {
    this.isWaiting = false;
    framework.timer.clear(this, this.SDKLoadADFail);
  }

  /** What the platform reports of an advertisement that is over changes nothing any more. */
  private end(tell: (current: AdCallbacks) => void): void {
    const { current } = this;
    this.drop();
    if (!current) return;
    guard.run('广告回调', () => tell(current));
    Misc15.sendShowAdEnd(current.adId);
  }
  /** Nobody waits for it any more. */
  drop(): void {
    this.stopWaiting();
    this.current = null;
  }
}
