import { gameProto } from '#proto';
import { isResident, rule, TEMPERS } from '../../residents/cast';
import { readJourney } from '../../tables/journey';
import { Prop } from '../../tables/words';
import { type Actor, save, shownName } from '../accounts/Accounts';
import { townOf } from '../accounts/homeServers';
import { today } from '../clock';
import { propertyOf } from '../hero/body';
import { donate } from '../hero/donations';
import { answer, apply, calls, newcomers } from '../hero/guildMembers';
import {
  applicantsOf,
  begin,
  busyGuildsIn,
  enroll,
  type Guild,
  guildOf,
  isFull,
  LEADER,
  leaderOf,
  memberOf,
  membersOf,
  namesOf,
  placeOf,
  propertiesOf,
} from '../hero/guilds';
import { chance } from '../hero/residents';
import { studyAhead } from '../hero/studies';
import type { Comrade } from '../world/Comrade';
import { greet, remark } from './guildTalk';
import type { Resident, Town } from './Town';

// The guilds of the towns, and how residents behave in those of players.

const ROWS = readJourney('../residents/guilds');
/** What a member has brought by now, for each of his levels. */
const MERITS = [20, 60] as const;
/** Points that went into its studies, for each of its levels. */
const STUDIED = 300;
const SECOND = 1000;
const GROWN_UP = 21;

/** The towns' guilds are there from the first start on. Their members never leave by themselves. */
export function settleGuilds({ residents }: Pick<Town, 'residents'>): void {
  const meritsOf = ({ role }: Resident): number =>
    Math.round(role.level * (MERITS[0] + chance('merits', role.id) * (MERITS[1] - MERITS[0])));
  for (const row of ROWS) {
    const id = Number(row.id);
    const members = residents.filter(({ role }) => role.guild === id);
    const leader = members.find(({ role }) => role.pos === LEADER)!;
    if (guildOf(leader.actor, id)) continue;
    const guild = begin(leader.actor, {
      ...{ id, name: row.name!, recruit: row.recruit!, memo: row.notice!, level: Number(row.level), exp: 0 },
      ...{ icon: Number(row.flag), colour: Number(row.colour), enterType: Number(row.enter) },
      ...{ levelLimit: Number(row.level_limit), renames: 1 },
      contrib: members.reduce((sum, one) => sum + meritsOf(one), 0),
    });
    for (const one of members) {
      if (one !== leader) enroll(one.actor, guild, one.role.pos);
      placeOf(one.actor).contrib = meritsOf(one);
    }
    studyAhead(guild, STUDIED * guild.level);
    save(...members.map(({ actor }) => actor));
  }
  for (const { actor } of residents)
    for (const [property, value] of Object.entries(propertiesOf(actor))) actor.properties.set(Number(property), value);
}

/** What is already on its way, so that nobody does it twice. */
const planned = new WeakMap<Town, Set<string>>();
export function plan(town: Town, now: number, what: string, name: string, act: () => void): void {
  const known = planned.get(town) ?? new Set();
  planned.set(town, known);
  if (known.has(what)) return;
  known.add(what);
  const [least, most] = rule(name);
  town.soon(now + (least + town.luck() * (most - least)) * SECOND, act);
}

/** The guilds in which somebody plays now, with the residents among their members. */
export const companies = ({
  server,
}: Town): readonly { readonly guild: Guild; readonly residents: readonly Actor[] }[] =>
  busyGuildsIn(server.accounts).map((guild) => ({ guild, residents: membersOf(guild).filter(isResident) }));

/** When each has come, as long as somebody could see it. */
const arrivals = new WeakMap<Actor, number>();
function noticeNewcomers(town: Town, now: number, members: readonly Actor[]): void {
  const arrived = members.filter((one) => newcomers.delete(one));
  const others = members.filter((one) => !arrived.includes(one));
  for (const one of arrived) {
    arrivals.set(one, now);
    greet(town, now, one, others);
  }
}

