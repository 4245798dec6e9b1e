/*
 * Tests the message bus and the groups that register on it. The first two tests use a bus of their
 * own; the group works on the shared `MessageManager.Instance`, so the last test takes its extra
 * listener off again. The console is silenced for each test and restored afterwards.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MessageEventData, MessageManager } from './MessageManager';

beforeEach(() => {
  for (const name of ['log', 'warn'] as const) vi.spyOn(console, name).mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

test('a listener that registered twice hears twice, and leaves one by one', () => {
  const bus = new MessageManager();
  const [hear, owner] = [vi.fn(), {}];
  bus.on('tick', hear, owner);
  bus.on('tick', hear, owner);
  expect(console.warn).toHaveBeenCalledExactlyOnceWith('名为【tick】的事件重复注册侦听器');
  bus.dispatchEvent('tick', 5);
  expect(hear.mock.calls).toEqual([
    ['tick', 5],
    ['tick', 5],
  ]);
  bus.off('tick', hear, owner);
  bus.dispatchEvent('tick');
  // Two calls from the first message and one from the second, as `off` took away one registration
  // of the two.
  expect(hear).toHaveBeenCalledTimes(3);
  bus.off('tick', hear, owner);
  // The call before removed the last registration and the event with it, so only this one logs.
  bus.off('tick', hear, owner);
  expect(console.log).toHaveBeenCalledExactlyOnceWith('名为【tick】的事件不存在');
});

test('changes made by a listener count from the next message on', () => {
  const bus = new MessageManager();
  const last = vi.fn();
  const first = vi.fn(() => {
    bus.off('tick', last);
    bus.dispatchEvent('tick');
  });
  bus.once('tick', first);
  bus.on('tick', last);
  bus.dispatchEvent('tick', 1);
  // `first` has left before it runs, so its own message doesn't call it again. `last` is off the
  // list by then too, but the outer message goes through a copy and still reaches it, once and
  // with 1.
  expect([first.mock.calls.length, last.mock.calls]).toEqual([1, [['tick', 1]]]);
});

test('a group drops only what it registered itself', () => {
  const group = new MessageEventData();
  const [own, other] = [vi.fn(), vi.fn()];
  group.on('tick', own);
  MessageManager.Instance.on('tick', other);
  group.clear();
  group.dispatchEvent('tick');
  expect([own.mock.calls.length, other.mock.calls.length]).toEqual([0, 1]);
  MessageManager.Instance.off('tick', other);
});
