import type { Node } from '../node/Node';
import type { Touches } from './Touches';

export type TouchKind = 'start' | 'move' | 'end' | 'cancel';

/** One step of a finger. Places are window pixels from the lower left corner; for a node's space see `placeIn`. */
export interface Touch {
  readonly kind: TouchKind;
  readonly id: number;
  readonly x: number;
  readonly y: number;
  readonly startX: number;
  readonly startY: number;
  readonly previousX: number;
  readonly previousY: number;
  /** The finger was lifted. A `cancel` with it ended beside the node; without it the touch was taken away. */
  readonly lifted: boolean;
  readonly touches: Touches;
  /** The node that took the touch. */
  readonly target: Node;
  /** Set it to keep the touch from the nodes further up. */
  stopped: boolean;
  /** Set it at the start to let the touch reach the nodes beneath, too. */
  through: boolean;
}

type TouchListener = (touch: Touch) => void;

interface Entry {
  readonly listener: TouchListener;
  readonly target: unknown;
}

/** Who listens on a node: on the way down to the target, or on the way up from it. */
export interface Listeners {
  readonly down: { [Kind in TouchKind]?: Entry[] | undefined };
  readonly up: { [Kind in TouchKind]?: Entry[] | undefined };
}

interface ListenOptions {
  /** The listener's `this`, and what `node.offTarget` finds it by. */
  readonly target?: unknown;
  /** `down` hears before the node that was touched: lists decide before their rows do. */
  readonly phase?: keyof Listeners;
}

/** A node that listens to any kind can take touches that start on it. */
export function listen(node: Node, kind: TouchKind, listener: TouchListener, options: ListenOptions = {}): void {
  const { target = null, phase = 'up' } = options;
  if (!node.isValid) return;
  if (!node.touch) {
    node.touch = { down: {}, up: {} };
    node.countTouchable(1);
  }
  const entries = (node.touch[phase][kind] ??= []);
  if (!entries.some((entry) => entry.listener === listener && entry.target === target))
    entries.push({ listener, target });
}

export function unlisten(node: Node, kind: TouchKind, listener: TouchListener, options: ListenOptions = {}): void {
  const { target = null, phase = 'up' } = options;
  const listeners = node.touch?.[phase];
  if (!listeners?.[kind]) return;
  listeners[kind] = listeners[kind].filter((entry) => entry.listener !== listener || entry.target !== target);
}
