/*
 * Turns 64-bit values into decimal text and works on that text without losing digits.
 * `longToString` is the way in: message fields, item keys and property maps all pass through it.
 * Texts are then compared or added as they are, and become plain numbers only through
 * `toSafeNumber`, which checks the range first. The class holds no state; property maps belong to
 * the caller, and the setters change them in place.
 */
import { gameProto, type Int64 } from '#proto';

/** A 64-bit value in any form in which it reaches the game. */
export type Int64Value = Int64 | { readonly low: number; readonly high: number } | number | string | null | undefined;
/** 64-bit values as decimal text, by the id of their property. */
export type PropertyMap = Map<number, string>;

type SeriesFields = Pick<gameProto.proto_common.Series, 'time' | 'series' | 'server'>;
type Values<T> = Readonly<Record<string, T>>;

/**
 * Kept as text because `compare` takes texts.
 */
const MAX_SAFE = String(Number.MAX_SAFE_INTEGER);

/**
 * Plain numbers are exact only up to 2^53, so 64-bit values live as decimal text: handles, damage, hit points and the
 * keys of items. A missing value is "0".
 */
export class Int64Utils {
  static longToString(value: Int64Value): string {
    // Catches null, undefined, 0 and empty text at once.
    if (!value) return '0';
    if (typeof value !== 'object') return String(value);
    // An object with a `toString` of its own formats itself, sign included. Plain pairs of halves
    // would only give "[object Object]", so they are put together below.
    if (value.toString !== Object.prototype.toString) return value.toString();
    return typeof value.low === 'number' && typeof value.high === 'number'
      ? Int64Utils.fromLowHigh(value.low, value.high)
      : '0';
  }

  /** A negative high half stands for an unsigned value from 2^63 up. */
  static fromLowHigh(low: number, high: number): string {
    // `>>> 0` reads the same 32 bits as unsigned, so -1 becomes 4294967295. A bare pair with a
    // negative high half therefore never comes out as a negative text.
    return high < 0 ? Int64Utils.unsignedToString(low >>> 0, high >>> 0) : Int64Utils.unsignedToString(low, high);
  }
  static unsignedToString(low: number, high: number): string {
    // The low half may arrive as a signed number. With low -1 and high 1, `>>> 0` makes it
    // 4294967295 and the result 8589934591; without it, the sum would be 4294967295.
    return high === 0 ? String(low) : String((BigInt(high) << 32n) + BigInt(low >>> 0));
  }

  /**
   * BigInt has no 64-bit limit, so sums don't wrap around. It throws on text that isn't a whole
   * number.
   */
  static addLargeNumbers(a: string, b: string): string {
    return String(BigInt(a) + BigInt(b)).padStart(Math.max(a.length, b.length), '0');
  }

  /** -1, 0 or 1, by value. */
  static compare(a: string, b: string): number {
    const isNegative = a.startsWith('-');
    if (isNegative !== b.startsWith('-')) return isNegative ? -1 : 1;
    // Of two negatives, the one with the larger magnitude is the smaller, so they swap places: for
    // "-5" and "-3", "-3" is compared with "-5", which gives -1.
    const [small, large] = isNegative ? [b, a] : [a, b];
    if (small.length !== large.length) return small.length < large.length ? -1 : 1;
    // At equal length, the order of the texts is the order of the numbers.
    return small === large ? 0 : small < large ? -1 : 1;
  }

  static isSafeNumber(text: string): boolean {
    return Int64Utils.compare(text, `-${MAX_SAFE}`) >= 0 && Int64Utils.compare(text, MAX_SAFE) <= 0;
  }
  /** Nothing instead of an inexact number. */
  static toSafeNumber(text: string): number | null {
    // The range is checked on the text, since parsing first would already have rounded it.
    if (Int64Utils.isSafeNumber(text)) return Number.parseInt(text, 10);
    console.log(`此字符串转为64位有问题 ${text}`);
    return null;
  }

  /**
   * The cast hides the type of the field, so the caller must name one that holds a 64-bit value.
   */
  static getInt64Field<T extends object>(message: T, field: keyof T): string {
    return Int64Utils.longToString(message[field] as Int64Value);
  }
  static getInt64FieldAsNumber<T extends object>(message: T, field: keyof T): number | null {
    return Int64Utils.toSafeNumber(Int64Utils.getInt64Field(message, field));
  }

