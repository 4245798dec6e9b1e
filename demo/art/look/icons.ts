/*
 * Turns tables of short descriptions into named drawings of a fixed size. An entry is either a
 * thing, which paintThing works out, or a painting that is ready as it stands; paint settles
 * which, painted adds the size, and all or family gives the names. The exported functions then
 * gather these drawings into records, one for each place where the game looks for them. Tables are
 * constant and are copied when painted, so several functions can use one entry at different sizes.
 * Names come from keys or from places in a list, so renaming a key or reordering a list changes
 * which picture a name finds.
 */
import type { Drawing } from './drawing';
import { FEATS } from './feats';
import type { Painting } from './paintIcon';
import { family, type Pictures } from './pieces';
import { SIGNS, type SignName } from './signs';
import { ARMOUR, paintThing, type Thing } from './things';
import { TITLES } from './titles';
import { weapons } from './weapons';

/**
 * Pictures of the game's tables by name. A new one is a line: either a thing in a few words, or any silhouette of the
 * icon set with its paints.
 */
type Icon = Thing | Painting;
/**
 * The tables below are checked against this with satisfies and not annotated with it. An
 * annotation would widen their keys to string, and ItemIcon, SkillIcon and BuffIcon would then
 * accept any name. With satisfies a wrong icon or paint is still an error, while the exact keys
 * survive.
 */
type Icons = Readonly<Record<string, Icon>>;

