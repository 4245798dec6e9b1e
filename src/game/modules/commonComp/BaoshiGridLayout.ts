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
import { itemPicture } from '../bag/model/itemPictures';
import type { VoItemData } from '../bag/model/VoItemData';
import { BaoshiMgr } from '../baoshi/model/BaoshiMgr';

const SIZE = BaoshiMgr.gridSize;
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

export interface Holder extends Component {
  onTouchStart(touch: Touch): void;
}

/** A gem in its shape. Its lower left corner lies at the node's place. Only the filled cells can be touched. */
export class BaoshiGridLayout extends BComponent {
  /** The children "bg" and "icon" show the stone and what is set into it. */
  gridEnablePrefab!: Prefab;
  cornerPrefab!: Prefab;
  /** Who is touched with it. */
  holder: Holder | null = null;
  private item: VoItemData | null = null;
  private gridList: GridShape = [];
  private readonly cells: Node[] = [];
  private corners: Node[] = [];

  getGridList(): GridShape {
    return this.gridList;
  }

  updateBaoshiGrid(item: VoItemData): void {
    const gem = item.baoshiData;
    if (!gem || item === this.item) return;
    this.item = item;
    const shape = gem.getShape();
    const color = ColorUtils.getColorByQuality(gem.getQuality());
    const isBest = gem.getQuality() >= ColorUtils.GRADIENT_GRADE;
    this.gridList = shape;
    const isFilled = (row: number, column: number): boolean => shape[row]?.[column] === 1;
    for (const corner of this.corners.splice(0)) corner.destroy();
    let used = 0;
    shape.forEach((line, row) => {
      line.forEach((_, column) => {
        if (!isFilled(row, column)) return;
        const cell = (this.cells[used++] ??= this.makeCell());
        cell.active = true;
        cell.setPosition((column + 0.5) * SIZE, (shape.length - row - 0.5) * SIZE);
        const links = SIDES.reduce((sum, [y, x, mark]) => sum + (isFilled(row + y, column + x) ? mark : 0), 0);
        const ground = cell.getChildByName('bg')!;
        ground.color = color;
        ground.getComponent(Sprite)!.gradient = isBest ? { colors: ColorUtils.QUA10.colors, vertical: true } : null;
        ground.getComponent(ResSprite)!.setSpriteFrame(Bundles.KIT, `block-${String(links).padStart(2, '0')}`);
        cell.getChildByName('icon')!.getComponent(ResSprite)!.setSpriteFrame(itemPicture(item));
        for (const [y, x, angle] of INNER)
          if (isFilled(row + y, column) && isFilled(row, column + x) && !isFilled(row + y, column + x))
            this.addCorner(cell.x + (x * SIZE) / 2, cell.y - (y * SIZE) / 2, angle, color);
      });
    });
    this.cells.forEach((cell, i) => {
      if (i >= used) cell.active = false;
    });
  }

  /** For a tip: the shape fits into a square of this side, in its middle. */
  setGridIcon(item: VoItemData, side: number): void {
    this.updateBaoshiGrid(item);
    const width = Math.max(...this.gridList.map((line) => line.lastIndexOf(1) + 1)) * SIZE;
    const height = this.gridList.length * SIZE;
    const scale = side / Math.max(width, height, 1.4 * SIZE);
    this.node.scale = scale;
    this.node.setPosition((-width * scale) / 2, (-height * scale) / 2);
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
