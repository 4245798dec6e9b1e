/*
 * Handles what a client asks of its guild, from founding and settings to the list of guilds and
 * donations. Most handlers hand the request to a function that checks it, carries it out and
 * returns a `Refusal`, which `tellWhy` passes on to the player. Those about the guild itself stand
 * here, and those about its members come from `guildMembers`. A change is written into the guild,
 * told to those who must know, and saved by way of the leader. Where founding or renaming costs
 * something, the price is the last thing that can refuse.
 */
import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { rowsOf } from '../../tables/table';
import { guild as guildTables } from '../../tables/town/guild';
import { TIMES } from '../../tables/town/rules';
import { type Actor, isOfficial, lookOf, save, seenOf, shownName } from '../accounts/Accounts';
import { joinFrame } from '../accounts/writeFrame';
import { serverSeconds } from '../clock';
import { useAd } from '../hero/ads';
import { propertyOf } from '../hero/body';
import { beginDay, byAd, donate, type Way } from '../hero/donations';
import { pay } from '../hero/goods';
import {
  answer,
  apply,
  appoint,
  basicsOf,
  brief,
  COOLING,
  calls,
  cooldownOf,
  DONE,
  expel,
  FREE,
  HAS_GUILD,
  handOver,
  leave,
  leaveWaiting,
  memberInfo,
  NO_RIGHT,
  officersOf,
  type Refusal,
  showPlace,
  tellBasics,
  tellWhy,
} from '../hero/guildMembers';
import {
  begin,
  enrich,
  type Guild,
  type GuildSettings,
  guildsIn,
  isNear,
  leaderOf,
  may,
  memberOf,
  membersOf,
  note,
  placeOf,
  propertiesOf,
  RULES,
  tellGuild,
} from '../hero/guilds';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { change, LIST_BYTES, tell } from '../hero/presence';
import { inTurns } from '../inTurns';
import { maySpeak } from './Chat7';
import { system } from './system';

// What a guild is like and what it gathers. Who belongs to it is in `guildMembers.ts`.

const { GuildAuth_Recruit, GuildAuth_Memo } = gameProto.GuildAuthDef;
const { Channel_World } = gameProto.enum_def.ChatMsgType;
/**
 * The one way of entering besides `FREE` that `readSettings` accepts.
 */
const CHECKED = 2;

// Founding, and what officers decide

const FLAGS = rowsOf(guildTables, 'CFG_GuildFlag');
const [COLOURS, ICONS] = [1, 2];
/**
 * The hundreds of a flag's id tell its kind: 103 would be a colour, 207 an icon. The wanted flag
 * must exist and its condition be met.
 */
const isOpenFlag = (actor: Actor, kind: number, wanted: number): boolean =>
  FLAGS.some(({ id, idx, condition }) => Math.floor(id / 100) === kind && idx === wanted && meets(actor, condition));

/** Commas and brackets would end the fields of cards, a backslash begins the next of a hero's names. */
const NAME = /^[\p{L}\p{N}·]+$/u;
/** Some letters are invisible. */
const isName = (name: string): boolean =>
  NAME.test(name) && seenOf(name) === name.normalize('NFKC') && name.length <= RULES.name_long && !isOfficial(name);
/** Also by one that only looks like it. */
function isTaken({ account }: Actor, name: string): boolean {
  const look = lookOf(name);
  // The guild's own name is among them, so it can't be renamed to something that looks like its
  // present name.
  return guildsIn(account.accounts).some((guild) => lookOf(guild.name) === look);
}
/**
 * Line breaks vanish without a blank in their place: `a` and `b` on two lines become `ab`.
 */
const oneLine = (text: string): string => text.replace(/[\r\n]/g, '').trim();

/** The settings as an officer sends them. Null if something about them can't be. */
function readSettings(actor: Actor, info: Partial<gameProto.guild_setting_info> | null): GuildSettings | null {
  // Missing settings get these values, and the empty text is then refused below.
  const { recruit = '', flag_icon = 0, flag_color = 0, enter_type = 0, lv_limit = 0 } = info ?? {};
  const text = oneLine(recruit);
  const isFlag = isOpenFlag(actor, ICONS, flag_icon) && isOpenFlag(actor, COLOURS, flag_color);
  const isRule = [FREE, CHECKED].includes(enter_type) && lv_limit >= 0;
  if (!text || text.length > Math.max(RULES.memo_long, RULES.recruit_memo_long) || !isFlag || !isRule) return null;
  return { recruit: text, icon: flag_icon, colour: flag_color, enterType: enter_type, levelLimit: lv_limit };
}

/**
 * Also open to other modules. Returns `DONE` or the reason against it, and changes nothing before
 * the price is paid. `settings` may be null, which is refused only after the name has been judged.
 */
