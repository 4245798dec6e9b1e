import type { Node } from '../../../engine/node/Node';
import type { Box } from '../../../engine/node/space';

/** What stands in the way at the walls of one kind. Only those near the view have a body. */
export class WallBodies<Wall extends Box> {
  private readonly standing = new Map<string, Node | null>();

  constructor(
    /** Puts one up. Where none can be had, it's asked for again the next time. */
    private readonly build: (wall: Wall) => Node | null,
    private readonly park: (node: Node) => void,
  ) {}

  show(walls: Iterable<Wall>): void {
    const gone = new Map(this.standing);
    for (const wall of walls) {
      const key = `${wall.x}_${wall.y}`;
      gone.delete(key);
      if (!this.standing.get(key)) this.standing.set(key, this.build(wall));
    }
    for (const [key, node] of gone) {
      this.standing.delete(key);
      if (node) this.park(node);
    }
  }

  clear(): void {
    for (const node of this.standing.values()) if (node?.isValid) node.destroy();
    this.standing.clear();
  }
}
