import { App } from '../App';
import { AppConfig } from '../AppConfig';
import { LoginEvent } from '../config/LoginEvent';
import { ViewId } from '../config/ViewConst';
import { framework } from '../framework/Framework';
import { Default0 } from '../game/net/protocol/Default0';
import { PlatFormUtils } from '../platform/PlatFormUtils';
import { type AdCallbacks, PlayAD } from './PlayAD';
import { NO_DEVICE, NO_TRACKING } from './records';
import type { ReportData, ReportType, Sdk } from './Sdk';

const TEST_AD_MS = 10_000;

interface PrivacyHost {
  requirePrivacyAuthorize?(request: { success: () => void; fail: () => void }): void;
}

/** The adapter of pages and of test accounts. Those of the channels derive from it and replace what their platform has. */
export class SdkBase implements Sdk {
  readonly SdkName: string = 'SdkBase';
  protected readonly playAD = new PlayAD();

  initSDK(_onDone: () => void): void {
    console.log('initSDK-------base');
  }
  hideSplash(): void {}

  // Account

  sdkLogin(): void {
    App.EventManager.emitEvent(LoginEvent.REQUEST_SERVER_LIST);
  }
  /** Its button tries once more: without an account there is no way on. */
  protected readonly tellFailure = (): void => {
    const again = { content: '登录失败', title: '', fun: () => this.sdkLogin(), obj: this };
    App.ViewManager.show(ViewId.MsgBoxEx, again, false, App.LayerManager.getTipsLayer());
  };
  requirePrivacyAuthorize(): void {
    if (!PlatFormUtils.isWxPlatform()) return;
    const tell = (agreed: boolean) => () => App.EventManager.emitEvent(LoginEvent.CHECK_WX_PRIVACY, agreed);
    const { wx } = globalThis as unknown as { wx: PrivacyHost };
    wx.requirePrivacyAuthorize?.({ success: tell(true), fail: tell(false) });
  }
  logout(): void {
    Default0.sendActorLogout();
    App.gameScene?.reLogin();
  }
  restartGame(): void {
    if (globalThis.nativeBridge) globalThis.nativeBridge.restart();
    else if (PlatFormUtils.isWebPlatform()) location.reload();
  }

  sdkPay(_goods: object): void {}

  // Advertisements

  hasAd(showTip: boolean): boolean {
    if (AppConfig.isTest) return true;
    if (showTip) App.showTip('当前环境没有广告');
    return false;
  }
  preLoadAd(): void {}
  showAd(adId: number, _adName: string, callbacks: AdCallbacks): void {
    if (!this.startAd(adId, callbacks) || !AppConfig.isTest) return;
    framework.timer.once(TEST_AD_MS, this, () => {
      this.playAD.SDKADRewardCanGet();
      this.playAD.SDKADClosed();
      console.log('测试模拟看广告完成');
    });
  }
  /** False if another one is on its way. */
  protected startAd(adId: number, callbacks: AdCallbacks): boolean {
    if (this.playAD.isWaitingShow) {
      App.showTip('加载广告中，请稍后再试');
      callbacks.onFail?.();
      return false;
    }
    this.playAD.show(adId, callbacks);
    return true;
  }

  // What the channel wants to know

  report(_type: ReportType, _data: ReportData): void {}
  trackEvent(_step: { readonly stepId: number; readonly stepName: string }): void {}
  trackCustomEvent(_event: { readonly eventId: number; readonly eventName: string; readonly extra: string }): void {}
  trackGuide(_step: { readonly stepId: number; readonly stepName: string }): void {}

  // What it knows

  getTrackingInfo(): string {
    return NO_TRACKING;
  }
  getDeviceInfo(): string {
    return NO_DEVICE;
  }
  getChannelInfo(): string {
    return JSON.stringify({ channelId: '1' });
  }
  isDeviceEmulate(): boolean {
    return PlatFormUtils.isEmulator();
  }

  hasHelpCenter(): boolean {
    return false;
  }
  openHelpCenter(): void {}
}
