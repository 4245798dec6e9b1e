import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { isResident } from '../../residents/cast';
import { whenOpen } from '../../tables/core/openings';
import { LANDS } from '../../tables/world/scenes';
import { type Accounts, type Actor, shownName } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { isBlocked } from './blocks';
import { propertyOf } from './body';
import { isOnline, looksOf, summaryOf } from './heroes';
import { meets } from './meets';
import type { Player } from './Player';
import { change, playerOf, tell } from './presence';
import { isFriendOf } from './relations';
import { isRiftHelper } from './rift';
import { tipTo } from './tip';

// Heroes who go together. Nobody writes it down: after a restart everybody is alone again.

export const MOST = 4;
/** So long a party waits for somebody whose connection was lost. */
const PATIENCE_SECONDS = 180;
/** Beginners have no button to answer with. */
const OPENS = whenOpen(FuncId.Team);
/** Seconds between two calls for others. */
const CALL_RESTS = 60;
/** Pixels of a cell of the map, as the small maps count them: from the lower left corner, rows from 1. */
const CELL = 100;
/** Who is so near has a share in a victory. */
const NEAR = 1500;

/** Why the client is told of all members. */
enum News {
  Changed = 1,
  /** He has just asked for it: his party's window opens. */
  Joined = 2,
}
/** How applications are answered, unless the leader does it. */
enum Door {
  Open = 1,
  ForFriends = 2,
}

export interface Goal {
  readonly target: number;
  readonly sub_target: number;
  readonly level_min: number;
  readonly level_max: number;
  readonly limit: Door | 0;
}
const ANY_GOAL: Goal = { target: 0, sub_target: -1, level_min: 0, level_max: 0, limit: Door.Open };

interface Member {
  readonly actor: Actor;
  readonly since: number;
  /** When his connection was lost; 0 while he is there. */
  readonly goneAt: number;
}
interface Application {
  readonly actor: Actor;
  readonly time: number;
}
export interface Invitation {
  readonly to: Actor;
  readonly by: Actor;
  /** In the server's seconds. */
  readonly at: number;
}

export interface Party {
  readonly id: number;
  leader: Actor;
  /** Who came first stands first. */
  members: readonly Member[];
  goal: Goal;
  applications: readonly Application[];
  /** Who was asked may come without the leader's word. */
  invitations: readonly Invitation[];
  /** When it may call for others again, in the server's seconds. */
  callsAt: number;
  /** Its call hasn't been heard by anybody yet. */
  isCalling: boolean;
  /** It looks for others before the rift: for which floor, and since when, in the server's seconds. */
  search: { readonly floor: number; readonly since: number } | null;
}

let lastId = 0;
const known = new WeakMap<Accounts, Set<Party>>();
export function partiesOf(accounts: Accounts): Set<Party> {
  const parties = known.get(accounts) ?? new Set();
  known.set(accounts, parties);
  return parties;
}

const isIn = (actor: Actor, { members }: Party): boolean => members.some((member) => member.actor === actor);
export const partyOf = (actor: Actor): Party | null =>
  [...partiesOf(actor.account.accounts)].find((party) => isIn(actor, party)) ?? null;
export const partyWith = (accounts: Accounts, id: number): Party | null =>
  [...partiesOf(accounts)].find((party) => party.id === id) ?? null;

const isSame = (one: Actor, other: Actor, property: Prop): boolean =>
  propertyOf(one, property) > 0 && propertyOf(one, property) === propertyOf(other, property);
/** Of one guild. */
export const areMates = (one: Actor, other: Actor): boolean => one !== other && isSame(one, other, Prop.GuildId);

/** Nobody plays him. */
const playersIn = ({ members }: Party): readonly Actor[] =>
  members.flatMap(({ actor }) => (isResident(actor) ? [] : actor));
/** With whom its residents go: the leader, or else who came first of those who are there. */
export const hostOf = (party: Party): Player | null =>
  [party.leader, ...playersIn(party)].flatMap((actor) => playerOf(actor) ?? [])[0] ?? null;
/**
 * Whether he may come into another party. Whoever waits alone for others leaves his own for it, or two friends who ask each
 * other at once would both wait. Residents among themselves leave whenever a player asks them.
 */
export const isFree = (actor: Actor): boolean => {
  const party = partyOf(actor);
  return !party || party.members.length === 1 || (isResident(actor) && !playersIn(party).length);
};
const canCome = (actor: Actor, party: Party): boolean => !isIn(actor, party) && isFree(actor);
export const fits = ({ goal: { level_min, level_max } }: Party, actor: Actor): boolean => {
  const level = propertyOf(actor, Prop.CREATURE_LEVEL);
  return !(level_min || level_max) || (level >= level_min && level <= (level_max || level));
};
export const hasRoom = ({ members }: Party): boolean => members.length < MOST;

