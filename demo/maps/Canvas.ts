/** Ground that nobody can walk on. */
export type Shore = 'water' | 'oasis' | 'ice' | 'chasm' | 'sky';

export const COLUMNS = 60;
export const ROWS = 40;

/** The same numbers in each run, so that a map stays what it is. */
export function dice(seed: number): () => number {
  let state = seed * 2654435761;
  return () => {
    state = (state + 0x6d2b79f5) | 0;
    let value = Math.imul(state ^ (state >>> 15), 1 | state);
    value = (value + Math.imul(value ^ (value >>> 7), 61 | value)) ^ value;
    return ((value ^ (value >>> 14)) >>> 0) / 2 ** 32;
  };
}

/** A ground that lies on the field. It belongs to the corners of the tiles, so that its edges can be round. */
export class Canvas {
  private readonly corners = new Set<string>();

  /** Places in corners, from the upper left one of the map. */
  blot(x: number, y: number, width: number, height = width): void {
    for (let row = Math.ceil(y - height); row <= y + height; row++)
      for (let column = Math.ceil(x - width); column <= x + width; column++)
        if (((column - x) / width) ** 2 + ((row - y) / height) ** 2 <= 1.05) this.corners.add(`${column} ${row}`);
  }

  /** A winding band from place to place. */
  way(points: readonly (readonly [number, number])[], width: number): void {
    points.slice(1).forEach(([x, y], i) => {
      const [fromX, fromY] = points[i]!;
      const steps = Math.ceil(Math.hypot(x - fromX, y - fromY) * 2);
      for (let step = 0; step <= steps; step++) {
        const share = step / steps;
        this.blot(
          fromX + (x - fromX) * share,
          fromY + (y - fromY) * share + Math.sin(share * Math.PI * 2) * 0.8,
          width,
        );
      }
    });
  }

  /** Which corners of a tile it covers: upper left 1, upper right 2, lower right 4, lower left 8. */
  tile(column: number, row: number): number {
    const has = (x: number, y: number): boolean => this.corners.has(`${column + x} ${row + y}`);
    return (has(0, 0) ? 1 : 0) + (has(1, 0) ? 2 : 0) + (has(1, 1) ? 4 : 0) + (has(0, 1) ? 8 : 0);
  }

  /** Whether most of a tile is covered. */
  covers(column: number, row: number): boolean {
    return [7, 11, 13, 14, 15].includes(this.tile(column, row));
  }
}
