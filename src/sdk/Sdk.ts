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

/** The adapter of the channel that this build runs on. */
export interface Sdk extends NativeCallbacks {
  /** "SdkBase" stands for the plain test account without a channel. */
  readonly SdkName: string;
  restartGame(): void;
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
  getAdLeftCount(adId: number): number;
  isSupportFileSystem(): boolean;
}
