import { App } from '../../../../App';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import { TimeFormat, timeText } from '../../../component/numbers/CustomTimeLab';

/** How long something still takes, in numbers and as a bar. */
export class TripClock extends BComponent {
  timeLab!: Label;
  bar: ProgressBar | null = null;
  /** Follows the end of its fill. */
  marker: Node | null = null;
  /** The bar shows what is left instead of what is done. */
  shrinks = false;
  format = TimeFormat.Clock;
  private end = 0;
  private total = 0;
  private onDone: (() => void) | null = null;

  /** `end` in the server's seconds. Without time left it hides at once, and nobody hears of an end. */
  run(end: number, total: number, onDone: (() => void) | null = null): void {
    this.stop();
    Object.assign(this, { end, total, onDone });
    this.node.active = this.left > 0;
    if (!this.node.active) return;
    this.show();
    this.schedule(this.tick, 1);
  }
  stop(): void {
    this.unschedule(this.tick);
    this.onDone = null;
    this.node.active = false;
  }

  private get left(): number {
    return Math.ceil(App.TimeManager.getLeftTimeBySerEnd(this.end) / 1000);
  }
  private show(): void {
    const { left, total, bar } = this;
    this.timeLab.string = timeText(1000 * left, this.format);
    if (!bar) return;
    bar.value = total ? (this.shrinks ? left / total : 1 - left / total) : 0;
    if (this.marker) this.marker.x = (bar.value - 0.5) * bar.node.width;
  }
  private readonly tick = (): void => {
    if (this.left > 0) return this.show();
    const { onDone } = this;
    this.stop();
    onDone?.();
  };
}
