import type { Socket } from 'node:net';
import { Connection } from './Connection';
import { guestOf } from './hostOf';
import { Guest, Turns } from './Turns';

/** So many connections of an address may be open on which nobody plays. */
const MOST_STRANGERS = 100;
/** Between two looks at who has to give way. */
const PAUSE_MS = 50;

/** Half of the files that the system lets this program open. The others are for the heroes, and for whatever else it reads. */
function roomFor(): number {
  const { userLimits } = process.report.getReport() as { userLimits?: { open_files: { soft: unknown } } };
  return Number(userLimits?.open_files.soft) / 2 || Number.POSITIVE_INFINITY;
}

const strangersIn = (connections: Iterable<Connection>): Connection[] =>
  // Who has said farewell and stays takes room, too.
  [...connections].filter(({ isStranger, isNew, socket }) => isStranger && !isNew && !socket.destroyed);
/** So many go: the oldest, but first those on which nobody logs in. */
function dismiss(strangers: readonly Connection[], count: number): void {
  if (count <= 0) return;
  const order = [true, false].flatMap((isFetching) => strangers.filter((one) => one.isFetching === isFetching));
  for (const { socket } of order.slice(0, count)) socket.destroy();
}

/** Whoever is connected, by their addresses. */
export class Guests {
  private readonly guests = new Map<string, Guest>();
  /** From the oldest to the latest. */
  private readonly connections = new Map<Socket, Connection>();
  /** Those that have come since somebody last had to give way. */
  private newcomers: Connection[] = [];
  private thinning: NodeJS.Timeout | null = null;
  private readonly turns = new Turns();

  constructor(private readonly room = roomFor()) {}

  /** `greet` begins to speak HTTP with him as soon as it's his turn. */
  welcome(socket: Socket, greet: () => void): void {
    const address = guestOf({ socket });
    const guest = this.guests.get(address) ?? new Guest();
    this.guests.set(address, guest);
    const connection = new Connection(socket, guest, this.turns, greet);
    guest.connections.add(connection);
    this.connections.set(socket, connection);
    socket.once('close', () => {
      this.connections.delete(socket);
      guest.connections.delete(connection);
      if (!guest.connections.size) this.guests.delete(address);
    });
    this.newcomers.push(connection);
    this.thinOut();
  }

  /** A flood brings hundreds at once. Each can say what he wants before anybody has to go. */
  private thinOut(): void {
    this.thinning ??= setTimeout(() => {
      for (const { connections } of this.guests.values()) {
        const strangers = strangersIn(connections);
        dismiss(strangers, strangers.length - MOST_STRANGERS);
      }
      dismiss(strangersIn(this.connections.values()), this.connections.size - this.room);
      this.thinning = null;
      if (!this.newcomers.length) return;
      for (const one of this.newcomers) one.isNew = false;
      this.newcomers = [];
      this.thinOut(); // now they count, too
    }, PAUSE_MS).unref();
  }

  connectionOf(socket: Socket): Connection {
    return this.connections.get(socket)!;
  }

  /** Nobody is heard any more. Those with whom HTTP was spoken are left to whoever does that. */
  close(): void {
    for (const { isOutside, socket } of this.connections.values()) if (isOutside) socket.destroy();
  }
}
