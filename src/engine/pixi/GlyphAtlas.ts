import { guard } from '../guard';
import { advance, type Face, GLYPH_SIZE, type Glyph, SOLID, unread } from '../parts/font';
import { codesOf, type FontFile, readFontFiles } from './fontFiles';
import { BORDER, type Letter, type Print, ROW_HEIGHT, type Strip } from './LetterBrush';
import { type GlTexture, PieceSource } from './PieceSource';
import { Scribe } from './Scribe';

const PAGE_SIZE = 2048;
/** Each page begins with a white square, of which labels use the middle. */
const SOLID_SIZE = 8;

interface PlacedStrip extends Strip {
  readonly page: Page;
  readonly x: number;
  readonly y: number;
  readonly letters: Letter[];
  /** Of each letter. */
  readonly glyphs: Glyph[];
}

class Page extends PieceSource {
  /** Where the next letter goes. */
  x = 2 * SOLID_SIZE; // closer, the square would shine into the letter
  y = 0;
  /** What the graphics card hasn't got yet. */
  readonly fresh: { readonly strip: PlacedStrip; readonly pixels: Uint8Array }[] = [];
  private isKnown = false;

  /** `lose` is called after the browser had lost the graphics card, and all letters with it. */
  constructor(private readonly lose: (page: Page) => void) {
    super(PAGE_SIZE, PAGE_SIZE, true);
  }

  protected send({ format, type }: GlTexture, gl: WebGL2RenderingContext, all: boolean): void {
    const write = (x: number, y: number, height: number, pixels: Uint8Array): void =>
      gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, pixels.length / 2 / height, height, format, type, pixels);
    gl.pixelStorei(gl.UNPACK_ALIGNMENT, 2);
    if (all) write(0, 0, SOLID_SIZE, new Uint8Array(2 * SOLID_SIZE ** 2).fill(255));
    for (const { strip, pixels } of this.fresh.splice(0)) write(strip.x, strip.y, ROW_HEIGHT, pixels);
    gl.pixelStorei(gl.UNPACK_ALIGNMENT, 4); // Pixi counts on it
    if (all && this.isKnown) this.lose(this);
    this.isKnown = true;
  }
}

/** A letter that takes longer joins the others later: nobody shall miss a whole text for it. */
const PATIENCE_MS = 1000;
const DIGITS = '0123456789';
/** Strangers write whatever they like, and no page is ever given back: so many letters that the game's own texts don't have. */
const MOST_RARE = 5000;
/** Stands for all others. */
const UNKNOWN = '?';

/** White letters and outlines, drawn when they are first needed and coloured by the vertices of each label. */
export class GlyphAtlas {
  /** By the width of their outline, then by the letter's code. */
  private readonly glyphs: Record<Face, Map<number, Map<number, Glyph>>> = { text: new Map(), title: new Map() };
  private readonly strips: PlacedStrip[] = [];
  private readonly pages: Page[] = [this.makePage()];
  private readonly scribe = new Scribe(
    (print) => this.take(print),
    () => this.drawAgain(this.strips),
  );
  /** The last letters, unless they have been ordered. */
  private open: PlacedStrip | null = null;

  private readonly sources = new Set<string>();
  /** The codes of the letters that the game's own texts need. */
  private readonly known: Readonly<Record<Face, ReadonlySet<number>>> | null;
  private hasAllFonts = false;
  private rare = 0;

  /**
   * The fonts as CSS has them, with SIZE where the size belongs. The page must have their style sheets. `loadRare` adds
   * those of the letters that the game's own texts don't have.
   */
  constructor(
    private readonly fonts: Readonly<Record<Face, string>>,
    private readonly loadRare: (() => Promise<unknown>) | null,
  ) {
    const files = this.learnFonts();
    const codes = (face: Face) => codesOf(files.filter(({ family }) => fonts[face].includes(family)));
    this.known = loadRare && { text: codes('text'), title: codes('title') };
  }

  private learnFonts(): FontFile[] {
    const files = readFontFiles().filter(({ source }) => !this.sources.has(source));
    for (const { source } of files) this.sources.add(source);
    this.scribe.addFonts(files);
    return files;
  }

  private makePage(): Page {
    return new Page((page) => this.drawAgain(this.strips.filter((strip) => strip.page === page)));
  }

