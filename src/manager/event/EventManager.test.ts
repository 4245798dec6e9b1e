/*
 * Tests the manager's two sets of listeners, then the priority bus by itself. The manager tests
 * use the shared instance and have to take their listeners away again. The bus tests build a fresh
 * bus with `chorus`, whose `emit` returns the letters of the listeners in the order in which they
 * were called.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { guard } from '../../engine/guard';
import { EventBus } from './EventBus';
import { EventManager } from './EventManager';

/**
 * Adds events to the catalogues for the type checker alone; at run time they are plain strings.
 */
declare module './EventMap' {
  interface EventMap {
    TEST_VALUES: [a: number, b: number];
    TEST_NAMED: [name: string, a: number];
  }
  interface PriorityEventMap {
    TEST_PRIORITY: [a: number, b: number];
  }
}

beforeEach(() => {
  for (const name of ['log', 'error'] as const) vi.spyOn(console, name).mockImplementation(() => {});
});
afterEach(() => vi.restoreAllMocks());

test('what is sent arrives, for some events with the name first', () => {
  const events = EventManager.getInstance();
  const report = vi.spyOn(guard, 'report').mockImplementation(() => {});
  const [hear, hearNamed, owner] = [vi.fn(), vi.fn(), {}];
  const broken = (): never => {
    throw new Error('broken');
  };
  events.on('TEST_VALUES', broken, owner);
  events.on('TEST_VALUES', hear, owner);
  events.on('TEST_NAMED', hearNamed, owner);
  events.emitEvent('TEST_VALUES', 3, 4);
  events.dispatchEvent('TEST_NAMED', 3);
  // @ts-expect-error The second value is missing.
  events.emitEvent('TEST_VALUES', 3);
  // The listener after the broken one still hears both events. The missing value is an error of
  // types only, so the call arrives with one.
  expect(hear.mock.calls).toEqual([[3, 4], [3]]);
  expect(hearNamed.mock.calls).toEqual([['TEST_NAMED', 3]]);
  expect(report.mock.calls[0]![1]).toContain('TEST_VALUES');
  events.targetOff(owner);
  expect([events.hasEventListener('TEST_VALUES'), events.hasEventListener('TEST_NAMED')]).toEqual([false, false]);
});

test('without an owner, only what belongs to the manager goes', () => {
  const events = EventManager.getInstance();
  const [own, other] = [vi.fn(), vi.fn()];
  events.addListener('TEST_PRIORITY', own);
  events.addListener('TEST_PRIORITY', other, {});
  // The owner defaults to the manager itself, which also owns `own`; the listener with its own
  // object stays.
  events.removeListenerAll();
  events.dispatch('TEST_PRIORITY', 1, 2);
  expect([own.mock.calls.length, other.mock.calls]).toEqual([0, [[1, 2]]]);
  events.clear();
});

/** A bus with one listener for each letter, and what they hear. */
function chorus(letters: string) {
  const bus = new EventBus();
  const heard: string[] = [];
  const owner = {};
  const sing = Object.fromEntries([...letters].map((letter) => [letter, vi.fn(() => void heard.push(letter))]));
  const emit = (): string => {
    heard.length = 0;
    bus.emit('song');
    return heard.join('');
  };
  return { bus, owner, sing, emit };
}

test('higher priorities hear first, and a paused listener keeps its place', () => {
  const { bus, owner, sing, emit } = chorus('abc');
  bus.on('song', sing.a!, owner);
  bus.on('song', sing.b!, owner);
  bus.on('song', sing.c!, owner, 5);
  bus.on('song', sing.a!, owner, 9); // a second time: refused
  // `c` with 5 goes before the two with 0. Had the refused call counted, `a` would come first with
  // 9.
  expect(emit()).toBe('cab');
  bus.pause('song', sing.a, owner);
  expect([emit(), bus.getListenerCount('song')]).toEqual(['cb', 2]);
  bus.resumeAll(owner);
  expect(emit()).toBe('cab');
  bus.offAll(owner);
  expect(bus.getAllTypes()).toEqual([]);
});

test('listeners may come and go while an event is told', () => {
  const { bus, owner, sing, emit } = chorus('abc');
  // Replaces the first call of `a`, which therefore sings nothing itself. It marks the old `b` and
  // `c` as removed and adds a new `b` once, as the second try is a duplicate. The inner event
  // calls `a` and the new `b`. The outer one then skips its old `b` and `c`, and doesn't know the
  // new `b`.
  sing.a!.mockImplementationOnce(() => {
    bus.off('song', sing.b, owner);
    bus.on('song', sing.b!, owner);
    bus.on('song', sing.b!, owner);
    bus.off('song', sing.c, owner);
    bus.emit('song');
  });
  for (const letter of 'abc') bus.on('song', sing[letter]!, owner);
  expect(emit()).toBe('ab'); // told by the inner event alone
  expect(emit()).toBe('ab');
});

test('a listener for one time stays until it has succeeded', () => {
  const { bus, owner, sing, emit } = chorus('ab');
  sing.a!.mockImplementationOnce(() => {
    throw new Error('broken');
  });
  bus.once('song', sing.a!, owner);
  bus.on('song', sing.b!, owner);
  // First `a` throws and stays, then it succeeds and goes, so the third event reaches `b` alone.
  expect([emit(), emit(), emit()]).toEqual(['b', 'ab', 'b']);
});
