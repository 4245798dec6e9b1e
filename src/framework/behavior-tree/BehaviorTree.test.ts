/*
 * Tests what the behaviour tree's nodes answer over several updates. `Act` is a leaf with prepared
 * answers that counts how often it is run and entered, and `times` executes a node repeatedly with
 * one context and collects the answers. Together they show which children were reached as well as
 * what came out.
 */
import { expect, test, vi } from 'vitest';
import { BehaviorTree } from './BehaviorTree';
import { LockedSequenceNode, ParallelNode, RandomSelectorNode, SelectorNode, SequenceNode } from './CombineNode';
import { InverterNode, RepeaterNode, RetryTillSuccess } from './DecoratorNode';
import { type BTContext, NodeBase, NodeState, NodeType } from './NodeBase';
import { WaitNode } from './WaitNode';

const { Running, Success, Failure } = NodeState;

/** Answers what it is told, one after the other; the last answer stays. */
class Act extends NodeBase {
  runs = 0;
  enters = 0;
  private readonly answers: readonly NodeState[];

  constructor(...answers: readonly NodeState[]) {
    super(NodeType.Action);
    this.answers = answers;
  }

  override execute(): NodeState {
    // The count is read before it goes up. With two answers the third call takes index min(2, 1) =
    // 1, the last one again.
    return this.answers[Math.min(this.runs++, this.answers.length - 1)]!;
  }
  onEnter(): void {
    // A locked sequence reads `state` after an update instead of a returned answer, so both
    // methods have to set it.
    this.enters++;
    this.state = Running;
  }
  onUpdate(): void {
    this.state = this.execute();
  }
}

const times = (node: NodeBase, count: number, context: BTContext = { dt: 0.4 }) =>
  Array.from({ length: count }, () => node.execute(context));

test('combines the answers of the children', () => {
  const [first, last] = [new Act(Success), new Act(Success)];
  expect(times(new SequenceNode([first, new Act(Running), last]), 2)).toEqual([Running, Running]);
  // The sequence starts from the first child each time, and the running one in the middle keeps it
  // from the last.
  expect([first.runs, last.runs]).toEqual([2, 0]);
  expect(times(new SelectorNode([new Act(Failure), new Act(Success), last]), 1)).toEqual([Success]);
  expect(times(new ParallelNode([new Act(Failure), last]), 1)).toEqual([Success]);
  expect(times(new ParallelNode([new Act(Failure), last, new Act(Running)]), 1)).toEqual([Running]);
  const empty = [new SequenceNode([]), new SelectorNode([]), new ParallelNode([])];
  // Without children nothing has failed in the sequence, and nothing has succeeded in the other
  // two.
  expect(empty.flatMap((node) => times(node, 1))).toEqual([Success, Failure, Failure]);
  vi.spyOn(Math, 'random').mockReturnValue(0.01);
  // The weights add up to 1, so 0.01 is drawn. Taking off 0 leaves 0.01, taking off 1 leaves
  // -0.99, and so the second child is chosen.
  expect(times(new RandomSelectorNode([new Act(Failure), last], [0, 1]), 1)).toEqual([Success]);
});

test('changes answers, counts and waits', () => {
  const child = new Act(Success);
  expect(times(new RepeaterNode(child, 2), 4)).toEqual([Running, Running, Success, Success]);
  // Once the count is reached the repeater succeeds without asking its child.
  expect(child.runs).toBe(2);
  // With steps of 0.4 the time is 0.4, 0.8 and then 1.2, which reaches 1; it starts from 0 again,
  // and the fourth answer is Running.
  expect(times(new WaitNode(1), 4)).toEqual([Running, Running, Success, Running]);
  // The time left is 0.6, 0.2 and then -0.2, which fails before the child is tried again.
  expect(times(new RetryTillSuccess(new Act(Failure), 1), 3)).toEqual([Running, Running, Failure]);
  expect(times(new InverterNode(new Act(Running, Success)), 2)).toEqual([Running, Failure]);
});

test('a locked sequence goes on where it stopped', () => {
  const [first, second] = [new Act(Running, Success), new Act(Success)];
  const node = new LockedSequenceNode([first, second]);
  const context = { dt: 1 };
  node.onEnter(context);
  node.onUpdate(context);
  node.onUpdate(context);
  // The update that ends the first child only enters the second; its own first update comes with
  // the next call.
  expect([first.runs, second.enters, second.runs, node.state]).toEqual([2, 1, 0, Running]);
  node.onUpdate(context);
  expect([first.runs, second.runs, node.state]).toEqual([2, 1, Success]);
});

test('a tree executes its root with its context', () => {
  const tree = new BehaviorTree({ dt: 1 });
  // A tree without a root must bear an update.
  tree.onUpdate();
  const root = new Act(Success);
  const execute = vi.spyOn(root, 'execute');
  tree.root = root;
  tree.onUpdate();
  expect(execute).toHaveBeenCalledWith(tree.context);
});
