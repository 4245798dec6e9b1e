import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { carriedTo, groundOf, walkedTo } from '../../server/world/Ground';
import { distance, type Place } from '../../server/world/Line';
import { TALK_REACH } from '../core/constants';
import { readJourney } from '../journey';
import { table } from '../table';
import { LANDS, whenReached } from '../world/scenes';

// Ways to people and to packs of monsters. Where people are, the maps say: a way follows whoever moves.

const ASSETS = join(import.meta.dirname, '../../../assets');
const CELL = 100;
/** Beside or before somebody, where he can be talked to even if the hero stops a little early. */
const BEFORE_PEOPLE = { gap: 100, most: TALK_REACH - 60, aside: 0, low: TALK_REACH };
/** In its light, which reaches less far below it, and not before the lamp itself: he shall see it. */
const AT_LAMP = { gap: 100, most: 145, aside: 4, low: 70 };
/** Cells around the goal in which a way may end. */
const AROUND = Array.from({ length: 21 }, (_, i) => i - 10);

type Cell = Pick<RowOf<'CFG_Teleport'>, 'x' | 'y'>;
interface Stand {
  readonly land: number;
  readonly place: Place;
}
interface MapFile {
  readonly height: number;
  readonly layers: readonly {
    readonly name: string;
    readonly objects?: readonly {
      readonly name: string;
      readonly x: number;
      readonly y: number;
      readonly width: number;
      readonly properties?: readonly { readonly name: string; readonly value: unknown }[];
    }[];
  }[];
}

/** Maps count from their upper edge, everybody else from the lower one. */
function peopleOf(land: number): [row: number, place: Place][] {
  const file = ['mainRes', 'res']
    .map((bundle) => join(ASSETS, bundle, `map/tmx_${land}/${land}.json`))
    .find((path) => existsSync(path));
  if (!file) throw new Error(`The map of land ${land} isn't made yet.`);
  const { height, layers } = JSON.parse(readFileSync(file, 'utf8')) as MapFile;
  return layers
    .flatMap(({ objects = [] }) => objects)
    .filter(({ name }) => name === 'npc_task')
    .map(({ x, y, width, properties = [] }) => [
      Number(properties.find(({ name }) => name === 'id')?.value),
      { x: x + width / 2, y: height * CELL - y },
    ]);
}

/** The cell of the teleport table from which it is about `gap` pixels to somebody, on the side of `from`. */
function cellBefore({ land, place }: Stand, { gap, most, aside, low }: typeof BEFORE_PEOPLE, from: Place): Cell {
  const ground = groundOf(land);
  const [column, row] = [Math.floor(place.x / CELL), Math.floor(place.y / CELL)];
  const ends = (cell: Place): Place[] => [walkedTo(cell), carriedTo(cell, ground)];
  const isOpen = (end: Place): boolean =>
    distance(end, place) <= most && place.y - end.y <= low && ground.hasRoom(end) && ground.isClear(end, place);
  const detour = (end: Place): number =>
    3 * Math.abs(distance(end, place) - gap) + aside * Math.abs(end.y - place.y) + distance(end, from);
  const length = (cell: Place): number => ends(cell).reduce((sum, end) => sum + detour(end), 0);
  const cells = AROUND.flatMap((dx) => AROUND.map((dy) => ({ x: column + dx, y: row + dy })));
  const open = cells.filter((cell) => ends(cell).every(isOpen)).sort((a, b) => length(a) - length(b));
  if (!open[0]) throw new Error(`Nobody gets to ${place.x}, ${place.y} in land ${land}.`);
  return open[0];
}

const people = new Map(
  Object.values(LANDS).flatMap((land) => peopleOf(land).map(([row, place]) => [row, { land, place }] as const)),
);
/** Where hunts begin. */
const hunts = new Map(readJourney('monsters').map(({ id, hunt = '' }) => [Number(id), hunt.split(',').map(Number)]));

/** People have small numbers, so that their ways begin here. The way to a kind of monsters has its number. */
const FIRST_WAY = 1000;

/** Collects the ways that somebody has to be shown. Each is a function and a row of the teleport table of the same number. */
export class Ways {
  private readonly ways = new Map<number, { readonly name: string; readonly to: RowOf<'CFG_Teleport'> }>();

  private add(id: number, name: string, land: number, cell: Cell): number {
    this.ways.set(id, { name, to: { id, ...cell, scene_id: land, condition: whenReached(land) } });
    return id;
  }

  toPerson(row: number, name: string): number {
    const stand = people.get(row)!;
    const front = { x: stand.place.x, y: stand.place.y - 10 * CELL };
    return this.add(FIRST_WAY + row, name, stand.land, cellBefore(stand, BEFORE_PEOPLE, front));
  }

  toLamp(row: number, name: string): number {
    const stand = people.get(row)!;
    return this.add(FIRST_WAY + row, name, stand.land, cellBefore(stand, AT_LAMP, stand.place));
  }

  toPack(monster: number, land: number, name: string): number {
    const [x = 0, y = 0] = hunts.get(monster)!;
    return this.add(monster, name, land, { x, y });
  }

  get tables() {
    const rows = [...this.ways.entries()].sort(([a], [b]) => a - b);
    return [
      table(
        'CFG_Function',
        rows.map(([id, { name }]) => ({ id, name, icon: 'icon_location', conditons: [], func: `@@tpFunc,${id}` })),
      ),
      table(
        'CFG_Teleport',
        rows.map(([, { to }]) => to),
      ),
    ];
  }
}
