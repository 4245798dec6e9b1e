/*
 * Checks the ground of a map and the view of it: what kind of cell lies where, how explored fog
 * gets its edges, which things are shown, and how the camera moves. Time is driven by hand,
 * through `stage.step`, the frame timer or fake timers, so results don't hang on real frames. The
 * stage, `MapRoadUtils` and `QuadtreeManager` are shared by the tests, so each test sets up or
 * empties what it uses.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { Node } from '../../engine/node/Node';
import { stage } from '../../engine/node/Stage';
import { framework } from '../../framework/Framework';
import { CameraController, MoveType } from '../camera/CameraController';
import { CameraShake } from '../camera/CameraShake';
import { DenseFogMap } from './hideMap/DenseFogMap';
import { MapAreaType } from './MapDefine';
import { QuadtreeManager } from './quadtree/QuadtreeManager';
import { MapRoadUtils } from './road/MapRoadUtils';
import { TileMapData } from './tiled/TileMapData';

// Nodes and cameras left on the shared stage would otherwise be stepped along with those of the
// next test.
beforeEach(() => stage.clear());

test('a cell is what lies on top: walls over fog over towns over boss arenas', () => {
  // Each column adds one layer to the one before: cell 0 has only the arena, cell 1 also the town,
  // cell 2 also fog, cell 3 also a wall. The expected row therefore reads off the order of
  // precedence, and cell 4, beyond the map's width of 4, gives -1.
  const config = {
    boss_grid_list: { 7: [[1, 1, 1, 1]] },
    city_type: [[0, 1, 1, 1]],
    fog_grid_list: { 3: [[0, 0, 1, 1]] },
    impassable_area: [[0, 0, 0, 1]],
    boss_rect: { 2: [-1, 2, -1, 0], 5: [0, 1, -1, 0] },
  } as const;
  MapRoadUtils.instance.updateMapInfo(400, 100, 100, 100);
  const data = new TileMapData(4, 1, 100, 100, config as never);
  const row = (): number[] => {
    data.buildStatus();
    return [0, 1, 2, 3, 4].map((x) => data.getMapAreaStatusByWorldPoint(x, 0));
  };
  const { BOSS_AREA, SAFE_AREA, FOG_AREA, IMPASSABLE_AREA } = MapAreaType;
  expect(row()).toEqual([BOSS_AREA, SAFE_AREA, FOG_AREA, IMPASSABLE_AREA, -1]);
  // Fog blocks the way just as a wall does, until it is lifted.
  expect(data.blockedCells).toEqual([[0, 0, 1, 1]]);
  // With fog 3 lifted, the town beneath it shows in cell 2. `row` builds the status anew before
  // reading it.
  data.setFogAreaActive(3, true);
  expect(row()[2]).toBe(SAFE_AREA);
  // These places count 100 to a cell. The last one gets 1, which is no key of `boss_rect`.
  expect([50, 150, 350].map((x) => data.getBossGridListByWorldPoint(x, 50))).toEqual([2, 5, 1]);
});

test('explored ground has soft edges, told in one batch', () => {
  // Must precede the constructor, which already tells of all 400 boxes and so starts the timer.
  // The 9 boxes changed afterwards join the same batch, hence a single call.
  vi.useFakeTimers();
  const told = vi.fn();
  const fog = new DenseFogMap(20, 20, null, told);
  fog.setBoxActive(5, 5, true);
  // Order is the middle row, then y - 1, then y + 1, each with x at 5, 4, 6. The box at (4, 5)
  // touches the explored one with both right corners: 1 + 4 = 5.
  const around = [0, -1, 1].flatMap((y) => [0, -1, 1].map((x) => fog.numOf(5 + x, 5 + y)));
  expect(around).toEqual([15, 5, 10, 3, 1, 2, 12, 4, 8]);
  vi.runAllTimers();
  expect(told).toHaveBeenCalledTimes(1);
  vi.useRealTimers();
});

test('things of the map are shown only in view; people also ask whether they can be met', () => {
  const trees = QuadtreeManager.instance;
  // The manager is a singleton, so whatever was added to it earlier has to go first.
  trees.removeAllData();
  const [near, far, npc] = ['near', 'far', 'npc'].map((name) => stage.root.addChild(new Node(name))) as [
    Node,
    Node,
    Node,
  ];
  let met = false;
  trees.addTree({ x: 100, y: 100, width: 50, height: 50 }, near);
  trees.addTree({ x: 5000, y: 100, width: 50, height: 50 }, far);
  trees.addNpc(
    { x: 200, y: 100, width: 50, height: 50 },
    npc,
    { showSelfNode: () => {}, hideSelfNode: () => {} },
    () => met,
  );
  // Reads the nodes only after three ticks of the frame timer, which leaves time for work put off
  // to later frames.
  const look = (x: number, force = false): boolean[] => {
    trees.update({ x, y: 0, width: 1400, height: 800 }, force);
    for (let i = 0; i < 3; i++) framework.timer._update();
    return [near.active, far.active, npc.active];
  };
  expect(look(0)).toEqual([true, false, false]);
  met = true;
  expect(look(50)).toEqual([true, false, false]); // too near to look again
  expect(look(50, true)).toEqual([true, false, true]);
  // The far tree at 5000 is now close by, and the near one at 100 has to vanish.
  expect(look(4800)).toEqual([false, true, false]);
  // Five steps with a single tick each: the near tree, hidden by the last look, must return
  // without the view ever pausing.
  for (let x = 400; x >= 0; x -= 100) {
    trees.update({ x, y: 0, width: 1400, height: 800 });
    framework.timer._update();
  }
  expect(near.active).toBe(true); // also while the view moves with every frame
  trees.removeAllData();
});

test('the camera stays within the map, centres a small one, and never swings beyond its goal', () => {
  const camera = stage.root.addChild(new Node()).addComponent(CameraController);
  camera.init(0);
  camera.mapSize = { width: 6000, height: 400 };
  camera.setViewToPoint(100, 200);
  // Point 100 lies too near the left edge, so x is held at 0. The map is only 400 high, and -184
  // fits a centred view of 768: (400 - 768) / 2.
  expect(camera.getCameraPosition()).toEqual({ x: 0, y: -184 });
  const hero = stage.root.addChild(new Node());
  hero.setPosition(3000, 200);
  camera.setTarget(hero, MoveType.QuickTween);
  // Steps of 10 seconds are far longer than a frame; motion scaled by time without a limit would
  // shoot past 3000.
  for (let i = 0; i < 20; i++) stage.step(10);
  expect(camera.getCenterPosition().x).toBe(3000);
  camera.setZoomToValue(0.85);
  for (let i = 0; i < 60; i++) stage.step(0.1);
  expect(camera.zoomRatio).toBe(0.85);
  vi.spyOn(console, 'log').mockImplementationOnce(() => {});
  // Taking a whole 1 from 0.85 would end below 0, yet the ratio has to stay positive.
  camera.testZoomSub(1);
  expect(camera.zoomRatio).toBeGreaterThan(0);
});

test('a blow shakes the camera, which then comes to rest where it was', () => {
  const camera = stage.root.addChild(new Node()).addComponent(CameraController);
  camera.node.addComponent(CameraShake);
  // The view rests in the middle of a large map, so its borders can't hold back the swing.
  camera.mapSize = { width: 6000, height: 4000 };
  camera.setViewToPoint(3000, 2000);
  const rest = camera.getCameraPosition();
  camera.shake(1, 50, 0.1);
  // Distance from rest over 60 frames, one second in all. The first 6 must show a swing of more
  // than 1, and the last may be off by less than 2.
  const seen = Array.from({ length: 60 }, () => {
    stage.step(1 / 60);
    const { x, y } = camera.getCameraPosition();
    return Math.hypot(x - rest.x, y - rest.y);
  });
  expect(Math.max(...seen.slice(0, 6))).toBeGreaterThan(1);
  expect(seen.at(-1)).toBeLessThan(2);
});

test('the camera visits places in turn, tells when it has arrived, and stays where it is between two maps', () => {
  const camera = stage.root.addChild(new Node()).addComponent(CameraController);
  const arrived = vi.fn();
  // Without `init` and a map size the target is ignored, and the camera stays at the origin.
  camera.setTargetPoint({ x: 9, y: 9 });
  expect(camera.getCameraPosition()).toEqual({ x: 0, y: 0 });
  camera.init(0);
  camera.mapSize = { width: 6000, height: 4000 };
  camera.setViewToPoint(1000, 1000);
  const hero = stage.root.addChild(new Node());
  hero.setPosition(3000, 2000);
  // A target may be a node or a plain point. After 30 steps of 0.1 seconds the view is centred on
  // the first, and arrival has been told once.
  camera.targetList.push(hero, { x: 2000, y: 1000 });
  camera.moveCmpCallBack = arrived;
  for (let i = 0; i < 30; i++) stage.step(0.1);
  expect([camera.getCenterPosition(), arrived.mock.calls.length]).toEqual([{ x: 3000, y: 2000 }, 1]);
});
