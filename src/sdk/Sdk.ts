import type { AdCallbacks } from './PlayAD';
import type { PhoneServices } from './phoneServices';

/** A step of the start-up or a custom event that the channel's statistics receive. */
export interface TimingStep {
  readonly id: number;
  readonly name: string;
}
interface TrackedStep {
  readonly stepId: number;
  readonly stepName: string;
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

/** What the channel's login has answered. */
export type Account = Readonly<Record<string, unknown>>;

/** Who wants to know how a share ended. They get nothing if the phone's answer can't be read. */
export interface ShareEnd {
  readonly successCb?: (result: Account | null) => void;
  readonly failCb?: (result: Account | null) => void;
  readonly target?: unknown;
}
export interface ShareRequest extends ShareEnd {
  readonly [field: string]: unknown;
}

/** The adapter of the channel that this build runs on. */
export interface Sdk extends NativeCallbacks, PhoneServices {
  readonly SdkName: string;
  init(): void;
  initSDK(onDone: () => void): void;
  hideSplash(): void;
  restartGame(): void;
  exitGame(): void;
  triggerGC(): void;
  isDeviceEmulate(): boolean;

  // Account and money
  sdkLogin(): void;
  /** Ends with the list of the servers. `reply` is what the channel's login has answered. */
  requestServerVerify(reply?: string): void;
  reqestServerListCallback(isThere: boolean): void;
  roleLogin(): void;
  switchAccount(): void;
  gameLogout(): void;
  logout(): void;
  getUserInfo(): Account | null;
  isSupportUserInfo(): number;
  /** `goods` is a row of the recharge table. */
  sdkPay(goods: object): void;

  // Consent and texts
  onNeedPrivacyAuthorization(): void;
  requirePrivacyAuthorize(): void;
  openPrivacyContract(): void;
  /** Whether a text may be shown to others. */
  msgSecCheck(text: string, scene: unknown, onResult?: (isFine: boolean) => void): void;
  copyTextClipboard(text: string): void;

  // Sharing and help
  isShowShareBtn(): boolean;
  sdkShare(): void;
  share(request: ShareRequest | string): void;
  customerService(): void;
  hasHelpCenter(): boolean;
  openHelpCenter(): void;

  // Advertisements
  hasAd(showTip: boolean): boolean;
  preLoadAd(): void;
  showAd(adId: number, adName: string, callbacks: AdCallbacks): void;
  /** Another adapter takes over: nobody waits for the present one any more. */
  dropAd(): void;

  // Statistics
  report(type: ReportType, data: ReportData): void;
  trackEvent(step: TrackedStep): void;
  trackCustomEvent(event: { readonly eventId: number; readonly eventName: string; readonly extra: string }): void;
  trackGuide(step: TrackedStep): void;
  getTrackingInfo(): string;
  getDeviceInfo(): string;
  getChannelInfo(): string;
}

/** The door from the game to the channel's adapter. */
export interface SdkDoor {
  /** The channel that has confirmed the account, if it names itself. */
  channelIdentity: string;
  /** Makes the adapter at once; `done` follows when it has started. */
  init(done?: () => void, target?: unknown): void;
  SDKLogin(): void;
  /** The same from the beginning, if there is no adapter yet. */
  initGameSdkAndLogin(): void;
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

  /** Whether the channel plays advertisements. It tells the player if not. */
  hasAd(showTip: boolean): boolean;
  preLoadAd(): void;
  /** The last one was too short ago. */
  isAdCd(adId: number): boolean;
  getAdLeftCount(adId: number): number;
  showAd(
    adId: number,
    onSuccess: ((isEarned?: boolean) => void) | null,
    target: unknown,
    onFail?: ((isEarned?: boolean) => void) | null,
    showTip?: boolean,
  ): void;
}
