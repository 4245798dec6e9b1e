import { Mask } from '../../../../engine/components/Mask';
import type { Node } from '../../../../engine/node/Node';

/** Degrees between two corners of the arc. */
const CORNER = 6;

/** Of the picture around the node's origin, only the fan stays that opens from an angle on, in degrees. */
export function cutToFan(node: Node, from: number, opening: number, radius: number): void {
  const corners = Math.max(1, Math.ceil(opening / CORNER));
  const arc = Array.from({ length: corners + 1 }, (_, i) => {
    const angle = ((from + (opening * i) / corners) * Math.PI) / 180;
    return { x: Math.cos(angle) * radius, y: Math.sin(angle) * radius };
  });
  const mask = node.getComponent(Mask) ?? node.addComponent(Mask);
  mask.kind = 'polygon';
  mask.points = [{ x: 0, y: 0 }, ...arc];
}