/** Below `image/item`. */
export const ITEMS = {
  // Money and marks of honour.
  coin: { icon: 'crown-coin', front: 'gold' },
  diamond: { icon: 'cut-diamond', front: 'azure' },
  diamond_bound: { icon: 'cut-diamond', front: 'rose' },
  star_coin: { icon: 'beveled-star', front: 'violet' },
  honour: { icon: 'medal', front: 'ember', inlay: 'gold' },
  guild_coin: { icon: 'winged-emblem', front: 'ember' },
  research: { icon: 'light-bulb', front: 'gold', inlay: 'steel' },
  exp: { icon: 'polar-star', front: 'jade' },
  guild_exp: { icon: 'tower-flag', front: 'jade', inlay: 'paper' },
  energy: { icon: 'power-lightning', front: 'leaf' },
  soul: { icon: 'spectre', front: 'frost', inlay: 'azure' },
  arena_coin: { icon: 'coins', front: 'copper' },
  abyss_coin: { icon: 'token', front: 'violet', inlay: 'gold' },
  activity_coin: { icon: 'star-medal', front: 'gold', inlay: 'ruby' },
  adventure_coin: { icon: 'paw-print', front: 'gold' },
  treasure_points: { icon: 'trophy-cup', front: 'gold', inlay: 'ruby' },
  hero_badge: { icon: 'achievement', front: 'azure', inlay: 'gold' },

  // Draughts and food.
  potion_red: { kind: 'potion', grade: 3, inlay: 'ruby' },
  potion_blue: { kind: 'potion', grade: 5, inlay: 'azure' },
  potion_gold: { kind: 'potion', grade: 7, inlay: 'gold' },
  potion_violet: { kind: 'potion', grade: 7, inlay: 'violet' },
  potion_speed: { icon: 'bottled-bolt', front: 'frost', inlay: 'gold' },
  elixir: { icon: 'heart-bottle', front: 'frost', inlay: 'rose' },
  holy_water: { icon: 'water-flask', front: 'frost', inlay: 'azure' },
  poison: { icon: 'poison-bottle', front: 'violet' },
  // They call the dungeons of treasure, mounts, pets and runes.
  potion_treasure: { icon: 'bubbling-flask', front: 'frost', inlay: 'gold' },
  potion_mount: { icon: 'soda-can', front: 'ember', inlay: 'leaf' },
  potion_pet: { icon: 'potion-of-madness', front: 'frost', inlay: 'leather' },
  potion_rune: { icon: 'cauldron', front: 'iron', inlay: 'azure' },
  bread: { icon: 'bread', front: 'wood' },
  fish: { icon: 'fish-cooked', front: 'azure' },
  cake: { icon: 'cupcake', front: 'rose', inlay: 'paper' },
  honey: { icon: 'honey-jar', front: 'gold', inlay: 'wood' },
  pet_food: { icon: 'chicken-leg', front: 'ember', inlay: 'bone' },

  // Gathered things.
  ore_copper: { kind: 'ore', front: 'copper' },
  ore_silver: { kind: 'ore', grade: 3, front: 'steel' },
  ore_gold: { kind: 'ore', grade: 5, front: 'gold' },
  ore_amber: { kind: 'ore', grade: 3, front: 'ember' },
  ore_jade: { kind: 'ore', grade: 3, front: 'jade' },
  ore_crystal: { kind: 'ore', grade: 9, front: 'azure' },
  log_oak: { kind: 'log', inlay: 'paper' },
  log_birch: { kind: 'log', front: 'bone', inlay: 'wood' },
  log_bamboo: { icon: 'bamboo', front: 'leaf' },
  log_drift: { kind: 'log', grade: 3, front: 'leather' },
  log_root: { icon: 'plant-roots', front: 'wood' },
  herb: { kind: 'herb' },
  herb_lotus: { kind: 'herb', grade: 5, front: 'rose' },
  herb_frost: { icon: 'snowflake-1', front: 'frost' },
  herb_aloe: { icon: 'grass', front: 'jade' },
  herb_lamp: { icon: 'fluffy-trefoil', front: 'azure' },
  mushroom: { icon: 'spotted-mushroom', front: 'ruby', inlay: 'paper' },
  leather: { icon: 'animal-hide', front: 'leather' },
  cloth: { icon: 'rolled-cloth', front: 'rose' },
  bone: { icon: 'broken-bone', front: 'bone' },
  fang: { icon: 'fangs', front: 'bone' },
  feather: { kind: 'feather' },
  shell: { icon: 'spiral-shell', front: 'rose' },
  slime: { icon: 'slime', front: 'jade' },
  dust: { icon: 'powder-bag', front: 'leather', inlay: 'gold' },
  dragon_scale: { icon: 'turtle-shell', front: 'ruby' },
  eye: { icon: 'crystal-eye', front: 'azure', inlay: 'gold' },

  // For making equipment better.
  strengthen_stone: { icon: 'minerals', front: 'azure' },
  strengthen_stone_fine: { icon: 'crystal-growth', front: 'violet' },
  star_stone: { icon: 'justice-star', front: 'gold' },
  // Star iron, from filings to what never rusts.
  star_iron_1: { icon: 'gold-nuggets', front: 'steel', inlay: 'gold' },
  star_iron_2: { icon: 'rock', front: 'steel', inlay: 'gold' },
  star_iron_3: { icon: 'metal-bar', front: 'steel', inlay: 'gold' },
  star_iron_4: { icon: 'mineral-heart', front: 'steel', inlay: 'gold' },
  star_iron_5: { icon: 'barbed-star', front: 'steel', inlay: 'gold' },
  protect_charm: { icon: 'charm', front: 'paper', inlay: 'ruby' },
  relic_dust: { icon: 'shiny-purse', front: 'violet', inlay: 'gold' },
  gem_drill: { icon: 'drill', front: 'steel', inlay: 'ruby' },
  chessboard_physical: { icon: 'empty-chessboard', front: 'brass', inlay: 'wood' },
  chessboard_fire: { icon: 'empty-chessboard', front: 'ember', inlay: 'ruby' },
  chessboard_ice: { icon: 'empty-chessboard', front: 'frost', inlay: 'azure' },
  chessboard_holy: { icon: 'empty-chessboard', front: 'gold', inlay: 'paper' },
  chessboard_dark: { icon: 'empty-chessboard', front: 'violet', inlay: 'night' },
  dust_physical: { icon: 'powder', front: 'steel' },
  dust_ice: { icon: 'powder', front: 'azure' },
  dust_fire: { icon: 'powder', front: 'ember' },
  dust_holy: { icon: 'powder', front: 'gold' },
  dust_dark: { icon: 'powder', front: 'violet' },
  dream_wool: { icon: 'wool', front: 'frost', inlay: 'violet' },
  soul_thread: { icon: 'yarn', front: 'violet', inlay: 'frost' },
  spirit_orb: { icon: 'crystal-ball', front: 'violet', inlay: 'frost' },

  // Read, opened and torn off.
  book_pet: { kind: 'book', grade: 7, front: 'jade', inlay: 'gold' },
  skill_page: { icon: 'bookmarklet', front: 'paper', inlay: 'violet' },
  scroll_town: { kind: 'scroll', inlay: 'azure' },
  scroll_rename: { kind: 'scroll', grade: 7, inlay: 'ember' },
  map_plain: { icon: 'treasure-map', front: 'azure' },
  map_fine: { icon: 'treasure-map', front: 'violet' },
  map_royal: { icon: 'treasure-map', front: 'gold' },
  letter: { icon: 'envelope', front: 'paper', inlay: 'ruby' },
  letter_open: { icon: 'love-letter', front: 'paper', inlay: 'ruby' },
  key_heart: { kind: 'key', grade: 5, front: 'rose' },
  key_star: { kind: 'key', grade: 7, front: 'violet' },
  chest_wood: { kind: 'chest', inlay: 'iron' },
  chest_iron: { kind: 'chest', front: 'steel', inlay: 'night' },
  chest_gold: { kind: 'chest', front: 'gold', inlay: 'ruby' },
  chest_violet: { kind: 'chest', front: 'violet', inlay: 'gold' },
  chest_choice: { kind: 'chest', grade: 3, front: 'azure', inlay: 'gold' },
  chest_weapon: { kind: 'chest', grade: 5, front: 'iron', inlay: 'ember' },
  chest_guild: { icon: 'chest', front: 'ember', inlay: 'gold' },
  chest_soul: { icon: 'locked-chest', front: 'frost', inlay: 'violet' },
  gift: { kind: 'gift', inlay: 'gold' },
  gift_blue: { kind: 'gift', front: 'azure', inlay: 'gold' },
  gift_green: { kind: 'gift', front: 'jade', inlay: 'gold' },
  gift_bag: { kind: 'gift', grade: 3, inlay: 'gold' },
  red_packet: { icon: 'envelope', front: 'ruby', inlay: 'gold' },
  // For the road, in a new town's first days.
  pack_1: { icon: 'bindle', front: 'ruby', inlay: 'wood' },
  pack_2: { icon: 'shoulder-bag', front: 'jade', inlay: 'gold' },
  pack_3: { icon: 'rolling-suitcase', front: 'azure', inlay: 'gold' },
  pack_4: { icon: 'cornucopia', front: 'gold', inlay: 'ember' },
  ticket_blue: { kind: 'ticket', front: 'azure', inlay: 'gold' },
  ticket_gem: { kind: 'ticket', front: 'frost', inlay: 'violet' },
  ticket_violet: { kind: 'ticket', front: 'violet', inlay: 'gold' },
  ticket_gold: { kind: 'ticket', inlay: 'ruby' },
  ticket_green: { kind: 'ticket', front: 'jade', inlay: 'gold' },
  ticket_red: { kind: 'ticket', front: 'ruby', inlay: 'gold' },
  ticket_stage: { icon: 'joystick', front: 'rose', inlay: 'azure' },
  ticket_genesis: { icon: 'sunrise', front: 'gold', inlay: 'ember' },
  card_blessing: { icon: 'up-card', front: 'gold', inlay: 'frost' },
  card_owner: { icon: 'id-card', front: 'gold', inlay: 'ruby' },
  card_return: { icon: 'night-sleep', front: 'azure', inlay: 'gold' },
  dice: { icon: 'rolling-dices', front: 'bone', inlay: 'ruby' },
  dice_gold: { icon: 'perspective-dice-six', front: 'gold' },
  throwing_knife: { icon: 'thrown-daggers', front: 'steel', inlay: 'ruby' },
  lantern_walking: { icon: 'candle-holder', front: 'brass', inlay: 'ember' },
  lantern: { icon: 'lantern-flame', front: 'gold', inlay: 'ember' },
  hourglass: { icon: 'hourglass', front: 'wood', inlay: 'gold' },

  // Companions and what they wear.
  saddle: { icon: 'saddle', front: 'leather', inlay: 'gold' },
  horseshoe: { icon: 'horseshoe', front: 'steel', inlay: 'gold' },
  carrot: { icon: 'carrot', front: 'ember', inlay: 'leaf' },
  whistle: { icon: 'whistle', front: 'gold' },
  wings: { icon: 'feathered-wing', front: 'gold' },
  crown: { icon: 'crown', front: 'gold', inlay: 'ruby' },
  mask: { icon: 'carnival-mask', front: 'jade', inlay: 'gold' },
  dress: { icon: 'ample-dress', front: 'rose', inlay: 'gold' },
  title: { icon: 'laurels', front: 'gold' },
} as const satisfies Icons;
/**
 * Covers the keys of the table alone. The heads, figures, runes, artifacts and collectibles that
 * items adds have names put together at run time, so they aren't part of this type.
 */
