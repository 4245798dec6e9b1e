import { distance, Line, type Place } from './Line';

/** How far from his last line a player may begin the next one: he gives some up halfway, or is pushed. */
const SLACK = 200;
/** No two clocks are quite the same. */
const CLOCKS = 1.05;
/** A dash is told before it's over. */
const DASH_FACTOR = 1.5;
/** Steps held back by a slow network or a busy page come all at once. */
const PATIENCE_MS = 2500;

/**
 * Whether a player can have walked as he says. What he doesn't use of his speed is kept for a while; whoever is faster soon
 * has nothing left of it.
 */
export class StepCheck {
  private last: Line;
  /** Pixels that he may go now. */
  private credit = 0;
  /** Those that his last dash carries him besides. */
  private dashes = 0;
  private since = Number.NEGATIVE_INFINITY;

  constructor(place: Place) {
    this.last = new Line(place, place);
  }

  /** He was put somewhere. That gives him no new breath. */
  restart(place: Place): void {
    this.last = new Line(place, place);
    this.dashes = 0;
  }

  get start(): Place {
    return this.last.from;
  }
  get end(): Place {
    return this.last.to;
  }

  /** A skill carries him so much further. Whoever dashes on the spot saves nothing up. */
  dash(pixels: number): void {
    this.dashes = pixels * DASH_FACTOR;
  }

  /** `speed` in pixels a second, `now` in milliseconds. */
  accept(from: Place, to: Place, speed: number, now: number): boolean {
    const perMillisecond = (speed * CLOCKS) / 1000;
    // Whoever has become slower may have gone farther before.
    const limit = Math.max(this.credit, perMillisecond * PATIENCE_MS);
    const credit = Math.min(limit, this.credit + (now - this.since) * perMillisecond);
    const gap = this.last.distanceTo(from);
    // What lies between two lines was covered, too.
    const length = gap + distance(from, to);
    if (length > credit + this.dashes || gap > SLACK) return false;
    const dashed = Math.min(length, this.dashes);
    this.dashes -= dashed;
    this.credit = credit + dashed - length;
    this.since = now;
    this.last = new Line(from, to);
    return true;
  }
}
