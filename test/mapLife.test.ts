/*
 * Runs the forest map without a server and checks how units appear, change, die and return in it.
 * Messages are handed to the socket's dispatcher as if already decoded, and the effects are read
 * from the map's lists, from nodes and from spies. The map sits in one variable shared by the
 * tests, so what one of them leaves standing is still there for the next. The test about waiting
 * heroes enters the map anew and replaces that variable.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { type Fields, gameProto } from '#proto';
import lamp from '../assets/res/mapThing/npc/model/darklamp/darklamp';
import { App } from '../src/App';
import { UnitType } from '../src/config/GameDefine';
import { GameEvent } from '../src/config/GameEvent';
import { CFG_PropId_Const as Prop } from '../src/config/newCfg/core/CFG_PropId_Const';
import { host } from '../src/engine/assets/source';
import { DiskSource } from '../src/engine/host/DiskSource';
import { Node } from '../src/engine/node/Node';
import { instantiate } from '../src/engine/prefab/prefab';
import { LoadUtils } from '../src/framework/assets/LoadUtils';
import { CameraController } from '../src/game/camera/CameraController';
import { MapAreaType } from '../src/game/map/MapDefine';
import { MapManager } from '../src/game/map/MapManager';
import { MapRoadUtils } from '../src/game/map/road/MapRoadUtils';
import type { WorldMap } from '../src/game/map/WorldMap';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import type { Unit } from '../src/game/unit/base/Unit';
import { AutoAttackType, fight } from '../src/game/unit/fight/fight';
import { Tree } from '../src/game/unit/ground/Tree';
import { NpcManager } from '../src/game/unit/npc/NpcManager';
import { MonsterType, QiPaoType } from '../src/game/unit/PlayerType';
import { HeroManager } from '../src/game/unit/team/HeroManager';
import { VoTree } from '../src/game/unit/VoTree';
import { SpineUtils } from '../src/game/utils/SpineUtils';
import { SystemManager } from '../src/manager/SystemManager';
import { registerAll } from '../src/registerAll';
import { pass, until } from './boot';

const FOREST = 2;
/**
 * Handles of monsters start at 2 ** 32, those of fire and aura at twice that, and the other player
 * has 77. Tests add small offsets, so handles in use at the same time stay apart.
 */
const MONSTER = 2 ** 32;
const [SLIME, BOSS, CHEST] = [10_001, 10_051, 10_091];
let map: WorldMap;

/** As if it had come from the server. */
function tell<T>(
  type: (new () => T) & { readonly Proto: { readonly MSG: number; readonly ID: number } },
  fields: Fields<T>,
): void {
  // The fields are laid over a new message object, so those not given keep its defaults. `% 100`
  // leaves the last two digits of the ID: 203 would become 3.
  App.Socket.dispatchDecodedMessage(type.Proto.MSG, type.Proto.ID % 100, Object.assign(new type() as object, fields));
}
const appear = (handle: number, id = SLIME, x = 2100): void =>
  tell(gameProto.s_monster_appear_3, { common: { handle, id, x, y: 1900 }, cur_hp: 5, max_hp: 5 });
/**
 * The map looks units up by text, hence `String`. A unit is made in the background, so it is
 * waited for after its message.
 */
const unitOf = (handle: number): Promise<Unit> => until(() => map.getEntityByHandle(String(handle)));

beforeAll(async () => {
  host.source = new DiskSource('assets');
  registerAll();
  SystemManager.instance.startup();
  // `error` is left alone, so that real failures stay visible in the output.
  for (const name of ['log', 'info', 'warn'] as const) vi.spyOn(console, name).mockImplementation(() => {});
  // The promise is not awaited; the appearance of the main player is the sign that the map can be
  // used.
  void showWorld(FOREST, 0);
  await until(() => MapManager.curMap?.mainPlayer);
  await pass(0.5);
  map = MapManager.curMap!;
}, 30_000);

test('the dead leave their lists, and come back into them', async () => {
  appear(MONSTER, BOSS);
  const boss = await unitOf(MONSTER);
  // The first two lists hold units, but `rebornList` holds records, which are turned into units by
  // their handle before the search.
  const lists = (): boolean[] =>
    [map.monsterList, map.getBoss(), map.rebornList.map(({ handler }) => map.getEntityByHandle(handler))].map((list) =>
      list.includes(boss),
    );
  expect(lists()).toEqual([true, true, false]);
  // Death takes the boss out of the living but keeps the unit for its return; only disappearing
  // removes it from all three.
  tell(gameProto.s_entity_death_8, { handle: MONSTER });
  expect(lists()).toEqual([false, false, true]);
  // Health above zero brings back the same unit object, not a new one.
  tell(gameProto.s_entity_prop_change_5, { handle: MONSTER, vals: { [Prop.CREATURE_HP]: 5 } });
  expect([lists(), boss.isDie()]).toEqual([[true, true, false], false]);
  tell(gameProto.s_entity_disappear_6, { handle: MONSTER });
  expect(lists()).toEqual([false, false, false]);
});

