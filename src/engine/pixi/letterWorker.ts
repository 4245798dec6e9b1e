import type { FontFile } from './fontFiles';
import { LetterBrush, type Strip } from './LetterBrush';

export type LetterTask = Strip | { readonly files: readonly FontFile[] };

/** Runs beside the page: see `Scribe`. */
const page = self as unknown as {
  readonly fonts: FontFaceSet;
  onmessage: (event: MessageEvent<LetterTask>) => void;
  postMessage(answer: object, transfer: Transferable[]): void;
};

// Browsers without one of these throw here, and the page then draws its letters itself.
const context = new OffscreenCanvas(1, 1).getContext('2d', { willReadFrequently: true })!;
const brush = new LetterBrush(context, page.fonts, (print) => page.postMessage(print, [print.pixels.buffer]));

page.onmessage = ({ data }) => {
  if ('letters' in data) return brush.draw(data);
  for (const { family, source, ...kind } of data.files) page.fonts.add(new FontFace(family, source, kind));
};