export type ItemIcon = keyof typeof ITEMS;

/** Below `image/skill`. Eight of each element. */
export const SKILLS = {
  slash: { icon: 'quick-slash', front: 'steel' },
  blade_storm: { icon: 'sword-spin', front: 'steel', inlay: 'azure' },
  sword_rain: { icon: 'sword-array', front: 'steel', inlay: 'gold' },
  quake: { icon: 'earth-crack', front: 'wood', inlay: 'ember' },
  arrow_rain: { icon: 'arrow-cluster', front: 'wood', inlay: 'ember' },
  claws: { icon: 'claw-slashes', front: 'ruby' },
  boomerang: { icon: 'boomerang', front: 'wood', inlay: 'gold' },
  war_cry: { icon: 'mailed-fist', front: 'brass', inlay: 'ruby' },

  meteor: { icon: 'burning-meteor', front: 'ember', inlay: 'gold' },
  fire_dash: { icon: 'fire-dash', front: 'ember', inlay: 'gold' },
  fire_zone: { icon: 'fire-zone', front: 'ember', inlay: 'ruby' },
  fire_ring: { icon: 'flame-spin', front: 'ember', inlay: 'gold' },
  fire_ball: { icon: 'fireball', front: 'ember', inlay: 'gold' },
  fire_bird: { icon: 'eagle-emblem', front: 'ember', inlay: 'gold' },
  fire_wave: { icon: 'fire-wave', front: 'ember', inlay: 'ruby' },
  volcano: { icon: 'smoking-volcano', front: 'ember', inlay: 'night' },

  ice_spear: { icon: 'ice-spear', front: 'frost', inlay: 'azure' },
  frost_ring: { icon: 'frozen-ring', front: 'frost', inlay: 'azure' },
  snow: { icon: 'snowing', front: 'frost', inlay: 'azure' },
  ice_shield: { icon: 'ice-shield', front: 'frost', inlay: 'azure' },
  ice_bolt: { icon: 'ice-bolt', front: 'frost', inlay: 'azure' },
  frozen_orb: { icon: 'frozen-orb', front: 'azure', inlay: 'frost' },
  whirlwind: { icon: 'whirlwind', front: 'frost' },
  icicles: { icon: 'icicles-aura', front: 'frost', inlay: 'azure' },

  sun_beams: { icon: 'sunbeams', front: 'gold', inlay: 'ember' },
  heal: { icon: 'healing', front: 'jade', inlay: 'gold' },
  shield: { icon: 'magic-shield', front: 'azure', inlay: 'frost' },
  judgement: { icon: 'winged-sword', front: 'gold', inlay: 'ruby' },
  angel: { icon: 'angel-wings', front: 'gold', inlay: 'frost' },
  thunder: { icon: 'thunder-struck', front: 'gold', inlay: 'violet' },
  chain_lightning: { icon: 'lightning-frequency', front: 'gold' },
  star_fall: { icon: 'falling-star', front: 'gold', inlay: 'ember' },

  star_swirl: { icon: 'star-swirl', front: 'violet', inlay: 'frost' },
  eclipse: { icon: 'eclipse', front: 'violet', inlay: 'night' },
  shadow_grasp: { icon: 'shadow-grasp', front: 'violet', inlay: 'night' },
  skull_bolt: { icon: 'skull-bolt', front: 'bone', inlay: 'violet' },
  portal: { icon: 'magic-portal', front: 'violet', inlay: 'night' },
  thorns: { icon: 'root-tip', front: 'leaf', inlay: 'violet' },
  poison_cloud: { icon: 'poison-cloud', front: 'leaf', inlay: 'violet' },
  scythe: { icon: 'reaper-scythe', front: 'steel', inlay: 'violet' },
} as const satisfies Icons;
/**
 * Joins three sources: the table above, beacon_shield, which skills takes from FEATS, and the
 * feats by their path in a folder of their own. Because beacon_shield is a key of FEATS,
 * feats/beacon_shield is a valid name too. The numbered skill_icon_ pictures are left out, so code
 * that is typed with this can't ask for them.
 */
