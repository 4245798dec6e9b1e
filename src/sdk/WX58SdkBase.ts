import { SdkBase } from './SdkBase';
import { verifyLogin } from './verifyLogin';

interface LoginHost {
  login?(request: { success: (reply: { readonly code?: string }) => void; fail: () => void }): void;
}

/** The mini-game. It has no advertisements, and nobody logs out of it; the privacy question is that of `SdkBase`. */
export class WX58SdkBase extends SdkBase {
  override readonly SdkName = 'WX58SdkBase';

  override initSDK(): void {}
  /** The host gives a code for one use, for which the back end learns the account. */
  override sdkLogin(): void {
    const { wx } = globalThis as { wx?: LoginHost };
    wx?.login?.({
      success: ({ code = '' }) => verifyLogin('', JSON.stringify({ code }), this.tellFailure),
      fail: this.tellFailure,
    });
  }
  override logout(): void {}
  override hasAd(): boolean {
    return false;
  }
}
