import { expect, test } from 'vitest';
import { assets } from './Assets';
import { host } from './source';

const ATLAS = {
  image: 'things.webp',
  later: 'things-2.webp',
  scale: 2,
  frames: {
    near: { x: 0, y: 0, w: 20, h: 10 },
    far: { x: 20, y: 0, w: 40, h: 10, later: true },
    alone: { x: 0, y: 0, w: 40, h: 10, page: 'alone.webp' },
  },
};

test('a picture of an atlas brings only the page that it lies on, the atlas brings all', async () => {
  const loaded: string[] = [];
  host.source = {
    ...host.source,
    files: async () => ['ui/things.json', 'ui/things.webp', 'ui/things-2.webp', 'ui/alone.webp'],
    bytes: async () => new TextEncoder().encode(JSON.stringify(ATLAS)),
    picture: async (_address, file) => {
      loaded.push(file);
      return { texture: null, width: file === 'ui/things.webp' ? 40 : 80, height: 10 };
    },
  };
  expect(await assets.load('frame', 'ui/things/near')).toMatchObject({ width: 10, u1: 0.5 });
  expect(await assets.load('frame', 'ui/things/alone')).toMatchObject({ width: 20, u1: 0.5 });
  expect(loaded).toEqual(['ui/things.webp', 'ui/alone.webp']);
  expect(assets.take('frame', 'ui/things/far')).toBeNull();
  expect((await assets.load('atlas', 'ui/things')).get('far')).toMatchObject({ width: 20, u0: 0.25, u1: 0.75 });
  expect(loaded).toEqual(['ui/things.webp', 'ui/alone.webp', 'ui/things-2.webp']);
  expect(assets.take('frame', 'ui/things/far')).toMatchObject({ width: 20, u0: 0.25, u1: 0.75 });
  await expect(assets.load('frame', 'ui/things/nothing')).rejects.toThrow('no picture nothing');

  for (const name of ['near', 'alone', 'far']) assets.release('frame', `ui/things/${name}`);
  assets.release('atlas', 'ui/things');
  expect(assets.references.size).toBe(0);
});

test('of a page that came smaller, a picture shows nothing of its neighbours, and small ones keep their size', async () => {
  const frames = { flag: { x: 20, y: 0, w: 40, h: 20 }, line: { x: 20, y: 20, w: 40, h: 4 } };
  host.source = {
    ...host.source,
    files: async () => ['ui/signs.json', 'ui/signs.webp'],
    bytes: async () => new TextEncoder().encode(JSON.stringify({ image: 'signs.webp', scale: 2, frames })),
    picture: async () => ({ texture: { source: { width: 40 }, destroy() {} } as never, width: 80, height: 40 }),
  };
  await assets.loadBundle('small');
  const signs = await assets.load('atlas', 'ui/signs', 'small');
  expect(signs.get('flag')).toMatchObject({ width: 20, u0: 21 / 80, u1: 59 / 80, v0: 1 / 40, v1: 19 / 40 });
  expect(signs.get('line')).toMatchObject({ height: 2, v0: 20.25 / 40, v1: 23.75 / 40 });
  assets.release('atlas', 'ui/signs', 'small');
});
