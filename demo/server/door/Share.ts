import type { Socket } from 'node:net';

/** The share of the server's time that one address may take, and how much of it that may have at once after a rest. */
const SHARE = 0.25;
const BURST_MS = 40;
/** After such a rest. */
const REST_MS = BURST_MS / SHARE;
/** Whoever floods waits at least so long, so that the others come first. */
const BREAK_MS = 20;
/** What takes longer does so because the server has just begun, or is busy elsewhere. */
const MOST_MS = 40;
/** What it takes to read a byte, and what Node.js does for a request, besides what is asked for. */
const BYTE_MS = 0.001;
const REQUEST_MS = 0.1;
/** More than the pages of a whole office ask for before they have an answer. */
const MOST_WAITING = 200;

/** Does one thing that somebody has asked for. False if there is none. */
type Task = () => boolean;
interface Line {
  pause(): void;
  resume(): void;
  once(event: 'close', listener: () => void): unknown;
}

/**
 * All connections of an address have one share together, or somebody would only need more of them. They take turns. If what
 * they ask for takes too long, none of them is heard until they have waited for it. Only what is done counts, and not how
 * long the machine was busy elsewhere while something arrived.
 */
export class Share {
  private readonly lines = new Set<Line>();
  private readonly tasks = new Set<Task>();
  private readonly requests: (() => void)[] = [];
  /** When the share has paid for the work that was made. */
  private paidAt = Number.NEGATIVE_INFINITY;
  /** Goes on then. */
  private turn: NodeJS.Timeout | undefined;

  /** Nobody is there, and all is forgotten that they have taken. */
  get isOver(): boolean {
    return !this.lines.size && this.paidAt + REST_MS < performance.now();
  }

  /** Whatever comes from there counts, also if there is nothing to answer. */
  greet(socket: Socket): void {
    socket.on('data', ({ length }) => this.charge(length * BYTE_MS));
    this.listen(socket);
  }
  listen(line: Line): void {
    this.lines.add(line);
    line.once('close', () => this.lines.delete(line));
    // Sockets begin to read on their own.
    process.nextTick(() => this.turn && this.lines.has(line) && line.pause());
  }
  /** Somebody else reads what comes from there. */
  release(line: Line): void {
    this.lines.delete(line);
  }

  /** Answers a request as soon as the share allows it, unless he has hung up by then. */
  hear(socket: Socket, answer: () => void): void {
    if (this.requests.length >= MOST_WAITING) return void socket.destroy();
    this.requests.push(() => socket.destroyed || answer());
    this.charge(REQUEST_MS);
    this.ask(this.answerNext);
  }
  private readonly answerNext = (): boolean => {
    const answer = this.requests.shift();
    answer?.();
    return !!answer;
  };

  /** Does it again and again as long as there is something to do. */
  ask(task: Task): void {
    this.tasks.add(task);
    this.work();
  }
  /** Does at once what is left, for its line has ended. An address may run into debt for that, but only so far. */
  finish(task: Task): void {
    this.tasks.delete(task);
    while (this.paidAt < performance.now() + REST_MS && this.do(task));
  }

  private work(): void {
    for (const task of this.tasks) {
      if (this.turn) return;
      this.tasks.delete(task);
      if (this.do(task)) this.tasks.add(task);
    }
  }
  private do(task: Task): boolean {
    const begun = performance.now();
    const isDone = task();
    if (isDone) this.charge(Math.min(MOST_MS, performance.now() - begun));
    return isDone;
  }

  private charge(ms: number): void {
    const now = performance.now();
    this.paidAt = Math.max(this.paidAt, now - REST_MS) + ms / SHARE;
    if (this.turn || this.paidAt <= now) return;
    for (const line of this.lines) line.pause();
    this.rest();
  }
  private rest(): void {
    this.turn = setTimeout(this.goOn, Math.max(BREAK_MS, this.paidAt - performance.now())).unref();
  }
  private readonly goOn = (): void => {
    this.turn = undefined;
    if (this.paidAt > performance.now()) return this.rest();
    this.work();
    if (!this.turn) for (const line of this.lines) line.resume();
  };
}
