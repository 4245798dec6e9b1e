/*
 * Gives the physics a circle. A new radius counts once `apply` has the body built anew.
 */
import { Circle, type Shape } from 'planck';
import { Collider } from './Collider';

export class CircleCollider extends Collider {
  #radius = 0;

  get radius(): number {
    return this.#radius;
  }
  set radius(radius: number) {
    this.#radius = radius;
  }

  /**
   * Without the scale: the physics multiplies it by the node's smaller one.
   */
  override get breadth(): number {
    return 2 * this.#radius;
  }

  /** A circle stays round: it takes the larger scale. */
  override makeShape(scaleX: number, scaleY: number): Shape {
    const scale = Math.max(Math.abs(scaleX), Math.abs(scaleY));
    return new Circle({ x: this.offsetX * scaleX, y: this.offsetY * scaleY }, this.#radius * scale);
  }
}
