/*
 * Tests what a guild does together: its studies, the gift whose price the members cut, and the
 * fight with the boss. Each test gets a fresh World and a faked clock that starts at noon, founds
 * a guild through guildOf, sends requests with ask and then compares purses, attributes and
 * chests. Requests are often repeated on purpose, because much here may count only once. The
 * listeners that hero sets up write into words and prices, which the tests share.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { CFG_BuffType_Const as Attr } from '../../../src/config/newCfg/core/CFG_BuffType_Const';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { propertyOf, strengthen } from '../hero/body';
import { memberOf } from '../hero/guilds';
import { mailOf } from '../hero/mail';
import type { Player } from '../hero/Player';
import { change } from '../hero/presence';
import { rateOf } from '../hero/rates';
import { LINES, relearn, studiesOf } from '../hero/studies';
import { ask, reload, testPlayer } from '../testPlayer';
import { GuildFight } from '../world/GuildFight';
import { Monster } from '../world/Monster';
import { World } from '../world/World';
import { found } from './Guild11';
import { hasCut } from './GuildGift11';

/** Nothing here runs over midnight. */
const NOON = new Date().setHours(12, 0, 0, 0);
const CHEST = 2607;
const names = '子丑寅卯辰巳午未申酉戌亥';
/**
 * Runs on from test to test and picks the next character of names, so no two guilds here get the
 * same name.
 */
let founded = 0;
let world: World;
const words: unknown[] = [];
/** Of the gift, as its members hear it. */
const prices: unknown[] = [];

function hero(): Player {
  const player = testPlayer(world, (name, { str, lastMoney }) => {
    if (name === 's_tipmsg_with_str_2') words.push(str);
    if (name === 's_guild_gift_data_22') prices.push(lastMoney);
  });
  change(player.actor, { [Prop.CREATURE_LEVEL]: 30, [Prop.BindDomain]: 2000, [Prop.GuildPoints]: 1000 });
  return player;
}
/**
 * Founds a guild under a new hero and lets the others join by their own request; the empty string
 * from found means success. With enterType 1 they are members at once, without an answer from the
 * leader.
 */
function guildOf(members: number) {
  const leader = hero();
  const settings = { recruit: '灯亮着', icon: 1, colour: 1, enterType: 1, levelLimit: 0 };
  expect(found(leader.actor, `夜灯${names[founded++]}`, settings)).toBe('');
  const guild = memberOf(leader.actor)!;
  const others = Array.from({ length: members }, hero);
  for (const one of others) ask(one, 'c_join_apply_3', { gid: [guild.id] });
  return { guild, leader, others };
}
const of = ({ actor }: Player, property: Prop): number => propertyOf(actor, property);
const later = (seconds: number): unknown => vi.advanceTimersByTime(seconds * 1000);

beforeEach(() => {
  // Date and setTimeout are faked together, so that later moves both: code that compares times and
  // code that waits see the same seconds pass.
  vi.useFakeTimers({ now: NOON, toFake: ['Date', 'setTimeout', 'clearTimeout'] });
  world = new World();
  words.length = 0;
});
afterEach(() => {
  vi.useRealTimers();
  world.stop();
});