// What its members are told

function tellAll<T>(party: Party, type: new (fields?: Fields<T>) => T, fields?: Fields<NoInfer<T>>): void {
  for (const { actor } of party.members) tell(actor, type, fields);
}

/** Somebody who goes with nobody now is at home. */
function placeOf(party: Party, actor: Actor) {
  const own = playerOf(actor)?.hero;
  const comrades = party.members.flatMap((member) => [...(playerOf(member.actor)?.hero.comrades ?? [])]);
  const body = own ?? comrades.find((one) => one.actor === actor);
  if (!body?.scene) return { sceneId: LANDS.village, x: 0, y: 0 };
  const { x, y } = body.place(Date.now());
  return { sceneId: body.scene.id, x: Math.floor(x / CELL), y: Math.floor(y / CELL) + 1 };
}
function healthOf(actor: Actor): number {
  const [own, most] = [propertyOf(actor, Prop.CREATURE_HP), propertyOf(actor, Prop.CREATURE_MAXHP)];
  return isResident(actor) || !most ? 100 : Math.min(100, Math.ceil((own / most) * 100));
}
const detailsOf = (party: Party, { actor, since, goneAt }: Member): Fields<gameProto.team_actor_data> => ({
  ...{ info: summaryOf(actor), appear: looksOf(actor), enter_time: since, offline_time: goneAt },
  ...{ cap: Number(party.leader === actor), hpRate: healthOf(actor), ...placeOf(party, actor) },
  is_help: Number(isRiftHelper(actor)),
});

/** All that the client has to know of his own party. */
export function introduce(party: Party, actor: Actor, data_type = News.Changed): void {
  const { id, goal, callsAt: call_cd, search } = party;
  const queue = { is_match: Number(!!search), match_start_time: search?.since ?? 0 };
  const list = party.members.map((member) => detailsOf(party, member));
  tell(actor, gameProto.s_team_info_1, { id, ...goal, call_cd, ...queue, list, data_type });
}
/** For whom the party is new. What it is told of itself doesn't name the floor. */
export function tellSearch({ id: teamId, search }: Party, to: Actor): void {
  if (!search) return;
  const { floor: lv, since: start_time } = search;
  tell(to, gameProto.s_team_dungeon_match_13, { teamId, is_match: 1, start_time, lv });
}
export function tellHealth(party: Party, to: Actor): void {
  const list = party.members.map(({ actor }) => ({
    ...{ aid: actor.id, hpRate: healthOf(actor), ...placeOf(party, actor) },
  }));
  tell(to, gameProto.s_team_mem_hp_update_7, { list });
}
export function tellMembers(party: Party, to: Actor): void {
  for (const member of party.members) tell(to, gameProto.s_team_actor_info_2, { info: detailsOf(party, member) });
}
export function tellApplications({ leader, applications }: Party): void {
  const list = applications.map(({ actor, time }) => ({ info: summaryOf(actor), time }));
  tell(leader, gameProto.s_team_apply_list_9);
  if (list.length) tell(leader, gameProto.s_team_apply_list_9, { list });
}

// Coming

function enter(party: Party, actor: Actor, news: News): void {
  const before = partyOf(actor);
  if (before) {
    // Whom he has asked may follow him: of friends who ask each other in a ring, nobody stays behind.
    const known = party.invitations.map(({ to }) => to);
    const others = isResident(actor) ? [] : before.invitations.filter(({ to }) => !known.includes(to));
    party.invitations = [...party.invitations, ...others];
    dissolve(before);
  }
  party.members = [...party.members, { actor, since: serverSeconds(), goneAt: 0 }];
  party.invitations = party.invitations.filter(({ to }) => !isIn(to, party));
  for (const one of partiesOf(actor.account.accounts)) forget(one, [actor]);
  if (!isResident(actor)) change(actor, { [Prop.TeamId]: party.id });
  tellSearch(party, actor);
  for (const member of party.members) introduce(party, member.actor, member.actor === actor ? news : News.Changed);
  // Who comes to residents leads them: they go where he goes.
  if (isResident(party.leader) && !isResident(actor)) lead(party, actor);
}
/** They are no longer waiting for an answer. */
function forget(party: Party, actors: readonly Actor[]): void {
  const left = party.applications.filter(({ actor }) => !actors.includes(actor));
  if (left.length === party.applications.length) return;
  party.applications = left;
  tellApplications(party);
}

/** He begins a party, if he is in none. */
export function found(leader: Actor, goal = ANY_GOAL): Party | null {
  if (partyOf(leader)) return null;
  const party: Party = {
    id: ++lastId,
    leader,
    members: [],
    goal,
    applications: [],
    invitations: [],
    callsAt: 0,
    isCalling: false,
    search: null,
  };
  partiesOf(leader.account.accounts).add(party);
  enter(party, leader, News.Changed);
  return party;
}

