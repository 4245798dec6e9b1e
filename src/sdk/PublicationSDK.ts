import { App } from '../App';
import { AppConfig } from '../AppConfig';
import { PlatFormUtils } from '../platform/PlatFormUtils';
import { NativeSdk } from './NativeSdk';
import { callNative, readReport } from './native';
import type { AdCallbacks } from './PlayAD';
import type { ReportData, ReportType } from './Sdk';
import { TimingType } from './TimingType';
import { verifyLogin } from './verifyLogin';

const AD_PLACE: string = import.meta.env?.VITE_AD_PLACE ?? '';

interface Goods {
  readonly id: number;
  readonly name: string;
  readonly rmb: number;
  readonly productId: string;
}

/** The phone builds of the publisher. */
export class PublicationSDK extends NativeSdk {
  override readonly SdkName = 'PublicationSDK';

  override initSDK(onDone: () => void): void {
    this.onInit = onDone;
    this.call('initSDK');
  }
  platformLaunchEnd(): void {
    this.onInit?.();
  }
  override hideSplash(): void {
    if (PlatFormUtils.isIOSPlatform()) this.call('hideSplash');
    else callNative('AppActivity', 'hideSplash');
  }
  override restartGame(): void {
    this.call('restartGame');
  }

  // Account and money

  override sdkLogin(): void {
    this.call('loginSDK');
  }
  override logout(): void {
    this.call('logoutSDK');
  }
  platformLoginEnd(payload: string): void {
    App.SdkManger.trackEvent(TimingType.SDK_LOGIN_SUCESS);
    const reply = readReport(payload);
    verifyLogin(String(reply.userId ?? ''), JSON.stringify(reply), this.tellFailure);
  }
  override sdkPay(goods: Goods): void {
    this.call('paySDK', {
      price: goods.rmb,
      currencyUnit: '0',
      productId: goods.productId,
      productName: goods.name,
      productDesc: goods.name,
      currencyCode: 'CNY',
      spId: AppConfig.spId,
      extension: JSON.stringify({ productId: goods.id }),
    });
  }

  // Statistics

  override report(eventType: ReportType, { createRoleTime, ...data }: ReportData): void {
    const { roleId, roleName, roleLevel, serverId, serverName } = data;
    const role = { roleId, roleName, roleLevel, serverId, createTime: createRoleTime, serverName };
    this.call('reportSDK', { ...role, realServer: serverId, eventType });
  }
  override trackEvent(step: { readonly stepId: number; readonly stepName: string }): void {
    this.call('trackEventSDK', step);
  }
  override trackGuide(step: { readonly stepId: number; readonly stepName: string }): void {
    this.call('trackGuideSDK', step);
  }
  override trackCustomEvent({ eventId, extra }: { readonly eventId: number; readonly extra: string }): void {
    const event_id = String(eventId);
    this.call('trackCustomSDK', { type: '0', eventId: event_id, extra: { ...readReport(extra || '{}'), event_id } });
  }

  // What the phone knows

  override getTrackingInfo(): string {
    return this.ask('getTrackingInfo');
  }
  override getDeviceInfo(): string {
    return this.ask('getDeviceInfo');
  }
  override getChannelInfo(): string {
    return this.ask('getChannelInfo');
  }
  override isDeviceEmulate(): boolean {
    return PlatFormUtils.parseNativeBoolean(this.call('isDeviceEmulate'));
  }
  override hasHelpCenter(): boolean {
    return PlatFormUtils.parseNativeBoolean(this.call('hasHelpCenter'));
  }
  /** The help centre reads exactly this form, which isn't JSON. */
  override openHelpCenter(): void {
    const { id } = App.UserController.userInfo as unknown as { readonly id: number };
    this.call('openHelpCenter', `{srv:${AppConfig.raw_srv},aid:${id}}`);
  }

  // Advertisements

  override hasAd(): boolean {
    return PlatFormUtils.parseNativeBoolean(this.call('hasAd'));
  }
  override preLoadAd(): void {
    this.call('preLoadAd', { adPlacementId: AD_PLACE });
  }
  override showAd(adId: number, adName: string, callbacks: AdCallbacks): void {
    if (!this.startAd(adId, callbacks)) return;
    const adReward = 'null';
    const extras = String(Date.now());
    this.call('showAd', { adPlacementId: AD_PLACE, extras, adScene: adName, adReward, adSid: String(adId) });
  }
  platformPlayAdCallBack(payload: string): void {
    const { playAD } = this;
    const events = [
      playAD.SDKADRewardCanGet,
      playAD.SDKLoadADSuccess,
      playAD.SDKShowADSuccess,
      playAD.SDKADClosed,
      playAD.SDKLoadADFail,
      null,
      null,
    ];
    const code = Number(payload.replaceAll('"', ''));
    const event = code in events ? events[code] : playAD.SDKShowADFail;
    event?.call(playAD);
  }
}
