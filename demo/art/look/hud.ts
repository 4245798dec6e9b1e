/*
 * Describes pictures as data and draws nothing itself: each exported function returns a record
 * from picture name to drawing, which may be a kit part, an icon with its paints, a photo or a
 * stack of layers. Numbered names come from family, which counts up from a given start over a
 * list, so an entry's place in its list is part of its picture's name. Lists that share a prefix
 * have to keep to their own numbers, because the later of two equal names wins. The functions
 * share constant tables but no changing state, and allEmoji builds on emoji.
 */
import type { Drawing, Layer } from './drawing';
import { namePlate } from './grades';
import type { Paint } from './paintIcon';
import { cells, family, head, numbered, onAndOff, type Pictures, plate, QUALITIES, sign, title } from './pieces';
import type { SignName } from './signs';
import { ownGate } from './states';

/** What hangs around the battlefield, and what every screen asks for: attributes, cells by quality, maps, chat. */

const POSTS: readonly SignName[] = [
  'func-chat',
  'func-shop',
  'func-forge',
  'func-task',
  'func-arena',
  'func-guild',
  'func-gem',
  'func-pet',
  'func-auction',
];

/**
 * The nine POSTS start at 4 and so take the numbers 4 to 12, which is why the written entries go
 * on at 013. A tenth post would be number 13 and would be replaced by func-depot, since the later
 * key of an object literal wins.
 */
export const map = (): Pictures => ({
  icon_dt_001: { icon: 'magic-portal', front: 'azure', inlay: 'night', size: 40 },
  btn_dt_001: ownGate(),
  icon_dt_002: { icon: 'minotaur', front: 'ruby', size: 40 },
  icon_dt_003: { icon: 'minotaur', front: 'iron', size: 40 },
  ...family('icon_dt_', 4, POSTS, (name) => sign(name, 40)),
  icon_dt_013: sign('func-depot', 40),
  icon_dt_014: sign('func-gather', 40),
  icon_dt_015: { icon: 'peace-dove', front: 'jade', size: 40 },
  icon_dt_016: { icon: 'crossed-swords', front: 'gold', size: 40 },
  icon_dt_017: { icon: 'horned-skull', front: 'ruby', size: 40 },
  icon_dt_018: sign('func-location', 40),
  icon_dt_019: sign('box-ready', 40),
  icon_dt_020: sign('box-open', 40),
});

/** Behind the buttons of the menu that tell of their feature: abyss, bosses, realm, arena, expedition, rift, feast, invasion. */
export const menuPlates = (): Pictures =>
  family('plate_', 1, [40, 130, -20, 165, -70, 15, 100, 150], (hue) => ({ kit: 'panel-card', hue }));

/** Cells and heads of tips by quality. */
/** Rings that leave the point that the guide's finger taps: their radius, and how much of them is left. */
const TAPS = [
  [0, 0],
  [9, 1],
  [17, 0.75],
  [25, 0.35],
] as const;
/**
 * Four frames on one 96 by 96 canvas. The first has radius 0 and opacity 0, so it shows the hand
 * alone; then the ring grows to 25 while it fades to 0.35. The dark stroke of 6 lies under the
 * light one of 3.5, which leaves a rim of 1.25 on either side. The widest ring reaches 65 + 25 + 3
 * = 93, just inside the canvas. The hand comes last and covers the ring, so moving the hand means
 * moving the circle's centre too.
 */
const guideFinger = (): Pictures =>
  family('guide_finger_', 1, TAPS, ([radius, opacity]) => ({
    size: [96, 96],
    layers: [
      {
        size: [96, 96],
        art: `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 96 96">
<g fill="none" opacity="${opacity}"><circle cx="65" cy="62" r="${radius}" stroke="#4a1d0c" stroke-width="6"/><circle cx="65" cy="62" r="${radius}" stroke="#ffd98a" stroke-width="3.5"/></g></svg>`,
      },
      { ...sign('guide-hand', 64), x: -7.6, y: -5 },
    ],
  }));

