import type { ScrollView } from '../../../engine/components/ScrollView';
import { guard } from '../../../engine/guard';
import { Component } from '../../../engine/node/Component';
import { frame } from '../../../engine/node/frame';
import type { Node } from '../../../engine/node/Node';
import type { Prefab } from '../../../engine/prefab/prefab';
import { listen, type Touch } from '../../../engine/touch/listen';
import { isVertical, leadingPadding } from './axes';
import { CellStore } from './CellStore';
import { GridColumns } from './GridColumns';
import { ListEdits } from './ListEdits';
import { ListScroll } from './ListScroll';
import { ListSelection } from './ListSelection';
import { VirtualListDataManager } from './VirtualListDataManager';
import { VirtualListItemAnimator } from './VirtualListItemAnimator';
import { VirtualListNodeManager } from './VirtualListNodeManager';
import { VirtualListPerformanceManager } from './VirtualListPerformanceManager';
import {
  type CellTemplate,
  GridCenterMode,
  HorizontalAlignment,
  HorizontalRenderDirection,
  type ItemAppearAnimConfig,
  type ListCallbacks,
  type ListCell,
  type ListLayout,
  type Range,
  ScrollDirection,
  SelectionMode,
  type Size,
  VerticalAlignment,
  VerticalRenderDirection,
  ViewLayoutType,
} from './VirtualListTypes';
import { VirtualLog } from './VirtualListUtils';

interface ReloadOptions {
  /** The cells in view are bound anew, and not made anew. */
  readonly keepVisible?: boolean;
  /** Items that have appeared do so again. */
  readonly resetAnim?: boolean;
  /** The cells come one by one. If not, they stand at once. */
  readonly frameLoading?: boolean;
  /** It begins at its first item, wherever it was scrolled. */
  readonly fromStart?: boolean;
}

interface ShowOptions extends ReloadOptions {
  /** Whose records they are: a tab, a filter, a person, or `this` for a screen that always shows the same ones. */
  readonly of?: unknown;
}

interface ClickHandler<Data> {
  /** `isSelected` is how it was before the tap. */
  tap(cell: Node, index: number, isSelected: boolean, data: Data | null): void;
}
/** Taken from a method, so that a list of any records is also a `VirtualViewList` without a type. */
type ItemClick<Data> = ClickHandler<Data>['tap'];
type SelectionChange = (index: number, isSelected: boolean) => void;

const NO_RANGE: Range = { start: -1, end: -1 };
/** A finger may move this far on each axis and still tap. */
const TAP_DISTANCE = 30;
/** Cells bound in a frame while the list scrolls. */
const MOST_CELLS = 32;
const MOST_CELLS_WHEN_SLOW = 15;

/**
 * A list or grid of any length in a scroll view. It has cells for the items in view and a few more, and uses them again.
 *
 * One kind of cell, and a record for each: give the prefab as `cell`, then call `ShowData(records)`. The records stay the
 * screen's: it changes its array, then calls `InsertItemAt` or `RemoveItemAt` with the same index. For full control register
 * templates, set callbacks and call `ReloadData` with a type for each item.
 */
export class VirtualViewList<Data = never> extends Component implements ListLayout {
  scrollView: ScrollView | null = null;
  /** The default template. Its root has a `ListCell`. */
  cell: Prefab<Data> | null = null;
  /** Says why, while there are no items. */
  emptyNode: Node | null = null;
  layoutType = ViewLayoutType.VERTICAL;
  scrollDirection = ScrollDirection.VERTICAL;
  verticalRenderDirection = VerticalRenderDirection.TOP_TO_BOTTOM;
  verticalAlignment = VerticalAlignment.TOP;
  horizontalRenderDirection = HorizontalRenderDirection.LEFT_TO_RIGHT;
  horizontalAlignment = HorizontalAlignment.LEFT;
  itemSpacing = 10;
  cols = 2;
  girdVertRowsSpacing = 10;
  girdVertColsSpacing = 10;
  rows = 2;
  girdHoriColsSpacing = 10;
  girdHoriRowsSpacing = 10;
  gridCenterAlignment = GridCenterMode.NONE;
  paddingTop = 0;
  paddingBottom = 0;
  paddingLeft = 0;
  paddingRight = 0;
  selectionMode = SelectionMode.NONE;
  /** A tap on the selected item deselects it. */
  allowSingleToggle = false;
  itemClickEvents: ItemClick<Data>[] = [];
  selectionChangeEvents: SelectionChange[] = [];
  autoOptimizePerformance = true;
  /** Cells out of sight, as a share of those in view. */
  cacheRatio = 0.1;

