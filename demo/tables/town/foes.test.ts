/*
 * Tests the town's foes and the guild's studies against the finished tables and against the demo
 * server's own rules. Some tests only compare tables with each other: ways with scenes, numbers
 * with numbers. Others use the server's ground, its monster kinds and a running world, so that a
 * row which looks right but can't be played also fails. Where many rows are checked, the faulty
 * ones are collected and compared with an empty list, so that a failure prints them.
 */
import { expect, test } from 'vitest';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { propertyOf } from '../../server/hero/body';
import { strengthOfMonster } from '../../server/hero/strength';
import { testPlayer } from '../../server/testPlayer';
import { arrivalOf, groundOf } from '../../server/world/Ground';
import { distance } from '../../server/world/Line';
import { KINDS, Monster } from '../../server/world/Monster';
import { sceneRow } from '../../server/world/Scene';
import { TICK_MS, World } from '../../server/world/World';
import { rowsOf } from '../table';
import { tables } from '../tables';
import { monsterId } from '../world/monsters';
import { foes, guildBossId, invaderId, ofWar } from './foes';

const BOSS = 3;

test('on each planet nine bosses of their own stand apart on open ground, and whoever lands gets to them', () => {
  const faults: unknown[] = [];
  const themes = new Map(rowsOf(tables, 'CFG_ElementBossTheme').map((row) => [row.id, row]));
  for (const [id, { big_scene }] of themes) {
    // The number of the map is the part of the resource's name after the first underscore.
    const map = Number(sceneRow(big_scene)!.mapResource.split('_')[1]);
    const ground = groundOf(map);
    const rows = rowsOf(tables, 'CFG_ElementBossBigMap').filter((row) => row.id === id);
    const all = rows.flatMap(({ boss_list }) => boss_list);
    // The bosses of a planet are spread over two rows with the same id. Counting different ids
    // shows that none of the nine is listed twice.
    expect([rows.length, new Set(all.map((boss) => boss.id)).size]).toEqual([2, 9]);
    // The client walks to the cell's number times its size.
    const places = all.map(({ pos: [x, y] }) => ({ x: 100 * x, y: 100 * y }));
    for (const [i, place] of places.entries()) {
      // Free ground alone isn't enough: there must also be a next step from the point of arrival
      // towards the boss.
      if (!ground.isFree(place) || !ground.next(arrivalOf(map), place)) faults.push(['out of reach', id, all[i]]);
      // With n < i each pair is compared once and no boss with himself. 300 is the width of three
      // cells.
      if (places.some((other, n) => n < i && distance(place, other) < 300)) faults.push(['too near', id, all[i]]);
    }
  }
  expect(faults).toEqual([]);
});

test('each way to a boss ends in the scene that the list names, and opens with his place', () => {
  const teleports = new Map(rowsOf(tables, 'CFG_Teleport').map((row) => [row.id, row]));
  const places = rowsOf(tables, 'CFG_BossArr');
  const faults = rowsOf(tables, 'CFG_BossInfo').filter(({ id, group, mid, scene, tp }) => {
    const { conds } = places.find((place) => place.id === id && place.group === group)!;
    const ways = tp.map((way) => teleports.get(way)!);
    // Joined to text, the two lists are equal only if they have the same scenes in the same order.
    const leadThere = ways.map((way) => way.scene_id).join() === scene.join();
    // Every way needs a condition without a type, or of type 0, whose value is that of the first
    // condition of the boss's place. Otherwise a place could open while its way stays shut.
    const openWithIt = ways.every(({ condition }) =>
      condition.some(({ type, value }) => !type && value === conds[0]!.value),
    );
    return !leadThere || !openWithIt || KINDS.get(mid)!.monsterType !== BOSS;
  });
  expect(faults).toEqual([]);
});

test.each([guildBossId(7), invaderId(3, 1)])('boss %i doesn’t wait until he is struck', (id) => {
  // The world reads its time from this variable, so the test moves the clock itself and doesn't
  // really wait.
  let now = 1e6;
  const world = new World(() => now);
  const player = testPlayer(world);
  const scene = world.scene(2)!;
  // Other monsters have to go, or one of them could hurt the player and the test would pass
  // without the boss.
  for (const body of scene.bodies.values()) if (body instanceof Monster) scene.remove(body);
  world.travel(player, scene, { x: 2000, y: 2000 });
  scene.add(new Monster(KINDS.get(id)!, { x: 2200, y: 2000 }));
  const health = () => propertyOf(player.actor, Prop.CREATURE_HP);
  const before = health();
  // Ends at the first change of health, or after a minute of the world's time. The player never
  // strikes, so any loss comes from a boss who began by himself.
  for (const end = now + 60_000; now < end && health() === before; now += TICK_MS) world.tick();
  expect(health()).toBeLessThan(before);
});

test('a guild can study everything, whichever study it takes first', () => {
  const rows = rowsOf(tables, 'CFG_GuildTech');
  const levels = new Map<number, number>();
  // Reversed here and searched from the end below, so the first open study in the table's order is
  // taken each time. Which one is taken doesn't matter for the result: levels only rise, so what
  // is open once stays open.
  let left = [...rows].reverse();
  // Each round must take a row away, so the loop ends at the latest when none is left.
  for (let before = Infinity; left.length < before; ) {
    before = left.length;
    // Only the first rule counts, and levels come one after the other.
    const next = left.findLast(({ unlock: [rule] = [] }) => !rule || (levels.get(rule.id) ?? 0) >= rule.value);
    if (!next) break;
    levels.set(next.id, (levels.get(next.id) ?? 0) + 1);
    left = left.filter((row) => row !== next);
  }
  // What remains are the studies that can never be reached, for example two that wait for each
  // other.
  expect(left).toEqual([]);
});

test('nobody has the number of another, and no text the key of another', () => {
  const ids = rowsOf(tables, 'CFG_Monster_Int').map(({ id }) => id);
  const keys = rowsOf(tables, 'CFG_LanguageCustomize_Int').map(({ langId }) => langId);
  expect(ids).toEqual(expect.arrayContaining(foes.map(({ id }) => id)));
  // Gives the repeats only: [5, 7, 5] becomes [5], since the first 5 is found before the second.
  const twice = (list: readonly unknown[]) => list.filter((one, i) => list.indexOf(one) < i);
  expect([twice(ids), twice(keys)]).toEqual([[], []]);
});

test('a beast of the war has the name of its cell at every age, and fights like those of its kind', () => {
  const beasts = rowsOf(tables, 'CFG_SparkExpEvent').filter(({ bossId }) => bossId.length);
  // Equal names fall together, so a beast that has the same name at all ages leaves a single one.
  // A number without a kind leaves undefined and fails the comparison.
  const namesOf = (ids: readonly number[]) => [...new Set(ids.map((id) => KINDS.get(id)?.name))];
  expect(beasts.map(({ bossId }) => namesOf(bossId))).toEqual(beasts.map(({ desc }) => [desc]));
  // Without this, a table with no beasts at all would pass the line above.
  expect(beasts.length).toBeGreaterThan(0);
  // Both sides are measured at the same level, so that only the kind can make a difference and not
  // the age.
  const strengthOf = (id: number) => strengthOfMonster({ ...KINDS.get(id)!, level: 40 });
  expect(ofWar.map(({ id }) => strengthOf(id))).toEqual(ofWar.map(({ figure }) => strengthOf(monsterId(figure))));
});