/** Whom each hero has asked last into which party, and when. */
const asked = new WeakMap<Actor, WeakMap<Actor, { readonly into: Party; readonly at: number }>>();
/** Somebody of the party asks another one to come along. */
export function invite(party: Party, who: Actor, by: Actor = party.leader): void {
  if (!hasRoom(party)) return tipTo(by, '队伍已满');
  if (!canCome(who, party)) return tipTo(by, `${shownName(who)}已有队伍`);
  if (!isOnline(who)) return tipTo(by, `${shownName(who)}不在线`);
  if (!isResident(who) && !meets(who, OPENS)) return tipTo(by, `${shownName(who)}还不能组队`);
  const at = serverSeconds();
  const others = asked.get(by) ?? new WeakMap();
  const last = others.get(who);
  // He would have to answer for each party, however short it lasts.
  if (last && last.into !== party && at < last.at + CALL_RESTS) return tipTo(by, `${shownName(who)}刚收到过你的邀请`);
  asked.set(by, others.set(who, { into: party, at }));
  tipTo(by, '邀请已发出');
  // Whoever taps again and again is heard once a second.
  if (isBlocked(who, by) || party.invitations.some((one) => one.to === who && one.at === at)) return;
  const invitation = { to: who, by, at };
  party.invitations = [...party.invitations.filter(({ to }) => to !== who), invitation];
  tellInvitation(party, invitation);
}
function tellInvitation({ id, goal }: Party, { to, by }: Invitation): void {
  const { target, sub_target } = goal;
  tell(to, gameProto.s_team_notice_invate_4, { id, aid: by.id, name: shownName(by), target, sub_target });
}
/** Those that wait for his answer. His page may have been loaded anew. */
export function tellInvitations(who: Actor): void {
  for (const party of partiesOf(who.account.accounts))
    for (const invitation of party.invitations) if (invitation.to === who) tellInvitation(party, invitation);
}
/** `aid` has asked him. */
export function answerInvitation(who: Actor, id: number, isYes: boolean, aid = 0): void {
  const { accounts } = who.account;
  const asker = accounts.actorOf(aid);
  const party = partyWith(accounts, id) ?? (asker && partyOf(asker));
  const invitation = party?.invitations.find(({ to }) => to === who);
  // They may have asked each other, and the other one was faster.
  const isWithHim = partyOf(who)?.members.some(({ actor }) => actor.id === aid);
  if (!party || !invitation) return tipTo(who, isWithHim ? '你们已经在同一个队伍里了' : '队伍已解散');
  party.invitations = party.invitations.filter((one) => one !== invitation);
  if (isYes) join(who, party);
  else tipTo(invitation.by, `${shownName(who)}现在走不开`);
}

/** When each hero came into somebody's party last. All of them hear of it: whoever comes and goes does so once a second. */
const cameAt = new WeakMap<Actor, number>();
/** False if it can't be: whoever asked learns why. */
export function join(who: Actor, party: Party, news = News.Joined): boolean {
  const isGone = !partiesOf(who.account.accounts).has(party);
  const now = serverSeconds();
  const refusal = hasRoom(party) ? (cameAt.get(who) === now ? '请稍后再试' : '') : '队伍已满';
  const reason = isGone ? '队伍已解散' : canCome(who, party) ? refusal : '你已有队伍';
  if (reason) tipTo(who, reason);
  else {
    cameAt.set(who, now);
    enter(party, who, news);
  }
  return !reason;
}

/** He comes at once, or waits for the leader's word. False if neither can be. */
export function apply(who: Actor, party: Party): boolean {
  if (!canCome(who, party) || !hasRoom(party) || !fits(party, who)) return false;
  const { limit } = party.goal;
  if (
    limit === Door.Open ||
    (limit === Door.ForFriends && (isFriendOf(party.leader, who) || areMates(who, party.leader)))
  )
    return join(who, party);
  if (party.applications.some(({ actor }) => actor === who)) return true;
  const application = { actor: who, time: serverSeconds() };
  party.applications = [...party.applications, application];
  const list = [{ info: summaryOf(who), time: application.time }];
  tell(party.leader, gameProto.s_team_apply_list_9, { list });
  return true;
}
export function answerApplications(party: Party, ids: readonly number[], isYes: boolean): void {
  const answered = party.applications.filter(({ actor }) => ids.includes(actor.id)).map(({ actor }) => actor);
  party.applications = party.applications.filter(({ actor }) => !answered.includes(actor));
  for (const actor of answered) {
    const name = shownName(party.leader);
    if (!isYes) tipTo(actor, `${name}的队伍拒绝了你的申请`);
    else if (!canCome(actor, party)) tipTo(party.leader, `${shownName(actor)}已有队伍`);
    else if (!hasRoom(party)) for (const one of [party.leader, actor]) tipTo(one, `${name}的队伍已满`);
    else if (join(actor, party, News.Changed)) tipTo(actor, `你加入了${name}的队伍`);
  }
}

