const WHILE_MS = 60_000;

interface Count {
  readonly count: number;
  /** When it is forgotten. */
  readonly until: number;
}

/** Counts what somebody does, and forgets it after a minute. */
export class Tally {
  /** Whoever came first is forgotten first. */
  private readonly counts = new Map<string, Count>();

  constructor(private readonly most: number) {}

  /** Whether one more would be too many. */
  isFull(who: string): boolean {
    const now = Date.now();
    for (const [one, { until }] of this.counts) {
      if (until > now) break;
      this.counts.delete(one);
    }
    return (this.counts.get(who)?.count ?? 0) >= this.most;
  }

  /** False if it's one too many. */
  add(who: string): boolean {
    if (this.isFull(who)) return false;
    const { count, until } = this.counts.get(who) ?? { count: 0, until: Date.now() + WHILE_MS };
    this.counts.set(who, { count: count + 1, until });
    return true;
  }

  /** It was one less. */
  takeBack(who: string): void {
    const known = this.counts.get(who);
    if (known) this.counts.set(who, { ...known, count: known.count - 1 });
  }
  forget(who: string): void {
    this.counts.delete(who);
  }
}
