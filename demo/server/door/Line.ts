import type { Socket } from 'node:net';
import type { Guest, Turns } from './Turns';

/** Bytes that are read at once: more than most messages have, and too few for much of a flood. */
const BITE = 256;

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
    // What is still there would go to them all at once.
    socket.on('close', () => socket.read());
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