test('members study together: the last step has one payer, and what is learned stays with the guild', () => {
  const { guild, leader, others } = guildOf(1);
  const [other] = others as [Player];
  const stranger = hero();
  // Requests count id and sub_id from 1, studiesOf and LINES from 0, so this study is looked up
  // below at [0][0].
  const one = { id: 1, sub_id: 1, count: 1 };
  for (const fields of [one, { ...one, id: 2 }, { ...one, id: 99 }]) ask(stranger, 'c_guild_tech_upgrade_23', fields);
  for (const fields of [
    { ...one, id: 2 },
    { ...one, sub_id: 9 },
    { ...one, count: 0 },
    { ...one, count: -5 },
  ])
    ask(leader, 'c_guild_tech_upgrade_23', fields);
  expect([of(leader, Prop.GuildPoints), of(stranger, Prop.GuildPoints)]).toEqual([1000, 1000]);

  words.length = 0;
  // The leader asks for 50 but pays only the 10 points that the step still takes, 1000 to 990. The
  // other comes too late, keeps his 1000 and hears one word about it, which is why words was
  // emptied just before.
  ask(leader, 'c_guild_tech_upgrade_23', { ...one, count: 50 });
  ask(other, 'c_guild_tech_upgrade_23', one);
  expect([of(leader, Prop.GuildPoints), of(other, Prop.GuildPoints), words.length]).toEqual([990, 1000, 1]);

  // Each speed-up takes a tenth of five minutes.
  ask(other, 'c_guild_tech_speed_26', one, 3);
  expect([of(other, Prop.guildTechSpeed), of(other, Prop.guildTechTick) > 0]).toEqual([7, true]);
  const before = of(other, Prop.CREATURE_ATTACK);
  // Three speed-ups leave 300 - 3 * 30 = 210 seconds: after 209 the level is still 0, after 211 it
  // is 1.
  later(209);
  expect(studiesOf(guild)[0]![0]!.lv).toBe(0);
  later(2);
  expect(studiesOf(guild)[0]![0]).toEqual({ lv: 1, progress: 0, time: 0 });
  expect(of(other, Prop.CREATURE_ATTACK) - before).toBe(LINES[0]![0]![0]!.attrs[0]!.value);
  ask(other, 'c_guild_tech_speed_26', one);
  expect(of(other, Prop.guildTechSpeed)).toBe(7); // it was over
  later(3600);
  expect(of(other, Prop.guildTechSpeed)).toBe(8);

  // What the studies give lasts only as long as he is a member, so his attack falls back to the
  // value from before the level.
  ask(other, 'c_guild_member_left_10');
  expect(of(other, Prop.CREATURE_ATTACK)).toBe(before);
});

test('studies also give what abyss runs bring', () => {
  const { guild, leader } = guildOf(0);
  const [line, part] = [5, 2];
  // The level is written straight into the guild, without points or waiting, so relearn and
  // strengthen are called by hand before the rate is read.
  studiesOf(guild)[line]![part]!.lv = 5;
  relearn(guild);
  strengthen(leader.actor);
  expect(rateOf(leader.actor, Attr.aAbyssAwardAdd)).toBeCloseTo(0.03);
});

test('all cut the price of a gift once: one gets the last cut, all buy at what is left', () => {
  const { leader, others } = guildOf(10);
  const all = [leader, ...others];
  // Nobody has cut the price yet, and this attempt to buy takes nothing from the leader.
  ask(leader, 'c_guild_gift_oper_24', { type: 2 });
  expect(of(leader, Prop.BindDomain)).toBe(1800); // founding cost the rest
  words.length = 0;
  // Eleven members ask twice each, but only ten cuts count. The one left over hears that somebody
  // else made the last one.
  for (const one of all) ask(one, 'c_guild_gift_oper_24', { type: 1 }, 2);
  expect(all.filter((one) => of(one, Prop.guildBargainDo)).length).toBe(10);
  expect(words).toContain('最后一刀已被别人砍走，可以直接购买');
  // Everyone asks twice and pays 80 once: 1800 becomes 1720 for the leader and 2000 becomes 1920
  // for the others, also for the one whose cut came too late.
  for (const one of all) ask(one, 'c_guild_gift_oper_24', { type: 2 }, 2);
  expect(all.map((one) => of(one, Prop.BindDomain))).toEqual([1720, ...others.map(() => 1920)]);

  later(86_400);
  hasCut(leader.actor); // residents look after midnight, too, perhaps before the hour strikes
  leader.reach('hour');
  expect([of(leader, Prop.guildBargainDo), of(leader, Prop.guildBargainBuy), prices.at(-1)]).toEqual([0, 0, 600]);
});

