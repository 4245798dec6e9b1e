/*
 * Sets two players against a boss and checks who owns it, who is paid, when it heals and when it
 * returns. Ground builds a world for one scene, brings both players there and picks a boss; strike
 * takes a share of its full health. The clock moves only when a test adds to it, and messages to
 * both players land in one list. Entry conditions and the age of the server are mocked, the latter
 * through a calendar that tests can turn.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { INVADED, SOUL_GROUND } from '../../tables/world/scenes';
import { propertyOf } from '../hero/body';
import { INVASION_RULES } from '../hero/bossClaims';
import type { Player } from '../hero/Player';
import { rowOf } from '../hero/records';
import { ask, testPlayer } from '../testPlayer';
import { Hunter } from '../world/Hunter';
import type { Invaded } from '../world/invaded';
import { Lair } from '../world/Lair';
import { Monster } from '../world/Monster';
import { World } from '../world/World';

const FOREST = 2;
const BOSS = 3;
const { ADT_BossKillData } = gameProto.enum_def.ActorDataType;
vi.mock('../hero/meets', () => ({ meets: () => true }));
/**
 * The mock below is lifted above the imports, so what it uses has to be hoisted as well. An
 * object, so that a test can change the day later.
 */
const calendar = vi.hoisted(() => ({ day: 16 }));
vi.mock('../accounts/opening', async (load) => ({ ...(await load<object>()), openDay: () => calendar.day }));

type Heard = readonly [string, Readonly<Record<string, unknown>>];
function ground(scene: number) {
  const clock = { now: Date.now() };
  const world = new World(() => clock.now);
  const heard: Heard[] = [];
  const come = (): Player => {
    const player = testPlayer(world, (...news) => heard.push(news));
    world.travel(player, world.scene(scene)!, world.scene(scene)!.arriveAt());
    return player;
  };
  const players = [come(), come()] as const;
  const boss = [...world.scene(scene)!.bodies.values()].find(
    (body): body is Monster => body instanceof Monster && body.rank === BOSS,
  )!;
  // A share of 1 takes at least the full health, whatever is left of it.
  const strike = ({ hero }: Player, share: number): void =>
    world.scene(scene)!.hurt(boss, Math.ceil(boss.strength.health * share), hero);
  return { clock, world, heard, players, boss, strike };
}

test('a boss belongs to whoever struck first and stays; who was first in town is known, and all are paid once', () => {
  const { clock, players, boss, strike, heard } = ground(FOREST);
  const [one, other] = players;
  const id = boss.kind.id;
  strike(one, 0.1);
  strike(other, 0.1);
  expect(boss.owner).toBe(one.hero);
  // After 30 seconds without a blow from the first one, his hold is gone and the next to strike
  // takes over.
  clock.now += 30_000;
  strike(other, 0.1);
  expect(boss.owner).toBe(other.hero);
  strike(one, 1);
  // The last blow came from one, yet the kill is counted for the owner.
  expect([one, other].map(({ actor }) => rowOf(actor, ADT_BossKillData, id)?.lv)).toEqual([undefined, 1]);

  ask(one, 'c_get_boss_first_kill_data_31');
  const list = heard.findLast(([name]) => name === 's_boss_first_kill_12')![1].list;
  expect(list).toContainEqual(
    expect.objectContaining({ boss_id: id, actor: expect.objectContaining({ aid: other.actor.id }) }),
  );
  // The answer holds the names of the messages sent; awards being shown means that the gift was
  // paid.
  const paid = (player: Player, idx: number): boolean =>
    ask(player, 'c_boss_first_kill_24', { boss_id: id, idx }).includes('s_common_show_awards_7');
  // The gift for everybody, and what is the first one's own.
  expect([paid(one, 0), paid(one, 0), paid(one, 1)]).toEqual([true, false, false]);
  expect([paid(other, 1), paid(other, 1), paid(other, 0)]).toEqual([true, false, true]);
  expect(paid(one, -1)).toBe(false);
});

