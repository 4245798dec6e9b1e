// The game doesn't use this: see `BehaviorTree`.

import { type BTContext, NodeBase, NodeState, NodeType } from './NodeBase';

const { Running, Success, Failure } = NodeState;

/** A node that changes the answer of its child. */
export abstract class DecoratorNode extends NodeBase {
  constructor(
    type: NodeType,
    readonly child: NodeBase,
  ) {
    super(type);
  }
}

export class InverterNode extends DecoratorNode {
  constructor(child: NodeBase) {
    super(NodeType.Inverter, child);
  }

  override execute(context: BTContext): NodeState {
    const state = this.child.execute(context);
    if (state === Running) return Running;
    return state === Success ? Failure : Success;
  }
}

export class SuccessNode extends DecoratorNode {
  constructor(child: NodeBase) {
    super(NodeType.Success, child);
  }

  override execute(context: BTContext): NodeState {
    this.child.execute(context);
    return Success;
  }
}

export class FailNode extends DecoratorNode {
  constructor(child: NodeBase) {
    super(NodeType.Fail, child);
  }

  override execute(context: BTContext): NodeState {
    this.child.execute(context);
    return Failure;
  }
}

/** Runs until its child has succeeded so many times. Then it has succeeded for good. */
export class RepeaterNode extends DecoratorNode {
  private currentCount = 0;

  constructor(
    child: NodeBase,
    readonly repeatCount: number,
  ) {
    super(NodeType.Repeater, child);
  }

  override execute(context: BTContext): NodeState {
    if (this.currentCount >= this.repeatCount) return Success;
    const state = this.child.execute(context);
    if (state === Success) this.currentCount++;
    return state === Failure ? Failure : Running;
  }
}

/** Tries its child again until it succeeds or the time is up. Then it has failed for good. */
export class RetryTillSuccess extends DecoratorNode {
  private countDown: number;

  constructor(
    child: NodeBase,
    readonly timeout: number,
  ) {
    super(NodeType.RetryTillSuccess, child);
    this.countDown = timeout;
  }

  override execute(context: BTContext): NodeState {
    this.countDown -= context.dt;
    if (this.countDown <= 0) return Failure;
    return this.child.execute(context) === Success ? Success : Running;
  }
}
