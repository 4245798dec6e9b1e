/*
 * Tells the surroundings apart by the globals they set, and passes requests on to the native app,
 * the browser or a default value. Nothing is stored: each question looks at the globals again, so
 * the answer follows what is there at that moment. Native requests end in `call`, which builds the
 * class and method name; `guarded` adds a catch around it, and `ask` also insists on a text.
 * Callers of `ask` therefore get an empty text on failure, while those that use `call` directly
 * let an exception through.
 */
import { readQuery } from './pageParams';

type Params = Record<string, unknown>;

const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

/**
 * The global object itself under another type, not a copy: a value that is set later is seen too.
 */
const hosts = globalThis as { wx?: unknown; tt?: unknown; gameParams?: Params };

/** Where the game runs, and the few calls to the phone that have nothing to do with a channel. */
export class PlatFormUtils {
  static isWxPlatform(): boolean {
    // Where both globals exist, `tt` decides, so this is false while `isMiniGame` is still true.
    return !!hosts.wx && !hosts.tt;
  }

  /** Also the desk simulator of the phone builds. */
  static isAndroidPlatform(): boolean {
    return !!globalThis.nativeBridge && globalThis.nativeBridge.system !== 'ios';
  }

  static isIOSPlatform(): boolean {
    return globalThis.nativeBridge?.system === 'ios';
  }

  static isMiniGame(): boolean {
    return !!(hosts.wx || hosts.tt);
  }

  static isWebPlatform(): boolean {
    // Needs a document as well, so a script that runs without a page counts as none of these
    // platforms.
    return !globalThis.nativeBridge && !PlatFormUtils.isMiniGame() && typeof document !== 'undefined';
  }

  /** Only pages: some addresses come from outside. */
  static openUrl(url: string): void {
    if (!/^https?:\/\//i.test(url)) return console.warn('This link leads to no page:', url);
    // In a mini-game neither branch applies and nothing opens. `noopener` keeps the new page from
    // reaching this one through `window.opener`.
    if (globalThis.nativeBridge) PlatFormUtils.call('openURL', url);
    else if (PlatFormUtils.isWebPlatform()) window.open(url, '_blank', 'noopener');
  }

  static getDeviceRegion(): string {
    return PlatFormUtils.ask('getDeviceRegion');
  }

  static getAppVersion(): string {
    return PlatFormUtils.ask('getAppVersion');
  }

  static getDeviceUUID(): string {
    // Turns an answer that isn't a text into one, so 7 becomes "7", where `ask` would give an
    // empty text.
    return String(PlatFormUtils.call('getDeviceUUID') ?? '');
  }

  static getWebParams(): Map<string, string> {
    return PlatFormUtils.isWebPlatform() ? readQuery(location.href) : new Map();
  }

  static getGameParams(): Params {
    if (globalThis.nativeBridge) return PlatFormUtils.parseGameParams(PlatFormUtils.ask('getGameParams'));
    if (!PlatFormUtils.isWebPlatform()) return {};
    const { gameParams = {} } = hosts;
    // The two sources aren't mixed: a single entry in the global `gameParams` is enough for the
    // page's query to be ignored.
    return Object.keys(gameParams).length ? gameParams : Object.fromEntries(PlatFormUtils.getWebParams());
  }

  static isEmulator(): boolean {
    // The desk simulator stops here, although `isAndroidPlatform` is true for it. A call that
    // fails gives undefined, which counts as no.
    if (globalThis.nativeBridge?.system !== 'android') return false;
    return PlatFormUtils.parseNativeBoolean(PlatFormUtils.guarded('isEmulator'));
  }

  /** Whether the text got there. */
  static async copyToClipboard(text: string): Promise<boolean> {
    if (globalThis.nativeBridge) {
      PlatFormUtils.call('copyToClipboard', text);
      return true;
    }
    if (!PlatFormUtils.isWebPlatform()) return false;
    // Browsers offer this clipboard only to secure pages. If it is missing or refuses, the copy by
    // selection below gets its turn.
    if (isSecureContext && navigator.clipboard) {
      try {
        await navigator.clipboard.writeText(text);
        return true;
      } catch (error) {
        console.warn('PlatFormUtils__copyToClipboard refused', error);
      }
    }
    return copyBySelection(text);
  }

  static collectGarbage(): void {
    globalThis.nativeBridge?.collectGarbage();
  }

  static getBatteryLevel(): number {
    // A level of 0 stays 0, since only a missing value is replaced.
    return globalThis.nativeBridge?.batteryLevel ?? 1;
  }

  static getNetWorkType(): string {
    // Only a clear false means offline; a missing `navigator` or an unknown state counts as "lan".
    return globalThis.nativeBridge?.networkType ?? (globalThis.navigator?.onLine === false ? 'none' : 'lan');
  }

  static parseNativeBoolean(value: unknown): boolean {
    // "TRUE" and "1" are true, any other text is false, "yes" included. Among numbers only 0 is
    // false, and null or undefined gives false.
    if (typeof value === 'string') return ['true', '1'].includes(value.toLowerCase());
    return typeof value === 'number' ? value !== 0 : value === true;
  }

  static parseGameParams(text: string): Params {
    try {
      // An empty text stands for no parameters and logs no error. Valid JSON that isn't an object,
      // such as 5 or null, also gives an empty record.
      const params: unknown = JSON.parse(text || '{}');
      return isObject(params) ? { ...params } : {};
    } catch (error) {
      console.error('PlatFormUtils__parseGameParams error', error, text);
      return {};
    }
  }

  /** An answer that is a text, or none. */
  private static ask(method: string): string {
    const answer = PlatFormUtils.guarded(method);
    return typeof answer === 'string' ? answer : '';
  }

  private static guarded(method: string): unknown {
    try {
      return PlatFormUtils.call(method);
    } catch (error) {
      const system = PlatFormUtils.isIOSPlatform() ? 'ios' : 'android';
      console.error(`PlatFormUtils__${method}__${system}${method === 'getGameParams' ? ' parse' : ''} error`, error);
      return undefined;
    }
  }

  private static call(method: string, ...values: string[]): unknown {
    const isIOS = PlatFormUtils.isIOSPlatform();
    // `openURL` with an address becomes "openURL:" on iOS, while `getAppVersion` without a value
    // keeps its name.
    const name = isIOS && values.length ? `${method}:` : method;
    return globalThis.nativeBridge?.callStatic(isIOS ? 'IOSUtils' : 'AndroidUtils', name, ...values);
  }
}

/** For pages that may not use the clipboard: copies what is selected in a field that nobody sees. */
function copyBySelection(text: string): boolean {
  if (!document.body) {
    console.warn('PlatFormUtils__copyToClipboard: the page has no body');
    return false;
  }
  const field = document.createElement('textarea');
  field.value = text;
  field.readOnly = true;
  // Moved out of view instead of hidden with `display: none`, because a field that isn't rendered
  // can't hold the selection to copy.
  Object.assign(field.style, { position: 'fixed', left: '-9999px', top: '-9999px', opacity: '0' });
  document.body.append(field);
  field.focus();
  // `execCommand` copies the current selection, so the field has to be in the page, focused and
  // selected before it runs.
  field.setSelectionRange(0, text.length);
  try {
    if (document.execCommand('copy')) return true;
    console.warn('PlatFormUtils__copyToClipboard: the page refused');
  } catch (error) {
    console.warn('PlatFormUtils__copyToClipboard', error);
  } finally {
    // Runs after the return above as well, so the field never stays in the page.
    field.remove();
  }
  return false;
}
