import type { CellRange, MapConfig, Matrix } from '../../src/game/map/MapDefine';
import { COLUMNS, ROWS } from './Canvas';
import { FOG_RANGE, type Land } from './lands';

export const emptyMatrix = (): Matrix => Array.from({ length: ROWS }, () => new Array<number>(COLUMNS).fill(0));

/** 1 in the cells of a circle. */
export const around = (matrix: Matrix, [x, y]: readonly [number, number], radius: number): Matrix =>
  matrix.map((row, cy) => row.map((_, cx) => (Math.hypot(cx - x, cy - y) <= radius ? 1 : 0)));

const square = ([x, y]: readonly [number, number], by: number): CellRange => [x - by - 1, x + by, y - by - 1, y + by];

/** Cells of an area beside others that don't belong to it. */
function edgeOf(area: Matrix): [x: number, y: number][] {
  const isFree = (cx: number, cy: number): boolean => area[cy]?.[cx] === 0;
  return area.flatMap((row, cy) =>
    row.flatMap((cell, cx): [number, number][] =>
      cell && (isFree(cx - 1, cy) || isFree(cx + 1, cy) || isFree(cx, cy - 1) || isFree(cx, cy + 1)) ? [[cx, cy]] : [],
    ),
  );
}

/** What each part of a land is. `fog` is the number of its fog, 0 for none. */
export function configOf({ arrival, boss }: Land, fog: number, blocked: Matrix): MapConfig {
  const regions = { 2: square(arrival, 4), ...(boss ? { 3: square(boss, 6) } : {}) };
  const [left, right, top, bottom] = FOG_RANGE;
  const isFogged = (cx: number, cy: number): boolean => cx > left && cx <= right && cy > top && cy <= bottom;
  const fogged = blocked.map((row, cy) => row.map((_, cx) => (isFogged(cx, cy) ? 1 : 0)));
  return {
    impassable_area: blocked,
    edge_impassable_area: edgeOf(blocked),
    outside_area: around(blocked, arrival, 99),
    city_type: around(blocked, arrival, boss ? 3 : 14),
    boss_rect: regions,
    region_area_rect: regions,
    ...(boss ? { boss_grid_list: { 1: around(blocked, boss, 6) } } : {}),
    ...(fog && {
      fog_grid_list: { [fog]: fogged },
      edge_fog_area: { [fog]: edgeOf(fogged) },
      fog_rect: { [fog]: [left, right, top, bottom, left + 1, bottom] },
    }),
  };
}
