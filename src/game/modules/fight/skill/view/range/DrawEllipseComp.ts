/*
 * Sizes the lights by a radius, the shape's second number: with 100, the growing light is 100 wide
 * at half time.
 */
import type { Node } from '../../../../../../engine/node/Node';
import { DrawShapeComp, widen } from './DrawShapeComp';

/** Grows from the middle. */
export class DrawEllipseComp extends DrawShapeComp {
  protected override place(): void {
    for (const light of this.lights) light.angle = this.warning.angle;
  }
  protected override fill(light: Node, share: number): void {
    widen(light, 2 * (this.warning.shape[1] ?? 0) * share);
  }
}