  readonly selection = new ListSelection(this);
  readonly scroll = new ListScroll(this);
  readonly mItemAnimator = new VirtualListItemAnimator();
  /** The items that have cells, or get them in the next frames. */
  mLastVisibleIndices = NO_RANGE;
  callbacks: ListCallbacks = {};
  private readonly edits = new ListEdits(this);
  private readonly columns = new GridColumns(this);
  private mDataManager: VirtualListDataManager | null = null;
  private mNodeManager: VirtualListNodeManager | null = null;
  private mPerformanceManager: VirtualListPerformanceManager | null = null;
  private records: readonly Data[] = [];
  /** Whose they are. */
  private owner: unknown;
  private mLoadingQueue: number[] = [];
  /** Binds a few cells a frame, so that opening a screen doesn't stall the game. */
  private mNeedFrameLoading = false;
  private mForceUpdate = false;
  private mIsInitialLoad = false;
  private mDefaultSelectedIndex = -1;
  private mIsDebugMode = false;
  private pressed: Node | null = null;

  protected override onLoad(): void {
    if (!this.scrollView) return VirtualLog.Error('请在编辑器中将 ScrollView 组件拖拽到脚本的 scrollView 属性上');
    this.takeAxes();
    this.OnInit();
  }

  /** For derived lists: it is set up. */
  protected OnInit(): void {}

  protected override onEnable(): void {
    this.scroll.listen();
    this.RebuildVisibleState();
  }

  protected override update(dt: number): void {
    this.scroll.update(dt, this.edits.isAnimating);
  }

  protected override onDisable(): void {
    this.scroll.unlisten();
  }

  protected override onDestroy(): void {
    frame.keepers.delete(this);
    this.edits.drop();
    this.mNodeManager?.DestroyAllItemsAndClearPool();
  }

  /** For the engine: the cells of a store outlive the list. */
  keep(): void {
    this.edits.drop();
    this.mNodeManager?.KeepCells();
  }

  // Parts

  /** They are made when they are needed first: a screen may fill a list that was never shown. */
  get dataManager(): VirtualListDataManager {
    return (this.mDataManager ??= new VirtualListDataManager(this, (type) => this.nodeManager.measure(type)));
  }

  get nodeManager(): VirtualListNodeManager {
    if (!this.mNodeManager) {
      const nodes = new VirtualListNodeManager(this, this.dataManager, this.scrollView?.content ?? this.node);
      nodes.ItemInitFunc = (cell, index) => this.callbacks.onItemInit?.(cell, index);
      nodes.ItemUpdateFunc = (cell, index) => this.bind(cell, index);
      this.mNodeManager = nodes;
      if (this.cell) this.RegisterTemplate('default', this.cell, true);
    }
    return this.mNodeManager;
  }

  get performanceManager(): VirtualListPerformanceManager {
    const { autoOptimizePerformance, cacheRatio } = this;
    return (this.mPerformanceManager ??= new VirtualListPerformanceManager(autoOptimizePerformance, cacheRatio));
  }

  /** What the player sees of the content. */
  get view(): Node {
    return this.scrollView?.content.parent ?? this.node;
  }

  get mViewSize(): Size {
    return this.view;
  }

  getScrollViewNode(): ScrollView | null {
    return this.scrollView;
  }

  getScrollViewContentNode(): Node | null {
    return this.scrollView?.content ?? null;
  }

  private takeAxes(): void {
    const vertical = isVertical(this);
    this.scrollView!.vertical = vertical;
    this.scrollView!.horizontal = !vertical;
    this.nodeManager.SetContentAnchor();
  }

  // Cells

  RegisterTemplate(type: string, template: CellTemplate<Data>, isDefault = false): void {
    this.nodeManager.RegisterTemplate(type, template, isDefault);
    if (template instanceof CellStore) frame.keepers.add(this);
    this.dataManager.defaultTemplateType = this.nodeManager.GetDefaultTemplateType();
  }

