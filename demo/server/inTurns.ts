import { attempt } from './attempt';

/** So long one thing may hold up whoever else wants something. */
export const SHARE_MS = 4;

const waiting: (() => void)[] = [];
/** Of all that takes a while, one thing goes on in each turn of the server. */
export const nextTurn = (): Promise<void> =>
  new Promise((begin) => {
    if (waiting.push(begin) === 1) setImmediate(goOn);
  });
function goOn(): void {
  const begin = waiting.shift()!;
  if (waiting.length) setImmediate(goOn);
  begin();
}

/** What takes a while. Others have their turns between, and may change what is left. */
export async function inTurns<One>(what: string, all: Iterable<One>, act: (one: One) => void): Promise<void> {
  let began = performance.now();
  for (const one of [...all]) {
    if (performance.now() - began > SHARE_MS) {
      await nextTurn();
      began = performance.now();
    }
    attempt(what, () => act(one));
  }
}
