import type { Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { textTables } from '../../tables/core/texts';
import { rowsOf, rulesIn } from '../../tables/table';
import { guild as guildTables } from '../../tables/town/guild';
import { type Accounts, type Actor, keep, shownName } from '../accounts/Accounts';
import { beforeEnd, heirloom } from '../accounts/heirlooms';
import { townOf } from '../accounts/homeServers';
import { register } from '../accounts/registers';
import { serverSeconds } from '../clock';
import { playerOf, playersOf, tell } from './presence';

// What a guild is, who belongs to it, and who may do what. What happens in it is in `systems/Guild11.ts`.

export const RULES = rulesIn(guildTables, 'CFG_GuildBase');
const LEVELS = new Map(rowsOf(guildTables, 'CFG_GuildLevel').map((row) => [row.id, row]));
export const POSITIONS = new Map(rowsOf(guildTables, 'CFG_GuildPos').map((row) => [row.id, row]));
/** By their keys, which are their first words. */
const TEXTS = new Map(rowsOf(textTables, 'CFG_LanguageCustomize_Int').map(({ langId, id }) => [langId, id]));

export const [MEMBER, LEADER] = [1, 5];
const LOG_LINES = 100;

/** What its officers decide. */
export interface GuildSettings {
  recruit: string;
  icon: number;
  colour: number;
  /** 1: whoever fits comes in at once. 2: an officer answers. */
  enterType: number;
  levelLimit: number;
}

/** A guild lies with its leader, and is saved with him. Each member knows himself to which he belongs. */
export interface Guild extends GuildSettings {
  /** Of its own, among those of all heroes. */
  readonly id: number;
  readonly createdAt: number;
  name: string;
  memo: string;
  level: number;
  /** Toward the next level. */
  exp: number;
  /** All that its members have brought. */
  contrib: number;
  renames: number;
  /** The latest line first. */
  log: readonly Fields<gameProto.s_guild_event_5.event>[];
  /** What its parts remember: `keep('studies', (guild: Guild) => ({ … }))`. */
  readonly memory: Map<string, unknown>;
}

const guilds = heirloom<Guild>('guild', () => null);

/** What a hero has to do with guilds. */
const NAME = 'place in a guild';
export const placeOf = keep(NAME, () => ({
  /** 0 without one. It may also be one that isn't there now, since its leader is away with the residents. */
  guild: 0,
  pos: 0,
  /** What he has brought to it. */
  contrib: 0,
  /** When he last left the game. */
  seen: 0,
  /** The guilds that he wants to join, and since when. */
  applied: new Map<number, number>(),
  /** The day for which his donations are counted. */
  day: 0,
}));

/** Who is in a guild, the founder first. */
const rolls = new WeakMap<Guild, Set<Actor>>();
/** The list of all guilds names them, and doesn't look through the members of each. */
const leaders = new WeakMap<Guild, Actor>();
/** Those who have a place in a guild, or want one. */
const heroesIn = ({ actors }: Accounts): readonly Actor[] => actors.filter(({ memory }) => memory.has(NAME));
/** All guilds by their numbers. */
const registerOf = register((accounts): Map<number, Guild> => {
  const known = new Map<number, Guild>();
  for (const leader of guilds.keepers(accounts)) {
    const guild = guilds.of(leader)!;
    known.set(guild.id, guild);
    rolls.set(guild, new Set());
    leaders.set(guild, leader);
  }
  for (const actor of heroesIn(accounts)) {
    const guild = known.get(placeOf(actor).guild);
    if (guild) rolls.get(guild)!.add(actor);
  }
  return known;
});

export const guildOf = ({ account }: Actor, id: number): Guild | null => registerOf(account.accounts).get(id) ?? null;
/** The guild to which a hero belongs. */
export const memberOf = (actor: Actor): Guild | null => guildOf(actor, placeOf(actor).guild);
export const guildsIn = (accounts: Accounts): readonly Guild[] => [...registerOf(accounts).values()];

/** Those in which somebody plays now. */
export const busyGuildsIn = (accounts: Accounts): readonly Guild[] => [
  ...new Set(playersOf(accounts).flatMap(({ actor }) => memberOf(actor) ?? [])),
];

export const sizeOf = (guild: Guild): number => rolls.get(guild)?.size ?? 0;
export const membersOf = (guild: Guild): readonly Actor[] => [...(rolls.get(guild) ?? [])];
export const leaderOf = (guild: Guild): Actor => leaders.get(guild)!;
export const roomOf = ({ level }: Guild): number => LEVELS.get(level)?.member ?? 0;
export const isFull = (guild: Guild): boolean => sizeOf(guild) >= roomOf(guild);
/** Guilds of the other town are none of his business. */
export const isNear = (guild: Guild, { server }: Actor): boolean => townOf(leaderOf(guild).server) === townOf(server);

/** Whether his position gives him a right now. Without a guild he has none. */
export const may = (actor: Actor, right: gameProto.GuildAuthDef): boolean =>
  !!memberOf(actor) && !!POSITIONS.get(placeOf(actor).pos)?.auth.includes(right);

/** Who waits for an answer of any guild. Whoever has got it goes as soon as somebody looks. */
const waiting = register((accounts) => new Set(heroesIn(accounts).filter((one) => placeOf(one).applied.size)));
beforeEnd((actor) => waiting(actor.account.accounts).delete(actor));
export function waitFor(guild: Guild, actor: Actor): void {
  placeOf(actor).applied.set(guild.id, serverSeconds());
  waiting(actor.account.accounts).add(actor);
}
/** Those who have applied, the first first. */
export const applicantsOf = (guild: Guild): readonly Actor[] => {
  const all = waiting(leaderOf(guild).account.accounts);
  for (const one of all) if (!placeOf(one).applied.size) all.delete(one);
  const since = (actor: Actor): number => placeOf(actor).applied.get(guild.id) ?? 0;
  return [...all].filter(since).sort((a, b) => since(a) - since(b));
};

/** Everybody in it who is there now hears it. */
export function tellGuild<T>(
  guild: Guild,
  type: new (fields?: Fields<T>) => T,
  fields?: Fields<NoInfer<T>>,
  isMeant: (member: Actor) => boolean = () => true,
): void {
  for (const member of rolls.get(guild) ?? []) if (playerOf(member) && isMeant(member)) tell(member, type, fields);
}

/** Notes what has happened. `about` is the second thing that the line names; without a name it is the first. */
export function note(guild: Guild, event: string, name = '', about = ''): void {
  const line = { eid: TEXTS.get(`guild_log_${event}`)!, name, p0: about, tick: serverSeconds() };
  guild.log = [line, ...guild.log].slice(0, LOG_LINES);
}

/** What somebody brings makes the guild grow. */
export function enrich(actor: Actor, count: number): void {
  const guild = memberOf(actor);
  if (!guild) return;
  placeOf(actor).contrib += count;
  guild.contrib += count;
  guild.exp += count;
  for (let need = LEVELS.get(guild.level)!.exp; need && guild.exp >= need; need = LEVELS.get(guild.level)!.exp) {
    guild.exp -= need;
    guild.level++;
    note(guild, 'level', '', `${guild.level}`);
  }
}

// Coming and going. Whoever calls these tells the others, and saves

export function begin(founder: Actor, about: Omit<Guild, 'createdAt' | 'log' | 'memory'>): Guild {
  const known = registerOf(founder.account.accounts);
  const guild: Guild = { ...about, createdAt: serverSeconds(), log: [], memory: new Map() };
  known.set(guild.id, guild);
  rolls.set(guild, new Set());
  leaders.set(guild, founder);
  guilds.give(founder, guild);
  enroll(founder, guild, LEADER);
  return guild;
}

export function enroll(actor: Actor, { id }: Guild, pos = MEMBER): void {
  const place = placeOf(actor);
  Object.assign(place, { guild: id, pos, contrib: 0 });
  place.applied.clear();
  rolls.get(memberOf(actor)!)!.add(actor);
}

/** The lead goes from one to the other, and the guild with it. They change places. */
export function passLead(from: Actor, to: Actor): void {
  const [old, next] = [placeOf(from), placeOf(to)];
  old.pos = next.pos;
  next.pos = LEADER;
  leaders.set(guilds.of(from)!, to);
  guilds.pass(from, to);
}

/** He belongs to it no more. Without members it ends. */
export function strike(actor: Actor): void {
  const guild = memberOf(actor)!;
  rolls.get(guild)!.delete(actor);
  Object.assign(placeOf(actor), { guild: 0, pos: 0, contrib: 0 });
  if (rolls.get(guild)!.size) return;
  guilds.drop(actor);
  registerOf(actor.account.accounts).delete(guild.id);
}

/** What his numbers say of his place. */
export function propertiesOf(actor: Actor) {
  const guild = memberOf(actor);
  const { pos, contrib } = placeOf(actor);
  return {
    [Prop.GuildId]: guild?.id ?? 0,
    [Prop.GuildPos]: guild ? pos : 0,
    [Prop.GuildContrib]: guild ? contrib : 0,
  };
}

/** What stands over his head: his own name, and that of his guild. */
export const namesOf = (actor: Actor): string => [shownName(actor), memberOf(actor)?.name ?? []].flat().join('\\');
