/*
 * Draws a skeleton of two slots through the assembler and reads back the numbers that its first
 * part writes. One assembler and one shape serve all steps, so each step starts from what the last
 * one showed. `built` gets a list of parts at each build, which tells a new batch from a refilled
 * one.
 */
import { AtlasAttachmentLoader, Physics, Skeleton, SkeletonJson, TextureAtlas } from '@esotericsoftware/spine-core';
import { expect, test } from 'vitest';
import { View } from '../node/View';
import { MySpineAssembler } from './MySpineAssembler';
import { LOOK_SIZE, type Part } from './Part';
import { Shape } from './Shape';

/**
 * Also the `origin` further down: a run compares by identity before it takes the shared texture.
 */
const texture = {};
const atlas = new TextureAtlas(`page.png
size:100,100
filter:Linear,Linear
open
bounds:0,0,50,100
shut
bounds:50,0,50,100
`);
for (const page of atlas.pages)
  page.setTexture({ texture, setFilters() {}, setWraps() {}, getImage: () => ({ width: 100, height: 100 }) } as never);
const picture = { width: 50, height: 100 };
const data = new SkeletonJson(new AtlasAttachmentLoader(atlas)).readSkeletonData({
  skeleton: { spine: '4.3.0' },
  bones: [{ name: 'root', x: 10 }],
  slots: [
    { name: 'eye', bone: 'root', attachment: 'open' },
    { name: 'tear', bone: 'root' },
  ],
  skins: [{ name: 'default', attachments: { eye: { open: picture, shut: picture }, tear: { open: picture } } }],
});

test('other pictures take the place of the first, in the batch and in a shared texture', () => {
  const skeleton = new Skeleton(data);
  const shape = new Shape();
  const built: (readonly Part[])[] = [];
  const view = Object.assign(new View(), { groupTransform: { a: 2, b: 0, c: 0, d: 2, tx: 100, ty: 0 } });
  const assembler = new MySpineAssembler(view, data, (parts) => built.push(parts));
  /** The left and right edge of each picture, and the part of the texture that it shows. */
  const draw = () => {
    skeleton.updateWorldTransform(Physics.update);
    assembler.draw(shape.take(skeleton));
    const [part] = built.at(-1)!;
    const places = new Float32Array(part!.attributeSize * 2);
    const looks = new Float32Array(part!.attributeSize * LOOK_SIZE);
    part!.writePlaces(places, 0);
    part!.writeLooks(looks, new Uint32Array(looks.buffer), 0, 0);
    const span = (numbers: Float32Array, from: number, step: number) => {
      const corners = [0, 1, 2, 3].map((corner) => numbers[from + corner * step]!);
      return [Math.min(...corners), Math.max(...corners)];
    };
    // A region has four corners, so the second slot starts at corner 4. It has room even while
    // empty, because the skin holds a picture for it.
    return [0, 4].map((first) => [span(places, first * 2, 2), span(looks, first * LOOK_SIZE, LOOK_SIZE)]);
  };

  const nothing = [0, 0];
  // The region is 50 wide around the bone at 10, so -15 to 35; doubled and moved by 100, that is
  // 70 to 170.
  expect(draw()).toEqual([
    [
      [70, 170],
      [0, 0.5],
    ],
    [nothing, nothing],
  ]);
  skeleton.setAttachment('eye', 'shut');
  skeleton.setAttachment('tear', 'open');
  expect(draw()).toEqual([
    [
      [70, 170],
      [0.5, 1],
    ],
    [
      [70, 170],
      [0, 0.5],
    ],
  ]);
  skeleton.setAttachment('tear', '');
  // Still one build: all pictures are regions of one page and fit the rooms made at first.
  expect([draw()[1]![0], built.length]).toEqual([nothing, 1]);

  const shared = {} as never;
  // Builds anew at once, as there are runs already. `shut` spans 0.5 to 1, which becomes 0.25 +
  // 0.5 * 0.125 = 0.3125 and 0.25 + 0.125 = 0.375.
  assembler.drawFrom({ origin: texture as never, texture: shared, rect: [0.25, 0.5, 0.125, 0.0625] }, true);
  expect([draw()[0]![1], built.at(-1)![0]!.texture]).toEqual([[0.3125, 0.375], shared]);
});