/**
 * One list of cells serves several prefixes, so a change to a cell shows under each of them.
 * Counting starts at 0 here because the number in the name is the index of the quality, and
 * namePlate gets that index, not the entry. The box_yszl_pinzhikuang_ cells are entered twice,
 * with numbered(i, 2) and with numbered(i), so that both ways of writing the number find a
 * picture.
 */
export const commonDb = (): Pictures => ({
  ...guideFinger(),
  ...family('box_wpg_', 0, cells, (cell) => cell),
  ...family('box_wpglx_', 0, cells, (cell) => cell),
  ...family('box_lbxglx_', 0, cells, (cell) => cell),
  ...Object.fromEntries(cells.map((cell, i) => [`box_yszl_pinzhikuang_${numbered(i, 2)}`, cell])),
  ...Object.fromEntries(cells.map((cell, i) => [`box_yszl_pinzhikuang_${numbered(i)}`, cell])),
  ...family('box_tips_', 0, QUALITIES, head),
  ...family('bg_zbyc_mzpz_', 0, QUALITIES, (_, quality) => namePlate(quality)),
});

/**
 * The order matters: attributes numbers these entries from 1, so icon_attack is also number 1 of
 * icon_sx_ and icon_distance number 30. Add new ones at the end, or the numbers after them shift.
 * Sizes are left out because attributes adds the same one to all.
 */
const ATTRIBUTES = {
  icon_attack: { icon: 'crossed-swords', front: 'steel' },
  icon_defence: { icon: 'checked-shield', front: 'azure', inlay: 'frost' },
  icon_attack_speed: { icon: 'quick-slash', front: 'gold' },
  icon_hp: { icon: 'hearts', front: 'ruby' },
  icon_mp: { icon: 'drop', front: 'azure' },
  icon_speed: { icon: 'wingfoot', front: 'azure' },
  icon_crit: { icon: 'bullseye', front: 'ruby', inlay: 'gold' },
  icon_crit_damage: { icon: 'deadly-strike', front: 'ember' },
  icon_dodge: { icon: 'dodging', front: 'jade' },
  icon_hit: { icon: 'on-target', front: 'gold' },
  icon_steal: { icon: 'heart-drop', front: 'rose' },
  icon_recover: { icon: 'healing', front: 'jade' },
  icon_physical: { icon: 'fist', front: 'brass' },
  icon_fire: { icon: 'small-fire', front: 'ember', inlay: 'gold' },
  icon_ice: { icon: 'snowflake-2', front: 'frost', inlay: 'azure' },
  icon_holy: { icon: 'sun', front: 'gold', inlay: 'ember' },
  icon_dark: { icon: 'evil-moon', front: 'violet', inlay: 'night' },
  icon_cooldown: { icon: 'stopwatch', front: 'steel' },
  icon_boss: { icon: 'minotaur', front: 'ruby' },
  icon_monster: { icon: 'horned-skull', front: 'bone' },
  icon_exp: { icon: 'polar-star', front: 'jade' },
  icon_luck: { icon: 'clover', front: 'leaf' },
  icon_stun: { icon: 'knocked-out-stars', front: 'gold' },
  icon_poison: { icon: 'poison-bottle', front: 'violet' },
  icon_burn: { icon: 'burning-embers', front: 'ember' },
  icon_pet: { icon: 'paw-print', front: 'jade' },
  icon_ammunition: { icon: 'bullets', front: 'gold' },
  icon_reload: { icon: 'clockwise-rotation', front: 'azure' },
  icon_shield: { icon: 'magic-shield', front: 'frost', inlay: 'azure' },
  icon_distance: { icon: 'archery-target', front: 'wood' },
} as const;