  RegisterTemplates(templates: readonly { type: string; node: CellTemplate<Data> }[], defaultType = ''): void {
    for (const { type, node } of templates) this.RegisterTemplate(type, node);
    this.nodeManager.SetDefaultTemplateType(defaultType);
    this.dataManager.defaultTemplateType = this.nodeManager.GetDefaultTemplateType();
  }

  ClearTemplates(): void {
    this.nodeManager.ClearTemplates();
    this.dataManager.defaultTemplateType = this.nodeManager.GetDefaultTemplateType();
  }

  /** Callbacks that aren't given stay. */
  SetCallbacks(callbacks: ListCallbacks): void {
    this.callbacks = { ...this.callbacks, ...callbacks };
  }

  SetItemAppearAnimation(config: ItemAppearAnimConfig | null): void {
    this.mItemAnimator.SetConfig(config);
  }

  PreloadItems(count = 10): void {
    this.nodeManager.PreloadItems(count);
  }

  private bind(cell: Node, index: number): void {
    if (index < this.records.length)
      for (const component of cell.components) (component as ListCell<Data>).UpdateItem?.(this.records[index]!, index);
    this.callbacks.onItemUpdate?.(cell, index);
  }

  // Items

  /**
   * Something else: a cell for each record, by default from the first one on. With `of` it tells by itself whether that is
   * so: as long as they are of the same, the list only shows how they fare now, as `UpdateData` does.
   */
  ShowData(records: readonly Data[], { of, fromStart = true, ...options }: ShowOptions = {}): void {
    const isSame = of !== undefined && of === this.owner && this.GetTotalItemCount() > 0;
    this.owner = of;
    if (isSame) return this.UpdateData(records);
    this.records = records;
    this.ReloadData(typesFor(records), [], { ...options, fromStart });
  }

  /** How the same things fare now: the place, the selection and the cells stay. `types` names templates, if there are several. */
  UpdateData(records: readonly Data[], types = typesFor(records)): void {
    this.records = records;
    this.UpdateDataSource(types, [], true);
  }

  /** Other items, as many as there are types. */
  ReloadData(
    types: readonly string[],
    sizes: readonly (number | Size)[] = [],
    { keepVisible = false, resetAnim = true, frameLoading = true, fromStart = false }: ReloadOptions = {},
  ): void {
    if (!this.scrollView) return;
    this.ResetAllStates();
    this.selection.forget();
    if (resetAnim) this.mItemAnimator.ResetTracking();
    if (!keepVisible) this.nodeManager.ClearVisibleItems();
    this.takeAxes();
    if (fromStart) {
      this.dataManager.Clear(); // nothing is bound on the way
      this.scroll.toDistance(0);
    }
    this.dataManager.SetDataSource(types, sizes);
    this.mIsInitialLoad = true;
    this.relayout(frameLoading);
    const { selectionMode, mDefaultSelectedIndex } = this;
    if (selectionMode === SelectionMode.SINGLE) this.SetItemSelected(mDefaultSelectedIndex, true);
  }

  UpdateDataSource(types: readonly string[] | null, sizes: readonly (number | Size)[] = [], keepVisible = false): void {
    this.edits.drop();
    this.dataManager.SetDataSource(types ?? [], sizes);
    this.Refresh({ keepVisible });
  }

  /** Binds the cells in view again. */
  Refresh({ keepVisible = true, resetAnim = false }: Omit<ReloadOptions, 'frameLoading'> = {}): void {
    this.edits.settle();
    if (resetAnim) this.mItemAnimator.ResetTracking();
    if (!keepVisible) this.nodeManager.ClearVisibleItems();
    this.relayout();
  }

  Clear(): void {
    this.ResetAllStates();
    this.selection.forget();
    this.mItemAnimator.ResetTracking();
    this.dataManager.Clear();
    this.relayout();
    this.getScrollViewContentNode()?.destroyChildren();
  }

  /** In the next frame, when the sizes around it are known. */
  RebuildVisibleState(): void {
    if (this.scrollView) this.scheduleOnce(this.rebuild);
  }

  private rebuild(): void {
    this.relayout(this.mNeedFrameLoading && this.mLoadingQueue.length > 0);
  }

