/*
 * Gives the physics a rectangle around the node's anchor point, moved by the offset. The setters
 * only store numbers: they count once `apply` has the body built anew.
 */
import { Box, type Shape } from 'planck';
import { Collider } from './Collider';

export class BoxCollider extends Collider {
  #width = 0;
  #height = 0;

  get width(): number {
    return this.#width;
  }
  set width(width: number) {
    this.#width = width;
  }
  get height(): number {
    return this.#height;
  }
  set height(height: number) {
    this.#height = height;
  }

  override get breadth(): number {
    return Math.min(this.#width, this.#height);
  }

  override makeShape(scaleX: number, scaleY: number): Shape {
    const { width, height, offsetX, offsetY } = this;
    const middle = { x: offsetX * scaleX, y: offsetY * scaleY };
    // `Box` wants half sizes, and mirrored nodes have negative scales: width 20 at scale -2 gives
    // 20.
    return new Box(Math.abs(width * scaleX) / 2, Math.abs(height * scaleY) / 2, middle, 0);
  }
}
