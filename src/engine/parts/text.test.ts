/*
 * Checks where `layOut` ends lines of Chinese text: inside a piece, where brackets and quotes
 * forbid some breaks, and at the seam between pieces, where a sign may hang over the edge.
 */
import { expect, test } from 'vitest';
import { layOut } from './text';

test('brackets stay with what they enclose, and quotes with their words', () => {
  const lines = (text: string, letters: number): string[] => {
    // At size 10 a letter one em wide takes 10, so `letters` counts such letters.
    const { segments } = layOut([{ text, face: 'text', size: 10 }], letters * 10);
    return segments.map((segment) => segment.text);
  };
  expect(lines('找到橡果(1/8)', 4.4)).toEqual(['找到橡果', '(1/8)']);
  expect(lines('找到橡果(1/8)', 5.7)).toEqual(['找到橡果', '(1/8)']);
  expect(lines('先去找“铁帽”', 3.6)).toEqual(['先去找', '“铁帽”']);
});

test('no line begins with the sign after a coloured word', () => {
  const pieces = ['目标：', '副本', '，是否加入？'].map((text) => ({ text, face: 'text' as const, size: 10 }));
  const { segments } = layOut(pieces, 50);
  expect(segments.map(({ text, line }) => [text, line])).toEqual([
    ['目标：', 0],
    ['副本', 0],
    ['，', 0],
    ['是否加入？', 1],
  ]);
});
