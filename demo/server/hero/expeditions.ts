import { companions } from '../../tables/growth/companions';
import { rowsOf, rulesIn } from '../../tables/table';
import { type Accounts, type Actor, keep, save } from '../accounts/Accounts';
import { beforeEnd } from '../accounts/heirlooms';
import { register } from '../accounts/registers';
import { serverSeconds, today } from '../clock';

// Pets on their way, and those who rob them. Owner and robber may both be away when something comes to its end, so it is
// settled as soon as either of them, or anybody else, looks at it: once, for both.

export const RULES = rulesIn(companions, 'CFG_PetAdventrueBase');
export const ROUTES = new Map(rowsOf(companions, 'CFG_PetAdventrueMap').map((row) => [row.id, row]));
export const QUEUES = new Map(rowsOf(companions, 'CFG_PetAdventrueQueue').map((row) => [row.id, row]));

/** Times are the server's seconds. */
export interface Trip {
  readonly grid: number;
  readonly type: number;
  readonly end: number;
  readonly pets: readonly { readonly pid: number; readonly id: number }[];
  /** Who robs it, or has tried to. 0 for nobody. */
  readonly robber: number;
  /** 0 as soon as it is decided. */
  readonly robEnd: number;
  readonly isRobbed: boolean;
}
/** What somebody takes from another one's trip. */
export interface Raid {
  readonly owner: number;
  readonly grid: number;
  readonly type: number;
  readonly end: number;
  /** The spoils wait. */
  readonly isWon: boolean;
}
interface Ending {
  readonly type: number;
  readonly lost: boolean;
  /** Robber of the trip, or owner of what was robbed. */
  readonly other: number;
}

const MOST_ENDINGS = 50;
const NAME = 'expeditions';
const stateOf = keep(NAME, () => ({
  trips: new Map<number, Trip>(),
  raids: new Map<string, Raid>(),
  day: 0,
  raidsToday: 0,
  tripLog: [] as readonly Ending[],
  raidLog: [] as readonly Ending[],
  foes: [] as readonly number[],
}));
export const expeditionsOf = stateOf;

export const canBeRobbed = ({ robber, end }: Trip): boolean => !robber && end - serverSeconds() >= RULES.rob_time;
export const openTripsOf = (actor: Actor): readonly Trip[] => [...stateOf(actor).trips.values()].filter(canBeRobbed);
/** Whose pets can be robbed on their way. Those of whom that isn't true any more go as soon as somebody looks at them. */
const travellers = register(
  (accounts) => new Set(accounts.actors.filter((one) => one.memory.has(NAME) && openTripsOf(one).length)),
);
beforeEnd((actor) => travellers(actor.account.accounts).delete(actor));

/** Some of them: all, unless there are very many. Then everybody has his turn. */
export function someTravellers(accounts: Accounts, most: number): readonly Actor[] {
  const all = travellers(accounts);
  const found: Actor[] = [];
  let unseen = all.size;
  for (const one of all) {
    if (found.length === most || !unseen--) break;
    all.delete(one);
    if (!openTripsOf(one).length) continue;
    found.push(one);
    all.add(one); // behind the others
  }
  return found;
}

export function setOut(owner: Actor, trip: Trip): void {
  stateOf(owner).trips.set(trip.grid, trip);
  travellers(owner.account.accounts).add(owner);
}

export const raidKey = (owner: number, grid: number): string => `${owner}_${grid}`;
export const isTravelling = (actor: Actor, pet: number): boolean =>
  [...stateOf(actor).trips.values()].some(
    ({ end, pets }) => end > serverSeconds() && pets.some((one) => one.pid === pet),
  );

export function raidsToday(actor: Actor): number {
  const state = stateOf(actor);
  if (state.day !== today()) Object.assign(state, { day: today(), raidsToday: 0 });
  return state.raidsToday;
}

export const log = (list: readonly Ending[], ending: Ending): readonly Ending[] =>
  [...list, ending].slice(-MOST_ENDINGS);

export interface Outcome {
  readonly owner: Actor;
  readonly trip: Trip;
  readonly robber: Actor | null;
  readonly isWon: boolean;
}

/** The robbery has come to its end, one way or the other. What was decided for the owner is decided for the robber too. */
export function decide(owner: Actor, trip: Trip, isWon: boolean): Outcome {
  const robber = owner.account.accounts.actorOf(trip.robber);
  const settled = { ...trip, robEnd: 0, isRobbed: isWon };
  stateOf(owner).trips.set(trip.grid, settled);
  if (robber) {
    const state = stateOf(robber);
    const key = raidKey(owner.id, trip.grid);
    const raid = state.raids.get(key);
    if (raid && isWon) state.raids.set(key, { ...raid, isWon });
    else state.raids.delete(key);
    if (!isWon) state.raidLog = log(state.raidLog, { type: trip.type, lost: false, other: owner.id });
  }
  save(owner, ...(robber ? [robber] : []));
  return { owner, trip: settled, robber, isWon };
}

/** A trip that ends first, because its owner has hurried it, gets away. */
export function settleTrip(owner: Actor, trip: Trip): Outcome | null {
  const now = serverSeconds();
  return trip.robEnd && Math.min(trip.robEnd, trip.end) <= now ? decide(owner, trip, trip.robEnd <= trip.end) : null;
}
