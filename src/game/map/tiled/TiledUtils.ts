import type { Matrix } from '../MapDefine';

const isSameSize = (a: Matrix, b: Matrix): boolean => a.length === b.length && a[0]?.length === b[0]?.length;

/** Matrices of the map's cells. */
export class TiledUtils {
  static makeArray2WithZero(width: number, height: number): Matrix {
    return Array.from({ length: height }, () => new Array<number>(width).fill(0));
  }

  /** Writes a value wherever the mask says so. A mask of another size is refused, with a line in the log. */
  static AssignValueToMatrix(target: Matrix, mask: Matrix, value: number): Matrix {
    if (!isSameSize(target, mask)) {
      console.error('2个矩阵大小不一致', target[0]?.length, target.length, mask[0]?.length, mask.length);
      return target;
    }
    mask.forEach((row, y) => {
      row.forEach((cell, x) => {
        if (cell > 0) target[y]![x] = value;
      });
    });
    return target;
  }
}
