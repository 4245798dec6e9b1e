// Things that stand on the map, by the land to which they belong.
import { cave } from './cave';
import { desert } from './desert';
import { snowfield } from './snowfield';
import { temple } from './temple';
import { village } from './village';

export const lands = { village, desert, snowfield, cave, temple };

/**
 * Ways into other places and what is gathered, but never stands about otherwise: maps show them as models of their own. The
 * house isn't among them, since it also stands on the pictures of login and loading.
 */
const MODELS = [
  ...['gate', 'chest', 'chest_open', 'copper'],
  ...['tomb', 'sungate', 'driftwood', 'amber'],
  ...['icecave', 'tuskgate', 'logs', 'silver'],
  ...['minedoor', 'shardgate', 'rootwood'],
  ...['sealed', 'moongate', 'jade'],
];
export const isModel = (name: string): boolean => MODELS.includes(name);
