/*
 * Moves a hero about in a running world and checks how the ground answers him: walls, fog and
 * bushes. The world is started once, from assets on the disk, and all tests share its map and
 * hero. Each test puts the hero somewhere, lets time pass so that the map can follow, and then
 * looks at nodes, paths or spies.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import { App } from '../src/App';
import { host } from '../src/engine/assets/source';
import { Animation } from '../src/engine/components/Animation';
import { DiskSource } from '../src/engine/host/DiskSource';
import { RigidBody } from '../src/engine/physics/RigidBody';
import { MapHelper } from '../src/game/map/MapHelper';
import { MapManager } from '../src/game/map/MapManager';
import { PathFindingAgent } from '../src/game/map/road/PathFindingAgent';
import { TouchPlayerCom } from '../src/game/map/tiled/TouchPlayerCom';
import type { WorldMap } from '../src/game/map/WorldMap';
import { showWorld } from '../src/game/modules/gallery/showWorld';
import type { MyPlayer } from '../src/game/unit/actor/player/MyPlayer';
import { SystemManager } from '../src/manager/SystemManager';
import { registerAll } from '../src/registerAll';
import { pass, until } from './boot';

const FOREST = 2;
/** In front of the fog, and under it. */
const EDGE = { x: 1150, y: 3250 };
const HIDDEN = { x: 750, y: 2850 };

let map: WorldMap;
let hero: MyPlayer;

beforeAll(async () => {
  host.source = new DiskSource('assets');
  registerAll();
  SystemManager.instance.startup();
  const shown = vi.fn();
  // Not awaited itself: its end shows as a call of the mock, so that `until` does the waiting.
  void showWorld(FOREST, 0).then(shown);
  await until(() => shown.mock.calls.length);
  hero = await until(() => MapManager.curMap?.mainPlayer);
  map = MapManager.curMap!;
  await pass(1);
}, 30_000);

/**
 * Gives the distance of each active wall from x along the horizontal axis only; the height plays
 * no part.
 */
const wallsNear = (x: number): number[] =>
  map.mapLayer.children
    .filter((node) => node.active && node.getComponent(RigidBody))
    .map((wall) => Math.abs(wall.x - x));

test('walls stand only where the camera is', async () => {
  hero.setPosition({ x: 1500, y: 1500 });
  // More than ten walls must stand first, because the maximum of an empty list is -Infinity and
  // would pass as less than 1600.
  await until(() => wallsNear(1500).length > 10);
  expect(Math.max(...wallsNear(1500))).toBeLessThan(1600);
  // A wall left standing at 1500 would now be 2500 away and break the limit.
  hero.setPosition({ x: 4000, y: 1500 });
  await pass(2);
  expect(Math.max(...wallsNear(4000))).toBeLessThan(1600);
});

test('a fog gives way only to a hero who is strong enough, and then the ground under it can be walked on', async () => {
  const tip = vi.spyOn(App, 'showTip').mockImplementation(() => {});
  const isOpen = (): boolean => MapHelper.isPassablePoint(HIDDEN, HIDDEN, hero);
  const way = (): number => PathFindingAgent.instance.seekPath(EDGE.x, EDGE.y, HIDDEN.x, HIDDEN.y).length;
  const level = vi.spyOn(hero.data, 'level', 'get').mockReturnValue(4);
  // Starts 500 to the right of the edge, so that the hero comes up to the fog instead of beginning
  // beside it.
  hero.setPosition({ x: 1650, y: 3250 });
  await pass(1.5);
  hero.setPosition(EDGE);
  await pass(1.5);
  // The tip comes once, although he stands at the edge for a while. A path of length 0 means that
  // no way leads there.
  expect([tip.mock.calls, isOpen(), way()]).toEqual([[['5级才能驱散这片迷雾']], false, 0]);

  level.mockReturnValue(5); // while he stands there
  await pass(3);
  expect([isOpen(), way() > 2, map.fogLayer.getChildByName('partingFog')]).toEqual([true, true, null]);
});

test('a bush rustles when the hero walks into it, and not while he stands there', async () => {
  const bush = map.entityLayer.children.find((node) => node.getComponent(TouchPlayerCom))!;
  // The spy only counts; the animation still plays.
  const play = vi.spyOn(bush.getComponent(Animation)!, 'play');
  // Each row has the offset from the bush and the total of plays so far. Staying adds none, nor
  // does leaving to 600, but coming back makes it 2.
  for (const [x, times] of [
    [0, 1],
    [0, 1],
    [600, 1],
    [0, 2],
  ] as const) {
    hero.setPosition({ x: bush.x + x, y: bush.y + 5 });
    await pass(1.5);
    expect(play).toHaveBeenCalledTimes(times);
  }
});
