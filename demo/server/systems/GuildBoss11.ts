/*
 * Runs the guild's boss of the day. A fight leads from `enter` through the callbacks of
 * `GuildFight` to `settle`, which pays the fighter and adds his damage to that of the guild; a
 * sweep pays for his best fight again but adds nothing. Guild and member each have a record of the
 * day. No timer has to reset them: `bossOf` and `todayOf` do it when they are first called on a
 * new day, so whoever needs today's numbers must go through these two.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { isResident, rule } from '../../residents/cast';
import { rowsOf } from '../../tables/table';
import { guild as guildTables } from '../../tables/town/guild';
import { letterFor } from '../../tables/town/letters';
import { type Actor, keep, save, shownName } from '../accounts/Accounts';
import { SINCE_MONDAY, today } from '../clock';
import { propertyOf } from '../hero/body';
import { gain, pay, present } from '../hero/goods';
import { briefings, DONE, farewells, NO_GUILD, type Refusal, tellWhy } from '../hero/guildMembers';
import { type Guild, leaderOf, memberOf, membersOf, note, tellGuild } from '../hero/guilds';
import { write } from '../hero/mail';
import type { Player } from '../hero/Player';
import { tell } from '../hero/presence';
import { companies, isHisHour } from '../town/guilds';
import { remark } from '../town/guildTalk';
import type { Town } from '../town/Town';
import { BOSS_RULES, GuildFight } from '../world/GuildFight';
import { system } from './system';

// The boss of the day. Each member fights it alone for chests of his own, and what all do together opens those of the guild.

const BOXES = rowsOf(guildTables, 'CFG_GuildBossBox');
const STEPS = rowsOf(guildTables, 'CFG_GuildBossProgress');
const [CHEST] = BOSS_RULES.sweepboxshow;
const WEEK = 7;
/** Monday is 1. */
const weekday = (): number => ((today() + SINCE_MONDAY) % WEEK) + 1;

/**
 * Counts the boxes whose threshold is reached, the exact value included: with thresholds of 100,
 * 200 and 400, a damage of 250 makes 2.
 */
const boxesAt = (damage: number): number => BOXES.filter(({ blood }) => blood <= damage).length;

const damagesOf = keep('guild boss', (_: Guild) => ({ day: 0, damage: 0 }));
const fightsOf = keep('guild boss fights', () => ({
  ...{ day: 0, used: 0, bought: 0, best: 0, taken: 0 },
  /** The server may end before his fight does. */
  isFighting: false,
}));

function bossOf(guild: Guild) {
  const state = damagesOf(guild);
  // Copied out, because the reset below overwrites both and the chests of the old day are still to
  // be brought.
  const { day, damage } = state;
  if (day === today()) return state;
  Object.assign(state, { day: today(), damage: 0 });
  // `taken` belongs to the day in a member's own record. If that is another day than the guild's
  // last, it says nothing about these chests, and he is passed over.
  for (const member of membersOf(guild)) if (fightsOf(member).day === day) bringChests(member, damage);
  return state;
}
/** What a member could have taken by midnight, or before he goes. */
function bringChests(member: Actor, damage: number): void {
  const state = fightsOf(member);
  const reached = STEPS.filter((step) => step.damage <= damage);
  // `taken` counts from the first chest on: with 3 reached and 1 taken, the second and third are
  // left. This needs `STEPS` in rising order of damage.
  const left = reached.slice(state.taken).flatMap(({ awards }) => awards);
  // He may have taken more in another guild than this one has reached, so the number never falls.
  state.taken = Math.max(state.taken, reached.length);
  if (left.length && !isResident(member)) write(member, { ...letterFor('left', '公会首领'), items: left });
}
/** What he has done today. It goes with him into another guild, so that nobody is paid twice. */
function todayOf(actor: Actor) {
  const guild = memberOf(actor);
  // The guild must come first: it brings yesterday's chests while his record still holds
  // yesterday's day and `taken`. If he were reset before, they would be lost.
  if (guild) bossOf(guild);
  const state = fightsOf(actor);
  // `isFighting` is left alone, since a fight can last beyond midnight.
  if (state.day !== today()) Object.assign(state, { day: today(), used: 0, bought: 0, best: 0, taken: 0 });
  return state;
}

