/*
 * Checks the reward animation by stepping the stage by hand in hundredths of a second, so that
 * each phase is met at a known moment.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { RewardAnimation } from './RewardAnimation';

const run = (seconds: number): void => {
  for (let i = 0; i < Math.round(seconds * 100); i++) stage.step(0.01);
};

let parent: Node;
beforeEach(() => {
  stage.clear();
  parent = stage.root.addChild(new Node('bar'));
});

test('the icons burst, fly to the counter and vanish', () => {
  const callback = vi.fn();
  const config = { particleCount: 30, radius: 200 };
  const animation = RewardAnimation.createAndPlay('', parent, 100, 50, 400, 300, config, callback, parent);
  animation.play(''); // it plays already
  run(0.35);
  const [first, second] = animation.node.children;
  expect(animation.node.children).toHaveLength(30);
  // Icon 0 leaves at angle 0, so its x is the radius of 200 times 0.5 to 1.
  expect(first!.x).toBeGreaterThanOrEqual(100);
  expect(first!.x).toBeLessThanOrEqual(200);
  expect(first!.scale).toBeCloseTo(0.5);
  run(0.6);
  // Relative to the animation's node: 400 - 100 and 300 - 50.
  expect([first!.x, first!.y]).toEqual([300, 250]);
  expect(second!.opacity).toBeLessThan(255);
  expect(callback).not.toHaveBeenCalled();
  // The last of the 30 icons has faded about 1.29 s after the burst begins: 0.35 + 0.29 + 0.5 +
  // 0.15.
  run(0.5);
  expect(callback.mock.contexts).toEqual([parent]);
  run(0.1);
  expect(parent.children).toEqual([]);
});

test('it ends silently with its parent', () => {
  const callback = vi.fn();
  RewardAnimation.createAndPlay('', parent, 0, 0, 10, 10, null, callback);
  run(0.1);
  parent.destroy();
  run(2);
  expect(callback).not.toHaveBeenCalled();
});
