import type { GridShape } from '../../../../config/struct/cells';
import type { Component } from '../../../../engine/node/Component';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { listen, type Touch } from '../../../../engine/touch/listen';
import { BComponent } from '../../../component/base/BComponent';
import { Bundles } from '../../../utils/Bundles';
import { StringUtils } from '../../../utils/StringUtils';
import { JoinedSquare, Joint } from './JoinedSquare';

/** The corners of a cell: which neighbours meet there. */
const CORNERS = [
  [-1, -1],
  [-1, 1],
  [1, -1],
  [1, 1],
] as const;

interface Holder extends Component {
  onTouchStart(touch: Touch): void;
}

/** A thing in its shape. Its lower left corner lies at the node's place. Only the filled cells can be touched. */
export class ShapeLayout extends BComponent {
  /** Of a filled cell. Its child "bg" shows the ground. */
  gridEnablePrefab!: Prefab;
  /** Side of a cell. */
  side = 62;
  /** Who is touched with it. Nobody: touches reach what lies under it. */
  holder: Holder | null = null;
  private gridList: GridShape = [];
  private readonly cells: Node[] = [];

  getGridList(): GridShape {
    return this.gridList;
  }

  /** On the ground of its quality. */
  updateGrid(shape: GridShape, quality: number): void {
    const isFilled = (row: number, column: number): boolean => shape[row]?.[column] === 1;
    this.fillCells(shape, (cell, row, column) => {
      const ground = cell.getChildByName('bg')!.getComponent(JoinedSquare)!;
      ground.picture = `${Bundles.ABYSS}boxBag/box_symj_wpg_${StringUtils.getIdStr(quality)}`;
      ground.join(
        CORNERS.map(([y, x]) => {
          const [isUpright, isLevel] = [isFilled(row + y, column), isFilled(row, column + x)];
          if (!isUpright || !isLevel) return isUpright ? Joint.Upright : isLevel ? Joint.Level : Joint.None;
          return isFilled(row + y, column + x) ? Joint.All : Joint.Inner;
        }),
      );
    });
  }

  /** Lays a cell at each place of the shape, and lets `show` fill it. */
  protected fillCells(shape: GridShape, show: (cell: Node, row: number, column: number) => void): void {
    const { side } = this;
    this.gridList = shape;
    let used = 0;
    shape.forEach((line, row) => {
      line.forEach((filled, column) => {
        if (!filled) return;
        const cell = (this.cells[used++] ??= this.makeCell());
        cell.active = true;
        cell.setPosition((column + 0.5) * side, (shape.length - row - 0.5) * side);
        show(cell, row, column);
      });
    });
    this.cells.forEach((cell, i) => {
      if (i >= used) cell.active = false;
    });
  }

  /** Of the area on which it lies. */
  protected get extent(): readonly [width: number, height: number] {
    const { side, gridList } = this;
    return [Math.max(0, ...gridList.map((line) => line.lastIndexOf(1) + 1)) * side, gridList.length * side];
  }

  /** Its middle comes to where the node's lower left corner would be. */
  protected center(scale: number): void {
    const [width, height] = this.extent;
    this.node.scale = scale;
    this.node.setPosition((-width * scale) / 2, (-height * scale) / 2);
  }

  private makeCell(): Node {
    const cell = this.node.addChild(instantiate(this.gridEnablePrefab));
    const { holder } = this;
    if (holder) listen(cell, 'start', (touch) => holder.onTouchStart(touch));
    return cell;
  }
}
