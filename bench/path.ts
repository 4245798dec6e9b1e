/*
 * Times the game's road seeker against a general A* library on the same grid of rooms. The grid is
 * written twice, as a table of road nodes and as a graph whose links follow the same neighbours.
 * Both sides then search the same sixty pairs of free cells, one after the other in each round,
 * and the median of the rounds' ratios is returned.
 */
import createGraph from 'ngraph.graph';
import { aStar } from 'ngraph.path';
import { Logger } from '../src/framework/log/Logger';
import { AROUND, AStarRoadSeeker } from '../src/game/map/road/AStarRoadSeeker';
import { RoadNode } from '../src/game/map/road/RoadNode';
import { RoadTable } from '../src/game/map/road/RoadTable';
import { median } from './measure';

const [COLUMNS, ROWS] = [60, 40];
const ROUNDS = 25;

/** Rooms with doors, as in the caves: long ways around many walls. */
const isWall = (x: number, y: number): boolean =>
  (x % 10 === 5 && y % 8 !== (x * 3) % 8) || (y % 8 === 4 && x % 10 !== (y * 7) % 10);

interface Cell {
  readonly x: number;
  readonly y: number;
}

/** Ways across a large map, against a general library on the same grid, with the same costs and steps. */
export async function path(): Promise<Record<string, number>> {
  Logger.setTags(0);
  const table = new RoadTable(COLUMNS, ROWS);
  const graph = createGraph<Cell, number>();
  const free: RoadNode[] = [];
  for (let y = 0; y < ROWS; y++) {
    for (let x = 0; x < COLUMNS; x++) {
      const node = new RoadNode(x * 100 + 50, y * 100 + 50, x, y);
      // In column 5 all cells are walls except where y % 8 is 7: (5, 2) is a wall and (5, 7) a
      // door.
      node.value = isWall(x, y) ? 1 : 0;
      table.set(node);
      if (node.value) continue;
      free.push(node);
      // The id counts the cells row by row, so (4, 2) becomes 2 * 60 + 4 = 124. Links and searches
      // have to use the same formula.
      graph.addNode(y * COLUMNS + x, { x, y });
    }
  }
  // Cells outside the table give undefined, which is not 0, so the edge of the map counts as a
  // wall.
  const isFree = (x: number, y: number): boolean => table.get(x, y)?.value === 0;
  for (const { cx, cy } of free) {
    for (const [x, y] of AROUND) {
      // A diagonal step needs both cells beside it free, or it would cut a corner: from (1, 1) to
      // (2, 2) these are (2, 1) and (1, 2).
      if (!isFree(cx + x, cy + y) || (x && y && !(isFree(cx + x, cy) && isFree(cx, cy + y)))) continue;
      graph.addLink(cy * COLUMNS + cx, (cy + y) * COLUMNS + cx + x, x && y ? 14 : 10);
    }
  }
  const finder = aStar<Cell, number>(graph, {
    oriented: true,
    distance: (_from, _to, link) => link.data,
    // In the same unit as the links, ten for a straight step: three across and four down make 70.
    heuristic: (from, to) => (Math.abs(from.data.x - to.data.x) + Math.abs(from.data.y - to.data.y)) * 10,
  });
  const seeker = new AStarRoadSeeker(table);
  // Fixed steps through the free cells, so each run searches the same pairs; the remainder keeps
  // the numbers within the list.
  const pairs = Array.from(
    { length: 60 },
    (_, i) => [free[(i * 37) % free.length]!, free[(i * 911 + 400) % free.length]!] as const,
  );
  const number = ({ cx, cy }: RoadNode): number => cy * COLUMNS + cx;

  const time = (action: () => void): number => {
    // All sixty searches are measured as one, since a single one may be too short for the clock.
    const start = performance.now();
    action();
    return performance.now() - start;
  };
  const ratios: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const plain = time(() => {
      for (const [from, to] of pairs) finder.find(number(from), number(to));
    });
    const own = time(() => {
      for (const [from, to] of pairs) seeker.seekPath(from, to);
    });
    // Both times of a ratio come from the same round, so a machine that is slow for a while
    // affects both.
    ratios.push(own / plain);
  }
  return { path: median(ratios) };
}
