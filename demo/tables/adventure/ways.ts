import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { RowOf } from '../../../src/config/autoCFG/ConfigTables';
import { arrivalOf, carriedTo, groundOf, walkedTo } from '../../server/world/Ground';
import { distance, type Place } from '../../server/world/Line';
import type { Monster } from '../../server/world/Monster';
import { populate } from '../../server/world/population';
import { TALK_REACH } from '../core/constants';
import { readJourney } from '../journey';
import { table } from '../table';
import { LANDS, whenReached } from '../world/scenes';

// Ways to people and to packs of monsters. Where those are, the maps say: a way follows whoever moves.

const ASSETS = join(import.meta.dirname, '../../../assets');
const CELL = 100;
/**
 * A way to a person ends beside or before him, where he can be talked to even if the hero stops a little early; one to a
 * pack, where it doesn't notice the hero yet.
 */
const BEFORE_PEOPLE = { gap: 100, most: TALK_REACH - 60, aside: 0 };
/** In its light. */
const AT_LAMP = { gap: 100, most: 120, aside: 4 };
const BEFORE_PACKS = { gap: 460, most: 1000, aside: 0 };
/** One to a gentle pack, where one of them lives: a sword reaches as far as it strolls, so that the first blow meets it. */
const AMONG_GENTLE = { gap: 0, most: 200, aside: 0 };
/** Who comes for a boss looks at it first: from the side, since screens are wide, and where it doesn't notice him yet. */
const BEFORE_BOSSES = { gap: 720, most: 950, aside: 4 };
const [COMMON, STRONG, BOSS] = [1, 2, 3];
/** Nobody should notice him there, if that can be had: strong ones least of all, and whom he comes for only a little later. */
const WATCHED = 700;
/** Whoever fights by himself goes for a boss whom he sees, before all others. */
const LURED_BY_BOSS = 1150;
const NOTICED = 430;
/** By so much those for whom he comes are nearer than others: he begins with the nearest. */
const NEARER = 150;
/** Pixels that he would go around for each that he comes nearer to them. */
const DETOUR = 8;
const DISTRACTED = 1500;
/** Whoever fights by himself sees so far: strangers there would draw him away between two fights. */
const IN_SIGHT = 1000;
const FAR = 1e5;
const GENTLE = new Set(readJourney('monsters').flatMap(({ id, temper }) => (temper === 'gentle' ? Number(id) : [])));
/** Cells around the goal in which a way may end. */
const AROUND = Array.from({ length: 21 }, (_, i) => i - 10);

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
function thingsOf(land: number, kind: string): [row: number, place: Place][] {
  const file = ['mainRes', 'res']
    .map((bundle) => join(ASSETS, bundle, `map/tmx_${land}/${land}.json`))
    .find((path) => existsSync(path));
  if (!file) throw new Error(`The map of land ${land} isn't made yet.`);
  const { height, layers } = JSON.parse(readFileSync(file, 'utf8')) as MapFile;
  return layers
    .flatMap(({ objects = [] }) => objects)
    .filter(({ name }) => name === kind)
    .map(({ x, y, width, properties = [] }) => [
      Number(properties.find(({ name }) => name === 'id')?.value),
      { x: x + width / 2, y: height * CELL - y },
    ]);
}

/** What somebody who lives near the end of a way does to whoever comes there for others, or for his own kind. */
function trouble({ home, kind }: Monster, end: Place, sought: Monster): number {
  const away = distance(home, end);
  const [isSought, isBoss] = [kind.id === sought.kind.id, kind.monsterType === BOSS];
  const noticedFrom = isBoss ? (isSought ? WATCHED : LURED_BY_BOSS) : isSought ? NOTICED : WATCHED;
  const within = GENTLE.has(kind.id) ? 0 : Math.max(0, noticedFrom - away);
  const isFeared = isBoss || (kind.monsterType !== COMMON && !isSought);
  // Strong ones are fought one after the other.
  const isOther = !isSought || (kind.monsterType === STRONG && home !== sought.home);
  const isNearer = isOther && away < distance(end, sought.home) + NEARER;
  const distracts = isNearer && sought.kind.monsterType !== BOSS;
  const draws = isSought || sought.kind.monsterType === BOSS ? 0 : Math.max(0, IN_SIGHT - away);
  return (within && isFeared ? FAR : DETOUR * within) + (distracts ? DISTRACTED : 0) + draws;
}