test('a fight with the boss pays once, whichever way it ends', () => {
  const { leader, others } = guildOf(2);
  const chests = ({ actor }: Player): number => {
    // Writes out everything the hero remembers, each Map as a list of its values, since
    // JSON.stringify would turn a Map into an empty object. So chests are found wherever they lie.
    const count = JSON.stringify([...actor.memory], (_, value) => (value instanceof Map ? [...value.values()] : value));
    // The pattern can't cross a brace and so stays within one object, in which id has to stand
    // before count. The counts of several stacks are added up.
    return [...count.matchAll(new RegExp(`"id":${CHEST},[^{}]*"count":(\\d+)`, 'g'))].reduce(
      (sum, [, one]) => sum + Number(one),
      0,
    );
  };
  // Brings a hero into the fight and deals the damage directly. It has to stay below the boss's
  // life, because these tests are about fights that end in other ways than his death.
  function fight(player: Player, damage: number): GuildFight {
    player.hero.scene ?? world.enter(player);
    world.stop();
    ask(player, 'c_guild_boss_enter_18');
    const scene = player.hero.scene as GuildFight;
    expect(scene).toBeInstanceOf(GuildFight);
    const boss = [...scene.bodies.values()].find((body) => body instanceof Monster) as Monster;
    boss.suffer(damage, player.hero);
    expect(boss.isDead).toBe(false);
    return scene;
  }
  const [second, third] = others as [Player, Player];
  fight(leader, 130_000);
  // Settling twice and then leaving twice still brings three chests in all.
  ask(leader, 'c_guild_boss_settle_25');
  expect(ask(leader, 'c_guild_boss_settle_25')).toContain('s_guild_boss_battle_award_18'); // closing it leads home
  ask(leader, 'c_guild_boss_leave_19', {}, 2);
  expect([chests(leader), leader.hero.scene!.isLand]).toEqual([3, true]);

  const lost = fight(second, 300_000);
  let back = second;
  second.hero.hurt(1e9, '', Date.now()); // his page can't ask for his life any more
  // Each absence is measured by itself: after 50 seconds he is back in the same fight without
  // chests, after another 60 the fight is gone and has paid 4.
  for (const seconds of [50, 60]) {
    back = reload(back, () => later(seconds)); // it waits for him for a while
    world.tick();
    expect([back.hero.scene === lost, chests(back)]).toEqual(seconds < 60 ? [true, 0] : [false, 4]);
    expect(back.hero.isDead).toBe(false);
  }

  // It waits for him on one server, and he plays on another one.
  fight(leader, 130_000);
  leader.reach('leave');
  // The hero moves to another world while his fight stays in the old one. It is the old world's
  // tick that ends it and pays him, 3 chests to 6, and his second challenge counts as used.
  Object.assign(leader.server, { world: new World() });
  leader.reach('enter');
  leader.server.world.stop();
  later(61);
  world.tick();
  expect([chests(leader), leader.actor.memory.get('guild boss fights')]).toMatchObject([6, { used: 2 }]);

  fight(second, 50_000);
  world.comeBack(second); // something else takes him away
  ask(second, 'c_guild_boss_leave_19');
  // The 50 000 bring one chest on top of the 4, and leaving after he was taken away doesn't pay
  // again.
  expect(chests(second)).toBe(5);

  // Time is up. Whoever leaves the guild in the middle gives it nothing.
  const last = fight(third, 60_000);
  ask(third, 'c_guild_member_left_10');
  later(121);
  last.tick(Date.now(), true);
  expect([chests(third), last.isOver]).toEqual([2, true]);

  ask(leader, 'c_guild_boss_sweep_22', {}, 3);
  expect(chests(leader)).toBe(6); // two challenges a day
  // Of five requests three are paid, at 50, 100 and 150, and the others take nothing.
  ask(leader, 'c_guild_boss_buy_count_21', {}, 5);
  expect(of(leader, Prop.BindDomain)).toBe(1800 - 50 - 100 - 150);
  const money = of(leader, Prop.GuildMoney);
  ask(leader, 'c_guild_boss_progress_award_20', {}, 3);
  expect(of(leader, Prop.GuildMoney) - money).toBe(5); // 480 000 open the first chest alone
  // The clock began at noon, so twelve more hours lead past midnight. Only the leader's hour is
  // announced, and the letters for the two others are there all the same.
  later(12 * 3600);
  leader.reach('hour');
  const chestsIn = ({ actor }: Player): unknown => mailOf(actor).mails.map(({ items }) => items.length);
  expect([chestsIn(leader), chestsIn(second), chestsIn(third)]).toEqual([[], [2], [2]]); // its two things come by letter if they weren't taken, also to who has left
});
