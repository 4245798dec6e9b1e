import { CFG_DiamondStyle } from '../../../../config/autoCFG/ConfigInterface';
import type { GridShape } from '../../../../config/struct/cells';
import { BaoshiConst } from './BaoshiConst';

/** A cell of the gem board. */
export interface GridPos {
  readonly row: number;
  readonly col: number;
}

const SIDE = BaoshiConst.maxRow;
const SINGLE: GridShape = [[1]];

/**
 * The shape of a gem and its place on the board. The server names the cell under the first filled cell of the shape's top
 * row, with rows from the top. The board draws from the shape's lower left corner, with rows from the bottom.
 */
export class BaoshiItemVo {
  /** Key of the gem. */
  handle = '';
  styleId = 0;
  quality = 0;
  private place: GridPos | null = null;

  /** `cell` is the server's number of the cell. */
  initGridPos(handle: string, _bagType: number, styleId: number, quality: number, cell: number): void {
    Object.assign(this, { handle, styleId, quality });
    this.place = BaoshiItemVo.convertToLocalGridPos(quality, styleId, Math.floor(cell / SIDE), cell % SIDE);
  }

  static convertToLocalGridPos(quality: number, styleId: number, row: number, col: number): GridPos {
    const shape = shapeOf(quality, styleId);
    return shape ? { row: SIDE - row - shape.length, col: col - firstColumn(shape) } : { row, col };
  }

  static convertToServerGridPos(quality: number, styleId: number, row: number, col: number): GridPos {
    const shape = shapeOf(quality, styleId);
    return shape ? { row: SIDE - row - shape.length, col: col + firstColumn(shape) } : { row, col };
  }

  getShape(): GridShape {
    return shapeOf(this.quality, this.styleId) ?? SINGLE;
  }

  getQuality(): number {
    return this.quality;
  }

  getGridPos(): GridPos | null {
    return this.place;
  }
  setGridPos(place: GridPos): void {
    this.place = place;
  }
}

const shapeOf = (quality: number, styleId: number): GridShape | null =>
  CFG_DiamondStyle.getByKeys(quality, styleId)?.style ?? null;

const firstColumn = ([top = []]: GridShape): number => Math.max(top.indexOf(1), 0);
