import type { gameProto } from '#proto';
import { Logger } from '../../../../framework/log/Logger';
import type { VoItemData } from './VoItemData';

type UserItem = gameProto.proto_common.UserItem;

/** What the items of a bag are counted by: their id, unless the store says otherwise. */
type TotalKey = number | string;

/** More than any row has as its number. */
const A_QUALITY = 1e10;

/**
 * One bag: its items by their keys, its slots in the order in which they are shown, and how many there are of each. Unless
 * the store closes gaps, the slot of an item that left stays empty until the next one comes.
 */
export abstract class BagStoreBase<Item extends VoItemData = VoItemData> {
  protected readonly closesGaps: boolean = false;
  private items = new Map<string, Item>();
  /** Counted when somebody asks first: hundreds of items may come at once. */
  private totals: Map<TotalKey, number> | null = null;
  private slots: (Item | null)[] = [];

  protected abstract makeRecord(item: UserItem): Item;

  protected totalKey(item: Item): TotalKey {
    return item.id;
  }

  /** The whole content, as the server lists it. */
  init({ type, list }: { readonly type: number; readonly list: readonly UserItem[] }): void {
    this.destroy();
    for (const item of list) this.initItem(item, type);
  }

  initItem(item: UserItem, bagType: number): Item {
    const record = this.makeRecord(item);
    record.initData(item, bagType);
    this.addItem(record);
    return record;
  }

  /** An item that is already there is replaced in its slot. */
  addItem(item: Item): void {
    const { items, slots } = this;
    const before = items.size;
    items.set(item.series, item);
    if (items.size === before) this.replace(item);
    else if (slots.length > before) slots[slots.indexOf(null)] = item;
    else slots.push(item);
    this.count(item, item.count);
  }
  private replace(item: Item): void {
    const slot = this.slots.findIndex((one) => one?.series === item.series);
    const former = this.slots[slot]!;
    this.count(former, -former.count);
    this.slots[slot] = item;
  }

  /** A message without a count changes nothing. */
  update(key: string, count: number): void {
    const item = this.items.get(key);
    if (!item) {
      if (count > 0) Logger.error(`error vo ${key}`);
      return;
    }
    if (!count) return;
    if (count > 0) this.count(item, count - item.count);
    else this.remove(key);
    item.count = count;
  }

  remove(key: string): Item | null {
    const item = this.items.get(key);
    if (!item) return null;
    this.count(item, -item.count);
    this.items.delete(key);
    const slot = this.slots.indexOf(item);
    if (this.closesGaps) this.slots.splice(slot, 1);
    else this.slots[slot] = null;
    return item;
  }

  private count(item: Item, change: number): void {
    if (!this.totals) return;
    const key = this.totalKey(item);
    this.totals.set(key, (this.totals.get(key) ?? 0) + change);
  }

  get(key: string): Item | null {
    return this.items.get(key) ?? null;
  }

  /** How many the bag holds, over all stacks. */
  getTotal(key: TotalKey): number {
    if (!this.totals) {
      this.totals = new Map();
      for (const item of this.items.values()) this.count(item, item.count);
    }
    return Math.max(this.totals.get(key) ?? 0, 0);
  }

  getAll(): Item[] {
    return this.slots.filter((item) => item !== null);
  }

  /** The slots themselves, with null for empty ones. */
  getItemList(): readonly (Item | null)[] {
    return this.slots;
  }

  /** Slots in use. */
  getItemsNum(): number {
    return this.items.size;
  }

  getAllListById(id: number): Item[] {
    return this.getAll().filter((item) => item.id === id);
  }

  /** The smallest comes first: the best quality, and of equal ones the first row. */
  protected rankOf(item: VoItemData): number {
    return item.itemConfigId - item.getQuality() * A_QUALITY;
  }

  /** Bags are opened more often than they change: mostly nothing has to move. */
  sort(): void {
    const items = this.getAll();
    let last = Number.NEGATIVE_INFINITY;
    const isSorted = items.every((item) => {
      const before = last;
      last = this.rankOf(item);
      return before <= last;
    });
    this.slots = isSorted ? items : items.sort((a, b) => this.rankOf(a) - this.rankOf(b));
  }

  destroy(): void {
    // A map that is cleared remembers its former content, and with it the garbage collector would keep every item.
    this.items = new Map();
    this.totals = null;
    this.slots = [];
  }
}
