import { guard } from '../../../engine/guard';
import { Node } from '../../../engine/node/Node';
import type { Point } from '../../../engine/node/space';
import { copy } from '../../../engine/prefab/copy';
import { instantiate } from '../../../engine/prefab/prefab';
import { stopTweens, tween } from '../../../engine/tween/Tween';
import { isReversed, isVertical } from './axes';
import { CellPlaces } from './CellPlaces';
import { CellStore } from './CellStore';
import type { VirtualListDataManager } from './VirtualListDataManager';
import { type CellTemplate, type ListLayout, type Range, type Size, ViewLayoutType } from './VirtualListTypes';
import { shiftForInsert, shiftForRemove, VirtualLog } from './VirtualListUtils';

declare module '../../../engine/node/Node' {
  interface Node {
    /** Of a list's cell: the item that it shows now. */
    __virtual_list_index__?: number;
    __virtual_list_selected__?: boolean;
  }
}

type CellHook = (cell: Node, index: number) => void;

interface Template {
  readonly make: () => Node;
  readonly store: CellStore | null;
  /** Idle cells. What came last is taken first: it may still hang in the list. */
  readonly pool: Node[];
  size: Size | null;
  /** Replaced or cleared: its cells aren't used again. */
  isGone: boolean;
}

/** What a cell was when it was new, and where it belongs now. */
interface Cell {
  readonly template: Template;
  isNew: boolean;
  readonly look: { scaleX: number; scaleY: number; opacity: number };
  readonly place: Point;
}

const MOVE_SECONDS = 0.3;
export const SCALE_SECONDS = 0.25;
/** Nearly nothing: a node without a size can't be touched or measured. */
const SQUEEZED = 0.01;
const MOST_PRELOADED = 20;

const makerOf = (template: CellTemplate): (() => Node) => {
  if (typeof template === 'function') return template;
  if (template instanceof CellStore) return () => template.take();
  return template instanceof Node ? () => copy(template) : () => instantiate(template);
};

/** Makes the cells of a list, uses them again, and puts them where their items lie. */
export class VirtualListNodeManager {
  ItemInitFunc: CellHook = () => {};
  ItemUpdateFunc: CellHook = () => {};
  readonly places: CellPlaces;
  private readonly mTemplateItems = new Map<string, Template>();
  private mDefaultTemplateType = 'default';
  private mVisibleItemsMap = new Map<number, Node>();
  private readonly cells = new WeakMap<Node, Cell>();
  /** Idle cells that still hang in the list, because they may be used again at once. */
  private readonly loose = new Set<Node>();

  constructor(
    private readonly list: ListLayout,
    private readonly data: VirtualListDataManager,
    private readonly content: Node,
  ) {
    this.places = new CellPlaces(list, data);
  }

  // Templates

  RegisterTemplate(type: string, template: CellTemplate, isDefault = false): void {
    const replaced = this.mTemplateItems.get(type);
    const size = template instanceof Node ? template : null;
    const store = template instanceof CellStore ? template : null;
    this.mTemplateItems.set(type, { make: makerOf(template), store, pool: [], size, isGone: false });
    if (replaced) this.clear(replaced);
    if (isDefault) this.mDefaultTemplateType = type;
  }

  HasTemplate(type: string): boolean {
    return this.mTemplateItems.has(type);
  }

  GetDefaultTemplateType(): string {
    return this.mDefaultTemplateType;
  }

  SetDefaultTemplateType(type: string): void {
    if (this.HasTemplate(type)) this.mDefaultTemplateType = type;
  }

  ClearTemplates(): void {
    for (const template of this.mTemplateItems.values()) this.clear(template);
    this.mTemplateItems.clear();
    this.mDefaultTemplateType = 'default';
  }

  private clear(template: Template): void {
    template.isGone = true;
    for (const cell of template.pool.splice(0)) cell.destroy();
  }

  private templateOf(type: string): Template | undefined {
    return this.mTemplateItems.get(type) ?? this.mTemplateItems.get(this.mDefaultTemplateType);
  }

  /** Of a new cell. A template that makes its cells is asked for one, once, and keeps it. */
  measure(type: string): Size | null {
    const template = this.templateOf(type);
    if (!template) return null;
    if (!template.size) {
      const cell = this.make(template);
      template.pool.push(cell);
      template.size = { width: cell.width, height: cell.height };
    }
    return template.size;
  }

  // Pools

