import type { Graphics } from '../../../../engine/components/Graphics';
import { DenseFogMap, type FogChange } from '../../../map/hideMap/DenseFogMap';
import { MapManager } from '../../../map/MapManager';

const { mepWidth: COLUMNS, mepHeight: ROWS } = DenseFogMap;
const INK = 0x0b0f1a;
/** The land shimmers through: one can see where to go next. */
const DARK = 150;
/** Pixels of the small map around the hero that he has seen. */
const SIGHT = 40;

/** The four corners of a tile from the lower left, counter-clockwise: their places, and their bits in its number. */
const CORNERS = [
  [0, 0, 8],
  [1, 0, 4],
  [1, 1, 1],
  [0, 1, 2],
] as const;

/** The dark over what the player hasn't explored. It lifts where he walks, and what was lifted is kept with his settings. */
export class MapFog {
  private readonly grid = new DenseFogMap(COLUMNS, ROWS, MapManager.instance.getFogItemArray(), (changes) =>
    this.keep(changes),
  );

  constructor(
    private readonly cover: Graphics,
    private readonly width: number,
    private readonly height: number,
  ) {
    this.draw();
  }

  /** Another map may have opened more than this one: nothing explored is ever lost. */
  private keep(changes: readonly FogChange[]): void {
    for (const { x, y, num } of changes) {
      const maps = MapManager.instance;
      const before = maps.getFogItem(x, y);
      if ((before | num) !== before) maps.setFogItem(x, y, before | num);
    }
    if (this.cover.isValid) this.draw();
  }

  reveal(x: number, y: number): void {
    const [wide, high] = [this.width / COLUMNS, this.height / ROWS];
    for (let column = Math.floor((x - SIGHT) / wide); column <= Math.floor((x + SIGHT) / wide); column++)
      for (let row = Math.floor((y - SIGHT) / high); row <= Math.floor((y + SIGHT) / high); row++)
        if (Math.hypot((column + 0.5) * wide - x, (row + 0.5) * high - y) <= SIGHT)
          this.grid.setBoxActive(column, row, true);
  }

  /** One shape a tile, each fading from its dark corners to its open ones. */
  private draw(): void {
    const [wide, high] = [this.width / COLUMNS, this.height / ROWS];
    this.cover.clear();
    for (let column = 0; column < COLUMNS; column++)
      for (let row = 0; row < ROWS; row++) {
        const open = this.grid.numOf(column, row) | MapManager.instance.getFogItem(column, row);
        const points = CORNERS.map(([right, up]) => ({ x: (column + right) * wide, y: (row + up) * high }));
        const opacity = CORNERS.map(([, , bit]) => (open & bit ? 0 : DARK));
        if (opacity.some(Boolean)) this.cover.fill(points, INK, opacity);
      }
  }
}
