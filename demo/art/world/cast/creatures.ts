// Monsters, pets and mounts.
import type { Creature, Person } from '../brush/look';

/** `archetype` names the maker in draw.ts. */
type Described = Partial<Creature> & { readonly archetype: string };
/**
 * `Partial` lets an entry give just the colours that its maker paints with, so the compiler can't
 * tell when a needed one is left out. Compare with the maker before dropping a colour. People need
 * the full set of required `Person` fields instead.
 */
type Cast = Readonly<Record<string, Described | (Person & { readonly archetype: 'humanoid' })>>;

/**
 * The goblin is the one entry here built as a `Person`. That type requires trousers and boots even
 * for a barefoot figure, so its trousers repeat the skin colour `#4fae84` and the legs look bare.
 * Change both together when recolouring the skin.
 */
const forest: Cast = {
  goblin: {
    archetype: 'humanoid',
    skin: '#4fae84',
    goblin: true,
    outfit: 'rags',
    sleeve: 'short',
    bare: true,
    top: '#b8502f',
    trim: '#6a3c22',
    belt: '#5a3424',
    trousers: '#4fae84',
    boots: '#6a3c22',
    tool: 'club',
  },
  slime: { archetype: 'blob', form: 'slime', color: '#4fb8f0', leaf: '#7ed04a' },
  mushroom: { archetype: 'blob', form: 'mushroom', color: '#e8504a', stem: '#ffeccc', leaf: '#a8683c' },
  boar: { archetype: 'beast', form: 'boar', fur: '#a8683c', mane: '#5a3038', sock: '#50303a' },
  beetle: { archetype: 'crawler', form: 'beetle', shell: '#2f9a9a', limb: '#3d4a78', gem: '#ffb03a' },
  stump: { archetype: 'blob', form: 'stump', bark: '#a06a48', wood: '#f0c88a' },
  wasp: { archetype: 'flyer', form: 'wasp', fur: '#ffc23a', dark: '#50303a', cap: '#a8683c' },
  wolf: { archetype: 'beast', form: 'wolf', fur: '#7a8fb8', light: '#eef2ff', mane: '#46527e', sock: '#46527e' },
  snapper: { archetype: 'serpent', form: 'snapper', scale: '#3f9a78', head: '#e8436a', gem: '#ffc93f' },
};
/**
 * Write colours with all six digits. `mix` reads the pairs at positions 1, 3 and 5, so a short
 * `#fff` would come out as 255, 15 and NaN and spoil each shade made from it. `size` is a plain
 * number, and entries without it leave the choice to the code that reads them.
 */
const desert: Cast = {
  scorpion: { archetype: 'crawler', form: 'scorpion', shell: '#e8843a', limb: '#c2502e', gem: '#2fc4b8' },
  cobra: { archetype: 'serpent', form: 'cobra', scale: '#d8a03a', belly: '#fff0c4', gem: '#2fc4b8' },
  cactus: { archetype: 'blob', form: 'cactus', skin: '#3fa88a', pot: '#d8703a', gem: '#ffe9a8', flower: '#ff7aa8' },
  mummy: { archetype: 'biped', form: 'mummy', size: 0.88, cloth: '#f0dcb0', gem: '#3fe0d0' },
  whirl: { archetype: 'spirit', form: 'whirl', size: 0.9, sand: '#e0904a', cloth: '#2f8ab0', gem: '#5ff0e0' },
};
/**
 * `scarf` and `hat` are colours here, as in `Paints`, while a `Person` has a separate `hatColor`.
 * `shaded` darkens values that start with "#" and passes `form`, `size` and `slides` through
 * unchanged. At depth 0.3 the snowman's `#ffffff` becomes `#c4bad5`.
 */
