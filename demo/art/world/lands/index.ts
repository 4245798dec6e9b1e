// Things that stand on the map, by the land to which they belong.
import { cave } from './cave';
import { desert } from './desert';
import { snowfield } from './snowfield';
import { temple } from './temple';
import { village } from './village';

export const lands = { village, desert, snowfield, cave, temple };
