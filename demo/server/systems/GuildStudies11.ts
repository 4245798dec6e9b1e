/*
 * Lets guild members pay points into a study until it is full, then waits out its research time
 * and raises its level. A study's time is the second at which it ends, or 0 while it isn't
 * running. finishStudies is the hub: investing, speeding up and sending the list call it first, so
 * that overdue levels are counted before anything is read, and it sets the guild's next alarm.
 * Speed-ups are counted through a single moment at which the hero has his full number again.
 * Residents use the same invest and speedUp as players.
 */
import { type Fields, gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { TIMES } from '../../tables/town/rules';
import { type Actor, keep, save, shownName } from '../accounts/Accounts';
import { attempt } from '../attempt';
import { serverSeconds } from '../clock';
import { propertyOf, strengthen } from '../hero/body';
import { pay } from '../hero/goods';
import { briefings, DONE, NO_GUILD, type Refusal, tellWhy } from '../hero/guildMembers';
import { type Guild, leaderOf, memberOf, membersOf, note, RULES, tellGuild } from '../hero/guilds';
import { change, playerOf, tell } from '../hero/presence';
import { isOpen, nextOf, openStudies, relearn, studiesOf } from '../hero/studies';
import { companies, plan } from '../town/guilds';
import { remark } from '../town/guildTalk';
import type { Town } from '../town/Town';
import { maySpeak } from './Chat7';
import { system } from './system';

// What members study together. What it gives them is in `hero/studies.ts`.

const HOUR = 3600;
/** What one speed-up takes from the whole time of a study. */
const SHARE = 0.1;

/** Nothing in the world stands still for it, so each guild and each hero has one clock that wakes him. */
const clocks = new WeakMap<object, NodeJS.Timeout>();
/**
 * Replaces the owner's earlier alarm; an `at` of 0 merely cancels it. A moment that is already
 * past still waits one second, so an act that sets its own alarm again can't spin. The timer is
 * unreferenced and doesn't keep the process alive.
 */
function wake(owner: object, at: number, act: () => void): void {
  clearTimeout(clocks.get(owner));
  if (at)
    clocks.set(owner, setTimeout(() => attempt('A study', act), Math.max(1, at - serverSeconds()) * 1000).unref());
}

/**
 * Takes indexes from 0, while the page counts lines and studies from 1.
 */
const tellStudy = (guild: Guild, line: number, study: number): void =>
  tellGuild(guild, gameProto.s_guild_tech_update_21, {
    ...{ id: line + 1, sub_id: study + 1 },
    ...studiesOf(guild)[line]![study]!,
  });

/** Whatever is due by now has been learned, by everybody. */
function finishStudies(guild: Guild): void {
  const now = serverSeconds();
  // Picks out what is due before anything is changed, along with the indexes that tellStudy needs.
  const due = studiesOf(guild).flatMap((line, i) =>
    line.flatMap((one, j) => (one.time && one.time <= now ? [{ one, i, j }] : [])),
  );
  for (const { one, i, j } of due) {
    Object.assign(one, { lv: one.lv + 1, progress: 0, time: 0 });
    tellStudy(guild, i, j);
  }
  // Read after the finished ones were set to 0, or the next alarm would be for a moment already
  // past. Zeros drop out here.
  const ends = studiesOf(guild).flatMap((line) => line.flatMap(({ time }) => time || []));
  const isSomebodyThere = membersOf(guild).some(playerOf);
  // With ends at 500 and 800 it wakes at 500, and that run sets the alarm for 800. While no member
  // is played there is no alarm; the briefing or the next request catches up.
  wake(guild, isSomebodyThere && ends.length ? Math.min(...ends) : 0, () => finishStudies(guild));
  // Must stay below the alarm, which is needed even when nothing has finished yet.
  if (!due.length) return;
  relearn(guild);
  for (const member of membersOf(guild)) if (playerOf(member)) strengthen(member);
  save(leaderOf(guild));
}

/** The study with which a player last did something: others follow him. */
const favourites = new WeakMap<Guild, readonly [id: number, part: number]>();
/**
 * Residents have no player, so their own steps never change whom they follow.
 */
const favour = (guild: Guild, actor: Actor, id: number, part: number): unknown =>
  playerOf(actor) && favourites.set(guild, [id, part]);

/** Puts points into a study, so many steps at once. Nobody pays for more than it still takes. */
export function invest(actor: Actor, id: number, part: number, steps: number): Refusal {
  const guild = memberOf(actor);
  if (!guild) return NO_GUILD;
  // A study that has just ended must gain its level first, or it would be refused below as still
  // running.
  finishStudies(guild);
  const study = studiesOf(guild)[id - 1]?.[part - 1];
  if (!study) return '没有这项科技';
  const next = nextOf(id - 1, part - 1, study);
  if (!next) return '已满级';
  if (!isOpen(guild, next)) return '该科技尚未解锁';
  if (study.time) return '有人抢先一步，这项科技已经在研究了';
  const [step] = next.consume;
  // Rounded up, so the last step may be a partial one. With 75 of 100 and 10 a step, 3 steps are
  // missing: whoever asks for 5 pays for 3, and the progress stops at 100 instead of 105.
  const missing = Math.ceil((next.progress - study.progress) / step!.count);
  if (!pay(actor, next.consume, Math.min(steps, missing))) return '科技点不足';
  study.progress = Math.min(next.progress, study.progress + Math.min(steps, missing) * step!.count);
  // Full progress starts the research. The level rises when finishStudies finds its time past.
  if (study.progress === next.progress) {
    study.time = serverSeconds() + next.time;
    note(guild, 'tech', shownName(actor));
  }
  favour(guild, actor, id, part);
  tellStudy(guild, id - 1, part - 1);
  // Called a second time to set the alarm for a research that may have begun just now.
  finishStudies(guild);
  save(actor, leaderOf(guild));
  return DONE;
}

// Speed-ups: one comes back each hour

const speedsOf = keep('study speed-ups', () => ({ fullAt: 0 }));
/**
 * A started hour counts as a whole one: if fullAt is 5000 seconds away, two speed-ups are missing.
 */
function missingOf(actor: Actor): number {
  return Math.max(0, Math.ceil((speedsOf(actor).fullAt - serverSeconds()) / HOUR));
}
function tellSpeeds(actor: Actor): void {
  const missing = missingOf(actor);
  // When the next one returns. With two missing and fullAt 5000 seconds away, that is 1400 seconds
  // from now. With none missing it is 0, which also cancels the alarm.
  const back = missing && speedsOf(actor).fullAt - (missing - 1) * HOUR;
  change(actor, { [Prop.guildTechSpeed]: RULES.speed_count - missing, [Prop.guildTechTick]: back });
  if (playerOf(actor)) wake(actor, back, () => playerOf(actor) && tellSpeeds(actor));
}

export function speedUp(actor: Actor, id: number, part: number): Refusal {
  const guild = memberOf(actor);
  if (!guild) return NO_GUILD;
  finishStudies(guild);
  const study = studiesOf(guild)[id - 1]?.[part - 1];
  if (!study?.time) return '这项研究已经完成了';
  if (missingOf(actor) >= RULES.speed_count) return '加速次数不足';
  const speeds = speedsOf(actor);
  // Each use adds an hour to what is still owed. A fullAt in the past counts as now, so time spent
  // with the full number earns nothing extra.
  speeds.fullAt = Math.max(speeds.fullAt, serverSeconds()) + HOUR;
  // A share of the whole time, not of what is left, so ten speed-ups are enough for any study. The
  // level hasn't risen yet, so nextOf still gives the running step.
  study.time -= Math.ceil(nextOf(id - 1, part - 1, study)!.time * SHARE);
  favour(guild, actor, id, part);
  tellSpeeds(actor);
  // If this ended the study, finishStudies tells of it with the new level instead.
  if (study.time > serverSeconds()) tellStudy(guild, id - 1, part - 1);
  finishStudies(guild);
  save(actor, leaderOf(guild));
  return DONE;
}

/** When members last asked for speed-ups, in server seconds. */
const calls = new WeakMap<Guild, number>();

/** His page posts the card. */
function callForSpeed(actor: Actor): Refusal {
  const guild = memberOf(actor);
  if (!guild) return NO_GUILD;
  const now = serverSeconds();
  if (propertyOf(actor, Prop.guildTechHelpCD) > now) return '请求加速冷却中...';
  // Asked before the rest is set, so a refused call costs him nothing.
  if (!maySpeak(actor, gameProto.enum_def.ChatMsgType.Channel_Guild)) return '公会频道现在还不能发言，请稍后再试';
  change(actor, { [Prop.guildTechHelpCD]: now + TIMES.guild.callsRest });
  calls.set(guild, now);
  return DONE;
}

/**
 * Copies each study, so that the message doesn't share objects that change later.
 */
const allOf = (guild: Guild, isReq: number): Fields<gameProto.s_guild_tech_init_data_20> => ({
  ...{ isReq, info: studiesOf(guild).map((line) => ({ item: line.map((one) => ({ ...one })) })) },
});
briefings.push((member, guild) => {
  finishStudies(guild);
  tell(member, gameProto.s_guild_tech_init_data_20, allOf(guild, 0));
});

// Residents

/** They follow a player, or take what costs least. */
function study(actor: Actor, guild: Guild): void {
  const open = openStudies(guild);
  const [id, part] = favourites.get(guild) ?? [];
  // Favourites count from 1 and open studies from 0. With nothing open, line stays undefined and
  // nobody invests.
  const { line, part: place } = open.find((one) => one.line + 1 === id && one.part + 1 === part) ?? open[0] ?? {};
  if (line !== undefined) invest(actor, line + 1, place! + 1, 1);
}
function help(town: Town, guild: Guild, helpers: readonly Actor[]): void {
  const running = studiesOf(guild).flatMap((line, i) => line.flatMap(({ time }, j) => (time ? [[i + 1, j + 1]] : [])));
  const [id, part] = favourites.get(guild) ?? [];
  const [line, place] = running.find((one) => one[0] === id && one[1] === part) ?? running[0] ?? [];
  // The first in the list who still has a speed-up. Without a running study there is no line, and
  // so no helper.
  const helper = line && helpers.find((one) => missingOf(one) < RULES.speed_count);
  if (helper && speedUp(helper, line, place!) === DONE) remark(town, town.server.world.clock(), helper, 'study');
}
const HELPERS = [2, 4] as const;
const POINTS = 10;

/** One step a second, until their points are spent. After a call some of them speed up. */
function studyAlong(town: Town, now: number): void {
  for (const { guild, residents } of companies(town)) {
    const next = residents.find((one) => propertyOf(one, Prop.GuildPoints) >= POINTS);
    if (next) study(next, guild);
    const called = calls.get(guild);
    if (!called) continue;
    calls.delete(guild);
    const [least, most] = HELPERS;
    // From two to four helpers: a luck of 0.5 gives 2 + floor(1.5) = 3.
    const count = least + Math.floor(town.luck() * (most + 1 - least));
    const helpers = [...residents].sort(() => town.luck() - 0.5);
    // Each plan starts one place further down the shuffled list, so that the help is spread over
    // different residents.
    for (let i = 0; i < count; i++)
      plan(town, now, `speed ${guild.id} ${called} ${i}`, 'accept', () => help(town, guild, helpers.slice(i)));
  }
}

/** The guild's studies. */
export const guildStudies11 = system(
  11,
  FuncId.Guild,
  {
    c_guild_tech_data_28(player) {
      const guild = memberOf(player.actor);
      if (!guild) return;
      finishStudies(guild);
      player.send(gameProto.s_guild_tech_init_data_20, allOf(guild, 1));
    },
    c_guild_tech_upgrade_23: (player, { id, sub_id, count }) =>
      tellWhy(player, invest(player.actor, id, sub_id, count)),
    c_guild_tech_speed_26: (player, { id, sub_id }) => tellWhy(player, speedUp(player.actor, id, sub_id)),
    c_guild_tech_chat_27: (player) => tellWhy(player, callForSpeed(player.actor)),
  },
  { enter: ({ actor }) => tellSpeeds(actor), habit: studyAlong },
);
