/*
 * Checks how counts on assets are taken and given back, from the loader up to a component that
 * owns what it loads. The host's source is replaced by one in memory, so the files and the moment
 * at which `late.txt` arrives are in the hands of the test. Two tallies are compared: the loader's
 * records in `assetInfoMap` and the engine's references. The loader is static and outlives a test,
 * so counts left behind would show up in the next one.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { assets } from '../../engine/assets/Assets';
import { host } from '../../engine/assets/source';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { BaseLoadResComponent } from './BaseLoadResComponent';
import { LoadUtils } from './LoadUtils';

/**
 * `icons-2` is a further page of the atlas `icons.json`, while `sky-2` has no `sky.json` and
 * stands for itself.
 */
const FILES = [
  'a.txt',
  'b.txt',
  'late.txt',
  'box.tsx',
  'ui/icons.json',
  'ui/icons.webp',
  'ui/icons-2.webp',
  'ui/sky-2.webp',
];
const bytes = new TextEncoder().encode('text');
/** Loads of "late" wait for this. */
let arrive: () => void = () => {};
let opened: string[] = [];

class Owner extends BaseLoadResComponent {}

const owners = () => Object.fromEntries(assets.references);
/**
 * Promises that are ready settle before the test goes on, as a timer runs after the pending
 * microtasks.
 */
const turn = () => new Promise((resolve) => setTimeout(resolve, 0));
const load = (path: string, bundle = 'res') =>
  new Promise((resolve) => LoadUtils.load(path, 'text', resolve, null, bundle));

beforeEach(() => {
  stage.clear();
  opened = [];
  for (const name of ['error', 'log', 'warn'] as const) vi.spyOn(console, name).mockImplementation(() => {});
  host.source = {
    files: async (address) => {
      opened.push(address);
      if (address.endsWith('gone')) throw new Error('no such bundle');
      return FILES;
    },
    bytes: async (_address, file) => {
      // Each read puts its own `resolve` here, so `arrive` ends the latest one.
      if (file === 'late.txt') await new Promise<void>((resolve) => (arrive = resolve));
      return bytes;
    },
    archive: async () => new Map(),
    picture: () => Promise.reject(new Error('none')),
    prefab: async () => ({ tree: { node: {}, components: [], children: [] }, pictures: [] }),
  };
});

test('an asset stays as long as somebody counts on it', async () => {
  expect(await Promise.all([load('a'), load('a')])).toEqual(['text', 'text']);
  expect(LoadUtils.assetInfoMap.get('a')).toMatchObject({ count: 2, resCount: 2 });
  LoadUtils.releaseAsset('a');
  expect(owners()).toEqual({ 'text:res:a': 1 });
  // One count is left, and 1 - 5 is -4: that is logged, the count is set to 0 and the record ends.
  LoadUtils.releaseAsset('a', 5);
  expect([LoadUtils.assetInfoMap.size, owners()]).toEqual([0, {}]);
  expect(console.error).toHaveBeenCalledWith('资源引用计数减多了', 'a', -4, 5);
});

test('a load that was given back is never answered, also when the same key is asked for again', async () => {
  const answers: string[] = [];
  LoadUtils.load('late', 'text', () => answers.push('first'), null, 'res');
  await turn();
  // The only count goes while the file is still being read. That ends the record, and the next
  // load makes a new one under the same key.
  LoadUtils.releaseAsset('late');
  LoadUtils.load('late', 'text', () => answers.push('second'), null, 'res');
  await turn();
  arrive();
  await turn();
  // For a read that began after the first call. If there was none, resolving a promise again does
  // nothing.
  arrive();
  await turn();
  expect(answers).toEqual(['second']);
  expect(LoadUtils.assetInfoMap.get('late')!.count).toBe(1);
  LoadUtils.releaseAsset('late');
  expect(owners()).toEqual({});
});

