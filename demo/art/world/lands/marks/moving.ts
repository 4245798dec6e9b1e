// Things that never stand still, as the map shows them until their skeletons are there.
import type { Choices } from '../../brush/look';
import { moving } from '../../magic/moving';
import type { Scenery } from '../brush';

const still = (name: string): string =>
  moving(name)
    .flatMap(({ parts }) => parts.filter(({ hazed }) => hazed))
    .map(({ picture, pictures }) => pictures[picture])
    .join('');
/** Names with half the width that blocks the way. */
const things = (bases: Readonly<Record<string, number>>): Choices<Scenery> =>
  Object.fromEntries(Object.entries(bases).map(([name, base]) => [name, { base, art: still(name) }]));

export const busy = {
  village: things({ windmill: 104, mill: 112, campfire: 30, flag: 14 }),
  desert: things({ sunbowl: 24, carpets: 60 }),
  snowfield: things({ bunting: 60 }),
  cave: things({ torch: 14 }),
  temple: things({ incense: 30, bell: 64 }),
};