export type SkillIcon = keyof typeof SKILLS | 'beacon_shield' | `feats/${keyof typeof FEATS}`;

/** Below `image/buffIcon`. */
export const BUFFS = {
  buff_attack: { icon: 'mailed-fist', front: 'ember' },
  buff_defence: { icon: 'checked-shield', front: 'azure', inlay: 'frost' },
  buff_mana: { icon: 'drop', front: 'azure' },
  buff_speed: { icon: 'wingfoot', front: 'azure' },
  buff_crit: { icon: 'bullseye', front: 'ruby', inlay: 'gold' },
  buff_shield: { icon: 'magic-shield', front: 'frost', inlay: 'azure' },
  buff_rage: { icon: 'enrage', front: 'ruby' },
  buff_luck: { icon: 'clover', front: 'leaf' },
  buff_heart: { icon: 'heart-plus', front: 'rose', inlay: 'paper' },
  buff_soul_taken: { icon: 'robber-hand', front: 'violet', inlay: 'frost' },
  buff_soul_lost: { icon: 'floating-ghost', front: 'frost', inlay: 'azure' },
  buff_taunt: { icon: 'tongue', front: 'rose', inlay: 'ruby' },
  buff_exp: { icon: 'polar-star', front: 'jade' },
  buff_coin: { icon: 'two-coins', front: 'gold' },
  buff_regeneration: { icon: 'healing', front: 'jade' },
  buff_invincible: { icon: 'angel-outfit', front: 'gold' },
  buff_hide: { icon: 'hooded-figure', front: 'night', inlay: 'frost' },
  buff_holy: { icon: 'sun', front: 'gold', inlay: 'ember' },
  buff_burn: { icon: 'burning-embers', front: 'ember', inlay: 'ruby' },
  buff_freeze: { icon: 'frozen-block', front: 'frost', inlay: 'azure' },
  buff_poison: { icon: 'poison-bottle', front: 'violet' },
  buff_bleed: { icon: 'bleeding-wound', front: 'ruby' },
  buff_stun: { icon: 'knocked-out-stars', front: 'gold' },
  buff_slow: { icon: 'snail', front: 'wood' },
  buff_silence: { icon: 'silenced', front: 'violet' },
  buff_root: { icon: 'root-tip', front: 'leaf' },
  buff_curse: { icon: 'death-skull', front: 'violet' },
  buff_weak: { icon: 'broken-shield', front: 'iron' },
  buff_shock: { icon: 'lightning-trio', front: 'violet', inlay: 'rose' },
  buff_mark: { icon: 'crosshair', front: 'ruby' },
} as const satisfies Icons;
/**
 * Follows the table by itself: a new buff there is a valid name here at once, and a removed one
 * turns its typed uses into compile errors.
 */
export type BuffIcon = keyof typeof BUFFS;

/**
 * The presence of kind decides, so an entry that has it goes to paintThing even if it also names
 * paints. For example, potion_red with kind, grade and inlay is worked out there, while coin with
 * icon and front comes back as the very same object. Callers must not change the result, since it
 * may be the table's own entry.
 */
export const paint = (icon: Icon): Painting => ('kind' in icon ? paintThing(icon) : icon);
/**
 * The spread makes a copy, so the size never gets into the shared tables. That is what lets
 * buff_attack be 36 among the buffs and 110 among the talents. The size stands last and so wins
 * over one that the painting might bring along.
 */
