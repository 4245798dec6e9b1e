import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { isResident } from '../../residents/cast';
import { RIFT } from '../../tables/core/functions';
import { whenOpen } from '../../tables/core/openings';
import { type Actor, shownName } from '../accounts/Accounts';
import { attempt } from '../attempt';
import { serverSeconds } from '../clock';
import { propertyOf } from '../hero/body';
import { meets } from '../hero/meets';
import { MOST, type Party, partiesOf, partyOf } from '../hero/parties';
import { playerOf, tell } from '../hero/presence';
import { isRiftHelper } from '../hero/rift';
import { tip } from '../hero/tip';
import { FLOORS, type Floor } from './Rift';
import { introduce, RIFT_RULES, RiftRun } from './riftRun';
import type { World } from './World';

// Before the rift: heroes look for others, and all of them say whether they are ready. Nobody writes it down.

const { TDMA_Default: WAITS, TDMA_Agree: ACCEPTS, TDMA_Refuse: REFUSES } = gameProto.enum_def.TeamDungeonMatchAgree;
type Answer = gameProto.enum_def.TeamDungeonMatchAgree;
const OPENS = whenOpen(RIFT);
/** Answers that were sent in the last second still count. */
const GRACE_MS = 1000;

/** A party looks for others, or somebody alone. */
export interface Search {
  readonly world: World;
  readonly party: Party | null;
  readonly actor: Actor;
  readonly floor: Floor;
  /** In the server's seconds. */
  readonly since: number;
}
const searches = new Set<Search>();

/** The question whether all are ready. */
export interface Check {
  readonly id: number;
  readonly world: World;
  readonly floor: Floor;
  group: readonly Actor[];
  readonly answers: Map<Actor, Answer>;
  /** They had been looking for others. If somebody isn't ready, those who are go on with it. */
  readonly searches: readonly Search[];
  readonly timer: NodeJS.Timeout;
}
const checks = new Map<number, Check>();
let lastCheck = 0;

/** Whoever has lost his connection stays behind. */
const present = (actor: Actor): boolean => isResident(actor) || !!playerOf(actor);
const groupWith = (actor: Actor, party: Party | null): readonly Actor[] =>
  party ? party.members.map((member) => member.actor).filter(present) : [actor];
export const groupOf = ({ actor, party }: Search): readonly Actor[] => groupWith(actor, party);
export const floorNumbered = (id: number): Floor | null => FLOORS.find((floor) => floor.id === id) ?? null;

function tellAll<T>(group: readonly Actor[], type: new (fields?: Fields<T>) => T, fields: Fields<NoInfer<T>>): void {
  for (const actor of group) tell(actor, type, fields);
}

/** Why they can't go, or nothing. */
function obstacle(asker: Actor, group: readonly Actor[], floor: Floor): string {
  if (!meets(asker, OPENS) || floor.id > propertyOf(asker, Prop.TeamDungeonLevel) + 1) return '通关上一层解锁';
  if (isRiftHelper(asker) && group.length < 2) return '单人助战无法进入副本';
  for (const actor of group) {
    const player = playerOf(actor);
    if (!player) continue;
    const name = actor === asker ? '你' : shownName(actor);
    if (!meets(actor, floor.condition)) return `${name}的等级还不够`;
    const isFree = player.hero.scene?.isLand && player.server.world === playerOf(asker)?.server.world;
    if (!isFree || player.hero.isDead || checkOf(actor)) return `${name}现在走不开`;
  }
  return '';
}
function refuses(asker: Actor, group: readonly Actor[], floor: Floor): boolean {
  const reason = obstacle(asker, group, floor);
  const player = playerOf(asker);
  if (reason && player) tip(player, reason);
  return !!reason;
}

// Looking for others

const isSearching = ({ actor, party }: Search): boolean =>
  party
    ? partiesOf(actor.account.accounts).has(party) && party.members.some((member) => playerOf(member.actor))
    : !partyOf(actor) && !!playerOf(actor);
function forget(search: Search): void {
  searches.delete(search);
  if (search.party) search.party.search = null;
}
/** Those that wait on a server. Whose party is gone, or who has found one, has stopped. */
export function searchesIn(world: World): readonly Search[] {
  for (const search of searches) if (!isSearching(search)) forget(search);
  return [...searches].filter((search) => search.world === world);
}
export const searchOf = (actor: Actor): Search | null =>
  [...searches].find((search) => isSearching(search) && groupOf(search).includes(actor)) ?? null;

function tellSearch(search: Search, isOn: boolean): void {
  const { party, floor, since } = search;
  if (party) party.search = isOn ? { floor: floor.id, since } : null;
  const state = isOn ? { is_match: 1, start_time: since, lv: floor.id } : {};
  tellAll(groupOf(search), gameProto.s_team_dungeon_match_13, { teamId: party?.id ?? 0, ...state });
}

/** He and his party look for others who want to go to the same floor. */
export function match(actor: Actor, floor: Floor): void {
  const world = playerOf(actor)?.server.world;
  const known = searchOf(actor);
  if (known) return tellSearch(known, true);
  const party = partyOf(actor);
  if (!world || refuses(actor, groupWith(actor, party), floor)) return;
  const search = { world, party, actor, floor, since: serverSeconds() };
  searches.add(search);
  tellSearch(search, true);
  const group = gather(search);
  if (group.length === MOST) ask(world, floor, group);
}

