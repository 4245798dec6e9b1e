/*
 * Draws a lane by turning the node towards the target and stretching its lights along it.
 */
import type { Node } from '../../../../../../engine/node/Node';
import { DrawShapeComp } from './DrawShapeComp';

/** A lane away from the caster. It grows in length. */
export class DrawRectComp extends DrawShapeComp {
  protected override place(): void {
    this.node.angle = this.direction + this.warning.angle;
    // With the anchor at the near end, a light grows forwards only.
    for (const light of this.lights) light.setAnchor(0, 0.5);
  }
  protected override fill(light: Node, share: number): void {
    const [, width = 0, length = 0] = this.warning.shape;
    light.width = length * share;
    light.height = width;
  }
}