const snow: Cast = {
  bear: { archetype: 'beast', form: 'bear', fur: '#eef4ff', light: '#c4dcf8', sock: '#46589a' },
  snowman: { archetype: 'blob', form: 'snowman', snow: '#ffffff', scarf: '#e8433f', hat: '#46589a' },
  penguin: {
    archetype: 'bird',
    form: 'penguin',
    size: 0.9,
    fur: '#46589a',
    light: '#ffffff',
    beak: '#ff9a3c',
    scarf: '#e8433f',
    slides: true,
  },
  yeti: { archetype: 'biped', form: 'yeti', size: 0.95, fur: '#f4f8ff', face: '#8fb8f0', horn: '#5a6aa8' },
  frost: { archetype: 'spirit', form: 'frost', size: 0.9, ice: '#7cc8f8', snow: '#f4f8ff' },
};
/**
 * The bat has no `form`, so its archetype alone describes its build. Its iris equals the default
 * in `gaze`, but is written out here and won't follow a change there. Spider, crab and worm repeat
 * one gem colour, to be changed in each entry.
 */
const cave: Cast = {
  bat: { archetype: 'flyer', fur: '#7a58b8', skin: '#e0789a', iris: '#ffe14d' },
  mole: {
    archetype: 'biped',
    form: 'mole',
    size: 0.94,
    fur: '#6a5078',
    skin: '#f0a0b0',
    cloth: '#e0a03a',
    gem: '#fff0a0',
  },
  ember: { archetype: 'spirit', form: 'ember', size: 0.86, stone: '#5a4468', flame: '#ff7a3a', core: '#ffd75a' },
  spider: { archetype: 'crawler', form: 'spider', shell: '#5a48a8', limb: '#7a62d0', gem: '#5fe0ff' },
  crab: { archetype: 'crawler', form: 'crab', shell: '#6a6a9a', limb: '#e8608a', gem: '#5fe0ff' },
  worm: { archetype: 'serpent', form: 'worm', scale: '#8a62c8', belly: '#f0b8d8', gem: '#5fe0ff' },
};
/**
 * As with the bat, the golem gives no `form`; the others here share their archetype with creatures
 * of other groups and are told apart by `form`.
 */
const ruins: Cast = {
  golem: { archetype: 'colossus', stone: '#9aa0b8', moss: '#7cc84a' },
  skeleton: { archetype: 'biped', form: 'skeleton', size: 0.9, cloth: '#3f6a8a', gem: '#5fe0ff' },
  mimic: { archetype: 'blob', form: 'mimic', wood: '#a8603c', gold: '#ffc93f', gem: '#5fe0ff', tongue: '#f0607a' },
  book: { archetype: 'flyer', form: 'book', cover: '#2f7f98', gold: '#ffc93f', ribbon: '#e8433f' },
  ghost: { archetype: 'spirit', form: 'ghost', size: 0.94, cloth: '#4a7a98', gold: '#ffc93f', gem: '#7ff6ff' },
};

/**
 * Each boss has an archetype of its own, spelled like its key, and no `form`. The two names are
 * still separate: renaming a key changes what the boss is called in the table, not which maker is
 * asked for.
 */
const bosses: Cast = {
  toad: { archetype: 'toad', skin: '#3fa890', belly: '#fff0c0', cloak: '#c8385a', gold: '#ffc93f', gem: '#5fe0ff' },
  treant: { archetype: 'treant', bark: '#8a5a58', leaves: '#f0783a', fruit: '#ffd04a', moss: '#7cb84a' },
  sandworm: {
    archetype: 'sandworm',
    shell: '#d8743f',
    belly: '#ffe2b0',
    gold: '#ffc93f',
    cloth: '#2f6fb0',
    gem: '#3fe0d0',
  },
  mammoth: { archetype: 'mammoth', fur: '#5f78c8', mane: '#9ab4f0', ice: '#8fd8ff', snow: '#ffffff', gold: '#ffc93f' },
  dragon: { archetype: 'dragon', scale: '#c8406e', belly: '#ffdca8', skin: '#ff8f5a', horn: '#fff0d0', gem: '#5fe0ff' },
  boneking: { archetype: 'boneking', bone: '#f6ecd8', cloth: '#2f6f88', gold: '#ffc93f', gem: '#5fe8ff' },
};

/**
 * Merges the groups into one flat table, so the group of a monster can't be read from it. Keys
 * must differ across all groups: with a repeated key the later spread silently replaces the
 * earlier entry.
 */
