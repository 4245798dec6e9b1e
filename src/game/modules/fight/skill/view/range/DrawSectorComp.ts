import { Mask } from '../../../../../../engine/components/Mask';
import type { Node } from '../../../../../../engine/node/Node';
import type { Point } from '../../../../../../engine/node/space';
import { DrawShapeComp, widen } from './DrawShapeComp';

/** Degrees between two corners of the arc. */
const CORNER = 6;

/** A fan that opens towards the target, cut out of a ring. It grows from the caster. */
export class DrawSectorComp extends DrawShapeComp {
  protected override place(): void {
    const [, angle = 0, radius = 0] = this.warning.shape;
    const mask = this.node.getComponent(Mask) ?? this.node.addComponent(Mask);
    mask.kind = 'polygon';
    mask.points = fan(this.direction - angle / 2, angle, radius);
  }
  protected override fill(light: Node, share: number): void {
    widen(light, 2 * (this.warning.shape[2] ?? 0) * share);
  }
}

function fan(from: number, opening: number, radius: number): Point[] {
  const corners = Math.max(1, Math.ceil(opening / CORNER));
  const arc = Array.from({ length: corners + 1 }, (_, i) => {
    const angle = ((from + (opening * i) / corners) * Math.PI) / 180;
    return { x: Math.cos(angle) * radius, y: Math.sin(angle) * radius };
  });
  return [{ x: 0, y: 0 }, ...arc];
}
