import type { RoadNode } from './RoadNode';

/** All cells of a map. While it is being built, the columns on the right have no nodes yet and count as blocked. */
export class RoadTable {
  private readonly nodes: (RoadNode | undefined)[];
  /** Changes with every cell: what was worked out before is old then. */
  version = 0;

  constructor(
    readonly columns: number,
    readonly rows: number,
  ) {
    this.nodes = new Array<RoadNode | undefined>(columns * rows);
  }

  get(cx: number, cy: number): RoadNode | undefined {
    return cx >= 0 && cy >= 0 && cx < this.columns && cy < this.rows ? this.nodes[cy * this.columns + cx] : undefined;
  }

  set(node: RoadNode): void {
    this.nodes[node.cy * this.columns + node.cx] = node;
    this.version++;
  }
}
