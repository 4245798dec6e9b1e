import { groupBy } from '../groupBy';

/** A task of an event that runs for some days. */
interface EventTask {
  readonly id: number;
  /** What is counted for it: its place in the list of counts. */
  readonly type: number;
  readonly cnt: number;
}

/** In the order in which they stand: first the rewards that wait, newest first. */
enum State {
  Ready,
  Running,
  Done,
}

/** Of each type the first task that still has something to do or to give, or its last one. */
export function pickTasks<Task extends EventTask>(
  tasks: readonly Task[],
  counts: readonly number[],
  isClaimed: (id: number) => boolean,
): Task[] {
  const stateOf = ({ id, type, cnt }: Task): State => {
    if (cnt > counts[type]!) return State.Running;
    return isClaimed(id) ? State.Done : State.Ready;
  };
  const counted = tasks.filter(({ type }) => type < counts.length);
  return [...groupBy(counted, ({ type }) => type).values()]
    .map((group) => group.find((task) => stateOf(task) !== State.Done) ?? group.at(-1)!)
    .sort((a, b) => {
      const state = stateOf(a);
      return state - stateOf(b) || (state === State.Ready ? b.id - a.id : a.id - b.id);
    });
}