test('who changes comes as he is now, where he stands, also if his picture was on the way', async () => {
  const create = vi.spyOn(map.factory, 'createAsync');
  tell(gameProto.s_actor_appear_2, {
    common: { handle: 77, x: 2100, y: 1900 },
    name: '旅人',
    vals: { [Prop.HeroId]: 1, [Prop.CREATURE_HP]: 5 },
  });
  await until(() => create.mock.calls.length);
  // The picture for hero 1 is on its way by now. The change must win over it: path 1002, and one
  // unit in the list instead of two.
  tell(gameProto.s_entity_prop_change_5, { handle: 77, vals: { [Prop.HeroId]: 2 } });
  const hero = await unitOf(77);
  expect([hero.bundlePath, map.otherPlayerList]).toEqual(['mapThing/model/1002/1002', [hero]]);
  // This unit already stands on the map, so the change replaces it with another object, which is
  // found by being different. The message has no position; the new unit has to take over the old
  // one's.
  tell(gameProto.s_entity_prop_change_5, { handle: 77, vals: { [Prop.HeroId]: 1, [Prop.DressUpHero]: 0 } });
  const changed = await until(() => map.otherPlayerList.find((other) => other !== hero));
  expect([changed.bundlePath, changed.position]).toEqual(['mapThing/model/1001/1001', { x: 2100, y: 1900 }]);
  tell(gameProto.s_entity_disappear_6, { handle: 77 });
  create.mockRestore();
});

test('whoever walked on while the game lay in the background is where he went', async () => {
  appear(MONSTER);
  const slime = await unitOf(MONSTER);
  // All three moves start from 2100, as if they had piled up; only the last target may count.
  for (const dest_x of [2400, 2000, 2300])
    tell(gameProto.s_entity_move_1, {
      handle: MONSTER,
      cur_x: 2100,
      cur_y: 1900,
      dest_x,
      dest_y: 1900,
      dest_tick: 500,
    });
  App.EventManager.emitEvent(GameEvent.APP_RESUME);
  await pass(0.1);
  // A tenth of a second later he is already at the end and not on his way there.
  expect(slime.position).toEqual({ x: 2300, y: 1900 });
  tell(gameProto.s_entity_disappear_6, { handle: MONSTER });
});

test('who is near, and who matters most', async () => {
  const ids = [SLIME, BOSS, SLIME];
  // The three stand at x 2300, 2200 and 2100, in the order of `ids`.
  ids.forEach((id, i) => appear(MONSTER + 10 + i, id, 2300 - 100 * i));
  const [far, boss, near] = await Promise.all(ids.map((_, i) => unitOf(MONSTER + 10 + i)));
  expect([map.getMonsterNearest(), map._getUnitNearest([far!, boss!])]).toEqual([near, boss]);
  // Priority 1 gives the boss, 2 nobody, and 3 both slimes in the order in which they appeared.
  expect([1, 2, 3].map((priority) => map.getEnemyByPriority(priority))).toEqual([[boss], [], [far, near]]);
  // From 2300 the distances are 0, 100 and 200, so the edge of the range still counts. The result
  // holds the records, not the units.
  expect(map.getAliveRangeMonster(2300, 1900, 100)).toEqual([far!.data, boss!.data]);
  expect(map.getMonsterPointByType(MonsterType.BOSS)).toEqual({ x: 2200, y: 1900 });
  ids.forEach((_, i) => tell(gameProto.s_entity_disappear_6, { handle: MONSTER + 10 + i }));
});

