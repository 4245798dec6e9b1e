import { PLANS } from '../../maps/lands';
import type { Ground } from './Ground';
import { distance, type Place } from './Line';
import { kindNamed, Monster } from './Monster';
import { Spot } from './Spot';

/** Of the normal ones, so many live together. Strong ones live alone. */
const PACK = 3;
const NORMAL = 1;
/** Pixels between the homes of a pack's members. */
const APART = 220;
/** Nobody steps on what stands still. */
const ROOM = 130;

/**
 * Who lives on a map: its plan says where. The members of a pack spread over the free ground around its home, in the same
 * way each time: the tables tell the player where he finds them.
 */
export function populate(ground: Ground, map: number): Monster[] {
  return PLANS.get(map)!
    .all('pack', 'boss')
    .flatMap(({ name, x, y }) => {
      const kind = kindNamed(name);
      const middle = ground.middle(x, y);
      const homes: Place[] = [];
      const isFree = (place: Place): boolean =>
        !ground.isSafe(place) && homes.every((home) => distance(home, place) >= APART);
      const amount = kind.monsterType === NORMAL ? PACK : 1;
      while (homes.length < amount) homes.push(ground.beside(middle, isFree, x + y));
      return homes.map((home) => new Monster(kind, home));
    });
}

/** What can be gathered there. */
export const growth = (ground: Ground, map: number): Spot[] =>
  PLANS.get(map)!
    .all('spot')
    .map(({ name, x, y }) => new Spot(kindNamed(name), ground.middle(x, y)));

/** Where nobody can arrive, since people, gates and doors stand there. */
export function isTaken(ground: Ground, map: number, place: Place): boolean {
  return PLANS.get(map)!
    .all('person', 'door')
    .some(({ x, y }) => distance(ground.middle(x, y), place) < ROOM);
}
