import { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { type Box, distance, type Point, seenPlace, worldBox } from '../../../../engine/node/space';
import { windowSize } from '../../../../engine/node/windowSize';
import { StandsOnTop } from '../../../component/base/TopPlaces';
import { MapManager } from '../../../map/MapManager';
import { angleOf } from '../../../unit/base/UnitBody';
import { RunCard } from '../runs/RunCard';

interface Size {
  readonly width: number;
  readonly height: number;
}
/** What stands on the map: a unit, a townsman, a door. */
interface Target {
  readonly node: Node;
}

const CENTER: Point = { x: 0, y: 0 };
/** Pixels between two places that are tried. */
const STEP = 8;

/** A mark at the edge of the screen that points to something out of sight. The screens of dungeons say to what. */
export class TrackTargetCom extends Component {
  contentNode!: Node;
  arrNode!: Node;
  private target: Target | null = null;
  /** Of the run. They stand at the edge already, and are to be read. */
  private panels: readonly Component[] = [];

  protected override start(): void {
    const around = this.node.parent!;
    this.panels = [...around.getComponentsInChildren(StandsOnTop), ...around.getComponentsInChildren(RunCard)];
  }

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
    const edge = edgePlace(from, to, windowSize, contentNode);
    contentNode.active = !!edge;
    if (!edge) return;
    const panels = this.panels.filter(({ node }) => node.activeInHierarchy).map(({ node }) => worldBox(node));
    const place = clearPlace(edge, from, contentNode, panels);
    contentNode.setPosition(place.x - windowSize.width / 2, place.y - windowSize.height / 2);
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

/** From the edge back towards the hero, until the mark covers none of the panels. */
export function clearPlace(edge: Point, from: Point, mark: Size, panels: readonly Box[]): Point {
  const way = distance(edge, from);
  for (let back = 0; back < way; back += STEP) {
    const share = back / way;
    const place = { x: edge.x + (from.x - edge.x) * share, y: edge.y + (from.y - edge.y) * share };
    if (!panels.some((panel) => covers(place, mark, panel))) return place;
  }
  return edge;
}

const covers = ({ x, y }: Point, mark: Size, panel: Box): boolean =>
  x + mark.width / 2 > panel.x &&
  x - mark.width / 2 < panel.x + panel.width &&
  y + mark.height / 2 > panel.y &&
  y - mark.height / 2 < panel.y + panel.height;
