/** One cell of the map, as the path finding sees it. There is one for each cell; paths are lists of them. */
export class RoadNode {
  /** 0 can be walked on, 1 is blocked. */
  value = 0;

  // What a search notes. `tag` is the number of the search to which the notes belong.
  f = 0;
  g = 0;
  h = 0;
  parent: RoadNode | null = null;
  openTag = 0;
  closeTag = 0;
  /** When it came into the open list: of equal costs, the first one is next. */
  order = 0;

  constructor(
    /** Pixels of the cell's centre, y upwards. */
    readonly px: number,
    readonly py: number,
    /** Column from the left and row from the top, from 0. */
    readonly cx: number,
    readonly cy: number,
  ) {}

  toString(): string {
    return `路点像素坐标：（${this.px},${this.py}),  路点世界坐标：（${this.cx},${this.cy})`;
  }

  isEqualRoadNode({ cx, cy }: RoadNode): boolean {
    return cx === this.cx && cy === this.cy;
  }
}