/** Attributes under the names of the tables, and by number. */
export const attributes = (): Pictures => {
  // The const assertion keeps each pair a tuple; without it TypeScript would widen it to an array,
  // and neither Object.fromEntries nor the destructuring below would know which half is the
  // drawing.
  const icons = Object.entries(ATTRIBUTES).map(([name, icon]) => [name, { ...icon, size: 36 }] as const);
  // Both sets of names point to the same drawing objects, so a picture is described once and found
  // by name or by number.
  return { ...Object.fromEntries(icons), ...family('icon_sx_', 1, icons, ([, icon]) => icon) };
};

/**
 * Fixes the size for the elements in mainUI. The cast there lets their list pass as plain strings,
 * so the compiler doesn't check those names: a new one has to be a real SignName.
 */
const elementSign = (name: SignName): Drawing => sign(name, 44);

/** What each kind of weapon shoots, loaded and spent. */
const AMMUNITION = [
  'plain-dagger',
  'artillery-shell',
  'fire-gem',
  'axe-swing',
  'hammer-drop',
  'bo',
  'thrown-knife',
  'round-shield',
  'rune-stone',
  'gears',
  'broadhead-arrow',
  'feather',
  'cannon-ball',
  'broadsword',
  'scroll-unfurled',
  'flying-shuriken',
  'thrown-spear',
];

/**
 * Each entry of AMMUNITION gives two names that differ only in paint: fire-gem at index 2 becomes
 * icon_b3 in gold and icon_b3_bg in night. The icon_zjm_ numbers are shared out by hand: six
 * weapons from 53 take 53 to 58, five elements from 60 take 60 to 64, and written entries follow
 * at 065. A sixth element would therefore be lost under the peace-dove.
 */
export const mainUI = (): Pictures => ({
  ...Object.fromEntries(
    AMMUNITION.flatMap((icon, i) => [
      [`icon_b${i + 1}`, { icon, front: 'gold', size: 28 } as const],
      [`icon_b${i + 1}_bg`, { icon, front: 'night', size: 28 } as const],
    ]),
  ),
  icon_zjm_013: { icon: 'horned-skull', front: 'ruby', size: 36 },
  icon_zjm_030: { icon: 'crossed-swords', front: 'gold', size: 36 },
  icon_zjm_031: { icon: 'peace-dove', front: 'jade', size: 36 },
  ...family(
    'icon_zjm_',
    53,
    ['broadsword', 'wizard-staff', 'battle-axe', 'pistol-gun', 'katana', 'dragon-head'],
    (icon) => ({
      icon,
      front: 'steel',
      inlay: 'ember',
      size: 36,
    }),
  ),
  ...family(
    'icon_zjm_',
    60,
    ['type-physical', 'type-fire', 'type-frost', 'type-dark', 'type-holy'],
    elementSign as (name: string) => Drawing,
  ),
  icon_zjm_065: { icon: 'peace-dove', front: 'jade', size: 36 },
  icon_zjm_066: { icon: 'crossed-swords', front: 'ruby', size: 36 },
  icon_zjm_067: { icon: 'castle', front: 'gold', size: 36 },
  icon_zjm_068: { icon: 'scales', front: 'ember', size: 36 },
  icon_zjm_069: { icon: 'shaking-hands', front: 'azure', size: 36 },
  icon_zjm_072: { icon: 'horse-head', front: 'wood', size: 48 },
  btn_zjm_051: { kit: 'button-round-gold' },
  btn_zjm_053: { kit: 'skill-ring-attack' },
  btn_zjm_055: { kit: 'button-round' },
  btn_zjm_056: { kit: 'skill-ring' },
  bar_zjm_bossxuetiao_002: { kit: 'bar-red' },
  bar_zjm_bossxuetiao_004: { kit: 'bar-green' },
  bg_zjm_guanggaotu_001: {
    size: [200, 80],
    layers: [
      { kit: 'toast', size: [200, 80] },
      { ...sign('func-boss', 64), x: -60 },
      { ...title('首领首杀', 36), x: 30 },
    ],
  },
  bg_zjm_guanggaotu_002: {
    size: [200, 80],
    layers: [
      { kit: 'toast', size: [200, 80] },
      { ...sign('func-carnival', 64), x: -60 },
      { ...title('限时盛典', 36), x: 30 },
    ],
  },
});

