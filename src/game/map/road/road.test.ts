/*
 * Drives path finding through the shared agent, from pixels to cells and back, on maps drawn as
 * text. The agent builds its table on the frame timer, so a test has to run frames before it can
 * search. Positions go in as pixels with y upwards, and results are compared as texts of columns
 * and rows, counted from the top.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { framework } from '../../../framework/Framework';
import { Logger } from '../../../framework/log/Logger';
import { MapRoadUtils } from './MapRoadUtils';
import { PathFindingAgent } from './PathFindingAgent';
import type { RoadNode } from './RoadNode';

const agent = PathFindingAgent.instance;
const frames = (count: number): void => {
  for (let i = 0; i < count; i++) framework.timer._update();
};

/** A map drawn in letters: "#" is blocked. Cells of 100 pixels. */
function open(...rows: readonly string[]): void {
  const [columns, count] = [rows[0]!.length, rows.length];
  const size = {
    mapWidth: columns * 100,
    mapHeight: count * 100,
    tileWidth: 100,
    tileHeight: 100,
    columns,
    rows: count,
  };
  agent.init(
    size,
    rows.map((row) => [...row].map((cell) => (cell === '#' ? 1 : 0))),
  );
  // A slice of 20 columns is built on each fifth frame: 6 columns take 5 frames, 45 take 15.
  frames(5 * Math.ceil(columns / 20));
}

const cells = (path: readonly RoadNode[]): string => path.map(({ cx, cy }) => `${cx},${cy}`).join(' ');
/** From cell to cell. */
const seek = (from: readonly [number, number], to: readonly [number, number], body = 0): [string, string] => {
  const [start, end] = [from, to].map(([x, y]) => MapRoadUtils.instance.getPixelByWorldPoint(x, y)) as [never, never];
  const { x, y } = start as { x: number; y: number };
  const target = end as { x: number; y: number };
  // The body is passed as width and as height, so the height decides the radius: max(body / 2,
  // body).
  const [short, full] = agent.seekPath2(x, y, target.x, target.y, 0, body, body);
  return [cells(short), cells(full)];
};

beforeEach(() => {
  Logger.setTags(0);
  // Also stops a build that a test left half done; the agent is the same one throughout.
  agent.clear();
});

test('pixels, cells and grid points name the same places', () => {
  const roads = MapRoadUtils.instance;
  roads.updateMapInfo(1200, 1200, 120, 120);
  const cell = (x: number, y: number) => Object.values(roads.getWorldPointByPixel(x, y));
  // Row 0 is at the top: (1200 - 1080.1) / 120 stays below 1, while 1080 exactly gives row 1.
  // Pixel y 0 gives row 10, one past the last.
  expect([cell(0, 1200), cell(119.9, 1080.1), cell(120, 1080), cell(0, 0)]).toEqual([
    [0, 0],
    [0, 0],
    [1, 1],
    [0, 10],
  ]);
  expect([roads.getPixelByWorldPoint(0, 0), roads.getPixelByWorldPoint(3, 9)]).toEqual([
    { x: 60, y: 1140 },
    { x: 420, y: 60 },
  ]);
  expect(roads.getGridPointByWorldPoint(5, 9)).toEqual({ x: 5, y: 1 });
  roads.dispose();
  expect([roads.isReady, roads.getPixelByWorldPoint(3, 4)]).toEqual([false, { x: 0, y: 0 }]);
});

test('ways go around walls without cutting corners, and are shortened where the walker sees past', () => {
  open('......', '..##..', '..##..', '......');
  // A step from 1,1 to 2,0 would cut the wall's corner. The way below the wall is equally long, so
  // this also pins which of the two wins.
  expect(seek([0, 1], [5, 2])).toEqual(['0,1 1,0 4,0 5,2', '0,1 1,0 2,0 3,0 4,0 5,1 5,2']);
  open('.....', '.....', '.....');
  expect(seek([0, 0], [4, 1])[0]).toBe('0,0 4,1');
});

test('to a place that cannot be reached the way ends as near as it gets; a wide body keeps away from walls', () => {
  open('....#..', '....#..', '....#..');
  expect(seek([0, 1], [6, 1])[1]).toBe('0,1 1,1 2,1 3,1');
  // Same wall, but the strict search returns nothing where seekPath2 stops beside it.
  expect(agent.seekPath(50, 150, 650, 150)).toEqual([]);
  open('.......', '.......', '...#...', '.......', '.......', '.......', '.......');
  // Radius 2 comes from ceil((160 - 50) / 100). The pattern names the four cells that share a side
  // with the rock.
  expect(seek([1, 2], [5, 2], 160)[1]).not.toMatch(/3,1|3,3|2,2|4,2/);
});

test('a large map is built in slices, and can be searched meanwhile', () => {
  const done = vi.fn();
  const size = { mapWidth: 4500, mapHeight: 100, tileWidth: 100, tileHeight: 100, columns: 45, rows: 1 };
  agent.init(size, [Array(45).fill(0)], done);
  expect(agent.seekPath(50, 50, 1950, 50)).toEqual([]);
  frames(5);
  // Pixel 1950 is in column 19, the last of the first slice; 2050 is in column 20, which still
  // counts as blocked.
  expect(agent.seekPath(50, 50, 1950, 50)).toHaveLength(20);
  expect(agent.seekPath(50, 50, 2050, 50)).toEqual([]);
  // Frame 14 in all: 40 columns stand, and the last five come with frame 15.
  frames(9);
  expect(done).not.toHaveBeenCalled();
  frames(1);
  expect([done.mock.calls.length, agent.getRoadNode(44, 0)?.px, agent.getRoadNode(45, 0)]).toEqual([1, 4450, null]);
});

test('testers can watch a search step by step: it goes the way that a search at once finds', () => {
  vi.useFakeTimers();
  open('......', '..##..', '......');
  const seen: string[] = [];
  let found: readonly RoadNode[] | null = null;
  const wait = (): void => {
    // Moves both clocks: 20 ms is more than the interval of 10, then the game's timer gets its
    // frame.
    vi.advanceTimersByTime(20);
    framework.timer._update();
  };
  agent.testSeekRoad(
    50,
    150,
    550,
    150,
    0,
    ({ current, path }) => {
      seen.push(cells([current]));
      // Overwritten at each step, so the last path remains for the comparison.
      found = path;
    },
    10,
  );
  for (let i = 0; i < 40; i++) wait();
  expect(seen.at(-1)).toBe('5,1');
  expect(cells(found!)).toBe(seek([0, 1], [5, 1])[1]);
  vi.useRealTimers();
});
