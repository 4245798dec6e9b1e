import type { Point } from '../../../engine/node/space';
import { isReversed, isVertical, leadingPadding, linesOf, spanOf } from './axes';
import type { VirtualListDataManager } from './VirtualListDataManager';
import {
  GridCenterMode,
  HorizontalRenderDirection,
  type ListLayout,
  type Size,
  VerticalRenderDirection,
  ViewLayoutType,
} from './VirtualListTypes';

/** Where the cells of a list lie, from the content's anchor. That is at the end where item 0 lies. */
export class CellPlaces {
  /** How far a list that doesn't fill its view is moved away from its beginning. */
  offset = 0;
  /** The same across, for the only line of a grid. */
  private crossOffset = 0;

  constructor(
    private readonly list: ListLayout,
    private readonly data: VirtualListDataManager,
  ) {}

  /** For another number of items, or another view. */
  align(view: Size): void {
    const { list, data } = this;
    const vertical = isVertical(list);
    const extent = data.CalculateContentSize();
    const paddingX = list.paddingLeft + list.paddingRight;
    const paddingY = list.paddingTop + list.paddingBottom;
    const free = Math.max(0, vertical ? view.height - extent.height - paddingY : view.width - extent.width - paddingX);
    this.crossOffset = 0;
    if (list.layoutType !== ViewLayoutType.GRID) {
      // TOP and LEFT are 0, BOTTOM and RIGHT 2.
      const share = (vertical ? list.verticalAlignment : list.horizontalAlignment) / 2;
      this.offset = free * (isReversed(list) ? 1 - share : share);
      return;
    }
    const isCentred = list.gridCenterAlignment !== GridCenterMode.NONE;
    this.offset = isCentred ? free / 2 : 0;
    if (!isCentred) return;
    const { cells, cellGap } = linesOf(list);
    const { width, height } = data.GetCellSize();
    const inFirst = Math.min(data.GetItemCount(), cells);
    const used = spanOf(inFirst, vertical ? width : height, cellGap) + (vertical ? paddingX : paddingY);
    this.crossOffset = Math.max(0, (vertical ? extent.width : extent.height) - used) / 2;
  }

  of(index: number): Point {
    const { list, data } = this;
    const along = data.GetOffsetForIndex(index) + leadingPadding(list) + this.offset + data.GetLength(index) / 2;
    const across = list.layoutType === ViewLayoutType.GRID ? this.inLine(index) : 0;
    if (isVertical(list)) return { x: across, y: isReversed(list) ? along : -along };
    return { x: isReversed(list) ? -along : along, y: -across || 0 };
  }

  /** To the right of the middle in a row, below it in a column. */
  private inLine(index: number): number {
    const { list, data } = this;
    const { cells, cellGap } = linesOf(list);
    const { width, height } = data.GetCellSize();
    const length = isVertical(list) ? width : height;
    const line = spanOf(cells, length, cellGap);
    const count = data.GetItemCount();
    const inLast = count % cells;
    const isShort = list.gridCenterAlignment === GridCenterMode.ITEM && inLast > 0 && index >= count - inLast;
    const shift = isShort && index >= cells ? (line - spanOf(inLast, length, cellGap)) / 2 : 0;
    const place = (index % cells) * (length + cellGap) + length / 2 - line / 2;
    return place + this.crossPadding + this.crossOffset + shift;
  }

  /** The upper padding moves columns up: screens are made for that. */
  private get crossPadding(): number {
    const { list } = this;
    if (isVertical(list)) {
      const isLeftward = list.horizontalRenderDirection === HorizontalRenderDirection.RIGHT_TO_LEFT;
      return isLeftward ? list.paddingRight : list.paddingLeft;
    }
    const isUpward = list.verticalRenderDirection === VerticalRenderDirection.BOTTOM_TO_TOP;
    return -(isUpward ? list.paddingBottom : list.paddingTop);
  }
}
