import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import type { Point } from '../../../../engine/node/space';

/** A stick as it's drawn. Its places are those of the node that holds it. */
export class Joystick extends Component {
  /** The knob. */
  cursor!: Node;
  /** Pixels that the knob can be pulled. */
  maxLength = 68;
  /** Where it rests. */
  srcPos: Point = { x: 0, y: 0 };
  /** Where the present drag began. */
  starPoint: Point | null = null;

  protected override onLoad(): void {
    this.srcPos = { x: this.node.x, y: this.node.y };
  }

  setStartPoint({ x, y }: Point): void {
    this.starPoint = { x, y };
    this.node.setPosition(x, y);
  }
  /** Pulls the knob into a direction of length 1, as far as the finger is. */
  cursorTo({ x, y }: Point, direction: Point): void {
    const { starPoint, maxLength } = this;
    const length = Math.min(maxLength, starPoint ? Math.hypot(x - starPoint.x, y - starPoint.y) : 0);
    this.cursor.setPosition(direction.x * length, direction.y * length);
  }

  show(): void {
    this.node.active = true;
  }
  hide(): void {
    this.node.active = false;
  }
  resetCursor(): void {
    this.cursor.setPosition(0, 0);
  }
  resetPos(): void {
    this.node.setPosition(this.srcPos.x, this.srcPos.y);
  }
}
