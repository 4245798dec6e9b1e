import { framework } from '../../../framework/Framework';

interface Waiting<Thing> {
  readonly thing: Thing;
  ticks: number;
}

/** Frames between two ticks, and ticks that something waits. */
const PAUSE = 2;
const PATIENCE = 10;

/** Keeps things for a moment, in case they are wanted again. Then they are given up. */
export class WaitTimer<Thing extends object> {
  private list: Waiting<Thing>[] = [];

  constructor(private readonly giveUp: (thing: Thing) => void) {}

  add(thing: Thing): void {
    if (this.list.some((waiting) => waiting.thing === thing)) return;
    if (!this.list.length) framework.timer.frameLoop(PAUSE, this, this.tick);
    this.list.push({ thing, ticks: 0 });
  }

  /** The one that came last. */
  get(): Thing | null {
    return this.list.pop()?.thing ?? null;
  }

  private tick(): void {
    const over = this.list.filter((waiting) => ++waiting.ticks >= PATIENCE);
    if (over.length) this.list = this.list.filter((waiting) => !over.includes(waiting));
    for (const { thing } of over) this.giveUp(thing);
    if (!this.list.length) framework.timer.clear(this, this.tick);
  }

  clear(): void {
    framework.timer.clear(this, this.tick);
    for (const { thing } of this.list.splice(0)) this.giveUp(thing);
  }
}
