/*
 * Checks the search on six-sided cells and the border lines between ground and obstacles, on small
 * maps drawn as text. The search gets a table filled by hand and needs no agent. The border code
 * reads its cells from the shared agent and its measures from MapRoadUtils, so that test has to
 * start the agent first.
 */
import { expect, test } from 'vitest';
import { Logger } from '../../../framework/log/Logger';
import { AstarHoneycombRoadSeeker } from './AstarHoneycombRoadSeeker';
import { MapRoadUtils } from './MapRoadUtils';
import { ObstacleEdgeUtils } from './ObstacleEdgeUtils';
import { PathFindingAgent } from './PathFindingAgent';
import { RoadNode } from './RoadNode';
import { RoadTable } from './RoadTable';

Logger.setTags(0);

/** "#" is blocked. */
function comb(...rows: readonly string[]): AstarHoneycombRoadSeeker {
  // The first row sets the width for all: a cell beyond it would land on the index of the next
  // row's start.
  const table = new RoadTable(rows[0]!.length, rows.length);
  rows.forEach((row, cy) =>
    [...row].forEach((cell, cx) =>
      table.set(Object.assign(new RoadNode(0, 0, cx, cy), { value: cell === '#' ? 1 : 0 })),
    ),
  );
  return new AstarHoneycombRoadSeeker(table);
}
const cells = (nodes: readonly (RoadNode | null)[]): string => nodes.map((node) => `${node?.cx},${node?.cy}`).join(' ');

test('six neighbours, by the parity of the column', () => {
  const seeker = comb(...Array.from({ length: 12 }, () => '.'.repeat(12)));
  const node = (cx: number, cy: number) => seeker.getRoadNode(cx, cy)!;
  expect(cells(seeker.getRoundNodes(node(4, 7)))).toBe('4,6 5,6 5,7 4,8 3,7 3,6');
  // In an even column the side neighbours lie in rows cy - 1 and cy, in an odd one in cy and cy +
  // 1. The order counts too: clockwise from the top.
  expect(cells(seeker.getRoundNodes(node(5, 7)))).toBe('5,6 6,7 6,8 5,8 4,8 4,7');
  expect(seeker.getHoneyPoint(node(3, 2))).toEqual({ x: 4, y: 1 });
  expect(seeker.getNodeByHoneyPoint(4, 1)).toBe(node(3, 2));
});

test('ways go around what is blocked, with room for the body, and are shortened', () => {
  const seeker = comb('........', '..####..', '..####..', '........', '........');
  const [start, target] = [seeker.getRoadNode(0, 1)!, seeker.getRoadNode(7, 1)!];
  const path = seeker.seekPath(start, target);
  expect([path[0], path.at(-1)]).toEqual([start, target]);
  expect(path.every((node, i) => !node.value && (!i || seeker.getRoundNodes(path[i - 1]!).includes(node)))).toBe(true);
  // Taken before shortening, which changes the list in place and returns the same one.
  const steps = path.length;
  expect(seeker.getOptimizePath(path)).toBe(path);
  expect(path.length).toBeLessThan(steps);
  expect(seeker.seekPath(start, seeker.getRoadNode(3, 1))).toEqual([]);
  expect(seeker.seekPath2(start, seeker.getRoadNode(3, 1)).at(-1)?.value).toBe(0);
  // The free strips above and below the block are one and two rows deep, too little for a radius
  // of 3.
  expect(seeker.seekPath(start, target, 3)).toEqual([]);
});

test.each([
  ['an empty map has four sides', ['...', '...'], 4],
  ['a single rock too', ['.....', '.....', '..#..', '.....'], 8],
  ['a wall has long ones', ['.....', '.###.', '.....'], 8],
  ['rocks that touch at a corner keep it', ['....', '.#..', '..#.', '....'], 12],
  ['no border runs along the edge of the map', ['#..', '...'], 6],
])('the end of the ground: %s', (_name, rows, lines) => {
  const [columns, count] = [rows[0]!.length, rows.length];
  PathFindingAgent.instance.init(
    { mapWidth: columns * 100, mapHeight: count * 100, tileWidth: 100, tileHeight: 100, columns, rows: count },
    rows.map((row) => [...row].map((cell) => (cell === '#' ? 1 : 0))),
  );
  // Spares the wait for frames: one call builds up to 20 columns, enough for these maps.
  (PathFindingAgent.instance as unknown as { build(): void }).build();
  const edge = ObstacleEdgeUtils.getObstacleEdge();
  // Rocks that touch give 12: four sides of the map and four for each rock, as their common corner
  // isn't merged away.
  expect(edge.length).toBe(lines);
  expect(edge.every(({ start, end }) => start.x === end.x || start.y === end.y)).toBe(true);
  expect(MapRoadUtils.instance.row).toBe(count);
});
