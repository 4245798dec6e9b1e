import { Component } from '../node/Component';
import { frame } from '../node/frame';
import type { Node } from '../node/Node';

/** A row places only along x, a column only along y. A grid fills its width row by row. */
export type LayoutKind = 'row' | 'column' | 'grid';
/**
 * `container`: the node grows with its children, along the row or, for columns and grids, in height.
 * `children`: those of a row or column share the node's length evenly.
 */
type LayoutResize = 'none' | 'container' | 'children';

interface Place {
  readonly child: Node;
  /** From the corner where the layout begins, after the paddings. */
  readonly along: number;
  readonly down: number;
}

/** Lines up the active children of its node. It follows every change at the end of the frame. */
export class Layout extends Component {
  static override copied = true;

  #kind: LayoutKind = 'column';
  #resize: LayoutResize = 'none';
  #gapX = 0;
  #gapY = 0;
  #padding: readonly [top: number, right: number, bottom: number, left: number] = [0, 0, 0, 0];
  #leftward = false;
  #upward = false;
  #arranging = false;

  get kind(): LayoutKind {
    return this.#kind;
  }
  set kind(kind: LayoutKind) {
    this.#kind = kind;
    this.mark();
  }

  get resize(): LayoutResize {
    return this.#resize;
  }
  set resize(resize: LayoutResize) {
    this.#resize = resize;
    this.mark();
  }

  get gapX(): number {
    return this.#gapX;
  }
  set gapX(gap: number) {
    this.#gapX = gap;
    this.mark();
  }

  get gapY(): number {
    return this.#gapY;
  }
  set gapY(gap: number) {
    this.#gapY = gap;
    this.mark();
  }

  get padding(): readonly [top: number, right: number, bottom: number, left: number] {
    return this.#padding;
  }
  set padding(padding: readonly [top: number, right: number, bottom: number, left: number]) {
    this.#padding = padding;
    this.mark();
  }

  /** Begins at the right instead of the left. */
  get leftward(): boolean {
    return this.#leftward;
  }
  set leftward(leftward: boolean) {
    this.#leftward = leftward;
    this.mark();
  }

  /** Begins at the bottom instead of the top. */
  get upward(): boolean {
    return this.#upward;
  }
  set upward(upward: boolean) {
    this.#upward = upward;
    this.mark();
  }

  override childrenChanged(): void {
    this.mark();
  }
  override resized(): void {
    this.mark();
  }
  protected override onEnable(): void {
    this.mark();
  }

  private mark(): void {
    if (this.node && !this.#arranging) frame.layouts.add(this);
  }

  /** Acts at once, also on nodes that aren't shown yet. The layouts further down go first: their sizes count here. */
  updateLayout(): void {
    if (!this.isValid || !this.enabled) return;
    for (const child of this.node.children) arrangeWithin(child);
    this.arrange();
  }

  /** For `updateLayout`: only this one. */
  arrange(): void {
    this.#arranging = true;
    const { node } = this;
    const children = node.children.filter(({ active }) => active);
    if (this.#resize === 'children') this.share(children);
    const { places, width, height } = this.measure(children);
    if (this.#resize === 'container')
      if (this.#kind === 'row') node.setSize(width, node.height, this);
      else node.setSize(node.width, height, this);

    const left = -node.width * node.anchorX;
    const bottom = -node.height * node.anchorY;
    for (const { child, along, down } of places) {
      const x = this.#leftward ? node.width - along - child.width : along;
      const y = this.#upward ? down : node.height - down - child.height;
      if (this.#kind !== 'column') child.x = left + x + child.width * child.anchorX;
      if (this.#kind !== 'row') child.y = bottom + y + child.height * child.anchorY;
    }
    this.#arranging = false;
  }

  private measure(children: readonly Node[]): { places: Place[]; width: number; height: number } {
    const [top, right, bottom, left] = this.#padding;
    const [before, after] = this.#leftward ? [right, left] : [left, right];
    const [above, below] = this.#upward ? [bottom, top] : [top, bottom];
    const room = this.node.width - after + 0.01; // sums of fractions miss by a hair
    const places: Place[] = [];
    let along = before;
    let down = above;
    let tallest = 0;
    let inRow = 0;
    for (const child of children) {
      const isFull = this.#kind === 'column' || (this.#kind === 'grid' && along + child.width > room);
      if (inRow && isFull) {
        along = before;
        down += tallest + this.#gapY;
        tallest = inRow = 0;
      }
      places.push({ child, along, down });
      along += child.width + this.#gapX;
      tallest = Math.max(tallest, child.height);
      inRow++;
    }
    return { places, width: along - (inRow ? this.#gapX : 0) + after, height: down + tallest + below };
  }

  private share(children: readonly Node[]): void {
    const { node } = this;
    const [top, right, bottom, left] = this.#padding;
    const gaps = Math.max(0, children.length - 1);
    for (const child of children)
      if (this.#kind === 'row') child.width = (node.width - left - right - gaps * this.#gapX) / children.length;
      else if (this.#kind === 'column')
        child.height = (node.height - top - bottom - gaps * this.#gapY) / children.length;
  }
}

function arrangeWithin(node: Node): void {
  if (!node.active) return;
  for (const child of node.children) arrangeWithin(child);
  for (const component of node.components) if (component instanceof Layout && component.enabled) component.arrange();
}
