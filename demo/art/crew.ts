import { type ChildProcess, fork } from 'node:child_process';
import { availableParallelism } from 'node:os';

/**
 * Gives jobs to as many copies of a program as there are cores. The program does them with `work`.
 * Reports each that is done; the first that fails ends all.
 */
export async function onAllCores(program: string, jobs: readonly string[], done: (job: string) => void): Promise<void> {
  const waiting = [...jobs];
  const crew: ChildProcess[] = [];
  const employ = async (): Promise<void> => {
    const hand = fork(program);
    crew.push(hand);
    for (let job = waiting.shift(); job !== undefined; job = waiting.shift()) {
      const failure = await new Promise<string>((answer) => {
        hand.once('message', (message) => answer(String(message)));
        hand.once('exit', (code) => answer(`ended with ${code}`));
        hand.send(job as string);
      });
      hand.removeAllListeners();
      if (failure) throw new Error(`${job}: ${failure}`);
      done(job);
    }
  };
  try {
    await Promise.all(Array.from({ length: Math.min(jobs.length, availableParallelism()) }, employ));
  } finally {
    for (const hand of crew) hand.kill();
  }
}

/** Does what it is given, if it was started by `onAllCores`. */
export function work(task: (job: string) => Promise<void> | void): void {
  if (!process.send) return;
  process.on('message', async (job: string) => {
    let failure = '';
    try {
      await task(job);
    } catch (error) {
      failure = error instanceof Error ? (error.stack ?? error.message) : String(error);
    }
    process.send?.(failure);
  });
}
