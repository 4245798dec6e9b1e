import { Component } from '../node/Component';
import { ownBox, type Point } from '../node/space';
import type { Frame } from '../parts/Frame';
import type { MaskShape } from '../parts/MaskShape';

/** Cuts off what lies outside of the node's box, or inside of it if inverted: touches as well as the picture. */
export class Mask extends Component {
  static override copied = true;

  #kind: MaskShape['kind'] = 'box';
  #inverted = false;
  #frame: Frame | null = null;
  #points: readonly Point[] = [];

  get kind(): MaskShape['kind'] {
    return this.#kind;
  }
  set kind(kind: MaskShape['kind']) {
    this.#kind = kind;
    this.resized();
  }

  get inverted(): boolean {
    return this.#inverted;
  }
  set inverted(inverted: boolean) {
    this.#inverted = inverted;
    this.resized();
  }

  /** For the kind `polygon`: its corners in the node's space. */
  get points(): readonly Point[] {
    return this.#points;
  }
  set points(points: readonly Point[]) {
    this.#points = points;
    this.resized();
  }

  /** For the kind `picture`. */
  get frame(): Frame | null {
    return this.#frame;
  }
  set frame(frame: Frame | null) {
    this.#frame = frame;
    this.resized();
  }

  override get enabled(): boolean {
    return super.enabled;
  }
  override set enabled(enabled: boolean) {
    super.enabled = enabled;
    this.resized();
  }

  override resized(): void {
    if (!this.node?.isValid) return;
    const { kind, inverted, node, frame, points } = this;
    this.cut(this.enabled ? { kind, inverted, box: ownBox(node), frame, points } : null);
  }

  protected override onDestroy(): void {
    this.cut(null);
  }

  private cut(shape: MaskShape | null): void {
    this.node.mask = shape;
    this.node.view.clipTo(shape);
  }
}
