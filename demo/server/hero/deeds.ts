import { gameProto } from '#proto';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { type Actor, keep } from '../accounts/Accounts';
import { gain } from './goods';
import { tell } from './presence';

// What a hero has done since his first day, counted for everything that the game asks or rewards, whether he knows of it
// yet or not. A part of the game tells it with `count` or `reach`; nobody else has to know who waits for it.

type Event = gameProto.enum_def.AchieveEventID;
type Goal = RowOf<'CFG_Achieve'>;
const { ACHIEVE_FLAG_FINISHED, ACHIEVE_FLAG_GET_AWARD } = gameProto.AchieveFlag;
const FINISHED = 2 ** ACHIEVE_FLAG_FINISHED;
const AWARDED = 2 ** ACHIEVE_FLAG_GET_AWARD;

const GOALS = new Map(rowsOf(tables, 'CFG_Achieve').map((goal) => [goal.id, goal]));
export const goalOf = (id: number): Goal | undefined => GOALS.get(id);

interface Deed {
  readonly count: number;
  readonly flag: number;
}
const UNDONE: Deed = { count: 0, flag: 0 };
const deedsOf = keep('deeds', () => ({ deeds: new Map<number, Deed>() }));
const deedOf = (actor: Actor, id: number): Deed => deedsOf(actor).deeds.get(id) ?? UNDONE;

export const isFinished = (actor: Actor, id: number): boolean => deedOf(actor, id).flag > 0;
export const isAwarded = (actor: Actor, id: number): boolean => deedOf(actor, id).flag >= AWARDED;

/** Tells a hero how far he is with some goals, or with all that he has begun. */
export function tellDeeds(actor: Actor, ids: Iterable<number> = deedsOf(actor).deeds.keys()): void {
  const list = [...ids].map((id) => ({ id, ...deedOf(actor, id) }));
  tell(actor, gameProto.s_achieve_list_push_1, { list });
}

function advance(actor: Actor, event: Event, about: number | null, next: (count: number) => number): void {
  const changed: number[] = [];
  for (const { id, type, params, count } of GOALS.values()) {
    const before = deedOf(actor, id);
    if (type !== event || before.flag || (params.length && !params.includes(about ?? 0))) continue;
    const now = Math.min(count, next(before.count));
    if (now === before.count) continue;
    deedsOf(actor).deeds.set(id, { count: now, flag: now === count ? FINISHED : 0 });
    changed.push(id);
  }
  if (changed.length) tellDeeds(actor, changed);
}

/** They hear of all that heroes do, also of what no goal asks for. */
export const watchers: ((actor: Actor, event: Event, about: number | null, times: number) => void)[] = [];

/** He has done it so many times more. `about` is what he did it with: the kind of monster, the scene, the dungeon. */
export function count(actor: Actor, event: Event, about: number | null = null, times = 1): void {
  advance(actor, event, about, (before) => before + times);
  for (const watch of watchers) watch(actor, event, about, times);
}

/** He has come so far with something that is measured, not counted. */
export const reach = (actor: Actor, event: Event, value: number): void =>
  advance(actor, event, null, (before) => Math.max(before, value));

/** What he has done for it so far doesn't count. */
export function restart(actor: Actor, { id }: Goal): void {
  if (isAwarded(actor, id) || !deedsOf(actor).deeds.delete(id)) return;
  tellDeeds(actor, [id]);
}

export function finish(actor: Actor, { id, count }: Goal): void {
  if (isFinished(actor, id)) return;
  deedsOf(actor).deeds.set(id, { count, flag: FINISHED });
  tellDeeds(actor, [id]);
}

/** Nothing is left to do or to get for these goals. Gives those for which something was. */
export function close(actor: Actor, goals: readonly Goal[]): readonly Goal[] {
  const open = goals.filter(({ id }) => !isAwarded(actor, id));
  for (const { id, count } of open) deedsOf(actor).deeds.set(id, { count, flag: FINISHED + AWARDED });
  tellDeeds(
    actor,
    open.map(({ id }) => id),
  );
  return open;
}

/** Pays for goals, each only once. */
export function award(actor: Actor, goals: readonly Goal[]): void {
  for (const goal of close(actor, goals)) gain(actor, goal.award);
}
