/**
 * What a publisher's phone build can do besides. Its own methods have the same names. What takes time is answered through
 * the phone's callbacks.
 */
export class PhoneSdk {
  /**
   * Private methods exist before the fields are filled, so these can be built here. Each looks up
   * `callPhone` only when it is called, so a subclass that overrides it serves them all.
   */
  readonly getChannelIdType = this.#ask('getChannelIdType');
  readonly getSystemLang = this.#ask('getSystemLang');
  readonly getSafeInset = this.#ask('getSafeInset');
  readonly getCAIDInfo = this.#ask('getCAIDInfo');
  readonly getShareTypeList = this.#ask('getShareTypeList');

  readonly copyToClipboard = this.#tell<string>('copyToClipboard', '');
  readonly setUserId = this.#tell<string>('setUserId', '');
  readonly setVersion = this.#tell<string>('setVersion', '');

  /**
   * These take a record or a ready text; without either, an empty record goes out.
   */
  readonly getDeviceInfoAsync = this.#tell<object | string>('getDeviceInfoAsync', {});
  readonly setScreenLight = this.#tell<object | string>('setScreenLight', {});
  readonly openTargetAppPage = this.#tell<object | string>('openTargetAppPage', {});
  readonly savePicToAlbum = this.#tell<object | string>('savePicToAlbum', {});
  readonly crashLog = this.#tell<object | string>('crashLog', {});
  readonly reportException = this.#tell<object | string>('reportException', {});
  readonly setCustomKey = this.#tell<object | string>('setCustomKey', {});
  readonly setTag = this.#tell<object | string>('setTag', {});

  readonly getClientIPInfo = this.#order('getClientIPInfo');
  readonly openSystemSetting = this.#order('openSystemSetting');
  readonly exitApp = this.#order('exitApp');
  readonly registerScreenShot = this.#order('registerScreenShot');
  readonly screenShots = this.#order('screenShots');

  /** Most channels have none of them. */
  callPhone(_method: string, _value?: object | string): unknown {
    return undefined;
  }

  /**
   * Null and undefined give an empty text, while 0 or false are kept as "0" and "false".
   */
  #ask(method: string): () => string {
    return () => String(this.callPhone(method) ?? '');
  }
  /**
   * The default replaces only undefined; whatever the phone returns is dropped.
   */
  #tell<Value extends object | string>(method: string, otherwise: Value): (value?: Value) => void {
    return (value = otherwise) => void this.callPhone(method, value);
  }
  /**
   * No value is passed on, so an override can tell an order from a `#tell` that used its default.
   */
  #order(method: string): () => void {
    return () => void this.callPhone(method);
  }
}

/**
 * Omit keeps public members only, so a plain object with these functions fits the type too.
 */
export type PhoneServices = Omit<PhoneSdk, 'callPhone'>;