const painted = (icon: Icon, size: number): Drawing => ({ ...paint(icon), size });

/**
 * Keeps the table's keys as picture names and gives the whole table one size. A picture that needs
 * another size has to be painted on its own, as shownThings does for large items.
 */
const all = (icons: Icons, size: number): Pictures =>
  Object.fromEntries(Object.entries(icons).map(([name, icon]) => [name, painted(icon, size)]));

/**
 * The grades 1 to 10, not indexes. Runes put them straight into their names, while equipment also
 * reckons metal and inlay from them.
 */
const GRADES = Array.from({ length: 10 }, (_, i) => i + 1);
/**
 * One metal for two grades, lowest first. Five of them cover the ten grades exactly; with more
 * grades this list must grow too, or the index reckoned in equipment runs past its end.
 */
const METALS = ['leather', 'iron', 'steel', 'gold', 'frost'] as const;
/** What is carved into the runes, by kind: attack, defence, health, critical blows, dodging, … */
const RUNES = [
  { icon: 'broadsword', front: 'ruby' },
  { icon: 'shield', front: 'azure' },
  { icon: 'hearts', front: 'jade' },
  { icon: 'bullseye', front: 'gold' },
  { icon: 'feather', front: 'violet' },
  { icon: 'drop', front: 'ruby' },
  { icon: 'flame', front: 'ember' },
  { icon: 'heart-shield', front: 'frost' },
  { icon: 'wingfoot', front: 'leaf' },
  { icon: 'open-book', front: 'paper' },
] as const satisfies readonly Painting[];
/**
 * The carving comes after the block and so lies on it, at 42 of the block's 64, which leaves 11 of
 * stone on each side. The grade isn't passed in: all ten grades of a kind look the same, and
 * whatever shows a rune has to tell its grade in another way.
 */
const rune = (carved: Painting): Drawing => ({
  layers: [
    { icon: 'stone-block', front: 'steel', inlay: 'steel', size: 64 },
    { ...carved, size: 42 },
  ],
  size: [64, 64],
});

/** In the order of the table. */
const ARTIFACTS = [
  { icon: 'magic-lamp', front: 'gold', inlay: 'azure' },
  { icon: 'book-cover', front: 'azure', inlay: 'gold' },
  { icon: 'ringing-bell', front: 'gold', inlay: 'ember' },
  { icon: 'compass', front: 'brass', inlay: 'azure' },
  { icon: 'harp', front: 'gold', inlay: 'ruby' },
  { icon: 'hunting-horn', front: 'bone', inlay: 'gold' },
  { icon: 'carnival-mask', front: 'jade', inlay: 'gold' },
  { icon: 'crystal-ball', front: 'violet', inlay: 'frost' },
  { icon: 'crystal-wand', front: 'rose', inlay: 'frost' },
  { icon: 'jeweled-chalice', front: 'gold', inlay: 'rose' },
  { icon: 'porcelain-vase', front: 'azure', inlay: 'frost' },
  { icon: 'mirror-mirror', front: 'brass', inlay: 'frost' },
  { icon: 'dragon-orb', front: 'ember', inlay: 'gold' },
  { icon: 'bird-mask', front: 'jade', inlay: 'gold' },
  { icon: 'queen-crown', front: 'gold', inlay: 'ruby' },
] as const satisfies readonly Painting[];
/** `icon_sq_shenqi_001` and so on: small in the bag, large where they are shown. */
export const artifacts = (size: number): Pictures =>
  family('icon_sq_shenqi_', 1, ARTIFACTS, (icon) => painted(icon, size));

/** In the order of the table. */
export const COLLECTIBLES = [
  { icon: 'pocket-watch', front: 'gold', inlay: 'bone' },
  { icon: 'compass', front: 'copper', inlay: 'azure' },
  { icon: 'musical-notes', front: 'rose' },
  { icon: 'drama-masks', front: 'bone', inlay: 'ruby' },
  { icon: 'crystal-ball', front: 'frost', inlay: 'violet' },
  { icon: 'harp', front: 'gold', inlay: 'azure' },
  { icon: 'bugle-call', front: 'brass', inlay: 'azure' },
  { icon: 'square-bottle', front: 'frost', inlay: 'paper' },
  { icon: 'queen-crown', front: 'rose', inlay: 'ruby' },
  { icon: 'dinosaur-egg', front: 'bone', inlay: 'jade' },
  { icon: 'feather', front: 'ember', inlay: 'gold' },
  { icon: 'amphora', front: 'frost', inlay: 'azure' },
  { icon: 'old-lantern', front: 'brass', inlay: 'ember' },
  { icon: 'astrolabe', front: 'gold', inlay: 'night' },
  { icon: 'secret-book', front: 'leather', inlay: 'paper' },
] as const satisfies readonly Painting[];
/** `collection_1` and so on: small in the bag, large where they are shown. */
export const collectibles = (size: number): Pictures =>
  Object.fromEntries(COLLECTIBLES.map((icon, i) => [`collection_${i + 1}`, painted(icon, size)]));