function tellBoss(member: Actor): void {
  const guild = memberOf(member);
  if (!guild) return;
  const { used: count, bought: buycount, best: maxDamage, taken: awardIndex } = todayOf(member);
  tell(member, gameProto.s_guild_boss_init_15, {
    ...{ bossIdx: weekday(), awardIndex, buycount, count, maxDamage, guildDamage: bossOf(guild).damage },
  });
}
briefings.push(tellBoss);
// `takeChest` refuses whoever has no guild, so he gets what is still due to him as he goes.
farewells.push((member, guild) => {
  todayOf(member); // yesterday's are on their way already
  bringChests(member, bossOf(guild).damage);
});

function wound(guild: Guild, damage: number): void {
  // Goes through `bossOf`, so the first damage of a day isn't added to yesterday's.
  const state = bossOf(guild);
  state.damage += damage;
  tellGuild(guild, gameProto.s_guild_boss_notice_damage_19, { guilddamage: state.damage });
}

// The fight

const canFight = (actor: Actor): boolean => todayOf(actor).used < BOSS_RULES.count + todayOf(actor).bought;
const NO_FIGHTS = '今日挑战次数已用完';

function enter(player: Player): Refusal {
  const { actor, hero, server } = player;
  const guild = memberOf(actor);
  if (!guild) return NO_GUILD;
  if (hero.isDead || !hero.scene!.isLand) return '现在不能挑战';
  if (!canFight(actor)) return NO_FIGHTS;
  // Counted at the beginning, not at the end. `giveBack` returns the attempt if no end was ever
  // seen.
  todayOf(actor).used++;
  fightsOf(actor).isFighting = true;
  const onEnter = ({ day: bossIdx, began: fb_create_tick, damage }: GuildFight): void =>
    tell(actor, gameProto.s_guild_boss_fuben_status_16, { bossIdx, fb_create_tick, damage, box: boxesAt(damage) });
  const onBlow = (fight: GuildFight): void => {
    // Who has left the guild fights for nobody.
    if (memberOf(actor) !== guild) return fight.end();
    const { damage } = fight;
    tell(actor, gameProto.s_guild_boss_sync_progress_17, { damage, box: boxesAt(damage) });
  };
  // The guild is the one he had at the beginning, and `settle` compares it with the one he has at
  // the end.
  const fight = new GuildFight(server.world.clock, hero, weekday(), onEnter, onBlow, (over) =>
    settle(actor, guild, over),
  );
  server.world.sendOut(player, fight);
  // Saved while the fight is still going on, so that the attempt and its mark outlast the server.
  save(actor);
  return DONE;
}

const chests = (count: number) => (count ? [{ ...CHEST!, count }] : []);

/** Once a fight. */
function settle(actor: Actor, guild: Guild, fight: GuildFight): void {
  const { damage } = fight;
  const state = todayOf(actor);
  state.isFighting = false;
  // Must be asked before `best` is raised, or no fight would ever be the best.
  const isBest = damage > state.best;
  state.best = Math.max(state.best, damage);
  const awards = chests(boxesAt(damage));
  gain(actor, awards);
  // His own chests are paid in any case, but only damage above 0 by someone still in the guild
  // counts for it.
  if (memberOf(actor) === guild && damage) {
    wound(guild, damage);
    note(guild, 'boss', shownName(actor), damage.toLocaleString('en'));
    save(actor, leaderOf(guild));
  } else save(actor);
  // Kept with the fight, so the result can be shown again without being paid again.
  fight.tellResult = () =>
    tell(actor, gameProto.s_guild_boss_battle_award_18, { awards, is_max: isBest ? 1 : 0, damage });
  fight.tellResult();
}

/** A fight that the server didn't see to its end can be fought again. */
function giveBack(actor: Actor): void {
  const state = todayOf(actor);
  // After midnight `used` may be 0 already, and it mustn't fall below that.
  if (state.isFighting) state.used = Math.max(0, state.used - 1);
  state.isFighting = false;
}