  /** The key under which bags, mail and auction know one item: `time|series|server`. */
  static getInt64Struct(series: SeriesFields | null | undefined): string {
    if (!series) return '0';
    // Can be called without its class because the static methods refer to `Int64Utils` by name,
    // not by `this`.
    const text = Int64Utils.longToString;
    return `${text(series.time)}|${text(series.series)}|${text(series.server)}`;
  }
  /**
   * Only an empty or missing key gives null. The "0" that `getInt64Struct` returns for no record
   * comes back as a record with time 0 and NaN for the rest.
   */
  static parseStruct(key: string | null | undefined): gameProto.proto_common.Series | null {
    if (!key) return null;
    const [time, series, server] = key.split('|').map(Number);
    return gameProto.proto_common.Series.create({
      time: time ?? Number.NaN,
      series: series ?? Number.NaN,
      server: server ?? Number.NaN,
    });
  }

  static parseStructs(keys: readonly string[]): gameProto.proto_common.Series[] {
    // An empty array vanishes in `flatMap`, so empty keys are left out and the result may be
    // shorter than the input.
    return keys.flatMap((key) => Int64Utils.parseStruct(key) ?? []);
  }

  static processInt32Int64Map(values: Values<Int64Value> | null | undefined): PropertyMap {
    const texts = Object.entries(Int64Utils.processInt32Int64MapAsObject(values));
    // Object keys are always text, so the ids are parsed back into the numbers by which a
    // `PropertyMap` is read.
    return new Map(texts.map(([id, text]) => [Number.parseInt(id, 10), text]));
  }
  static processInt32Int64MapAsObject(values: Values<Int64Value> | null | undefined): Record<string, string> {
    if (typeof values !== 'object' || !values) return {};
    return Object.fromEntries(Object.entries(values).map(([id, value]) => [id, Int64Utils.longToString(value)]));
  }

  static getInt64FromMap<Key>(map: ReadonlyMap<Key, string>, key: Key): string {
    return map.get(key) || '0';
  }
  static getInt64FromObjectMap(record: Values<string>, key: string | number): string {
    // The check for an own key keeps inherited names such as "toString" from being read as values.
    return (Int64Utils.hasKeyInObjectMap(record, key) && record[key]) || '0';
  }
  static hasKeyInMap<Key>(map: ReadonlyMap<Key, unknown>, key: Key): boolean {
    return map.has(key);
  }
  static hasKeyInObjectMap(record: Values<unknown>, key: string | number): boolean {
    return Object.hasOwn(record, key);
  }
  static getMapKeys<Key>(map: ReadonlyMap<Key, unknown>): Key[] {
    return [...map.keys()];
  }
  static getObjectMapKeys(record: Values<unknown>): string[] {
    return Object.keys(record);
  }
  static forEachMap<Key, T>(map: ReadonlyMap<Key, T>, callback: (key: Key, value: T) => void): void {
    // The key comes first, the other way round from the built-in `Map.forEach`.
    for (const [key, value] of map) callback(key, value);
  }
  static forEachObjectMap<T>(record: Values<T>, callback: (key: string, value: T) => void): void {
    for (const [key, value] of Object.entries(record)) callback(key, value);
  }

  static getPropValue(map: PropertyMap, id: number): string {
    return Int64Utils.getInt64FromMap(map, id);
  }
  static getPropValueAsNumber(map: PropertyMap, id: number): number | null {
    return Int64Utils.toSafeNumber(Int64Utils.getPropValue(map, id));
  }
  static getPropValueAsNumberWithDefault(map: PropertyMap, id: number, otherwise = 0): number {
    // The fallback replaces only values outside the exact range. A missing property reads as "0"
    // and gives 0, whatever `otherwise` is.
    return Int64Utils.getPropValueAsNumber(map, id) ?? otherwise;
  }
  /**
   * Tells a missing property from one that is stored as "0"; `getPropValue` gives the same text
   * for both.
   */
  static hasPropValue(map: PropertyMap, id: number): boolean {
    return map.has(id);
  }
  static setPropValue(map: PropertyMap, id: number, text: string): void {
    map.set(id, text);
  }
  static setPropValueFromNumber(map: PropertyMap, id: number, value: number): void {
    map.set(id, String(value));
  }
  static getBatchPropValues(map: PropertyMap, ids: readonly number[]): PropertyMap {
    // Each requested id gets an entry in the new map, with "0" for those missing from the source.
    return new Map(ids.map((id) => [id, Int64Utils.getPropValue(map, id)]));
  }
}
