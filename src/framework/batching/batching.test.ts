/*
 * Tests how skeletons get a place in the shared atlases and lose it again. The render texture is a
 * stub that notes what is copied into it, so no atlas is really drawn. Before each test a new
 * scene gets a layer with a batch on it; the tests add figures there, step the stage by a frame
 * and then read each skeleton's place. MyAtlasManager is shared by all tests, which is why its
 * settings are put back between them.
 */
import { AtlasAttachmentLoader, SkeletonJson, TextureAtlas } from '@esotericsoftware/spine-core';
import { beforeEach, expect, test, vi } from 'vitest';
import { Skeleton } from '../../engine/components/Skeleton';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { renderTextures } from '../../engine/parts/RenderTexture';
import { Logger } from '../log/Logger';
import { BatchCommponent } from './BatchCommponent';
import { MyAtlasManager } from './MyAtlasManager';

Logger.setTags(0);
const copies: unknown[] = [];
renderTextures.create = (width, height) =>
  ({ texture: {}, width, height, drawTextureAt: (texture: unknown) => copies.push(texture), destroy() {} }) as never;

/** A figure of one slot, with a texture of its own. */
function figure(width: number, height = width) {
  const listeners: (() => void)[] = [];
  const texture = {
    source: { pixelWidth: width, pixelHeight: height },
    once: (_: string, listener: (texture: object) => void, target: object) =>
      listeners.push(() => listener.call(target, texture)),
    // Plays the release of the texture. The list is emptied before the listeners run, so a second
    // call doesn't reach them again.
    free: () => listeners.splice(0).forEach((listener) => listener()),
  };
  const atlas = new TextureAtlas(
    `page.png\nsize:${width},${height}\nfilter:Linear,Linear\nhead\nbounds:0,0,${width},${height}\n`,
  );
  const page = { texture, setFilters() {}, setWraps() {}, getImage: () => ({ width, height }) };
  for (const one of atlas.pages) one.setTexture(page as never);
  // The attachment is called 'head' like the region in the atlas text, because the loader finds
  // the region by that name.
  const data = new SkeletonJson(new AtlasAttachmentLoader(atlas)).readSkeletonData({
    skeleton: { spine: '4.3.0' },
    bones: [{ name: 'root' }],
    slots: [{ name: 'head', bone: 'root', attachment: 'head' }],
    skins: [{ name: 'default', attachments: { head: { head: { width, height } } } }],
  });
  return { texture, data };
}

let layer: Node;
let batch: BatchCommponent;
beforeEach(() => {
  stage.run(new Node('scene'));
  layer = stage.scene!.addChild(new Node('layer'));
  batch = layer.addComponent(BatchCommponent);
  Object.assign(MyAtlasManager, { enabled: true, maxAtlasCount: 6 });
  // Emptied in place, since the stub above pushes to this very array.
  copies.length = 0;
});
const add = ({ data }: Pick<ReturnType<typeof figure>, 'data'>, parent = layer, name = 'unit'): Skeleton => {
  const skeleton = parent.addChild(new Node(name)).addComponent(Skeleton);
  skeleton.data = data;
  return skeleton;
};
const frame = (): void => stage.step(1 / 60);

test('whoever appears draws from the atlas with the next frame, and all of his kind from one copy', () => {
  const slime = figure(256, 128);
  const [first, second] = [add(slime), add(slime)];
  const late = layer.addChild(new Node('late')).addComponent(Skeleton);
  frame();
  // An atlas is 2048 wide and high here, so the figure takes 256 / 2048 = 1/8 of the width and 128
  // / 2048 = 1/16 of the height.
  expect([first, second].map(({ place }) => place?.rect)).toEqual(Array(2).fill([0, 0, 1 / 8, 1 / 16]));
  // Two skeletons with the same texture cost one copy, and one without data has no place.
  expect([copies, late.place]).toEqual([[slime.texture], null]);
  const ghost = figure(64);
  late.data = ghost.data;
  // This one already has a place; with other data it must move to the new texture's place.
  first.data = ghost.data;
  frame();
  expect([late, first].map(({ place }) => place?.origin)).toEqual([ghost.texture, ghost.texture]);
});

