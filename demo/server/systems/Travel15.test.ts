/*
 * Checks how the fall and return of a boss are told, and where the teleport to the hunt leads. The
 * first test drives a world by its own clock, kills a boss in a land and then a copy of it in a
 * separate run. The second puts heroes into the story at given levels and looks at the monster
 * nearest to where they arrive.
 */
import { expect, test } from 'vitest';
import { TO_HUNT } from '../../tables/adventure/emblems';
import { ask, testPlayer } from '../testPlayer';
import { distance } from '../world/Line';
import { Monster } from '../world/Monster';
import { Scene, sceneRow } from '../world/Scene';
import { TICK_MS, World } from '../world/World';
import { raise } from './Level2';
import { jump } from './Task8';

const FOREST = 2;
const ABYSS = 11;
const BOSS = 3;

test('whoever is in a land hears when its boss falls and comes back; others can ask', () => {
  let now = 1e6;
  const world = new World(() => now);
  const heard: [string, Readonly<Record<string, unknown>>][] = [];
  const player = testPlayer(world, (...message) => heard.push(message));
  const scene = world.scene(FOREST)!;
  world.travel(player, scene, scene.arriveAt());
  const boss = [...scene.bodies.values()].find(
    (body): body is Monster => body instanceof Monster && body.kind.monsterType === BOSS,
  )!;
  // Reads the list anew at each call, so it also shows what was heard since the last one.
  const states = () =>
    heard.filter(([name]) => name === 's_boss_state_chage_10').map(([, { mid, relive }]) => [mid, relive]);

  scene.hurt(boss, boss.health, player.hero);
  const [[, relive]] = states() as [[number, number]];
  expect(relive).toBeGreaterThan(10);
  ask(player, 'c_minimap_boss_info_10', { sid: FOREST });
  expect(heard.at(-1)![1].bosses).toContainEqual(expect.objectContaining({ id: boss.kind.id, relive }));
  ask(player, 'c_boss_panel_info_11', { id: 1, group: 1 });
  expect(heard.at(-1)![1].labels).toContainEqual({
    mid: boss.kind.id,
    bosses: [
      { sid: FOREST, relive },
      { sid: FOREST + 30, relive: 0 },
    ],
  });
  // The end is fixed once, one second after the announced return, while the clock moves on tick by
  // tick.
  for (const end = now + (relive + 1) * 1000; now < end; now += TICK_MS) world.tick();
  expect(states().at(-1)).toEqual([boss.kind.id, 0]);

  // The small map would keep his grave for all later runs.
  const run = new Scene(sceneRow(ABYSS)!, () => now);
  world.travel(player, run, run.arriveAt());
  const guest = new Monster(boss.kind, run.arriveAt());
  run.add(guest);
  run.hurt(guest, guest.health, player.hero);
  // The guest is dead, yet there are still two messages: the fall and the return in the forest.
  expect([guest.health, states().length]).toEqual([0, 2]);
});

test.each([
  [8, 5, '莽撞野猪'],
  [23, 21, '咬咬花'], // the next land is closed
  [30, 21, '金钳蝎'],
])('who holds task %i at level %i and wants to grow is brought to a %s', (task, level, name) => {
  const player = testPlayer();
  // With any truthy crossServer the teleport stays in this world for ordinary lands; without it
  // the request would be handed to transfer.
  Object.assign(player.server, { crossServer: {} }); // he is at home
  jump(player, task);
  raise(player.actor, level);
  ask(player, 'c_teleport_4', { tpid: TO_HUNT });
  const { scene, lastEnd } = player.hero;
  const monsters = [...scene!.bodies.values()].filter((body): body is Monster => body instanceof Monster);
  // Sorted by the distance from a monster's home, not from where it has walked since.
  const [nearest] = monsters.sort((a, b) => distance(a.home, lastEnd) - distance(b.home, lastEnd));
  expect(nearest!.kind.name).toBe(name);
});
