// The game doesn't use this: see `BehaviorTree`.

import { type BTContext, NodeBase, NodeState, NodeType } from './NodeBase';

const { Running, Success, Failure } = NodeState;

/** A node that makes one answer out of those of its children. */
export abstract class CombineNode<Child extends NodeBase = NodeBase> extends NodeBase {
  constructor(
    type: NodeType,
    readonly children: readonly Child[],
  ) {
    super(type);
  }
}

/** One after the other, from the first one every time, as long as they succeed. */
export class SequenceNode extends CombineNode {
  constructor(children: readonly NodeBase[]) {
    super(NodeType.Sequence, children);
  }

  override execute(context: BTContext): NodeState {
    for (const child of this.children) {
      const state = child.execute(context);
      if (state !== Success) return state;
    }
    return Success;
  }
}

/** The first that doesn't fail. */
export class SelectorNode extends CombineNode {
  constructor(children: readonly NodeBase[]) {
    super(NodeType.Selector, children);
  }

  override execute(context: BTContext): NodeState {
    for (const child of this.children) {
      const state = child.execute(context);
      if (state !== Failure) return state;
    }
    return Failure;
  }
}

/** All of them. It runs as long as one does, and one success is enough. */
export class ParallelNode extends CombineNode {
  constructor(children: readonly NodeBase[]) {
    super(NodeType.Parallel, children);
  }

  override execute(context: BTContext): NodeState {
    const states = this.children.map((child) => child.execute(context));
    return [Running, Success].find((state) => states.includes(state)) ?? Failure;
  }
}

/** One of them by chance, anew every time. */
export class RandomSelectorNode extends CombineNode {
  constructor(
    children: readonly NodeBase[],
    readonly weights: readonly number[] = children.map(() => 1),
  ) {
    super(NodeType.RandomSelector, children);
  }

  override execute(context: BTContext): NodeState {
    let rest = Math.random() * this.weights.reduce((sum, weight) => sum + weight, 0);
    const drawn = this.weights.findIndex((weight) => (rest -= weight) <= 0);
    return this.children[Math.max(0, drawn)]?.execute(context) ?? Failure;
  }
}

/** A node that is entered once and then updated until its `state` says that it has ended. */
interface LockedChild extends NodeBase {
  onEnter(context: BTContext): void;
  onUpdate(context: BTContext): void;
}

/** A sequence that goes on where it stopped. Its owner calls `onEnter` and `onUpdate` instead of `execute`. */
export class LockedSequenceNode extends CombineNode<LockedChild> implements LockedChild {
  private currIdx = 0;

  constructor(
    children: readonly LockedChild[],
    readonly ignoreFailure = false,
  ) {
    super(NodeType.LockedSequence, children);
  }

  onEnter(context: BTContext): void {
    this.currIdx = 0;
    this.children[0]?.onEnter(context);
    this.state = Running;
  }

  onUpdate(context: BTContext): void {
    if (this.state !== Running) return;
    const child = this.children[this.currIdx];
    if (!child) {
      this.state = Failure;
      return;
    }
    child.onUpdate(context);
    if (child.state === Running) return;
    if (child.state === Failure && !this.ignoreFailure) this.state = Failure;
    else if (child.state === Success && this.currIdx === this.children.length - 1) this.state = Success;
    else this.children[++this.currIdx]?.onEnter(context);
  }
}