  /** Ends all that was under way for the items so far. */
  private ResetAllStates(): void {
    this.edits.drop();
    this.columns.drop();
    this.unscheduleAll();
    this.mLoadingQueue = [];
    this.mIsInitialLoad = false;
    this.pressed = null;
    this.performanceManager.Reset();
  }

  // Single items

  InsertItemAt(index: number, type = '', animated = false, size = 0): void {
    this.edits.insert(index, type, size, animated);
  }

  RemoveItemAt(index: number, animated = false): void {
    this.edits.remove(index, animated);
  }

  /** Gives an item a cell of another type, or binds its cell again. */
  UpdateItemAt(index: number, type = ''): boolean {
    this.edits.settle();
    const count = this.GetTotalItemCount();
    if (!(index >= 0 && index < count)) {
      VirtualLog.Warn(`UpdateItemAt: 索引 ${index} 超出有效范围 [0, ${count - 1}]`);
      return false;
    }
    if (type && !this.nodeManager.HasTemplate(type)) {
      VirtualLog.Error(`UpdateItemAt: 模板类型 ${type} 未注册，请先调用 RegisterTemplate 注册该类型`);
      return false;
    }
    if (type) {
      this.dataManager.UpdateItemType(index, type);
      this.relayout();
    } else if (this.GetItemNode(index)) this.AddOrUpdateItemAt(index);
    return true;
  }

  UpdateItemSize(index: number, size: number): void {
    if (this.layoutType === ViewLayoutType.GRID) return VirtualLog.Warn('UpdateItemSize 不支持网格布局');
    this.edits.settle();
    this.dataManager.UpdateItemSize(index, size);
    this.relayout();
  }

  // Columns of a grid

  UpdateGridCols(cols: number, animated = true, duration = 0.3, width = this.mViewSize.width): void {
    this.UpdateGridColsWithDirection(this.cols, cols, animated, duration, this.mViewSize.width, width);
  }

  /** The view grows or shrinks with the grid. */
  UpdateGridColsWithDirection(
    fromCols: number,
    toCols: number,
    animated = true,
    duration = 0.3,
    fromWidth = 0,
    toWidth = 0,
  ): void {
    if (this.layoutType !== ViewLayoutType.GRID) return VirtualLog.Warn('UpdateGridCols: 当前布局不是网格布局');
    if (!(toCols > 0)) return VirtualLog.Warn('UpdateGridCols: 目标列数必须大于0');
    const from = { cols: fromCols > 0 ? fromCols : this.cols, width: fromWidth || this.mViewSize.width };
    const to = { cols: toCols, width: toWidth || this.mViewSize.width };
    if (from.cols === to.cols && from.width === to.width) return;
    this.edits.settle();
    this.columns.change(from, to, animated ? duration : 0);
  }

  // Layout

  SetHorizontalAlignment(alignment: HorizontalAlignment): void {
    if (this.layoutType !== ViewLayoutType.HORIZONTAL || alignment === this.horizontalAlignment) return;
    this.horizontalAlignment = alignment;
    this.relayout();
  }

  SetVerticalAlignment(alignment: VerticalAlignment): void {
    if (this.layoutType !== ViewLayoutType.VERTICAL || alignment === this.verticalAlignment) return;
    this.verticalAlignment = alignment;
    this.relayout();
  }

  /** Sizes, places and cells. */
  relayout(frameLoading = false): void {
    if (!this.scrollView) return;
    this.UpdateContentSize();
    this.nodeManager.MoveAll();
    this.redraw(frameLoading);
  }

  UpdateContentSize(): void {
    const { width, height } = this.mViewSize;
    const extent = this.dataManager.CalculateContentSize();
    this.nodeManager.places.align(this.mViewSize);
    const content = this.scrollView!.content;
    const isEmpty = !this.GetTotalItemCount();
    if (this.emptyNode) this.emptyNode.active = isEmpty;
    if (isEmpty) content.setSize(width, height);
    else
      content.setSize(
        (extent.width || width) + this.paddingLeft + this.paddingRight,
        (extent.height || height) + this.paddingTop + this.paddingBottom,
      );
  }

  // Which items have cells

  /** Binds all cells in view, at once or a few in each frame. */
  redraw(frameLoading = false): void {
    this.mForceUpdate = true;
    this.mNeedFrameLoading = frameLoading;
    this.UpdateList();
  }

