import type { Node } from '../../../../../../engine/node/Node';
import { cutToFan } from '../../../common/cutToFan';
import { DrawShapeComp, widen } from './DrawShapeComp';

/** A fan that opens towards the target, cut out of a ring. It grows from the caster. */
export class DrawSectorComp extends DrawShapeComp {
  protected override place(): void {
    const [, angle = 0, radius = 0] = this.warning.shape;
    cutToFan(this.node, this.direction - angle / 2, angle, radius);
  }
  protected override fill(light: Node, share: number): void {
    widen(light, 2 * (this.warning.shape[2] ?? 0) * share);
  }
}
