import { assets } from '../assets/Assets';
import { Wish } from '../assets/Wish';
import { guard } from '../guard';
import type { Frame } from '../parts/Frame';
import { type Gradient, layOver } from '../parts/gradient';
import { missingFrame } from '../parts/missing';
import { Quads } from '../parts/Quads';
import { Drawing } from './Drawing';

/** A piece of the picture along one axis: where it lies, and which share of the picture it shows. */
type Strip = readonly [start: number, end: number, from: number, to: number];

/** `frame`: the node takes the picture's size. `custom`: the picture fills the node. */
type SpriteSize = 'frame' | 'custom';

/**
 * A picture. Frames with insets stretch only their middle. For bars and dials, `fill` shows the left share of it, or the
 * upper one if it `fillsDown`; `tiled` repeats the picture instead of stretching it.
 */
export class Sprite extends Drawing {
  #frame: Frame | null = null;
  #picture = '';
  /** Made with the first path: many only ever show what others have loaded. */
  #wish: Wish<'frame'> | null = null;
  #fill = 1;
  #fillsDown = false;
  #tiled = false;
  #gradient: Gradient | null = null;
  #size: SpriteSize | null = null;
  #quads: Quads | null = null;

  /** Path of the picture to load. Of several requests the latest wins; "" clears it. */
  get picture(): string {
    return this.#picture;
  }
  set picture(path: string) {
    if (path === this.#picture) return;
    this.#picture = path;
    if (this.life.loaded) this.want(path);
    else if (this.node) this.joined();
  }

  /** A picture that somebody else loaded and keeps. It takes the place of `picture`. */
  get frame(): Frame | null {
    return this.#frame;
  }
  set frame(frame: Frame | null) {
    this.#picture = '';
    this.#wish?.drop();
    this.show(frame);
  }

  /** Which of the two follows the other. Without a choice, a node without a size takes the picture's. */
  get size(): SpriteSize | null {
    return this.#size;
  }
  set size(size: SpriteSize | null) {
    this.#size = size;
    this.fit();
    this.repaint();
  }

  override get isPending(): boolean {
    return !!this.#wish?.isPending;
  }

  get fill(): number {
    return this.#fill;
  }
  set fill(share: number) {
    this.#fill = Math.min(1, Math.max(0, share));
    this.repaint();
  }

  get fillsDown(): boolean {
    return this.#fillsDown;
  }
  set fillsDown(down: boolean) {
    this.#fillsDown = down;
    this.repaint();
  }

  get tiled(): boolean {
    return this.#tiled;
  }
  set tiled(tiled: boolean) {
    this.#tiled = tiled;
    this.repaint();
  }

  get gradient(): Gradient | null {
    return this.#gradient;
  }
  set gradient(gradient: Gradient | null) {
    this.#gradient = gradient;
    this.repaint();
  }

  /** A copy that never enters the scene loads nothing: before that, it only looks what is there. */
  override joined(): void {
    if (this.#picture && !this.life.loaded) this.show(assets.get('frame', this.#picture));
    else this.show(this.#frame);
  }

  override uncopied(): readonly string[] {
    return this.#picture ? ['frame'] : ['picture'];
  }

  protected override onLoad(): void {
    if (this.#picture) this.want(this.#picture);
  }

  protected override onDestroy(): void {
    this.#wish?.drop();
  }

  private want(path: string): void {
    this.#wish ??= new Wish('frame', (frame, error) => {
      if (error) guard.report(error, `${this.node.path}: picture`);
      this.show(error ? missingFrame() : frame);
    });
    this.#wish.want(path);
  }

  private show(frame: Frame | null): void {
    this.#frame = frame;
    this.fit();
    this.repaint();
  }

  private fit(): void {
    const { node } = this;
    const frame = this.#frame;
    if (!node || !frame) return;
    if (this.#size === 'frame' || (!this.#size && !node.width && !node.height))
      node.setSize(frame.width, frame.height, this);
  }

  protected override paint(): void {
    const { node } = this;
    const frame = this.#frame;
    if (!frame?.texture) return this.setParts([]);
    this.#quads ??= new Quads(node.view);
    const quads = this.#quads;
    quads.setTexture(frame.texture);

    if (!frame.insets && !this.#tiled && this.#fill === 1 && !this.#gradient) {
      this.paintWhole(quads, frame);
      return this.setParts(this.parts[0] === quads ? this.parts : [quads]);
    }
    const [top, right, bottom, left] = frame.insets ?? [0, 0, 0, 0];
    const columns = this.#tiled ? repeat(node.width, frame.width) : stretch(node.width, frame.width, left, right);
    const rows = stretch(node.height, frame.height, top, bottom);
    const { x0: cutLeft, y0: cutTop, x1: cutRight, y1: cutBottom } = frame.trim ?? WHOLE;
    const x = -node.width * node.anchorX;
    const y = -node.height * (1 - node.anchorY);
    const [end, low] = this.#fillsDown ? [Infinity, node.height * this.#fill] : [node.width * this.#fill, Infinity];
    const u = (share: number) => frame.u0 + ((frame.u1 - frame.u0) * (share - cutLeft)) / (cutRight - cutLeft);
    const v = (share: number) => frame.v0 + ((frame.v1 - frame.v0) * (share - cutTop)) / (cutBottom - cutTop);
    quads.reset(columns.length * rows.length, this.#gradient && layOver(node, this.#gradient));
    for (const column of columns) {
      const [x0, x1, u0, u1] = cut(column, cutLeft, cutRight, end);
      if (x1 <= x0) continue;
      for (const row of rows) {
        const [y0, y1, v0, v1] = cut(row, cutTop, cutBottom, low);
        if (y1 > y0) quads.add(x + x0, y + y0, x + x1, y + y1, u(u0), v(v0), u(u1), v(v1));
      }
    }
    this.setParts([quads]);
  }

  /** Nearly all pictures are a single piece: hundreds of them in a window that opens. */
  private paintWhole(quads: Quads, { trim, u0, v0, u1, v1 }: Frame): void {
    const { node } = this;
    const { width, height } = node;
    const { x0, y0, x1, y1 } = trim ?? WHOLE;
    const x = -width * node.anchorX;
    const y = -height * (1 - node.anchorY);
    quads.reset(1, null);
    if (width > 0 && height > 0)
      quads.add(x + x0 * width, y + y0 * height, x + x1 * width, y + y1 * height, u0, v0, u1, v1);
  }
}

const WHOLE = { x0: 0, y0: 0, x1: 1, y1: 1 };

/** The part of a strip that the atlas has, and that lies before `end`. */
function cut([start, end, from, to]: Strip, first: number, last: number, limit: number): Strip {
  const scale = (end - start) / (to - from);
  const [shownFrom, shownTo] = [Math.max(from, first), Math.min(to, last, from + (limit - start) / scale)];
  return [start + (shownFrom - from) * scale, start + (shownTo - from) * scale, shownFrom, shownTo];
}

/** The borders keep their size, the middle takes the rest. Too small for its borders, the picture shrinks as a whole. */
function stretch(length: number, picture: number, before: number, after: number): Strip[] {
  if ((!before && !after) || length < before + after) return [[0, length, 0, 1]];
  const strips: Strip[] = [
    [0, before, 0, before / picture],
    [before, length - after, before / picture, 1 - after / picture],
    [length - after, length, 1 - after / picture, 1],
  ];
  return strips.filter(([start, end]) => end > start);
}

/** The picture again and again; the last one is cut off. */
function repeat(length: number, picture: number): Strip[] {
  return Array.from({ length: Math.ceil(length / picture) }, (_, i) => {
    const end = Math.min(length, (i + 1) * picture);
    return [i * picture, end, 0, end / picture - i];
  });
}
