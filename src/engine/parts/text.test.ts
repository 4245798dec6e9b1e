import { expect, test } from 'vitest';
import { layOut } from './text';

test('brackets stay with what they enclose, and quotes with their words', () => {
  const lines = (text: string, letters: number): string[] => {
    const { segments } = layOut([{ text, face: 'text', size: 10 }], letters * 10);
    return segments.map((segment) => segment.text);
  };
  expect(lines('找到橡果(1/8)', 4.4)).toEqual(['找到橡果', '(1/8)']);
  expect(lines('找到橡果(1/8)', 5.7)).toEqual(['找到橡果', '(1/8)']);
  expect(lines('先去找“铁帽”', 3.6)).toEqual(['先去找', '“铁帽”']);
});