  readonly glyph = (face: Face, letter: string, outline: number): Glyph => {
    let set = this.glyphs[face].get(outline);
    if (!set) this.glyphs[face].set(outline, (set = new Map()));
    const code = letter.codePointAt(0)!;
    const known = set.get(code);
    if (known) return known;
    if (this.rare >= MOST_RARE && letter !== UNKNOWN && this.isRare(face, letter))
      return this.glyph(face, UNKNOWN, outline);
    const glyph = letter === SOLID ? this.solid() : this.place(face, letter, outline);
    set.set(code, glyph);
    // A number that counts doesn't wait for its next digit.
    if (DIGITS.includes(letter)) for (const digit of DIGITS) this.glyph(face, digit, outline);
    return glyph;
  };

  private isRare(face: Face, letter: string): boolean {
    return !!this.known && letter !== SOLID && !this.known[face].has(letter.codePointAt(0)!);
  }

  get awaited(): number {
    return this.scribe.awaited;
  }

  /**
   * Before each frame. Uploading at once, while Pixi binds textures, would write into the wrong one. True if there were
   * new letters, which have to be drawn although nothing else has changed.
   */
  flush(): boolean {
    this.orderOpen();
    this.scribe.watch();
    const changed = this.pages.filter((page) => page.fresh.length);
    for (const page of changed) page.update();
    return changed.some((page) => !page.fresh.length); // the others have never been drawn: nobody sees their letters
  }

  private solid(): Glyph {
    const { texture } = this.pages[0]!;
    const end = SOLID_SIZE / PAGE_SIZE;
    return { texture, left: 0, top: 0, right: 0, bottom: 0, u0: 0, v0: 0, u1: end, v1: end, isAwaited: false };
  }

  private place(face: Face, letter: string, outline: number): Glyph {
    const width = Math.ceil(advance(face, letter) * GLYPH_SIZE) + 2 * BORDER;
    let page = this.pages.at(-1)!;
    if (page.x + width > PAGE_SIZE) {
      this.orderOpen();
      page.x = 0;
      page.y += ROW_HEIGHT;
    }
    if (page.y + ROW_HEIGHT > PAGE_SIZE) this.pages.push((page = this.makePage()));
    const { texture, x, y } = page;
    const font = this.fonts[face].replace('SIZE', `${GLYPH_SIZE}px`);
    const isRare = this.isRare(face, letter);
    if (isRare) this.rare++;
    const waits = isRare && !this.hasAllFonts;
    if (waits) this.orderOpen();
    if (!this.open) this.strips.push((this.open = { id: this.strips.length, page, x, y, letters: [], glyphs: [] }));
    const strip = this.open;
    strip.letters.push({ letter, font, outline, width });
    if (waits) this.orderOpen(this.learnRare());
    page.x += width;
    const glyph = {
      texture,
      left: -BORDER,
      top: -BORDER,
      right: width - BORDER,
      bottom: ROW_HEIGHT - BORDER,
      u0: x / PAGE_SIZE,
      v0: y / PAGE_SIZE,
      u1: (x + width) / PAGE_SIZE,
      v1: (y + ROW_HEIGHT) / PAGE_SIZE,
      isAwaited: true,
    };
    strip.glyphs.push(glyph);
    return glyph;
  }

  private orderOpen(fonts?: Promise<void>): void {
    const strip = this.open;
    this.open = null;
    if (!strip) return;
    setTimeout(() => show(strip.glyphs), PATIENCE_MS);
    if (fonts) void fonts.then(() => this.scribe.draw(strip));
    else this.scribe.draw(strip);
  }

  private async learnRare(): Promise<void> {
    try {
      await this.loadRare!();
      if (!this.hasAllFonts) this.learnFonts();
      this.hasAllFonts = true;
    } catch (error) {
      guard.report(error, 'The fonts of rare letters'); // those of the system have to do
    }
  }

  private drawAgain(strips: readonly PlacedStrip[]): void {
    for (const strip of strips) if (strip !== this.open) this.scribe.draw(strip);
  }

  private take({ id, pixels, late }: Print): void {
    const strip = this.strips[id]!;
    strip.page.fresh.push({ strip, pixels });
    show(strip.glyphs.filter((_, i) => !late.includes(i)));
  }
}

/** Texts appear that have waited for nothing else. */
function show(glyphs: readonly Glyph[]): void {
  for (const glyph of glyphs) glyph.isAwaited = false;
  for (const text of unread) {
    if (text.awaits.some(({ isAwaited }) => isAwaited)) continue;
    unread.delete(text);
    text.appear();
  }
}
