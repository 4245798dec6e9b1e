/*
 * Sends two walkers at each other through the shared `RVOSystem`, with the stage stepped by hand
 * as its clock. They must stand still until `startup`, and then change sides at a distance.
 */
import { expect, test } from 'vitest';
import { stage } from '../../../engine/node/Stage';
import type { Walker } from './Crowd';
import { RVOSystem } from './RVOSystem';

test('two who walk towards each other pass without touching, once the crowd moves', () => {
  const system = RVOSystem.instance;
  const left: Walker = { position: { x: 0, y: 0 }, wanted: { x: 100, y: 0 }, radius: 20 };
  const right: Walker = { position: { x: 400, y: 0 }, wanted: { x: -100, y: 0 }, radius: 20 };
  system.crowd.walkers.push(left, right);
  stage.step(0.1);
  expect(left.position.x).toBe(0);
  system.startup();
  let nearest = Infinity;
  // Four seconds: at 100 pixels a second each would cover 400 alone, the whole gap between them,
  // which leaves time to swap sides.
  for (let i = 0; i < 240; i++) {
    stage.step(1 / 60);
    nearest = Math.min(nearest, Math.hypot(left.position.x - right.position.x, left.position.y - right.position.y));
  }
  expect(nearest).toBeGreaterThan(30);
  expect(left.position.x).toBeGreaterThan(right.position.x);
  system.refresh();
  expect([system.crowd.walkers.length, system.rvoTag]).toEqual([0, 1]);
});
