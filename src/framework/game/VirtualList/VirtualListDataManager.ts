import { isVertical, linesOf, spanOf } from './axes';
import { type ListLayout, type Range, type Size, ViewLayoutType } from './VirtualListTypes';
import { VirtualLog } from './VirtualListUtils';

/** Of an item without a template. */
const DEFAULT_SIZE = 50;

/** Of what the items are and where they lie. It knows a kind and a length of each item, and never the item itself. */
export class VirtualListDataManager {
  defaultTemplateType = 'default';
  private mItemsTypes: string[] = [];
  /** Along the axis on which the list scrolls. */
  private mItemSizes: number[] = [];
  /** Of a list: where the next item begins. */
  private mCumulativeSizes = new Float64Array();
  private mCellWidth = 0;
  private mCellHeight = 0;

  constructor(
    private readonly list: ListLayout,
    /** The size of a new cell of a type, null without a template. */
    private readonly measure: (type: string) => Size | null,
  ) {}

  private get isGrid(): boolean {
    return this.list.layoutType === ViewLayoutType.GRID;
  }

  private along({ width, height }: Size): number {
    return isVertical(this.list) ? height : width;
  }

  /** Without sizes, items are as long as new cells. In a grid the first size is that of all cells; one number makes squares. */
  SetDataSource(types: readonly string[], sizes: readonly (number | Size)[] = []): void {
    this.mItemsTypes = types.slice();
    const lengths = new Map<string, number>();
    // Thousands of equal items in a row are the usual case.
    let type: string | null = null;
    let length = 0;
    this.mItemSizes = this.mItemsTypes.map((next, index) => {
      const given = sizes[index];
      if (given !== undefined) return typeof given === 'number' ? given : this.along(given);
      if (next === type) return length;
      type = next;
      length = lengths.get(type) ?? this.along(this.measureItem(index));
      lengths.set(type, length);
      return length;
    });
    if (this.isGrid && types.length) {
      const first = sizes[0] ?? this.measureItem(0);
      this.mCellWidth = typeof first === 'number' ? first : first.width;
      this.mCellHeight = typeof first === 'number' ? first : first.height;
    }
    this.UpdateCumulativeSizes();
  }

  private measureItem(index: number): Size {
    const type = this.mItemsTypes[index]!;
    const size = this.measure(type);
    if (!size) VirtualLog.Error(`InitializeItemSizes 无法获取索引 ${index} (类型:${type}) 的模板节点`);
    return size ?? { width: DEFAULT_SIZE, height: DEFAULT_SIZE };
  }

  Clear(): void {
    this.mItemsTypes = [];
    this.mItemSizes = [];
    this.mCumulativeSizes = new Float64Array();
    this.mCellWidth = this.mCellHeight = 0;
  }

  GetItemCount(): number {
    return this.mItemsTypes.length;
  }

  GetItemType(index: number): string {
    if (!this.has(index)) VirtualLog.Warn(`GetItemType: 索引 ${index} 超出范围`);
    return this.mItemsTypes[index] || this.defaultTemplateType;
  }

  /** The average length of a list's items, or what a line of a grid takes with its gap. */
  GetAverageLength(): number {
    if (this.isGrid) return this.linePitch;
    const count = this.GetItemCount();
    return count ? this.mCumulativeSizes[count - 1]! / count - this.list.itemSpacing : 0;
  }

  GetCellSize(): Size {
    return { width: this.mCellWidth, height: this.mCellHeight };
  }

  // Changes

  InsertData(index: number, type: string, size = 0): void {
    this.mItemsTypes.splice(index, 0, type);
    this.mItemSizes.splice(index, 0, size > 0 && !this.isGrid ? size : this.CalculateItemSizeByType(type));
    this.UpdateCumulativeSizes();
  }

  RemoveData(index: number): void {
    if (!this.has(index)) return;
    this.mItemsTypes.splice(index, 1);
    this.mItemSizes.splice(index, 1);
    this.UpdateCumulativeSizes();
  }