test('the player hears when he comes into a town, and his heroes remark on it only at its gate', () => {
  const { OUTSIDE_AREA, SAFE_AREA, PASSABLE_AREA } = MapAreaType;
  const heard: unknown[] = [];
  // An empty object as the owner of both handlers, so that `targetOff` can remove them together.
  const listener = {};
  App.EventManager.on(GameEvent.ENTER_AREA_SAFE, () => heard.push('safe'), listener);
  App.EventManager.on(GameEvent.ENTER_AREA_OUTSIDE, () => heard.push('outside'), listener);
  const talk = vi.spyOn(HeroManager.instance, 'showQiPao').mockImplementation((kind) => heard.push(kind));
  const ground = [OUTSIDE_AREA, SAFE_AREA, SAFE_AREA, PASSABLE_AREA, SAFE_AREA, OUTSIDE_AREA];
  // Columns 30 to 35 get the prepared kinds of ground, and any other gets -1.
  const status = vi.spyOn(map.data!, 'getMapAreaStatusByWorldPoint').mockImplementation((cx) => ground[cx - 30] ?? -1);
  const hero = map.mainPlayer!;
  const { position } = hero;
  const walk = (cx: number): unknown[] => {
    hero.setPosition(MapRoadUtils.instance.getPixelByWorldPoint(30 + cx, 20));
    // An update of zero seconds makes the map look at the ground without anybody moving on.
    map.update(0);
    return [...heard.splice(0), map.isInSafeArea];
  };
  // The remark depends on where he comes from. Stepping from outside into safety brings event and
  // greeting, but from merely passable ground only the event. Leaving safety for passable ground
  // is silent, though the flag drops.
  expect(ground.map((_, cx) => walk(cx))).toEqual([
    ['outside', false],
    ['safe', QiPaoType.EnterSafeZone, true],
    [true],
    [false],
    ['safe', true],
    ['outside', QiPaoType.ExitSafeZone, false],
  ]);
  for (const spy of [talk, status]) spy.mockRestore();
  App.EventManager.targetOff(listener);
  hero.setPosition(position);
});

test('from further away more of the map is kept ready, also at its edge', () => {
  const camera = CameraController.instance!;
  // Further away the camera sees more of the world, so the part kept ready has to grow with it.
  camera.setZoomValue(0.6);
  // The corner of the map is the hard case: the view is held at 0, 0 and must still lie wholly
  // within the part kept ready.
  camera.setViewToPoint(0, 0);
  map.update(0);
  expect(camera.view).toMatchObject({ x: 0, y: 0 });
  expect(map.cameraViewPort.contains(camera.view)).toBe(true);
  camera.setZoomNormal();
});

test.each([
  ['never ends', 1, () => new Promise<Node>(() => {})],
  ['is missing', 2, () => Promise.reject(null)],
])('a chest that falls from the sky stands there, also if the light %s', async (_, id, show) => {
  // The light is replaced by a promise that never settles or one that fails; the chest must become
  // visible in both cases.
  const light = vi.spyOn(SpineUtils, 'loadAndPlaySpineAni').mockImplementation(show);
  appear(MONSTER + id, CHEST);
  const chest = await unitOf(MONSTER + id);
  await until(() => chest.node.active);
  expect(light).toHaveBeenCalledTimes(1);
  light.mockRestore();
});

test('a light that still falls when its ground ends is given back', async () => {
  const path = 'effect/falldown/falldownAni';
  // Number of users counted for the asset; an asset that is not listed counts as zero.
  const used = (): number => LoadUtils.assetInfoMap.get(path)?.count ?? 0;
  const before = used();
  const ground = map.skillTopLayer.addChild(new Node());
  await SpineUtils.loadAndPlaySpineAni(path, ground, { x: 0, y: 0 }, 'fx_idle3');
  expect(used()).toBe(before + 1);
  // The parent goes while the animation still hangs on it, and its use must be given back at once.
  ground.destroy();
  expect(used()).toBe(before);
});

test('flames lie side by side, a light turns with its caster, and both go out at once', async () => {
  const place = { x: 2000, y: 1900, dir: 0 };
  const [FLAMES, LIGHTNING] = [2122, 2291];
  tell(gameProto.s_fire_appear_9, { common: { handle: 2 * MONSTER, model: FLAMES, ...place } });
  tell(gameProto.s_ground_aura_12, { common: { handle: 2 * MONSTER + 1, model: LIGHTNING, ...place } });
  const [fire, aura] = [await unitOf(2 * MONSTER), await unitOf(2 * MONSTER + 1)];
  expect([map.fireWallList, map.groundAuraList]).toEqual([[fire], [aura]]);
  // With the same `dir` of 0 the fire stays at angle 0, while the aura's picture is turned to 90.
  expect([fire, aura].map(({ node }) => node.children.map(({ angle }) => angle))).toEqual([[0], [90]]);
  // A fire that dies is gone at once, both as a valid unit and from its list.
  tell(gameProto.s_entity_death_8, { handle: 2 * MONSTER });
  expect([fire.isValidUnit(), map.fireWallList]).toEqual([false, []]);
  tell(gameProto.s_entity_disappear_6, { handle: 2 * MONSTER });
});

