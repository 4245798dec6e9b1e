import type { Node } from '../../../engine/node/Node';
import type { Prefab } from '../../../engine/prefab/prefab';
import type { CellStore } from './CellStore';

export enum ViewLayoutType {
  VERTICAL,
  HORIZONTAL,
  GRID,
}

/** What a tap on a cell selects. */
export enum SelectionMode {
  NONE,
  SINGLE,
  MULTIPLE,
}

/** Where item 0 lies when the list scrolls up and down. */
export enum VerticalRenderDirection {
  TOP_TO_BOTTOM,
  BOTTOM_TO_TOP,
}

/** Where item 0 lies when the list scrolls sideways. */
export enum HorizontalRenderDirection {
  LEFT_TO_RIGHT = 2,
  RIGHT_TO_LEFT = 3,
}

/** Where a row lies that doesn't fill the view. */
export enum HorizontalAlignment {
  LEFT,
  CENTER,
  RIGHT,
}

/** Where a column lies that doesn't fill the view. */
export enum VerticalAlignment {
  TOP,
  CENTER,
  BOTTOM,
}

/** `CONTAINER` centres a grid that doesn't fill the view. `ITEM` also centres the cells of a last row that isn't full. */
export enum GridCenterMode {
  NONE,
  CONTAINER,
  ITEM,
}

/** How a grid scrolls. */
export enum ScrollDirection {
  VERTICAL,
  HORIZONTAL,
}

export enum ANIM_ATION {
  INSERT,
  REMOVE,
}

/** How a cell comes into view. */
export enum ItemAppearAnimType {
  None,
  ScaleIn,
  FadeIn,
  SlideUpIn,
  ScaleFadeIn,
  SlideUpFadeIn,
  SlideRightIn,
  SlideRightFadeIn,
}

export enum ItemAnimPlayMode {
  EveryTime,
  /** Once for each item, until the next reload. */
  FirstTimeOnly,
}

export interface Size {
  readonly width: number;
  readonly height: number;
}

/** Items from `start` up to, but without, `end`. */
export interface Range {
  readonly start: number;
  readonly end: number;
}

/** How a list lays out its cells. */
export interface ListLayout {
  layoutType: ViewLayoutType;
  scrollDirection: ScrollDirection;
  verticalRenderDirection: VerticalRenderDirection;
  verticalAlignment: VerticalAlignment;
  horizontalRenderDirection: HorizontalRenderDirection;
  horizontalAlignment: HorizontalAlignment;
  /** After each item of a list. */
  itemSpacing: number;
  cols: number;
  girdVertRowsSpacing: number;
  girdVertColsSpacing: number;
  rows: number;
  girdHoriColsSpacing: number;
  girdHoriRowsSpacing: number;
  gridCenterAlignment: GridCenterMode;
  paddingTop: number;
  paddingBottom: number;
  paddingLeft: number;
  paddingRight: number;
}

/** Of what a cell is made: copies of a node, copies of a prefab, or what a function gives. A store also takes it back. */
export type CellTemplate<Data = never> = Node | Prefab<Data> | CellStore | (() => Node);

/**
 * How a cell is written: a component on the root of its prefab, mostly an `ItemBase`. The list uses a cell again for other
 * items, so `UpdateItem` sets everything that it shows. A list only calls what is there.
 */
export interface ListCell<Data = unknown> {
  UpdateItem?(data: Data, index: number): void;
  SetSelected?(selected: boolean): void;
  /** What it shows. Without this, the list reads `mData` or `mCurrentData`. */
  GetItemData?(): unknown;
  mData?: unknown;
  mCurrentData?: unknown;
}

export interface ListCallbacks {
  /** Once for each new cell. */
  onItemInit?: (cell: Node, index: number) => void;
  /** Whenever a cell shows another item, or the same item anew. */
  onItemUpdate?: (cell: Node, index: number) => void;
  /** How far the list is scrolled, from 0 to 1. */
  onScrolling?: (progress: number) => void;
  /** Once after a reload, when all cells in view stand. */
  onLoadFinished?: () => void;
}

export interface ItemAppearAnimConfig {
  readonly type: ItemAppearAnimType;
  readonly playMode?: ItemAnimPlayMode;
  /** Seconds. */
  readonly duration?: number;
  /** Seconds from one cell to the next, for those that appear in one frame. */
  readonly staggerDelay?: number;
}

/** Cells fade in, one shortly after the other. */
export const FADE_IN: ItemAppearAnimConfig = { type: ItemAppearAnimType.FadeIn };
