/*
 * Describes the icons of game functions, of chat channels and of the invading planet as plain data
 * from picture name to drawing; nothing is painted here. Two tables give each sign its materials,
 * and `named` puts a prefix before their keys and passes each painting through a function that
 * settles its size. Function signs fill the whole square, while those of channels are laid on a
 * bubble. The planets have no table: their number is the place of a material in a list.
 */
import type { Drawing } from './drawing';
import type { Painting } from './paintIcon';
import type { Pictures } from './pieces';

/**
 * Shared by the function signs, the bubble and the planets, so they stay equally large. The 34 and
 * -4 in `channel` are fixed numbers and don't follow a change here.
 */
const SIZE = 60;

/** Signs of functions that stand on no frame of the kit: those of `signs.ts` lie in the common atlas too. */
const FUNCTIONS = {
  armour_bag: { icon: 'breastplate', front: 'steel', inlay: 'leather' },
  skill_codex: { icon: 'book-pile', front: 'violet', inlay: 'gold' },
  comprehend: { icon: 'enlightenment', front: 'gold', inlay: 'violet' },
  strengthen: { icon: 'armor-upgrade', front: 'steel', inlay: 'ember' },
  refine: { icon: 'furnace', front: 'iron', inlay: 'ember' },
  weapon_draw: { icon: 'sword-smithing', front: 'steel', inlay: 'ember' },
  weapon_star: { icon: 'shining-sword', front: 'gold', inlay: 'ember' },
  relic_bag: { icon: 'jeweled-chalice', front: 'brass', inlay: 'azure' },
  relic_up: { icon: 'ascending-block', front: 'azure', inlay: 'frost' },
  bless_swap: { icon: 'card-exchange', front: 'rose', inlay: 'gold' },
  god_gear: { icon: 'elf-helmet', front: 'frost', inlay: 'azure' },
  wish: { icon: 'dream-catcher', front: 'violet', inlay: 'gold' },
  collection_up: { icon: 'trophies-shelf', front: 'gold', inlay: 'wood' },
  soul_card: { icon: 'poker-hand', front: 'violet', inlay: 'frost' },
  pet_trip: { icon: 'camping-tent', front: 'ember', inlay: 'leaf' },
  trade: { icon: 'trade', front: 'gold' },
  side_dungeon: { icon: 'cave-entrance', front: 'wood', inlay: 'night' },

  // Bosses.
  bounty: { icon: 'wanted-reward', front: 'paper', inlay: 'ruby' },
  soul_boss: { icon: 'haunting', front: 'frost', inlay: 'violet' },
  first_kill: { icon: 'diamond-trophy', front: 'gold', inlay: 'ruby' },
  launch_boss: { icon: 'spiked-dragon-head', front: 'ember', inlay: 'gold' },
  invasion: { icon: 'ringed-planet', front: 'ember', inlay: 'ruby' },
  invasion_preview: { icon: 'telescope', front: 'brass', inlay: 'azure' },

  // Feasts and offers.
  trial: { icon: 'gamepad', front: 'azure', inlay: 'ruby' },
  seven_days: { icon: 'aztec-calendar-sun', front: 'gold', inlay: 'ember' },
  daily_recharge: { icon: 'piggy-bank', front: 'rose', inlay: 'gold' },
  privileges: { icon: 'imperial-crown', front: 'gold', inlay: 'violet' },
  flash_sale: { icon: 'stopwatch', front: 'ruby', inlay: 'paper' },
  launch_sale: { icon: 'shopping-bag', front: 'ember', inlay: 'gold' },
  abyss_fund: { icon: 'swap-bag', front: 'violet', inlay: 'gold' },
  physics: { icon: 'carousel', front: 'rose', inlay: 'gold' },
  soul_feast: { icon: 'celebration-fire', front: 'azure', inlay: 'violet' },
  survey: { icon: 'notebook', front: 'paper', inlay: 'azure' },

  // Gear of the elements.
  gear_1: { icon: 'crystal-cluster', front: 'steel', inlay: 'brass' },
  gear_2: { icon: 'crystal-cluster', front: 'frost', inlay: 'azure' },
  gear_3: { icon: 'crystal-cluster', front: 'ember', inlay: 'ruby' },
  gear_4: { icon: 'crystal-cluster', front: 'gold', inlay: 'paper' },
  gear_5: { icon: 'crystal-cluster', front: 'violet', inlay: 'night' },
} as const satisfies Readonly<Record<string, Painting>>;

/** Who listens in each channel of the chat. */
const CHANNELS = {
  private: { icon: 'character', front: 'rose' },
  guild: { icon: 'castle', front: 'azure', inlay: 'night' },
  team: { icon: 'shaking-hands', front: 'bone' },
  system: { icon: 'gears', front: 'steel' },
  world: { icon: 'globe', front: 'jade', inlay: 'azure' },
  friend: { icon: 'three-friends', front: 'gold' },
  cross: { icon: 'star-gate', front: 'violet', inlay: 'frost' },
} as const satisfies Readonly<Record<string, Painting>>;

/**
 * The bubble comes first in the layers and the listeners second, so that they stand on it. `size`
 * and `y` follow the spread and therefore win over values that a painting might bring itself.
 */
const channel = (listeners: Painting): Drawing => ({
  layers: [
    { icon: 'chat-bubble', front: 'paper', inlay: 'paper', size: SIZE },
    { ...listeners, size: 34, y: -4 },
  ],
  size: [SIZE, SIZE],
});

/**
 * The keys of a table become part of the picture names: "icon_" and `wish` give `icon_wish`, so
 * renaming a key renames its picture. An empty table gives an empty object.
 */
const named = <Sign>(prefix: string, signs: Readonly<Record<string, Sign>>, drawing: (sign: Sign) => Drawing) =>
  Object.fromEntries(Object.entries(signs).map(([name, sign]) => [prefix + name, drawing(sign)]));

/**
 * `trade` becomes `icon_trade` at size 60, `guild` becomes `icon_chat_guild` on its bubble.
 * Channels are spread last, so a function called `chat_guild` would lose its picture to the
 * channel.
 */
export const moreFunctions = (): Pictures => ({
  ...named<Painting>('icon_', FUNCTIONS, (sign) => ({ ...sign, size: SIZE })),
  ...named<Painting>('icon_chat_', CHANNELS, channel),
});

/** The planet that invades at present, by the damage type of its element. */
export const invasions = (): Pictures =>
  Object.fromEntries(
    (['steel', 'ember', 'frost', 'gold', 'violet'] as const).map((front, i) => [
      `icon_theme_${i + 1}`,
      { icon: 'ringed-planet', front, size: SIZE },
    ]),
  );
