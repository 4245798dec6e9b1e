// The game doesn't use this: see `NodeStateCom`.

import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';

/** Gives its target another look in each state. */
export abstract class BaseSubStateCom<Look = unknown> extends Component {
  /** The component's own node, if it isn't set. */
  targetNode: Node | null = null;
  /** By state; those beyond the last one have the last look. */
  states: readonly Look[] = [];
  private state = 0;

  protected abstract apply(look: Look, target: Node): void;

  get curState(): number {
    return this.state;
  }
  set curState(state: number) {
    this.state = state || 0;
    this.refresh();
  }

  refresh(): void {
    const look = this.states[Math.min(this.state, this.states.length - 1)];
    if (look !== undefined) this.apply(look, this.targetNode ?? this.node);
  }
}
