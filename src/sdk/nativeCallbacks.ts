import { App } from '../App';
import type { NativeCallbacks } from './Sdk';

const CALLBACKS: readonly (keyof NativeCallbacks)[] = [
  'platformLaunchEnd',
  'platformLoginEnd',
  'chargeEnd',
  'platformPlayAdCallBack',
  'platformShareCallBack',
  'platformGetDeviceInfoAsync',
  'platformGetClientIPInfo',
  'platformRegisterScreenShot',
  'platformScreenShots',
];

/** The phone's side calls this. What it sends may hold accounts and payments, so the log has the name alone. */
export function javaTojs(method: string, params: unknown): void {
  const callback = CALLBACKS.find((name) => name === method);
  console.log(callback ? 'js:javaTojs' : 'js:javaTojs ignored', method);
  if (callback) App.SdkManger.getSdkBase()?.[callback]?.(JSON.stringify(params));
}

Object.assign(globalThis, { javaTojs });
