/*
 * Runs the glyph atlas without a browser: the canvas gives empty pixels, the graphics card only
 * counts uploads, and the worker notes its tasks until a test answers for it. Calling `flush`
 * plays a frame and orders the letters placed since the last one, so a worker's answer makes sense
 * only after it.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { View } from '../node/View';
import { atlas as letters } from '../parts/font';
import { LOOK_SIZE } from '../parts/Part';
import type { Quads } from '../parts/Quads';
import { writeText } from '../parts/text';
import { GlyphAtlas } from './GlyphAtlas';
import { PieceSource } from './PieceSource';

vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' })); // Pixi asks for it when it is loaded

const FONTS = { text: 'SIZE text', title: 'SIZE title' };
const gl = {
  sent: 0,
  pixelStorei() {},
  texImage2D() {},
  texSubImage2D: () => void gl.sent++,
};
const canvas = { width: 0, height: 0, getContext: () => brush };
const brush = {
  canvas,
  fillText() {},
  getImageData: () => ({ data: new Uint8ClampedArray(canvas.width * canvas.height * 4) }),
};
/** What the worker was told, and how it answers. */
const worker = { tasks: [] as object[], terminate() {}, onmessage: (_: object) => {} };

beforeEach(() => {
  gl.sent = 0;
  worker.tasks = [];
  const fonts = Object.assign([], { check: () => true });
  vi.stubGlobal('document', { styleSheets: [], fonts, createElement: () => canvas });
  vi.stubGlobal('Worker', function hire() {
    return Object.assign(worker, { postMessage: (task: object) => worker.tasks.push(task) });
  });
});

/** The graphics card, as Pixi keeps a texture in it from when it is first drawn. */
function draw({ source }: { source: unknown }): void {
  const uploads: Record<string, { upload(source: unknown, target: object, gl: object): void }> = {};
  PieceSource.register({ texture: { _uploads: uploads } } as never);
  // An empty target is a card that has nothing yet: drawing the same texture a second time plays
  // the loss of the first.
  const target = { texture: {} };
  const upload = () => uploads.pieces!.upload(source, target, gl);
  upload();
  // Only the newest target may listen, or an update would go to the lost one too and be counted
  // twice.
  (source as PieceSource).off('update').on('update', upload);
}

test('new letters have a frame drawn again if somebody sees them, and all come back after a loss of the card', () => {
  vi.stubGlobal('Worker', undefined);
  const atlas = new GlyphAtlas(FONTS, null);
  const { texture } = atlas.glyph('text', '灯', 0);
  expect([atlas.flush(), atlas.flush(), gl.sent]).toEqual([false, false, 0]);
  draw(texture);
  expect([atlas.flush(), gl.sent]).toEqual([false, 2]); // with the white square
  atlas.glyph('text', '火', 0);
  expect([atlas.flush(), atlas.flush(), gl.sent]).toEqual([true, false, 3]);
  draw(texture);
  // After the 3 before, the white square goes up at once and both strips follow when they are
  // drawn again: 3 + 1 + 2 = 6.
  expect([atlas.flush(), atlas.flush(), gl.sent]).toEqual([true, false, 6]);
});

test('a worker that is silent for many frames is given up, but not one whose page was busy', () => {
  vi.useFakeTimers();
  const atlas = new GlyphAtlas(FONTS, null);
  atlas.glyph('text', '灯', 0);
  atlas.flush();
  vi.advanceTimersByTime(60_000);
  atlas.flush();
  // The clock has jumped a minute, but only two frames have passed: patience with the worker is
  // counted in frames.
  expect([worker.tasks.length, atlas.awaited]).toEqual([2, 1]);
  for (let i = 0; i < 200; i++) atlas.flush();
  expect(atlas.awaited).toBe(0); // the page has drawn them
});

test('a text is invisible until the last of its letters is drawn, but for no more than a second', () => {
  vi.useFakeTimers();
  const atlas = new GlyphAtlas(FONTS, null);
  letters.glyph = atlas.glyph;
  const write = (text: string): Quads => {
    const parts: Quads[] = [];
    writeText(new View(), [], parts, text, { size: 20 }, { left: 0, top: 0, size: 20, ramp: null });
    atlas.flush();
    return parts[0]!;
  };
  const isSeen = (part: Quads): boolean => {
    const words = new Uint32Array(part.attributeSize * LOOK_SIZE);
    part.writeLooks(new Float32Array(words.buffer), words, 0, 0);
    // The colour lies 8 bytes into a vertex's look, which is word 2, and its highest byte is the
    // alpha.
    return words[2]! >>> 24 > 0;
  };
  const answer = (id: number, late: number[]) => worker.onmessage({ data: { id, late, pixels: new Uint8Array(2) } });

  const [title, name] = [write('灯火'), write('灯')];
  expect([title, name].map(isSeen)).toEqual([false, false]);
  // Both letters are in strip 0, and index 1 is the second: the name needs only the first, the
  // title still waits.
  answer(0, [1]);
  expect([title, name].map(isSeen)).toEqual([false, true]);
  answer(0, []);
  expect(isSeen(title)).toBe(true);

  const rare = write('灯\u9f98');
  vi.advanceTimersByTime(900);
  expect(isSeen(rare)).toBe(false);
  // Nobody answers for the new strip. Its timer, started when it was ordered, ends the wait at
  // 1000 ms, and texts written later with the same letter don't wait either.
  vi.advanceTimersByTime(100);
  expect([rare, write('\u9f98火')].map(isSeen)).toEqual([true, true]);
});

test('whatever strangers write, it fills only a few pages', () => {
  const atlas = new GlyphAtlas(FONTS, async () => {});
  const first = 0x20000;
  const codes = Array.from({ length: 20_000 }, (_, i) => first + i);
  // With a loader for rare fonts and no style sheets, every code here counts as rare. The first
  // 5000 get a place of their own, and the other 15,000 share the one question mark.
  const pages = new Set(codes.map((code) => atlas.glyph('text', String.fromCodePoint(code), 0).texture));
  expect(pages.size).toBeLessThan(6);
});
