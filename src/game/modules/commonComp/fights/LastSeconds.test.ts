/*
 * Feeds seconds to LastSeconds and checks that the burst starts at 1, or at 0 if 1 was skipped,
 * and doesn't start again.
 */
import { expect, test } from 'vitest';
import { Label } from '../../../../engine/components/Label';
import { Node } from '../../../../engine/node/Node';
import { LastSeconds } from './LastSeconds';

test.each([
  ['each second', [3, 2, 1]],
  ['a second skipped', [3, 2, 0]],
])('the end of a fight bursts once: %s', (_, seconds) => {
  const clock = new Node().addComponent(LastSeconds);
  const final = new Node();
  Object.assign(clock, { edge: new Node(), final, lab: new Node().addComponent(Label) });
  final.active = clock.edge.active = false;
  const scales = seconds.map((left) => {
    clock.show(left);
    // False while the burst is hidden, then the scale of 0.3 with which it begins.
    return final.active && final.scale;
  });
  expect(scales).toEqual([false, false, 0.3]);
  // Set by hand, so that a second burst would show by putting it back to 0.3.
  final.scale = 1;
  clock.show(-1);
  expect(final.scale).toBe(1);
});
