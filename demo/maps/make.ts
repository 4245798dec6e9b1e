import { createHash } from 'node:crypto';
import { existsSync, mkdirSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { strToU8, zipSync } from 'fflate';
import type { MapConfig } from '../../src/game/map/MapDefine';
import { around, configOf, emptyMatrix } from './areas';
import { Canvas, COLUMNS, dice, ROWS } from './Canvas';
import { FOG, FOG_RANGE, HIDDEN, LANDS, type Land, RUSTLING, SWAYING } from './lands';

const TILE = 100;
const FULL = 15;
const ASSETS = 'assets';
const RECORD = 'build/maps.txt';
/** Cells around an arrival or a boss in which nothing grows. */
const CLEARING = 4;

/** Size of a thing, where its foot is, and half the width that blocks the way. */
interface Facts {
  readonly width: number;
  readonly height: number;
  readonly footX: number;
  readonly footY: number;
  readonly base: number;
}

interface PlacedObject {
  readonly id: number;
  readonly name: string;
  readonly x: number;
  readonly y: number;
  readonly width: number;
  readonly height: number;
  readonly visible: true;
  readonly gid?: number;
  readonly properties?: readonly { readonly name: string; readonly value: number | string }[];
}

/** The map's file belongs to the bundle that the game's rule names for its path. */
const fileOf = (map: number): string => join(ASSETS, map === 1 ? 'mainRes' : 'res', `map/tmx_${map}/${map}.json`);

/** Pictures that lie on the water, with their sizes: it glitters, and rings spread. */
const WATERS = { water: ['glitter', 96, 40], wave: ['ring', 120, 60] } as const;
/** One in so many cells of open water. */
const WATER_RARITY = 3;

/** One land: its ground, what grows and stands there, and who can be met. */
class MapMaker {
  private readonly random: () => number;
  private readonly way = new Canvas();
  private readonly shore = new Canvas();
  private readonly blocked = emptyMatrix();
  private readonly taken = emptyMatrix();
  private readonly facts: Readonly<Record<string, Facts>>;
  private readonly names: string[];
  private readonly things: PlacedObject[] = [];
  /** Along the lower edge: nobody can get in front of them. */
  private readonly hedge: PlacedObject[] = [];
  private readonly entities: PlacedObject[] = [];
  private readonly waters: Readonly<Record<keyof typeof WATERS, PlacedObject[]>> = { water: [], wave: [] };
  private lastId = 0;

  constructor(
    private readonly land: Land,
    private readonly number: number,
  ) {
    this.random = dice(number);
    this.facts = JSON.parse(readFileSync(join(ASSETS, `res/map/object/${land.things}-facts.json`), 'utf8'));
    this.names = Object.keys(this.facts);
    this.paintGround();
    this.addPeople();
    for (const [name, x, y] of land.landmarks) this.put(name, x, y);
    for (const place of land.buildings ?? []) this.build(...place);
    this.grow();
    this.plantHedge();
    if (land.shore === 'water' || land.shore === 'oasis') this.moveWater();
  }

  private paintGround(): void {
    const { arrival, boss } = this.land;
    const [x, y] = arrival;
    if (boss) {
      this.way.way([[x - 7, y], [x, y], [20, 13], [31, 22], [41, 18], boss], 1.2);
      this.way.blot(boss[0], boss[1], 4.5, 3.5);
      this.shore.blot(25, 30, 5, 3);
      this.shore.blot(38, 7, 6, 2.4);
    } else {
      this.way.blot(x, y, 4.5, 3.5);
      this.way.way(
        [
          [2, y + 1],
          [x, y],
          [COLUMNS - 2, y - 1],
        ],
        1.1,
      );
      this.way.way(
        [
          [x, 3],
          [x, y],
          [x + 1, ROWS - 3],
        ],
        1.1,
      );
      this.shore.blot(11, 31, 5, 3.4);
      this.shore.blot(50, 8, 4, 2.6);
    }
    this.way.blot(x, y, 2.6, 2);
    for (let row = 0; row < ROWS; row++) {
      for (let column = 0; column < COLUMNS; column++) {
        const isBorder = !row || !column || row === ROWS - 1 || column === COLUMNS - 1;
        if (isBorder || this.shore.covers(column, row)) this.blocked[row]![column] = 1;
        if (this.blocked[row]![column] || this.way.tile(column, row) || this.shore.tile(column, row))
          this.taken[row]![column] = 1;
      }
    }
    for (const place of boss ? [arrival, boss] : [arrival])
      around(this.taken, place, CLEARING).forEach((line, cy) => {
        line.forEach((cell, cx) => {
          if (cell) this.taken[cy]![cx] = 1;
        });
      });
  }

  private addPoint(name: string, cx: number, cy: number, more: Readonly<Record<string, number>> = {}): void {
    const place = { x: (cx + 0.5) * TILE, y: (cy + 0.5) * TILE, width: 0, height: 0 };
    const properties = Object.entries(more).map(([key, value]) => ({ name: key, value }));
    this.entities.push({ id: ++this.lastId, name, ...place, visible: true, properties });
  }

  /** People stand in a ring around the arrival, on ground that stays free. */
  private addPeople(): void {
    const [x, y] = this.land.arrival;
    for (const name of ['spawn_point', 'town_portal_point', 'reborn_point']) this.addPoint(name, x, y);
    for (const name of ['teleport_point', 'cross_teleport_point']) this.addPoint(name, x, y, { id: this.number });
    if (this.fog) this.addPoint('npc_fog', (FOG_RANGE[0] + FOG_RANGE[1]) >> 1, FOG_RANGE[3] + 1, { id: this.fog });
    const { people, gates = [], door } = this.land;
    if (door) {
      this.addPoint('npc_task', ...HIDDEN, { id: door });
      this.addPoint('npc_dungeon', ...HIDDEN, { id: door });
      this.close(...HIDDEN);
    }
    for (const [id, cx, cy] of gates) this.addPoint('npc_task', cx, cy, { id });
    people.forEach((id, i) => {
      const angle = (i / people.length) * 2 * Math.PI - Math.PI / 2;
      const [width, height] = people.length > 3 ? [8, 5.4] : [3, 2.4];
      const [cx, cy] = [Math.round(x + Math.cos(angle) * width), Math.round(y + Math.sin(angle) * height)];
      this.addPoint('npc_task', cx, cy, { id });
      for (let row = cy - 1; row <= cy + 1; row++)
        for (let column = cx - 1; column <= cx + 1; column++) this.taken[row]![column] = 1;
    });
  }

  /** Its number, 0 for a land without one. */
  private get fog(): number {
    return this.land.boss ? FOG + this.number : 0;
  }

  private build(cfgId: number, cx: number, cy: number): void {
    this.addPoint('npc_building', cx, cy, { cfgId });
    this.close(cx, cy, 1);
  }
  /** Nobody walks through a house. */
  private close(cx: number, cy: number, below = 0): void {
    for (let row = cy - 1; row <= cy + below; row++)
      for (let column = cx - 1; column <= cx + 1; column++) this.taken[row]![column] = this.blocked[row]![column] = 1;
  }

  private moveWater(): void {
    for (let cy = 1; cy < ROWS - 1; cy++) {
      for (let cx = 1; cx < COLUMNS - 1; cx++) {
        if (this.shore.tile(cx, cy) !== FULL || (cx * 5 + cy * 7) % WATER_RARITY) continue;
        const kind = (cx + cy) % 2 ? 'water' : 'wave';
        const [name, width, height] = WATERS[kind];
        const place = { x: (cx + 0.5) * TILE - width / 2, y: (cy + 0.5) * TILE + height / 2, width, height };
        const gid = this.firstThing + this.names.length + Object.keys(WATERS).indexOf(kind);
        this.waters[kind].push({ id: ++this.lastId, name, ...place, visible: true, gid });
      }
    }
  }

  private plantHedge(): void {
    const [[first], [second]] = this.land.growth as [[string, number], [string, number]];
    for (let cx = 0; cx < COLUMNS; cx += 2) this.put(this.random() < 0.6 ? first : second, cx, ROWS - 1, this.hedge);
  }

  /** The thing's foot stands in the middle of the cell. */
  private put(name: string, cx: number, cy: number, list = this.things): void {
    const { width, height, footX, footY, base } = this.facts[name]!;
    const [x, y] = [(cx + 0.5) * TILE, (cy + 0.5) * TILE];
    list.push({
      id: ++this.lastId,
      name,
      x: x - footX,
      y: y + height - footY,
      width,
      height,
      visible: true,
      gid: this.firstThing + this.names.indexOf(name),
      properties: [
        { name: 'foot', value: height - footY },
        ...(SWAYING.includes(name) ? [{ name: 'ani', value: 'sway' }] : []),
        ...(RUSTLING.includes(name) ? [{ name: 'touchAni', value: 'rustle' }] : []),
      ],
    });
    const reach = Math.floor(base / TILE + 0.3);
    for (let column = cx - reach; column <= cx + reach; column++) {
      for (const row of reach ? [cy, cy - 1] : [cy]) {
        if (!this.taken[row]) continue;
        this.taken[row]![column] = 1;
        if (base >= 14) this.blocked[row]![column] = 1;
      }
    }
  }

  private grow(): void {
    for (const [name, amount] of this.land.growth) {
      for (let i = 0, tries = 0; i < amount && tries < amount * 8; tries++) {
        const [cx, cy] = [1 + Math.floor(this.random() * (COLUMNS - 2)), 2 + Math.floor(this.random() * (ROWS - 3))];
        const isFree = [cx - 1, cx, cx + 1].every((column) => !this.taken[cy]?.[column]);
        if (!isFree) continue;
        this.put(name, cx, cy);
        i++;
      }
    }
  }

  // The map's file

  private get sheets(): readonly string[] {
    const { field, way, shore } = this.land;
    return [field, way, shore];
  }

  private get firstThing(): number {
    return 1 + 16 * this.sheets.length;
  }

  get file(): object {
    const layer = (name: string, sheet: number, tile: (column: number, row: number) => number | null) => ({
      type: 'tilelayer',
      name,
      visible: true,
      opacity: 1,
      width: COLUMNS,
      height: ROWS,
      x: 0,
      y: 0,
      data: Array.from({ length: COLUMNS * ROWS }, (_, i) => {
        const number = tile(i % COLUMNS, Math.floor(i / COLUMNS));
        return number === null ? 0 : 1 + sheet * 16 + number;
      }),
    });
    const lying = (ground: Canvas) => (column: number, row: number) => {
      const tile = ground.tile(column, row);
      // Number 0 of a sheet is a second full tile.
      return tile === FULL && (column * 7 + row * 3) % 5 === 0 ? 0 : tile || null;
    };
    const group = (name: string, objects: readonly PlacedObject[]) => ({
      type: 'objectgroup',
      name,
      visible: true,
      opacity: 1,
      objects,
    });
    const isFlat = ({ name }: PlacedObject): boolean => this.facts[name]!.base === 0;
    return {
      type: 'map',
      version: '1.10',
      orientation: 'orthogonal',
      renderorder: 'right-down',
      infinite: false,
      width: COLUMNS,
      height: ROWS,
      tilewidth: TILE,
      tileheight: TILE,
      nextobjectid: this.lastId + 1,
      layers: [
        layer('field', 0, (column, row) => (column % 4) + (row % 4) * 4),
        layer('way', 1, lying(this.way)),
        layer('shore', 2, lying(this.shore)),
        group('object_low', this.things.filter(isFlat)),
        group(
          'object_high',
          this.things.filter((thing) => !isFlat(thing)),
        ),
        group('object_top', this.hedge),
        group('water', this.waters.water),
        group('wave', this.waters.wave),
        group('entity', this.entities),
      ],
      tilesets: [
        ...this.sheets.map((name, i) => ({
          firstgid: 1 + i * 16,
          name,
          image: `../ground/${name}.webp`,
          imagewidth: 416,
          imageheight: 416,
          columns: 4,
          tilewidth: TILE,
          tileheight: TILE,
          margin: 2,
          spacing: 4,
          tilecount: 16,
        })),
        {
          firstgid: this.firstThing,
          name: this.land.things,
          columns: 0,
          tilewidth: 424,
          tileheight: 434,
          tilecount: this.names.length,
          tiles: this.names.map((name, id) => ({
            id,
            image: `../object/${this.land.things}/${name}.webp`,
            imagewidth: this.facts[name]!.width,
            imageheight: this.facts[name]!.height,
          })),
        },
        {
          firstgid: this.firstThing + this.names.length,
          name: 'water',
          columns: 0,
          tilewidth: TILE,
          tileheight: TILE,
          tilecount: 2,
          tiles: Object.values(WATERS).map(([name, imagewidth, imageheight], id) => ({
            id,
            image: `../water/${name}.webp`,
            imagewidth,
            imageheight,
          })),
        },
      ],
    };
  }

  get config(): MapConfig {
    return configOf(this.land, this.fog, this.blocked);
  }
}

/** Draws the maps of all lands. Does nothing if neither these programs nor the things' sizes have changed. */
export function makeMaps(): void {
  const folder = dirname(fileURLToPath(import.meta.url));
  const sources = [
    ...readdirSync(folder).map((name) => join(folder, name)),
    ...LANDS.map(({ things }) => join(ASSETS, `res/map/object/${things}-facts.json`)),
  ];
  const hash = createHash('sha1');
  for (const source of sources) hash.update(readFileSync(source));
  const record = hash.digest('hex');
  const archive = join(ASSETS, 'mainRes/config/map.bin');
  const isDone = existsSync(RECORD) && readFileSync(RECORD, 'utf8') === record && existsSync(archive);
  if (isDone && LANDS.every((_, i) => existsSync(fileOf(i + 1)))) return;

  const configs: Record<string, Uint8Array> = {};
  LANDS.forEach((land, i) => {
    const maker = new MapMaker(land, i + 1);
    const file = fileOf(i + 1);
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(file, JSON.stringify(maker.file));
    configs[`${i + 1}.json`] = strToU8(JSON.stringify(maker.config));
  });
  mkdirSync(dirname(archive), { recursive: true });
  writeFileSync(archive, zipSync(configs));
  mkdirSync(dirname(RECORD), { recursive: true });
  writeFileSync(RECORD, record);
}
