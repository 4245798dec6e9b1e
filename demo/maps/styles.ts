/** What the letters of a land's plan look like. A ground lies over those before it. */
export interface Style {
  /** Folder of its things. */
  readonly things: string;
  /** The ground that lies everywhere. */
  readonly field: string;
  readonly grounds: Partial<Record<GroundSign, string>>;
  /** Trees and the like: they hide whoever stands behind them. */
  readonly tall: readonly string[];
  /** Bushes and rocks, over which a hero is seen. */
  readonly low: readonly string[];
  /** Herbs and flowers: nothing that one runs into. */
  readonly flat: readonly string[];
  /** What stands on heights, and in which share of their cells. */
  readonly crown: readonly string[];
  readonly crowned: number;
  /** Heights rise in a second step where they are wide enough. */
  readonly steps: boolean;
}

/** Lake or snow to walk on, ways, paving, then what nobody enters: water or an abyss, and heights. */
export const GROUND_SIGNS = ['_', ':', '=', '~', '^'] as const;
export type GroundSign = (typeof GROUND_SIGNS)[number];

/** Grass and trees of the village and of the forest are the same, but not in the same numbers. */
const green = {
  things: 'village',
  field: 'grass',
  grounds: { _: 'sand', ':': 'path', '=': 'stone', '~': 'water', '^': 'knoll' },
} as const;

export const STYLES = {
  village: {
    ...green,
    tall: ['oak', 'blossom', 'oak', 'pine', 'blossom'],
    low: ['bush', 'bush', 'rock', 'bush'],
    flat: ['flowers'],
    crown: ['oak', 'blossom', 'pine', 'bush'],
    crowned: 0.2,
    steps: true,
  },
  forest: {
    ...green,
    tall: ['pine', 'oak', 'pine', 'birch', 'oak', 'pine'],
    low: ['bush', 'rock', 'bush', 'stump'],
    flat: ['flowers', 'bellflower'],
    crown: ['pine', 'oak', 'pine', 'boulder', 'birch'],
    crowned: 0.24,
    steps: true,
  },
  desert: {
    things: 'desert',
    field: 'dune',
    grounds: { _: 'sand', ':': 'path', '=': 'paving', '~': 'oasis', '^': 'bluff' },
    tall: ['palm', 'cactus', 'palm'],
    low: ['cactus', 'mesa', 'mesa'],
    flat: ['aloe'],
    crown: ['mesa', 'cactus', 'mesa', 'palm', 'ribs', 'cactus', 'obelisk'],
    crowned: 0.085,
    steps: true,
  },
  snowfield: {
    things: 'snowfield',
    field: 'drift',
    grounds: { _: 'ice', ':': 'trail', '=': 'stone', '~': 'melt', '^': 'crag' },
    tall: ['fir'],
    low: ['snowrock', 'berries', 'snowrock', 'spikes'],
    flat: ['frostlily'],
    crown: ['fir', 'fir', 'fir', 'snowrock', 'spikes'],
    crowned: 0.2,
    steps: true,
  },
  cave: {
    things: 'cave',
    field: 'cavern',
    grounds: { ':': 'gravel', '=': 'stone', '~': 'chasm', '^': 'solid' },
    tall: ['stalagmites', 'glowcaps', 'crystals', 'stalagmites'],
    low: ['geode', 'cocoons', 'geode'],
    flat: ['lampfern'],
    crown: ['stalagmites', 'crystals', 'stalagmites'],
    crowned: 0.045,
    steps: false,
  },
  temple: {
    things: 'temple',
    field: 'height',
    grounds: { ':': 'path', '=': 'marble', '~': 'sky', '^': 'terrace' },
    tall: ['wisteria', 'bamboo', 'wisteria'],
    low: ['urn', 'fallen', 'jade'],
    flat: ['lotus'],
    crown: ['wisteria', 'bamboo', 'column'],
    crowned: 0.2,
    steps: true,
  },
} as const satisfies Record<string, Style>;
export type StyleName = keyof typeof STYLES;

/** Grounds that are so wide that two full tiles would be seen again and again: they have a sheet of sixteen, "ice-open". */
export const OPEN: readonly string[] = ['water', 'oasis', 'ice', 'sky', 'chasm'];
/** Waters that glitter. */
export const WET: readonly string[] = ['water', 'oasis', 'melt'];

/** What trees and bushes do by themselves, and what when somebody runs into them. */
export const SWAYING: readonly string[] = ['blossom', 'birch', 'palm', 'wisteria'];
export const RUSTLING: readonly string[] = ['bush', 'berries', 'bamboo', 'cactus', 'lampfern'];
/** It wakes for whoever comes near. */
export const WAKING: readonly string[] = ['darklamp'];
