/**
 * Tasks of the main story that nobody can do yet, a line a feature. The server hands them in, with their rewards. Whoever
 * builds the feature, and counts it with `count` or `reach`, takes its line away.
 */
const UNBUILT: readonly (readonly [missing: string, ...tasks: number[]])[] = [
  ['drawing skills', 9],
  ['shops', 10],
  ['the secret realm', 11],
  ['other heroes', 15],
  ['talents', 16],
  ['pets that fight', 18],
  ['mounts', 21],
  ['the abyss', 22],
  ['forging weapons', 25],
  ['the arena', 30],
  ['collectibles', 32],
  ['artifacts', 45],
  ['the board of gems', 47],
  ['gear of the elements', 55],
];

export const unbuilt: ReadonlySet<number> = new Set(UNBUILT.flatMap(([, ...tasks]) => tasks));
