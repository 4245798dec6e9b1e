import type { MapObject } from '../../../engine/assets/tileMap';
import type { Point } from '../../../engine/node/space';
import {
  type CellRange,
  type FogRange,
  MapAreaType,
  type MapConfig,
  type Matrix,
  type PolygonTile,
  TILE_SPLIT_NUM,
} from '../MapDefine';
import { MapRoadUtils } from '../road/MapRoadUtils';
import { TiledUtils } from './TiledUtils';

/** Kinds of things that the map's file places, by their names there. */
const ENTITY_KINDS = {
  npc_task: 'task',
  npc_dungeon: 'dungeon',
  npc_building: 'building',
  npc_fog: 'fog',
  teleport_point: 'teleport',
  cross_teleport_point: 'crossTeleport',
} as const;
type EntityKind = (typeof ENTITY_KINDS)[keyof typeof ENTITY_KINDS];
const POINT_NAMES = {
  spawn_point: ['spawnPoint', '出生点'],
  town_portal_point: ['townPortal', '回城点'],
  reborn_point: ['rebornPoint', '重生点'],
} as const;
type PointName = (typeof POINT_NAMES)[keyof typeof POINT_NAMES][0];

/** A person, a gate or a fog that the map's file places. */
export interface PlacedThing extends Point {
  readonly id: number;
  readonly kind: EntityKind;
  readonly width: number;
  readonly height: number;
  /** Of buildings: their row in the table. */
  readonly cfgId: number;
}

interface FogArea {
  readonly id: number;
  readonly matrix: Matrix;
  /** The fog was lifted. */
  active: boolean;
}

type Area = 'impassable' | 'safe' | 'outside';

/** Everything about a map that doesn't change: its size, points, people, and what each cell is. */
export class TileMapData {
  /** Pixels of the map. */
  readonly width: number;
  readonly height: number;
  /** Cells, and the pixels of one. */
  readonly mapWidth: number;
  readonly mapHeight: number;
  readonly tileWidth: number;
  readonly tileHeight: number;
  readonly fogAreas = new Map<number, FogArea>();
  readonly bossAreas = new Map<number, Matrix>();

  private readonly areas: Readonly<Record<Area, Matrix>>;
  private readonly points: Partial<Record<PointName, Point>> = {};
  private readonly things: PlacedThing[] = [];
  private status: Matrix | null = null;

  /** The size is given in the editor's tiles. */
  constructor(
    columns: number,
    rows: number,
    tileWidth: number,
    tileHeight: number,
    readonly config: MapConfig,
  ) {
    this.width = columns * tileWidth;
    this.height = rows * tileHeight;
    this.mapWidth = columns * TILE_SPLIT_NUM;
    this.mapHeight = rows * TILE_SPLIT_NUM;
    this.tileWidth = tileWidth / TILE_SPLIT_NUM;
    this.tileHeight = tileHeight / TILE_SPLIT_NUM;
    const area = (matrix: Matrix | undefined): Matrix =>
      matrix ? TiledUtils.mulMatrix(matrix, TILE_SPLIT_NUM) : this.nowhere;
    this.areas = {
      impassable: area(config.impassable_area),
      safe: area(config.city_type),
      outside: area(config.outside_area),
    };
    for (const [id, matrix] of Object.entries(config.fog_grid_list ?? {})) this.addFogArea(Number(id), matrix);
    for (const [id, matrix] of Object.entries(config.boss_grid_list ?? {})) this.bossAreas.set(Number(id), matrix);
  }

  get size(): { readonly width: number; readonly height: number } {
    return { width: this.width, height: this.height };
  }

  // Points and things

  /** The first one of each kind of point holds. */
  place({ id, name, x, y, width, height, properties }: MapObject): void {
    if (Object.hasOwn(POINT_NAMES, name)) {
      const [point, text] = POINT_NAMES[name as keyof typeof POINT_NAMES];
      if (this.points[point]) return console.error(`${text}重复设置`, { x, y }, this.points[point]);
      console.info(`${text}坐标为: `, x, y);
      this.points[point] = { x, y };
    } else if (Object.hasOwn(ENTITY_KINDS, name)) {
      const kind = ENTITY_KINDS[name as keyof typeof ENTITY_KINDS];
      // Ids of rows can't be ids of the map editor, which gives out its own.
      this.things.push({
        id: Number(properties.id ?? id),
        kind,
        x,
        y,
        width,
        height,
        cfgId: Number(properties.cfgId ?? 0),
      });
    }
  }

  get spawnPoint(): Point {
    return this.points.spawnPoint ?? { x: 0, y: 0 };
  }
  get townPortal(): Point {
    return this.points.townPortal ?? { x: 0, y: 0 };
  }
  get rebornPoint(): Point {
    return this.points.rebornPoint ?? { x: 0, y: 0 };
  }

