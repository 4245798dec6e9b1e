/*
 * Runs TileMap on a map file made in memory, from loading through the assets to the nodes built
 * from it. A fake source answers every request for bytes with the same JSON and every picture with
 * one size, so neither disk nor network takes part. The stage and the assets are shared, so both
 * are emptied before each test. One test checks places and texture cuts, the other which pieces of
 * ground are visible after a step.
 */
import { beforeEach, expect, test } from 'vitest';
import { assets } from '../assets/Assets';
import { host } from '../assets/source';
import { Lens } from '../node/Lens';
import { Node } from '../node/Node';
import { stage } from '../node/Stage';
import { TileMap } from './TileMap';

/**
 * The grass picture comes to 416 pixels a side: margins of 2 + 2, four tiles of 100 and three gaps
 * of 4. The source below reports that size.
 */
const file = {
  orientation: 'orthogonal',
  width: 40,
  height: 24,
  tilewidth: 100,
  tileheight: 100,
  tilesets: [
    {
      firstgid: 1,
      image: '../ground/grass.png',
      columns: 4,
      tilewidth: 100,
      tileheight: 100,
      margin: 2,
      spacing: 4,
      tilecount: 16,
    },
    {
      firstgid: 17,
      columns: 0,
      tilewidth: 80,
      tileheight: 60,
      tilecount: 1,
      tiles: [{ id: 0, image: '../object/oak.png' }],
    },
  ],
  layers: [
    { type: 'tilelayer', name: 'ground', visible: true, opacity: 1, data: Array(40 * 24).fill(6) },
    {
      type: 'objectgroup',
      name: 'object_high_1',
      visible: true,
      opacity: 1,
      objects: [{ id: 7, name: '', x: 300, y: 500, width: 80, height: 60, gid: 17, visible: true }],
    },
    {
      type: 'objectgroup',
      name: 'entity',
      visible: true,
      opacity: 1,
      objects: [
        {
          id: 8,
          name: 'spawn_point',
          x: 50,
          y: 100,
          width: 0,
          height: 0,
          visible: true,
          properties: [{ name: 'cfgId', value: 3 }],
        },
      ],
    },
  ],
};

beforeEach(() => {
  stage.clear();
  assets.bundles.clear();
  host.source = {
    files: async () => ['map/tmx_1/1.json', 'map/ground/grass.png', 'map/object/oak.png'],
    bytes: async () => new TextEncoder().encode(JSON.stringify(file)),
    archive: async () => new Map(),
    picture: async () => ({ texture: null, width: 416, height: 416 }),
    prefab: () => Promise.reject(new Error('none')),
  };
});

test('objects keep what the editor gave them, in map pixels from below, and tiles are cut with their surroundings', async () => {
  const map = stage.root.addChild(new Node('map')).addComponent(TileMap);
  map.data = await assets.load('map', 'map/tmx_1/1');
  expect(map.size).toEqual({ width: 4000, height: 2400 });
  // The file counts y from the top: 2400 - 100 = 2300.
  expect(map.groupsOf('entity')[0]!.objects).toMatchObject([
    { id: 8, name: 'spawn_point', x: 50, y: 2300, properties: { cfgId: 3 } },
  ]);
  // 2400 - 500 = 1900, without taking off the height: the y of an object with a gid is its lower
  // edge.
  const oak = map.node.find('img7')!;
  expect([oak.parent!.name, oak.x, oak.y, oak.width]).toEqual(['object_high_1', 300, 1900, 80]);
  const { frame, bleed } = map.data.layers[0]!.tiles![0]!; // the sixth tile: second column, second row
  // Column 1 starts at 2 + 104 = 106. One pixel of bleed on each side makes that 105, and the
  // width 102.
  expect([frame.u0 * 416, frame.v0 * 416, frame.width, bleed]).toEqual([105, 105, 102, 1]);
});

test('only the ground in the window is drawn, also through the camera', async () => {
  const node = stage.root.addChild(new Node('map'));
  const lens = new Lens(node);
  const map = node.addComponent(TileMap);
  map.data = await assets.load('map', 'map/tmx_1/1');
  // Counts visible flags, not quads: the fake picture has no texture, so the ground paints
  // nothing.
  const drawn = () => map.node.children[0]!.children.filter(({ view }) => view.visible).length;
  stage.step(0);
  expect(drawn()).toBe(4); // of 15 pieces of 800 pixels
  lens.look(1500, 900);
  stage.step(0);
  expect(drawn()).toBe(6);
});
