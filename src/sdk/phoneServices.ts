const ANSWERS = ['getChannelIdType', 'getSystemLang', 'getSafeInset', 'getCAIDInfo', 'getShareTypeList'] as const;
const TEXTS = ['copyToClipboard', 'setUserId', 'setVersion'] as const;
const RECORDS = [
  'getDeviceInfoAsync',
  'setScreenLight',
  'openTargetAppPage',
  'savePicToAlbum',
  'crashLog',
  'reportException',
  'setCustomKey',
  'setTag',
] as const;
const ORDERS = ['getClientIPInfo', 'openSystemSetting', 'exitApp', 'registerScreenShot', 'screenShots'] as const;

/** What a publisher's phone build can do besides. What takes time is answered through the phone's callbacks. */
export type PhoneServices = Record<(typeof ANSWERS)[number], () => string> &
  Record<(typeof TEXTS)[number], (text?: string) => void> &
  Record<(typeof RECORDS)[number], (record?: object | string) => void> &
  Record<(typeof ORDERS)[number], () => void>;

const each = <Name extends string, Method>(names: readonly Name[], make: (name: Name) => Method) =>
  Object.fromEntries(names.map((name) => [name, make(name)])) as Record<Name, Method>;

class Phone {
  constructor() {
    const ask = (name: string) => (): string => String(this.callPhone(name) ?? '');
    const order = (name: string) => (): void => void this.callPhone(name);
    const tell = (otherwise: object | string) => (name: string) => {
      return (value = otherwise): void => void this.callPhone(name, value);
    };
    const services: PhoneServices = {
      ...each(ANSWERS, ask),
      ...each(TEXTS, tell('')),
      ...each(RECORDS, tell({})),
      ...each(ORDERS, order),
    };
    Object.assign(this, services);
  }
  /** The phone's methods have the same names. Most channels have none of them. */
  callPhone(_method: string, _value?: object | string): unknown {
    return undefined;
  }
}
export const PhoneSdk = Phone as new () => Phone & PhoneServices;
