// The game doesn't use this: its lists are a `VirtualViewList`.

import { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { type Box, fromWorld, ownBox, type Point, toWorld } from '../../../engine/node/space';
import { copy } from '../../../engine/prefab/copy';
import { Logger } from '../../log/Logger';
import { spanOf } from './axes';
import type { Range, Size } from './VirtualListTypes';

/**
 * The values are keys of two tables, in `UpdateContentSize` and in `CalculateItemPosition`. CUSTOM
 * is in neither, so both methods leave before the lookup.
 */
export enum LayoutType {
  VERTICAL,
  HORIZONTAL,
  /** Rows of `gridCols`. */
  VER_GRID,
  /** Columns of `gridRows`. */
  HOR_GRID,
  /** Places from `customPositionCalculator`. */
  CUSTOM,
}

interface LayoutConfig {
  readonly spacingX: number;
  readonly spacingY: number;
  readonly paddingLeft: number;
  readonly paddingRight: number;
  readonly paddingTop: number;
  readonly paddingBottom: number;
  readonly gridCols: number;
  readonly gridRows: number;
  readonly itemSize: Size;
}

/**
 * Made on load. This is no limit: `show` makes another cell when the pool is empty.
 */
const FIRST_CELLS = 5;
const NOTHING: Range = { start: 0, end: 0 };

/**
 * Shows records as cells in its node, and has cells only for those within a window. All cells are as large as the template.
 * It doesn't hear of scrolling: whoever moves the window or the node calls `RefreshVisible`.
 */
export class VirtualCullingViewport<Data = unknown> extends Component {
  templateNode: Node | null = null;
  /**
   * A change needs a new `SetData`: `RefreshVisible` doesn't size the node, and returns early
   * while range and size stay the same.
   */
  layoutType = LayoutType.VERTICAL;
  /** From this node to the window: names of children and "..", with "/" between them. */
  viewNodePath = '../..';
  gridCols = 4;
  gridRows = 4;
  spacingX = 10;
  spacingY = 10;
  paddingLeft = 0;
  paddingRight = 0;
  paddingTop = 0;
  paddingBottom = 0;

  /**
   * Runs for all cells in the range, also for those that stay. Cells are reused, so it must
   * overwrite what the previous item left.
   */
  onUpdateItem: ((cell: Node, item: Data, index: number) => void) | null = null;
  /** Gives the window instead of `viewNodePath`. */
  getCustomViewNode: (() => Node | null) | null = null;
  /**
   * For CUSTOM only. The point is where the cell's anchor goes in this node. Finding the range can
   * ask for the place of each record, and the node's size is left to the caller.
   */
  customPositionCalculator: ((index: number, item: Data, layout: LayoutConfig, content: Size) => Point) | null = null;

  private dataList: readonly Data[] = [];
  private nodePool: Node[] = [];
  private readonly activeNodes = new Map<number, Node>();
  /**
   * No range that is worked out starts at −1, so the first refresh goes through even without
   * records.
   */
  private lastVisibleRange: Range = { start: -1, end: -1 };
  private lastContentSize: Size = { width: 0, height: 0 };
  /**
   * New records can have the same range and size as the old ones. Without this their cells would
   * keep the old contents.
   */
  private forceUpdate = false;

  protected override onLoad(): void {
    if (!this.templateNode) return Logger.error('VirtualCullingViewport: templateNode 未设置，组件无法正常工作');
    this.templateNode.active = false;
    this.nodePool = Array.from({ length: FIRST_CELLS }, () => this.make());
  }

  protected override onDestroy(): void {
    // Cells in the pool are detached from the node, so they have to be ended here as well.
    for (const cell of [...this.activeNodes.values(), ...this.nodePool]) cell.destroy();
    this.activeNodes.clear();
    this.nodePool = [];
  }

  SetData(list: readonly Data[] | null): void {
    this.dataList = list ?? [];
    this.forceUpdate = true;
    // Comes before the refresh, because places and the visible part are worked out from the node's
    // size.
    this.UpdateContentSize();
    this.RefreshVisible();
  }

  GetDataCount(): number {
    return this.dataList.length;
  }

  GetLayoutConfig(): LayoutConfig {
    const { spacingX, spacingY, paddingLeft, paddingRight, paddingTop, paddingBottom, gridCols, gridRows } = this;
    const { width = 0, height = 0 } = this.templateNode ?? {};
    const itemSize = { width, height };
    return { spacingX, spacingY, paddingLeft, paddingRight, paddingTop, paddingBottom, gridCols, gridRows, itemSize };
  }

  /**
   * Gives cells that left the range back to the pool before it fills the new range, so they can be
   * used again at once. From items 0 and 1 to items 1 and 2, the cell of item 0 goes to item 2,
   * and item 1 keeps its own. Both kept and new cells are placed and updated.
   */
  RefreshVisible(): void {
    if (!this.templateNode) return;
    const { node, activeNodes, lastVisibleRange: last } = this;
    const range = this.CalculateVisibleRange();
    const isMoved = range.start !== last.start || range.end !== last.end;
    const isResized = node.width !== this.lastContentSize.width || node.height !== this.lastContentSize.height;
    if (!this.forceUpdate && !isMoved && !isResized) return;
    for (const [index, cell] of activeNodes) {
      if (index >= range.start && index < range.end) continue;
      activeNodes.delete(index);
      cell.detach();
      this.nodePool.push(cell);
    }
    this.lastVisibleRange = range;
    this.lastContentSize = { width: node.width, height: node.height };
    // All three are stored before the callbacks run, so a refresh from within `onUpdateItem` finds
    // nothing new and returns instead of going round again.
    this.forceUpdate = false;
    for (let index = range.start; index < range.end; index++) this.show(index);
  }

  private show(index: number): void {
    let cell = this.activeNodes.get(index);
    if (!cell) {
      cell = this.nodePool.pop() ?? this.make();
      // Of all that an earlier item may have changed, only the scale is undone here.
      cell.scale = 1;
      this.activeNodes.set(index, this.node.addChild(cell));
    }
    const { x, y } = this.CalculateItemPosition(index);
    cell.setPosition(x, y);
    if (this.onUpdateItem) this.onUpdateItem(cell, this.dataList[index]!, index);
    else Logger.error('VirtualCullingViewport: 未设置 onUpdateItem 回调函数，无法更新item内容');
  }

  private make(): Node {
    const cell = copy(this.templateNode!);
    // `onLoad` has switched the template off, and a cell has to be seen.
    cell.active = true;
    return cell;
  }

  // Layout

  private UpdateContentSize(): void {
    const { gridCols, gridRows, spacingX, spacingY, node } = this;
    const count = this.dataList.length;
    // The width stays as it was, and with no height nothing is visible.
    if (!count) node.height = 0;
    if (!count || this.layoutType === LayoutType.CUSTOM) return;
    const { width, height } = this.GetLayoutConfig().itemSize;
    // Five items in a grid of 2 columns give [2, 3]. With cells of 100 × 50 and gaps of 10 that is
    // 210 × 170 without paddings.
    const [columns, rows] = {
      [LayoutType.VERTICAL]: [1, count],
      [LayoutType.HORIZONTAL]: [count, 1],
      [LayoutType.VER_GRID]: [gridCols, Math.ceil(count / gridCols)],
      [LayoutType.HOR_GRID]: [Math.ceil(count / gridRows), gridRows],
    }[this.layoutType] as [number, number];
    node.setSize(
      this.paddingLeft + this.paddingRight + spanOf(columns, width, spacingX),
      this.paddingTop + this.paddingBottom + spanOf(rows, height, spacingY),
    );
  }

  private CalculateItemPosition(index: number): Point {
    const { node, templateNode, layoutType, gridCols, gridRows } = this;
    const layout = this.GetLayoutConfig();
    if (layoutType === LayoutType.CUSTOM)
      return this.customPositionCalculator?.(index, this.dataList[index]!, layout, node) ?? { x: 0, y: 0 };
    const { width, height } = layout.itemSize;
    // With 2 columns, item 4 is in column 0 and row 2. HOR_GRID fills a column from top to bottom
    // before the next one.
    const [column, row] = {
      [LayoutType.VERTICAL]: [0, index],
      [LayoutType.HORIZONTAL]: [index, 0],
      [LayoutType.VER_GRID]: [index % gridCols, Math.floor(index / gridCols)],
      [LayoutType.HOR_GRID]: [Math.floor(index / gridRows), index % gridRows],
    }[layoutType] as [number, number];
    // The middle of the cell, from the upper left corner. Lists lie in the middle of the other axis.
    const x =
      layoutType === LayoutType.VERTICAL
        ? node.width / 2
        : this.paddingLeft + column * (width + this.spacingX) + width / 2;
    const y =
      layoutType === LayoutType.HORIZONTAL
        ? node.height / 2
        : this.paddingTop + row * (height + this.spacingY) + height / 2;
    // Turns a distance from the upper left corner into the node's space, where y grows upwards
    // from the anchor. The last term moves from the cell's middle to its anchor. With the anchor
    // at the top of the node, 85 down becomes −85.
    return {
      x: x - node.width * node.anchorX + width * (templateNode!.anchorX - 0.5),
      y: node.height * (1 - node.anchorY) - y + height * (templateNode!.anchorY - 0.5),
    };
  }

  // What lies in the window

  private CalculateVisibleRange(): Range {
    const count = this.dataList.length;
    if (!count) return NOTHING;
    const view = this.getCustomViewNode ? this.getCustomViewNode() : this.findView();
    if (!view) {
      Logger.log('VirtualCullingViewport: 无法获取可视窗口节点，将显示所有内容');
      return { start: 0, end: count };
    }
    // The part of the window beyond the node's own box doesn't count, so a cell placed outside
    // that box isn't shown.
    const seen = common(boxWithin(view, this.node), ownBox(this.node));
    if (seen.width <= 0 || seen.height <= 0) return NOTHING;
    const { width, height } = this.GetLayoutConfig().itemSize;
    const { anchorX, anchorY } = this.templateNode!;
    let start = count;
    let end = 0;
    // Looks at each record, since custom places can be in any order. The cost grows with the
    // records, not with the cells.
    for (let index = 0; index < count; index++) {
      const { x, y } = this.CalculateItemPosition(index);
      const shared = common({ x: x - width * anchorX, y: y - height * anchorY, width, height }, seen);
      if (shared.width <= 0 || shared.height <= 0) continue;
      // The range goes from the first hit to the last, with all between. If a window shows only
      // the second of 4 columns in two rows, items 1 and 5 are hits, and 2 to 4 get cells too.
      start = Math.min(start, index);
      end = index + 1;
    }
    return end ? { start, end } : NOTHING;
  }

  private findView(): Node | null {
    let node: Node | null = this.node;
    // Empty names are skipped. Once a step finds no node, the later ones keep null.
    for (const name of this.viewNodePath.split('/'))
      if (name) node = (name === '..' ? node?.parent : node?.getChildByName(name)) ?? null;
    if (!node) Logger.error(`VirtualCullingViewport: 无法找到路径 ${this.viewNodePath} 对应的节点`);
    return node;
  }
}

/** A node's box in the space of another one. Both stand upright. */
function boxWithin(node: Node, space: Node): Box {
  const { x, y, width, height } = ownBox(node);
  // Two opposite corners are enough for upright boxes, and the way through the world takes in what
  // lies between the nodes.
  const low = fromWorld(space, toWorld(node, { x, y }));
  const high = fromWorld(space, toWorld(node, { x: x + width, y: y + height }));
  return { ...low, width: high.x - low.x, height: high.y - low.y };
}

/** What two boxes share: nothing if a side is 0 or less. */
function common(one: Box, other: Box): Box {
  const x = Math.max(one.x, other.x);
  const y = Math.max(one.y, other.y);
  // Not cut off at 0: boxes that touch give 0 and boxes apart a negative side, so callers must
  // test for both.
  return {
    x,
    y,
    width: Math.min(one.x + one.width, other.x + other.width) - x,
    height: Math.min(one.y + one.height, other.y + other.height) - y,
  };
}
