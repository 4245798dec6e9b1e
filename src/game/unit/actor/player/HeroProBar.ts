import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { Component } from '../../../../engine/node/Component';
import { type Tween, tween } from '../../../../engine/tween/Tween';
import type { HeroProBar as Bar } from '../../base/attachments';
import type { Unit } from '../../base/Unit';

/** Fills over the player's hero while he does something that takes time. It's hidden until then. */
export class HeroProBar extends Component implements Bar {
  bar!: ProgressBar;

  private unit: Unit | null = null;
  private duration = 0;
  private onDone: (() => void) | null = null;
  private onStopped: (() => void) | null = null;
  private filling: Tween<ProgressBar> | null = null;

  setUnit(unit: Unit): void {
    this.unit = unit;
  }
  setData(milliseconds: number, onDone: (() => void) | null, onStopped: (() => void) | null = null): void {
    this.duration = milliseconds;
    this.onDone = onDone;
    this.onStopped = onStopped;
  }

  begin(): void {
    if (this.duration <= 0) return;
    this.filling?.stop();
    this.node.active = true;
    this.bar.value = 0;
    this.filling = tween(this.bar)
      .to(this.duration / 1000, { value: 1 })
      .call(() => this.end(this.onDone))
      .start();
  }
  interrupt(): void {
    if (this.filling) this.end(this.onStopped);
  }
  getIsRunning(): boolean {
    return !!this.filling;
  }

  /** What it tells may begin the next one. */
  private end(tell: (() => void) | null): void {
    this.filling?.stop();
    this.filling = null;
    this.node.active = false;
    tell?.();
  }

  /** The hero has left the map, or looks different now: whoever waits hears of it. */
  protected override onDestroy(): void {
    this.interrupt();
  }

  protected override lateUpdate(): void {
    if (this.unit?.isValidUnit()) this.node.setPosition(this.unit.node.x, this.unit.node.y);
  }
}