/** The cell of the teleport table from which it is about `gap` pixels to a place, on the side of `from`. */
function cellBefore(
  land: number,
  goal: Place,
  { gap, most, aside }: typeof BEFORE_PACKS,
  from: Place,
  sought: Monster | null = null,
): Pick<RowOf<'CFG_Teleport'>, 'x' | 'y'> {
  const ground = groundOf(land);
  const [column, row] = [Math.floor(goal.x / CELL), Math.floor(goal.y / CELL)];
  const ends = (cell: Place): Place[] => [walkedTo(cell), carriedTo(cell, ground)];
  // Who comes to fight begins at once, but nobody does where he is safe.
  const isOpen = (end: Place): boolean =>
    distance(end, goal) <= most && ground.hasRoom(end) && ground.isClear(end, goal) && !(sought && ground.isSafe(end));
  const danger = (end: Place): number =>
    sought ? packs.get(land)!.reduce((sum, one) => sum + trouble(one, end, sought), 0) : 0;
  const detour = (end: Place): number =>
    3 * Math.abs(distance(end, goal) - gap) + aside * Math.abs(end.y - goal.y) + distance(end, from) + danger(end);
  const length = (cell: Place): number => ends(cell).reduce((sum, end) => sum + detour(end), 0);
  const cells = AROUND.flatMap((dx) => AROUND.map((dy) => ({ x: column + dx, y: row + dy })));
  const open = cells.filter((cell) => ends(cell).every(isOpen)).sort((a, b) => length(a) - length(b));
  if (!open[0]) throw new Error(`Nobody gets to ${goal.x}, ${goal.y} in land ${land}.`);
  return open[0];
}

const people = new Map(
  Object.values(LANDS).flatMap((land) =>
    thingsOf(land, 'npc_task').map(([row, place]) => [row, { land, place }] as const),
  ),
);
const packs = new Map<number, ReturnType<typeof populate>>();
/** All of a kind, from the one that lives nearest to a place on. */
function living(monster: number, land: number, place: Place): Monster[] {
  if (!packs.has(land)) packs.set(land, populate(groundOf(land), land));
  const found = packs.get(land)!.filter(({ kind }) => kind.id === monster);
  if (!found.length) throw new Error(`No monster ${monster} lives in land ${land}.`);
  return found.sort((a, b) => distance(a.home, place) - distance(b.home, place));
}

/** People have small numbers, so that their ways begin here. The way to a kind of monsters has its number. */
const FIRST_WAY = 1000;

/** Collects the ways that somebody has to be shown. Each is a function and a row of the teleport table of the same number. */
export class Ways {
  private readonly ways = new Map<number, { readonly name: string; readonly to: RowOf<'CFG_Teleport'> }>();

  private add(id: number, name: string, land: number, cell: Pick<RowOf<'CFG_Teleport'>, 'x' | 'y'>): number {
    this.ways.set(id, { name, to: { id, ...cell, scene_id: land, condition: whenReached(land) } });
    return id;
  }

  toPerson(row: number, name: string): number {
    const { land, place } = people.get(row)!;
    const front = { x: place.x, y: place.y - 10 * CELL };
    return this.add(FIRST_WAY + row, name, land, cellBefore(land, place, BEFORE_PEOPLE, front));
  }

  /** The lamp that wakes for travellers. */
  toLamp(name: string): number {
    const [[, place]] = thingsOf(LANDS.village, 'darklamp') as [[number, Place]];
    return this.add(FIRST_WAY, name, LANDS.village, cellBefore(LANDS.village, place, AT_LAMP, place));
  }

  /** The pack that is met first. Strong ones live alone: he comes from the side of the next one, and sees that afterwards. */
  toPack(monster: number, land: number, name: string): number {
    const arrival = arrivalOf(land);
    const sought = living(monster, land, arrival)[0]!;
    const next = sought.kind.monsterType === STRONG ? living(monster, land, sought.home)[1] : null;
    const beforeOthers = sought.kind.monsterType === BOSS ? BEFORE_BOSSES : BEFORE_PACKS;
    const reach = GENTLE.has(monster) ? AMONG_GENTLE : beforeOthers;
    return this.add(monster, name, land, cellBefore(land, sought.home, reach, next?.home ?? arrival, sought));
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