test('what is missing answers null and leaves nothing behind; a bundle is opened once for all who wait', async () => {
  expect(await load('nothing')).toBeNull();
  expect(await Promise.all([load('a', 'gone'), load('b', 'gone')])).toEqual([null, null]);
  // The second load found the first one waiting for the bundle and joined it.
  expect(opened.filter((name) => name === 'gone')).toHaveLength(1);
  expect([LoadUtils.assetInfoMap.size, owners()]).toEqual([0, {}]);
});

test('a folder is there before the pages that its atlases need later', async () => {
  const fetched: string[] = [];
  const { bytes: read } = host.source;
  host.source.bytes = (address, file) => {
    fetched.push(file);
    return file.endsWith('icons-2.webp') ? new Promise(() => {}) : read(address, file);
  };
  await new Promise((resolve) => LoadUtils.loadDir('ui', resolve, null, 'res'));
  await turn();
  // The read of `icons-2.webp` never settles, and yet the folder has been answered.
  expect(fetched).toEqual(['ui/icons.json', 'ui/icons.webp', 'ui/sky-2.webp', 'ui/icons-2.webp']);
});

test('a component counts each key once and gives everything back with its end', async () => {
  const owner = stage.root.addChild(new Node()).addComponent(Owner);
  await Promise.all([owner.getAsset('a', 'text'), owner.getAsset('a', 'text'), owner.getAsset('b', 'text')]);
  // Three requests, two keys: the second one for `a` adds a count and gives back that of the
  // first.
  expect(owners()).toEqual({ 'text:res:a': 1, 'text:res:b': 1 });
  await expect(owner.getAsset('nothing', 'text')).rejects.toBeNull();
  // The owner ends before the file arrives, so this promise never settles and can't be awaited.
  void owner.getAsset('late', 'text');
  await turn();
  owner.node.destroy();
  arrive();
  await turn();
  expect([LoadUtils.assetInfoMap.size, owners()]).toEqual([0, {}]);
});

test('a prefab goes back by itself with the last of its nodes, also those that are on their way', async () => {
  const owner = stage.root.addChild(new Node()).addComponent(Owner);
  const [first, second] = await Promise.all([owner.getPrefabNode('box'), owner.getPrefabNode('box')]);
  first!.destroy();
  const later = owner.getPrefabNode('box');
  stage.root.addChild(second!).addChild(new Node());
  second!.destroy();
  // Two of three nodes are gone, but the one on its way still keeps the count that they share.
  expect(owners()).toEqual({ 'prefab:res:box': 1 });
  (await later).destroy();
  expect(owners()).toEqual({});
});

test('a component lacks a part while a node is on its way, unless it has called it off', async () => {
  const owner = stage.root.addChild(new Node()).addComponent(Owner);
  const coming = owner.getPrefabNode('box');
  expect(owner.isPending).toBe(true);
  await coming;
  expect(owner.isPending).toBe(false);
  await expect(owner.getPrefabNode('nothing')).rejects.toBeNull();
  expect(owner.isPending).toBe(false);
  void owner.getPrefabNode('box');
  // Drops the owner's tally of coming nodes, whether or not the prefab has arrived.
  owner.clearAllAssets();
  expect(owner.isPending).toBe(false);
});

test('a component that never ran gives back what it loaded, and one that has ended loads nothing', async () => {
  const owner = new Node().addComponent(Owner);
  await owner.getAsset('a', 'text');
  owner.node.destroy();
  // Gets a promise that never settles, and nothing is loaded for it.
  void owner.getAsset('b', 'text');
  await turn();
  expect([LoadUtils.assetInfoMap.size, owners()]).toEqual([0, {}]);
});

test('batches are given back a few in each turn', async () => {
  await Promise.all(['a', 'b'].map((path) => load(path)));
  const progress = vi.fn();
  await new Promise<void>((resolve) =>
    LoadUtils.releaseAssetsBatch([{ path: 'a' }, { path: 'b' }, { path: 'c' }], 2, progress, resolve),
  );
  // Three entries at 2 per pass take two passes. `c` was never loaded: it has no record, so it
  // only adds to the progress.
  expect(progress.mock.calls).toEqual([
    [2, 3],
    [3, 3],
  ]);
  expect(owners()).toEqual({});
});
