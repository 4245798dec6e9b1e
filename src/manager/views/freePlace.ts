import { App } from '../../App';
import { Label } from '../../engine/components/Label';
import { RichText } from '../../engine/components/RichText';
import { Sprite } from '../../engine/components/Sprite';
import type { Node } from '../../engine/node/Node';
import { type Box, type Point, worldBox } from '../../engine/node/space';
import { windowSize } from '../../engine/node/windowSize';
import type { View } from './View';
import { isDrawnOver, isShown } from './ViewMask';

/** Pixels between two places that are tried, and between a place and the edge of the screen. */
const STEP = 20;
const EDGE = 2;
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

/**
 * Where something can be told so that it covers none of the words and pictures in sight, nor those of `others`: the place
 * nearest to the wished one, by its lower left corner. If there is none, the one that covers least. A step up or down counts
 * for `farther` steps aside.
 */
export function freePlace(wish: Box, others: readonly Node[] = [], farther = 1): Point {
  const things = [...viewsInSight().map(({ node }) => node), ...others].flatMap(thingsOf);
  const { width, height } = windowSize;
  let best: Point = wish;
  let least = coveredBy(wish, things);
  let nearest = 0;
  const columns = steps(wish.x, width - wish.width);
  for (const y of steps(wish.y, height - wish.height))
    for (const x of columns) {
      const way = Math.abs(x - wish.x) + farther * Math.abs(y - wish.y);
      if (!least && way >= nearest) continue;
      const covered = coveredBy({ ...wish, x, y }, things);
      if (covered > least || (covered === least && way >= nearest)) continue;
      [best, least, nearest] = [{ x, y }, covered, way];
    }
  return best;
}

/** From the wished place in both directions, as far as there is room. */
function steps(from: number, room: number): readonly number[] {
  const count = Math.ceil(Math.max(from, room - from) / STEP);
  const all = Array.from({ length: 2 * count + 1 }, (_, i) => from + (i - count) * STEP);
  return all.filter((place) => place === from || (place >= EDGE && place <= room - EDGE));
}

function thingsOf(node: Node): readonly Box[] {
  const { width, height } = windowSize;
  const boxes = (kind: typeof Label | typeof RichText | typeof Sprite): readonly Box[] =>
    node
      .getComponentsInChildren<Label | RichText | Sprite>(kind)
      .filter((one) => one.node.activeInHierarchy)
      .map((one) => worldBox(one.node))
      .filter((box) => box.x < width && box.x + box.width > 0 && box.y < height && box.y + box.height > 0);
  const pictures = boxes(Sprite).filter((box) => box.width < width * GROUND && box.height < height * GROUND);
  return [...boxes(Label), ...boxes(RichText), ...pictures];
}

/** Pixels of them. */
function coveredBy({ x, y, width, height }: Box, things: readonly Box[]): number {
  let covered = 0;
  for (const thing of things) {
    const wide = Math.min(x + width, thing.x + thing.width) - Math.max(x, thing.x);
    const high = Math.min(y + height, thing.y + thing.height) - Math.max(y, thing.y);
    if (wide > 0 && high > 0) covered += wide * high;
  }
  return covered;
}
