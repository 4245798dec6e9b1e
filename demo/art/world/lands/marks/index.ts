// Tall and large things, each a file of its own: only maps on which they stand load them. By the folder of their land; the
// forest shares that of the village.
import { cave } from './cave';
import { desert } from './desert';
import { forest } from './forest';
import { busy } from './moving';
import { snowfield } from './snowfield';
import { temple } from './temple';
import { town } from './town';

export const marks = {
  village: { ...town, ...forest, ...busy.village },
  desert: { ...desert, ...busy.desert },
  snowfield: { ...snowfield, ...busy.snowfield },
  cave: { ...cave, ...busy.cave },
  temple: { ...temple, ...busy.temple },
};
