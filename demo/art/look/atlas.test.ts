/*
 * Writes sheets of tiny pictures to a temporary folder and reads the JSON and the pixels back from
 * disk. Both tests share the folder, so their pages and atlases need different names.
 */
import { mkdtempSync, readFileSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import sharp from 'sharp';
import { afterAll, expect, test } from 'vitest';
import { writeSheet } from './atlas';
import type { Svg } from './drawing';

const folder = mkdtempSync(join(tmpdir(), 'look-'));
afterAll(() => rmSync(folder, { recursive: true }));

/**
 * At the default scale of 2, each picture is 40 × 20 pixels before it is cut.
 */
const svg = (body: string, insets?: Svg['insets']): Svg => ({
  text: `<svg xmlns="http://www.w3.org/2000/svg" width="20" height="10">${body}</svg>`,
  size: [20, 10],
  ...(insets ? { insets } : {}),
});

test('frames lie on the page with their borders cut, copied around them and shared', async () => {
  const dot = svg('<rect x="5" y="2" width="4" height="6" fill="#ff0000" fill-opacity=".5"/>');
  const panel = svg('<rect x="5" width="10" height="10" fill="#00ff00"/>', [1, 2, 3, 4]);
  const atlases = new Map([
    [
      'one',
      new Map([
        ['dot', dot],
        ['panel', panel],
      ]),
    ],
    ['two', new Map([['again', dot]])],
  ]);
  await writeSheet({ page: join(folder, 'page'), atlases, exact: true });

  const [one, two] = ['one', 'two'].map((name) => JSON.parse(readFileSync(join(folder, `${name}.json`), 'utf8')));
  expect(one).toMatchObject({ image: 'page.webp', scale: 2 });
  // The rectangle at 5, 2 with 4 × 6 doubles to 10, 4 with 8 × 12; `trim` holds that corner and
  // the full size.
  expect(one.frames.dot).toMatchObject({ w: 8, h: 12, trim: [10, 4, 40, 20] });
  // Has empty sides too, but a frame with insets is kept whole, since they count from its edges.
  expect(one.frames.panel).toMatchObject({ w: 40, h: 20, insets: [1, 2, 3, 4] });
  expect(two.frames.again).toEqual(one.frames.dot);

  const { data, info } = await sharp(join(folder, 'page.webp')).raw().toBuffer({ resolveWithObject: true });
  const pixel = (x: number, y: number) => [...data.subarray((y * info.width + x) * 4, (y * info.width + x) * 4 + 4)];
  const { x, y, w, h } = one.frames.dot;
  // The frame's first pixel, then one diagonally outside each of two corners, where the copied
  // border must lie.
  for (const [column, row] of [
    [x, y],
    [x - 1, y - 1],
    [x + w, y + h],
  ]) {
    // Red is full again although the picture is half transparent: the page stores colours that
    // aren't multiplied by alpha.
    const [red, green, , alpha] = pixel(column!, row!);
    expect(red).toBeGreaterThan(250);
    expect(green).toBeLessThan(5);
    // A precision of -1 allows a difference of less than 5.
    expect(alpha).toBeCloseTo(128, -1);
  }
});

test('what the first minutes show lies on a page of its own', async () => {
  const [near, far] = ['#ff0000', '#0000ff'].map((fill) => svg(`<rect width="20" height="10" fill="${fill}"/>`));
  const atlases = new Map([
    [
      'things',
      new Map([
        ['near', near!],
        ['far', far!],
        ['twin', near!],
      ]),
    ],
  ]);
  await writeSheet({ page: join(folder, 'things'), atlases, exact: true, early: ['near'] });

  const { image, later, frames } = JSON.parse(readFileSync(join(folder, 'things.json'), 'utf8'));
  expect([image, later]).toEqual(['things.webp', 'things-2.webp']);
  // `twin` isn't named as early, but it has the same text as `near` and so shares its place on the
  // first page.
  expect([frames.near.later, frames.twin.later, frames.far.later]).toEqual([undefined, undefined, true]);
  const { data } = await sharp(join(folder, later)).raw().toBuffer({ resolveWithObject: true });
  expect(data[2]).toBeGreaterThan(250); // the blue one
});
