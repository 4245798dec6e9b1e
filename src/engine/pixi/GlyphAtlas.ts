import { advance, type Face, GLYPH_SIZE, type Glyph, LINE_HEIGHT, SOLID } from '../parts/font';
import { type GlTexture, PieceSource } from './PieceSource';

const PAGE_SIZE = 2048;
/** The widest outline, and a gap that keeps the soft edges of neighbours apart. */
const BORDER = 9;
const ROW_HEIGHT = Math.ceil(GLYPH_SIZE * LINE_HEIGHT) + 2 * BORDER;
/** From the top of a line to the foot of its letters, in parts of the font size. */
const BASELINE = 0.98;

interface Cell {
  readonly face: Face;
  readonly letter: string;
  readonly outline: number;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  /** False while its font is on the way: fonts come in slices by character. */
  ready: boolean;
}

/** Letters and where they lie. */
class Page extends PieceSource {
  readonly cells: Cell[] = [];
  /** Letters whose font came after they were first wanted. */
  readonly late: Cell[] = [];
  /** Number of cells that the graphics card has. */
  uploaded = 0;
  /** Where the next cell goes. */
  x = 0;
  y = 0;

  constructor(private readonly draw: (cells: readonly Cell[]) => TexImageSource) {
    super(PAGE_SIZE, PAGE_SIZE, 'premultiply-alpha-on-upload');
  }

  protected send({ format, type }: GlTexture, gl: WebGL2RenderingContext, all: boolean): void {
    const fresh = [...this.late.splice(0), ...this.cells.slice(all ? 0 : this.uploaded)];
    for (let first = 0, end = 0; first < fresh.length; first = end) {
      end = endOfRow(fresh, first);
      const { x, y } = fresh[first]!;
      gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, format, type, this.draw(fresh.slice(first, end)));
    }
    this.uploaded = this.cells.length;
  }
}

/** White letters and outlines, drawn when they are first needed and coloured by the vertices of each label. */
export class GlyphAtlas {
  private readonly glyphs = new Map<string, Glyph>();
  private readonly pages: Page[] = [this.makePage()];
  private readonly brush = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!;

  /** The page's font files so far, by the codes of their letters. Null once it has all fonts. */
  private known: Readonly<Record<Face, ReadonlyMap<number, FontFace>>> | null;

  /**
   * The fonts as CSS has them, with SIZE where the size belongs. They must be loaded before the first label. `loadRare`
   * adds fonts for letters that the game's own texts don't have.
   */
  constructor(
    private readonly fonts: Readonly<Record<Face, string>>,
    private readonly loadRare: (() => Promise<unknown>) | null,
  ) {
    this.known = loadRare && { text: filesOf(fonts.text), title: filesOf(fonts.title) };
  }

  private makePage(): Page {
    return new Page((cells) => this.draw(cells));
  }

  readonly glyph = (face: Face, letter: string, outline: number): Glyph => {
    const key = `${letter}${face}${outline}`;
    let glyph = this.glyphs.get(key);
    if (!glyph) this.glyphs.set(key, (glyph = this.place(face, letter, outline)));
    return glyph;
  };

  /**
   * Before each frame. Uploading at once, while Pixi binds textures, would write into the wrong one. True if there were
   * new letters: those whose font came late have to be drawn although nothing else has changed.
   */
  flush(): boolean {
    const changed = this.pages.filter((page) => page.uploaded < page.cells.length || page.late.length);
    for (const page of changed) page.update();
    return changed.length > 0;
  }

  private place(face: Face, letter: string, outline: number): Glyph {
    const width = Math.ceil(advance(face, letter) * GLYPH_SIZE) + 2 * BORDER;
    let page = this.pages.at(-1)!;
    if (page.x + width > PAGE_SIZE) {
      page.x = 0;
      page.y += ROW_HEIGHT;
    }
    if (page.y + ROW_HEIGHT > PAGE_SIZE) this.pages.push((page = this.makePage()));
    const { texture, x, y } = page;
    page.x += width;
    const cell: Cell = { face, letter, outline, x, y, width, ready: this.hasFont(face, letter) };
    page.cells.push(cell);
    if (!cell.ready) this.awaitFont(page, cell);
    return {
      texture,
      left: -BORDER,
      top: -BORDER,
      right: width - BORDER,
      bottom: ROW_HEIGHT - BORDER,
      u0: x / PAGE_SIZE,
      v0: y / PAGE_SIZE,
      u1: (x + width) / PAGE_SIZE,
      v1: (y + ROW_HEIGHT) / PAGE_SIZE,
    };
  }