/** The six kinds of relics and what each of their suits is decorated with. */
const RELICS = ['jeweled-chalice', 'crystal-ball', 'totem-mask', 'hunting-horn', 'mirror-mirror', 'pocket-watch'];
/**
 * The place in this list, from 0, is the last number of a relic's name, while the place in RELICS
 * plus 10 is the first. So relic_12_3 is the totem-mask in violet, and six kinds in eight suits
 * make 48 pictures. Reordering either list gives existing relics another look without any error.
 */
const SUITS = ['brass', 'ember', 'azure', 'violet', 'gold', 'jade', 'ruby', 'frost'] as const;

/** Figures of the map that are items too, drawn by the world's art program. */
const HEROES = ['knight', 'witch', 'berserker', 'captain', 'ninja', 'dragonling'];
/**
 * Combined in items with the knight and the witch only, which makes eight pictures such as
 * skin_knight_festive. A skin added here needs a figure for both of them.
 */
const SKINS = ['festive', 'dark', 'golden', 'playful'];
/**
 * Bare names of figures. In items they get the prefix pet_, so fox is found as pet_fox but read
 * from figures/fox.png. These have no numbers, so their order is free.
 */
const PETS = ['axolotl', 'cat', 'dragonet', 'fox', 'jelly', 'lamb', 'owl', 'phoenix', 'snail'];
/**
 * Works as the pets do, with the prefix mount_. The names have to differ from those of other
 * figures, since all of them are read from the same folder.
 */
const MOUNTS = ['stag', 'direwolf', 'turtle', 'tusker', 'strider', 'qilin', 'stage', 'genesis'];
/**
 * Only names a photo and doesn't look whether it is there, so a new hero, skin, pet or mount needs
 * its file under figures as well as its line in a list. It reads nothing but the name, which lets
 * family use it directly as a callback.
 */
const figure = (name: string): Drawing => ({ photo: `figures/${name}.png`, size: [64, 64] });
/**
 * The prefix goes into the picture's name but not into the path of the photo. That way one figure
 * can serve under several names, as the heroes do, who appear both as numbered heads and by name.
 */
const figures = (prefix: string, names: readonly string[]): Pictures =>
  Object.fromEntries(names.map((name) => [prefix + name, figure(name)]));

/**
 * Later spreads win over earlier ones, and the prefixes are what keeps the groups apart. The table
 * comes after the figures, so a pet called food would vanish behind the item pet_food. Runes count
 * kind and grade from 1: the hearts at index 2 with grade 4 become rune_3_4, and ten kinds by ten
 * grades make 100 names. The order of HEROES matters only for icon_head_, where the knight is the
 * first.
 */
export const items = (): Pictures => ({
  ...family('icon_head_', 1, HEROES, figure),
  ...figures('hero_', HEROES),
  ...figures(
    'skin_',
    ['knight', 'witch'].flatMap((hero) => SKINS.map((skin) => `${hero}_${skin}`)),
  ),
  ...figures('pet_', PETS),
  ...figures('mount_', MOUNTS),
  ...all(ITEMS, 64),
  ...Object.fromEntries(
    RUNES.flatMap((carved, type) => GRADES.map((grade) => [`rune_${type + 1}_${grade}`, rune(carved)])),
  ),
  ...artifacts(64),
  ...collectibles(64),
});

/** What offers and prizes show large. */
const SHOWN = [
  ...(['coin', 'diamond', 'diamond_bound', 'star_coin', 'activity_coin', 'soul', 'star_stone', 'carrot'] as const),
  ...(['spirit_orb', 'skill_page', 'map_royal', 'key_star'] as const),
  ...(['chest_wood', 'chest_iron', 'chest_gold', 'chest_violet', 'chest_choice', 'chest_guild', 'chest_soul'] as const),
  ...(['gift', 'gift_blue', 'gift_green', 'gift_bag', 'red_packet', 'lantern'] as const),
  ...(['pack_1', 'pack_2', 'pack_3', 'pack_4'] as const),
  ...(['ticket_gold', 'ticket_violet', 'ticket_stage', 'ticket_genesis'] as const),
  ...(['dice_gold', 'throwing_knife', 'hourglass', 'whistle', 'wings', 'crown', 'title'] as const),
];
/**
 * Paints the same entries as items does, at 200 instead of 64 and under the same names, so the two
 * records must be kept apart: merged, one size would replace the other. The names in SHOWN are
 * literals, so the compiler checks them against ITEMS. The lamp has no entry in that table and is
 * therefore described on the spot.
 */
export const shownThings = (): Pictures => ({
  ...Object.fromEntries(SHOWN.map((name) => [name, painted(ITEMS[name], 200)])),
  // What stands for the card that never ends, beside the lantern of the month.
  lamp: painted({ icon: 'magic-lamp', front: 'gold', inlay: 'frost' }, 200),
});

