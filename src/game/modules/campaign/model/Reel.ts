/** Pixels a second. */
const [FAST, SLOW] = [1600, 600];
/** What has left below comes back above. */
const LOWEST = -400;
const FIRST = 400;

/** A ring of cards one above the other that runs downwards, ever slower, and stops with the chosen one in the middle. */
export class Reel {
  private readonly length: number;
  /** How far it runs in all: two rounds at least, the last one slowly. */
  readonly way: number;
  private moved = 0;

  constructor(
    count: number,
    private readonly step: number,
    chosen: number,
  ) {
    this.length = count * step;
    const height = FIRST - chosen * step;
    this.way = height + Math.ceil((2 * this.length - height) / this.length) * this.length;
  }

  get hasStopped(): boolean {
    return this.moved >= this.way;
  }
  /** Cards that have come through the middle. */
  get passed(): number {
    return Math.floor((this.moved - FIRST) / this.step);
  }
  run(seconds: number): void {
    const speed = this.moved >= this.way - this.length ? SLOW : FAST;
    this.moved = Math.min(this.way, this.moved + speed * seconds);
  }
  stop(): void {
    this.moved = this.way;
  }

  /** Of a card, from the middle. */
  heightOf(card: number): number {
    const height = FIRST - card * this.step - this.moved;
    return height + Math.max(0, Math.ceil((LOWEST - height) / this.length)) * this.length;
  }
}
