/*
 * Walks a fake unit around a wall with the real path finder and a real `NavMove`. The way is found
 * on a small grid, then `update` is called frame by frame until it returns false, and the
 * receiver's calls are counted at the end.
 */
import { expect, test, vi } from 'vitest';
import { testTables } from '../../../config/autoCFG/testTables';
import type { Point } from '../../../engine/node/space';
import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import type { Unit } from '../../unit/base/Unit';
import { PathFindingAgent } from '../road/PathFindingAgent';
import { NavMove } from './NavMove';

Logger.setTags(0);
testTables({ CFG_GlobalDefine: { 1: { id: 1, keyCol: 'move_ms', valueCol: 200 } } });

test('a unit is led around a wall to the last corner of its way', () => {
  const rows = ['......', '..##..', '..##..', '......'];
  PathFindingAgent.instance.init(
    { mapWidth: 600, mapHeight: 400, tileWidth: 100, tileHeight: 100, columns: 6, rows: 4 },
    rows.map((row) => [...row].map((cell) => (cell === '#' ? 1 : 0))),
  );
  for (let i = 0; i < 5; i++) framework.timer._update();

  let position: Point = { x: 50, y: 250 };
  // `navTo` reads only `x` and `y` of the node, so the position stands in for it. Both are getters
  // because `setPosition` puts a new object in place of the old one.
  const unit = {
    get node() {
      return position;
    },
    get position() {
      return position;
    },
    setPosition: (place: Point) => {
      position = { ...place };
    },
    isValidUnit: () => true,
    // The main player would make `walkByRoad` ask `HeroManager` whether he is steered by hand.
    isMainPlayer: () => false,
    data: { acModel: { getMoveMs: () => 30 }, absorbData: {} },
  } as unknown as Unit;
  const receiver = {
    onStartNavMove: vi.fn(),
    onStopNavMove: vi.fn(),
    onNavMoveSuccess: vi.fn(),
    onNavMoveDirection: vi.fn(),
  };
  const mover = new NavMove(receiver);
  expect(mover.navTo(unit, 300, 550, 150, 0)[0]).toHaveLength(4);

  // Columns 2 and 3 and rows 1 and 2 of 100 pixels each are blocked. The comparisons are strict,
  // so walking along the edge is allowed.
  const isInWall = ({ x, y }: Point): boolean => x > 200 && x < 400 && y > 100 && y < 300;
  let frames = 0;
  // `update` returns undefined while the unit walks, hence the comparison with false. The count
  // ends the loop if it never arrives.
  while (mover.update(1 / 60) !== false && frames++ < 1000) expect(isInWall(position)).toBe(false);
  expect(frames).toBeLessThan(160); // about 640 pixels at 5 a frame
  expect(Math.hypot(position.x - 550, position.y - 150)).toBeLessThanOrEqual(1);
  expect(
    [receiver.onStartNavMove, receiver.onStopNavMove, receiver.onNavMoveSuccess].map((f) => f.mock.calls.length),
  ).toEqual([1, 1, 1]);
  // Arriving has cleared the path and the unit, so another call changes nothing.
  expect(mover.update(1)).toBe(false);
});
