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

  constructor(
    /** Does the next thing. False if there is none. */
    private readonly next: () => boolean,
    /** Stops reading what he sends, or goes on. */
    private readonly listen: (isHeard: boolean) => void,
    /** What it takes to read something from him, whatever it is. */
    private readonly readMs: number,
  ) {}

  get isSpent(): boolean {
    return !!this.turn;
  }
  /** When all is forgotten that he has taken. */
  get restedAt(): number {
    return this.paidAt + BURST_MS / SHARE;
  }

  /** He has sent something. */
  receive(): void {
    this.paidAt = Math.max(this.paidAt, performance.now() - BURST_MS / SHARE) + this.readMs / SHARE;
    if (!this.turn) this.work();
  }

  private work(): void {
    let now = performance.now();
    for (let isBusy = true; isBusy; ) {
      isBusy = this.next();
      const before = now;
      now = performance.now();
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
