// The numbers by which the game's tables know figures and weapons: `mapThing/model/1001`, `mapThing/weapon/3100000`.

/** Shown instead of other players where it is crowded. */
export const PLACEHOLDER = 1000;

export const HEROES = {
  knight: 1001,
  witch: 1002,
  berserker: 1003,
  captain: 1004,
  ninja: 1005,
  dragonling: 1006,
  knight_festive: 1011,
  knight_dark: 1012,
  knight_golden: 1013,
  knight_playful: 1014,
  witch_festive: 1021,
  witch_dark: 1022,
  witch_golden: 1023,
  witch_playful: 1024,
} as const;

/** Forest, desert, snow field, cave, ruins: a hundred each, bosses from 51, what can be gathered from 61, chests from 91. */
export const MONSTERS = {
  slime: 2001,
  mushroom: 2002,
  goblin: 2003,
  boar: 2004,
  stump: 2005,
  beetle: 2006,
  wasp: 2007,
  snapper: 2008,
  wolf: 2009,
  toad: 2051,
  treant: 2052,
  scorpion: 2101,
  cobra: 2102,
  cactus: 2103,
  mummy: 2104,
  whirl: 2105,
  sandworm: 2151,
  snowman: 2201,
  penguin: 2202,
  frost: 2203,
  yeti: 2204,
  bear: 2205,
  mammoth: 2251,
  bat: 2301,
  mole: 2302,
  spider: 2303,
  crab: 2304,
  worm: 2305,
  ember: 2306,
  dragon: 2351,
  skeleton: 2401,
  ghost: 2402,
  book: 2403,
  mimic: 2404,
  golem: 2405,
  boneking: 2451,
} as const;

/** Bosses of the lands, the guild and the invasion, and their guards: windows show them large. */
export const RULERS: ReadonlySet<string> = new Set<keyof typeof MONSTERS>([
  ...(['toad', 'treant', 'sandworm', 'mammoth', 'dragon', 'boneking', 'golem'] as const),
  ...(['wolf', 'mummy', 'whirl', 'yeti', 'bear', 'frost', 'ember'] as const),
  ...(['skeleton', 'ghost', 'bat', 'stump', 'snapper', 'mimic'] as const),
]);

export const SPOTS = {
  birch: 2061,
  copper: 2062,
  bellflower: 2063,
  chest: 2091,
  driftwood: 2161,
  amber: 2162,
  aloe: 2163,
  logs: 2261,
  silver: 2262,
  frostlily: 2263,
  rootwood: 2361,
  gold: 2362,
  lampfern: 2363,
  bamboo: 2461,
  jade: 2462,
  lotus: 2463,
} as const;

export const PETS = {
  fox: 3001,
  cat: 3002,
  dragonet: 3003,
  lamb: 3004,
  owl: 3005,
  phoenix: 3006,
  axolotl: 3007,
  snail: 3008,
  jelly: 3009,
} as const;

/** Heads of players, by their place from 1: heroes in all their clothes, then pets for whoever likes his own better. */
export const HEADS: readonly number[] = [...Object.values(HEROES), ...Object.values(PETS)];

/** For their portraits. 10 is the door to the abyss. */
export const TOWNSPEOPLE = {
  merchant: 1,
  cook: 2,
  guard: 3,
  smith: 4,
  alchemist: 5,
  fisher: 6,
  librarian: 7,
  banker: 8,
  clerk: 9,
  herald: 11,
  jeweller: 12,
  keeper: 13,
  auctioneer: 14,
} as const;

/** 31, the kind of weapon in two digits, and a number of its own. */
export const WEAPONS = {
  sword: 3100000,
  greatsword: 3101010,
  whip: 3101020,
  drake: 3101030,
  blunderbuss: 3102010,
  pistol: 3102020,
  wand: 3103010,
  axe: 3104010,
  hammer: 3105010,
  staff: 3106010,
  club: 3106020,
  daggers: 3107010,
  shield: 3108010,
  orb: 3109010,
  prism: 3109020,
  machine: 3110010,
  crossbow: 3111010,
  bow: 3112010,
  firebird: 3112020,
  cannon: 3113010,
  swallow: 3114010,
  tome: 3115010,
  scythe: 3116010,
  stars: 3116020,
  spear: 3117010,
} as const;