  private cssOf(face: Face): string {
    return this.fonts[face].replace('SIZE', `${GLYPH_SIZE}px`);
  }

  private hasFont(face: Face, letter: string): boolean {
    if (letter === SOLID) return true;
    // The page takes its time to answer, and a screen has hundreds of letters.
    if (this.known) return this.known[face].get(letter.codePointAt(0)!)?.status === 'loaded';
    return document.fonts.check(this.cssOf(face), letter);
  }
  private isRare(face: Face, letter: string): boolean {
    return !!this.known && !this.known[face].has(letter.codePointAt(0)!);
  }

  /** Until then the letter is blank, which is calmer than a letter of another font. */
  private awaitFont(page: Page, cell: Cell): void {
    const show = (): void => {
      cell.ready = true;
      if (page.cells.indexOf(cell) < page.uploaded) page.late.push(cell);
    };
    const rare = this.isRare(cell.face, cell.letter) ? this.loadAll() : Promise.resolve();
    rare.then(() => document.fonts.load(this.cssOf(cell.face), cell.letter)).then(show, show);
  }
  private async loadAll(): Promise<void> {
    await this.loadRare!();
    this.known = null;
  }

  /** Letters that lie side by side in the atlas, in one picture: each upload takes its time. */
  private draw(cells: readonly Cell[]): HTMLCanvasElement {
    const { brush } = this;
    const start = cells[0]!.x;
    const last = cells.at(-1)!;
    Object.assign(brush.canvas, { width: last.x + last.width - start, height: ROW_HEIGHT }); // this also clears it
    brush.fillStyle = brush.strokeStyle = '#fff';
    brush.lineJoin = 'round';
    for (const cell of cells) if (cell.ready) this.write(cell, cell.x - start);
    return brush.canvas;
  }

  private write({ face, letter, outline, width }: Cell, left: number): void {
    const { brush } = this;
    brush.font = this.cssOf(face);
    brush.lineWidth = outline;
    const baseline = BORDER + GLYPH_SIZE * BASELINE;
    // Only its middle is used; a full cell would shine into its neighbours.
    if (letter === SOLID) brush.fillRect(left + 2, 2, width - 4, ROW_HEIGHT - 4);
    else if (outline) brush.strokeText(letter, left + BORDER, baseline);
    else brush.fillText(letter, left + BORDER, baseline);
  }
}

/** The first cell after those that continue a row without a gap. */
function endOfRow(cells: readonly Cell[], first: number): number {
  let end = first + 1;
  for (; end < cells.length; end++) {
    const [before, next] = [cells[end - 1]!, cells[end]!];
    if (next.y !== before.y || next.x !== before.x + before.width) break;
  }
  return end;
}

/** Of two fonts that have a letter, CSS takes the first that it names. */
function filesOf(css: string): Map<number, FontFace> {
  const placeOf = ({ family }: FontFace): number => css.indexOf(family.replace(/["']/g, ''));
  const files = new Map<number, FontFace>();
  const named = [...document.fonts].filter((file) => placeOf(file) >= 0);
  for (const file of named.sort((one, other) => placeOf(other) - placeOf(one)))
    for (const [first, last] of readRanges(file.unicodeRange))
      for (let code = first; code <= last; code++) files.set(code, file);
  return files;
}

/** "U+20-7E, U+4E00" */
const readRanges = (text: string): [first: number, last: number][] =>
  text.split(',').map((range) => {
    const [first = '', last = first] = range.trim().replace('U+', '').split('-');
    return [Number.parseInt(first, 16), Number.parseInt(last, 16)];
  });
