import { readTown } from './read';

/** Everything with thresholds, step by step from 1 on: what must be reached, and what that gives. */
export const ladder = (name: string) =>
  readTown('ladders')
    .filter((line) => line.ladder === name)
    .map(({ step, at, gives = '' }) => ({ step: Number(step), at: Number(at), gives }));
