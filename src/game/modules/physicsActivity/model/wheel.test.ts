/*
 * Pins down the arithmetic of the wheel, with angles beyond a full turn and in the other
 * direction.
 */
import { expect, test } from 'vitest';
import { fieldAtBottom, fieldsIn } from './wheel';

// At -20 degrees, 20 / 14.4 is 1.39, hence field 1.
test.each([
  [0, 0],
  [-7.2, 0],
  [-20, 1],
  [-100, 6],
  [-359, 24],
  [-365, 0],
  [5, 24],
])('a wheel turned by %i degrees has field %i at the bottom', (angle, field) => {
  expect(fieldAtBottom(angle)).toBe(field);
});

test('each bit is a field, also the highest', () => expect(fieldsIn(0b101 + 2 ** 24)).toEqual([0, 2, 24]));
