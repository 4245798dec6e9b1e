/*
 * Turns a short description of an item into a painting: one silhouette and the colours for it. A
 * table gives each kind its silhouettes and its usual front colour, and the names of the kinds are
 * derived from that table, so the ordered lists and the descriptions can name nothing that lacks
 * an entry. Painting picks the silhouette by grade and then settles the colours, where the
 * caller's wishes come before the element and the defaults of the kind.
 */
import type { Paint, Painting } from './paintIcon';

/** Damage types in the order of their numbers, from 1. Each has one colour everywhere. */
export const ELEMENTS = ['physical', 'fire', 'ice', 'holy', 'dark'] as const;
export type Element = (typeof ELEMENTS)[number];

/**
 * The record type demands an entry for every element, so a name added to ELEMENTS does not compile
 * until it has a colour here. This colour goes to the inlay; an element leaves the front as it is.
 */
const ELEMENT_PAINT: Readonly<Record<Element, Paint>> = {
  physical: 'brass',
  fire: 'ember',
  ice: 'azure',
  holy: 'gold',
  dark: 'violet',
};

/** What a kind of thing is made of, and its silhouettes from plain to precious. */
interface Kind {
  /**
   * The tuple type rules out an empty list, so there is a first silhouette for grade 1. A list may
   * have any length from one up: the ten grades are spread over it. With a single icon, as for
   * `ticket`, the grades all look alike.
   */
  readonly icons: readonly [string, ...string[]];
  readonly front: Paint;
  /** Without one, the colour of the element shows here. */
  readonly inlay?: Painting['inlay'];
  readonly turn?: number;
}

/**
 * `as const` keeps the keys as literal names, from which ThingKind is made, while `satisfies`
 * checks each entry against Kind without widening the table to plain strings. Reordering the icons
 * of a kind changes which grades show them.
 */
const KINDS = {
  // Weapons, in the order of their numbers, from 1.
  sword: { icons: ['broadsword', 'relic-blade', 'rune-sword', 'two-handed-sword', 'shard-sword'], front: 'steel' },
  gun: { icons: ['blunderbuss', 'pistol-gun', 'revolver', 'musket', 'ray-gun'], front: 'wood' },
  staff: { icons: ['wizard-staff', 'crescent-staff', 'crystal-wand', 'lunar-wand', 'skull-staff'], front: 'wood' },
  axe: { icons: ['battle-axe', 'sharp-axe', 'war-axe', 'magic-axe', 'battered-axe'], front: 'steel' },
  hammer: { icons: ['warhammer', 'flat-hammer', 'thor-hammer', 'gavel', 'flanged-mace'], front: 'iron' },
  stick: { icons: ['bo', 'wood-club', 'baton', 'orb-wand', 'bird-scepter'], front: 'wood' },
  dagger: { icons: ['plain-dagger', 'broad-dagger', 'bowie-knife', 'sacrificial-dagger', 'stiletto'], front: 'steel' },
  shield: {
    icons: ['checked-shield', 'dragon-shield', 'winged-shield', 'templar-shield', 'griffin-shield'],
    front: 'steel',
  },
  stone: { icons: ['rune-stone', 'fire-gem', 'frozen-orb', 'floating-crystal', 'crystal-growth'], front: 'frost' },
  machine: { icons: ['gears', 'robot-golem', 'vintage-robot', 'tesla-coil', 'mecha-head'], front: 'brass' },
  crossbow: { icons: ['crossbow'], front: 'wood' },
  bow: { icons: ['bow-arrow', 'high-shot', 'pocket-bow', 'lightning-bow'], front: 'wood' },
  cannon: { icons: ['cannon', 'pirate-cannon', 'field-gun', 'mortar'], front: 'iron' },
  flyingSword: {
    icons: ['sword-spin', 'spinning-sword', 'sword-array', 'shining-sword', 'energy-sword'],
    front: 'frost',
  },
  talisman: { icons: ['scroll-unfurled', 'tied-scroll', 'folded-paper', 'card-pick', 'prayer-beads'], front: 'paper' },
  darts: {
    icons: ['flying-shuriken', 'ninja-star', 'sharp-shuriken', 'trefoil-shuriken', 'star-shuriken'],
    front: 'steel',
  },
  spear: { icons: ['stone-spear', 'trident', 'glaive', 'barbed-spear', 'sharp-halberd'], front: 'steel' },

  // Armour, in the order of its numbers, from 1. The later silhouettes belong to the better qualities.
  helmet: { icons: ['barbute', 'viking-helmet', 'visored-helm', 'crested-helmet', 'overlord-helm'], front: 'steel' },
  shoulder: { icons: ['pauldrons', 'shoulder-armor', 'spiked-shoulder-armor'], front: 'steel' },
  cuirass: { icons: ['leather-vest', 'leather-armor', 'chain-mail', 'scale-mail', 'breastplate'], front: 'steel' },
  gloves: { icons: ['gloves', 'gauntlet', 'mailed-fist', 'metal-hand', 'gauntlet'], front: 'steel' },
  leggings: { icons: ['trousers', 'armored-pants', 'leg-armor', 'armor-cuisses', 'greaves'], front: 'steel' },
  boots: { icons: ['boots', 'leather-boot', 'metal-boot', 'steeltoe-boots', 'wingfoot'], front: 'leather' },
  ring: { icons: ['ring', 'diamond-ring', 'big-diamond-ring', 'skull-ring', 'power-ring'], front: 'gold' },
  necklace: {
    icons: ['primitive-necklace', 'gem-pendant', 'heart-necklace', 'emerald-necklace', 'intricate-necklace'],
    front: 'gold',
  },
  bracelet: { icons: ['bracers', 'bracer', 'prayer-beads', 'gem-chain', 'linked-rings'], front: 'brass' },

  // What is used up, gathered and traded.
  potion: {
    icons: ['potion-ball', 'health-potion', 'round-potion', 'standing-potion', 'magic-potion'],
    front: 'frost',
  },
  ore: { icons: ['ore', 'minerals', 'gold-nuggets', 'stone-pile', 'crystal-cluster'], front: 'iron' },
  log: { icons: ['log', 'wood-pile', 'planks', 'wood-beam', 'birch-trees'], front: 'wood' },
  herb: { icons: ['three-leaves', 'herbs-bundle', 'lotus-flower', 'sprout', 'flower-twirl'], front: 'leaf' },
  book: { icons: ['book-cover', 'spell-book', 'white-book', 'secret-book', 'evil-book'], front: 'leather' },
  scroll: { icons: ['tied-scroll', 'scroll-unfurled', 'scroll-quill', 'treasure-map'], front: 'paper' },
  key: { icons: ['key', 'skeleton-key', 'heart-key', 'star-key', 'boss-key'], front: 'gold' },
  chest: { icons: ['locked-chest', 'chest', 'locked-box', 'strongbox', 'mimic-chest'], front: 'wood' },
  gift: { icons: ['present', 'swap-bag', 'ring-box', 'cardboard-box-closed', 'powder-bag'], front: 'ruby' },
  ticket: { icons: ['ticket'], front: 'gold' },
  card: { icons: ['card-random', 'id-card', 'card-joker', 'card-pick'], front: 'paper' },
  coin: { icons: ['two-coins', 'crown-coin', 'coins'], front: 'gold' },
  egg: { icons: ['big-egg', 'dinosaur-egg', 'easter-egg', 'cosmic-egg'], front: 'bone' },
  food: { icons: ['meat', 'shiny-apple', 'bread', 'fish-cooked', 'cupcake'], front: 'ember' },
  gem: { icons: ['cut-diamond'], front: 'azure' },
  feather: { icons: ['feather', 'two-feathers', 'feathered-wing', 'curly-wing', 'angel-wings'], front: 'frost' },
  rune: { icons: ['rune-stone'], front: 'steel' },
  badge: { icons: ['medal', 'star-medal', 'ribbon-medal', 'winged-emblem', 'trophy-cup'], front: 'gold' },
  shard: { icons: ['crystal-bars', 'jigsaw-piece', 'broken-tablet'], front: 'violet' },
} as const satisfies Readonly<Record<string, Kind>>;
type ThingKind = keyof typeof KINDS;