  private make(template: Template): Node {
    const cell = template.make();
    const { scaleX, scaleY, opacity } = cell;
    this.cells.set(cell, { template, isNew: true, look: { scaleX, scaleY, opacity }, place: { x: NaN, y: NaN } });
    return cell;
  }

  private take(type: string): Node | null {
    const template = this.templateOf(type);
    if (!template) {
      VirtualLog.Error(`GetTemplateNodeByType 未找到类型为 ${type} 的模板，且未设置默认模板`);
      return null;
    }
    for (let cell = template.pool.pop(); cell; cell = template.pool.pop()) {
      this.loose.delete(cell);
      if (cell.isValid) return cell;
    }
    return this.make(template);
  }

  /** Ends what moves a cell, and undoes what that has changed: a half-faded cell must not stay so. */
  private rest(cell: Node): void {
    stopTweens(cell);
    Object.assign(cell, this.cells.get(cell)!.look);
  }

  RecycleNode(cell: Node): void {
    if (!cell.isValid) return;
    const { template, place } = this.cells.get(cell)!;
    if (template.isGone) return cell.destroy();
    this.rest(cell);
    place.x = NaN;
    template.pool.push(cell);
    this.loose.add(cell);
  }

  /** At the end of each change: takes out the idle cells that nobody wanted. */
  DetachIdle(): void {
    for (const cell of this.loose) if (cell.isValid) cell.detach();
    this.loose.clear();
  }

  PreloadItems(count = 10): void {
    if (!this.mTemplateItems.size) return VirtualLog.Error('PreloadItems 未设置模板节点，无法预加载');
    const wanted = Math.min(MOST_PRELOADED, Math.max(1, Math.ceil(count / this.mTemplateItems.size)));
    let made = 0;
    for (const template of this.mTemplateItems.values())
      for (; template.pool.length < wanted; made++) template.pool.push(this.make(template));
    if (made) VirtualLog.Info(`PreloadItems 已预加载 ${made} 个节点到对象池`);
  }

  SmartGarbageCollection(maxPoolSize: number): void {
    const kept = Math.max(5, Math.floor(0.7 * maxPoolSize));
    let total = 0;
    for (const [type, { pool }] of this.mTemplateItems) {
      if (pool.length <= Math.max(kept, maxPoolSize)) continue;
      const ended = pool.splice(kept);
      for (const cell of ended) cell.destroy();
      VirtualLog.Debug(`SmartGC: 清理了 ${ended.length} 个 ${type} 类型节点`);
      total += ended.length;
    }
    if (total) VirtualLog.Info(`SmartGarbageCollection 总共清理了 ${total} 个节点`);
  }

  GetTotalPoolSize(): number {
    let total = 0;
    for (const { pool } of this.mTemplateItems.values()) total += pool.length;
    return total;
  }

  // Cells in the list

  GetVisibleItems(): ReadonlyMap<number, Node> {
    return this.mVisibleItemsMap;
  }

  GetItemNode(index: number): Node | null {
    return this.mVisibleItemsMap.get(index) ?? null;
  }

  /** Shows an item, on the cell that it has or on another one. Null without a template. */
  AddOrUpdateItem(index: number): Node | null {
    const type = this.data.GetItemType(index);
    let cell = this.GetItemNode(index);
    if (cell && this.cells.get(cell)!.template !== this.templateOf(type)) {
      this.Unbind(index);
      cell = null;
    }
    cell ??= this.take(type);
    if (!cell) return null;
    this.mVisibleItemsMap.set(index, cell);
    cell.__virtual_list_index__ = index;
    this.fit(cell, index);
    this.UpdateNodePosition(cell, index);
    cell.active = true;
    if (cell.parent !== this.content) this.content.addChild(cell);
    const note = this.cells.get(cell)!;
    if (note.isNew) {
      note.isNew = false;
      this.call(this.ItemInitFunc, cell, index);
    }
    this.call(this.ItemUpdateFunc, cell, index);
    return cell.isValid ? cell : null;
  }

  /** One broken row doesn't keep the others from being shown. */
  private call(hook: CellHook, cell: Node, index: number): void {
    try {
      hook(cell, index);
    } catch (error) {
      guard.report(error, `${this.content.path}: item ${index}`);
    }
  }

  private fit(cell: Node, index: number): void {
    const { layoutType } = this.list;
    const { width, height } = this.data.GetCellSize();
    if (layoutType === ViewLayoutType.GRID) cell.setSize(width, height);
    else if (layoutType === ViewLayoutType.VERTICAL) cell.height = this.data.GetLength(index);
    else cell.width = this.data.GetLength(index);
  }

