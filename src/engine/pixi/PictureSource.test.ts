import { afterEach, expect, test, vi } from 'vitest';
import { PictureSource } from './PictureSource';

vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' })); // Pixi asks for it when it is loaded

afterEach(() => {
  vi.useRealTimers();
});

test('large pictures go to the graphics card one a frame, and a hidden page, which has no frames, loads them too', async () => {
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  vi.stubGlobal('requestAnimationFrame', () => 0);
  const sent: number[] = [];
  const texture = { _uploads: {}, initSource: ({ width }: { width: number }) => sent.push(width) };
  PictureSource.register({ texture } as never);
  const load = (width: number): Promise<unknown> =>
    PictureSource.load(async () => ({ width, height: 1000, close() {} }) as ImageBitmap, false);
  const all = Promise.all([load(1000), load(10), load(2000)]);
  await vi.advanceTimersByTimeAsync(0);
  expect(sent).toEqual([1000]);
  await vi.advanceTimersByTimeAsync(200);
  await all;
  expect(sent).toEqual([1000, 2000]);
});
