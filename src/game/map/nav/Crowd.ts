// The game doesn't use this: everybody goes where the server or his player wants.

import type { Point } from '../../../engine/node/space';

/** Somebody who walks among others. */
export interface Walker {
  position: Point;
  /** Where he would go if he were alone, in pixels a second. */
  wanted: Point;
  readonly radius: number;
}

/** Seconds that everybody looks ahead, and in which he has given way at the latest. */
const FORESIGHT = 1;
const SOON = 0.25;

/** Lets many walk through each other's midst without bumping: of two who would meet, each gives way by half. */
export class Crowd {
  readonly walkers: Walker[] = [];

  run(dt: number): void {
    const steps = this.walkers.map((walker) => this.stepOf(walker));
    this.walkers.forEach((walker, i) => {
      const { x, y } = steps[i]!;
      walker.position = { x: walker.position.x + x * dt, y: walker.position.y + y * dt };
    });
  }

  private stepOf(walker: Walker): Point {
    const step = { ...walker.wanted };
    for (const other of this.walkers) {
      if (other === walker) continue;
      const way = minus(other.position, walker.position);
      const speed = minus(other.wanted, walker.wanted);
      const fast = speed.x ** 2 + speed.y ** 2;
      const time = fast ? Math.min(FORESIGHT, Math.max(0, -(way.x * speed.x + way.y * speed.y) / fast)) : 0;
      // Where the other will be, seen from here, when they are nearest.
      let [x, y] = [way.x + speed.x * time, way.y + speed.y * time];
      const missing = walker.radius + other.radius - Math.hypot(x, y);
      if (missing <= 0) continue;
      // Who meets head on turns to his right.
      if (Math.hypot(x, y) < 1) [x, y] = [speed.y, -speed.x];
      const push = missing / 2 / Math.max(SOON, time) / (Math.hypot(x, y) || 1);
      step.x -= x * push;
      step.y -= y * push;
    }
    return step;
  }

  clear(): void {
    this.walkers.length = 0;
  }
}

const minus = (a: Point, b: Point): Point => ({ x: a.x - b.x, y: a.y - b.y });
