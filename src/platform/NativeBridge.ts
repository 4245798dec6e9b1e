/**
 * What the app around a phone build gives to the game, as the global `nativeBridge`. Pages and mini-games have none.
 * Results that take time come back through the global `javaTojs`.
 */
export interface NativeBridge {
  /** Windows stands for the phone builds' simulator on a desk. */
  readonly system: 'android' | 'ios' | 'windows';
  /** Calls a static method of a native class. On iOS the method's name ends in ":" if a value follows. */
  callStatic(type: string, method: string, ...values: readonly string[]): unknown;
  /** Server of the remote bundles, as the build's settings have it. */
  bundleServer: string;
  readonly files: NativeFiles;
  readonly networkType: string;
  /** 0 to 1. */
  readonly batteryLevel: number;
  collectGarbage(): void;
  /** Starts the app anew, with the search paths that were set. */
  restart(): void;
}

/** Files of the phone, by full paths. */
export interface NativeFiles {
  readonly writablePath: string;
  /** Where the game's own files are looked for, in this order. */
  searchPaths: readonly string[];
  exists(path: string): boolean;
  /** Empty if there is no such file. */
  read(path: string): string;
  write(path: string, text: string): boolean;
  readBytes(path: string): Uint8Array | null;
  /** Makes the folders that are missing. */
  writeBytes(path: string, bytes: Uint8Array): boolean;
  /** Puts everything from one folder into another, over what is there. */
  moveInto(from: string, to: string): boolean;
  removeFolder(path: string): boolean;
}

declare global {
  var nativeBridge: NativeBridge | undefined;
}
