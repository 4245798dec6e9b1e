import { GLYPH_SIZE, LINE_HEIGHT } from '../parts/font';

/** The widest outline, and a gap that keeps the soft edges of neighbours apart. */
export const BORDER = 9;
export const ROW_HEIGHT = Math.ceil(GLYPH_SIZE * LINE_HEIGHT) + 2 * BORDER;
/** From the top of a line to the foot of its letters, in parts of the font size. */
const BASELINE = 0.98;

export interface Letter {
  readonly letter: string;
  /** As CSS has it. */
  readonly font: string;
  readonly outline: number;
  readonly width: number;
}

/** Letters that lie side by side in the atlas, so that they are drawn and uploaded at once. */
export interface Strip {
  readonly id: number;
  readonly letters: readonly Letter[];
}

/** Brightness and opacity of each pixel of a strip. White letters have no more to tell, and little pictures among them keep their faces. */
export interface Print {
  readonly id: number;
  readonly pixels: Uint8Array;
  /** The places of letters that are still missing. */
  readonly late: readonly number[];
}

/** Draws white letters and outlines on any canvas, in a worker or in the page. */
export class LetterBrush {
  constructor(
    private readonly brush: CanvasRenderingContext2D | OffscreenCanvasRenderingContext2D,
    private readonly fonts: FontFaceSet,
    private readonly give: (print: Print) => void,
  ) {}

  /** Letters whose font is on its way are left out until it comes: a blank is calmer than a letter of another font. */
  draw({ id, letters }: Strip): void {
    const late = new Set(letters.filter(({ font, letter }) => !this.fonts.check(font, letter)));
    const print = (): void => {
      const missing = letters.flatMap((letter, i) => (late.has(letter) ? [i] : []));
      this.give({ id, pixels: this.paint(letters, late), late: missing });
    };
    print();
    for (const font of new Set([...late].map((letter) => letter.font))) {
      const own = [...late].filter((letter) => letter.font === font);
      const show = (): void => {
        for (const letter of own) late.delete(letter);
        print();
      };
      this.fonts.load(font, own.map(({ letter }) => letter).join('')).then(show, show);
    }
  }

  private paint(letters: readonly Letter[], late: ReadonlySet<Letter>): Uint8Array {
    const { brush } = this;
    const width = letters.reduce((sum, letter) => sum + letter.width, 0);
    Object.assign(brush.canvas, { width, height: ROW_HEIGHT }); // this also clears it
    brush.fillStyle = brush.strokeStyle = '#fff';
    brush.lineJoin = 'round';
    // Chromium's workers stay with the files that a font had when it was first used. With one more family it is another font.
    const family = `after${[...this.fonts].filter(({ status }) => status === 'loaded').length}`;
    let x = BORDER;
    for (const each of letters) {
      if (!late.has(each)) this.write(each, family, x);
      x += each.width;
    }
    const { data } = brush.getImageData(0, 0, width, ROW_HEIGHT);
    const pixels = new Uint8Array(data.length / 2);
    for (let i = 0, at = 0; i < pixels.length; i += 2, at += 4) {
      const alpha = data[at + 3]!;
      if (!alpha) continue;
      pixels[i] = ((data[at]! + data[at + 1]! + data[at + 2]!) * alpha) / 765;
      pixels[i + 1] = alpha;
    }
    return pixels;
  }

  private write({ letter, font, outline }: Letter, family: string, x: number): void {
    const { brush } = this;
    brush.font = `${font}, ${family}`;
    brush.lineWidth = outline;
    const baseline = BORDER + GLYPH_SIZE * BASELINE;
    if (outline) brush.strokeText(letter, x, baseline);
    else brush.fillText(letter, x, baseline);
  }
}
