import type { AdCallbacks } from './PlayAD';

/** A step of the start-up or a custom event that the channel's statistics receive. */
export interface TimingStep {
  readonly id: number;
  readonly name: string;
}

/** What the phone's side reports, each time with a JSON text. */
export interface NativeCallbacks {
  platformLaunchEnd?(payload: string): void;
  platformLoginEnd?(payload: string): void;
  chargeEnd?(payload: string): void;
  platformPlayAdCallBack?(payload: string): void;
  platformShareCallBack?(payload: string): void;
  platformGetDeviceInfoAsync?(payload: string): void;
  platformGetClientIPInfo?(payload: string): void;
  platformRegisterScreenShot?(payload: string): void;
  platformScreenShots?(payload: string): void;
}

export enum ReportType {
  None,
  SelectServer,
  CreateRole,
  EnterGame,
  UpgradeLv,
  ExitGame,
}

/** What the channel learns about a player's hero. */
export interface ReportData {
  readonly roleId: string;
  readonly roleName: string;
  readonly roleLevel: number;
  readonly serverId: number;
  readonly serverName: string;
  /** Milliseconds; 0 unless the hero was made in this run. */
  readonly createRoleTime: number;
  readonly experience: number;
  readonly money: number;
}

/** The adapter of the channel that this build runs on. */
export interface Sdk extends NativeCallbacks {
  readonly SdkName: string;
  initSDK(onDone: () => void): void;
  hideSplash(): void;
  sdkLogin(): void;
  requirePrivacyAuthorize(): void;
  /** `goods` is a row of the recharge table. */
  sdkPay(goods: object): void;
  restartGame(): void;
  logout(): void;
  hasAd(showTip: boolean): boolean;
  preLoadAd(): void;
  showAd(adId: number, adName: string, callbacks: AdCallbacks): void;
  report(type: ReportType, data: ReportData): void;
  trackEvent(step: { readonly stepId: number; readonly stepName: string }): void;
  trackCustomEvent(event: { readonly eventId: number; readonly eventName: string; readonly extra: string }): void;
  trackGuide(step: { readonly stepId: number; readonly stepName: string }): void;
  getTrackingInfo(): string;
  getDeviceInfo(): string;
  getChannelInfo(): string;
  hasHelpCenter(): boolean;
  openHelpCenter(): void;
  isDeviceEmulate(): boolean;
}

/** The door from the game to the channel's adapter. */
export interface SdkDoor {
  /** Makes the adapter at once; `done` follows when it has started. */
  init(done?: () => void, target?: unknown): void;
  SDKLogin(): void;
  hideSplash(): void;
  /** Nothing before `init`. */
  getSdkBase(): Sdk | null;
  /** JSON text with `channelId`. */
  getChannelInfo(): string;
  /** JSON texts about the device and where the player came from; empty if the channel has none. */
  getTrackingInfo(): string;
  getDeviceInfo(): string;
  trackEvent(step: TimingStep): void;
  trackCustomEvent(event: TimingStep, extra?: string): void;
  trackGuide(guideId: number, name: string): void;
  report(type: ReportType, data?: ReportData): void;
  Logout(): void;
  hasHelpCenter(): boolean;
  openHelpCenter(): void;
  isSupportFileSystem(): boolean;

  /** Whether the channel plays advertisements. It tells the player if not. */
  hasAd(showTip: boolean): boolean;
  preLoadAd(): void;
  /** The last one was too short ago. */
  isAdCd(adId: number): boolean;
  getAdLeftCount(adId: number): number;
  showAd(
    adId: number,
    onSuccess: (() => void) | null,
    target: unknown,
    onFail?: (() => void) | null,
    showTip?: boolean,
  ): void;
}