/** Channel tags in the colours of their lines. */
export const chat = (): Pictures => ({
  ...family('box_lt_', 1, ['#ffc36a', '#ff8a7a', '#58e29c', '#65b4ff', '#ff5762'], plate),
  box_lt_012: plate('#ff94c8'),
  ...family('bg_lt_', 1, ['#ff9a8a', '#ffc36a', '#a8c8ff'], head),
  bg_fxgb_001: head('#d8a8ff'),
});

/** Heads with feelings, and what they mean. */
const FEELINGS = [
  ['slime', ''],
  ['slime_hurt', 'laser-sparks'],
  ['slime_shut', 'present'],
  ['fox', 'hearts'],
  ['fox_shut', 'musical-notes'],
  ['cat', 'fish-cooked'],
  ['cat_shut', 'night-sleep'],
  ['cat_hurt', 'enrage'],
  ['penguin', 'thumb-up'],
  ['penguin_hurt', 'snowflake-1'],
  ['mushroom', 'enrage'],
  ['mushroom_shut', 'droplets'],
  ['knight', 'crossed-swords'],
  ['knight_hurt', 'droplets'],
  ['witch', 'sparkles'],
  ['witch_shut', 'prayer'],
  ['owl', 'magnifying-glass'],
  ['snail', 'hourglass'],
] as const;
/** Those that stand alone say it in words. */
const SAYINGS = [
  ['slime', '冲鸭！'],
  ['fox', '摸摸头'],
  ['penguin', '扣一分'],
  ['witch_shut', '有点心吗？'],
  ['knight_hurt', '下次一定'],
  ['cat_shut', '晚安'],
] as const;

/**
 * Needs an entry for each mark used in FEELINGS. The lookup in emoji asserts that it finds one,
 * and with string keys the compiler can't notice a gap: a forgotten mark would reach the drawing
 * with an undefined paint.
 */
const MARK_PAINTS: Readonly<Record<string, Paint>> = {
  'laser-sparks': 'gold',
  present: 'ruby',
  hearts: 'ruby',
  'musical-notes': 'rose',
  'fish-cooked': 'azure',
  'night-sleep': 'azure',
  enrage: 'ruby',
  'thumb-up': 'gold',
  'snowflake-1': 'frost',
  droplets: 'azure',
  'crossed-swords': 'steel',
  sparkles: 'gold',
  prayer: 'rose',
  'magnifying-glass': 'brass',
  hourglass: 'gold',
};

/** What is written in a line of chat. */
export const emoji = (): Pictures =>
  family('emoj_', 1, FEELINGS, ([figure, mark]) => ({
    size: [64, 64],
    layers: [
      { photo: `figures/${figure}.png`, size: [58, 58], y: 2 },
      ...(mark ? [{ icon: mark, front: MARK_PAINTS[mark]!, size: 28, x: 18, y: -18 } as const] : []),
    ],
  }));

/**
 * Height of the words and also the base of the width reckoned for them below, so both change
 * together.
 */
const SAYING_HEIGHT = 46;
/** What can be chosen: also those that are sent alone, each with its words beside it. */
export const allEmoji = (): Pictures => ({
  ...emoji(),
  ...family('emoj_', FEELINGS.length + 1, SAYINGS, ([figure, words]) => {
    // Each character is reckoned as 46 * 0.74 = 34.04 wide, and 106 covers the head and the
    // margins. Three characters give 208.12. Offsets count from the centre, so 48 - width / 2
    // keeps the head's middle 48 from the left edge at any width. The words, centred at 47, then
    // begin 100 from the left and end 6 before the right edge, whatever their length.
    const width = 106 + words.length * SAYING_HEIGHT * 0.74;
    return {
      size: [width, 100],
      layers: [
        { photo: `figures/${figure}.png`, size: [92, 92], x: 48 - width / 2, y: 2 },
        { ...title(words, SAYING_HEIGHT), x: 47, lean: -5 },
      ],
    };
  }),
});