/**
 * Position carries the number here: number n stands at index n - 1, so 'sword' is 1 and 'spear' is
 * 17. Inserting or moving a name shifts the numbers of those behind it. The type catches a
 * misspelt kind but not a wrong order.
 */
export const WEAPONS: readonly ThingKind[] = [
  'sword',
  'gun',
  'staff',
  'axe',
  'hammer',
  'stick',
  'dagger',
  'shield',
  'stone',
  'machine',
  'crossbow',
  'bow',
  'cannon',
  'flyingSword',
  'talisman',
  'darts',
  'spear',
];
/**
 * Counted like the weapons but from 1 again, so 'helmet' is 1 and 'bracelet' is 9.
 */
export const ARMOUR: readonly ThingKind[] = [
  'helmet',
  'shoulder',
  'cuirass',
  'gloves',
  'leggings',
  'boots',
  'ring',
  'necklace',
  'bracelet',
];

/** A thing in a few words. The cell around it tells its grade, so a better one has another shape and not another colour. */
export interface Thing {
  readonly kind: ThingKind;
  /**
   * Colours the inlay, unless `inlay` is given as well, which then wins.
   */
  readonly element?: Element;
  /** 1 to 10. */
  readonly grade?: number;
  /** Instead of what the kind is usually made of. */
  readonly front?: Paint;
  readonly inlay?: Painting['inlay'];
}

/**
 * A grade left out counts as 1. The optional keys `inlay` and `turn` are left out of the result
 * when there is nothing to put in them, instead of being present as undefined.
 */
export function paintThing({ kind, element, grade = 1, front, inlay }: Thing): Painting {
  // The annotation widens the entry to Kind. The literal types of the table have no `inlay` or
  // `turn` where an entry does not set them, so `look.inlay` and `look.turn` would not compile
  // without it.
  const { icons, ...look }: Kind = KINDS[kind];
  // Spreads grades 1 to 10 over the list. With five icons, grades 1 and 2 give index 0 and grade
  // 10 gives floor(9 * 5 / 10) = 4. With three, grades 1 to 4 give 0, 5 to 7 give 1 and 8 to 10
  // give 2. The minimum holds grades above 10 at the last icon; there is no such hold at the lower
  // end, so a grade must be at least 1.
  const icon = icons[Math.min(icons.length - 1, Math.floor(((grade - 1) * icons.length) / 10))]!;
  // The first that exists wins: the caller's inlay, the element's colour, the kind's own inlay. A
  // fire sword gets 'ember' lines on its steel front.
  const lines = inlay ?? (element ? ELEMENT_PAINT[element] : look.inlay);
  return {
    icon,
    front: front ?? look.front,
    ...(lines ? { inlay: lines } : {}),
    ...(look.turn ? { turn: look.turn } : {}),
  };
}
