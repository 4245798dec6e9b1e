import type { Shore } from './Canvas';

/** A thing of the land's atlas, and how often it stands there. */
type Growth = readonly (readonly [name: string, amount: number])[];

export interface Land {
  readonly name: 'village' | 'forest' | 'desert' | 'snowfield' | 'cave' | 'temple';
  /** Folder of its things: forest and village share one. */
  readonly things: string;
  /** The ground that lies everywhere, what the ways are made of, and what nobody can enter. */
  readonly field: string;
  readonly way: string;
  readonly shore: Shore;
  readonly growth: Growth;
  /** Where one arrives, in cells. */
  readonly arrival: readonly [x: number, y: number];
  /** Rows of the table of people. */
  readonly people: readonly number[];
  /** Gates that stand by themselves, on ground that stays free anyway: rows of the same table. */
  readonly gates?: readonly (readonly [row: number, x: number, y: number])[];
  /** Where the boss lives, in cells. The village has none. */
  readonly boss: readonly [x: number, y: number] | null;
  readonly landmarks: readonly (readonly [name: string, x: number, y: number])[];
  /** A way down that the fog hides, by its row in the table of people. */
  readonly door?: number;
  /** Rows of the table of buildings. They are drawn over everybody, so nobody may get in front of them. */
  readonly buildings?: readonly (readonly [row: number, x: number, y: number])[];
}

/** The fog of a land has this number and that of the land. */
export const FOG = 100;
/** The corner that it hides, in cells: the lower bounds are outside. */
export const FOG_RANGE = [45, 59, -1, 8] as const;
/** What it hides stands here. */
export const HIDDEN = [53, 4] as const;
/** What trees and bushes do by themselves, and what when somebody runs into them. */
export const SWAYING: readonly string[] = ['blossom', 'birch', 'palm', 'wisteria'];
export const RUSTLING: readonly string[] = ['bush', 'berries', 'bamboo', 'cactus', 'lampfern'];

const BOSS = [50, 20] as const;
const ARRIVAL = [8, 20] as const;

/** The six lands by the numbers of their scenes. */
export const LANDS: readonly Land[] = [
  {
    name: 'village',
    things: 'village',
    field: 'grass',
    way: 'path',
    shore: 'water',
    growth: [
      ['oak', 26],
      ['blossom', 16],
      ['pine', 20],
      ['bush', 24],
      ['flowers', 40],
      ['rock', 10],
      ['sign', 2],
      ['stump', 4],
    ],
    arrival: [30, 20],
    people: [1, 2, 3, 4, 5, 6, 7, 8, 9, 11, 12, 13, 14, 21],
    gates: [[27, 26, 20]],
    boss: null,
    landmarks: [
      ['house', 22, 13],
      ['house', 38, 13],
      ['house', 20, 27],
      ['house', 41, 27],
      ['well', 34, 21],
      ['tent', 47, 21],
      ['cart', 25, 24],
      ['barrel', 42, 17],
      ['lantern', 27, 18],
      ['lantern', 33, 18],
      ['lantern', 27, 23],
      ['lantern', 33, 23],
    ],
    buildings: [[1, 50, 4]],
  },
  {
    name: 'forest',
    things: 'village',
    field: 'grass',
    way: 'path',
    shore: 'water',
    growth: [
      ['oak', 70],
      ['pine', 70],
      ['bush', 40],
      ['flowers', 40],
      ['rock', 24],
      ['boulder', 12],
      ['stump', 14],
      ['birch', 10],
      ['copper', 8],
      ['bellflower', 10],
    ],
    arrival: ARRIVAL,
    people: [22],
    boss: BOSS,
    landmarks: [
      ['tent', 14, 16],
      ['lantern', 11, 18],
      ['pillar', 46, 16],
      ['pillar', 46, 25],
      ['chest', 55, 14],
      ['chest', 53, 4],
    ],
  },
  {
    name: 'desert',
    things: 'desert',
    field: 'dune',
    way: 'paving',
    shore: 'oasis',
    growth: [
      ['palm', 36],
      ['cactus', 50],
      ['mesa', 18],
      ['jars', 10],
      ['ribs', 6],
      ['aloe', 12],
      ['amber', 8],
      ['driftwood', 8],
    ],
    arrival: ARRIVAL,
    people: [23],
    boss: BOSS,
    landmarks: [
      ['stall', 13, 16],
      ['obelisk', 46, 15],
      ['obelisk', 46, 25],
      ['arch', 30, 15],
      ['idol', 56, 17],
    ],
    door: 31,
  },
  {
    name: 'snowfield',
    things: 'snowfield',
    field: 'drift',
    way: 'trail',
    shore: 'ice',
    growth: [
      ['fir', 110],
      ['snowrock', 24],
      ['spikes', 14],
      ['berries', 20],
      ['snowman', 4],
      ['frostlily', 10],
      ['silver', 8],
      ['logs', 8],
    ],
    arrival: ARRIVAL,
    people: [24],
    boss: BOSS,
    landmarks: [
      ['cabin', 14, 14],
      ['sled', 12, 24],
      ['owl', 46, 15],
      ['owl', 46, 25],
    ],
    door: 32,
  },
  {
    name: 'cave',
    things: 'cave',
    field: 'cavern',
    way: 'gravel',
    shore: 'chasm',
    growth: [
      ['crystals', 30],
      ['stalagmites', 56],
      ['glowcaps', 30],
      ['geode', 16],
      ['cocoons', 10],
      ['lampfern', 14],
      ['gold', 10],
      ['rootwood', 8],
    ],
    arrival: ARRIVAL,
    people: [25, 10],
    boss: BOSS,
    landmarks: [
      ['minecart', 13, 17],
      ['props', 28, 14],
      ['skull', 55, 16],
    ],
    door: 33,
  },
  {
    name: 'temple',
    things: 'temple',
    field: 'height',
    way: 'marble',
    shore: 'sky',
    growth: [
      ['column', 36],
      ['wisteria', 34],
      ['fallen', 14],
      ['urn', 20],
      ['lotus', 14],
      ['jade', 8],
      ['bamboo', 16],
      ['relief', 8],
    ],
    arrival: ARRIVAL,
    people: [26],
    gates: [[28, 8, 18]],
    boss: BOSS,
    landmarks: [
      ['guardian', 46, 15],
      ['guardian', 46, 25],
      ['altar', 56, 20],
    ],
    door: 34,
  },
];
