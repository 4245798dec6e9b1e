import type { Socket } from 'node:net';
import { complain } from './complain';
import { guestOf } from './hostOf';
import type { Guest, Turns } from './Turns';

/** Bytes that are read at once: more than most messages have, and too few for much of a flood. */
const BITE = 256;
/** So much of what a player has said counts when his line breaks. */
const LAST = 4096;
/** So long somebody may stay without a word. */
const SILENCE_MS = 60_000;
/** So long a player's request that isn't whole yet waits for more of it: a line that is slow enough brings each byte alone. */
const PATIENCE_MS = 20;
/** With these an account, its server and the game itself are asked for. */
const WAY_IN = /^[A-Z]+ \/(login|getserverinfo|serverlist)?[ ?]/;

/** Nothing that comes from there is read before its turn, and what was read is answered before the next. */
export class Connection {
  /** How often it has had its turn. */
  served = 0;
  /** Nobody plays here. */
  isStranger = true;
  /** Nobody logs in here either, as far as he has said what he wants. */
  isFetching = true;
  /** It has come so lately that he may not have said anything yet. */
  isNew = true;
  /** What was read last has ended a request. */
  isWhole = true;
  private patience: NodeJS.Timeout | null = null;
  /** Answers one of the messages that have come. False if there is none. */
  answerNext = (): boolean => false;

  constructor(
    readonly socket: Socket,
    readonly guest: Guest,
    private readonly turns: Turns,
    /** Begins to speak HTTP with him. That costs more than to hear what he wants. */
    private greet: (() => void) | null,
  ) {
    socket.setTimeout(SILENCE_MS, this.leave);
    socket.on('error', this.leave);
    socket.once('readable', () => this.listen());
    socket.on('close', () => this.end());
  }
  get isOutside(): boolean {
    return this.greet !== null;
  }
  private readonly leave = (): void => void this.socket.destroy();

  private listen(): void {
    const { socket } = this;
    const head: Buffer | null = socket.read();
    if (!head) return this.leave(); // he has gone again
    this.isFetching = !WAY_IN.test(head.toString('latin1', 0, BITE));
    socket.unshift(head);
    this.ask();
  }

  /** What is still there would be lost. Only players have the last word. */
  private end(): void {
    this.guest.waiting.remove(this);
    const rest: Buffer | null = this.socket.read();
    if (rest && !this.isStranger) this.socket.emit('data', rest.subarray(0, LAST));
  }

  ask(): void {
    this.turns.ask(this);
  }

  /** Does the next thing that was asked for. False if there is none. */
  serve(): boolean {
    this.begin();
    return this.answerNext() || this.read();
  }
  private begin(): void {
    const { greet, socket } = this;
    if (!greet || socket.destroyed) return;
    this.greet = null;
    socket.setTimeout(0, this.leave);
    greet();
    // As long as somebody listens to this, the others get only what is read here.
    socket.on('readable', () => (this.isWhole ? this.ask() : this.askLater()));
  }
  private askLater(): void {
    this.patience ??= setTimeout(() => {
      this.patience = null;
      this.ask();
    }, PATIENCE_MS);
  }
  private read(): boolean {
    if (this.patience) return false;
    const { socket } = this;
    if (socket.readableLength) this.isWhole = this.isStranger;
    try {
      return socket.read(Math.min(BITE, socket.readableLength) || undefined) !== null;
    } catch (error) {
      complain(guestOf(this), `Connection ended: ${(error as Error).message}`);
      socket.destroy();
      return false;
    }
  }
}