/** Weapons by their figures, armour by kind and quality, relics by kind and suit. */
export const equipment = (size = 64): Pictures => ({
  ...weapons(size),
  ...Object.assign(
    {},
    ...ARMOUR.map((kind) =>
      family(`${kind}_`, 1, GRADES, (grade) => {
        // Two grades share a metal: 1 and 2 give index 0, leather, and 9 and 10 give index 4,
        // frost. The inlay then tells the two apart, night for the odd grade and ember for the
        // even one. Grade 7, for example, gives Math.ceil(3.5) - 1 = 3, so gold with night, and
        // grade 8 gives gold with ember. The grade also goes on to painted, because paintThing
        // receives the whole description.
        const metal = METALS[Math.ceil(grade / 2) - 1]!;
        return painted({ kind, grade, front: metal, inlay: grade % 2 ? 'night' : 'ember' }, size);
      }),
    ),
  ),
  ...Object.fromEntries(
    RELICS.flatMap((icon, kind) =>
      SUITS.map((front, suit) => [`relic_${kind + 10}_${suit}`, painted({ icon, front, inlay: 'frost' }, size)]),
    ),
  ),
});

/** It stands for any soul card. The others show their travellers, drawn by the world's art program. */
export const anySoul = (): Pictures => ({
  soul_card: painted({ icon: 'card-random', front: 'violet', inlay: 'frost' }, 64),
});

/**
 * The written entries come after the table and would win over a skill of the same name.
 * beacon_shield is taken from FEATS and not copied, so it changes together with the picture in
 * feats. The others are named by numbers, so their keys must stay as they are even when a picture
 * is replaced. awakened goes over SKILLS alone, so what is added here gets no awakened form.
 */
export const skills = (): Pictures => ({
  ...all(SKILLS, 64),
  // The first hero begins with it.
  beacon_shield: painted(FEATS.beacon_shield, 64),
  // What stands for a pet's skill without a picture of its own.
  skill_icon_1005: painted({ icon: 'paw-print', front: 'jade' }, 64),
  // What looks can do, by their numbers.
  skill_icon_2046: painted({ icon: 'old-lantern', front: 'jade' }, 64),
  skill_icon_2055: painted({ icon: 'lantern-flame', front: 'gold' }, 64),
  skill_icon_2056: painted({ icon: 'star-swirl', front: 'violet' }, 64),
  skill_icon_2057: painted({ icon: 'cut-diamond', front: 'rose' }, 64),
  skill_icon_2060: painted({ icon: 'breastplate', front: 'steel' }, 64),
  skill_icon_2061: painted({ icon: 'jeweled-chalice', front: 'gold' }, 64),
  // Those of the suit of god gear.
  skill_icon_001: painted({ icon: 'lantern-flame', front: 'gold' }, 64),
  skill_icon_002: painted({ icon: 'crystal-eye', front: 'azure' }, 64),
  skill_icon_003: painted({ icon: 'star-swirl', front: 'jade' }, 64),
  skill_icon_004: painted({ icon: 'winged-emblem', front: 'ember' }, 64),
});

/** Below `image/skill/feats`. */
export const feats = (): Pictures => all(FEATS, 64);

/** Skills that a weapon has awakened, under the names of the plain ones below `image/skill/awakened`. */
export const awakened = (): Pictures =>
  Object.fromEntries(
    Object.entries(SKILLS).map(([name, icon]) => [
      name,
      { layers: [painted(icon, 64), { kit: 'star-on', size: [25, 24], x: 19, y: -19 }], size: [64, 64] },
    ]),
  );

/**
 * Smaller than items and skills, at 36 instead of 64. The talents take some of the same entries
 * straight from BUFFS and paint them at their own sizes, so a change in that table shows in both
 * places.
 */
export const buffs = (): Pictures => all(BUFFS, 36);

/** Only the interface itself shows these. */
const INTERFACE: readonly SignName[] = [
  ...(['func-newcomer', 'func-chat', 'func-gather', 'func-relic', 'func-rank', 'func-menu', 'func-auto'] as const),
  ...(['func-target', 'func-search', 'func-summon', 'func-depot', 'func-log', 'func-power', 'func-emoji'] as const),
  ...(['func-place', 'func-bloodline'] as const),
];
/** "func-bag" of the interface is "icon_bag" in the tables. */
export const functions = (): Pictures =>
  Object.fromEntries(
    (Object.keys(SIGNS) as SignName[])
      .filter((name) => name.startsWith('func-') && !INTERFACE.includes(name))
      .map((name) => [name.replace('func-', 'icon_').replaceAll('-', '_'), painted(SIGNS[name], 60)]),
  );

/** The three stages of the first recharge. */
export const recharges = (): Pictures =>
  family('icon_zjm_', 19, ['wood', 'gold', 'violet'] as const, (front) =>
    painted({ icon: 'open-treasure-chest', front, inlay: 'ruby' }, 60),
  );

/** What privileges give back against the bosses of souls: seldom seen, so they lie beside the page of functions. */
export const soulPrivileges = (): Pictures => ({
  icon_soul_claim: painted({ icon: 'checklist', front: 'paper', inlay: 'ruby' }, 60),
  icon_soul_return: painted({ icon: 'hourglass', front: 'azure', inlay: 'gold' }, 60),
});

/**
 * The place in this list, from 1, is the first number of a gem's name, so the order has to match
 * the numbers of the elements. With twenty shapes each, five stones make 100 names: 3_7 is the
 * cut-diamond in azure, and so is 3_8.
 */
