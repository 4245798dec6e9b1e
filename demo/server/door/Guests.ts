import type { Socket } from 'node:net';
import { guestOf } from './hostOf';
import { Line } from './Line';
import { Guest, Turns } from './Turns';

/** So many connections of an address may be open on which nobody plays. */
const MOST_STRANGERS = 100;

/** Half of the files that the system lets this program open. The others are for the heroes, and for whatever else it reads. */
function roomFor(): number {
  const { userLimits } = process.report.getReport() as { userLimits?: { open_files: { soft: unknown } } };
  return Number(userLimits?.open_files.soft) / 2 || Number.POSITIVE_INFINITY;
}

/** The oldest of those on whom nobody plays, if there are more than so many. */
function firstStranger(lines: Iterable<Line>, most = 0): Line | null {
  let first: Line | null = null;
  let count = 0;
  for (const line of lines) {
    if (!line.isStranger || line.socket.destroyed) continue; // who has said farewell and stays takes room, too
    first ??= line;
    count++;
  }
  return count > most ? first : null;
}

/** Whoever is connected, by their addresses. */
export class Guests {
  private readonly guests = new Map<string, Guest>();
  /** From the oldest to the latest. */
  private readonly lines = new Map<Socket, Line>();
  private readonly turns = new Turns();

  constructor(private readonly room = roomFor()) {}

  readonly welcome = (socket: Socket): void => {
    const address = guestOf({ socket });
    const guest = this.guests.get(address) ?? new Guest();
    this.guests.set(address, guest);
    const line = new Line(socket, guest, this.turns);
    guest.lines.add(line);
    this.lines.set(socket, line);
    socket.once('close', () => {
      this.lines.delete(socket);
      guest.lines.delete(line);
      if (!guest.lines.size) this.guests.delete(address);
    });
    const first =
      firstStranger(guest.lines, MOST_STRANGERS) ??
      (this.lines.size > this.room ? firstStranger(this.lines.values()) : null);
    first?.socket.destroy();
  };

  lineOf(socket: Socket): Line {
    return this.lines.get(socket)!;
  }
}
