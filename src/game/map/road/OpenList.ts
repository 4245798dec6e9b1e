import type { RoadNode } from './RoadNode';

/**
 * The cells that a search may go on from, cheapest first and of equal costs the one that came first. Costs are whole
 * numbers, so there is a queue for each. A cell that got cheaper stands in two queues; its `order` tells the valid entry.
 */
export class OpenList {
  /** Number of the present search. Marks of earlier ones count for nothing, so nothing has to be wiped. */
  tag = 0;
  private count = 0;
  private size = 0;
  private lowest = 0;
  private queues: (RoadNode[] | undefined)[] = [];
  private orders: (number[] | undefined)[] = [];
  private heads: number[] = [];

  begin(): void {
    this.tag++;
    this.count = this.size = 0;
    this.lowest = Infinity;
    this.queues = [];
    this.orders = [];
    this.heads = [];
  }

  get isEmpty(): boolean {
    return this.size === 0;
  }

  /** All that are in the list, for testers. */
  get nodes(): RoadNode[] {
    return this.queues.flatMap((queue = [], f) =>
      queue.filter((node, i) => this.isOpen(node) && this.orders[f]![i] === node.order),
    );
  }

  isOpen(node: RoadNode): boolean {
    return node.openTag === this.tag;
  }

  isClosed(node: RoadNode): boolean {
    return node.closeTag === this.tag;
  }

  /** Also for a cell that is in the list and became cheaper. */
  add(node: RoadNode): void {
    if (!this.isOpen(node)) this.size++;
    node.openTag = this.tag;
    node.closeTag = 0;
    node.order = ++this.count;
    const { f } = node;
    let queue = this.queues[f];
    if (!queue) {
      this.queues[f] = queue = [];
      this.orders[f] = [];
      this.heads[f] = 0;
    }
    queue.push(node);
    this.orders[f]!.push(node.order);
    if (f < this.lowest) this.lowest = f;
  }

  take(): RoadNode {
    for (;;) {
      const queue = this.queues[this.lowest];
      const head = this.heads[this.lowest]!;
      if (!queue || head >= queue.length) {
        this.lowest++;
        continue;
      }
      this.heads[this.lowest] = head + 1;
      const node = queue[head]!;
      if (node.order !== this.orders[this.lowest]![head] || !this.isOpen(node)) continue;
      this.size--;
      node.openTag = 0;
      return node;
    }
  }

  close(node: RoadNode): void {
    node.closeTag = this.tag;
    node.openTag = 0;
  }
}
