import {
  HorizontalRenderDirection,
  type ListLayout,
  ScrollDirection,
  VerticalRenderDirection,
  ViewLayoutType,
} from './VirtualListTypes';

/** Whether the list scrolls up and down. */
export const isVertical = ({ layoutType, scrollDirection }: ListLayout): boolean =>
  layoutType === ViewLayoutType.GRID
    ? scrollDirection === ScrollDirection.VERTICAL
    : layoutType === ViewLayoutType.VERTICAL;

/** Whether item 0 lies at the lower or right end. All distances are counted from the end where it lies. */
export const isReversed = (list: ListLayout): boolean =>
  isVertical(list)
    ? list.verticalRenderDirection === VerticalRenderDirection.BOTTOM_TO_TOP
    : list.horizontalRenderDirection === HorizontalRenderDirection.RIGHT_TO_LEFT;

/** Padding before item 0, along the axis on which the list scrolls. */
export function leadingPadding(list: ListLayout): number {
  if (isVertical(list)) return isReversed(list) ? list.paddingBottom : list.paddingTop;
  return isReversed(list) ? list.paddingRight : list.paddingLeft;
}

/** A grid's lines are its rows if it scrolls up and down, else its columns. */
interface GridLines {
  /** Cells in a full line. */
  readonly cells: number;
  /** Between two lines. */
  readonly gap: number;
  /** Between two cells of a line. */
  readonly cellGap: number;
}

export const linesOf = (list: ListLayout): GridLines =>
  isVertical(list)
    ? { cells: list.cols, gap: list.girdVertRowsSpacing, cellGap: list.girdVertColsSpacing }
    : { cells: list.rows, gap: list.girdHoriColsSpacing, cellGap: list.girdHoriRowsSpacing };

/** What some equal things with gaps between them take. */
export const spanOf = (count: number, length: number, gap: number): number =>
  count > 0 ? count * length + (count - 1) * gap : 0;