  UpdateItemType(index: number, type: string): void {
    if (!this.has(index)) return;
    this.mItemsTypes[index] = type;
    this.mItemSizes[index] = this.CalculateItemSizeByType(type);
    this.UpdateCumulativeSizes();
  }

  UpdateItemSize(index: number, size: number): void {
    if (!this.has(index) || !(size > 0)) return;
    this.mItemSizes[index] = size;
    this.UpdateCumulativeSizes();
  }

  UpdateCellWidth(width: number): void {
    this.mCellWidth = width;
  }

  private has(index: number): boolean {
    return index >= 0 && index < this.mItemsTypes.length;
  }

  private CalculateItemSizeByType(type: string): number {
    if (this.isGrid && this.along(this.GetCellSize())) return this.along(this.GetCellSize());
    const size = this.measure(type);
    // The first cell of a grid that was empty.
    if (this.isGrid && size) ({ width: this.mCellWidth, height: this.mCellHeight } = size);
    return size ? this.along(size) : DEFAULT_SIZE;
  }

  private UpdateCumulativeSizes(): void {
    const { mItemSizes: sizes } = this;
    const { itemSpacing } = this.list;
    const ends = new Float64Array(this.isGrid ? 0 : sizes.length);
    for (let i = 0, end = 0; i < ends.length; i++) ends[i] = end += sizes[i]! + itemSpacing;
    this.mCumulativeSizes = ends;
  }

  // Places

  /** Where an item begins, without paddings. */
  GetOffsetForIndex(index: number): number {
    if (index <= 0) return 0;
    if (!this.isGrid) return this.mCumulativeSizes[index - 1] ?? 0;
    const { cells } = linesOf(this.list);
    return Math.floor(index / cells) * this.linePitch;
  }

  GetLength(index: number): number {
    return this.isGrid ? this.along(this.GetCellSize()) : (this.mItemSizes[index] ?? 0);
  }

  /** From one line of a grid to the next. */
  private get linePitch(): number {
    return this.along(this.GetCellSize()) + linesOf(this.list).gap;
  }

  /** What the items take, without paddings. A list has no size across. */
  CalculateContentSize(): Size {
    const count = this.GetItemCount();
    const vertical = isVertical(this.list);
    if (!this.isGrid) {
      const length = this.mCumulativeSizes.at(-1) ?? 0;
      return vertical ? { width: 0, height: length } : { width: length, height: 0 };
    }
    const { cells, gap, cellGap } = linesOf(this.list);
    const lines = Math.ceil(count / cells);
    return vertical
      ? { width: spanOf(cells, this.mCellWidth, cellGap), height: spanOf(lines, this.mCellHeight, gap) }
      : { width: spanOf(lines, this.mCellWidth, gap), height: spanOf(cells, this.mCellHeight, cellGap) };
  }

  /** The item of a list at a distance from its beginning. A gap belongs to the item behind it. */
  FindIndexByOffset(offset: number): number {
    const { itemSpacing } = this.list;
    let low = 0;
    let high = this.mCumulativeSizes.length - 1;
    while (low < high) {
      const middle = (low + high) >> 1;
      if (offset < this.mCumulativeSizes[middle]! - itemSpacing) high = middle;
      else low = middle + 1;
    }
    return low;
  }

  /** The items between two distances, with a buffer of items, or of lines in a grid. */
  FindRange(from: number, to: number, buffer: number): Range {
    const count = this.GetItemCount();
    if (!this.isGrid) {
      const start = Math.max(0, this.FindIndexByOffset(from) - buffer);
      return { start, end: Math.min(count, this.FindIndexByOffset(to) + buffer + 1) };
    }
    const { cells } = linesOf(this.list);
    const pitch = this.linePitch;
    if (!(pitch > 0)) return { start: 0, end: count };
    const first = Math.max(0, Math.floor(from / pitch) - buffer);
    const last = first + Math.ceil((to - from) / pitch) + 1 + buffer;
    return { start: Math.min(count, first * cells), end: Math.min(count, last * cells) };
  }
}
