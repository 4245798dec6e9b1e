import { Int64Utils } from './Int64Utils';
import { rollNumber } from './rollNumber';

const WORD = 4294967296; // 2^32

/** Numbers that the server packs into others: halves of 64 bits, flags, bytes, a class with a level. */
export class NumberUtils {
  /** Exact up to 2^53; beyond that take the text. The low half is unsigned. */
  static MakeLong64(low: number, high: number): number {
    return low + WORD * high;
  }

  static readonly MakeLong64String = Int64Utils.fromLowHigh;
  static readonly unsigned64ToString = Int64Utils.unsignedToString;
  static readonly addLargeNumbers = Int64Utils.addLargeNumbers;
  static readonly longToString = Int64Utils.longToString;

  static lo32Bit(value: number): number {
    return value >>> 0;
  }

  static Hi32Bit(value: number): number {
    return Math.floor(value / WORD);
  }

  /** Whether a flag is set. Negative numbers have none, so records with a flag 31 must be read as unsigned. */
  static getIdxState(flags: number, bit: number, wide = false): boolean {
    if (!(flags > 0)) return false;
    const word = wide && bit >= 32 ? NumberUtils.Hi32Bit(flags) : flags;
    return ((word >> (bit % 32)) & 1) === 1;
  }

  /** The flags with one of them changed, as a signed number of 32 bits: store it with `>>> 0`. */
  static setIdxState(flags: number, bit: number, on: boolean): number {
    return on ? flags | (1 << bit) : flags & ~(1 << bit);
  }

  /** Byte 0 to 3, from the lowest. */
  static getIdxNum(value: number, index: number): number {
    return (value >> (8 * index)) & 0xff;
  }

  static parseClassAndLevel(value: number): [grade: number, level: number] {
    return [value >> 16, value & 0xffff];
  }

  static PercentToFixed(share: number, decimals = 2): string {
    return `${(Number(share.toFixed(6)) * 100).toFixed(decimals)}%`;
  }

  /** Of a cool-down: tenths only in the last second. */
  static secondToTimeString(seconds: number): string {
    return seconds.toFixed(seconds >= 1 ? 0 : 1);
  }

  static readonly rollNumber = rollNumber;
}