function comeBack(player: Player): void {
  const { actor, hero, server } = player;
  // Leaving early ends the fight before he is brought back. Without a fight he only gets the state
  // of the boss.
  if (hero.scene instanceof GuildFight) {
    hero.scene.end();
    server.world.comeBack(player);
  }
  tellBoss(actor);
}

// Without a fight

function buyFight(actor: Actor): Refusal {
  const state = todayOf(actor);
  const prices = BOSS_RULES.buycountconsume;
  if (!memberOf(actor)) return NO_GUILD;
  if (state.bought >= BOSS_RULES.maxbuycount) return '今日购买次数已达上限';
  // The price follows the number bought so far and stays at the last one: with three prices, the
  // fifth purchase costs the third.
  if (!pay(actor, [prices[Math.min(state.bought, prices.length - 1)]!])) return '绑定钻石不足';
  state.bought++;
  tellBoss(actor);
  save(actor);
  return DONE;
}

function sweep(actor: Actor): Refusal {
  const state = todayOf(actor);
  // Rests on the best fight of today, so there is nothing to sweep before the first one that
  // earned a box.
  const count = boxesAt(state.best);
  if (!memberOf(actor)) return NO_GUILD;
  if (!count) return '今日的伤害还没有宝箱';
  if (!canFight(actor)) return NO_FIGHTS;
  state.used++;
  present(actor, chests(count));
  tellBoss(actor);
  save(actor);
  return DONE;
}

/** The next chest of the guild. They are taken in their order. */
function takeChest(actor: Actor): Refusal {
  const guild = memberOf(actor);
  const state = todayOf(actor);
  // `taken` is also the index of the next chest. After the last there is none, and the request is
  // refused.
  const next = STEPS[state.taken];
  if (!guild) return NO_GUILD;
  if (!next || bossOf(guild).damage < next.damage) return '奖励暂未达成';
  state.taken++;
  present(actor, next.awards);
  tellBoss(actor);
  save(actor);
  return DONE;
}

/** Residents fight it once a day, while nobody looks. */
function fightAlong(town: Town, now: number): void {
  for (const { guild, residents } of companies(town)) {
    // One resident of a guild at a time, and only one who hasn't fought today.
    const next = residents.find((one) => !todayOf(one).used && isHisHour('fights', one, now));
    if (!next) continue;
    const damage = Math.round(propertyOf(next, Prop.CREATURE_ATTACK) * rule('boss')[0]);
    // `used` is set as well, so he isn't found again before tomorrow.
    Object.assign(todayOf(next), { used: 1, best: damage });
    wound(guild, damage);
    note(guild, 'boss', shownName(next), damage.toLocaleString('en'));
    save(next, leaderOf(guild));
    remark(town, now, next, 'guildBoss');
  }
}

/** The guild's boss. */
export const guildBoss11 = system(
  11,
  FuncId.Guild,
  {
    c_guild_boss_init_17: ({ actor }) => tellBoss(actor),
    c_guild_boss_enter_18: (player) => tellWhy(player, enter(player)),
    c_guild_boss_leave_19: comeBack,
    c_guild_boss_progress_award_20: (player) => tellWhy(player, takeChest(player.actor)),
    c_guild_boss_buy_count_21: (player) => tellWhy(player, buyFight(player.actor)),
    c_guild_boss_sweep_22: (player) => tellWhy(player, sweep(player.actor)),
    c_guild_boss_settle_25({ hero: { scene } }) {
      // Outside of such a fight there is nothing to settle, and the message is ignored.
      if (!(scene instanceof GuildFight)) return;
      // Whoever asks again sees what he has once more: closing it leads home.
      if (scene.isOver) scene.tellResult();
      else scene.end();
    },
  },
  {
    routine: ['c_guild_boss_init_17'],
    habit: fightAlong,
    enter({ actor, server }) {
      // Whoever the world counts as missing keeps his fight as it is. For others, a mark that is
      // still set means that the fight had no end.
      if (!server.world.isMissing(actor)) giveBack(actor);
    },
    /** At midnight another one comes. */
    hour: ({ actor }) => tellBoss(actor),
  },
);