test('a tree that was felled grows again', async () => {
  // The tree is built from a bare node, so the test needs no picture from the disk.
  const prefab = vi.spyOn(map.factory, 'getPrefabNode').mockImplementation(async () => {
    const node = new Node('tree');
    node.addComponent(Tree);
    return node;
  });
  const record = Object.assign(new VoTree(), {
    unitType: UnitType.Tree,
    handler: '77',
    rebornPosX: 2000,
    rebornPosY: 1900,
  });
  map.addEntity(record);
  const tree = await until(() => map.treeList[0]);
  tree.onDead();
  // The record has its handle as text, but the map of felled trees is keyed by number.
  expect([map.treeList, map.rebornTreeMap.get(77)]).toEqual([[], tree]);
  map.rebornUnit(tree);
  // It starts again at a tenth of its size and has reached full size 0.6 seconds later.
  expect(tree.node.scale).toBeCloseTo(0.1);
  await pass(0.6);
  expect([map.treeList, tree.node.scale]).toEqual([[tree], 1]);
  // The map is shared, so the added tree is removed for good.
  map.deleteForever(record);
  prefab.mockRestore();
});

test('where the fog was lifted, the ground can be walked on', async () => {
  const [fog, cx, cy] = [9, 22, 25];
  // One row for each y and one number for each x, as large as the map, with a single 1 at column
  // 22, row 25.
  const matrix = Array.from({ length: map.data!.mapHeight }, (_, y) =>
    Array.from({ length: map.data!.mapWidth }, (__, x) => Number(x === cx && y === cy)),
  );
  map.data!.addFogArea(fog, matrix);
  // The ground is worked out again after the area was added, so the fog counts when the cell is
  // asked about.
  map.data!.buildStatus();
  const isFree = (): boolean => map.data!.isPassableByWorldPoint(cx, cy);
  expect(isFree()).toBe(false);
  map.unlockFog(fog);
  expect([isFree(), NpcManager.instance.isActiveFogNpc(fog)]).toEqual([true, true]);
});

test('the map waits for its heroes, and its people for them', async () => {
  const { heroInfo } = App.UserController;
  // Copies the heroes out before the list is emptied, so that they can be put back later.
  const [...heroes] = heroInfo.voList;
  const order: string[] = [];
  heroInfo.voList = [];
  MapManager.enterMap(105, FOREST, { x: 1500, y: 1800 });
  expect(fight.auto.autoAttackType).toBe(AutoAttackType.AUTO_FULL);
  map = MapManager.curMap!;
  await until(() => !MapManager.isMapLoading());
  // A task that throws must not keep the one after it from running.
  map.runAfterHeroInfo(() => {
    throw new Error('a task that fails');
  });
  map.runAfterHeroInfo(() => order.push('task'));
  // The event comes while there are still no heroes, so neither the player nor the tasks may
  // start.
  App.EventManager.emitEvent(GameEvent.CREATE_ROLE_SUCCESS);
  await pass(0.3);
  expect([map.mainPlayer, order]).toEqual([null, []]);
  // Takes in the one error that the failing task is expected to log.
  vi.spyOn(console, 'error').mockImplementationOnce(() => {});
  heroInfo.voList = heroes;
  App.EventManager.emitEvent(GameEvent.CREATE_ROLE_SUCCESS);
  const hero = await until(() => map.mainPlayer);
  // The player stands where the map was entered, although his heroes came much later.
  expect([hero.position, order]).toEqual([{ x: 1500, y: 1800 }, ['task']]);
});

test('the last lamp burns from the moment on when its task is done', () => {
  // The second child of the lamp is the part that lights up.
  const [, light] = map.entityLayer.addChild(instantiate(lamp)).children;
  // A mask with only the bit for a finished task set: bit n has the value 2 ** n.
  const flag = 2 ** gameProto.AchieveFlag.ACHIEVE_FLAG_FINISHED;
  // The same lamp hears of all three tasks in turn, so the one that lights it comes last.
  const burning = [1101, 1158, 1159].map((id) => {
    tell(gameProto.s_achieve_list_push_1, { list: [{ id, count: 1, flag }] });
    return light!.active;
  });
  expect(burning).toEqual([false, false, true]);
});
