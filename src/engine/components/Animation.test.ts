/*
 * Steps the stage by hand in fixed times and reads the animated values from the nodes, so each
 * expectation can be worked out from the keys. The first test takes one component through playing
 * on load, ending, a missing name, a changed speed and a stop. The second follows the sprite's
 * frame instead, and the references its pictures hold.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { assets } from '../assets/Assets';
import { host } from '../assets/source';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { Animation, type AnimationClip } from './Animation';
import { Sprite } from './Sprite';

/**
 * The single opacity key holds before and after its time, so 100 shows from the start. No node is
 * called tail, so that track is left out.
 */
const jump: AnimationClip = {
  name: 'jump',
  seconds: 1,
  tracks: {
    '': { opacity: [[0.5, 100]] },
    'body/arm': {
      y: [
        [0, 0],
        [0.5, 100, 'quadIn'],
        [1, 0],
      ],
    },
    tail: { x: [[0, 5]] },
  },
};
const spin: AnimationClip = {
  name: 'spin',
  seconds: 0.4,
  repeats: true,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [0.4, 360],
      ],
    },
  },
};

beforeEach(() => stage.clear());

test('clips play by name to their end, and a missing one is skipped', () => {
  const node = new Node();
  const arm = node.addChild(new Node('body')).addChild(new Node('arm'));
  const animation = node.addComponent(Animation);
  animation.clips = [jump, spin];
  const ended: string[] = [];
  node.on('animationFinished', (clip) => ended.push(clip));
  stage.root.addChild(node);
  const run = (frames: number) => {
    for (let i = 0; i < frames; i++) stage.step(0.05);
  };

  expect([animation.current, node.opacity]).toEqual(['jump', 100]);
  run(5);
  expect(arm.y).toBeCloseTo(50);
  // At 0.75 seconds the way from 100 to 0 is half done, and quadIn makes that a quarter: 75.
  run(10);
  expect(arm.y).toBeCloseTo(75);
  run(5);
  expect([arm.y, animation.current, ended]).toEqual([0, '', ['jump']]);

  expect([animation.play('fly'), animation.current]).toEqual([0, '']);
  animation.speed = 2;
  expect(animation.play('spin', 0.1)).toBe(0.4);
  // Four steps at double speed add 0.4 to the 0.1 it began at; 0.5 wraps to 0.1, a quarter of the
  // turn.
  run(4);
  expect(node.angle).toBeCloseTo(90);
  animation.stop();
  run(4);
  expect([node.angle, ended.length]).toEqual([expect.closeTo(90), 1]);
});

test('pictures follow one another, and are given back with the node', async () => {
  host.source = {
    ...host.source,
    files: async () => ['a.png', 'b.png'],
    picture: async (_address, file) => ({ texture: null, width: file === 'a.png' ? 20 : 40, height: 10 }),
  };
  const node = new Node();
  const sprite = node.addComponent(Sprite);
  node.addComponent(Animation).clips = [{ name: 'blink', seconds: 0.2, repeats: true, pictures: ['a', 'b'] }];
  stage.root.addChild(node);
  await vi.waitFor(() => expect(assets.get('frame', 'b')).not.toBeNull());
  const widths = Array.from({ length: 4 }, () => {
    stage.step(0.1);
    return sprite.frame?.width;
  });
  // Drawn at half size, a is 10 wide and b 20. The first step reaches 0.1 seconds, where b begins,
  // and the second wraps to a.
  expect(widths).toEqual([20, 10, 20, 10]);
  node.destroy();
  expect(assets.references.size).toBe(0);
});
