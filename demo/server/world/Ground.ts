import { readFileSync } from 'node:fs';
import { strFromU8, unzipSync } from 'fflate';
import { type MapConfig, type Matrix, TILE_HEIGHT, TILE_WIDTH } from '../../../src/game/map/MapDefine';
import { PLANS } from '../../maps/lands';
import { distance, type Place, towards } from './Line';

const ARCHIVE = new URL('../../../assets/mainRes/config/map.bin', import.meta.url);
/** Pixels between two looks at a straight way. */
const LOOK = 25;
/** Nobody gets through more solid ground than a cell across its corners. */
const THICK = 1.5 * TILE_WIDTH;
const GOLDEN_ANGLE = Math.PI * (3 - Math.sqrt(5));
/** Pixels between places where somebody could stand, and how many are looked at. */
const SEED = 40;
const LOOKS_BESIDE = 500;
const AROUND = [-1, 0, 1].flatMap((dy) => [-1, 0, 1].map((dx) => [dx, dy] as const)).filter(([dx, dy]) => dx || dy);

/** Pixels from somebody's feet to the corners of the ground that he takes. */
const BODY = [-20, 20].flatMap((dx) => [-16, 16].map((dy) => [dx, dy] as const));

/** What can be walked on, as the map tells the client, too. Cells count from the upper left corner. */
export class Ground {
  private readonly walls: Matrix;
  readonly columns: number;
  readonly rows: number;

  constructor(private readonly config: Pick<MapConfig, 'impassable_area' | 'city_type' | 'fog_grid_list'>) {
    this.walls = config.impassable_area!;
    this.rows = this.walls.length;
    this.columns = this.walls[0]!.length;
  }

  /** The middle of a cell. */
  middle(column: number, row: number): Place {
    return { x: (column + 0.5) * TILE_WIDTH, y: (this.rows - row - 0.5) * TILE_HEIGHT };
  }
  private cell({ x, y }: Place): readonly [column: number, row: number] {
    return [Math.floor(x / TILE_WIDTH), this.rows - 1 - Math.floor(y / TILE_HEIGHT)];
  }
  private isOpen(column: number, row: number): boolean {
    return this.walls[row]?.[column] === 0;
  }

  isFree(place: Place): boolean {
    return this.isOpen(...this.cell(place));
  }

  /** Whether a body fits there: one that touches a wall can't take a step. */
  hasRoom({ x, y }: Place): boolean {
    return BODY.every(([dx, dy]) => this.isFree({ x: x + dx, y: y + dy }));
  }

  /** More than a cell inside of a wall, where nobody gets by sliding along it. */
  isDeep(place: Place): boolean {
    const [column, row] = this.cell(place);
    return !this.isOpen(column, row) && !AROUND.some(([dx, dy]) => this.isOpen(column + dx, row + dy));
  }

  /** Nobody fights in a town. */
  isSafe(place: Place): boolean {
    const [column, row] = this.cell(place);
    return (this.config.city_type?.[row]?.[column] ?? 0) > 0;
  }

  /** Players see nothing of it until they lift the fog. */
  isFogged(place: Place): boolean {
    const [column, row] = this.cell(place);
    return Object.values(this.config.fog_grid_list ?? {}).some((fog) => fog[row]?.[column] === 1);
  }

  /** Whether nothing stands on the straight way. */
  isClear(from: Place, to: Place): boolean {
    const steps = Math.ceil(Math.hypot(to.x - from.x, to.y - from.y) / LOOK);
    for (let step = 1; step <= steps; step++) if (!this.isFree(towards(from, to, step * LOOK))) return false;
    return true;
  }

  /** Follows somebody on a straight way: his last free place, at first `free`, and whether he went too far from it through a wall. */
  wade(from: Place, to: Place, free: Place): { readonly free: Place; readonly isStopped: boolean } {
    const length = distance(from, to);
    for (let gone = 0; gone < length; gone += LOOK) {
      const place = towards(from, to, gone + LOOK);
      if (this.isFree(place)) free = place;
      else if (distance(free, place) > THICK) return { free, isStopped: true };
    }
    return { free, isStopped: false };
  }

