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
export const unfolds: Track = {
  ...appears(0, 0.1),
  scaleY: [
    [0, 0.05, 'backOut'],
    [0.3, 1],
  ],
};

/** From below. */
export const rises = (at: number, y = 0): Track => ({
  ...appears(at, 0.18),
  y: [
    [at, y - 46, 'backOut'],
    [at + 0.28, y],
  ],
});

/** From the left. */
export const comesIn = (at: number): Track => ({
  ...appears(at, 0.2),
  x: [
    [at, -260, 'quadOut'],
    [at + 0.34, 0],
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

// What goes on moving in the dialogs that sell a share of a fund.

/** Light that passes over the button. */
export const passes: AnimationClip = {
  name: 'Sevendayloginview_anniu',
  seconds: 2,
  repeats: true,
  tracks: {
    '': {
      x: [
        [0, -130, 'sineInOut'],
        [1, 130],
      ],
      opacity: [
        [0, 0],
        [0.3, 150],
        [0.7, 150],
        [1, 0],
      ],
    },
  },
};

/** Rays behind all that it brings. */
export const turns: AnimationClip = {
  name: 'txt_syjj_lb',
  seconds: 16,
  repeats: true,
  tracks: {
    '': {
      angle: [
        [0, 0],
        [16, -360],
      ],
    },
  },
};

/** From what is his at once to what comes in all. */
export const beckons: AnimationClip = {
  name: 'beckons',
  seconds: 1,
  repeats: true,
  tracks: {
    '': {
      x: [
        [0, -5, 'sineInOut'],
        [0.5, 5, 'sineInOut'],
        [1, -5],
      ],
    },
  },
};
