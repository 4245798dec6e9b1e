import { gameProto } from '#proto';
import { App } from '../App';
import { AppConfig } from '../AppConfig';
import { CFG_ADSConfig } from '../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../config/newCfg/core/CFG_PropId_Const';
import { escape } from '../engine/parts/markup';
import { Logger } from '../framework/log/Logger';
import { Singleton } from '../framework/Singleton';
import { ActorDataStrategyFactory } from '../game/data/ActorDataStrategyFactory';
import { PrivilegeMgr } from '../game/data/PrivilegeMgr';
import type { ActorProperties } from '../manager/Player';
import { GoogleSDK } from './GoogleSDK';
import { miniGame } from './miniGame';
import { readReport } from './native';
import type { AdCallbacks } from './PlayAD';
import { PublicationSDK } from './PublicationSDK';
import type { ReportData, ReportType, Sdk, SdkDoor, TimingStep } from './Sdk';
import { SdkBase } from './SdkBase';
import { TimingType } from './TimingType';
import { WX58SdkBase } from './WX58SdkBase';

const { ADSLimitType, ActorDataType, PrivilegeType } = gameProto.enum_def;

/** Adapters by the `sdkName` with which the game was launched. */
const ADAPTERS: Readonly<Record<string, new () => Sdk>> = { SdkBase, PublicationSDK, GoogleSDK, WX58SdkBase };

/** The one door from the game to the channel it runs on, and the rules by which advertisements are played or skipped. */
export class SdkManger extends Singleton implements SdkDoor {
  channelIdentity = '';
  private adapter: Sdk | null = null;

  /** Phones whose browser engine is too slow for everything. */
  static isdBadPerformance(): boolean {
    const system = miniGame()?.getSystemInfoSync?.();
    if (system) console.log(system);
    return system?.platform === 'ios';
  }
  /** No build has files of its own that the game could write. */
  static isSupportFileSystem(): boolean {
    return false;
  }

  /** Launches that name no known channel are those of pages and tests. */
  getSdkCls(): new () => Sdk {
    const { sdkName = '' } = (globalThis as { gameParams?: { readonly sdkName?: string } }).gameParams ?? {};
    return Object.hasOwn(ADAPTERS, sdkName) ? ADAPTERS[sdkName]! : SdkBase;
  }

  init(done?: () => void, target?: unknown): void {
    this.adapter?.dropAd();
    this.adapter = new (this.getSdkCls())();
    this.trackEvent(TimingType.SDK_INIT_BEGIN);
    this.adapter.initSDK(() => {
      done?.call(target);
      this.trackEvent(TimingType.SDK_INIT_SUCCESS);
    });
  }

  getSdkBase(): Sdk | null {
    return this.adapter;
  }

  SDKLogin(): void {
    this.adapter?.hideSplash();
    this.adapter?.sdkLogin();
    this.adapter?.requirePrivacyAuthorize();
    this.trackEvent(TimingType.SDK_LOGIN_BEGIN);
  }
  initGameSdkAndLogin(): void {
    if (this.adapter) this.SDKLogin();
    else this.init(this.SDKLogin, this);
  }
  hideSplash(): void {
    this.adapter?.hideSplash();
  }
  Logout(): void {
    this.adapter?.logout();
  }

  // Statistics

  trackEvent({ id, name }: TimingStep): void {
    this.adapter?.trackEvent({ stepId: id, stepName: name });
  }
  trackCustomEvent({ id, name }: TimingStep, extra = ''): void {
    this.adapter?.trackCustomEvent({ eventId: id, eventName: name, extra });
  }
  trackGuide(guideId: number, name: string): void {
    this.adapter?.trackGuide({ stepId: guideId, stepName: name });
  }
  report(type: ReportType, data = describeRole()): void {
    this.adapter?.report(type, data);
  }

  // What the channel knows

