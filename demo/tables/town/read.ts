import type { CostEntry } from '../../../src/config/struct/cells';
import { readJourney, thing } from '../journey';

// What happens in town has files of its own, in the same form.

export const readTown = (name: string) => readJourney(`../town/${name}`);

/** "coin:500 bread:2" */
export const things = (text: string): CostEntry[] =>
  text
    .split(' ')
    .filter(Boolean)
    .map((pair) => {
      const [name = '', count] = pair.split(':');
      return thing(name, Number(count));
    });
