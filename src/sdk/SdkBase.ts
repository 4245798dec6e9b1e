import { App } from '../App';
import { AppConfig } from '../AppConfig';
import { GameEvent } from '../config/GameEvent';
import { LoginEvent } from '../config/LoginEvent';
import { ViewId } from '../config/ViewConst';
import { stage } from '../engine/node/Stage';
import { markup } from '../engine/parts/markup';
import { framework } from '../framework/Framework';
import { ask } from '../game/modules/msgBox/model/ask';
import { Default0 } from '../game/net/protocol/Default0';
import { PlatFormUtils } from '../platform/PlatFormUtils';
import { miniGame } from './miniGame';
import { type AdCallbacks, PlayAD } from './PlayAD';
import { PhoneSdk } from './phoneServices';
import { NO_DEVICE, NO_TRACKING } from './records';
import type { Account, ReportData, ReportType, Sdk, ShareRequest } from './Sdk';
import { verifyLogin } from './verifyLogin';

const TEST_AD_MS = 10_000;
const TRIAL_AD_MS = 3000;
/** Nobody plays advertisements here. Testers and whoever tries out the game get what they pay after a while. */
const paysAds = (): boolean => AppConfig.isTest || import.meta.env?.VITE_TRY_ADS === '1';

/** The adapter of pages and of test accounts. Those of the channels derive from it and replace what their platform has. */
export class SdkBase extends PhoneSdk implements Sdk {
  readonly SdkName: string = 'SdkBase';
  protected readonly playAD = new PlayAD();
  private account: Account | null = null;

  init(): void {}
  initSDK(_onDone: () => void): void {
    console.log('initSDK-------base');
  }
  hideSplash(): void {}
  restartGame(): void {
    if (globalThis.nativeBridge) globalThis.nativeBridge.restart();
    else if (PlatFormUtils.isWebPlatform()) location.reload();
    else miniGame()?.restartMiniProgram?.({});
  }
  exitGame(): void {
    stage.hasEnded = true;
  }
  triggerGC(): void {
    PlatFormUtils.collectGarbage();
  }
  isDeviceEmulate(): boolean {
    return PlatFormUtils.isEmulator();
  }

  // Account and money

  sdkLogin(): void {
    this.requestServerVerify();
  }
  /** Pages have logged in to the back end before. */
  requestServerVerify(_reply?: string): void {
    App.EventManager.emitEvent(LoginEvent.REQUEST_SERVER_LIST);
  }
  /** The channel says who the player is; the back end tells whether that is true. */
  protected verify(id: unknown, account: Account, fail = this.tellFailure): void {
    this.account = account;
    verifyLogin(String(id ?? ''), JSON.stringify(account), fail);
  }
  /** Its button tries once more: without an account there is no way on. */
  protected readonly tellFailure = (): void => {
    const again = { content: markup`登录失败`, title: '', fun: this.sdkLogin, obj: this, mustAnswer: true };
    App.ViewManager.show(ViewId.MsgBoxEx, again);
  };
  reqestServerListCallback(isThere: boolean): void {
    if (isThere) console.log('请求服务器列表成功');
  }
  roleLogin(): void {}
  switchAccount(): void {}
  gameLogout(): void {}
  logout(): void {
    Default0.sendActorLogout();
    App.gameScene?.reLogin();
  }
  getUserInfo(): Account | null {
    return this.account;
  }
  isSupportUserInfo(): number {
    return 0;
  }
  sdkPay(_goods: object): void {}

  // Consent and texts

  /** The host asks when it first needs the player's data. Only he can agree. */
  onNeedPrivacyAuthorization(): void {
    miniGame()?.onNeedPrivacyAuthorization?.(async (answer) => {
      answer({ event: 'exposureAuthorization' });
      const text = markup`请先阅读并同意隐私政策`;
      const agrees = await ask({ title: '隐私政策', yes: '同意', no: '拒绝', text });
      answer({ event: agrees ? 'agree' : 'disagree' }); // also if another box is open: the host waits for a word
    });
  }
  requirePrivacyAuthorize(): void {
    const tell = (agreed: boolean) => () => App.EventManager.emitEvent(LoginEvent.CHECK_WX_PRIVACY, agreed);
    miniGame()?.requirePrivacyAuthorize?.({ success: tell(true), fail: tell(false) });
  }
  openPrivacyContract(): void {
    miniGame()?.openPrivacyContract?.({});
  }
  msgSecCheck(_text: string, _scene: unknown, onResult?: (isFine: boolean) => void): void {
    onResult?.(true);
  }
  copyTextClipboard(text: string): void {
    const host = miniGame();
    const tell = ({ data }: { readonly data: string }): void => console.log('复制成功', data);
    host?.setClipboardData?.({ data: text, success: () => host.getClipboardData?.({ success: tell }) });
  }

  // Sharing and help

  isShowShareBtn(): boolean {
    return this.account?.shared_switch === 'wx';
  }
  sdkShare(): void {}
  share(_request: ShareRequest | string): void {}
  customerService(): void {
    App.showTip(App.getLan('language64'));
  }
  hasHelpCenter(): boolean {
    return false;
  }
  openHelpCenter(): void {}

  // Advertisements

  hasAd(showTip: boolean): boolean {
    if (paysAds()) return true;
    if (showTip) App.showTip('当前环境没有广告');
    return false;
  }
  preLoadAd(): void {}
  showAd(adId: number, _adName: string, callbacks: AdCallbacks): void {
    if (!this.startAd(adId, callbacks) || !paysAds()) return;
    const ms = AppConfig.isTest ? TEST_AD_MS : TRIAL_AD_MS;
    framework.timer.once(ms, this, this.endTestAd);
    if (AppConfig.isTest) return;
    App.showTip(markup`这里不放广告：${ms / 1000}秒后算作看完`);
    App.EventManager.emit(GameEvent.WAITING_SHOW); // a real one would cover the screen
  }
  private endTestAd(): void {
    App.EventManager.emit(GameEvent.WAITING_HIDE);
    this.playAD.SDKADRewardCanGet();
    this.playAD.SDKADClosed();
    console.log('测试模拟看广告完成');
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
  dropAd(): void {
    framework.timer.clear(this, this.endTestAd);
    App.EventManager.emit(GameEvent.WAITING_HIDE);
    this.playAD.drop();
  }

  // Statistics

  report(_type: ReportType, _data: ReportData): void {}
  trackEvent(_step: { readonly stepId: number; readonly stepName: string }): void {}
  trackCustomEvent(_event: { readonly eventId: number; readonly eventName: string; readonly extra: string }): void {}
  trackGuide(_step: { readonly stepId: number; readonly stepName: string }): void {}
  getTrackingInfo(): string {
    return NO_TRACKING;
  }
  getDeviceInfo(): string {
    return NO_DEVICE;
  }
  getChannelInfo(): string {
    return JSON.stringify({ channelId: '1' });
  }
}
