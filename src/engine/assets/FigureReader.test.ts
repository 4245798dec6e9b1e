/*
 * Checks that movements read on demand keep their place and length, using a skeleton of one bone
 * and an empty atlas.
 */
import { AtlasAttachmentLoader, TextureAtlas } from '@esotericsoftware/spine-core';
import { expect, test } from 'vitest';
import { FigureReader } from './FigureReader';

/**
 * The last key sets the duration, so each movement can be told by its seconds.
 */
const turn = (seconds: number) => ({ bones: { root: { rotate: [{}, { time: seconds, value: 90 }] } } });

test('movements keep their order, and each is whole when it is asked for', () => {
  const data = new FigureReader(new AtlasAttachmentLoader(new TextureAtlas(''))).readSkeletonData({
    bones: [{ name: 'root' }],
    animations: { idle: turn(1), run: turn(2), fall: turn(3) },
  });
  const lengths = () => ['run', 'fall', 'run', 'fly'].map((name) => data.findAnimation(name)?.duration);
  expect([lengths(), lengths()]).toEqual([
    [2, 3, 2, undefined],
    [2, 3, 2, undefined],
  ]);
  expect(data.animations.map(({ name, timelines }) => [name, timelines.length])).toEqual([
    ['idle', 0],
    ['run', 1],
    ['fall', 1],
  ]);
});
