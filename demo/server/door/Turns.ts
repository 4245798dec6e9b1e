import type { Line } from './Line';

/** Some who take turns: whoever has had fewest comes first. */
class Queue<One extends { served: number }> {
  private readonly waiting = new Set<One>();
  /** So often it was the turn of whoever has always waited. Nobody is better off because he comes anew. */
  private fairShare = 0;

  get isEmpty(): boolean {
    return !this.waiting.size;
  }

  add(one: One): void {
    if (this.waiting.has(one)) return;
    one.served = Math.max(one.served, this.fairShare);
    this.waiting.add(one);
  }

  next(): One {
    let first!: One;
    for (const one of this.waiting) if (!first || one.served < first.served) first = one;
    first.served++;
    this.fairShare += 1 / this.waiting.size;
    this.waiting.delete(first);
    return first;
  }
}

/** An address, however many connections come from there. */
export class Guest {
  /** How often it has had its turn. */
  served = 0;
  /** From the oldest to the latest. */
  readonly lines = new Set<Line>();
  /** Those that want something. */
  readonly waiting = new Queue<Line>();
}

/**
 * Whatever is asked for waits here. The server does one thing in each turn of its own, so that none takes long, whoever floods
 * it. Addresses take turns, and so do the connections of each.
 */
export class Turns {
  private readonly guests = new Queue<Guest>();
  private next: NodeJS.Immediate | null = null;

  ask(line: Line): void {
    line.guest.waiting.add(line);
    this.guests.add(line.guest);
    this.next ??= setImmediate(this.serve);
  }

  private readonly serve = (): void => {
    this.next = null;
    const guest = this.guests.next();
    const line = guest.waiting.next();
    if (line.serve()) guest.waiting.add(line);
    if (!guest.waiting.isEmpty) this.guests.add(guest);
    if (!this.guests.isEmpty) this.next ??= setImmediate(this.serve);
  };
}