  UpdateList(): void {
    if (!this.scrollView) return;
    const started = performance.now();
    if (this.mIsDebugMode) this.performanceManager.MonitorFramePerformance(this.scroll.clock);
    const range = this.findVisibleRange();
    const { start, end } = range;
    const last = this.mLastVisibleIndices;
    if (!this.mForceUpdate && start === last.start && end === last.end) return;
    this.mLastVisibleIndices = range;
    const nodes = this.nodeManager;
    const recycled = nodes.RecycleInvisibleItems(range);
    const waiting = new Set(this.mLoadingQueue);
    this.mLoadingQueue = [];
    for (let index = start; index < end; index++)
      if (this.mForceUpdate || waiting.has(index) || !nodes.GetItemNode(index)) this.mLoadingQueue.push(index);
    this.mForceUpdate = false;
    if (this.mNeedFrameLoading) this.scheduleOnce(this.load);
    else this.load();
    nodes.DetachIdle();
    if (this.mIsDebugMode) this.report(performance.now() - started, recycled);
  }

  private findVisibleRange(): Range {
    const { dataManager, performanceManager, scroll } = this;
    if (!dataManager.GetItemCount()) return { start: 0, end: 0 };
    const { bufferCount } = performanceManager.AdjustParametersForPerformance(this.loadParameters);
    // Beyond its ends the list shows what it shows there.
    const distance = Math.min(scroll.longest, Math.max(0, scroll.distance));
    const from = distance - leadingPadding(this) - this.nodeManager.places.offset;
    return dataManager.FindRange(from, from + scroll.viewLength, bufferCount);
  }

  private get loadParameters() {
    const length = this.dataManager.GetAverageLength();
    return this.performanceManager.ComputeLoadParameters(this.scroll.viewLength, length, this.GetTotalItemCount());
  }

  /** Binds the next cells. */
  private load(): void {
    const { mLoadingQueue: queue } = this;
    const most = this.performanceManager.IsLowPerformanceMode() ? MOST_CELLS_WHEN_SLOW : MOST_CELLS;
    const count = this.mNeedFrameLoading ? this.loadParameters.batchSize : most;
    for (let i = 0; i < count && queue.length; i++) {
      this.AddOrUpdateItemAt(queue.shift()!);
      if (!this.isValid || this.mLoadingQueue !== queue) return; // somebody has changed the list while his cell was bound
    }
    if (queue.length) return this.scheduleOnce(this.load);
    if (!this.mIsInitialLoad || !this.GetTotalItemCount()) return;
    this.mIsInitialLoad = false;
    this.callbacks.onLoadFinished?.();
  }

  AddOrUpdateItemAt(index: number, appears = true): Node | null {
    const nodes = this.nodeManager;
    const before = nodes.GetItemNode(index);
    const cell = nodes.AddOrUpdateItem(index);
    if (!cell || nodes.GetItemNode(index) !== cell) return null;
    if (cell !== before) {
      listen(cell, 'start', this.press, { target: this });
      listen(cell, 'end', this.tap, { target: this });
      if (cell === this.pressed) this.pressed = null; // the finger went down on another item
    }
    this.selection.show(index);
    if (!before && appears) this.mItemAnimator.TryPlayAppearAnimation(cell, index);
    return cell;
  }

  // Scrolling

  followScrolling(): void {
    this.edits.settle();
    this.mNeedFrameLoading = false;
    this.UpdateList();
  }

  /** Brings an item to the middle of the view, or as near as the ends allow. */
  ScrollToIndex(index: number, duration = 0.3, done?: () => void): void {
    if (!this.scrollView || this.edits.isAnimating || !(index >= 0 && index < this.GetTotalItemCount())) return;
    this.scroll.toIndex(index, duration);
    if (duration > 0) {
      if (done) this.scheduleOnce(() => done(), duration);
      return;
    }
    this.followScrolling();
    done?.();
  }

  ScrollToTop(duration = 0.3, done?: () => void): void {
    this.ScrollToIndex(0, duration, done);
  }

  ScrollToBottom(duration = 0.3, done?: () => void): void {
    this.ScrollToIndex(this.GetTotalItemCount() - 1, duration, done);
  }

  // Taps and selection

  private press(touch: Touch): void {
    this.pressed = this.cellOf(touch);
  }

