import { Plan } from './Plan';

/** Maps by their numbers: first the six lands, then the grounds of battles, which have the numbers of their scenes. */
const NAMES: Readonly<Record<number, string>> = {
  1: 'village',
  2: 'forest',
  3: 'desert',
  4: 'snowfield',
  5: 'cave',
  6: 'temple',
  11: 'abyss',
  12: 'realm',
  13: 'guild-glade',
  14: 'arena',
  15: 'frozen-ring',
  16: 'pet-ring',
  17: 'camp',
  18: 'front',
  19: 'lair',
  21: 'treasure-tomb',
  22: 'harvest-hollow',
  23: 'rift',
  25: 'asteroid',
};

export const PLANS: ReadonlyMap<number, Plan> = new Map(
  Object.entries(NAMES).map(([number, name]) => [Number(number), Plan.read(name)]),
);

/** The fog of a land has this number and that of the land. */
export const FOG = 100;
