import type { CellRange, MapConfig, Matrix } from '../../src/game/map/MapDefine';
import { AROUND, BESIDE, type Cell, type Plan } from './Plan';

/** Half the width of the heart of a place, where the camera comes nearer. */
const HEART = 4;

export const matrixOf = ({ columns, rows }: Plan, isIn: (x: number, y: number) => boolean): Matrix =>
  Array.from({ length: rows }, (_, y) => Array.from({ length: columns }, (__, x) => Number(isIn(x, y))));

const circle = (plan: Plan, [x, y]: Cell, radius: number): Matrix =>
  matrixOf(plan, (cx, cy) => Math.hypot(cx - x, cy - y) < radius);

const cellsOf = (area: Matrix): Cell[] =>
  area.flatMap((row, y) => row.flatMap((cell, x): Cell[] => (cell ? [[x, y]] : [])));

/** Cells of an area beside others that don't belong to it. */
const edgeOf = (area: Matrix): Cell[] =>
  cellsOf(area).filter(([x, y]) => BESIDE.some(([dx, dy]) => area[y + dy]?.[x + dx] === 0));

/** A region's lower bounds lie outside. */
const square = ([x, y]: Cell, by: number): CellRange => [x - by - 1, x + by, y - by - 1, y + by];

/** What the fog hides: all that is reached from the secret without leaving through its mouth, and what stands around. */
function foggedOf(plan: Plan, blocked: Matrix): Matrix | null {
  if (!plan.secret) return null;
  const key = (x: number, y: number): number => y * plan.columns + x;
  const inside = new Set<number>();
  const queue = [plan.secret];
  for (const [x, y] of queue) {
    if (inside.has(key(x, y))) continue;
    inside.add(key(x, y));
    if (plan.isMouth(x, y)) continue;
    // Also under the things that stand there, but not out over the land's heights.
    for (const [dx, dy] of AROUND) if (!plan.isBlocked(x + dx, y + dy)) queue.push([x + dx, y + dy]);
  }
  const isBeside = (x: number, y: number): boolean => AROUND.some(([dx, dy]) => inside.has(key(x + dx, y + dy)));
  return matrixOf(plan, (x, y) => inside.has(key(x, y)) || (!!blocked[y]![x] && isBeside(x, y)));
}

/** The smallest range that holds an area, and the cell on which its cover hangs. */
function rangeOf(area: Matrix): readonly [number, number, number, number, number, number] {
  const cells = cellsOf(area);
  const [xs, ys] = [cells.map(([x]) => x), cells.map(([, y]) => y)];
  const [left, right, top, bottom] = [Math.min(...xs) - 1, Math.max(...xs), Math.min(...ys) - 1, Math.max(...ys)];
  return [left, right, top, bottom, left + 1, bottom];
}

/** What each cell of a map is. `fog` is the number of its fog. */
export function configOf(plan: Plan, fog: number, blocked: Matrix): MapConfig {
  const { arrival, bosses, town, lair } = plan;
  // Region 1 is everywhere else.
  const regions = Object.fromEntries(
    [square(arrival, HEART), ...bosses.map((boss) => square(boss, lair))].map((range, i) => [i + 2, range]),
  );
  const safe = circle(plan, arrival, town);
  const fogged = foggedOf(plan, blocked);
  return {
    impassable_area: blocked,
    edge_impassable_area: edgeOf(blocked),
    city_type: safe,
    // The client stamps it over the town, so it must leave the town out.
    outside_area: safe.map((row) => row.map((cell) => 1 - cell)),
    boss_rect: regions,
    region_area_rect: regions,
    boss_grid_list: Object.fromEntries(bosses.map((boss, i) => [i + 1, circle(plan, boss, lair)])),
    ...(fogged && {
      fog_grid_list: { [fog]: fogged },
      edge_fog_area: { [fog]: edgeOf(fogged) },
      fog_rect: { [fog]: rangeOf(fogged) },
    }),
  };
}
