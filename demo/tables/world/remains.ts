// biome-ignore-all format: one land a line

import type { MONSTERS } from '../../art/world/cast/numbers';
import type { ThingName } from '../items/things';

/** What is found where a monster was: small money at the merchant. */
export const REMAINS: Readonly<Record<keyof typeof MONSTERS, ThingName>> = {
  slime: 'slime', mushroom: 'mushroom', beetle: 'shell', goblin: 'fang', boar: 'leather', wasp: 'shell', snapper: 'bellflower', stump: 'birch', wolf: 'fang', toad: 'slime', treant: 'birch',
  cobra: 'fang', scorpion: 'shell', cactus: 'aloe', mummy: 'cloth', whirl: 'amber', sandworm: 'fang',
  snowman: 'cloth', penguin: 'feather', frost: 'frostlily', yeti: 'leather', bear: 'leather', mammoth: 'fang',
  bat: 'fang', mole: 'gold', spider: 'shell', crab: 'shell', worm: 'lampfern', ember: 'crystal', dragon: 'dragonScale',
  skeleton: 'bone', ghost: 'cloth', book: 'cloth', mimic: 'bamboo', golem: 'jade', boneking: 'bone',
};
