// The game doesn't use this: a `Label` measures itself.

import { layOut, widthOf } from '../../engine/parts/text';

export class LabelUtil {
  static extractChinese(text: string): string {
    return text.replace(/[^\u4e00-\u9fa5]/g, '');
  }

  /** What a text needs if it may not be wider than `maxWidth`: a whole number of letters wide. */
  static measureSize(
    text: string,
    maxWidth: number,
    size: number,
    lineHeight: number,
  ): { width: number; height: number } {
    const width = Math.floor(Math.min(widthOf(text, 'text', size), maxWidth) / size) * size;
    return { width, height: layOut([{ text, face: 'text', size }], width, lineHeight).height };
  }
}