/** They, and whoever else waits for this floor, as many as may go. */
export function gather(first: Search): readonly Actor[] {
  const group = [...groupOf(first)];
  for (const one of searchesIn(first.world)) {
    const more = groupOf(one);
    if (one !== first && one.floor === first.floor && group.length + more.length <= MOST) group.push(...more);
  }
  return group;
}

export function stopSearch(actor: Actor): void {
  const search = searchOf(actor);
  if (search) {
    searches.delete(search);
    tellSearch(search, false);
  } else tell(actor, gameProto.s_team_dungeon_match_13, { teamId: partyOf(actor)?.id ?? 0 });
}

// The ready check

export const checkOf = (actor: Actor): Check | null =>
  [...checks.values()].find(({ group }) => group.includes(actor)) ?? null;
export const checksIn = (world: World): readonly Check[] => [...checks.values()].filter((one) => one.world === world);

/** Asks whether all are ready. Whoever wanted it is. */
export function ask(world: World, floor: Floor, group: readonly Actor[], asker: Actor | null = null): void {
  const going = [...new Set(group.flatMap((actor) => searchOf(actor) ?? []))];
  for (const search of going) stopSearch(search.actor);
  const id = ++lastCheck;
  const answers = new Map<Actor, Answer>(group.map((actor) => [actor, actor === asker ? ACCEPTS : WAITS]));
  const end = (): void => attempt('A ready check', () => expire(id));
  const timer = setTimeout(end, RIFT_RULES.replay_time * 1000 + GRACE_MS).unref();
  checks.set(id, { id, world, floor, group, answers, searches: going, timer });
  const list = group.map((actor) => introduce(actor, answers.get(actor)));
  const time = serverSeconds() + RIFT_RULES.replay_time;
  tellAll(group, gameProto.s_team_dungeon_match_success_14, { lv: floor.id, id, list, time });
}

export function agree(who: Actor, id: number, isYes: boolean): void {
  const check = checks.get(id);
  if (!check?.group.includes(who) || check.answers.get(who) !== WAITS) return;
  const answer = isYes ? ACCEPTS : REFUSES;
  check.answers.set(who, answer);
  tellAll(check.group, gameProto.s_team_dungeon_replay_15, { aid: who.id, agree: answer });
  if (isYes) return goIfReady(check);
  close(check);
  goOnSearching(check, [who]);
}
function goOnSearching({ searches: going, world, floor }: Check, unready: readonly Actor[]): void {
  let first: Search | null = null;
  for (const search of going) {
    const isWilling = groupOf(search).every((actor) => !unready.includes(actor) && !searchOf(actor));
    if (!isWilling || !isSearching(search) || playerOf(search.actor)?.server.world !== world) continue;
    const again = { ...search };
    searches.add(again);
    tellSearch(again, true);
    first ??= again;
  }
  const group = first ? gather(first) : [];
  if (group.length === MOST) ask(world, floor, group);
}
function close({ id, timer }: Check): void {
  clearTimeout(timer);
  checks.delete(id);
}
/** Who says nothing isn't ready. */
function expire(id: number): void {
  const check = checks.get(id);
  if (!check) return;
  close(check);
  const silent = check.group.filter((actor) => check.answers.get(actor) === WAITS);
  for (const { id: aid } of silent) tellAll(check.group, gameProto.s_team_dungeon_replay_15, { aid, agree: REFUSES });
  goOnSearching(check, silent);
}

function goIfReady(check: Check): void {
  const { world, floor, group, answers } = check;
  if (group.some((actor) => answers.get(actor) !== ACCEPTS)) return;
  close(check);
  go(world, floor, group);
}
/** Whoever has gone elsewhere meanwhile isn't torn away from there, and whoever lies stays: for them the check fails. */
function go(world: World, floor: Floor, group: readonly Actor[]): void {
  const canGo = (actor: Actor): boolean => {
    const player = playerOf(actor);
    return isResident(actor) || (player?.server.world === world && !!player.hero.scene?.isLand && !player.hero.isDead);
  };
  const ready = group.filter(canGo);
  for (const actor of group)
    if (!ready.includes(actor)) tell(actor, gameProto.s_team_dungeon_replay_15, { aid: actor.id, agree: REFUSES });
  if (!ready.every(isResident)) new RiftRun(world, floor, ready).begin();
}

/** He doesn't want to wait for others. Other players of his party are asked first. */
export function enterNow(actor: Actor, floor: Floor): void {
  const world = playerOf(actor)?.server.world;
  const group = groupWith(actor, partyOf(actor));
  if (!world || refuses(actor, group, floor)) return;
  if (searchOf(actor)) stopSearch(actor);
  if (group.some((one) => one !== actor && !isResident(one))) ask(world, floor, group, actor);
  else go(world, floor, group);
}

/** His page is closed. The others go on without him. */
export function dropOut(actor: Actor): void {
  const check = checkOf(actor);
  if (!check) return;
  check.group = check.group.filter((one) => one !== actor);
  if (check.group.every(isResident)) close(check);
  else goIfReady(check);
}
