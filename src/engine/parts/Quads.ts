import type { Texture } from 'pixi.js';
import { type Glyph, unread } from './font';
import { colorAt, type Ramp } from './gradient';
import { LOOK_SIZE, Part, PLACE_SIZE, writeLook } from './Part';

/** Left, top, right and bottom edge, and the same edges in the texture. */
type Edges = [x0: number, y0: number, x1: number, y1: number, u0: number, v0: number, u1: number, v1: number];
const NUMBERS_A_QUAD = 8;
/** Which of the edges a corner lies on, clockwise from the upper left one. */
const SIDE = [0, 2, 2, 0];
const LEVEL = [1, 1, 3, 3];

const NO_EDGES: number[] = [];
const NO_LETTERS: readonly Glyph[] = [];
/** Numbers with a fraction: copies of it hold such from the beginning. A buffer for each text would take far longer to make. */
let blank = [0.5];
let sharedIndices = new Uint16Array(0);

/** The same corners for every part made of quads. */
function quadIndices(quads: number): Uint16Array {
  if (sharedIndices.length < quads * 6) {
    const corners = Array.from({ length: Math.max(64, quads * 2) }, (_, quad) =>
      [0, 1, 2, 0, 2, 3].map((corner) => quad * 4 + corner),
    );
    sharedIndices = new Uint16Array(corners.flat());
  }
  return sharedIndices;
}

/**
 * Upright rectangles of one texture: a sprite is one of them, a stretched frame nine, a label one for each glyph.
 * Coordinates are the node's, with y pointing down as the view has it.
 */
export class Quads extends Part {
  count = 0;
  /** The first quads, the outlines of a label, have a colour of their own; the others take the gradient's or the node's. */
  outlines = 0;
  outlineColor = 0;
  /** Instead of the node's colour, 0xBBGGRR. */
  color: number | null = null;
  /** Letters of a text that are still being drawn. It is invisible for this moment: a word with gaps is worse than none. */
  awaits = NO_LETTERS;
  private ramp: Ramp | null = null;
  private edges = NO_EDGES;
  private room = 0;

  setTexture(texture: Texture): void {
    if (texture === this.texture) return;
    this.texture = texture;
    this.view.rebuilt();
  }

  /**
   * Starts anew with room for so many quads. A text that has grown once may do so again: spare room then keeps the batch as
   * it is. Most texts never change, such as the names of a crowd.
   */
  reset(quads: number, ramp: Ramp | null, spare = 0): void {
    this.count = this.outlines = 0;
    this.isSettled = false;
    this.awaits = NO_LETTERS;
    this.ramp = ramp;
    const pieces = quads * (1 + (ramp?.cuts.length ?? 0));
    if (pieces <= this.room) return;
    this.room = pieces + (this.room && spare);
    const length = this.room * NUMBERS_A_QUAD;
    if (length > blank.length) blank = Array.from({ length: length * 2 }, () => 0.5);
    this.edges = blank.slice(0, length);
    this.attributeSize = this.room * 4;
    this.indexSize = this.room * 6;
    this.indices = quadIndices(this.room);
    this.view.rebuilt();
  }

  add(x0: number, y0: number, x1: number, y1: number, u0: number, v0: number, u1: number, v1: number): void {
    if (this.ramp) {
      const edges: Edges = [x0, y0, x1, y1, u0, v0, u1, v1];
      this.cut(edges, this.ramp);
      return this.write(edges);
    }
    // One by one: a list for each letter would only be garbage.
    const { edges } = this;
    const at = this.count++ * NUMBERS_A_QUAD;
    edges[at] = x0;
    edges[at + 1] = y0;
    edges[at + 2] = x1;
    edges[at + 3] = y1;
    edges[at + 4] = u0;
    edges[at + 5] = v0;
    edges[at + 6] = u1;
    edges[at + 7] = v1;
  }

  /** A quad blends two colours only. Wherever a gradient has another one in it, a piece is cut off. */
  private cut(edges: Edges, { cuts, vertical }: Ramp): void {
    const start = vertical ? 1 : 0;
    const end = start + 2;
    for (const cut of cuts) {
      if (cut <= edges[start]! || cut >= edges[end]!) continue;
      const share = (cut - edges[start]!) / (edges[end]! - edges[start]!);
      const piece: Edges = [...edges];
      piece[end] = edges[start] = cut;
      piece[end + 4] = edges[start + 4]! += (edges[end + 4]! - edges[start + 4]!) * share;
      this.write(piece);
    }
  }

  await(letters: readonly Glyph[]): void {
    this.awaits = letters;
    unread.add(this);
  }
  appear(): void {
    this.awaits = NO_LETTERS;
    this.isSettled = false;
    this.view.changed();
  }

  private write(edges: Edges): void {
    const at = this.count++ * NUMBERS_A_QUAD;
    for (let i = 0; i < NUMBERS_A_QUAD; i++) this.edges[at + i] = edges[i]!; // faster than `set` for so few
  }

  writePlaces(places: Float32Array, at: number): void {
    const { edges, count } = this;
    const { a, b, c, d, tx, ty } = this.view.groupTransform;
    for (let i = 0; i < count * NUMBERS_A_QUAD; i += NUMBERS_A_QUAD, at += 4 * PLACE_SIZE) {
      // Arrays taken apart would leave garbage for each letter, until the browser has compiled this.
      const left = edges[i]!;
      const top = edges[i + 1]!;
      const right = edges[i + 2]!;
      const low = edges[i + 3]!;
      places[at] = a * left + c * top + tx;
      places[at + 1] = b * left + d * top + ty;
      places[at + 2] = a * right + c * top + tx;
      places[at + 3] = b * right + d * top + ty;
      places[at + 4] = a * right + c * low + tx;
      places[at + 5] = b * right + d * low + ty;
      places[at + 6] = a * left + c * low + tx;
      places[at + 7] = b * left + d * low + ty;
    }
    // Unused quads have no size. Old places would draw the end of the former text.
    if (count < this.room) places.fill(0, at, at + (this.room - count) * 4 * PLACE_SIZE);
  }

  writeLooks(floats: Float32Array, words: Uint32Array, at: number, textureId: number): void {
    const { edges, outlines, view } = this;
    const alpha = this.awaits.length ? 0 : (view.groupAlpha * 255) << 24;
    const fill = this.color ?? view.color;
    for (let quad = 0; quad < this.count; quad++) {
      const plain = quad < outlines ? this.outlineColor : fill;
      const ramp = quad < outlines ? null : this.ramp;
      for (let corner = 0; corner < 4; corner++, at += LOOK_SIZE) {
        const x = quad * NUMBERS_A_QUAD + SIDE[corner]!;
        const y = quad * NUMBERS_A_QUAD + LEVEL[corner]!;
        const color = alpha | (ramp ? colorAt(ramp, edges[ramp.vertical ? y : x]!) : plain);
        writeLook(floats, words, at, edges[x + 4]!, edges[y + 4]!, color, view.effect, textureId);
      }
    }
  }
}
