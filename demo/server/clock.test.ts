/*
 * Checks dayOf around one midnight: a second earlier is the day before, 86,399 seconds later is
 * still the same day.
 */
import { expect, test } from 'vitest';
import { dayOf, EPOCH_MS } from './clock';

test('a day begins at midnight by the clock on the wall, and the first one was a Wednesday', () => {
  const wednesday = Math.floor((new Date(2026, 4, 6).getTime() - EPOCH_MS) / 1000);
  expect(dayOf(wednesday) - dayOf(wednesday - 1)).toBe(1);
  expect(dayOf(wednesday + 86_399)).toBe(dayOf(wednesday));
  expect(dayOf(wednesday) % 7).toBe(0);
});
