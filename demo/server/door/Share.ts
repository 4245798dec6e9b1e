import type { Socket } from 'node:net';

/** The share of the server's time that one guest may take, and how much of it he may have at once after a rest. */
const SHARE = 0.1;
export const BURST_MS = 30;
/** Whoever floods waits at least so long, so that the others come first. */
const BREAK_MS = 20;
/** What takes longer does so because the server has just begun, or is busy elsewhere. */
const MOST_MS = 40;

/** Does one thing after the other that a guest asks for. If that takes too long, he isn't heard until he has waited for it. */
export class Share {
  /** When his share has paid for the work that he has made. */
  private paidAt = Number.NEGATIVE_INFINITY;
  /** Goes on then. */
  private turn: NodeJS.Timeout | undefined;
  /** Milliseconds that his requests have taken. */
  private worked = 0;

  constructor(
    /** Does the next thing. False if there is none. */
    private readonly next: () => boolean,
    /** Stops reading what he sends, or goes on. */
    private readonly listen: (isHeard: boolean) => void,
  ) {}

  get isSpent(): boolean {
    return !!this.turn;
  }
  /** When all is forgotten that he has taken. */
  get restedAt(): number {
    return this.paidAt + BURST_MS / SHARE;
  }

  /** Counts what it takes to read whatever he sends, also if there is nothing to answer. Comes after those who read it. */
  follow(socket: Socket): void {
    let [since, before] = [0, 0];
    socket.prependListener('data', () => {
      since = performance.now();
      before = this.worked;
    });
    socket.on('data', () => this.receive(performance.now() - since - (this.worked - before)));
  }

  /** He has sent something, and reading it took so long. */
  receive(ms: number): void {
    this.paidAt = Math.max(this.paidAt, performance.now() - BURST_MS / SHARE) + Math.min(MOST_MS, ms) / SHARE;
    if (!this.turn) this.work();
  }

  private work(): void {
    let now = performance.now();
    for (let isBusy = true; isBusy; ) {
      isBusy = this.next();
      const before = now;
      now = performance.now();
      this.worked += now - before;
      this.paidAt += Math.min(MOST_MS, now - before) / SHARE;
      if (this.paidAt <= now) continue;
      this.listen(false);
      this.turn = setTimeout(() => this.goOn(), Math.max(BREAK_MS, this.paidAt - now)).unref();
      return;
    }
  }
  private goOn(): void {
    this.turn = undefined;
    this.work();
    if (!this.turn) this.listen(true);
  }

  end(): void {
    clearTimeout(this.turn);
  }
}