test('bosses of soul cards cost a claim. Who has none is told at his first blow, and gets nothing', () => {
  const { players, boss, strike, heard, world, clock } = ground(SOUL_GROUND);
  const [one, other] = players;
  // No claims are left, and the next one is put off so that none arrives during the test.
  one.hero.change({ [Prop.SoulCardBossLeftTimes]: 0, [Prop.SoulCardBossNextAddTime]: 2 ** 31 });
  heard.length = 0;
  // The blow still wounds the boss, though it brings him no ownership.
  strike(one, 0.2);
  expect(heard.some(([name]) => name === 's_tipmsg_with_str_2')).toBe(true);
  expect(boss.owner).toBeNull();
  // Residents help, but most of it is left to the players.
  boss.suffer(1e9, new Hunter(other.actor, boss.home));
  // Residents may take 40 percent of its health in one fight: 1 - 0.2 from the blow above - 0.4
  // leaves 0.4.
  expect(boss.health / boss.strength.health).toBeCloseTo(0.4, 2);
  // Once it has recovered from a fight that was lost, they help again.
  const lair = boss.scene!;
  for (const player of players) world.travel(player, world.scene(FOREST)!, world.scene(FOREST)!.arriveAt());
  // With both players gone, twenty seconds are enough for it to heal fully.
  for (let second = 0; second < 20; second++, clock.now += 1000) lair.tick(clock.now, true);
  expect(boss.health).toBe(boss.strength.health);
  for (const player of players) world.travel(player, lair, lair.arriveAt());
  boss.follow(one.hero);
  boss.suffer(1e9, new Hunter(other.actor, boss.home));
  // A fresh allowance after the recovery: 1 - 0.4 leaves 0.6.
  expect(boss.health / boss.strength.health).toBeCloseTo(0.6, 2);
  expect(boss.owner).toBeNull();
  strike(other, 0.2);
  strike(one, 1);
  // The claim is taken from the owner, not from whoever strikes last.
  expect([one, other].map(({ actor }) => propertyOf(actor, Prop.SoulCardBossLeftTimes))).toEqual([0, 2]);
  // What he paid for with his claim comes along, also if he leaves before it has fallen.
  const maps = (): number => propertyOf(other.actor, Prop.PrimaryTreaMap);
  const before = maps();
  world.travel(other, world.scene(FOREST)!, world.scene(FOREST)!.arriveAt());
  expect(maps()).toBe(before + 1);
  expect(world.scene(SOUL_GROUND)!.bosses).toHaveLength(3);
});

test('a boss keeps its wounds until whoever has fallen before it can be back', () => {
  const { players, boss, strike, clock } = ground(SOUL_GROUND);
  const [{ hero }] = players;
  const lair = boss.scene!;
  // Lets the lair tick once a second and returns the share of health left after that.
  const after = (seconds: number): number => {
    for (let i = 0; i < seconds; i++, clock.now += 1000) lair.tick(clock.now, true);
    return boss.health / boss.strength.health;
  };
  lair.move(hero, boss.home);
  after(1);
  strike(players[0], 0.4);
  // Dies to the boss itself, whose handle is given as the source of the blow.
  hero.hurt(1e9, boss.handle as never, clock.now);
  after(20);
  hero.revive(false, clock.now);
  // 70 seconds after his death it still has the 0.6 left by his blow; 100 seconds after, it is
  // whole again. With all players gone from the scene, as in the test above, it took no more than
  // 20.
  expect(after(50)).toBeCloseTo(0.6, 2);
  expect(after(30)).toBe(1);
});

test('a planet has its lord and eight guards, who come back at their hours and pay all who were there', () => {
  const { world, players, boss, strike, heard, clock } = ground(INVADED);
  const [one, other] = players;
  const scene = world.scene(INVADED) as Invaded;
  expect(scene).toBeInstanceOf(Lair);
  expect(scene.awake).toEqual({ lords: 1, guards: 8 });
  heard.length = 0;
  strike(one, 0.3);
  strike(other, 1);
  // Both players have a result, also the one who took only 0.3 of its health.
  const results = heard.filter(([name]) => name === 's_element_boss_kill_settle_3').map(([, { awards }]) => awards);
  expect(results).toEqual([3, 2]);
  const { relive } = scene.bosses.find(({ id }) => id === boss.kind.id)!;
  const back = new Date(clock.now + relive * 1000);
  // The 30 seconds absorb rounding: a return computed as 9:59:59 would otherwise read as hour 9.
  expect([10, 13, 20]).toContain(new Date(back.getTime() + 30_000).getHours());
  expect(propertyOf(one.actor, Prop.ElementBossLeftTimes)).toBe(2);
});

test('a new planet brings other bosses; who comes later finds them there, and hears nothing of the change', () => {
  const { world, players, heard } = ground(INVADED);
  const scene = world.scene(INVADED) as Invaded;
  const [one] = players;
  // In the first round both are there when the planet changes; in the second both have left and
  // one comes back afterwards.
  const changes = [true, false].map((isHere) => {
    const before = scene.monsters;
    const home = world.scene(FOREST)!;
    if (!isHere) for (const player of players) world.travel(player, home, home.arriveAt());
    heard.length = 0;
    // The day stays moved on for the second round, which turns the planet once more.
    calendar.day += INVASION_RULES.theme_rotate_days;
    // He enters before the world has ticked, so the change has to be done by the time he is in or
    // be kept from him.
    if (!isHere) world.travel(one, scene, scene.arriveAt());
    for (let i = 0; i < 10; i++) world.tick();
    const told = heard.filter(([name]) => name === 's_send_element_boss_theme_5').length;
    // False means that not one monster of the old planet is left.
    return [told, scene.monsters.some((boss) => before.includes(boss))];
  });
  // The 2 is one message for each player present.
  expect(changes).toEqual([
    [2, false],
    [0, false],
  ]);
});