export const monster: Cast = { ...forest, ...desert, ...snow, ...cave, ...ruins, ...bosses };

/**
 * A table apart from `monster`, so a pet may bear a monster's name without replacing it. Most
 * share archetypes with monsters, so a change to the beast maker, say, touches fox and wolf alike.
 */
export const pet: Cast = {
  fox: { archetype: 'beast', form: 'fox', fur: '#ff9440', light: '#fff4e0', sock: '#5a3038' },
  cat: { archetype: 'beast', form: 'cat', fur: '#5a4a88', light: '#f0e4ff', sock: '#f0e4ff', gem: '#ffd45e' },
  dragonet: {
    archetype: 'beast',
    form: 'dragonet',
    fur: '#3fb8b0',
    light: '#fff0c0',
    sock: '#2f8f98',
    mane: '#ff8a5a',
  },
  lamb: {
    archetype: 'beast',
    form: 'lamb',
    wool: '#ffffff',
    light: '#bfd8ff',
    fur: '#ffdcc0',
    sock: '#c98a72',
    gem: '#ffc93f',
  },
  owl: { archetype: 'flyer', form: 'owl', fur: '#8a6ac8', light: '#ffeed8', gold: '#ffb03a' },
  phoenix: { archetype: 'bird', form: 'phoenix', fur: '#ff6a4a', flame: '#ff9a2e', light: '#ffe07a', beak: '#e8a02e' },
  axolotl: { archetype: 'spirit', form: 'axolotl', skin: '#ffb8d0', light: '#fff0f4', gem: '#f0507a' },
  snail: { archetype: 'snail', skin: '#f0c070', light: '#fff0c8', roof: '#e85a50', wall: '#ffeccc', door: '#5f8fd0' },
  jelly: { archetype: 'spirit', form: 'jelly', skin: '#8a7af0', gem: '#ffe27a' },
};

/**
 * `Partial` makes even `archetype` optional, and only the strider names one, so code that reads
 * this table has to cope with its absence. Each mount gives `cloth` and `trim`; keep both when
 * adding another.
 */
export const horse: Readonly<Record<string, Partial<Described>>> = {
  stag: { form: 'stag', fur: '#c98a52', light: '#fff0d4', sock: '#5a3830', cloth: '#3a6fd0', trim: '#ffd45e' },
  direwolf: {
    form: 'direwolf',
    fur: '#e4ecff',
    light: '#ffffff',
    mane: '#6a86c8',
    sock: '#6a86c8',
    cloth: '#c8385a',
    trim: '#ffd45e',
  },
  tusker: { form: 'tusker', fur: '#8a5a4a', mane: '#4a2c3c', sock: '#4a2c3c', cloth: '#2f8f8a', trim: '#ffd45e' },
  strider: {
    archetype: 'birdMount',
    form: 'strider',
    fur: '#2fb0a8',
    light: '#d8fff0',
    mane: '#ff6a8a',
    beak: '#ffa83a',
    cloth: '#6a4fc0',
    trim: '#ffd45e',
  },
  turtle: {
    form: 'turtle',
    fur: '#6ac0a0',
    light: '#fff0c0',
    shell: '#a8683c',
    sock: '#4f9a80',
    cloth: '#e8843a',
    trim: '#ffe9a8',
  },
  qilin: {
    form: 'qilin',
    fur: '#4a56b8',
    light: '#8a9af0',
    mane: '#5fe0ff',
    glow: '#e0ffff',
    sock: '#38429a',
    cloth: '#8a3fc0',
    trim: '#ffc93f',
  },
  stage: {
    form: 'stage',
    fur: '#4fc4e0',
    light: '#e0fbff',
    shell: '#6a3fc0',
    sock: '#3a8fc0',
    cloth: '#ff5aa8',
    trim: '#ffd84d',
    glow: '#5fe0ff',
  },
  genesis: {
    form: 'genesis',
    fur: '#fff0d4',
    light: '#ffd0c0',
    mane: '#ff9a5a',
    glow: '#ffe98a',
    sock: '#e8a07a',
    cloth: '#3a8fd0',
    trim: '#ffc93f',
    gold: '#ffd45e',
  },
};
