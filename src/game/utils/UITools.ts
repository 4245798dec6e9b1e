// The game doesn't use this: it has `toWorld` and `fromWorld`, and tips `BaseTip`.

import type { Node } from '../../engine/node/Node';
import { fromWorld, type Point, toWorld } from '../../engine/node/space';

const clamp = (value: number, middle: number, room: number): number =>
  Math.max(middle - room / 2, Math.min(middle + room / 2, value));

/** Places nodes by others that hang elsewhere. */
export class UITools {
  /** Puts the target where the source is. */
  static align(source: Node, target: Node): Point {
    const { x, y } = source;
    const world = source.parent ? toWorld(source.parent, { x, y }) : { x, y };
    const place = source.parent === target.parent || !target.parent ? { x, y } : fromWorld(target.parent, world);
    target.setPosition(place.x, place.y);
    return place;
  }

  /** The place nearest to the node's at which it lies inside an area. Both boxes are taken around their anchors. */
  static limitIn(node: Node, area: Node): Point {
    const { x, y } = toWorld(node, { x: 0, y: 0 });
    const middle = toWorld(area, { x: 0, y: 0 });
    const place = {
      x: clamp(x, middle.x, area.width - node.width),
      y: clamp(y, middle.y, area.height - node.height),
    };
    return fromWorld(node.parent ?? node, place);
  }
}
