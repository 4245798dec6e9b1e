import type { Component } from './Component';
import type { Node } from './Node';
import type { Timer } from './timers';

type System = (dt: number) => void;
const idle: System = () => {};

/** Has something in its node that is to outlive it. */
interface Keeper {
  readonly node: Node;
  /** The node is about to be destroyed. */
  keep(): void;
}

/** What nodes leave for the frame loop to do; `Stage.ts` works it off. There is one, because a page runs one game. */
export const frame = {
  /** Components with `update` or `lateUpdate`, by their `order`. */
  components: [] as Component[],
  /** Some have joined behind one of a higher order: the highest so far. */
  reordered: false,
  highest: Number.NEGATIVE_INFINITY,
  /** Those that wait for their `start`: they run, or have one. */
  fresh: [] as Component[],
  /** Some of `components` are no longer enabled. */
  ended: false,
  timers: [] as Timer[],
  /** Layouts whose children changed, and drawing components whose values changed. */
  layouts: new Set<{ updateLayout(): void }>(),
  unpainted: [] as { repaintNow(): void }[],
  /** Nodes whose children have to be drawn in another order. */
  unsorted: new Set<Node>(),
  /** They hear of it before their nodes are destroyed, once. */
  keepers: new Set<Keeper>(),
  /** Destroyed nodes, whose views are freed at the end of the frame. */
  destroyed: [] as Node[],
  /** Modules that work once a frame put themselves here when they are loaded. */
  systems: { tweens: idle, skeletons: idle, physics: idle },
};
