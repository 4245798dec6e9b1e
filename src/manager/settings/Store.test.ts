/*
 * Checks the server buffer of Store bit by bit, the defaults that StoreMgr gives a new player, and
 * the texts kept on the device. Messages to the server end in a mock that records them, so a test
 * can look at the bytes as they were sent. Store is static and shared by the tests, which is why
 * its buffer is replaced before each one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { App } from '../../App';
import type { UserController } from '../Player';
import type { SoundManager } from '../sound/SoundManager';
import { Store, StoreType } from './Store';
import { StoreMgr } from './StoreMgr';
import { storage } from './storage';

/**
 * Store passes its live buffer. The copy keeps each message as it was when sent, whatever is
 * written afterwards.
 */
const send = vi.fn((setting: Uint8Array) => setting.slice());
const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});

beforeEach(() => {
  Store.clear();
  App.register({ Misc15: () => ({ sendSetting: send }) as never });
  // Forgets earlier calls but keeps the implementations, so send still copies and warn stays
  // silent.
  vi.clearAllMocks();
});

// Flag 2047 is bit 7 of byte 255, hence 0x80. Slot 8 is the low half of byte 256 + 4 = 260 and
// slot 9 the high half, hence 0x52. A byte keeps 300 - 256 = 44. Larger numbers lie with their
// lowest byte first.
test.each([
  { type: StoreType.bit, key: 2047, value: 1, bytes: { 255: 0x80 } },
  { type: StoreType.int4, key: 8, value: 2, bytes: { 260: 0x52 } }, // slot 9 holds 5
  { type: StoreType.int8, key: 1023, value: 300, reads: 44, bytes: { 1023: 44 } },
  { type: StoreType.int16, key: 600, value: 0xfffe, bytes: { 600: 0xfe, 601: 0xff } },
  { type: StoreType.int32, key: 541, value: 7, bytes: { 541: 7, 542: 0, 543: 0, 544: 0 } },
  { type: StoreType.int32, key: 541, value: -1, bytes: { 541: 255, 544: 255 } },
])('a setting of $type bits takes its place, and each change is one message', ({ type, key, value, reads, bytes }) => {
  Store.setItemServer(9, 5, StoreType.int4, false);
  expect(send).not.toHaveBeenCalled();
  Store.setItemServer(key, value, type);
  expect(Store.getItemServer(key, type)).toBe(reads ?? value);
  expect(Store.getItemServer(9, StoreType.int4)).toBe(5);
  expect(send).toHaveBeenCalledOnce();
  expect(send.mock.results[0]!.value).toMatchObject(bytes);
});

test('a record of finished guides also holds its last one', () => {
  // Bit 31 is the sign, so the plain read gives -2147483647, and only >>> 0 turns it back.
  Store.setItemServer(Store.RECORD_GUIDE, 2 ** 31 + 1, StoreType.int32);
  expect(Store.getItemServer(Store.RECORD_GUIDE, StoreType.int32) >>> 0).toBe(2 ** 31 + 1);
});

test('what does not fit changes nothing and is not sent', () => {
  // Each row breaks one rule: the place is past the last one or negative, 16 exceeds four bits, or
  // the type is unknown. Four bytes from 1021 would end at 1024, one past the buffer.
  const wrong = [
    [2048, 1, StoreType.bit],
    [512, 1, StoreType.int4],
    [9, 16, StoreType.int4],
    [1021, 1, StoreType.int32],
    [-1, 1, StoreType.int8],
    [1, 1, 2 as StoreType],
  ] as const;
  for (const [key, value, type] of wrong) Store.setItemServer(key, value, type);
  expect(warn).toHaveBeenCalledTimes(wrong.length);
  expect(send).not.toHaveBeenCalled();
  expect(Store.serverSetting.every((byte) => byte === 0)).toBe(true);
  // The refused read warns too, so it has to come after the count of warnings.
  expect(Store.getItemServer(1021, StoreType.int32)).toBe(0);
  expect(warn).toHaveBeenLastCalledWith('[Store.getItemServer] int32 index out of range', 1021);
});

test('a new player gets the defaults, everybody else his own settings', () => {
  const userInfo: Record<string, unknown> = {};
  App.register({
    UserController: () => ({ userInfo }) as unknown as UserController,
    SoundManager: () => ({ setBgVolume: () => {}, setEffectVolume: () => {} }) as unknown as SoundManager,
  });
  // Filled with ones, byte 0 has the GAME_SET flag, so this player counts as set up and no default
  // is sent. The bytes past 1024 are cut off.
  StoreMgr.initServerSetting(new Uint8Array(1500).fill(1));
  expect(Store.serverSetting).toHaveLength(1024);
  expect(send).not.toHaveBeenCalled();

  StoreMgr.initServerSetting(new Uint8Array(10));
  expect(Store.serverSetting[1023]).toBe(0);
  expect(userInfo).toMatchObject({ bgMusicSwitch: true, priorityTargetArr: [1, 2, 3], unshowOtherPet: false });
  // Here userInfo is a plain object, so its switches don't reach the buffer, and GAME_SET is the
  // one bit set in byte 0.
  expect(send.mock.results.at(-1)!.value[0]).toBe(1);
});

test('texts on the device come back as they were, lists and records as such', () => {
  expect(Store.getItem('nobody')).toBe('');
  Store.setItem('count', 0);
  expect(Store.getItem('count')).toBe('0');
  Store.setItem('order', [1, 2]);
  expect(Store.getItem('order')).toEqual([1, 2]);
  // The braces make it look like JSON, but parsing fails, and the text comes back with its spaces.
  storage.set('broken', ' {no json} ');
  expect(Store.getItem('broken')).toBe(' {no json} ');
});
