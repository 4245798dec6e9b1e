import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { type Point, seenPlace } from '../../../engine/node/space';
import { windowSize } from '../../../engine/node/windowSize';
import { MapManager } from '../../map/MapManager';
import { angleOf } from '../../unit/base/UnitBody';

interface Size {
  readonly width: number;
  readonly height: number;
}
/** What stands on the map: a unit, a townsman, a door. */
interface Target {
  readonly node: Node;
}

const CENTER: Point = { x: 0, y: 0 };

/** A mark at the edge of the screen that points to something out of sight. The screens of dungeons say to what. */
export class TrackTargetCom extends Component {
  /** Height of what stands at the upper edge of the screen: the mark stays below it. */
  under = 0;
  /** The same at the lower edge, and what stands in its right corner. */
  over = 0;
  corner: Size = { width: 0, height: 0 };
  /** What stands in the upper right corner. */
  topCorner: Size = { width: 0, height: 0 };
  contentNode!: Node;
  arrNode!: Node;
  private target: Target | null = null;

  setData(target: Target | null): void {
    this.target = target;
  }

  protected override update(): void {
    const { target, contentNode } = this;
    const map = MapManager.curMap;
    if (!map || !target?.node.isValid) {
      contentNode.active = false;
      return;
    }
    const { mainPlayer } = map;
    if (!mainPlayer?.isValidUnit()) return;
    const [from, to] = [seenPlace(mainPlayer.node, CENTER), seenPlace(target.node, CENTER)];
    const place = edgePlace(from, to, { ...windowSize, height: windowSize.height - this.under }, contentNode);
    contentNode.active = !!place;
    if (!place) return;
    const y = Math.max(place.y, this.over + contentNode.height / 2);
    const isBeside = ({ height }: Size, far: number): boolean => far < height + contentNode.height / 2;
    const beside = isBeside(this.corner, y)
      ? this.corner
      : isBeside(this.topCorner, windowSize.height - y)
        ? this.topCorner
        : null;
    const right = windowSize.width - (beside ? beside.width + contentNode.width / 2 : 0);
    contentNode.setPosition(Math.min(place.x, right) - windowSize.width / 2, y - windowSize.height / 2);
    this.arrNode.angle = angleOf({ x: to.x - from.x, y: to.y - from.y });
  }
}

/** Where the way from one point to another leaves the window, so that a mark there is seen whole. Null if it doesn't. */
export function edgePlace(from: Point, to: Point, { width, height }: Size, mark: Size): Point | null {
  if (to.x > 0 && to.x < width && to.y > 0 && to.y < height) return null;
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const reach = (start: number, step: number, end: number): number =>
    step ? Math.max(-start / step, (end - start) / step) : Infinity;
  const share = Math.min(reach(from.x, dx, width), reach(from.y, dy, height));
  const inside = (value: number, size: number, edge: number): number =>
    Math.min(edge - size / 2, Math.max(size / 2, value));
  return {
    x: inside(from.x + dx * share, mark.width, width),
    y: inside(from.y + dy * share, mark.height, height),
  };
}
