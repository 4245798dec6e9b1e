// The game doesn't use this: see `BehaviorTree`.

import { type BTContext, NodeBase, NodeState, NodeType } from './NodeBase';

/** Runs for a while, succeeds once, and begins anew. */
export class WaitNode extends NodeBase {
  private elapsedTime = 0;

  constructor(readonly duration: number) {
    super(NodeType.Wait);
  }

  override execute({ dt }: BTContext): NodeState {
    this.elapsedTime += dt;
    if (this.elapsedTime < this.duration) return NodeState.Running;
    this.elapsedTime = 0;
    return NodeState.Success;
  }
}