const SETTLING_MS = 7200 * SECOND;
/** Who has just come doesn't do everything in his first second, but all of it on the same day. */
function settledAt(what: string, actor: Actor): number {
  const came = arrivals.get(actor);
  if (came === undefined) return 0;
  const restOfDay = new Date(came).setHours(24, 0, 0, 0) - came;
  return came + chance('first', what, actor.id) * Math.min(SETTLING_MS, restOfDay / 2);
}
/** Each does a thing once a day, at an hour of his own. */
export const isHisHour = (what: string, actor: Actor, now: number): boolean =>
  new Date(now).getHours() >= Math.floor(chance(what, actor.id, today()) * 24) && now >= settledAt(what, actor);

/** In guilds that residents lead, one of them says yes. */
function admit(town: Town, now: number): void {
  for (const { actor } of town.players)
    for (const [id, since] of placeOf(actor).applied) {
      const guild = guildOf(actor, id);
      const officer = guild && leaderOf(guild);
      if (officer && isResident(officer))
        plan(town, now, `admit ${id} ${actor.id} ${since}`, 'accept', () => void answer(officer, actor.id, true));
    }
}

const WAYS_TO_DONATE = [[2, 2], [1, 2, 2], [3], [3, 1], [3, 2]] as const;

/** Once a day, at an hour of his own. */
function bring(town: Town, actor: Actor, now: number): void {
  const { id } = actor;
  if (placeOf(actor).day === today() || !isHisHour('donates', actor, now)) return;
  const ways = WAYS_TO_DONATE[Math.floor(chance('ways', id, today()) * WAYS_TO_DONATE.length)]!;
  for (const way of ways) donate(actor, way, () => true);
  remark(town, now, actor, 'donated');
}

/** Residents who would come into a player's guild: those who are there, then the most willing first. */
function willing(town: Town, guild: Guild): readonly Resident[] {
  const home = townOf(leaderOf(guild).server);
  const wish = ({ role }: Resident): number =>
    chance('joins', role.id, guild.id, today()) * TEMPERS.get(role.temper)!.guild;
  return town.residents
    .filter(({ actor, role }) => {
      const level = propertyOf(actor, Prop.CREATURE_LEVEL);
      // A guild that he has asked may have ended without an answer.
      const isFree = !memberOf(actor) && ![...placeOf(actor).applied.keys()].some((id) => guildOf(actor, id));
      return role.town === home && isFree && level >= Math.max(GROWN_UP, guild.levelLimit);
    })
    .sort((a, b) => Number(town.there.includes(b)) - Number(town.there.includes(a)) || wish(b) - wish(a));
}

/** A player's guild finds members: one a day by himself, and some after its card. */
function come(town: Town, now: number, guild: Guild): void {
  const own = membersOf(guild).filter(isResident).length + applicantsOf(guild).filter(isResident).length;
  if (own >= rule('members')[0] || isFull(guild)) return;
  const [answering, daily] = rule('recruits');
  const ask = (what: string, count: number): void => {
    for (let i = 0; i < count; i++)
      plan(town, now, `${what} ${i}`, 'recruit', () => {
        // It may have ended meanwhile.
        const [first] = membersOf(guild).length ? willing(town, guild) : [];
        if (!first || apply(first.actor, [guild.id])) return;
        const about = { name: shownName(leaderOf(guild)) };
        const talk = town.talkOf(first.role.town);
        if (town.there.includes(first)) talk.react(town.server.world.clock(), 'apply', about, { by: first.role });
      });
  };
  ask(`day ${guild.id} ${today()}`, daily);
  const called = calls.get(guild);
  if (called) ask(`card ${guild.id} ${called}`, answering);
}

const worn = new WeakMap<Comrade, string>();
/** Those who stand among players wear the name of their guild as soon as they belong to it. */
function showNames({ comrades }: Town): void {
  for (const comrade of comrades.values()) {
    const name = namesOf(comrade.actor);
    const before = worn.get(comrade);
    worn.set(comrade, name);
    if (before !== undefined && before !== name)
      comrade.tell(gameProto.s_change_show_name_11, { handle: comrade.handle, name });
  }
}

/** What they do once a second while somebody plays. */
export function keepGuilds(town: Town, now: number): void {
  showNames(town);
  admit(town, now);
  for (const guild of busyGuildsIn(town.server.accounts)) {
    const members = membersOf(guild);
    noticeNewcomers(town, now, members);
    for (const member of members) if (isResident(member)) bring(town, member, now);
    if (!isResident(leaderOf(guild))) come(town, now, guild);
  }
}
