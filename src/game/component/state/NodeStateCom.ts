// The game doesn't use this: screens show and hide their nodes themselves.

import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import type { BaseSubStateCom } from './BaseSubStateCom';

/**
 * Shows a widget in one of several states, such as locked and active: in each of them some nodes are there and others
 * aren't. Nothing happens before the first state is set, and a state beyond the last one is the last one.
 */
export class NodeStateCom extends Component {
  /** For each state the names of the nodes below this one that it shows. Nodes of no state stay as they are. */
  states: readonly (readonly string[])[] = [];
  /** Passes the state on to `subStateComs`. */
  subState = false;
  subStateComs: BaseSubStateCom[] = [];
  /** What the present state shows. */
  curNodeList: readonly Node[] = [];
  private state = 0;

  get curState(): number {
    return this.state;
  }
  set curState(state: number) {
    this.state = state || 0;
    const shown = this.states[Math.min(this.state, this.states.length - 1)];
    if (!shown) return;
    const nodes = new Map(this.states.flat().map((name) => [name, this.node.find(name)]));
    this.curNodeList = shown.flatMap((name) => nodes.get(name) ?? []);
    for (const [name, node] of nodes) if (node) node.active = shown.includes(name);
    if (this.subState) for (const part of this.subStateComs) part.curState = this.state;
  }
}
