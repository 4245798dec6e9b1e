import { Logger } from '../../../framework/log/Logger';
import type { Matrix } from '../MapDefine';

const widthOf = (matrix: Matrix): number => matrix[0]?.length ?? 0;

/** Matrices of the map's cells. */
export class TiledUtils {
  static makeArray2WithZero(width: number, height: number): Matrix {
    return Array.from({ length: height }, () => new Array<number>(width).fill(0));
  }

  /** A matrix of another size is left out, with a line in the log. */
  static checkMatrixSize(a: Matrix, b: Matrix): boolean {
    if (a.length === b.length && widthOf(a) === widthOf(b)) return true;
    console.error('2个矩阵大小不一致');
    Logger.error(`aWidth, aHeight, bWidth, bHeight${widthOf(a)} ${a.length} ${widthOf(b)} ${b.length}`);
    return false;
  }

  /** Adds the cells of the other one. */
  static mergerMatrixWithZeroOne(target: Matrix, other: Matrix): Matrix {
    return TiledUtils.change(target, other, (cell, more) => TiledUtils.min(cell + more, 1));
  }

  /** Writes a value wherever the mask says so. */
  static AssignValueToMatrix(target: Matrix, mask: Matrix, value: number): Matrix {
    return TiledUtils.change(target, mask, (cell, marked) => (marked > 0 ? value : cell));
  }

  private static change(target: Matrix, other: Matrix, value: (cell: number, other: number) => number): Matrix {
    if (TiledUtils.checkMatrixSize(target, other))
      for (const [y, row] of target.entries())
        for (let x = 0; x < row.length; x++) row[x] = value(row[x]!, other[y]![x]!);
    return target;
  }

  /** Each cell becomes a square of so many cells a side. */
  static mulMatrix(matrix: Matrix | null | undefined, factor = 1): Matrix {
    const stretch = <Value, Copy>(list: readonly Value[], copy: (value: Value) => Copy): Copy[] =>
      Array.from({ length: list.length * factor }, (_, i) => copy(list[Math.floor(i / factor)]!));
    return stretch(matrix ?? [], (row) => stretch(row, (cell) => cell));
  }

  static min(a: number, b: number): number {
    return Math.min(a, b);
  }
}
