/*
 * Loads five pictures at once with a stubbed page and card, and runs frames by hand to see which
 * uploads wait for one.
 */
import { expect, test, vi } from 'vitest';
import { PictureSource } from './PictureSource';

vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' })); // Pixi asks for it when it is loaded

test('a frame brings one large picture, however long it takes; a hidden page loads all the same', async () => {
  const frames: (() => void)[] = [];
  vi.stubGlobal('requestAnimationFrame', (next: () => void) => frames.push(next));
  vi.stubGlobal('cancelAnimationFrame', () => frames.splice(0));
  const page = Object.assign(new EventTarget(), { hidden: false });
  vi.stubGlobal('document', page);
  const sent: number[] = [];
  PictureSource.register({
    texture: { _uploads: {}, initSource: ({ width }: { width: number }) => sent.push(width) },
  } as never);
  const there: number[] = [];
  const load = async (width: number): Promise<void> => {
    // With a height of 1000, a width of 10 gives 10,000 pixels, below the limit of 2 ** 19 =
    // 524,288; a width of 1000 gives a million, above it.
    const picture = { width, height: 1000, data: new Uint8ClampedArray() };
    there.push((await PictureSource.load(picture, false)).width);
  };
  const settle = (): Promise<void> => new Promise((resolve) => setTimeout(resolve, 5));

  for (const width of [1000, 10, 2000, 3000, 4000]) void load(width);
  await settle();
  expect(sent).toEqual([1000]);
  expect(there.sort()).toEqual([10, 1000]);
  frames.shift()!();
  await settle();
  expect(sent).toEqual([1000, 2000]);
  // The event ends the wait before 3000. The wait before 4000 begins on a hidden page and ends at
  // once, without a frame.
  page.hidden = true;
  page.dispatchEvent(new Event('visibilitychange'));
  await settle();
  expect(sent).toEqual([1000, 2000, 3000, 4000]);
  expect(there).toHaveLength(5);
});
