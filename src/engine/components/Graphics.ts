import type { Point } from '../node/space';
import { swapRedAndBlue } from '../parts/color';
import { atlas, SOLID } from '../parts/font';
import { LOOK_SIZE, Part, PLACE_SIZE, writeLook } from '../parts/Part';
import { Drawing } from './Drawing';

interface Shape {
  readonly points: readonly Point[];
  /** Where the points' (0, 0) lies, and how long their 1 is: circles share their corners. */
  readonly x: number;
  readonly y: number;
  readonly scale: number;
  readonly color: number;
  /** Of all of it, or of each corner. */
  readonly opacity: number | readonly number[];
}

/** Triangles of plain colours, in the same batch as everything else. */
class Triangles extends Part {
  readonly places: number[] = [];
  readonly colors: number[] = [];
  override indices: number[] = [];
  u = 0;
  v = 0;

  clear(): void {
    this.places.length = this.colors.length = this.attributeSize = this.indexSize = 0;
    this.indices = [];
    this.isSettled = false;
  }

  /** A shape whose corners can all be seen from the first one. */
  fan({ points, x, y, scale, color, opacity }: Shape): void {
    const first = this.colors.length;
    points.forEach((point, i) => {
      this.places.push(x + point.x * scale, -y - point.y * scale);
      this.colors.push(color | ((typeof opacity === 'number' ? opacity : opacity[i]!) << 24));
      if (i > 1) this.indices.push(first, first + i - 1, first + i);
    });
    this.attributeSize = this.colors.length;
    this.indexSize = this.indices.length;
  }

  writePlaces(places: Float32Array, at: number): void {
    const { a, b, c, d, tx, ty } = this.view.groupTransform;
    for (let i = 0; i < this.places.length; i += 2, at += PLACE_SIZE) {
      const x = this.places[i]!;
      const y = this.places[i + 1]!;
      places[at] = a * x + c * y + tx;
      places[at + 1] = b * x + d * y + ty;
    }
  }

  writeLooks(floats: Float32Array, words: Uint32Array, at: number, textureId: number): void {
    const { groupAlpha, effect } = this.view;
    for (const color of this.colors) {
      const alpha = ((color >>> 24) * groupAlpha) << 24;
      writeLook(floats, words, at, this.u, this.v, alpha | (color & 0xffffff), effect, textureId);
      at += LOOK_SIZE;
    }
  }
}

/** Draws plain shapes in the node's space: aims, ranges, lines. What was drawn stays until `clear`. */
export class Graphics extends Drawing {
  #shapes: Shape[] = [];
  #triangles: Triangles | null = null;

  clear(): this {
    this.#shapes = [];
    this.repaint();
    return this;
  }

  /**
   * A filled shape. All of its corners can be seen from the first one, as in circles, boxes and fans. Corners may fade into
   * each other.
   */
  fill(points: readonly Point[], color: number, opacity: Shape['opacity'] = 255): this {
    return this.add(points, 0, 0, 1, color, opacity);
  }

  private add(
    points: readonly Point[],
    x: number,
    y: number,
    scale: number,
    color: number,
    opacity: Shape['opacity'],
  ): this {
    this.#shapes.push({ points, x, y, scale, color: swapRedAndBlue(color), opacity });
    this.repaint();
    return this;
  }

  rectangle(x: number, y: number, width: number, height: number, color: number, opacity?: number): this {
    const [right, top] = [x + width, y + height];
    return this.fill(
      [
        { x, y },
        { x: right, y },
        { x: right, y: top },
        { x, y: top },
      ],
      color,
      opacity,
    );
  }

  /** From one angle to another, in degrees counter-clockwise from the right. */
  fan(x: number, y: number, radius: number, from: number, to: number, color: number, opacity?: number): this {
    return this.fill([{ x, y }, ...arc(x, y, radius, from, to)], color, opacity);
  }

  circle(x: number, y: number, radius: number, color: number): this {
    return this.add(rimOf(radius), x, y, radius, color, 255);
  }

  line(points: readonly Point[], width: number, color: number, opacity?: number): this {
    points.slice(1).forEach((end, i) => {
      const start = points[i]!;
      const length = Math.hypot(end.x - start.x, end.y - start.y) || 1;
      const x = ((start.y - end.y) / length) * (width / 2);
      const y = ((end.x - start.x) / length) * (width / 2);
      const corners = [
        { x: start.x + x, y: start.y + y },
        { x: end.x + x, y: end.y + y },
        { x: end.x - x, y: end.y - y },
        { x: start.x - x, y: start.y - y },
      ];
      this.fill(corners, color, opacity);
    });
    return this;
  }

  ring(x: number, y: number, radius: number, width: number, color: number): this {
    return this.line(arc(x, y, radius, 0, 360), width, color);
  }

  protected override paint(): void {
    if (!atlas.glyph) return;
    const triangles = (this.#triangles ??= new Triangles(this.node.view));
    const { texture, u0, v0, u1, v1 } = atlas.glyph('text', SOLID, 0);
    const { indices: before, texture: lastTexture } = triangles;
    triangles.clear();
    triangles.texture = texture;
    [triangles.u, triangles.v] = [(u0 + u1) / 2, (v0 + v1) / 2];
    for (const shape of this.#shapes) triangles.fan(shape);
    this.setParts([triangles]);
    const { indices, view } = triangles;
    const isSameNet =
      texture === lastTexture && indices.length === before.length && indices.every((corner, i) => corner === before[i]);
    // Other places and colours are written into the batch as it is.
    if (isSameNet) view.changed();
    else view.rebuilt();
  }
}

/** As few corners as look round: 11 for a dot, 60 for a circle of 100. */
const degreesAStep = (radius: number): number => Math.min(45, 60 / Math.sqrt(Math.max(radius, 1)));

const rims = new Map<number, readonly Point[]>();

/** A circle of radius 1 with the corners of a larger one. The small map draws a hundred dots at once. */
function rimOf(radius: number): readonly Point[] {
  const steps = Math.ceil(360 / degreesAStep(radius));
  let rim = rims.get(steps);
  if (!rim) rims.set(steps, (rim = arc(0, 0, 1, 0, 360, steps).slice(1)));
  return rim;
}

function arc(
  x: number,
  y: number,
  radius: number,
  from: number,
  to: number,
  steps = Math.max(2, Math.ceil(Math.abs(to - from) / degreesAStep(radius))),
): Point[] {
  return Array.from({ length: steps + 1 }, (_, i) => {
    const angle = ((from + ((to - from) * i) / steps) * Math.PI) / 180;
    return { x: x + Math.cos(angle) * radius, y: y + Math.sin(angle) * radius };
  });
}
