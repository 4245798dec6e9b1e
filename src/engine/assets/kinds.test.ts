/*
 * Runs the shared `assets` against hand-written sources, so that fetches can be logged or held
 * back. Each test spreads the present `host.source` and replaces just the calls it needs, so an
 * earlier test's replacements stay underneath. Each ends by expecting `assets.references` to be
 * empty, which fails if a load leaves something counted.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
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
      // The page's width decides the shares: near ends at 20 of 40, so u1 is 0.5, and far runs
      // from 20 to 60 of 80, so 0.25 to 0.75.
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

  // far came from `take` alone, yet is released too: a `take` that succeeds counts as a use, while
  // one that gives null doesn't.
  for (const name of ['near', 'alone', 'far']) assets.release('frame', `ui/things/${name}`);
  assets.release('atlas', 'ui/things');
  expect(assets.references.size).toBe(0);
});

test('pictures that nobody has any more stay for whoever asks again, until newer ones need their room', async () => {
  const log: string[] = [];
  host.source = {
    ...host.source,
    files: async () => ['a.webp', 'b.webp', 'c.webp'],
    picture: async (_address, file) => {
      log.push(`+${file}`);
      const source = { pixelWidth: 2048, pixelHeight: 2048 };
      return { texture: { source, destroy: () => log.push(`-${file}`) } as never, width: 2048, height: 2048 };
    },
  };
  await assets.loadBundle('spare');
  const show = async (path: string): Promise<void> => {
    await assets.load('frame', path, 'spare');
    assets.release('frame', path, 'spare');
  };
  for (const path of ['a', 'b', 'a', 'c', 'a', 'b']) await show(path);
  // There is room for two pictures of this size. When c comes, b goes, since a was shown again
  // after it; when b returns, c goes for the same reason.
  expect(log).toEqual(['+a.webp', '+b.webp', '+c.webp', '-b.webp', '+b.webp', '-c.webp']);
  expect(assets.references.size).toBe(0);
});

test('a screen opens with its first page, but not never if that one hangs', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const tree = { node: {}, components: [], children: [] };
  let arrive = (): void => {};
  host.source = {
    ...host.source,
    files: async () => ['window.tsx', 'page.tsx'],
    prefab: async (_address, file) => {
      if (file === 'window.tsx') return { tree, pictures: [], page: 'page' };
      // Each request for the page makes a new promise and puts its resolver in `arrive`, so the
      // test decides when the page comes.
      await new Promise<void>((resolve) => (arrive = resolve));
      return { tree, pictures: [] };
    },
  };
  await assets.loadBundle('res');
  const open = async (): Promise<boolean> => {
    let isOpen = false;
    void assets.load('prefab', 'window').then(() => (isOpen = true));
    // One second is less than the three that `loadPrefab` waits for a first page, so the window
    // must still be closed.
    await vi.advanceTimersByTimeAsync(1000);
    const before = isOpen;
    arrive();
    await vi.advanceTimersByTimeAsync(0);
    return !before && isOpen && !!assets.get('prefab', 'page');
  };
  expect(await open()).toBe(true);
  assets.release('prefab', 'window');
  expect(assets.references.size).toBe(0);
  const hanging = assets.load('prefab', 'window');
  await vi.advanceTimersByTimeAsync(5000);
  await hanging;
  assets.release('prefab', 'window');
  // The page arrives after its window was released, and must not stay counted.
  arrive();
  await vi.advanceTimersByTimeAsync(0);
  expect(assets.references.size).toBe(0);
});
