import { SdkBase } from './SdkBase';

/** The mini-game. Its host has neither a login of ours nor advertisements; the privacy question is that of `SdkBase`. */
export class WX58SdkBase extends SdkBase {
  override readonly SdkName = 'WX58SdkBase';

  override initSDK(): void {}
  override sdkLogin(): void {}
  override logout(): void {}
  override hasAd(): boolean {
    return false;
  }
}