export function found(actor: Actor, name: string, settings: GuildSettings | null): Refusal {
  if (memberOf(actor)) return HAS_GUILD;
  if (cooldownOf(actor) > 0) return COOLING;
  if (!isName(name)) return '这个名字不能用';
  if (isTaken(actor, name)) return '这个名字已经有人用了';
  if (!settings) return '公会设置有误';
  if (!meets(actor, RULES.create_limit) || !pay(actor, RULES.create_consume)) return '还不能创建公会';
  // Taken only now, so that refused attempts use up no numbers.
  const id = actor.account.accounts.takeNumber();
  leaveWaiting(actor);
  const guild = begin(actor, { id, name, ...settings, memo: '', level: 1, exp: 0, contrib: 0, renames: 0 });
  note(guild, 'found', shownName(actor));
  showPlace(actor);
  brief(actor, guild);
  save(actor);
  // Carries the new id. A refused founding gets the same message without one, from the handler.
  tell(actor, gameProto.s_create_guild_2, { id });
  return DONE;
}

/**
 * Translates the guild's own field names into those of the message, the reverse of what
 * `readSettings` does.
 */
const settingsOf = ({ recruit, icon, colour, enterType, levelLimit }: Guild): Fields<gameProto.guild_setting_info> => ({
  ...{ recruit, flag_icon: icon, flag_color: colour, enter_type: enterType, lv_limit: levelLimit },
});
function decide(officer: Actor, info: gameProto.guild_setting_info | null): Refusal {
  const guild = memberOf(officer);
  if (!guild || !officersOf(officer)) return NO_RIGHT;
  const settings = readSettings(officer, info);
  if (!settings) return '公会设置有误';
  // All five settings are replaced together: a level limit that was left out becomes 0 and doesn't
  // keep its old value.
  Object.assign(guild, settings);
  tellGuild(guild, gameProto.s_update_guild_setting_7, { id: guild.id, info: settingsOf(guild) });
  // The guild is saved by way of its leader, whichever officer made the change.
  save(leaderOf(guild));
  return DONE;
}

function write(officer: Actor, text: string): Refusal {
  const guild = memberOf(officer);
  // The memo has a right of its own, while settings and names ask for `officersOf`.
  if (!guild || !may(officer, GuildAuth_Memo)) return NO_RIGHT;
  const memo = oneLine(text);
  if (!memo || memo.length > RULES.memo_long) return '公告不能为空，也不能太长';
  guild.memo = memo;
  tellGuild(guild, gameProto.s_update_guild_memo_9, { memo });
  save(leaderOf(guild));
  return DONE;
}

export function rename(officer: Actor, name: string): Refusal {
  const guild = memberOf(officer);
  if (!guild || !officersOf(officer)) return NO_RIGHT;
  if (!isName(name)) return '这个名字不能用';
  if (isTaken(officer, name)) return '这个名字已经有人用了';
  // The first change of name is free: `renames` is 0, so `pay` isn't reached. From the second on
  // it costs.
  if (guild.renames && !pay(officer, RULES.change_name)) return '改名的费用不够';
  guild.name = name;
  guild.renames++;
  tellBasics(guild);
  for (const member of membersOf(guild)) showPlace(member);
  // Both are saved: the officer may have paid, and the guild goes with its leader.
  save(officer, leaderOf(guild));
  return DONE;
}

/** His page makes the card of it, and posts it. */
function recruit(officer: Actor, text: string): Refusal {
  const guild = memberOf(officer);
  if (!guild || !may(officer, GuildAuth_Recruit)) return NO_RIGHT;
  const msg = oneLine(text);
  // Unlike the memo, this text may be empty.
  if (msg.length > RULES.recruit_msg_long) return '招募信息太长';
  // The property holds the moment at which the rest ends, not its length. Called at 1000 with a
  // rest of 600, it says 1600, and the next call may come at 1600.
  if (propertyOf(officer, Prop.GuildRecuritCD) > serverSeconds()) return '公会招募冷却中';
  // The card would be lost, and the guild would have to wait all the same.
  if (!maySpeak(officer, Channel_World)) return '世界频道现在还不能发言，请稍后再试';
  const { id, name, enterType: enter_type, levelLimit: enter_limit } = guild;
  change(officer, { [Prop.GuildRecuritCD]: serverSeconds() + TIMES.guild.callsRest });
  tell(officer, gameProto.s_update_recruit_msg_11, { id, name, enter_type, enter_limit, msg });
  calls.set(guild, serverSeconds());
  return DONE;
}

// Requests

const listed = (guild: Guild, actor: Actor): Fields<gameProto.s_guild_list_1.guild> => {
  // `applied` depends on who looks, so entries are made for each player anew.
  const basics = basicsOf(guild);
  const { applied } = placeOf(actor);
  const more = { master_name: basics.leader, create_time: guild.createdAt, applied: applied.has(guild.id) };
  return Object.assign(basics, more);
};

