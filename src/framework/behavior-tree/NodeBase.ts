// The game doesn't use this: see `BehaviorTree`.

/** What a node answers when it is executed. */
export enum NodeState {
  Running = 0,
  Success = 1,
  Failure = 2,
}

export enum NodeType {
  LockedSequence = 0,
  Sequence = 1,
  Selector = 2,
  RandomSelector = 3,
  Parallel = 4,
  Inverter = 5,
  Success = 6,
  Fail = 7,
  Repeater = 8,
  RetryTillSuccess = 9,
  Wait = 10,
  Action = 11,
}

/** What the tree's owner hands down. Actions find in it whatever they need. */
export interface BTContext {
  /** Time since the tree's last update, in the unit of its waits and time-outs. */
  dt: number;
}

/** A node of a behaviour tree. The game's own actions extend it. */
export class NodeBase {
  state = NodeState.Success;

  constructor(readonly type: NodeType) {}

  execute(_context: BTContext): NodeState {
    return NodeState.Success;
  }
}
