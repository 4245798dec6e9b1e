/*
 * Checks what becomes of a hero whose player closes the page, comes back or changes server in the
 * middle of a fight. `fighter` sets up a home world and another one on the same hand-driven clock,
 * with one boss as the only monster near the hero. The tests strike, leave, let seconds pass and
 * enter again, choosing times on either side of the 10 seconds that a hero may stand there and the
 * 30 that he is remembered.
 */
import { expect, test, vi } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { BUFF } from '../../tables/fight/buffKinds';
import { monsterId } from '../../tables/world/monsters';
import { propertyOf } from '../hero/body';
import { Player } from '../hero/Player';
import { transfer } from '../systems/Default0';
import { testPlayer } from '../testPlayer';
import { journeyOf } from './journeys';
import { distance } from './Line';
import { KINDS, Monster } from './Monster';
import { TICK_MS, World } from './World';

const FOREST = 2;

/** Somebody beside a boss in the forest, who can close his page and open it again, also on the other server. */
function fighter() {
  let now = 1e6;
  const world = new World(() => now);
  let player = testPlayer(world);
  const { actor, client, hero } = player;
  const home = client.server;
  const abroad = new World(() => now, journeyOf);
  // The other server shares everything with home except its world, so the same actor and client
  // can enter either.
  const cross = { ...home, world: abroad, crossServer: null };
  Object.assign(home, { crossServer: cross });
  world.travel(player, world.scene(FOREST)!, { x: 2000, y: 2000 });
  const scene = hero.scene!;
  // Only the boss added below may hurt the hero, or the timings would depend on whatever else
  // lives there.
  for (const body of scene.bodies.values()) if (body instanceof Monster) scene.remove(body);
  const boss = new Monster(KINDS.get(monsterId('toad'))!, { x: 2150, y: 2000 });
  scene.add(boss);
  const one = {
    ...{ world, scene, boss },
    // A getter, because `enter` replaces the player. Whoever destructures `hero` keeps the one of
    // that moment and can compare it with the later one.
    get hero() {
      return player.hero;
    },
    travel: () => transfer(player),
    get health() {
      return propertyOf(actor, Prop.CREATURE_HP);
    },
    strike(): void {
      // One point of damage is enough to draw the boss into a fight without wearing it down.
      player.hero.fight(true, now);
      scene.hurt(boss, 1, player.hero);
    },
    pass(seconds: number): void {
      // Moves the clock that both worlds read, but ticks only the home world.
      for (const end = now + seconds * 1000; now < end; now += TICK_MS) world.tick();
      world.stop();
    },
    leave(): void {
      client.player = null;
      player.reach('leave');
    },
    enter(isHome = true): void {
      Object.assign(client, { server: isHome ? home : cross });
      client.player = player = new Player(actor, client);
      player.reach('enter');
      client.server.world.stop();
    },
  };
  one.pass(0.1);
  return one;
}

test('who enters the game anew every second falls as soon as who stays, whatever journey he asks for', () => {
  // A fixed roll gives all three runs the same luck, so they differ only in what the player does.
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0.5);
  const secondsOf = (isRestless: boolean, asks = false): number => {
    const one = fighter();
    let seconds = 0;
    // Each round is one second, 0.9 before leaving and 0.1 away. The limit of 100 ends the run if
    // he doesn't fall.
    for (; seconds < 100 && !one.hero.isDead; seconds++) {
      one.strike();
      one.pass(0.9);
      if (asks) one.travel();
      if (isRestless && !one.hero.isDead) one.leave();
      one.pass(0.1);
      if (isRestless && !one.hero.isDead) one.enter();
    }
    return seconds;
  };
  const [stays, restless, asking] = [secondsOf(false), secondsOf(true), secondsOf(true, true)];
  // Restored before the checks, since a failing one would leave the spy in place for later tests.
  luck.mockRestore();
  expect(stays).toBeGreaterThan(10);
  expect(stays).toBeLessThan(100);
  for (const seconds of [restless, asking]) expect(Math.abs(seconds - stays)).toBeLessThanOrEqual(2);
});

