/** What the server wants to know about the device and about where the player came from. */
const TRACKING = [
  's_oneid',
  'c_oneid',
  'device_id',
  'cpsid',
  'channel',
  'os_type',
  'language',
  'app_package_name',
  'device_model',
  'os_version',
  'app_version',
  'app_version_code',
  'pemu_id',
  'user_id',
  'login_from',
  'open_id',
  'union_id',
] as const;

/**
 * Both spellings `androidId` and `android_id` are keys of their own, and so are `coneid` and
 * `soneid` beside the `c_oneid` and `s_oneid` of the list above.
 */
const DEVICE = [
  'coneid',
  'isEmulator',
  'gaid',
  'language',
  'appVersionCode',
  'platform_uid',
  'sdkVersionCode',
  'manufacturer',
  'isDeviceRooted',
  'user_type',
  'isTablet',
  'net_intensity',
  'isConnectVPN',
  'androidId',
  'oaid',
  'sdkVersionName',
  'soneid',
  'device_id',
  'appName',
  'cpsid',
  'net_type',
  'os_version',
  'appVersionName',
  'user_id',
  'os_type',
  'appPackageName',
  'deviceModel',
  'battery_capacity',
  'android_id',
] as const;

/**
 * Gives JSON text in which each field is present but blank: `['a', 'b']` becomes
 * `{"a":"","b":""}`.
 */
const empty = (fields: readonly string[]): string =>
  JSON.stringify(Object.fromEntries(fields.map((field) => [field, ''])));

/**
 * Built once on loading; being texts, both can be shared without a copy.
 */
export const NO_TRACKING = empty(TRACKING);
export const NO_DEVICE = empty(DEVICE);
