import type { GridShape } from '../../../config/struct/cells';
import { Sprite } from '../../../engine/components/Sprite';
import type { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../engine/prefab/prefab';
import { listen, type Touch } from '../../../engine/touch/listen';
import { BComponent } from '../../component/base/BComponent';
import { ResSprite } from '../../component/pictures/ResSprite';
import { Bundles } from '../../utils/Bundles';
import { ColorUtils } from '../../utils/ColorUtils';

/** What lies on from a cell: above, right, below, left. Its picture is named by the sum. */
const SIDES = [
  [-1, 0, 1],
  [0, 1, 2],
  [1, 0, 4],
  [0, -1, 8],
] as const;
/** Where the edge turns inwards: the two sides that both go on, while the cell between them is empty. */
const INNER = [
  [1, 1, 0],
  [-1, 1, 90],
  [-1, -1, 180],
  [1, -1, 270],
] as const;

interface Holder extends Component {
  onTouchStart(touch: Touch): void;
}

/** A thing in its shape. Its lower left corner lies at the node's place. Only the filled cells can be touched. */
export class ShapeLayout extends BComponent {
  /** Of a filled cell. Its child "bg" shows the ground. */
  gridEnablePrefab!: Prefab;
  cornerPrefab!: Prefab;
  /** Side of a cell. */
  side = 62;
  /** Who is touched with it. Nobody: touches reach what lies under it. */
  holder: Holder | null = null;
  private gridList: GridShape = [];
  private readonly cells: Node[] = [];
  private corners: Node[] = [];

  getGridList(): GridShape {
    return this.gridList;
  }

  /** In the colour of its quality. */
  updateGrid(shape: GridShape, quality: number): void {
    const { side } = this;
    const color = ColorUtils.getColorByQuality(quality);
    const isBest = quality >= ColorUtils.GRADIENT_GRADE;
    const isFilled = (row: number, column: number): boolean => shape[row]?.[column] === 1;
    for (const corner of this.corners.splice(0)) corner.destroy();
    this.fillCells(shape, (cell, row, column) => {
      const links = SIDES.reduce((sum, [y, x, mark]) => sum + (isFilled(row + y, column + x) ? mark : 0), 0);
      const ground = cell.getChildByName('bg')!;
      ground.color = color;
      ground.getComponent(Sprite)!.gradient = isBest ? { colors: ColorUtils.QUA10.colors, vertical: true } : null;
      ground.getComponent(ResSprite)!.setSpriteFrame(Bundles.KIT, `block-${String(links).padStart(2, '0')}`);
      for (const [y, x, angle] of INNER)
        if (isFilled(row + y, column) && isFilled(row, column + x) && !isFilled(row + y, column + x))
          this.addCorner(cell.x + (x * side) / 2, cell.y - (y * side) / 2, angle, color);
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

  /** For a tip: the shape fits into a square of this side, in its middle. */
  fitInto(square: number): void {
    const { side, node } = this;
    const [width, height] = this.extent;
    const scale = square / Math.max(width, height, 1.4 * side);
    node.scale = scale;
    node.setPosition((-width * scale) / 2, (-height * scale) / 2);
  }

  private makeCell(): Node {
    const cell = this.node.addChild(instantiate(this.gridEnablePrefab));
    const { holder } = this;
    if (holder) listen(cell, 'start', (touch) => holder.onTouchStart(touch));
    return cell;
  }

  private addCorner(x: number, y: number, angle: number, color: number): void {
    const corner = this.node.addChild(instantiate(this.cornerPrefab));
    corner.setPosition(x, y);
    corner.angle = angle;
    corner.color = color;
    this.corners.push(corner);
  }
}