  /** The nearest place beside another that suits, on open ground, from some direction on. Without one, the other itself. */
  beside(middle: Place, suits: (place: Place) => boolean, first = Math.random() * 2 * Math.PI): Place {
    for (let i = 0; i < LOOKS_BESIDE; i++) {
      // Like the seeds of a sunflower: everywhere the same distance from each other.
      const [angle, far] = [first + i * GOLDEN_ANGLE, SEED * Math.sqrt(i)];
      const place = {
        x: Math.round(middle.x + Math.cos(angle) * far),
        y: Math.round(middle.y + Math.sin(angle) * far),
      };
      if (suits(place) && this.isClear(middle, place)) return place;
    }
    return middle;
  }

  /** The cells that can be reached from a place, each with the one before it on the way back there. */
  reach(start: Place): ReadonlyMap<number, number> {
    const [startColumn, startRow] = this.cell(start);
    const first = startRow * this.columns + startColumn;
    const before = new Map([[first, first]]);
    for (const index of before.keys()) {
      const [column, row] = [index % this.columns, Math.floor(index / this.columns)];
      for (const [dx, dy] of AROUND) {
        const next = index + dy * this.columns + dx;
        // Not across the corner of a wall.
        const isOpen =
          this.isOpen(column + dx, row + dy) && this.isOpen(column + dx, row) && this.isOpen(column, row + dy);
        if (isOpen && !before.has(next)) before.set(next, index);
      }
    }
    return before;
  }
  middleOf = (index: number): Place => this.middle(index % this.columns, Math.floor(index / this.columns));

  /** Where to walk in a straight line to get from one place to another. Null if there is no way. */
  next(from: Place, to: Place): Place | null {
    if (this.isClear(from, to)) return to;
    const back = this.reach(to);
    const [column, row] = this.cell(from);
    let index = row * this.columns + column;
    if (!back.has(index)) {
      // Whoever has cut the corner of a wall steps out of it first.
      const [dx, dy] = AROUND.find(([x, y]) => back.has(index + y * this.columns + x)) ?? [0, 0];
      return dx || dy ? this.middle(column + dx, row + dy) : null;
    }
    let corner: Place | null = null;
    for (let steps = 0; steps < CORNER_STEPS && back.get(index) !== index; steps++) {
      index = back.get(index)!;
      const ahead = this.middleOf(index);
      if (corner && !this.isClear(from, ahead)) break;
      corner = ahead;
    }
    return corner;
  }
}

/** Cells that somebody looks ahead on his way. */
const CORNER_STEPS = 8;

const grounds = new Map<number, Ground>();

/** The ground of a map, by its number. */
export function groundOf(map: number): Ground {
  let ground = grounds.get(map);
  if (!ground) {
    const name = `${map}.json`;
    const file = unzipSync(readFileSync(ARCHIVE), { filter: (entry) => entry.name === name })[name];
    if (!file) throw new Error(`There is no map ${map}.`);
    grounds.set(map, (ground = new Ground(JSON.parse(strFromU8(file)))));
  }
  return ground;
}

const CELL = 100;
/** In the tables, where cells count from the lower left corner and rows from 1. */
interface Cell {
  readonly x: number;
  readonly y: number;
}
/** Where the client walks to when a way ends in a cell. */
export const walkedTo = ({ x, y }: Cell): Place => ({ x: (x + 0.5) * CELL, y: (y + 0.5) * CELL });
/** Where a teleport to a cell ends. Somebody on a narrow pier is reached as on foot. */
export function carriedTo(cell: Cell, ground: Ground): Place {
  const middle = { x: (cell.x + 0.5) * CELL, y: (cell.y - 0.5) * CELL };
  return ground.hasRoom(middle) ? middle : walkedTo(cell);
}

/** Where one arrives on a map. */
export const arrivalOf = (map: number): Place => groundOf(map).middle(...PLANS.get(map)!.arrival);