  /** Gives back the cell of an item. */
  Unbind(index: number): void {
    const cell = this.GetItemNode(index);
    if (!cell) return;
    this.mVisibleItemsMap.delete(index);
    this.RecycleNode(cell);
  }

  RecycleInvisibleItems({ start, end }: Range): number {
    let recycled = 0;
    for (const index of this.mVisibleItemsMap.keys()) {
      if (index >= start && index < end) continue;
      this.Unbind(index);
      recycled++;
    }
    return recycled;
  }

  ClearVisibleItems(): void {
    for (const index of this.mVisibleItemsMap.keys()) this.Unbind(index);
  }

  /** Gives the cells back to the stores they came from. The first one comes last: it is taken first. */
  KeepCells(): void {
    for (const { store, pool } of this.mTemplateItems.values())
      if (store) for (const cell of pool.splice(0)) this.leave(cell, store);
    for (const [index, cell] of [...this.mVisibleItemsMap].reverse()) {
      const { store } = this.cells.get(cell)!.template;
      if (!store) continue;
      this.mVisibleItemsMap.delete(index);
      this.leave(cell, store);
    }
  }

  private leave(cell: Node, store: CellStore): void {
    if (!cell.isValid) return;
    this.rest(cell);
    cell.offTarget(this.list);
    store.give(cell);
  }

  /** Ends all cells, shown and idle. */
  DestroyAllItemsAndClearPool(): void {
    for (const cell of this.mVisibleItemsMap.values()) cell.destroy();
    this.mVisibleItemsMap.clear();
    this.ClearTemplates();
    this.loose.clear();
  }

  /** An item came in: the cells behind it show the same items as before, under their new indices. */
  OpenGap(at: number): void {
    this.reorder((indices) => shiftForInsert(indices, at));
  }

  /** An item has left, after its cell. */
  CloseGap(at: number): void {
    this.reorder((indices) => shiftForRemove(indices, at));
  }

  private reorder(shift: (indices: Set<number>) => void): void {
    const cells = [...this.mVisibleItemsMap.values()];
    const indices = new Set(this.mVisibleItemsMap.keys());
    shift(indices);
    this.mVisibleItemsMap = new Map([...indices].map((index, i) => [index, cells[i]!]));
    for (const [index, cell] of this.mVisibleItemsMap) cell.__virtual_list_index__ = index;
  }

  // Places

  /** A cell that is where it belongs, or on its way there, is left alone. */
  UpdateNodePosition(cell: Node, index: number, animated = false): void {
    const { place } = this.cells.get(cell)!;
    const { x, y } = this.places.of(index);
    if (place.x === x && place.y === y) return;
    if (!Number.isNaN(place.x)) this.rest(cell);
    place.x = x;
    place.y = y;
    if (animated) tween(cell).to(MOVE_SECONDS, { x, y }, 'cubicOut').start();
    else cell.setPosition(x, y);
  }

  /** After a change of places: moves the cells that stand. */
  MoveAll(animated = false): void {
    for (const [index, cell] of this.mVisibleItemsMap) this.UpdateNodePosition(cell, index, animated);
  }

  SetContentAnchor(): void {
    const end = isReversed(this.list) ? 1 : 0;
    if (isVertical(this.list)) this.content.setAnchor(0.5, 1 - end);
    else this.content.setAnchor(end, 0.5);
  }

  // Coming and going

  private squeeze(cell: Node): { scaleX: number; scaleY: number } {
    const { layoutType } = this.list;
    const { scaleX, scaleY } = this.cells.get(cell)!.look;
    return {
      scaleX: scaleX * (layoutType === ViewLayoutType.VERTICAL ? 1 : SQUEEZED),
      scaleY: scaleY * (layoutType === ViewLayoutType.HORIZONTAL ? 1 : SQUEEZED),
    };
  }

  ExecuteInsertAnimation(cell: Node): void {
    const { scaleX, scaleY } = this.cells.get(cell)!.look;
    tween(cell).set(this.squeeze(cell)).to(SCALE_SECONDS, { scaleX, scaleY }, 'cubicOut').start();
  }

  /** Whoever asks for it takes the cell away after `SCALE_SECONDS`. */
  ExecuteRemoveAnimation(cell: Node): void {
    this.rest(cell);
    tween(cell).to(SCALE_SECONDS, this.squeeze(cell), 'cubicOut').start();
  }
}
