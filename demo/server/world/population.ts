import { PLANS } from '../../maps/lands';
import { monsterId } from '../../tables/world/monsters';
import type { Ground } from './Ground';
import { distance, type Place } from './Line';
import { KINDS, type Kind, Monster } from './Monster';

/** Of the normal ones, so many live together. Strong ones live alone. */
const PACK = 3;
const NORMAL = 1;
/** Pixels between the homes of a pack's members. */
const APART = 220;
/** Nobody steps on what stands still. */
const ROOM = 130;

const GATHER_MS = 3000;

const kindOf = (figure: string): Kind => KINDS.get(monsterId(figure as Parameters<typeof monsterId>[0]))!;

/** Who lives on a map: its plan says where. The members of a pack spread over the free ground around its home. */
export function populate(ground: Ground, map: number): Monster[] {
  return PLANS.get(map)!
    .all('pack', 'boss')
    .flatMap(({ name, x, y }) => {
      const kind = kindOf(name);
      const middle = ground.middle(x, y);
      const homes: Place[] = [];
      const isFree = (place: Place): boolean =>
        !ground.isSafe(place) && homes.every((home) => distance(home, place) >= APART);
      const amount = kind.monsterType === NORMAL ? PACK : 1;
      while (homes.length < amount) homes.push(ground.beside(middle, isFree));
      return homes.map((home) => new Monster(kind, home));
    });
}

/** What can be gathered: its row in the table of monsters, where it grows, and how long it takes. */
export interface GatherSpot {
  readonly kind: Kind;
  readonly place: Place;
  /** Milliseconds. */
  readonly time: number;
}
export const gatherSpots = (ground: Ground, map: number): readonly GatherSpot[] =>
  PLANS.get(map)!
    .all('spot')
    .map(({ name, x, y }) => ({ kind: kindOf(name), place: ground.middle(x, y), time: GATHER_MS }));

/** Where nobody can arrive, since people, gates and doors stand there. */
export function isTaken(ground: Ground, map: number, place: Place): boolean {
  return PLANS.get(map)!
    .all('person', 'door')
    .some(({ x, y }) => distance(ground.middle(x, y), place) < ROOM);
}
