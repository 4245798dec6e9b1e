/** An object that wants to know when it is used and when it is given back. */
interface Pooled {
  use?(...values: unknown[]): void;
  free?(): void;
}

/** Keeps objects that are made often. What was given back last is handed out first. */
export class Pool<Item extends object> {
  private frees: Item[];

  constructor(
    private readonly make: () => Item,
    size: number,
  ) {
    this.frees = Array.from({ length: size }, make);
  }

  get freeCount(): number {
    return this.frees.length;
  }

  alloc(...values: unknown[]): Item {
    const item = this.frees.pop() ?? this.make();
    (item as Pooled).use?.(...values);
    return item;
  }

  /** Once for each `alloc`. */
  free(item: Item): void {
    (item as Pooled).free?.();
    this.frees.push(item);
  }

  clear(visitor?: (item: Item) => void): void {
    if (visitor) this.frees.forEach(visitor);
    this.frees = [];
  }
}