/** The latest first. His page knows one list: if it is too long for a message, the oldest guilds are left out. */
async function tellGuilds(player: Player): Promise<void> {
  // Guilds are encoded one by one, so that their size is known before they are taken in.
  const lists: Uint8Array[] = [];
  let room = LIST_BYTES;
  // The list is copied before it is reversed, and the answer goes out only when all turns are
  // done.
  await inTurns('A guild in the list', [...guildsIn(player.server.accounts)].reverse(), (guild) => {
    // Once a guild was too long, `room` stays below 0 and nothing older is added, even if it would
    // fit: with 100 bytes left, one of 120 closes the list.
    if (room < 0 || !isNear(guild, player.actor)) return;
    const list = gameProto.s_guild_list_1.encode({ list: [listed(guild, player.actor)] }).finish();
    room -= list.length;
    if (room >= 0) lists.push(list);
  });
  // In this format, messages of one type laid end to end read as a single one with all their
  // entries, so nothing has to be encoded twice.
  player.post(joinFrame(gameProto.s_guild_list_1, lists));
  player.client.flush();
}

/** Guilds: who belongs to them, and what they do together. */
export const guild11 = system(
  11,
  FuncId.Guild,
  {
    c_guild_list_1: tellGuilds,
    c_create_guild_2(player, info) {
      const refusal = found(player.actor, info.name, readSettings(player.actor, info));
      // Sent before the reason, so that the reason has the last word.
      if (refusal) player.send(gameProto.s_create_guild_2);
      tellWhy(player, refusal); // over the page's own word
    },
    c_join_apply_3: (player, { gid }) => tellWhy(player, apply(player.actor, gid)),
    c_join_apply_result_4: (player, { aid, result }) => tellWhy(player, answer(player.actor, aid, result)),
    c_update_guild_setting_5: (player, { info }) => tellWhy(player, decide(player.actor, info ?? null)),
    c_set_guild_pos_6: (player, { aid, pos }) => tellWhy(player, appoint(player.actor, aid, pos)),
    c_update_guild_memo_7: (player, { memo }) => tellWhy(player, write(player.actor, memo)),
    c_get_guild_members_8(player) {
      const guild = memberOf(player.actor);
      if (guild) player.send(gameProto.s_guild_member_list_10, { info: membersOf(guild).map(memberInfo) });
    },
    c_guild_remove_member_9: (player, { aid }) => tellWhy(player, expel(player.actor, aid)),
    c_guild_member_left_10: (player) => tellWhy(player, leave(player.actor)),
    c_guild_change_name_11: (player, { name }) => tellWhy(player, rename(player.actor, name)),
    c_guild_recruit_12: (player, { msg }) => tellWhy(player, recruit(player.actor, msg)),
    c_guild_change_leader_13: (player, { aid }) => tellWhy(player, handOver(player.actor, aid)),
    c_guild_donate_14(player, { type, isAd }) {
      // Handed to `donate` as a function, so that it can settle for itself when payment is due. An
      // ad needs both the client's mark and the consent of `useAd`; other ways take the price from
      // the player.
      const pays = (way: Way): boolean =>
        byAd(way) ? isAd === 1 && useAd(player, RULES.ad_id) : player.pay(way.consume);
      tellWhy(player, donate(player.actor, type, pays));
    },
    c_get_guild_event_15(player) {
      const guild = memberOf(player.actor);
      if (guild) player.send(gameProto.s_guild_event_5, { list: [...guild.log] });
    },
    c_get_guild_info_16(player) {
      const guild = memberOf(player.actor);
      if (guild) player.send(gameProto.s_guild_basic_data_12, basicsOf(guild));
    },
  },
  {
    routine: ['c_guild_list_1'],
    goods: {
      /** All that is brought to a guild counts for whoever brings it, too. */
      [Prop.GuildExp]: {
        // Nobody owns guild experience: he always has 0, and nothing can be taken from him.
        count: () => 0,
        take: () => {},
        give(actor, { count }) {
          const guild = memberOf(actor);
          // Without a guild, what he was given is lost.
          if (!guild) return;
          enrich(actor, count);
          // Read after `enrich`, so the new amounts are the ones that reach him.
          change(actor, propertiesOf(actor));
          tellBasics(guild);
        },
      },
    },
    enter(player) {
      const { actor } = player;
      beginDay(actor);
      // The leader may have lost his place, or be away, since he last played.
      change(actor, propertiesOf(actor));
      const guild = memberOf(actor);
      if (guild) brief(actor, guild);
      else player.send(gameProto.s_leave_guild_14); // his page may still know one, if he was sent away meanwhile
    },
    hour: ({ actor }) => beginDay(actor),
    leave({ actor }) {
      // Noted when he goes, as the time he was last here.
      placeOf(actor).seen = serverSeconds();
    },
  },
);
