// The game doesn't use this: the server decides what monsters do, and `AutoAttackController` fights for the hero.

import type { BTContext, NodeBase } from './NodeBase';

/** Decides what a unit does. Its owner keeps `context.dt` up to date. */
export class BehaviorTree {
  root: NodeBase | null = null;

  constructor(public context: BTContext = { dt: 0 }) {}

  onUpdate(): void {
    this.root?.execute(this.context);
  }
}
