import { miniGame } from './miniGame';
import { SdkBase } from './SdkBase';

/** The mini-game. It has no advertisements, and nobody logs out of it. */
export class WX58SdkBase extends SdkBase {
  override readonly SdkName = 'WX58SdkBase';

  override initSDK(): void {}
  /** The host gives a code for one use, for which the back end learns the account. */
  override sdkLogin(): void {
    miniGame()?.login?.({
      success: ({ code = '' }) => this.verify('', { code }),
      fail: this.tellFailure,
    });
  }
  override logout(): void {}
  override triggerGC(): void {}
  override sdkShare(): void {
    miniGame()?.shareAppMessage?.({ title: '灯火旅人', query: '' });
  }
  override hasAd(): boolean {
    return false;
  }
}
