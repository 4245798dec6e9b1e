import { FIRST_CARD } from '../items/privilegeCards';
import { table, upTo } from '../table';
import { boundDiamonds, item } from '../words';
import { readTown } from './read';

// What somebody may do more than others, for ever, and the cards that wake it.

const PRIVILEGES = readTown('privileges');
/** This card brings a follower, the others a title. */
const FOLLOWS = 6;

export const privileges = [
  table(
    'CFG_PrivilegeConfig',
    PRIVILEGES.map(({ id, kind, value, text }) => ({
      id: Number(id),
      type: Number(kind),
      ...(value && { params: Number(value) }),
      desc2: text!,
    })),
  ),
  table(
    'CFG_Sponsor',
    upTo(8).map((id) => {
      const desc = PRIVILEGES.filter(({ card }) => Number(card) === id)
        .map(({ text }) => text)
        .join('\n');
      return {
        id,
        conds: [],
        consume: [item(FIRST_CARD + id - 1)],
        award: [boundDiamonds(100 * id)],
        desc,
        dressId: 40 + id,
        desc2: desc,
        // A follower stands in the middle of its plate, a title at its foot.
        offset2: id === FOLLOWS ? [0, -12, 0.8] : [0, -18, 0.9],
      };
    }),
  ),
];
