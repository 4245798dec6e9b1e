import type { Shape } from 'planck';
import { Component } from '../node/Component';
import { RigidBody } from './RigidBody';

/**
 * A shape that touches others, by the `group` of its node. It needs a `RigidBody` beside it: without one it is only a
 * size that others can read. Call `apply` after a change.
 */
export abstract class Collider extends Component {
  static override copied = true;

  #sensor = false;
  #offsetX = 0;
  #offsetY = 0;

  /** A sensor is told of contacts, and neither blocks nor is blocked. */
  get sensor(): boolean {
    return this.#sensor;
  }
  set sensor(sensor: boolean) {
    this.#sensor = sensor;
  }

  /** From the node's anchor point to the middle of the shape. */
  get offsetX(): number {
    return this.#offsetX;
  }
  set offsetX(offset: number) {
    this.#offsetX = offset;
  }
  get offsetY(): number {
    return this.#offsetY;
  }
  set offsetY(offset: number) {
    this.#offsetY = offset;
  }

  get body(): RigidBody | null {
    return this.node.getComponent(RigidBody);
  }

  apply(): void {
    this.body?.apply();
  }

  /** For the physics: in pixels, around the node's anchor point, for a node that is drawn at this scale. */
  abstract makeShape(scaleX: number, scaleY: number): Shape;
  /** For the physics: how far it may move in one step without jumping over something. */
  abstract get breadth(): number;

  protected override onEnable(): void {
    this.apply();
  }
  protected override onDisable(): void {
    this.apply();
  }
}
