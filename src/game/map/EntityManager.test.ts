/*
 * Steps the frame timer by hand and notes what the registry hands to its receiver, one string per
 * call. Each test begins with a fresh registry and receiver; the last cases check rectangles
 * alone.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { UnitType } from '../../config/GameDefine';
import { framework } from '../../framework/Framework';
import { VoEntity } from '../unit/VoEntity';
import { Bound } from './Bound';
import { EntityManager } from './EntityManager';

const [HERE, THERE] = [1, 2];
let told: string[];

/**
 * A real VoEntity is needed, as the registry tests heroes with instanceof.
 */
function record(handler: string, unitType = UnitType.Monster): VoEntity {
  return Object.assign(new VoEntity(), { handler, unitType });
}
/** What the map of `HERE` has been told in so many frames. */
function after(frames: number): string[] {
  // A new array each time, so lists returned earlier don't grow.
  told = [];
  for (let i = 0; i < frames; i++) framework.timer._update();
  return told;
}

beforeEach(() => {
  // Drops the shared instance, so the next access makes one without scenes or receiver.
  EntityManager.instance.destroy();
  const onEntityUpdate = (_: unknown, records: readonly { handler: string }[]): void =>
    void told.push(records.map(({ handler }) => handler).join());
  EntityManager.instance.initSize(0, 0, { sceneId: HERE, onEntityUpdate });
});

test('the map hears of all records of its scene at every third frame, while any scene that has just changed has some', () => {
  const { instance } = EntityManager;
  const [first, second] = [record('a'), record('a')];
  instance.add(first, HERE);
  instance.add(second, HERE);
  instance.add(record('b'), THERE);
  expect(after(6)).toEqual(['a', 'a']);
  expect(instance.getEntityById('a', HERE)).toBe(first);
  instance.remove(second, HERE);
  expect(instance.getEntityList(HERE)).toEqual([first]);
  // Emptying any scene stops the one shared loop, though HERE still holds a record; the next add
  // restarts it.
  instance.clear(THERE);
  expect([after(3), instance.getEntityList(THERE)]).toEqual([[], []]);
  instance.add(record('c'), HERE);
  expect(after(3)).toEqual(['a,c']);
  instance.clear();
  expect(instance.getEntityList(HERE)).toBeUndefined();
});

test("heroes don't wait for their turn", () => {
  vi.useFakeTimers();
  const { instance } = EntityManager;
  instance.add(record('hero', UnitType.Hero), HERE);
  instance.clear(THERE); // the loop rests
  after(1);
  // Only the 100 ms call that add scheduled can deliver the hero now.
  vi.advanceTimersByTime(100);
  expect(after(1)).toEqual(['hero']);
  vi.useRealTimers();
});

// Across the corner, 10 - 6 gives width 4 and 10 - 7 height 3; touching at x = 10 isn't overlap.
test.each([
  ['beside it', [10, 0, 5, 5], [10, 0, 5, 5]],
  ['across its corner', [6, 7, 20, 20], [6, 7, 4, 3]],
  ['within it', [2, 2, 3, 3], null],
  ['around it', [-1, -1, 20, 20], null],
])('a rectangle %s', (_, other, expected) => {
  const bound = new Bound(0, 0, 10, 10);
  const range = bound.getNonIntersectingRange(new Bound(...(other as [number, number, number, number])));
  expect(range && [range.x, range.y, range.width, range.height]).toEqual(expected);
});
