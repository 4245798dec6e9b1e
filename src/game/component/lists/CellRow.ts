import { Mask } from '../../../engine/components/Mask';
import { ScrollView } from '../../../engine/components/ScrollView';
import { Component, type ComponentClass } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../engine/prefab/prefab';

/** Cells shrink to this before their row scrolls. */
const LEAST_SCALE = 0.7;

/**
 * A short list, shown whole: a cell for each entry, side by side. A row that is too long for its node gets smaller cells,
 * and then scrolls. Lists of any length are for `VirtualViewList`.
 */
export class CellRow<Cell extends Component = Component> extends Component {
  /** What is on the root of the cell's prefab. */
  of!: ComponentClass<Cell>;
  cell!: Prefab;
  content!: Node;
  gap = 8;
  /** Where a row stands that leaves room: 0 begins at the left, 0.5 is the middle. */
  align = 0.5;

  private readonly made: Cell[] = [];
  private count = 0;
  private scroll: readonly [ScrollView, Mask] | null = null;

  /** Those that are shown. */
  get cells(): readonly Cell[] {
    return this.made.slice(0, this.count);
  }

  fill<Entry>(entries: readonly Entry[], draw: (cell: Cell, entry: Entry, index: number) => void): void {
    const { made, content, cell, of } = this;
    this.count = entries.length;
    while (made.length < entries.length) made.push(content.addChild(instantiate(cell)).getComponent(of)!);
    made.forEach(({ node }, i) => (node.active = i < entries.length));
    this.arrange();
    entries.forEach((entry, i) => draw(made[i]!, entry, i));
  }

  private arrange(): void {
    const { node, content, gap, cells } = this;
    const step = (cells[0]?.node.width ?? 0) + gap;
    const length = step * cells.length - gap;
    const scale = Math.max(LEAST_SCALE, Math.min(1, node.width / length));
    cells.forEach(({ node: cell }, i) => {
      cell.scale = scale;
      cell.x = scale * (i * step + cell.width / 2);
    });
    const room = node.width - length * scale;
    content.setSize(length * scale, node.height);
    content.x = Math.max(0, room) * this.align - node.width * node.anchorX;
    this.letScroll(room < -1);
  }

  private letScroll(isLong: boolean): void {
    if (isLong && !this.scroll) {
      const view = new ScrollView();
      Object.assign(view, { content: this.content, horizontal: true, vertical: false });
      this.scroll = [this.node.join(view), this.node.addComponent(Mask)];
    }
    for (const part of this.scroll ?? []) part.enabled = isLong;
  }
}
