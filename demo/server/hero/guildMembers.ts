import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { isResident, roleOf } from '../../residents/cast';
import { letterFor } from '../../tables/town/letters';
import { LANDS } from '../../tables/world/scenes';
import { type Actor, save, shownName } from '../accounts/Accounts';
import { beforeEnd } from '../accounts/heirlooms';
import { serverSeconds } from '../clock';
import { propertyOf, strengthen } from './body';
import {
  applicantsOf,
  enroll,
  type Guild,
  guildOf,
  isFull,
  isNear,
  LEADER,
  leaderOf,
  may,
  memberOf,
  membersOf,
  namesOf,
  note,
  POSITIONS,
  passLead,
  placeOf,
  propertiesOf,
  RULES,
  sizeOf,
  strike,
  tellGuild,
  waitFor,
} from './guilds';
import { isOnline, summaryOf } from './heroes';
import { write } from './mail';
import type { Player } from './Player';
import { change, playerOf, tell, tellList } from './presence';
import { lastHere } from './residents';
import { tip, tipTo } from './tip';

// Who comes into a guild, who goes, and what position he has. Each act says why nothing came of it, and nothing if it was done.

export type Refusal = string;
export const DONE = '';
/** Whoever has asked for something learns why nothing came of it. */
export const tellWhy = (player: Player, refusal: Refusal): unknown => refusal && tip(player, refusal);
const { GuildAuth_Base, GuildAuth_Appoint, GuildAuth_Kick } = gameProto.GuildAuthDef;
export const FREE = 1;

export const NO_GUILD = '你还没有公会';
export const HAS_GUILD = '你已经有公会了';
export const NO_RIGHT = '您当前职位不足';
const GONE = '他已不在公会';
const FULL = '公会已满员';

// How others are told

export const officersOf = (member: Actor): boolean => may(member, GuildAuth_Base);

/** In one piece, since the list of guilds asks it of hundreds. */
export const basicsOf = (guild: Guild): Fields<gameProto.s_guild_basic_data_12> => ({
  id: guild.id,
  name: guild.name,
  exp: guild.exp,
  contrib: guild.contrib,
  level: guild.level,
  memo: guild.memo,
  recruit: guild.recruit,
  change_name_free_cnt: guild.renames,
  flag_icon: guild.icon,
  flag_color: guild.colour,
  enter_type: guild.enterType,
  enter_limit: guild.levelLimit,
  leader: shownName(leaderOf(guild)),
  member: sizeOf(guild),
});
export const tellBasics = (guild: Guild): void => tellGuild(guild, gameProto.s_guild_basic_data_12, basicsOf(guild));

/** When he was last there. */
function seenAt(actor: Actor): number {
  const role = roleOf(actor.account.name);
  return role ? lastHere(role) : placeOf(actor).seen || actor.createdAt;
}
export const memberInfo = (actor: Actor): Fields<gameProto.guild_member_info> => ({
  info: summaryOf(actor),
  contrib: placeOf(actor).contrib,
  online: isOnline(actor) ? 0 : seenAt(actor),
  scene_id: playerOf(actor)?.hero.scene?.id ?? LANDS.village,
  pos: placeOf(actor).pos,
});

/** What each part of a guild tells a member who enters the game, or has just joined. */
export const briefings: ((member: Actor, guild: Guild) => void)[] = [
  (member, guild) => tell(member, gameProto.s_guild_basic_data_12, basicsOf(guild)),
  (member, guild) => {
    const waiting = officersOf(member) ? applicantsOf(guild) : [];
    if (waiting.length) tellList(member, gameProto.s_apply_join_guild_3, 'info', waiting.map(summaryOf));
  },
];
/** What a member gets before he goes. */
export const farewells: ((member: Actor, guild: Guild) => void)[] = [];
export const brief = (member: Actor, guild: Guild): void => briefings.forEach((part) => part(member, guild));

