import { neighbours } from '../../neighbours';
import { StoreKeys } from './StoreKeys';
import { storage } from './storage';

/** How many bits a setting has. */
export enum StoreType {
  bit = 1,
  int4 = 4,
  int8 = 8,
  int16 = 16,
  int32 = 32,
}

const MAX_BYTES = 1024;
const BIT_MAX_INDEX = 2047;
const INT4_REGION_START_BYTE = 256;
const INT4_MAX_INDEX = 511;
const INT4_MAX_VALUE = 15;

/** Milliseconds. */
const WRITE_DELAY = 100;

const JSON_TEXT = /^\s*(\{[\s\S]*\}|\[[\s\S]*\])\s*$/;

/**
 * What the game remembers. Texts stay on the device. Settings lie in one buffer that the server keeps for the player; it
 * travels whole with every change, unless the caller wants to send several changes at once.
 */
export class Store extends StoreKeys {
  private static setting = new Uint8Array(MAX_BYTES);

  // On the device

  /** What is written soon. */
  private static readonly late = new Map<string, () => string | number | object>();

  /** Records and lists come back as such, everything else as text; what is missing is the empty text. */
  static getItem(key: string): string | object {
    Store.writeLate(key);
    const text = storage.get(key) ?? '';
    if (!JSON_TEXT.test(text)) return text;
    try {
      return JSON.parse(text);
    } catch {
      return text;
    }
  }

  static setItem(key: string, value: string | number | boolean | object): void {
    Store.late.delete(key);
    storage.set(key, typeof value === 'object' ? JSON.stringify(value) : String(value));
  }

  /** For what changes many times in a moment: `value` is asked once, soon or when somebody reads it. */
  static setItemLater(key: string, value: () => string | number | object): void {
    if (!Store.late.size) setTimeout(() => [...Store.late.keys()].forEach(Store.writeLate), WRITE_DELAY);
    Store.late.set(key, value);
  }
  static isLate(key: string): boolean {
    return Store.late.has(key);
  }
  static writeLate(key: string): void {
    const value = Store.late.get(key);
    Store.late.delete(key); // it may read what was there
    if (value) Store.setItem(key, value());
  }

  // On the server

  /** The buffer itself, not a copy. */
  static get serverSetting(): Uint8Array {
    return Store.setting;
  }

  /** What doesn't fit changes nothing and isn't sent. */
  static setItemServer(key: number, value: number, type = StoreType.bit, send = true): void {
    if (!isPlace('setItemServer', key, type)) return;
    const bytes = new DataView(Store.setting.buffer);
    if (type === StoreType.bit) {
      const mask = 1 << (key % 8);
      const byte = Math.floor(key / 8);
      bytes.setUint8(byte, value ? bytes.getUint8(byte) | mask : bytes.getUint8(byte) & ~mask);
    } else if (type === StoreType.int4) {
      if (!(value >= 0 && value <= INT4_MAX_VALUE)) {
        return console.warn('[Store.setItemServer] int4 value out of range (0~15)', value);
      }
      const byte = INT4_REGION_START_BYTE + Math.floor(key / 2);
      const old = bytes.getUint8(byte);
      bytes.setUint8(byte, key % 2 ? (old & 0x0f) | (value << 4) : (old & 0xf0) | value);
    } else if (type === StoreType.int8) bytes.setUint8(key, value);
    else if (type === StoreType.int16) bytes.setUint16(key, value, true);
    else bytes.setUint32(key, value, true);
    if (send) Store.syncServerSetting();
  }

  /** Numbers of 32 bits have a sign, all others none. */
  static getItemServer(key: number, type = StoreType.bit): number {
    if (!isPlace('getItemServer', key, type)) return 0;
    if (type === StoreType.bit) return (Store.setting[Math.floor(key / 8)]! >> (key % 8)) & 1;
    const bytes = new DataView(Store.setting.buffer);
    if (type === StoreType.int4) {
      return (bytes.getUint8(INT4_REGION_START_BYTE + Math.floor(key / 2)) >> (key % 2 ? 4 : 0)) & 0x0f;
    }
    if (type === StoreType.int8) return bytes.getUint8(key);
    return type === StoreType.int16 ? bytes.getUint16(key, true) : bytes.getInt32(key, true);
  }

  static syncServerSetting(): void {
    neighbours.Misc15.sendSetting(Store.setting);
  }

  /** Forgets the player's settings. Those on the server stay. */
  static clear(): void {
    Store.setting = new Uint8Array(MAX_BYTES);
  }
}

/** The last place of each kind. */
const LAST: Readonly<Record<number, number>> = {
  [StoreType.bit]: BIT_MAX_INDEX,
  [StoreType.int4]: INT4_MAX_INDEX,
  [StoreType.int8]: MAX_BYTES - 1,
  [StoreType.int16]: MAX_BYTES - 2,
  [StoreType.int32]: MAX_BYTES - 4,
};

/** Whether there is such a setting. */
function isPlace(operation: string, key: number, type: StoreType): boolean {
  const last = LAST[type];
  if (last !== undefined && Number.isInteger(key) && key >= 0 && key <= last) return true;
  if (last === undefined) console.warn(`[Store.${operation}] unknown type`, type);
  else if (type === StoreType.bit || type === StoreType.int4)
    console.warn(`[Store.${operation}] ${StoreType[type]} index out of range (0~${last})`, key);
  else console.warn(`[Store.${operation}] int${type} index out of range`, key);
  return false;
}

// For the console of testers.
Object.assign(globalThis, { Store });