  getTrackingInfo(): string {
    return this.adapter?.getTrackingInfo() ?? '';
  }
  getDeviceInfo(): string {
    return this.adapter?.getDeviceInfo() ?? '';
  }
  getChannelInfo(): string {
    // Phones may answer nothing, or something else than a record. All logins read this.
    return JSON.stringify(readReport(this.adapter?.getChannelInfo() ?? ''));
  }
  hasHelpCenter(): boolean {
    return this.adapter?.hasHelpCenter() ?? false;
  }
  openHelpCenter(): void {
    this.adapter?.openHelpCenter();
  }

  // Advertisements

  hasAd(showTip: boolean): boolean {
    return this.adapter?.hasAd(showTip) ?? false;
  }
  preLoadAd(): void {
    this.adapter?.preLoadAd();
  }
  isAdCd(adId: number): boolean {
    const row = CFG_ADSConfig.getOrNull(adId);
    const used = App.acModel && usesOf(adId);
    if (!row || !used) return false;
    return row.cd > 0 && App.TimeManager.serverTimeMs - used.lv * 1000 < row.cd * 1000;
  }
  /** None before the first one that the server has counted. */
  getAdLeftCount(adId: number): number {
    const row = CFG_ADSConfig.getOrNull(adId);
    const used = App.acModel && usesOf(adId);
    return row && used && row.limit_type !== ADSLimitType.ADST_None ? row.limit_times - used.val : 0;
  }

  /** Plays it unless it is used up, or grants the reward at once if a privilege skips it. */
  showAd(
    adId: number,
    onSuccess: AdCallbacks['onSuccess'] | null,
    target: unknown,
    onFail: AdCallbacks['onFail'] = null,
    showTip = false,
  ): void {
    if (!onSuccess || !target) return console.error('一定要设置回调');
    const callbacks: AdCallbacks = { onSuccess: onSuccess.bind(target), onFail: onFail?.bind(target) ?? null };
    const hero = App.acModel;
    if (!hero) return callbacks.onSuccess();
    const refused = this.refuses(adId);
    if (refused) {
      Logger.log(refused.line);
      if (showTip) App.showTip(escape(refused.tip));
      return callbacks.onFail?.();
    }
    const skip = skipsAd(hero);
    Logger.log(skip || '需要看广告---');
    if (skip) return callbacks.onSuccess();
    this.adapter?.showAd(adId, CFG_ADSConfig.getOrNull(adId)?.name ?? '', callbacks);
  }

  /** Limits count as soon as the server has counted a use. */
  private refuses(adId: number): { readonly tip: string; readonly line: string } | null {
    const row = CFG_ADSConfig.getOrNull(adId);
    if (!row || !usesOf(adId)) return null;
    if (row.limit_type === ADSLimitType.ADST_Day && this.getAdLeftCount(adId) <= 0)
      return { tip: '广告次数不足', line: '广告次数达到限制' };
    return this.isAdCd(adId) ? { tip: '广告冷却中', line: '广告冷却中---' } : null;
  }
}

/** Why a privilege spares the player the advertisement; empty if none does. */
function skipsAd(hero: ActorProperties): string {
  const privileges = PrivilegeMgr.instance;
  if (privileges.getPrivilegeParamsByType(PrivilegeType.PT_ForeverFreeAds)) return '终身跳过广告---';
  const left =
    Number(privileges.getPrivilegeParamsByType(PrivilegeType.PT_DayFreeAds)) -
    hero.getPropValueAsNumber(Prop.DayPrivilegeADSTimes);
  return left > 0 ? `跳过广告---${left}` : '';
}

/** `lv`: when the last one was, in seconds; `val`: how many there were. */
const usesOf = (adId: number) => ActorDataStrategyFactory.getDataByIdAndIdx(ActorDataType.ADT_ADSData, adId, 0);

function describeRole(): ReportData {
  const { userInfo } = App.UserController;
  const hero = App.acModel;
  return {
    roleId: String(userInfo.id),
    roleName: userInfo.name,
    roleLevel: hero?.lv ?? userInfo.level,
    serverId: AppConfig.serverID,
    serverName: AppConfig.serverName,
    createRoleTime: userInfo.createRoleTime,
    experience: hero?.getPropValueAsNumber(Prop.ACTOR_Exp) ?? 0,
    money: hero?.getPropValueAsNumber(Prop.Doamin) ?? 0,
  };
}
