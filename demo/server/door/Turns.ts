import type { Client } from './Client';
import type { Connection } from './Connection';

/** Some who take turns: whoever has had fewest comes first. */
class Queue<One extends { served: number }> {
  private readonly waiting = new Set<One>();
  /** So often it was the turn of whoever has always waited. Nobody is better off because he comes anew. */
  private fairShare = 0;

  get isEmpty(): boolean {
    return !this.waiting.size;
  }

  /** Somebody may have to stand so many turns behind. */
  add(one: One, behind = 0): void {
    if (this.waiting.has(one)) return;
    one.served = Math.max(one.served, this.fairShare + behind);
    this.waiting.add(one);
  }

  remove(one: One): void {
    this.waiting.delete(one);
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

/** Whoever only fetches files lets those pass who log in or play. */
const BEHIND = 10;

/** Bytes that may wait for all players of an address: a hundred of them in a full square can be stuck for half a minute. */
const MOST_UNREAD = 2 ** 26;

/** An address, however many connections come from there. */
export class Guest {
  /** How often it has had its turn. */
  served = 0;
  /** From the oldest to the latest. */
  readonly connections = new Set<Connection>();
  /** Those that want something. */
  readonly waiting = new Queue<Connection>();
  /** Bytes that wait for those who don't read as fast as they are told something. */
  private readonly unread = new Map<Client, number>();
  private allUnread = 0;

  add(connection: Connection): void {
    this.waiting.add(connection, connection.isFetching ? BEHIND : 0);
  }

  /** So many bytes wait for him now. When all together are too many, whoever has most of them is cut off. */
  setUnread(client: Client, bytes: number): void {
    this.allUnread += bytes - (this.unread.get(client) ?? 0);
    if (bytes) this.unread.set(client, bytes);
    else this.unread.delete(client);
    if (this.allUnread <= MOST_UNREAD) return;
    const [[slowest]] = [...this.unread].sort(([, one], [, other]) => other - one) as [[Client, number]];
    slowest.cutOff();
  }
}

/**
 * Whatever is asked for waits here. The server does one thing in each turn of its own, so that none takes long, whoever floods
 * it. Addresses take turns, and so do the connections of each.
 */
export class Turns {
  private readonly guests = new Queue<Guest>();
  private next: NodeJS.Immediate | null = null;

  ask(connection: Connection): void {
    const { guest } = connection;
    guest.add(connection);
    this.guests.add(guest);
    this.next ??= setImmediate(this.serve);
  }

  private readonly serve = (): void => {
    this.next = null;
    const guest = this.guests.next();
    // Those that have gone want nothing any more.
    const connection = guest.waiting.isEmpty ? null : guest.waiting.next();
    if (connection?.serve()) guest.add(connection);
    if (!guest.waiting.isEmpty) this.guests.add(guest);
    if (!this.guests.isEmpty) this.next ??= setImmediate(this.serve);
  };
}
