// The game doesn't use this: it has `framework.timer`.

/** Tells when a step of time has passed. A step of 0 or less stands still. */
export class GTimer {
  callback: (() => void) | null = null;
  private passed = 0;

  constructor(private length = 0) {}

  get step(): number {
    return this.length;
  }
  set step(step: number) {
    this.length = step;
    this.passed = 0;
  }

  get elapsedTime(): number {
    return this.passed;
  }

  get progress(): number {
    return this.passed / this.length;
  }

  /** At most one step each time: after a long frame, the others follow in the next ones. */
  update(time: number): boolean {
    if (this.length <= 0) return false;
    this.passed += time;
    if (this.passed < this.length) return false;
    this.passed -= this.length;
    this.callback?.();
    return true;
  }

  reset(): void {
    this.passed = 0;
  }

  stop(): void {
    this.step = -1;
  }
}
