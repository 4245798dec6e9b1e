import { Component } from '../node/Component';
import type { Node } from '../node/Node';

/** Makes its first child, the bar, as long as a share of the whole. The bar's anchor says which end stays in place. */
export class ProgressBar extends Component {
  static override copied = true;

  #value = 1;
  #length = 0;
  #vertical = false;

  /** 0 to 1. */
  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    this.#value = Math.min(1, Math.max(0, value || 0)); // 0 of 0 is nothing
    this.show();
  }

  /** Of the full bar; 0 makes it as long as the node. */
  get length(): number {
    return this.#length;
  }
  set length(length: number) {
    this.#length = length;
    this.show();
  }

  get vertical(): boolean {
    return this.#vertical;
  }
  set vertical(vertical: boolean) {
    this.#vertical = vertical;
    this.show();
  }

  /** The child named "bar", or else the first one. */
  get bar(): Node | null {
    return this.node.getChildByName('bar') ?? this.node.children[0] ?? null;
  }

  override resized(): void {
    this.show();
  }
  override childrenChanged(): void {
    this.show();
  }

  private show(): void {
    const { node } = this;
    const bar = node && this.bar;
    if (!bar) return;
    if (this.#vertical) bar.height = this.#value * (this.#length || node.height);
    else bar.width = this.#value * (this.#length || node.width);
  }
}
