import { App } from '../../../App';
import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { fromWorld, type Point } from '../../../engine/node/space';
import { windowSize } from '../../../engine/node/windowSize';

interface Size {
  readonly width: number;
  readonly height: number;
}

/** What both kinds of placement reckon with. The window's middle is (0, 0). */
interface Room {
  readonly point: Point;
  readonly width: number;
  readonly height: number;
  readonly top: number;
  readonly bottom: number;
  readonly left: number;
  readonly right: number;
}

/**
 * Places a tip beside what was tapped, within the window. `margin` is the size of that thing, `place` its middle in the
 * world. The tip takes its own size, if none is given.
 */
export class BaseTip extends Component {
  /** To the right, else to the left; the other way round on wish. The tip hangs down from its place. */
  initPosLR(box: Node, margin: number, place: Point, size?: Size, prefersLeft = false): void {
    const room = measure(box, place, size);
    if (!room) return;
    const { point, width, height, top, bottom, left, right } = room;
    const distance = (width + margin) / 2;
    let x = point.x + (prefersLeft ? -distance : distance);
    if (!prefersLeft && x > right) x = point.x - distance;
    x = Math.min(Math.max(x, left), right);
    let y = point.y + margin / 2;
    const isOut = y > top || y - height < bottom;
    if (isOut && height > top - bottom) y = height / 2;
    else if (y > top) y = top;
    else if (isOut) y = bottom + height;
    box.setPosition(x, y);
  }

  /** Above, else below if there is plenty of room, else at the nearest edge of the window. */
  initPosUD(box: Node, margin: number, place: Point, size?: Size): void {
    const room = measure(box, place, size);
    if (!room) return;
    const { point, height, top, bottom, left, right } = room;
    const distance = (height + margin) / 2;
    const half = height / 2;
    let y = point.y + distance;
    if (y + half > top) {
      const below = point.y - distance;
      const isTight = below - height < bottom;
      if (!isTight && below <= top) y = below;
      else if (height > top - bottom) y = half;
      else y = isTight ? top - half : bottom + half;
    } else if (y - half < bottom) y = bottom + height;
    box.setPosition(Math.max(Math.min(point.x, right), left), y);
  }
}

/** Nothing without a scene that has layers. */
function measure(box: Node, place: Point, size?: Size): Room | null {
  const layer = App.tipLayer;
  if (!layer) return null;
  const width = size?.width ?? box.width * box.scaleX;
  const height = size?.height ?? box.height * box.scaleY;
  const right = (windowSize.width - width) / 2;
  return {
    point: fromWorld(layer, place),
    width,
    height,
    top: windowSize.height / 2,
    bottom: -windowSize.height / 2,
    left: -right,
    right,
  };
}
