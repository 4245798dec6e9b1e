import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import type { Sprite } from '../../../engine/components/Sprite';
import { Component } from '../../../engine/node/Component';
import type { Buff } from '../Buff';

/** One buff: its picture, how often it lies on the unit, and how much of its time is left. */
export class UnitBuffIcon extends Component {
  icon!: Sprite;
  count!: Label;
  CDProgressBar!: ProgressBar;
  private buff: Buff | null = null;

  get buffInfo(): Buff | null {
    return this.buff;
  }

  setData(buff: Buff): void {
    this.buff = buff;
    this.count.string = String(buff.getBuffOverlay());
    this.icon.picture = `image/buffIcon/${buff.buffCfg!.icon}`;
    this.CDProgressBar.node.active = !buff.isEnd();
    this.showTime();
  }
  free(): void {
    this.buff = null;
    this.icon.picture = this.count.string = '';
    this.CDProgressBar.value = 0;
    this.CDProgressBar.node.active = false;
  }

  protected override update(): void {
    this.showTime();
  }
  /** Empty for a buff without end. */
  private showTime(): void {
    const { buff } = this;
    if (!buff) return;
    const left = Math.max(0, buff.getRemainTime());
    this.CDProgressBar.value = left && left / (buff.getEndTime() - buff.getStartTime());
  }
}