test('who leaves in a fight stands there until it is over, but not for long, and has it again when he comes back', () => {
  const one = fighter();
  const { hero, boss, scene } = one;
  const stands = (): boolean => scene.heroes.has(hero);
  one.leave();
  expect(stands()).toBe(false); // nobody fights him yet
  one.enter();
  one.strike();
  one.leave();
  // Six seconds are within the ten, so he still stands there and the boss goes on hurting him.
  one.pass(6);
  const left = one.health;
  expect([stands(), left < 1000]).toEqual([true, true]);
  // Eleven seconds are past the limit: he is taken away and the boss gives up.
  one.pass(5);
  const { health } = one;
  expect([stands(), boss.isFighting]).toEqual([false, false]);
  // That makes 26 seconds, less than the 30 of being remembered, so he comes back as the same hero
  // with the same health, and the boss is after him again.
  one.pass(15);
  one.enter();
  expect([one.hero === hero, one.health, boss.isAfter(hero)]).toEqual([true, health, true]);

  one.leave();
  // After 31 seconds he is forgotten, and entering makes a new hero whom nobody is fighting.
  one.pass(31);
  one.enter();
  expect([one.hero === hero, boss.isFighting]).toEqual([false, false]);
});

test('who goes to the other server stands in his fight until that one lets him in, and is soon back without it', () => {
  const one = fighter();
  const { hero, boss, scene } = one;
  const isThere = (): boolean => scene.heroes.has(hero);
  const { lastEnd } = hero;
  // The first journey is made in peace, the second in a fight. Only in the second does he stay
  // standing after leaving, and having fled he comes back to another place than he had.
  const journeys = [false, true].map((isFighting) => {
    if (isFighting) one.strike();
    one.travel();
    one.leave();
    one.pass(1);
    const stood = isThere();
    one.enter(false);
    const stands = isThere();
    one.leave();
    one.enter();
    const { x, y } = one.hero.lastEnd;
    return { stood, stands, isFought: boss.isFighting, isBack: x === lastEnd.x && y === lastEnd.y };
  });
  expect(journeys).toEqual([
    { stood: false, stands: false, isFought: false, isBack: true },
    { stood: true, stands: false, isFought: false, isBack: false },
  ]);
});

test('who falls without his player rises in a safe place, and who was left beside a great boss wakes there', () => {
  const one = fighter();
  const { scene } = one;
  const isSafe = (): boolean => scene.isSafe(one.hero.lastEnd);
  one.strike();
  one.hero.change({ [Prop.CREATURE_HP]: 1 });
  one.leave();
  // Nine seconds are less than the ten that he may stand there, so with one point of health he
  // falls while his player is away.
  one.pass(9);
  expect(one.hero.isDead).toBe(true);
  one.enter();
  expect([one.hero.isDead, one.health, isSafe()]).toEqual([false, 1000, true]);

  for (const [gap, wakesSafe] of [
    [600, true],
    [900, false],
  ] as const) {
    const place = { x: one.boss.home.x, y: one.boss.home.y + gap };
    one.hero.put(place);
    one.leave();
    // He has to be forgotten here, because a remembered hero would simply go on where he was.
    one.pass(31);
    one.enter();
    // 600 from the boss's home he is moved to a safe place, while at 900 he wakes exactly where he
    // was. The gap is in the list only to show which case failed.
    expect([gap, isSafe(), distance(one.hero.lastEnd, place) > 0]).toEqual([gap, wakesSafe, wakesSafe]);
  }
});

// One second brings back the same hero, 31 a new one. Both ways must keep the 10 points of health.
test.each<[how: string, seconds: number, prepare: (one: ReturnType<typeof fighter>) => void]>([
  ['on a mount', 1, ({ hero }) => hero.ride(1)],
  ['with a buff', 1, ({ hero }) => hero.buffs.add(BUFF.attack, 60, 10, hero, 1e6)],
  ['with a buff that he has lost meanwhile', 31, ({ hero }) => hero.buffs.add(BUFF.attack, 60, 10, hero, 1e6)],
])('nobody is healed by leaving %s', (_, seconds, prepare) => {
  const one = fighter();
  one.hero.change({ [Prop.CREATURE_HP]: 10 });
  prepare(one);
  one.leave();
  one.pass(seconds);
  one.enter();
  expect(one.health).toBe(10);
});
