/*
 * Tries the page's source of files without a server: prefab loaders are handed in, and the
 * browser's globals are replaced where pictures need them. The tests cover when idle work may
 * start, where prefabs are looked for, and how far pictures are made smaller for a display. The
 * loading flag lies on the shared stage, so it is put back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { stage } from '../node/Stage';
import { PageSource } from './PageSource';

vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' })); // Pixi asks for it when it is loaded

afterEach(() => {
  vi.useRealTimers();
  stage.isLoading = false;
});

test('what nobody waits for comes when no file is on its way and no loading screen is open', async () => {
  vi.useFakeTimers();
  // The loader runs within the call of `prefab`, before its first wait, so the real `arrive` is in
  // place long before it is needed.
  let arrive = (_module: unknown): void => {};
  const source = new PageSource({ '/assets/res/box.tsx': () => new Promise((resolve) => (arrive = resolve)) });
  const later = vi.fn();
  const after = async (ms: number): Promise<number> => {
    await vi.advanceTimersByTimeAsync(ms);
    return later.mock.calls.length;
  };
  stage.isLoading = true;
  const box = source.prefab('res', 'box.tsx');
  source.whenIdle(later);
  expect(await after(1000)).toBe(0);
  stage.isLoading = false;
  // The loading screen is gone, but the open prefab keeps setting the count of free looks back to
  // 0.
  expect(await after(1000)).toBe(0);
  arrive({ default: 'box' });
  expect(await box).toBe('box');
  // One look comes every 100 ms and three free ones in a row are needed: the first 100 ms bring
  // one, and the call follows at 300. The timer is then cleared, so it stays at one call.
  expect([await after(100), await after(1000)]).toEqual([0, 1]);
});

test('a prefab that the page does not list is asked for elsewhere; a missing one is named', async () => {
  const source = new PageSource({}, async (path) => (path === '/assets/res/far.tsx' ? { default: 'far' } : undefined));
  // Only the last part of the address counts, so the path asked for is the same as for the plain
  // name.
  expect(await source.prefab('https://host/res', 'far.tsx')).toBe('far');
  await expect(source.prefab('res', 'gone.tsx')).rejects.toThrow('gone.tsx');
});

test('a display gets no picture smaller than it shows it, and the frames stay as they are', async () => {
  vi.stubGlobal('location', { href: 'http://game/' });
  vi.stubGlobal(
    'XMLHttpRequest',
    class {
      status = 200;
      onloadend = (): void => {};
      open(): void {}
      send(): void {
        this.onloadend();
      }
    },
  );
  // The defaults are the picture's full size, for when no other is asked for.
  vi.stubGlobal('createImageBitmap', async (_: unknown, { resizeWidth = 301, resizeHeight = 200 }) => ({
    width: resizeWidth,
    height: resizeHeight,
    close() {},
  }));
  vi.stubGlobal(
    'OffscreenCanvas',
    class {
      constructor(
        readonly width: number,
        readonly height: number,
      ) {}
      getContext = () => ({
        drawImage() {},
        getImageData: () => ({ data: new Uint8ClampedArray(4 * this.width * this.height) }),
      });
    },
  );
  const sizes = async (file: string, width: number, height: number): Promise<number[]> => {
    vi.stubGlobal('screen', { width, height });
    vi.stubGlobal('devicePixelRatio', 1);
    const picture = await new PageSource({}).picture('res', file, false);
    return [picture.width, picture.height, picture.texture!.source.width, picture.texture!.source.height];
  };
  expect(await sizes('image/item.webp', 844, 390)).toEqual([301, 200, 301, 200]);
  // 683 of 2732 is a quarter, and so is 384 of 1536. Enlarged by 1.8 that makes 0.45: 301 * 0.45 =
  // 135.45 comes out as 136, and 200 as 90.
  expect(await sizes('mapThing/model/1/large/large.webp', 683, 384)).toEqual([136, 90, 136, 90]);
  // 2340 / 2732 is about 0.86, and times 1.8 that is over 1, so the share stops at 1 and the
  // picture stays whole.
  expect(await sizes('mapThing/model/1/large/large.webp', 2340, 1080)).toEqual([301, 200, 301, 200]);
});
