import { expect, test } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { propertyOf } from '../systems/Property2';
import { testPlayer } from '../testPlayer';
import { Comrade } from './Comrade';
import { distance } from './Line';
import { Monster } from './Monster';
import { VILLAGE } from './Scene';
import { TICK_MS, World } from './World';

const FOREST = 2;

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
  const [prey, ...others] = [...forest.bodies.values()].filter((body) => body instanceof Monster);
  for (const monster of others) forest.remove(monster);
  world.travel(player, forest, prey!.place(now));
  expect([comrade.scene, village.bodies.has(comrade.handle)]).toEqual([forest, false]);
  pass(3);
  expect(prey!.health).toBe(prey!.strength.health);

  hero.change({ [Prop.CREATURE_ATTACK]: 2000 });
  const before = propertyOf(actor, Prop.ACTOR_Exp);
  prey!.suffer(1, hero); // he has begun it
  for (let second = 0; second < 30 && !prey!.isDead; second++) {
    hero.struckAt = now;
    pass(1);
  }
  expect(prey!.isDead).toBe(true);
  expect(propertyOf(actor, Prop.ACTOR_Exp)).toBeGreaterThan(before);

  comrade.stay();
  world.travel(player, village, village.arriveAt());
  pass(1);
  expect([comrade.scene, distance(comrade.place(now), prey!.home) < 1000]).toEqual([forest, true]);
});