const GEMS = [
  { icon: 'saphir', front: 'gold' },
  { icon: 'rupee', front: 'ruby' },
  { icon: 'cut-diamond', front: 'azure' },
  { icon: 'emerald', front: 'jade' },
  { icon: 'crystal-shine', front: 'violet' },
] as const satisfies readonly Painting[];

/** By element and shape. The shape is shown by the blocks below, so each element has one stone. */
export const gems = (): Pictures =>
  Object.fromEntries(
    GEMS.flatMap((gem, element) =>
      Array.from({ length: 20 }, (_, style) => [`${element + 1}_${style + 1}`, painted(gem, 64)]),
    ),
  );

/** Large nodes first, then the small ones by slot, from the eleventh on. */
const LARGE_TALENTS = [
  { icon: 'sprout', front: 'leaf' },
  { icon: 'mountaintop', front: 'azure', inlay: 'frost' },
  { icon: 'lion', front: 'ember', inlay: 'gold' },
  { icon: 'shaking-hands', front: 'bone' },
  { icon: 'spyglass', front: 'brass', inlay: 'azure' },
  { icon: 'old-lantern', front: 'gold', inlay: 'ember' },
] as const satisfies readonly Painting[];
/**
 * Borrows entries of BUFFS as they stand there, without a size, so a talent and the buff of the
 * same look can't drift apart. Only the hearts are written out, since BUFFS has no such entry. The
 * place in the list sets the number: the first is talent 11 and the fifth talent 15.
 */
const SMALL_TALENTS = [
  BUFFS.buff_attack,
  { icon: 'hearts', front: 'ruby' },
  BUFFS.buff_defence,
  BUFFS.buff_crit,
  BUFFS.buff_mana,
] as const;
/**
 * Three branches, each with five pictures in GROWING. A fourth one here needs five more there,
 * added at the end so that the numbers already given stay the same.
 */
const BRANCHES = [
  { icon: 'heart-shield', front: 'jade' },
  { icon: 'astrolabe', front: 'azure', inlay: 'frost' },
  { icon: 'crown', front: 'ember', inlay: 'ruby' },
] as const satisfies readonly Painting[];
/** Five for each branch. */
const GROWING = [
  { icon: 'hearts', front: 'ruby' },
  BUFFS.buff_defence,
  BUFFS.buff_regeneration,
  BUFFS.buff_shield,
  BUFFS.buff_mana,
  BUFFS.buff_crit,
  BUFFS.buff_hide,
  BUFFS.buff_luck,
  BUFFS.buff_exp,
  BUFFS.buff_coin,
  BUFFS.buff_attack,
  BUFFS.buff_rage,
  { icon: 'pierced-heart', front: 'ruby', inlay: 'gold' },
  BUFFS.buff_burn,
  BUFFS.buff_bleed,
] as const satisfies readonly Icon[];
/**
 * Large and small nodes share the prefix talent_. Six large ones take the numbers 1 to 6 and the
 * small ones begin at 11, so there is room for four more large nodes. An eleventh would be
 * replaced by the first small one, because that spread comes later. Both kinds of node are painted
 * at 110; large and small refer to the node and not to its picture. For the branches the prefix
 * itself tells big from small, so both can count from 1.
 */
export const talents = (): Pictures => ({
  ...family('talent_', 1, LARGE_TALENTS, (icon) => painted(icon, 110)),
  ...family('talent_', 11, SMALL_TALENTS, (icon) => painted(icon, 110)),
  ...family('icon_tftb_big_', 1, BRANCHES, (icon) => painted(icon, 110)),
  ...family('icon_tftb_small_', 1, GROWING, (icon) => painted(icon, 60)),
});

/**
 * The place in this list, from 1, is the number in the picture's name: the helmet is 1 and the
 * bell 12. The character in front names the piece in the game's language, and godGear takes only
 * the icon after it. The const assertion keeps each pair a tuple, so the second half is known to
 * be an icon's name.
 */
const GOD_GEAR = [
  ['冠', 'crested-helmet'],
  ['铠', 'breastplate'],
  ['刃', 'rune-sword'],
  ['盾', 'winged-shield'],
  ['靴', 'wingfoot'],
  ['戒', 'diamond-ring'],
  ['链', 'gem-necklace'],
  ['灯', 'old-lantern'],
  ['书', 'spell-book'],
  ['笛', 'flute'],
  ['镜', 'mirror-mirror'],
  ['钟', 'ringing-bell'],
] as const;
/**
 * All pieces share gold and azure, so only the silhouette tells them apart. The size isn't part of
 * the name: calls with different sizes give the same keys, and their results belong in separate
 * records, as with artifacts and collectibles.
 */
export const godGear = (size: number): Pictures =>
  family('icon_sz_yuanhua_', 1, GOD_GEAR, ([, icon]) => painted({ icon, front: 'gold', inlay: 'azure' }, size));

/**
 * Described by words and a height instead of an icon and a size, and no width is set here. The
 * order of TITLES gives the numbers, counted from 1, so a new title belongs at the end of that
 * list.
 */
export const titles = (): Pictures => family('icon_ch_', 1, TITLES, (words) => ({ words, height: 40 }));
