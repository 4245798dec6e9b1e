/*
 * Checks the 64-bit helpers from reading a raw value to looking up a property. Some values first
 * pass through the real message encoder and decoder, so the helpers meet the form that decoding
 * yields. Console output is muted where an inexact number is expected.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { Int64Utils, type Int64Value } from './Int64Utils';

const Flag = gameProto.s_survey_flag_24;
const received = (flag: string): Int64Value => Flag.decode(Flag.encode({ flag }).finish()).flag;

// The pair 5 and 1 gives 1 * 2^32 + 5 = 4294967301. A high half of -1 is read as 4294967295, and
// an object without halves falls back to "0".
test.each<[value: Int64Value, text: string]>([
  [null, '0'],
  ['', '0'],
  ['-7', '-7'],
  [12, '12'],
  [received('-9223372036854775808'), '-9223372036854775808'],
  [{ low: 5, high: 1 }, '4294967301'],
  [{ low: 0, high: -1 }, '18446744069414584320'],
  [{} as never, '0'],
])('%o reads %s', (value, text) => {
  expect(Int64Utils.longToString(value)).toBe(text);
});

test('texts compare by value, and only exact numbers come out', () => {
  // Two negatives, different signs, different lengths, and equal texts: one pair for each way
  // `compare` can decide.
  const pairs = [
    ['-5', '-3'],
    ['-1', '0'],
    ['10', '9'],
    ['123', '123'],
  ] as const;
  expect(pairs.map(([a, b]) => Int64Utils.compare(a, b))).toEqual([-1, -1, 1, 0]);
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  const texts = ['9007199254740991', '-9007199254740992', '-5'];
  expect(texts.map(Int64Utils.toSafeNumber)).toEqual([9007199254740991, null, -5]);
  expect(log).toHaveBeenCalledWith('此字符串转为64位有问题 -9007199254740992');
  expect(Int64Utils.addLargeNumbers('9223372036854775807', '1')).toBe('9223372036854775808');
});

test('the key of an item leads back to its record', () => {
  const series = Int64Utils.parseStruct('1700000000|12|3');
  expect(series).toMatchObject({ time: 1700000000, series: 12, server: 3 });
  expect([Int64Utils.getInt64Struct(series), Int64Utils.getInt64Struct(null)]).toEqual(['1700000000|12|3', '0']);
  // An empty key gives no record, but "0" gives one whose missing parts are NaN.
  expect([Int64Utils.parseStruct(''), Int64Utils.parseStruct('0')?.series]).toEqual([null, Number.NaN]);
});

test('properties become texts by their number', () => {
  const map = Int64Utils.processInt32Int64Map({ 7: received('9007199254740993'), 10: 0 });
  expect([...map]).toEqual([
    [7, '9007199254740993'],
    [10, '0'],
  ]);
  vi.spyOn(console, 'log').mockImplementation(() => {});
  // Property 7 is 2^53 + 1, hence the fallback 3; property 8 is absent.
  expect([Int64Utils.getPropValueAsNumberWithDefault(map, 7, 3), Int64Utils.getPropValue(map, 8)]).toEqual([3, '0']);
  expect(Int64Utils.processInt32Int64Map(null).size).toBe(0);
});
