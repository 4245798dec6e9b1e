import type { MapObject } from '../../../engine/assets/tileMap';
import type { Point } from '../../../engine/node/space';
import { type CellRange, MapAreaType, type MapConfig, type Matrix } from '../MapDefine';
import { MapRoadUtils } from '../road/MapRoadUtils';
import { TiledUtils } from './TiledUtils';

/** Kinds of things that the map's file places, by their names there. */
export const ENTITY_KINDS = {
  npc_task: 'task',
  npc_dungeon: 'dungeon',
  npc_building: 'building',
  npc_fog: 'fog',
  teleport_point: 'teleport',
  cross_teleport_point: 'crossTeleport',
} as const;
export type EntityKind = (typeof ENTITY_KINDS)[keyof typeof ENTITY_KINDS];
const POINT_NAMES = {
  spawn_point: 'spawnPoint',
  town_portal_point: 'townPortal',
  reborn_point: 'rebornPoint',
} as const;
type PointName = (typeof POINT_NAMES)[keyof typeof POINT_NAMES];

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

/** Everything about a map that doesn't change: its size, points, people, and what each cell is. */
export class TileMapData {
  /** Pixels of the map and of a cell. */
  readonly width: number;
  readonly height: number;
  readonly fogAreas = new Map<number, FogArea>();
  readonly bossAreas = new Map<number, Matrix>();

  private readonly points: Partial<Record<PointName, Point>> = {};
  private readonly things: PlacedThing[] = [];
  private status: Matrix | null = null;

  /** `mapWidth` and `mapHeight` count cells. */
  constructor(
    readonly mapWidth: number,
    readonly mapHeight: number,
    readonly tileWidth: number,
    readonly tileHeight: number,
    readonly config: MapConfig,
  ) {
    this.width = mapWidth * tileWidth;
    this.height = mapHeight * tileHeight;
    for (const [id, matrix] of Object.entries(config.fog_grid_list ?? {}))
      this.fogAreas.set(Number(id), { id: Number(id), matrix, active: false });
    for (const [id, matrix] of Object.entries(config.boss_grid_list ?? {})) this.bossAreas.set(Number(id), matrix);
  }

  // Points and things

  /** The first one of each kind of point holds. */
  place({ id, name, x, y, width, height, properties }: MapObject): void {
    if (Object.hasOwn(POINT_NAMES, name)) {
      const point = POINT_NAMES[name as keyof typeof POINT_NAMES];
      if (this.points[point]) console.error(`${name} 重复设置`, { x, y }, this.points[point]);
      else this.points[point] = { x, y };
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

  /** Works out what each cell is. Later areas lie over earlier ones: a wall in a town is a wall. */
  buildStatus(): void {
    const { impassable_area, city_type, outside_area } = this.config;
    const status = TiledUtils.makeArray2WithZero(this.mapWidth, this.mapHeight);
    const stamp = (area: Matrix | undefined, type: MapAreaType): void => {
      if (area) TiledUtils.AssignValueToMatrix(status, area, type);
    };
    for (const matrix of this.bossAreas.values()) stamp(matrix, MapAreaType.BOSS_AREA);
    stamp(city_type, MapAreaType.SAFE_AREA);
    stamp(outside_area, MapAreaType.OUTSIDE_AREA);
    for (const { matrix, active } of this.fogAreas.values()) if (!active) stamp(matrix, MapAreaType.FOG_AREA);
    stamp(impassable_area, MapAreaType.IMPASSABLE_AREA);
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

  setFogAreaActive(id: number, active: boolean): void {
    const fog = this.fogAreas.get(id);
    if (fog) fog.active = active;
  }

  getNonactivatedList(): number[] {
    return [...this.fogAreas.values()].filter(({ active }) => !active).map(({ id }) => id);
  }

  /** The region of a place, 1 if it lies in none. */
  getRegionId(px: number, py: number): number {
    return findRange(this.config.region_area_rect, px, py);
  }

  /** The region whose row says how near the camera is. */
  getBossGridListByWorldPoint(px: number, py: number): number {
    return findRange(this.config.boss_rect, px, py);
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
