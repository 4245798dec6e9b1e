import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { isResident, rule } from '../../residents/cast';
import type { Actor } from '../accounts/Accounts';
import { propertyOf } from '../hero/body';
import { isFree, MOST, partyOf } from '../hero/parties';
import { agree, ask, type Check, checkOf, checksIn, gather, type Search, searchesIn } from '../world/rifts';
import type { Town } from './Town';

const SECOND = 1000;
const FIRST_LEVEL = 50;
/** Seconds until a resident says whether he is ready. */
const [SOONEST, LATEST] = [1, 5];
/** One check in so many fails because of them. */
const FAILS = 14;

const dueAt = new WeakMap<Search, number>();
const heard = new WeakSet<Check>();
/** Whom they have let down last time. */
const disappointed = new WeakSet<Actor>();

const levelOf = (actor: Actor): number => propertyOf(actor, Prop.CREATURE_LEVEL);
const within = ({ luck }: Town, least: number, most: number): number => (least + luck() * (most - least)) * SECOND;

/** Once a second: whoever looks for others before the rift finds strangers of both towns there. */
export function waitAtRift(town: Town, now: number): void {
  const { server } = town;
  for (const { world } of [server, ...(server.crossServer ? [server.crossServer] : [])]) {
    for (const search of searchesIn(world)) {
      if (!dueAt.has(search)) dueAt.set(search, now + within(town, ...rule('match')));
      if (now < dueAt.get(search)! || checkOf(search.actor)) continue;
      const group = gather(search);
      ask(world, search.floor, [...group, ...strangersFor(town, search.actor, MOST - group.length)]);
    }
    for (const check of checksIn(world)) answer(town, check, now);
  }
}

/** Those who are there first; if they are too few, somebody gets up for it. */
function strangersFor({ there, residents }: Town, player: Actor, count: number): readonly Actor[] {
  const isThere = new Set(there.map(({ actor }) => actor));
  const far = (actor: Actor): number =>
    Math.abs(levelOf(actor) - levelOf(player)) + (isThere.has(actor) ? 0 : 10 * FIRST_LEVEL);
  return residents
    .map(({ actor }) => actor)
    .filter((actor) => levelOf(actor) >= FIRST_LEVEL && isFree(actor) && !checkOf(actor))
    .sort((a, b) => far(a) - far(b))
    .slice(0, count);
}

/** Friends of a party are always ready. Among strangers somebody isn't now and then, but never twice in a row. */
function answer(town: Town, check: Check, now: number): void {
  if (heard.has(check)) return;
  heard.add(check);
  const players = check.group.filter((actor) => !isResident(actor));
  const residents = check.group.filter(isResident);
  const strangers = residents.filter(
    (one) => !players.some((player) => partyOf(player) && partyOf(player) === partyOf(one)),
  );
  const canFail = strangers.length > 0 && !players.some((player) => disappointed.has(player));
  const missing = canFail && town.luck() * FAILS < 1 ? strangers[0] : null;
  for (const player of players) disappointed[missing ? 'add' : 'delete'](player);
  for (const one of residents)
    town.soon(now + within(town, SOONEST, LATEST), () => agree(one, check.id, one !== missing));
}
