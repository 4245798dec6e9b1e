/*
 * Tests what a slain monster leaves and how it reaches its owner, from reward through Drop to bag,
 * property or health. Chance is pinned by a mocked Math.random and time by a faked Date, and both
 * are put back within the tests that use them.
 */
import { expect, test, vi } from 'vitest';
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { shops } from '../../tables/town/shops';
import { monsterId } from '../../tables/world/monsters';
import { bagOf } from '../hero/bags';
import { propertyOf } from '../hero/body';
import type { Player } from '../hero/Player';
import { reward } from '../hero/reward';
import { wornOf } from '../hero/worn';
import { ask, testPlayer } from '../testPlayer';
import { Drop } from '../world/Drop';
import { KINDS, Monster } from '../world/Monster';
import { World } from '../world/World';

const { PT_AutoLootItem } = gameProto.enum_def.PrivilegeType;
const { enBag_Defence } = gameProto.enum_def.BagType;

test('the first victory over a boss leaves a fine piece to wear where nothing is worn', () => {
  const player = testPlayer();
  const toad = new Monster(KINDS.get(monsterId('toad'))!, { x: 0, y: 0 });
  vi.spyOn(Math, 'random').mockReturnValue(0.99); // nothing falls by luck
  // Only pieces of equipment are of interest here, and they are told from other loot by having a
  // quality.
  const pieces = () => reward(player, toad).filter(({ quality }) => quality);
  // The order counts: the first call is the first victory, and the second must find that it has
  // been used up.
  const [first, again] = [pieces(), pieces()];
  vi.restoreAllMocks();
  const row = rowsOf(tables, 'CFG_Item_Int').find(({ id }) => id === first[0]!.id)!;
  expect([first.length, again, wornOf(player.actor).pieces.has(row.type)]).toEqual([1, [], false]);
  // The piece must be wearable at once, so its first condition may not ask for more than the level
  // of the boss.
  expect(row.conds![0]!.value).toBeLessThanOrEqual(toad.kind.level);
});

test('ten times a day a boss of the open lands leaves what its window promises', () => {
  const player = testPlayer();
  const toad = new Monster(KINDS.get(monsterId('toad'))!, { x: 0, y: 0 });
  // Eleven victories, one more than the daily limit, so the last must bring no map.
  const maps = Array.from(
    { length: 11 },
    () => reward(player, toad).filter(({ type }) => type === Prop.PrimaryTreaMap).length,
  );
  expect(maps).toEqual([...Array(10).fill(1), 0]);
});

// Three ways for a drop to lose its place on the ground. Each runs through the same test, which
// expects the same result.
test.each<[how: string, act: (world: World, player: Player) => void]>([
  ['its time is over', (world) => world.tick()],
  ['he goes elsewhere', (world, player) => world.travel(player, world.scene(2)!, { x: 0, y: 0 })],
  ['he leaves the game', (_, player) => player.reach('leave')],
])('a trophy that nobody takes is its owner’s, once, when %s', (_, act) => {
  // Only Date is faked, so that the clock can jump while real timers keep working.
  vi.useFakeTimers({ toFake: ['Date'] });
  const world = new World();
  const player = testPlayer(world);
  const scene = player.hero.scene!;
  const toad = new Monster(KINDS.get(monsterId('toad'))!, { x: 0, y: 0 });
  const loot = reward(player, toad);
  const trophy = loot.find(({ quality }) => quality)!;
  const map = loot.find(({ type }) => type === Prop.PrimaryTreaMap)!;
  // One thing goes to a bag and the other is counted in a property, so both ways of owning are
  // covered.
  for (const one of [trophy, map]) scene.add(new Drop(one, player.actor.id, { x: 0, y: 0 }));
  const owned = () => [
    bagOf(player.actor, enBag_Defence).filter(({ id }) => id === trophy.id).length,
    propertyOf(player.actor, Prop.PrimaryTreaMap),
  ];
  const before = owned();
  // A good minute passes before the act, so that the time of the drops can run out.
  vi.setSystemTime(Date.now() + 61_000);
  act(world, player);
  // Further ticks give a second delivery the chance to show up; the counts must still have grown
  // by exactly one.
  for (let i = 0; i < 20; i++) scene.tick(Date.now(), true);
  world.stop();
  vi.useRealTimers();
  expect(owned()).toEqual(before.map((count) => count + 1));
});

test('a heart heals at once; only who may loot from afar gets what lies far away', () => {
  const player = testPlayer();
  const { hero, actor } = player;
  const slain = new Monster(KINDS.values().next().value!, { x: 0, y: 0 });
  const heart = () => reward(player, slain).find(({ type }) => type === Prop.Buff);
  const luck = vi.spyOn(Math, 'random').mockReturnValue(0);
  // Even with the best luck no heart falls for a hero in full health, so he is hurt before the
  // next try.
  expect(heart()).toBeUndefined();
  const full = propertyOf(actor, Prop.CREATURE_MAXHP);
  hero.change({ [Prop.CREATURE_HP]: full / 2 });
  const drop = new Drop(heart()!, actor.id, hero.place(0));
  // The heart had to be rolled while luck was still fixed, so the mock goes only now.
  luck.mockRestore();

  // Puts the drop down, asks for it as a client would, and tells whether it has left the scene.
  // The request carries only the low 32 bits of the handle.
  const take = (one: Drop): boolean => {
    hero.scene!.add(one);
    ask(player, 'c_loot_drop_entity_1', { handle_idx: one.handle % 2 ** 32 });
    return !hero.scene!.bodies.has(one.handle);
  };
  // Half of his health plus the fifth that a heart gives makes 0.7.
  expect([take(drop), propertyOf(actor, Prop.CREATURE_HP)]).toEqual([true, 0.7 * full]);

  const { x, y } = hero.place(0);
  // 800 away is twice the reach for picking up by hand.
  const far = (): Drop => new Drop({ type: Prop.Coin, id: 0, count: 1 }, actor.id, { x: x + 800, y });
  expect(take(far())).toBe(false);
  const autoLoot = rowsOf(shops, 'CFG_PrivilegeConfig').find(({ type }) => type === PT_AutoLootItem)!;
  // A privilege is the bit at its id minus one, so id 3 would set the value 4.
  hero.change({ [Prop.PrivilegeActiveFlag]: 2 ** (autoLoot.id - 1) });
  expect(take(far())).toBe(true);
});
