/*
 * Checks where a comrade stands and whom he serves, in a World whose clock is the test's own
 * variable. Nothing moves until a loop raises now and calls tick, so seconds of walking and
 * fighting pass without waiting.
 */
import { expect, test } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { propertyOf } from '../hero/body';
import { testPlayer } from '../testPlayer';
import { Comrade } from './Comrade';
import { distance } from './Line';
import { kindNamed, Monster } from './Monster';
import { VILLAGE } from './Scene';
import { TICK_MS, World } from './World';

const FOREST = 2;

test('a comrade never stands before his hero, not even where there is no room beside him', () => {
  let now = 1e6;
  const world = new World(() => now);
  const { hero } = testPlayer(world);
  const comrades = [1, 2, 3].map(() => new Comrade(testPlayer().actor, hero.scene!.arriveAt()));
  for (const one of comrades) {
    // Added before he follows, so that follow finds him in the hero's scene already and needn't
    // bring him over.
    hero.scene!.add(one);
    one.follow(hero, 0.5, now);
  }
  for (const narrow of [
    { x: 1886, y: 1053 },
    { x: 2524, y: 1078 },
    { x: 2282, y: 523 },
  ]) {
    hero.put(narrow);
    // Comrades think again after 300 ms or more, so 8000 ms leave them many chances to find
    // another place.
    for (const end = now + 8000; now < end; now += TICK_MS) world.tick();
    for (const one of comrades) expect(distance(one.place(now), narrow)).toBeGreaterThan(70);
  }
});

test('a comrade goes along into every land, and his victories are those of his hero', () => {
  let now = 1e6;
  const world = new World(() => now);
  const player = testPlayer(world);
  const { actor, hero } = player;
  const pass = (seconds: number): void => {
    for (const end = now + 1000 * seconds; now < end; now += TICK_MS) world.tick();
  };
  const village = world.scene(VILLAGE)!;
  const comrade = new Comrade(testPlayer().actor, village.arriveAt());
  village.add(comrade);
  comrade.follow(hero, 0.5, now);

  const forest = world.scene(FOREST)!;
  const monsters = [...forest.bodies.values()].filter((body) => body instanceof Monster);
  const prey = monsters.find(({ kind }) => kind === kindNamed('stump'));
  // With one stump left, no other monster can draw the comrade away or bring the experience
  // measured below.
  for (const monster of monsters) if (monster !== prey) forest.remove(monster);
  world.travel(player, forest, prey!.place(now));
  expect([comrade.scene, village.bodies.has(comrade.handle)]).toEqual([forest, false]);
  // The wild animal begins, and the hero doesn't strike back.
  for (let second = 0; second < 10 && prey!.health === prey!.strength.health; second++) pass(1);
  expect(prey!.health).toBeLessThan(prey!.strength.health);

  hero.change({ [Prop.CREATURE_ATTACK]: 2000 });
  const before = propertyOf(actor, Prop.ACTOR_Exp);
  prey!.suffer(1, hero); // he has begun it
  for (let second = 0; second < 30 && !prey!.isDead; second++) {
    // A comrade helps only until 4000 ms after his hero last fought, so the hero's strike is
    // renewed each second.
    hero.struckAt = now;
    pass(1);
  }
  expect(prey!.isDead).toBe(true);
  expect(propertyOf(actor, Prop.ACTOR_Exp)).toBeGreaterThan(before);

  // He has to stay before the hero travels, or he would be taken along to the village.
  comrade.stay();
  world.travel(player, village, village.arriveAt());
  pass(1);
  expect([comrade.scene, distance(comrade.place(now), prey!.home) < 1000]).toEqual([forest, true]);
});
