/*
 * Pins the byte layout of `CustomByteArray` with hex strings. One table runs a writer on an empty
 * array and compares the bytes it leaves, the other runs a reader on given bytes and compares its
 * value and the position after it. Plain tests then cover growth, appending and partial copies,
 * down to the text of the warnings.
 */
import { expect, test, vi } from 'vitest';
import { BIG_ENDIAN } from './ByteArrayBase';
import { CustomByteArray } from './CustomByteArray';

const hex = (array: CustomByteArray): string => Buffer.from(array.getBytes()).toString('hex');
const from = (text: string): CustomByteArray => new CustomByteArray().setBuffer(Buffer.from(text, 'hex'));

test.each<[string, (array: CustomByteArray) => void]>([
  ['eecc', (array) => array.writeShort(52462)],
  ['ffff', (array) => array.writeUnsignedShort(-1)],
  ['feffffff', (array) => array.writeInt(-2)],
  ['0000c0bf', (array) => array.writeFloat(-1.5)],
  ['ffffffffffffffff', (array) => array.writeInt64(-1)],
  ['0000000001000000', (array) => array.writeInt64(2 ** 32)],
  ['0b03', (array) => array.writeCmd(11, 259)],
  ['0300e781af00', (array) => array.writeCustomBytes('灯')],
  ['000007', (array) => Object.assign(array, { position: 2 }).writeByte(7)],
  ['0102', (array) => Object.assign(array, { endian: BIG_ENDIAN }).writeShort(0x0102)],
])('%s', (bytes, write) => {
  const array = new CustomByteArray();
  write(array);
  // After a write the position stands at the end of the data. That holds for the row that begins
  // at position 2 as well: two zeros fill the gap and the length becomes 3.
  expect([hex(array), array.position]).toEqual([bytes, array.length]);
});

test.each<[bytes: string, read: keyof CustomByteArray, value: unknown, position: number]>([
  ['ff', 'readByte', 255, 1],
  ['eecc', 'readShort', -13074, 2],
  ['eecc', 'readUnsignedShort', 52462, 2],
  ['feffffff', 'readInt', -2, 4],
  ['feffffff', 'readUnsignedInt', 4294967294, 4],
  ['0000c0bf', 'readFloat', -1.5, 4],
  ['ffffffffffffffff', 'readInt64', -1, 8],
  ['ffffffffffffffff', 'readInt64String', '18446744073709551615', 8],
  ['0500616263', 'readUTF', '', 2],
  ['0400615c6e6200', 'readCustomBytes', 'a\rb', 7],
  ['01', 'readShort', 0, 0],
])('%s %s', (bytes, read, value, position) => {
  const array = from(bytes);
  expect((array[read] as () => unknown)()).toBe(value);
  // A text that is cut short has still used up its count: 0500 promises five bytes, three follow,
  // and the position stays at 2. A number that is cut short moves nothing.
  expect(array.position).toBe(position);
});

test('storage grows by doubling, and appending leaves the position', () => {
  const array = new CustomByteArray();
  for (const byte of [1, 2, 3]) array.writeByte(byte);
  // Three single bytes take the storage from 0 to 1, 2 and 4.
  expect([array.getBuffer().length, array.length]).toEqual([4, 3]);
  // Offset 1 and count 1 pick the 05 alone.
  array.writeBytes(from('040506'), 1, 1);
  expect([hex(array), array.position]).toEqual(['01020305', 3]);
});

test('copies of parts that are not there are empty', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const array = from('01020304');
  expect([...array.getBytesAt(2, 9)]).toEqual([3, 4]);
  // With offset 4 and count 0 both are wrong; the offset is judged first, which the second warning
  // shows.
  for (const [offset, count] of [
    [-1, 1],
    [4, 0],
    [1, 0],
  ] as const)
    expect(array.getBytesAt(offset, count)).toHaveLength(0);
  expect(warn.mock.calls.map(([text]) => text)).toEqual([
    'getBytesAt: 无效参数 offset=-1, length=1',
    'getBytesAt: offset超出范围 offset=4, bufferLength=4',
    'getBytesAt: 没有数据可获取 offset=1, length=0, bufferLength=4',
  ]);
});
