import type { Point } from '../../../../engine/node/space';

const [COLUMNS, ROWS] = [41, 41];
/** Pixels. Neighbouring columns share their slanted edges. */
const [WIDTH, HEIGHT] = [113, 102];
const COLUMN_STEP = 85;

/** Columns and rows to the neighbours of even and odd columns, from the lower right upwards and round. */
// biome-ignore format: a table
const BESIDE: readonly (readonly (readonly [number, number])[])[] = [
  [[1, 0], [1, -1], [0, -1], [-1, -1], [-1, 0], [0, 1]],
  [[1, 1], [1, 0], [0, -1], [-1, 0], [-1, 1], [0, 1]],
];

const getIndex = (column: number, row: number): number => row * COLUMNS + column;
const getGridPosByIndex = (cell: number): Point => ({ x: cell % COLUMNS, y: Math.floor(cell / COLUMNS) });
const isInside = (column: number, row: number): boolean => column >= 0 && row >= 0 && column < COLUMNS && row < ROWS;

const neighbours = Array.from({ length: COLUMNS * ROWS }, (_, cell) => {
  const { x, y } = getGridPosByIndex(cell);
  return BESIDE[x % 2]!.flatMap(([right, down]) =>
    isInside(x + right, y + down) ? getIndex(x + right, y + down) : [],
  );
});

const size = { width: (COLUMNS - 1) * COLUMN_STEP + WIDTH, height: ROWS * HEIGHT + HEIGHT / 2 };
/** The middle of a cell, from the middle of the map, y upwards. */
function getPos(cell: number): Point {
  const { x, y } = getGridPosByIndex(cell);
  return {
    x: x * COLUMN_STEP + (WIDTH - size.width) / 2,
    y: (size.height - HEIGHT) / 2 - y * HEIGHT - (x % 2) * (HEIGHT / 2),
  };
}

/** The corners of a cell around its middle. */
const CORNERS: readonly Point[] = [
  { x: -WIDTH / 2, y: 0 },
  { x: WIDTH / 2 - COLUMN_STEP, y: HEIGHT / 2 },
  { x: COLUMN_STEP - WIDTH / 2, y: HEIGHT / 2 },
  { x: WIDTH / 2, y: 0 },
  { x: COLUMN_STEP - WIDTH / 2, y: -HEIGHT / 2 },
  { x: WIDTH / 2 - COLUMN_STEP, y: -HEIGHT / 2 },
];

/** By the even-odd rule. */
function isPointInPolygon({ x, y }: Point, polygon: readonly Point[]): boolean {
  let isInside = false;
  let before = polygon.at(-1);
  for (const corner of polygon) {
    if (
      before &&
      corner.y > y !== before.y > y &&
      x < ((before.x - corner.x) * (y - corner.y)) / (before.y - corner.y) + corner.x
    )
      isInside = !isInside;
    before = corner;
  }
  return isInside;
}

/** The cells whose boxes touch a part of the map, given by its middle and its size. */
function cellsIn(middle: Point, width: number, height: number): readonly number[] {
  const first = getPos(0);
  const among = (index: number, count: number): number => Math.min(count - 1, Math.max(0, index));
  const left = among(Math.ceil((middle.x - width / 2 - WIDTH / 2 - first.x) / COLUMN_STEP), COLUMNS);
  const right = among(Math.floor((middle.x + width / 2 + WIDTH / 2 - first.x) / COLUMN_STEP), COLUMNS);
  const cells: number[] = [];
  for (let column = left; column <= right; column++) {
    const top = first.y - (column % 2) * (HEIGHT / 2);
    const from = among(Math.ceil((top - middle.y - height / 2 - HEIGHT / 2) / HEIGHT), ROWS);
    const to = among(Math.floor((top - middle.y + height / 2 + HEIGHT / 2) / HEIGHT), ROWS);
    for (let row = from; row <= to; row++) cells.push(getIndex(column, row));
  }
  return cells;
}

/** The cell at a point of the map, -1 beside it. */
function cellAt(point: Point): number {
  const isHit = (cell: number): boolean => {
    const { x, y } = getPos(cell);
    return isPointInPolygon({ x: point.x - x, y: point.y - y }, CORNERS);
  };
  return cellsIn(point, 0, 0).find(isHit) ?? -1;
}

/**
 * The map of the campaign: 41 rows of 41 cells with six corners, numbered row by row from the upper left. Odd columns stand
 * half a cell lower.
 */
export const CampaignMapHelper = {
  GRID_COUNT_WIDTH: COLUMNS,
  GRID_COUNT_HEIGHT: ROWS,
  GRID_WIDTH: WIDTH,
  GRID_HEIGHT: HEIGHT,
  COUNT: COLUMNS * ROWS,
  /** Pixels of the whole map. */
  size,
  getIndex,
  getGridPosByIndex,
  getPos,
  /** At most six. Their order decides between cells that are equally near. */
  getNeighborList: (cell: number): readonly number[] => neighbours[cell] ?? [],
  isPointInPolygon,
  cellsIn,
  cellAt,
};
