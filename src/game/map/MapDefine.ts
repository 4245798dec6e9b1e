/** Cells that each tile of the editor is split into, along each side. */
export const TILE_SPLIT_NUM = 1;

/** Pixels of a tile on all maps. */
export const TILE_WIDTH = 100;
export const TILE_HEIGHT = 100;

/** A matrix is a list of rows from the top of the map, each from the left; above 0 a cell belongs to it. */
export type Matrix = number[][];
/** Cells: the lower bounds are outside, the upper ones inside. */
export type CellRange = readonly [xmin: number, xmax: number, ymin: number, ymax: number];
/** With the cell on which the fog's cover hangs. */
export type FogRange = readonly [...CellRange, x: number, y: number];
type CellList = readonly (readonly [x: number, y: number])[];
/** By ids, which are written as text. */
type ById<Value> = Readonly<Record<string, Value>>;

/** The shape of a tile that can't be walked through, around the place of the tile. */
export interface PolygonTile {
  readonly width: number;
  readonly height: number;
  readonly points: CellList;
}

/** What the map's own file tells besides its tiles. */
export interface MapConfig {
  readonly impassable_area?: Matrix;
  /** The safe town. */
  readonly city_type?: Matrix;
  readonly outside_area?: Matrix;
  readonly boss_grid_list?: ById<Matrix>;
  readonly fog_grid_list?: ById<Matrix>;
  /** Cells on the border of what is blocked: walls stand there. */
  readonly edge_impassable_area?: CellList;
  readonly edge_fog_area?: ById<CellList>;
  readonly fog_rect?: ById<FogRange>;
  readonly boss_rect?: ById<CellRange>;
  readonly region_area_rect?: ById<CellRange>;
  readonly polygon_tile?: ById<PolygonTile>;

  // Written by the editor for its own use
  readonly polygon_layer?: unknown;
  readonly polygon_object?: unknown;
  readonly fog_pos_img?: ById<unknown>;
  readonly first_gid_list?: ById<unknown>;
  readonly water_area?: unknown;
}

/** What a cell of the map is. -1 lies outside of it. */
export enum MapAreaType {
  PASSABLE_AREA,
  IMPASSABLE_AREA,
  SAFE_AREA,
  OUTSIDE_AREA,
  FOG_AREA,
  BOSS_AREA,
}

/** Scenes that the code knows by their ids. */
export const MapEnumType = {
  WORLD_MAP: 0,
  WORLD_MAP_LIST: [0, 1] as readonly number[],
  DUNGEON1: 2001,
  DUNGEON3: 3001,
  DUNGEON4: 4001,
  DUNGEON5: 5001,
  DUNGEON6: 6001,
  ARENASCENE: 10001,
  TREASURE: 9001,
  DUNGEON_SLIME: 9002,
  DUNGEON_BLOOD: 9003,
  DUNGEON_CAVE: 9004,
  DUNGEON_DESERT: 9005,
  DAILY_DUP_9000: 9000,
  DAILY_DUP_9006: 9006,
  DAILY_DUP_9011: 9011,
  DAILY_DUP_9012: 9012,
  DAILY_DUP_9013: 9013,
  DAILY_DUP_9014: 9014,
  DAILY_DUP_9015: 9015,
} as const;

export enum DupType {
  None,
  DAILY_DUP,
  WORLD_DUP,
  TOWER_DUP,
  PIG_DUP,
  ARENA_SCENE,
}
