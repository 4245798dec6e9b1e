import type { Socket } from 'node:net';
import type { Guest, Turns } from './Turns';

/** Bytes that are read at once: more than most messages have, and too few for much of a flood. */
const BITE = 256;
/** So much of what a player has said counts when his line breaks. */
const LAST = 4096;

/** A connection. Nothing that comes from there is read before its turn, and what was read is answered before the next. */
export class Line {
  /** How often it has had its turn. */
  served = 0;
  /** Nobody plays here. */
  isStranger = true;
  /** Answers one of the messages that have come. False if there is none. */
  answerNext = (): boolean => false;

  constructor(
    readonly socket: Socket,
    readonly guest: Guest,
    private readonly turns: Turns,
  ) {
    // As long as somebody listens to this, the others get only what is read here.
    socket.on('readable', () => this.ask());
    socket.on('close', () => this.end());
  }

  /** What is still there would be lost. Only players have the last word. */
  private end(): void {
    const rest: Buffer | null = this.socket.read();
    if (rest && !this.isStranger) this.socket.emit('data', rest.subarray(0, LAST));
  }

  ask(): void {
    this.turns.ask(this);
  }

  /** Does the next thing that was asked for. False if there is none. */
  serve(): boolean {
    return this.answerNext() || this.read();
  }
  private read(): boolean {
    const { socket } = this;
    try {
      return socket.read(Math.min(BITE, socket.readableLength) || undefined) !== null;
    } catch (error) {
      console.warn(`Connection ended: ${(error as Error).message}`);
      socket.destroy();
      return false;
    }
  }
}