  /** In the order of the file. */
  listOf(kind: EntityKind): readonly PlacedThing[] {
    return this.things.filter((thing) => thing.kind === kind);
  }

  /** Of several with one id, the last. */
  find(kind: EntityKind, id: number): PlacedThing | null {
    return this.things.findLast((thing) => thing.kind === kind && thing.id === id) ?? null;
  }

  // Areas

  private get nowhere(): Matrix {
    return TiledUtils.makeArray2WithZero(this.mapWidth, this.mapHeight);
  }

  addImpassableArea(matrix: Matrix): void {
    TiledUtils.mergerMatrixWithZeroOne(this.areas.impassable, matrix);
  }
  addSafeArea(matrix: Matrix): void {
    TiledUtils.mergerMatrixWithZeroOne(this.areas.safe, matrix);
  }
  addOutsideArea(matrix: Matrix): void {
    TiledUtils.mergerMatrixWithZeroOne(this.areas.outside, matrix);
  }

  /** Works out what each cell is. Later areas lie over earlier ones: a wall in a town is a wall. */
  buildStatus(): void {
    const status = this.nowhere;
    const stamp = (area: Matrix, type: MapAreaType): Matrix => TiledUtils.AssignValueToMatrix(status, area, type);
    for (const matrix of this.bossAreas.values()) stamp(matrix, MapAreaType.BOSS_AREA);
    stamp(this.areas.safe, MapAreaType.SAFE_AREA);
    stamp(this.areas.outside, MapAreaType.OUTSIDE_AREA);
    for (const { matrix, active } of this.fogAreas.values()) if (!active) stamp(matrix, MapAreaType.FOG_AREA);
    stamp(this.areas.impassable, MapAreaType.IMPASSABLE_AREA);
    this.status = status;
  }

  /** -1 outside of the map. */
  getMapAreaStatusByWorldPoint(cx: number, cy: number): MapAreaType | -1 {
    return this.status?.[cy]?.[cx] ?? -1;
  }

  isPassableByWorldPoint(cx: number, cy: number): boolean {
    const type = this.getMapAreaStatusByWorldPoint(cx, cy);
    return type !== MapAreaType.IMPASSABLE_AREA && type !== MapAreaType.FOG_AREA;
  }

  /** 1 wherever nobody can walk, for the path finding. */
  get blockedCells(): Matrix {
    return Array.from({ length: this.mapHeight }, (_, y) =>
      Array.from({ length: this.mapWidth }, (__, x) => (this.isPassableByWorldPoint(x, y) ? 0 : 1)),
    );
  }

  // Fog

  addFogArea(id: number, matrix: Matrix): void {
    this.fogAreas.set(id, { id, matrix, active: false });
  }
  setFogAreaActive(id: number, active: boolean): void {
    const fog = this.fogAreas.get(id);
    if (fog) fog.active = active;
  }
  getNonactivatedList(): number[] {
    return [...this.fogAreas.values()].filter(({ active }) => !active).map(({ id }) => id);
  }
  getFogRectArea(id: number): FogRange | null {
    return this.config.fog_rect?.[id] ?? null;
  }

  // Regions

  /** The region of a place, 1 if it lies in none. */
  getRegionId(px: number, py: number): number {
    return findRange(this.config.region_area_rect, px, py);
  }
  getRegionRectSize(): number {
    return Object.keys(this.config.region_area_rect ?? {}).length;
  }
  /** Where an id is left out, the one before it stands in. */
  getRegionRectArea(id: number): CellRange | null {
    const ranges = this.config.region_area_rect;
    return ranges?.[id] ?? ranges?.[id - 1] ?? null;
  }

  /** The region whose row says how near the camera is. */
  getBossGridListByWorldPoint(px: number, py: number): number {
    return findRange(this.config.boss_rect, px, py);
  }
  getBossRectArea(id: number): CellRange | null {
    return this.config.boss_rect?.[id] ?? null;
  }

  /** The shape of a tile that blocks the way with less than a cell. */
  getPolygonData(gid: number): PolygonTile | null {
    return this.config.polygon_tile?.[gid] ?? null;
  }
}

/** Of several ranges that hold a place, the one with the highest id. */
function findRange(ranges: Readonly<Record<string, CellRange>> | undefined, px: number, py: number): number {
  const { x, y } = MapRoadUtils.instance.getWorldPointByPixel(px, py);
  const ids = Object.entries(ranges ?? {})
    .filter(([, [left, right, top, bottom]]) => x > left && x <= right && y > top && y <= bottom)
    .map(([id]) => Number(id));
  return ids.length ? Math.max(...ids) : 1;
}
