/**
 * Tasks of the main story that nobody can do yet, a line a feature. The server hands them in, with their rewards. Whoever
 * builds the feature, and counts it with `count` or `reach`, takes its line away.
 */
const UNBUILT: readonly (readonly [missing: string, ...tasks: number[]])[] = [
  ['shops', 10],
  ['the arena', 30],
];

export const unbuilt: ReadonlySet<number> = new Set(UNBUILT.flatMap(([, ...tasks]) => tasks));