/** The ten layers of a boss's life, one under the other. */
export const bossBars = (): Pictures =>
  family(
    'bar_zdjc_',
    1,
    ['#ff5a4a', '#ff9a3a', '#ffd84a', '#a8e04a', '#4ae08a', '#4ae0d8', '#4aa8ff', '#7a7aff', '#c06aff', '#ff6ac8'],
    (tint) => ({ kit: 'bar-white', tint }),
  );

/** Monsters, elites, bosses and overlords, as they stand on maps and beside names. */
export const ranks = (): Pictures =>
  family('icon_boss_', 1, ['bone', 'violet', 'ruby', 'gold'] as const, (front, i) => ({
    icon: i < 2 ? 'horned-skull' : 'minotaur',
    front,
    size: 56,
  }));

/**
 * One offer's picture as shop stacks it. Positions are offsets from the middle of a frame of 130
 * by 108.
 */
interface Heap {
  /**
   * Laid down before the stones, so they lie in front of it; left out for heaps of loose stones.
   */
  readonly chest?: Layer;
  /**
   * Drawn in this order, later ones on top. To stay in the frame, a stone's offset plus half its
   * size may reach 65 sideways and 54 up or down: 42 + 46 / 2 = 65 just fits.
   */
  readonly stones: readonly (readonly [x: number, y: number, size: number])[];
}
/** Diamonds as they are sold, from one to a chest that can't hold them: where each lies, and its size. */
const HEAPS: readonly Heap[] = [
  { stones: [[0, 0, 84]] },
  {
    stones: [
      [-27, 4, 62],
      [27, 4, 62],
    ],
  },
  {
    stones: [
      [0, -17, 64],
      [-28, 18, 64],
      [28, 18, 64],
    ],
  },
  {
    chest: { icon: 'locked-chest', front: 'wood', inlay: 'gold', size: 92, x: 8, y: -4 },
    stones: [[-40, 27, 46]],
  },
  {
    chest: { icon: 'locked-chest', front: 'gold', inlay: 'ruby', size: 96, y: -6 },
    stones: [
      [-42, 28, 46],
      [42, 28, 46],
    ],
  },
  {
    chest: { icon: 'open-treasure-chest', front: 'gold', inlay: 'wood', size: 98, y: -4 },
    stones: [
      [-42, 22, 44],
      [42, 22, 44],
      [-21, 31, 46],
      [21, 31, 46],
    ],
  },
];

/**
 * The starts 1, 3, 5 and 7 leave two numbers for each button, one for either state. The thirty
 * offers need only their index, so the array they come from holds nothing but undefined.
 */
export const shop = (): Pictures => ({
  ...onAndOff('btn_sc_', 1, 'button-less'),
  ...onAndOff('btn_sc_', 3, 'button-more'),
  ...onAndOff('btn_sc_', 5, 'button-prev'),
  ...onAndOff('btn_sc_', 7, 'button-next'),
  ...family('icon_sc_', 1, Array.from({ length: 30 }), (_, i) => {
    // Six heaps repeat over thirty offers, five rounds in all: index 8 gives 8 % 6 = 2, the heap
    // of three stones. The remainder is always a valid index, which is what the assertion relies
    // on.
    const { chest, stones } = HEAPS[i % HEAPS.length]!;
    return {
      size: [130, 108],
      layers: [
        ...(chest ? [chest] : []),
        ...stones.map(([x, y, size]) => ({ icon: 'cut-diamond', front: 'azure', x, y, size }) as const),
      ],
    };
  }),
});
