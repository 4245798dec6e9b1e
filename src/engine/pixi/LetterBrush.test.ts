/*
 * Runs the brush on a counterfeit canvas and font set, and notes for each print the letters
 * written, the size and the late places. The first print comes from within `draw`, the second once
 * the font's load has settled, which the test gives time for with a timer.
 */
import { expect, it } from 'vitest';
import { LetterBrush } from './LetterBrush';

it('leaves letters out until their font is there, and then draws the whole strip', async () => {
  const loaded = new Set('a');
  const written: string[] = [];
  const canvas = { width: 0, height: 0 };
  const brush = {
    canvas,
    fillText: (letter: string) => written.push(letter),
    // Red and half opaque everywhere, as a little picture may be
    getImageData: () => {
      const data = new Uint8ClampedArray(canvas.width * canvas.height * 4);
      return { data: data.map((_, i) => [255, 0, 0, 128][i % 4]!) };
    },
  };
  // An array, because the brush also goes through the font set to count what is loaded.
  const fonts = Object.assign([], {
    check: (_: string, letter: string) => loaded.has(letter),
    load: async (_: string, letters: string) => void [...letters].map((letter) => loaded.add(letter)),
  });
  const prints: { id: number; written: string; size: number; late: readonly number[] }[] = [];
  const letterBrush = new LetterBrush(brush as never, fonts as never, ({ id, pixels, late }) => {
    // 255 * 128 / 765 is 42.67, which the byte array cuts to 42; the odd places hold the opacity.
    expect(pixels.every((value, i) => value === (i % 2 ? 128 : 42))).toBe(true);
    prints.push({ id, written: written.splice(0).join(''), size: pixels.length / canvas.height, late });
  });

  letterBrush.draw({ id: 7, letters: [...'a灯火'].map((letter) => ({ letter, font: 'F', outline: 0, width: 20 })) });
  await new Promise((resolve) => setTimeout(resolve));

  expect(prints).toEqual([
    { id: 7, written: 'a', size: 120, late: [1, 2] },
    { id: 7, written: 'a灯火', size: 120, late: [] },
  ]);
});
