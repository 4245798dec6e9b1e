/** Heroes, by their numbers, in the order of their scores: the best first, and of equals the eldest. None is looked for through all of them. */
export class Ranks {
  private readonly scores: Map<number, number>;
  private readonly order: number[];

  constructor(known: Iterable<readonly [id: number, score: number]> = []) {
    this.scores = new Map(known);
    this.order = [...this.scores.keys()].sort((a, b) => this.compare(a, b));
  }
  private compare(one: number, other: number): number {
    return this.scores.get(other)! - this.scores.get(one)! || one - other;
  }

  get size(): number {
    return this.order.length;
  }

  set(id: number, score: number): void {
    if (this.scores.get(id) === score) return;
    this.delete(id);
    this.scores.set(id, score);
    this.order.splice(this.before(id), 0, id);
  }
  delete(id: number): void {
    if (!this.scores.has(id)) return;
    this.order.splice(this.before(id), 1);
    this.scores.delete(id);
  }

  /** So many are better. */
  private before(id: number): number {
    let [from, to] = [0, this.order.length];
    while (from < to) {
      const middle = (from + to) >> 1;
      if (this.compare(this.order[middle]!, id) < 0) from = middle + 1;
      else to = middle;
    }
    return from;
  }

  /** From 1; 0 for somebody who has none. */
  placeOf(id: number): number {
    return this.scores.has(id) ? this.before(id) + 1 : 0;
  }
  best(count: number): readonly number[] {
    return this.order.slice(0, count);
  }
  /** So many on each side of him. */
  around(id: number, count: number): readonly number[] {
    const place = this.before(id);
    return this.order.slice(Math.max(0, place - count), place + count + 1).filter((one) => one !== id);
  }
}