  private tap(touch: Touch): void {
    const cell = this.cellOf(touch);
    const isTap = cell && cell === this.pressed;
    this.pressed = null;
    const way = Math.max(Math.abs(touch.x - touch.startX), Math.abs(touch.y - touch.startY));
    if (!isTap || way > TAP_DISTANCE) return;
    this.edits.settle();
    const index = cell.__virtual_list_index__ ?? -1;
    if (this.GetItemNode(index) !== cell) return;
    const isSelected = this.IsItemSelected(index);
    const data = dataOf(cell) as Data | null;
    for (const handler of [...this.itemClickEvents])
      guard.run(`${this.node.path}: click`, () => handler(cell, index, isSelected, data));
    if (this.isValid) this.selection.click(index);
  }

  /** The touched cell of this list. Null if a list within it was touched. */
  private cellOf({ target }: Touch): Node | null {
    const content = this.getScrollViewContentNode();
    let node: Node | null = target;
    for (; node && node.parent !== content; node = node.parent)
      if (node.__virtual_list_index__ !== undefined || node.getComponent(VirtualViewList)) return null;
    return node;
  }

  /** For the selection. */
  tellSelection(index: number, selected: boolean): void {
    for (const handler of [...this.selectionChangeEvents])
      guard.run(`${this.node.path}: selection`, () => handler(index, selected));
  }

  SetItemSelected(index: number, selected: boolean): void {
    this.edits.settle();
    this.selection.set(index, selected);
  }

  IsItemSelected(index: number): boolean {
    return this.selection.indices.has(index);
  }

  GetSelectedIndices(): number[] {
    return [...this.selection.indices];
  }

  ClearAllSelection(): void {
    this.selection.clearAll();
  }

  GetSingleSelectedIndex(): number {
    return this.selectionMode === SelectionMode.SINGLE ? this.selection.last : -1;
  }

  /** What the selected cell shows; null while it is out of sight. */
  get GetSingleSelectedData(): Data | null {
    const cell = this.GetItemNode(this.GetSingleSelectedIndex());
    return cell && (dataOf(cell) as Data | null);
  }

  /** Selected after each reload of a list with the mode `SINGLE`; −1 for none. */
  SetDefaultSelectedIndex(index: number): void {
    this.mDefaultSelectedIndex = index;
  }

  // What there is

  GetItemNode(index: number): Node | null {
    return this.nodeManager.GetItemNode(index);
  }

  GetVisibleItems(): ReadonlyMap<number, Node> {
    return this.nodeManager.GetVisibleItems();
  }

  GetTotalItemCount(): number {
    return this.dataManager.GetItemCount();
  }

  GetTotalItemNodeCount(): number {
    return this.getScrollViewContentNode()?.children.length ?? 0;
  }

  GetStatus() {
    const { nodeManager, performanceManager } = this;
    return {
      itemCount: this.GetTotalItemCount(),
      visibleCount: this.GetVisibleItems().size,
      poolSize: nodeManager.GetTotalPoolSize(),
      isLowPerformanceMode: performanceManager.IsLowPerformanceMode(),
      ...performanceManager.GetMemoryUsage(this.scroll.clock),
    };
  }

  /** Watches how long the list works, and logs it. */
  EnableDebugMode(on = true): void {
    this.mIsDebugMode = on;
  }

  private report(milliseconds: number, recycled: number): void {
    const { visibleCount, poolSize, isLowPerformanceMode } = this.GetStatus();
    VirtualLog.Debug(
      `性能监控: 渲染时间 ${milliseconds.toFixed(2)}ms, 可见 ${visibleCount}, 回收 ${recycled}, 低性能模式 ${isLowPerformanceMode ? '是' : '否'}, 对象池 ${poolSize}`,
    );
  }
}

/** All of them have the default cell. */
const typesFor = (records: readonly unknown[]): readonly string[] => new Array<string>(records.length).fill('');

/** What a cell shows, from the first of its components that tells. */
function dataOf(cell: Node): unknown {
  for (const component of cell.components as ListCell[]) {
    if (component.GetItemData) return component.GetItemData();
    if ('mData' in component) return component.mData ?? null;
    if ('mCurrentData' in component) return component.mCurrentData ?? null;
  }
  return null;
}
