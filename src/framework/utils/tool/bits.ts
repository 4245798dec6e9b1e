// All on 32-bit numbers with a sign. Bits and bytes count from 0 at the low end.

export const getBitLow16 = (value: number): number => value & 0xffff;
export const getBitHigh16 = (value: number): number => value >> 16;
export const makeLong = (low: number, high: number): number => (low & 0xffff) | (high << 16);

export const getBit = (value: number, bit: number): boolean => (value & (1 << bit)) !== 0;
export const setBit = (value: number, bit: number): number => value | (1 << bit);

export const getBitPosValue = (value: number, byte: number): number => (value >> (8 * byte)) & 0xff;
export const setBitPosValue = (value: number, byte: number, newByte: number): number =>
  (value & ~(0xff << (8 * byte))) | (newByte << (8 * byte));