// Staying

export function lead(party: Party, to: Actor): void {
  if (party.leader === to || !isIn(to, party)) return;
  const before = party.leader;
  party.leader = to;
  tell(before, gameProto.s_team_apply_list_9);
  tipTo(to, '你现在是队长');
  tellAll(party, gameProto.s_team_captain_change_10, { aid: to.id });
  tellApplications(party);
}

/** When each hero may call again, whatever party he has by then. */
const calls = new WeakMap<Actor, number>();
/** One of them asks everybody to join. False while its last call or his is still heard. */
export function call(party: Party, by: Actor): boolean {
  const call_cd = Math.max(party.callsAt, calls.get(by) ?? 0);
  if (call_cd > serverSeconds()) {
    tell(by, gameProto.s_team_update_call_cd_11, { call_cd });
    return false;
  }
  party.callsAt = serverSeconds() + CALL_RESTS;
  calls.set(by, party.callsAt);
  party.isCalling = true;
  tellAll(party, gameProto.s_team_update_call_cd_11, { call_cd: party.callsAt });
  return true;
}

export function setGoal(party: Party, goal: Goal): void {
  const isFounding = party.goal === ANY_GOAL && serverSeconds() - party.members[0]!.since <= 1;
  party.goal = goal;
  tellAll(party, gameProto.s_team_setting_5, goal);
  // Whoever founds it in the list of parties says at once what it is for. The list closes, as for those who join.
  if (isFounding) introduce(party, party.leader, News.Joined);
}

/** His connection is lost, or he is back. */
export function mark(party: Party, actor: Actor, goneAt: number): void {
  party.members = party.members.map((member) => (member.actor === actor ? { ...member, goneAt } : member));
  const member = party.members.find((one) => one.actor === actor)!;
  for (const other of party.members)
    if (other !== member) tell(other.actor, gameProto.s_team_actor_info_2, { info: detailsOf(party, member) });
}

/** Players who have a share in what he fells: those of his party who are beside him. */
export function helpersOf(player: Player): readonly Player[] {
  const party = partyOf(player.actor);
  const { hero } = player;
  const now = player.server.world.clock();
  const isNear = (other: Player): boolean => {
    if (other === player || other.hero.isDead || other.hero.scene !== hero.scene) return false;
    const [own, his] = [hero.place(now), other.hero.place(now)];
    return Math.hypot(own.x - his.x, own.y - his.y) < NEAR;
  };
  return (party?.members ?? []).flatMap(({ actor }) => playerOf(actor) ?? []).filter(isNear);
}

// Going

export function leave(party: Party, actor: Actor): void {
  if (!isIn(actor, party)) return;
  const left = party.members.filter((member) => member.actor !== actor);
  party.members = left;
  part(actor);
  for (const one of left) tipTo(one.actor, `${shownName(actor)}离开了队伍`);
  tellAll(party, gameProto.s_team_leave_notice_3, { aid: actor.id });
  const players = playersIn(party);
  // Residents have come for the players' sake.
  if (!players.length) return dissolve(party);
  if (party.leader === actor) lead(party, players.find(playerOf) ?? players[0]!);
}
export function expel(party: Party, actor: Actor): void {
  leave(party, actor);
  if (playerOf(actor)) tipTo(actor, '你已被请出队伍');
  else expelled.add(actor);
}
export function dissolve(party: Party): void {
  partiesOf(party.leader.account.accounts).delete(party);
  for (const { actor } of party.applications) tipTo(actor, `${shownName(party.leader)}的队伍已解散`);
  for (const { actor } of party.members) part(actor);
  party.members = [];
}
function part(actor: Actor): void {
  if (!isResident(actor)) change(actor, { [Prop.TeamId]: 0 });
}

/** Those who were sent away while their connection was lost, until they are back. */
export const expelled = new WeakSet<Actor>();
/** Whose party went on without them, until they are back. */
export const lost = new WeakSet<Actor>();
/** Whoever was away for too long has left. */
export function partFromLost(accounts: Accounts): void {
  const latest = serverSeconds() - PATIENCE_SECONDS;
  for (const party of partiesOf(accounts))
    for (const { actor, goneAt } of party.members) {
      if (!goneAt || goneAt > latest) continue;
      lost.add(actor);
      leave(party, actor);
    }
}
