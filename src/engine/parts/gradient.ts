import type { Node } from '../node/Node';
import { ownBox } from '../node/space';
import { swapRedAndBlue } from './color';

/** One to four colours instead of the node's, spread evenly over all of it: from left to right, or from top to bottom. */
export interface Gradient {
  readonly colors: readonly number[];
  readonly vertical?: boolean;
}

/** A gradient laid over a node's box, in the view's space. What sticks out of the box has the colour of its edge. */
export interface Ramp {
  readonly colors: readonly number[];
  readonly vertical: boolean;
  readonly start: number;
  readonly length: number;
  /** Where the colours between the first and the last one lie. */
  readonly cuts: readonly number[];
}

export function layOver(node: Node, gradient: Gradient): Ramp {
  const { x, y, width, height } = ownBox(node);
  return rampOver(gradient, x, -y - height, width, height);
}

/** Over a box of the view, whose y points down. */
export function rampOver(gradient: Gradient, x: number, y: number, width: number, height: number): Ramp {
  const { colors, vertical = false } = gradient;
  const [start, length] = vertical ? [y, height] : [x, width];
  const cuts = colors.slice(1, -1).map((_, i) => start + (length * (i + 1)) / (colors.length - 1));
  return { colors: colors.map(swapRedAndBlue), vertical, start, length, cuts };
}

export function colorAt({ colors, start, length }: Ramp, place: number): number {
  const stop = Math.min(1, Math.max(0, (place - start) / length)) * (colors.length - 1);
  const before = colors[Math.floor(stop)]!;
  const after = colors[Math.ceil(stop)]!;
  const share = stop % 1;
  return mix(before, after, share, 0xff) | mix(before, after, share, 0xff00) | mix(before, after, share, 0xff0000);
}

function mix(before: number, after: number, share: number, channel: number): number {
  const from = before & channel;
  return (from + ((after & channel) - from) * share) & channel;
}