/** His numbers and what stands over his head follow his place. */
export function showPlace(actor: Actor): void {
  change(actor, propertiesOf(actor));
  const player = playerOf(actor);
  if (!player) return;
  player.hero.tellAll(gameProto.s_change_show_name_11, { handle: player.hero.handle, name: namesOf(actor) });
  strengthen(actor);
}

// Coming and going

/** When a guild last looked for members, in server seconds. Residents read it. */
export const calls = new WeakMap<Guild, number>();

export const cooldownOf = (actor: Actor): number => propertyOf(actor, Prop.LeaveGuildCD) - serverSeconds();
export const COOLING = '退出公会冷却中';

/** The guilds that he had asked need not answer any more. */
export function leaveWaiting(actor: Actor): void {
  const asked = [...placeOf(actor).applied.keys()].flatMap((id) => guildOf(actor, id) ?? []);
  placeOf(actor).applied.clear();
  for (const guild of asked) tellGuild(guild, gameProto.s_delete_join_4, { aid: actor.id }, officersOf);
}

/** Whom the others haven't greeted yet. */
export const newcomers = new WeakSet<Actor>();
function join(actor: Actor, guild: Guild): void {
  leaveWaiting(actor);
  enroll(actor, guild);
  newcomers.add(actor);
  note(guild, 'join', shownName(actor));
  showPlace(actor);
  brief(actor, guild);
  tellBasics(guild);
  tellGuild(guild, gameProto.s_guild_member_change_6, { aid: actor.id, type: 1, info: memberInfo(actor) });
  save(actor, leaderOf(guild));
}

/** Asks guilds to take him. The first that takes everybody has him at once. */
export function apply(actor: Actor, ids: readonly number[]): Refusal {
  if (memberOf(actor)) return HAS_GUILD;
  if (cooldownOf(actor) > 0) return COOLING;
  const level = propertyOf(actor, Prop.CREATURE_LEVEL);
  const fitting = [...new Set(ids)]
    .flatMap((id) => guildOf(actor, id) ?? [])
    .filter((guild) => isNear(guild, actor) && guild.levelLimit <= level);
  const open = fitting.filter((guild) => !isFull(guild));
  if (!open.length) return fitting.length ? FULL : '没有符合条件的公会';
  const home = open.find(({ enterType }) => enterType === FREE);
  if (home) {
    join(actor, home);
    return DONE;
  }
  const { applied } = placeOf(actor);
  for (const guild of open) {
    if (applied.has(guild.id)) continue;
    waitFor(guild, actor);
    tellGuild(guild, gameProto.s_apply_join_guild_3, { info: [summaryOf(actor)] }, officersOf);
  }
  save(actor);
  tell(actor, gameProto.s_apply_join_success_13, { id: [...applied.keys()] });
  return DONE;
}

/** An officer takes somebody who has applied, or refuses him. */
export function answer(officer: Actor, aid: number, isYes: boolean): Refusal {
  const guild = memberOf(officer);
  if (!guild || !officersOf(officer)) return NO_RIGHT;
  const applicant = officer.account.accounts.actorOf(aid);
  if (!applicant || !placeOf(applicant).applied.has(guild.id)) {
    tell(officer, gameProto.s_delete_join_4, { aid });
    return '申请已失效';
  }
  if (isYes && isFull(guild)) return FULL;
  if (isYes) join(applicant, guild);
  else {
    placeOf(applicant).applied.delete(guild.id);
    tellGuild(guild, gameProto.s_delete_join_4, { aid }, officersOf);
    tipTo(applicant, `公会“${guild.name}”拒绝了你的申请`);
    save(applicant);
  }
  return DONE;
}

/** Players before residents, who may be away at the next start; then by position and merits. */
function heirOf(guild: Guild, leader: Actor): Actor | undefined {
  const rank = (one: Actor): number => Number(!isResident(one)) * 10 + placeOf(one).pos;
  return membersOf(guild)
    .filter((one) => one !== leader)
    .sort((a, b) => rank(b) - rank(a) || placeOf(b).contrib - placeOf(a).contrib)[0];
}

