/*
 * Keeps a node for each placed gem on the board and marks where a dragged one would land. Item
 * events for gems on the board lead to showGems, which matches the existing nodes to the manager's
 * list instead of starting afresh. During a drag, a world point becomes a row and column, the
 * manager says whether the shape fits, and marks are drawn from that answer. Rows count upwards
 * from the lower left corner, like the y axis.
 */
import { gameProto } from '#proto';
import { GameEvent } from '../../../../config/GameEvent';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { GridShape } from '../../../../config/struct/cells';
import type { Node } from '../../../../engine/node/Node';
import { fromWorld, type Point } from '../../../../engine/node/space';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import type { VoItemData } from '../../bag/model/VoItemData';
import { BaoshiConst } from '../model/BaoshiConst';
import type { GridPos } from '../model/BaoshiItemVo';
import { BaoshiMgr, cellsOf } from '../model/BaoshiMgr';
import { BaoshiItemCell } from './cell/BaoshiItemCell';

const { enBag_DiamondBoard } = gameProto.enum_def.BagType;
const SIZE = BaoshiMgr.gridSize;
/**
 * Used when no gem is being dragged, so a placement can still be worked out.
 */
const SINGLE: GridShape = [[1]];
const manager = BaoshiMgr.instance;

interface Placement {
  readonly startRow: number;
  readonly startCol: number;
  readonly itemShape: GridShape;
  readonly canPlace: boolean;
}

/** The board with the gems that are worn. Its lower left corner lies at the node's place. */
export class BaoshiGridCom extends BComponent {
  gridCellPrefab!: Prefab;
  /** Mark the cells on which a dragged gem would lie. */
  useablePrefab!: Prefab;
  unablePrefab!: Prefab;
  /**
   * Keyed by series, so a gem that moves or changes keeps its node.
   */
  private readonly itemCells = new Map<string, BaoshiItemCell>();
  private placePreviewNodes: Node[] = [];
  /** What they show: a finger that moves within a cell changes nothing. */
  private preview = '';

  protected override onLoad(): void {
    this.listen(GameEvent.ITEM_ADD, (item, bag) => this.onChange(item, bag));
    this.listen(GameEvent.ITEM_DEL, (item, bag) => this.onChange(item, bag));
    // The item's own bag stands in for the bag argument that the other two handlers receive.
    this.listen(GameEvent.ITEM_UPDATE, (item) => item && this.onChange(item, item.bagType));
    this.listen(GameEvent.ITEM_INIT, this.showGems);
    this.showGems();
  }
  protected override onDestroy(): void {
    // One of them may hang on a finger, far from here.
    for (const { node } of this.itemCells.values()) node.destroy();
  }

  private onChange(item: VoItemData | null, bag: number): void {
    if (item && bag === enBag_DiamondBoard && StdItemType.isBaoshi(item.itemType)) this.showGems();
  }

  /** Every gem has its cell, at its place. */
  showGems(): void {
    const gems = new Map(manager.getBagItems(enBag_DiamondBoard).map((item) => [item.series, item]));
    // Nodes of gems that have left the board go first. Deleting from a Map while walking through
    // it is well defined.
    for (const [series, { node }] of this.itemCells) {
      if (gems.has(series)) continue;
      this.itemCells.delete(series);
      node.destroy();
    }
    for (const item of gems.values()) this.createItemCell(item);
  }

  /**
   * Makes a node only for a series that has none, and otherwise refreshes the old one. A gem
   * without a place is skipped.
   */
  private createItemCell(item: VoItemData): void {
    const place = item.baoshiData?.getGridPos();
    if (!place) return;
    let cell = this.itemCells.get(item.series);
    if (!cell) {
      cell = this.node.addChild(instantiate(this.gridCellPrefab)).getComponent(BaoshiItemCell)!;
      this.itemCells.set(item.series, cell);
    }
    // The name counts rows from the top: the highest row, maxRow − 1, becomes 0.
    cell.node.name = `${enBag_DiamondBoard}_BoxBagGridCell_${BaoshiConst.maxRow - 1 - place.row}_${place.col}`;
    // Undoes the hiding of a gem whose removal was asked for but never answered.
    cell.node.opacity = 255;
    cell.setItemData(item, this.node, place);
  }

  findCellByItem({ series }: VoItemData): BaoshiItemCell | null {
    return this.itemCells.get(series) ?? null;
  }

  // Where a gem would lie

  /** The cell whose corner is nearest. */
  getGridIndexByScreenPos(point: Point): GridPos {
    const { x, y } = fromWorld(this.node, point);
    // At 84 to a cell, x = 120 gives 1.43 and column 1, while x = 130 gives 1.55 and column 2.
    // Points outside can give −1 or too large a number, which canPlaceItemAtPosition refuses.
    return { row: Math.round(y / SIZE), col: Math.round(x / SIZE) };
  }

  /** Of the dragged gem, with its lower left corner at this point of the world. */
  calculatePlacementInfo(point: Point): Placement {
    const { row, col } = this.getGridIndexByScreenPos(point);
    const itemShape = manager.getDragState().item?.baoshiData?.getShape() ?? SINGLE;
    const canPlace = manager.canPlaceItemAtPosition(enBag_DiamondBoard, itemShape, row, col);
    return { startRow: row, startCol: col, itemShape, canPlace };
  }

  showPlacePreview(point: Point): void {
    const { startRow, startCol, itemShape, canPlace } = this.calculatePlacementInfo(point);
    // The shape isn't part of this key, so the preview must be cleared between drags, or another
    // gem at the same place would keep the old marks.
    const preview = `${startRow} ${startCol} ${canPlace}`;
    if (preview === this.preview) return;
    // Clearing also resets the key, so the new one is stored afterwards.
    this.clearPlacePreview();
    this.preview = preview;
    for (const { row, col } of cellsOf(itemShape, { row: startRow, col: startCol })) {
      // A shape that sticks out over the edge is marked only on the cells that exist.
      if (row < 0 || col < 0 || row >= BaoshiConst.maxRow || col >= BaoshiConst.maxCol) continue;
      const mark = this.node.addChild(instantiate(canPlace ? this.useablePrefab : this.unablePrefab));
      // The middle of the cell: row 0, column 2 gives x = 210 and y = 42.
      mark.setPosition((col + 0.5) * SIZE, (row + 0.5) * SIZE);
      this.placePreviewNodes.push(mark);
    }
  }

  clearPlacePreview(): void {
    this.preview = '';
    // splice empties the list and hands over its nodes in one go, so none is destroyed twice.
    for (const mark of this.placePreviewNodes.splice(0)) mark.destroy();
  }
}
