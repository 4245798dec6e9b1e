import { Component } from '../node/Component';
import type { Node } from '../node/Node';
import { listen, type Touch } from '../touch/listen';
import { placeIn } from '../touch/Touches';

declare module '../node/Node' {
  interface NodeEvents {
    /** The player moves the handle of a slider: 0 at the left or lower end, 1 at the other. */
    slid: [value: number];
  }
}

/** A handle on a track, its node. It goes to where the track is touched and follows the finger. */
export class Slider extends Component {
  static override copied = true;

  #value = 0;
  #vertical = false;
  #handle: Node | null = null;

  get value(): number {
    return this.#value;
  }
  set value(value: number) {
    this.#value = Math.min(1, Math.max(0, value || 0));
    this.show();
  }

  get vertical(): boolean {
    return this.#vertical;
  }
  set vertical(vertical: boolean) {
    this.#vertical = vertical;
    this.show();
  }

  /** A child of the track. */
  get handle(): Node | null {
    return this.#handle;
  }
  set handle(handle: Node | null) {
    this.#handle = handle;
    this.show();
  }

  protected override onLoad(): void {
    listen(this.node, 'start', (touch) => this.follow(touch));
    listen(this.node, 'move', (touch) => this.follow(touch));
  }

  override resized(): void {
    this.show();
  }

  private follow(touch: Touch): void {
    const { node } = this;
    if (!this.enabled) return;
    const { x, y } = placeIn(node, touch);
    this.value = this.#vertical ? y / node.height + node.anchorY : x / node.width + node.anchorX;
    node.emit('slid', this.#value);
  }

  private show(): void {
    const { node } = this;
    const handle = this.#handle;
    if (!node || !handle) return;
    if (this.#vertical) handle.y = (this.#value - node.anchorY) * node.height;
    else handle.x = (this.#value - node.anchorX) * node.width;
  }
}
