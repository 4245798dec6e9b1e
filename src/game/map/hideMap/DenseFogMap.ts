/** One tile of the minimap's darkness. */
interface FogBox {
  /** Which of its corners touch explored ground: upper right 1, upper left 2, lower right 4, lower left 8. */
  num: number;
  explored: boolean;
}

export interface FogChange {
  readonly x: number;
  readonly y: number;
  readonly num: number;
}

const EXPLORED = 15;

/**
 * What the player has explored of a map: boxes of darkness whose edges follow the explored ground. Changes are told
 * together, after the code that made them.
 */
export class DenseFogMap {
  static readonly mepWidth = 20;
  static readonly mepHeight = 20;

  private readonly boxes: FogBox[][];
  private changes: FogChange[] = [];

  /** `stored` holds the boxes' numbers by column and row. */
  constructor(
    readonly x: number,
    readonly y: number,
    stored: readonly (readonly number[])[] | null,
    private readonly onChange: (changes: readonly FogChange[]) => void,
  ) {
    this.boxes = Array.from({ length: x }, (_, i) =>
      Array.from({ length: y }, (__, j) => {
        const num = stored?.[i]?.[j] ?? 0;
        return { num, explored: num === EXPLORED };
      }),
    );
    for (let i = 0; i < x; i++) {
      for (let j = 0; j < y; j++) {
        // A box that touches nothing explored keeps its stored edge.
        const corners = this.cornersOf(i, j);
        if (corners) this.boxes[i]![j]!.num = corners;
        this.tell(i, j);
      }
    }
  }

  isBoxActive(i: number, j: number): boolean {
    return !!this.boxes[i]?.[j]?.explored;
  }

  numOf(i: number, j: number): number {
    return this.boxes[i]?.[j]?.num ?? 0;
  }

  setBoxActive(i: number, j: number, explored: boolean): void {
    const box = this.boxes[i]?.[j];
    if (!box || box.explored === explored) return;
    box.explored = explored;
    for (let x = i - 1; x <= i + 1; x++) {
      for (let y = j - 1; y <= j + 1; y++) {
        const near = this.boxes[x]?.[y];
        const num = this.cornersOf(x, y);
        if (!near || near.num === num) continue;
        near.num = num;
        this.tell(x, y);
      }
    }
  }

  private cornersOf(i: number, j: number): number {
    const touches = (x: number, y: number): boolean =>
      this.isBoxActive(x, y) ||
      this.isBoxActive(x - 1, y) ||
      this.isBoxActive(x, y - 1) ||
      this.isBoxActive(x - 1, y - 1);
    return (
      (touches(i + 1, j + 1) ? 1 : 0) +
      (touches(i, j + 1) ? 2 : 0) +
      (touches(i + 1, j) ? 4 : 0) +
      (touches(i, j) ? 8 : 0)
    );
  }

  private tell(x: number, y: number): void {
    if (!this.changes.length) setTimeout(() => this.onChange(this.changes.splice(0)), 0);
    this.changes.push({ x, y, num: this.numOf(x, y) });
  }
}