test('bosses, the ground and what is too large draw by themselves', () => {
  const slime = figure(64);
  const boss = layer.addChild(new Node('uncombined'));
  // One is kept out by its parent's name, one by its own, and the last because 2049 is one more
  // than the atlas's 2048.
  const alone = [add(slime, boss), add(slime, layer, 'map_object'), add(figure(2049))];
  frame();
  batch._forceReBatch();
  expect([alone.map(({ place }) => place), MyAtlasManager.atlasCount]).toEqual([[null, null, null], 0]);
  MyAtlasManager.textureSize = 1024;
  add(figure(1025));
  frame();
  expect(MyAtlasManager.atlasCount).toBe(0);
  // beforeEach doesn't set the size, so it is put back here for the tests that follow.
  MyAtlasManager.textureSize = 2048;
});

test('they get their own textures back when the atlases go', () => {
  // The functions read `layer` and `batch` when they are called, so each turn of the loop ends the
  // pair that the turn before has set up.
  const ends = [
    () => (MyAtlasManager.enabled = false),
    () => batch.cleanup(),
    () => layer.destroy(),
    () => stage.run(new Node('next')),
  ];
  for (const end of ends) {
    const skeleton = add(figure(64));
    frame();
    expect(skeleton.place).not.toBeNull();
    skeleton.node.detach(); // it waits in a pool
    end();
    expect(skeleton.place).toBeNull();
    layer = new Node('layer');
    batch = layer.addComponent(BatchCommponent);
    stage.scene!.addChild(layer);
    // The first way of ending switches the atlases off, and the next turn needs them again.
    MyAtlasManager.enabled = true;
  }
});

test('full atlases are packed anew when something in them has gone', () => {
  MyAtlasManager.maxAtlasCount = 1;
  const large = [1, 2, 3, 4].map(() => figure(1024, 2048));
  const [gone, , , waiting] = large.map((one) => {
    const skeleton = add(one);
    frame();
    return skeleton;
  });
  // The expected count is 2 although `maxAtlasCount` is 1, so don't read that setting as the plain
  // number of atlases.
  expect([MyAtlasManager.atlasCount, waiting!.place]).toEqual([2, null]);
  // Room is made by both steps, the node's end and the texture's release. The small figure then
  // arrives as a newcomer, and the waiting one must have its place two frames later.
  gone!.node.destroy();
  large[0]!.texture.free();
  add(figure(8));
  frame();
  frame();
  expect(waiting!.place).not.toBeNull();
});

test('whoever looks at the atlases sees them no longer than they are there', () => {
  const slime = figure(64);
  const skeleton = add(slime);
  frame();
  const view = MyAtlasManager.showDebug(true)!;
  skeleton.node.destroy();
  slime.texture.free();
  // Neither a tap nor another frame is needed: the view goes together with the last atlas.
  expect([MyAtlasManager.atlasCount, view.isValid]).toEqual([0, false]);
});

test('an hour of maps fills no atlas for good', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const kinds = Array.from({ length: 60 }, () => figure(700));
  for (let visit = 0; visit < 120; visit++) {
    const map = stage.scene!.addChild(new Node('map'));
    const crowd = map.addComponent(BatchCommponent);
    MyAtlasManager.enabled = true;
    // A visit takes 20 neighbouring kinds out of 60, so no two units share a texture. The start
    // moves on by 7 each time, which mixes known kinds with new ones.
    const units = Array.from({ length: 20 }, (_, i) => add(kinds[(visit * 7 + i) % kinds.length]!, map));
    frame();
    // Of figures 700 wide and high, 2 fit beside each other in 2048, and 2 such rows make 4 an
    // atlas: 20 units need 5.
    expect([units.every(({ place }) => place), MyAtlasManager.atlasCount]).toEqual([true, 5]);
    crowd.cleanup();
    map.destroy();
    // No texture has been freed, so the atlases must go without waiting for that.
    expect(MyAtlasManager.atlasCount).toBe(0);
  }
  expect(warn).not.toHaveBeenCalled();
});
