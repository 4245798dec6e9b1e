/*
 * Carries the game's requests to the publisher's code on the phone and brings its answers back.
 * Most methods only name a call and shape its data; login, advertisements and shares are answered
 * later by callbacks with a text payload. A login goes on to the server's check, advertisement
 * codes drive the steps of `playAD`, and the end of a share goes to the one waiter kept in
 * `sharing`.
 */
import { App } from '../App';
import { AppConfig } from '../AppConfig';
import { PlatFormUtils } from '../platform/PlatFormUtils';
import { NativeSdk } from './NativeSdk';
import { callNative, parseReport, readReport } from './native';
import type { AdCallbacks } from './PlayAD';
import type { ReportData, ReportType, ShareEnd, ShareRequest } from './Sdk';
import { TimingType } from './TimingType';

/**
 * Set when the game is built. The `?.` lets the module load where `import.meta.env` doesn't exist.
 */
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
  /** Who waits for the end of the present share. */
  private sharing: ShareEnd | null = null;

  override callPhone(method: string, value?: object | string): unknown {
    return this.call(method, value);
  }

  override initSDK(onDone: () => void): void {
    this.onInit = onDone;
    this.call('initSDK');
  }
  /**
   * Unlike login, this reads no payload: the call alone counts as a finished start.
   */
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
  override exitGame(): void {
    this.call('exitGame');
  }

  // Account and money

  override sdkLogin(): void {
    this.call('loginSDK');
  }
  override logout(): void {
    this.call('logoutSDK');
  }
  override gameLogout(): void {
    this.call('logoutSDK');
  }
  platformLoginEnd(payload: string): void {
    // Counted before the server has checked the account, so the step tells only of the login on
    // the phone.
    App.SdkManger.trackEvent(TimingType.SDK_LOGIN_SUCESS);
    this.requestServerVerify(payload);
  }
  override requestServerVerify(reply = ''): void {
    const account = readReport(reply);
    this.verify(account.userId, account, () => {}); // the publisher's own screens say what is wrong
  }
  override roleLogin(): void {
    console.log('PublicationSDK roleLogin');
    // With `super`, because this class's own `restartGame` would ask the phone instead.
    super.restartGame();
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
    // The phone gets `createRoleTime` under the name `createTime`; `serverId` goes out a second
    // time as `realServer`.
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
    // `event_id` comes after the spread, so it wins over a field of that name in `extra`.
    const event = { type: '0', eventId: event_id, extra: { ...readReport(extra), event_id } };
    console.log('exData', event);
    this.call('trackCustomSDK', event);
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
    // The answer may be a text or a number: 'TRUE', '1' and 2 count as true, 'yes' and 0 don't.
    return PlatFormUtils.parseNativeBoolean(this.call('isDeviceEmulate'));
  }
  override hasHelpCenter(): boolean {
    return PlatFormUtils.parseNativeBoolean(this.call('hasHelpCenter'));
  }
  /** The help centre reads exactly this form, which isn't JSON. */
  override openHelpCenter(): void {
    const { id, rawServer } = App.UserController.userInfo;
    // Server 12 and id 345 give `{srv:12,aid:345}`.
    this.call('openHelpCenter', `{srv:${rawServer},aid:${id}}`);
  }

  // Advertisements

  override hasAd(): boolean {
    return PlatFormUtils.parseNativeBoolean(this.call('hasAd'));
  }
  override preLoadAd(): void {
    this.call('preLoadAd', { adPlacementId: AD_PLACE });
  }
  override showAd(adId: number, adName: string, callbacks: AdCallbacks): void {
    // If the start is refused, the phone isn't asked at all.
    if (!this.startAd(adId, callbacks)) return;
    const adReward = 'null';
    const extras = String(Date.now());
    this.call('showAd', { adPlacementId: AD_PLACE, extras, adScene: adName, adReward, adSid: String(adId) });
  }
  platformPlayAdCallBack(payload: string): void {
    const { playAD } = this;
    // The code may arrive in quotes: '"3"' is read as 3. Text without a number gives NaN and ends
    // in the default, as a failed showing.
    switch (Number.parseInt(payload.replaceAll('"', ''), 10)) {
      case 0:
        // Only marks the reward as earned. It has to come before code 3, which ends the
        // advertisement: without it, closing calls `onFail(false)`.
        return playAD.SDKADRewardCanGet();
      case 1:
        return playAD.SDKLoadADSuccess();
      case 2:
        return playAD.SDKShowADSuccess();
      case 3:
        return playAD.SDKADClosed();
      case 4:
        return playAD.SDKLoadADFail();
      // Named so that they don't reach the default, which would end the advertisement as failed.
      case 5:
      case 6:
        return;
      default:
        return playAD.SDKShowADFail();
    }
  }

  // Sharing

  override share(request: ShareRequest | string): void {
    if (typeof request === 'string') {
      // A plain text brings no callbacks. The former waiter is dropped, or the end of this share
      // would be told to him.
      this.sharing = null;
      this.call('share', request);
      return;
    }
    const { successCb, failCb, target, ...content } = request;
    // Stored before the call, so that even an immediate answer finds its waiter. A new share
    // replaces one still open.
    this.sharing = { successCb, failCb, target };
    this.call('share', content);
  }
  platformShareCallBack(payload: string): void {
    const { sharing } = this;
    console.log('platformShareCallBack:', payload);
    // Cleared before the callback runs: a share started from within it keeps its own waiter, and a
    // repeated report finds none.
    this.sharing = null;
    const result = parseReport(payload);
    if (!result) console.warn('platformShareCallBack parse failed:');
    // `code` goes before `status`, and 0 or '0' means success. With neither, or an unreadable
    // payload, -1 makes it a failure.
    const isShared = Number(result?.code ?? result?.status ?? -1) === 0;
    (isShared ? sharing?.successCb : sharing?.failCb)?.call(sharing?.target, result);
  }
}
