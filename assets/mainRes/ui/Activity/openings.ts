import type { AnimationClip } from '#src/engine/components/Animation';

type Track = NonNullable<AnimationClip['tracks']>[string];

// How the parts of a window come when it opens, each at its time in seconds. All end where the prefab has them.

export const appears = (at: number, seconds: number): Track => ({
  opacity: [
    [at, 0],
    [at + seconds, 255],
  ],
});

/** The band opens from its middle. */
export const unfolds = (at = 0): Track => ({
  ...appears(at, 0.1),
  scaleY: [
    [at, 0.05, 'backOut'],
    [at + 0.3, 1],
  ],
});

/** From below. */
export const rises = (at: number, y = 0): Track => ({
  ...appears(at, 0.18),
  y: [
    [at, y - 46, 'backOut'],
    [at + 0.28, y],
  ],
});

/** From the left. */
export const comesIn = (at: number, x = 0): Track => ({
  ...appears(at, 0.2),
  x: [
    [at, x - 260, 'quadOut'],
    [at + 0.34, x],
  ],
});

/** Large and near, into its place. */
export const falls = (at: number): Track => ({
  ...appears(at, 0.06),
  scale: [
    [at, 1.9, 'quadIn'],
    [at + 0.16, 0.94, 'quadOut'],
    [at + 0.28, 1],
  ],
});

/** Light that opens and is gone. */
export const flares = (at: number): Track => ({
  opacity: [
    [at, 0],
    [at + 0.12, 255],
    [at + 0.2, 255, 'quadIn'],
    [at + 0.75, 0],
  ],
  scale: [
    [at, 0.3, 'quadOut'],
    [at + 0.75, 1.6],
  ],
});