/** He goes, by himself or because he must. The guild goes on without him if anybody is left. */
function part(actor: Actor, event: 'leave' | 'expel'): void {
  const guild = memberOf(actor)!;
  for (const give of farewells) give(actor, guild);
  const heir = placeOf(actor).pos === LEADER ? heirOf(guild, actor) : null;
  if (heir) lead(actor, heir, guild);
  strike(actor);
  tell(actor, gameProto.s_leave_guild_14);
  showPlace(actor);
  if (!sizeOf(guild)) return save(actor);
  note(guild, event, shownName(actor));
  tellGuild(guild, gameProto.s_guild_member_change_6, { aid: actor.id, type: 0 });
  tellBasics(guild);
  save(actor, leaderOf(guild));
}
beforeEnd((actor) => memberOf(actor) && part(actor, 'leave'));

export function leave(actor: Actor): Refusal {
  if (!memberOf(actor)) return NO_GUILD;
  change(actor, { [Prop.LeaveGuildCD]: serverSeconds() + RULES.exit_cd });
  part(actor, 'leave');
  return DONE;
}

// Positions

/** Somebody of the same guild, if he stands below the one who decides about him. */
const below = (officer: Actor, aid: number): Actor | null =>
  membersOf(memberOf(officer)!).find((one) => one.id === aid && placeOf(one).pos < placeOf(officer).pos) ?? null;

export function expel(officer: Actor, aid: number): Refusal {
  if (!may(officer, GuildAuth_Kick)) return NO_RIGHT;
  const member = below(officer, aid);
  if (!member) return memberOf(officer) === memberOfId(officer, aid) ? NO_RIGHT : GONE;
  const { name } = memberOf(officer)!;
  part(member, 'expel');
  if (!isResident(member)) write(member, letterFor('expelled', name));
  return DONE;
}
const memberOfId = ({ account }: Actor, aid: number): Guild | null => {
  const one = account.accounts.actorOf(aid);
  return one && memberOf(one);
};

/** His page compares the new position with the number that it still knows. */
function showPosition(member: Actor, guild: Guild, wasOfficer: boolean): void {
  const { pos } = placeOf(member);
  tipTo(member, `你在公会里的职位现在是${POSITIONS.get(pos)!.name}`);
  tellGuild(guild, gameProto.s_guild_member_pos_change_8, { aid: member.id, pos });
  change(member, propertiesOf(member));
  if (!wasOfficer && officersOf(member) && applicantsOf(guild).length)
    tellList(member, gameProto.s_apply_join_guild_3, 'info', applicantsOf(guild).map(summaryOf));
}

export function appoint(officer: Actor, aid: number, pos: number): Refusal {
  const guild = memberOf(officer);
  const position = POSITIONS.get(pos);
  if (!guild || !may(officer, GuildAuth_Appoint) || !position || pos >= placeOf(officer).pos) return NO_RIGHT;
  const member = below(officer, aid);
  if (!member) return memberOfId(officer, aid) === guild ? NO_RIGHT : GONE;
  const held = membersOf(guild).filter((one) => one !== member && placeOf(one).pos === pos).length;
  if (held >= position.limit) return '该职位人数已满';
  const wasOfficer = officersOf(member);
  if (pos > placeOf(member).pos) note(guild, 'rise', shownName(member), position.name);
  placeOf(member).pos = pos;
  showPosition(member, guild, wasOfficer);
  save(member, leaderOf(guild));
  return DONE;
}

function lead(from: Actor, to: Actor, guild: Guild): void {
  const wasOfficer = officersOf(to);
  passLead(from, to);
  note(guild, 'leader', shownName(to));
  showPosition(from, guild, true);
  showPosition(to, guild, wasOfficer);
}

/** Only the leader can give the lead away. */
export function handOver(leader: Actor, aid: number): Refusal {
  const guild = memberOf(leader);
  if (!guild || placeOf(leader).pos !== LEADER) return NO_RIGHT;
  const next = below(leader, aid);
  if (!next) return GONE;
  lead(leader, next, guild);
  tellBasics(guild);
  save(leader, next);
  return DONE;
}
