/*
 * Places and draws a thumb stick whose knob can leave the middle only by a fixed length. The
 * position its node has on load becomes its home, where it rests dimmed.
 */
import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';

/** The stick as it's drawn. It appears under the finger. */
export class Joystick extends Component {
  cursor!: Node;
  /** Pixels that the knob can be pulled. */
  maxLength = 68;
  private home: Point = { x: 0, y: 0 };

  protected override onLoad(): void {
    this.home = { x: this.node.x, y: this.node.y };
    this.rest();
  }

  show(place: Point = this.home): void {
    this.node.setPosition(place.x, place.y);
    this.node.opacity = 255;
  }
  rest(): void {
    this.cursor.setPosition(0, 0);
    this.node.setPosition(this.home.x, this.home.y);
    this.node.opacity = 150;
  }
  pull({ x, y }: Point): void {
    const length = Math.hypot(x, y);
    // Both axes shrink alike, so the direction stays: a pull of (136, 0) gets share 0.5 and puts
    // the knob at (68, 0).
    const share = length > this.maxLength ? this.maxLength / length : 1;
    this.cursor.setPosition(x * share, y * share);
  }
}
