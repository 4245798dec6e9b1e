import { Component } from '../node/Component';
import type { Node } from '../node/Node';

/** Distances from the sides of the parent, or from its middle (up and to the right). */
export interface Margins {
  readonly left?: number;
  readonly right?: number;
  readonly top?: number;
  readonly bottom?: number;
  readonly centerX?: number;
  readonly centerY?: number;
}

/** Keeps its node at the sides or in the middle of the parent. Between two opposite sides it is stretched. */
export class Widget extends Component {
  static override copied = true;

  #margins: Margins = {};
  #follows = true;
  #parent: Node | null = null;

  get margins(): Margins {
    return this.#margins;
  }
  set margins(margins: Margins) {
    this.#margins = margins;
    if (this.life.enabled) this.align();
  }

  /** Whether it keeps its place when the sizes change. If not, it is aligned when it is shown and when asked. */
  get follows(): boolean {
    return this.#follows;
  }
  set follows(follows: boolean) {
    this.#follows = follows;
  }

  protected override onEnable(): void {
    this.align();
  }
  protected override onDisable(): void {
    this.watch(null);
  }

  override resized(): void {
    if (this.#follows && this.life.enabled) this.align();
  }

  align(): void {
    const { node } = this;
    const { parent } = node;
    if (!parent) return;
    if (this.life.enabled) this.watch(parent);
    const { left, right, top, bottom, centerX, centerY } = this.#margins;
    const x = -parent.width * parent.anchorX;
    const y = -parent.height * parent.anchorY;
    node.setSize(
      left !== undefined && right !== undefined ? parent.width - left - right : node.width,
      top !== undefined && bottom !== undefined ? parent.height - top - bottom : node.height,
      this,
    );
    const width = node.width * node.scaleX;
    const height = node.height * node.scaleY;
    if (left !== undefined) node.x = x + left + width * node.anchorX;
    else if (right !== undefined) node.x = x + parent.width - right - width * (1 - node.anchorX);
    else if (centerX !== undefined) node.x = x + parent.width / 2 + centerX + width * (node.anchorX - 0.5);
    if (bottom !== undefined) node.y = y + bottom + height * node.anchorY;
    else if (top !== undefined) node.y = y + parent.height - top - height * (1 - node.anchorY);
    else if (centerY !== undefined) node.y = y + parent.height / 2 + centerY + height * (node.anchorY - 0.5);
  }

  private watch(parent: Node | null): void {
    if (parent === this.#parent) return;
    this.#parent?.off('resized', this.resized, this);
    this.#parent = parent;
    parent?.on('resized', this.resized, this);
  }
}
