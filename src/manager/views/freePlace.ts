import { App } from '../../App';
import { Label } from '../../engine/components/Label';
import { RichText } from '../../engine/components/RichText';
import { Skeleton } from '../../engine/components/Skeleton';
import { Sprite } from '../../engine/components/Sprite';
import type { Margins } from '../../engine/components/Widget';
import type { Node } from '../../engine/node/Node';
import { type Box, type Point, worldBox } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import { Passing } from './Passing';
import type { View } from './View';
import { isDrawnOver, isShown } from './ViewMask';

/** Pixels between two places that are tried, and between a place and the edge of the screen. */
const STEP = 20;
const EDGE = 2;
/** So much more counts what is covered at once than what may be later. */
const USED = 9;
/** Larger pictures are the ground on which others stand. */
const GROUND = 1 / 3;

/** It lies over the world. Others, such as the bar of a boss, leave room beside them. */
export const isWindow = ({ isBaseView, showMask, shows }: View): boolean =>
  isBaseView || showMask || shows === 'prizes';

/** What the player looks at: the topmost window, and whatever lies over it. */
export function viewsInSight(): readonly View[] {
  const open = [...App.ViewManager.views.values()].filter(isShown);
  open.sort((one, other) => (isDrawnOver(one.node, other.node) ? 1 : -1));
  return open.slice(Math.max(0, open.findLastIndex(isWindow)));
}

export const thingsInSight = (): readonly Box[] => viewsInSight().flatMap(({ node }) => thingsOf(node));

interface Manner {
  /** A step up or down counts for so many steps aside. */
  readonly farther?: number;
  /** The height of its lower part that is used already. */
  readonly used?: number;
  /** It may become so high, and stays below the upper edge also then. */
  readonly highest?: number;
  /** Pixels up or down between two places that are tried. */
  readonly row?: number;
}

/**
 * Where something covers none of the `things`: the place nearest to the wished one, by its lower left corner. If there is
 * none, the one that covers least, above all with what is used of it.
 */
export function freePlace(
  wish: Box,
  things: readonly Box[],
  { farther = 1, used = wish.height, highest = wish.height, row = STEP }: Manner = {},
): Point {
  const costAt = (place: Point, around: readonly Box[]): number =>
    coveredBy({ ...wish, ...place }, around) + USED * coveredBy({ ...wish, ...place, height: used }, around);
  const { width, height } = windowSize;
  let best: Point = wish;
  let least = costAt(wish, things);
  let nearest = 0;
  const columns = steps(wish.x, width - wish.width, STEP);
  for (const y of steps(wish.y, height - highest, row)) {
    if (!least && farther * Math.abs(y - wish.y) >= nearest) continue;
    const beside = things.filter((thing) => thing.y < y + wish.height && thing.y + thing.height > y);
    for (const x of columns) {
      const way = Math.abs(x - wish.x) + farther * Math.abs(y - wish.y);
      if (!least && way >= nearest) continue;
      const covered = costAt({ x, y }, beside);
      if (covered > least || (covered === least && way >= nearest)) continue;
      [best, least, nearest] = [{ x, y }, covered, way];
    }
  }
  return best;
}

/** From the wished place in both directions, as far as there is room. */
function steps(from: number, room: number, step: number): readonly number[] {
  const count = Math.ceil(Math.max(from, room - from) / step);
  const all = Array.from({ length: 2 * count + 1 }, (_, i) => from + (i - count) * step);
  return all.filter((place) => place === from || (place >= EDGE && place <= room - EDGE));
}

/** Words, pictures and figures, but for those that only pass. */
export function thingsOf(node: Node): readonly Box[] {
  const { width, height } = windowSize;
  const nodesWith = (kind: typeof Label | typeof RichText | typeof Sprite | typeof Skeleton): readonly Node[] =>
    node.getComponentsInChildren<Label | RichText | Sprite | Skeleton>(kind).map((one) => one.node);
  const boxes = (nodes: readonly Node[]): readonly Box[] =>
    nodes
      .filter((one) => one.activeInHierarchy && one.opacity && !one.parent?.getComponent(Passing))
      .map(worldBox)
      .filter((box) => box.x < width && box.x + box.width > 0 && box.y < height && box.y + box.height > 0);
  const pictures = boxes(nodesWith(Sprite)).filter((box) => box.width < width * GROUND && box.height < height * GROUND);
  /** They are as large as their skin. */
  const figures = nodesWith(Skeleton).flatMap(({ name, parent }) => (name === 'ske' && parent ? parent : []));
  return [...boxes(nodesWith(Label)), ...boxes(nodesWith(RichText)), ...pictures, ...boxes(figures)];
}

/** Pixels of them. */
export function coveredBy({ x, y, width, height }: Box, things: readonly Box[]): number {
  let covered = 0;
  for (const thing of things) {
    const wide = Math.min(x + width, thing.x + thing.width) - Math.max(x, thing.x);
    const high = Math.min(y + height, thing.y + thing.height) - Math.max(y, thing.y);
    if (wide > 0 && high > 0) covered += wide * high;
  }
  return covered;
}

/** What a step to the right and one up do to each margin. */
const STEPS: Readonly<Record<keyof Margins, readonly [right: number, up: number]>> = {
  left: [1, 0],
  right: [-1, 0],
  centerX: [1, 0],
  top: [0, -1],
  bottom: [0, 1],
  centerY: [0, 1],
};
export const movedBy = (margins: Margins, right: number, up: number): Margins =>
  Object.fromEntries(
    Object.entries(margins).map(([side, distance]: [string, number]) => {
      const [x, y] = STEPS[side as keyof Margins];
      return [side, distance + x * right + y * up];
    }),
  );
