import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { stopTweens, tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { land } from '../../../component/pictures/blow';

/** Before the end of a fight from which its clock is a large number. */
const LAST = 10;

/** The last seconds of a fight: a large number, and red light that beats at the edge of the screen. */
export class LastSeconds extends BComponent {
  edge!: Node;
  /** It bursts behind the last one. */
  final!: Node;
  lab!: Label;
  private left = LAST;

  protected override onLoad(): void {
    this.edge.active = this.final.active = false;
    // Its letters take a moment to come when they are needed first.
    this.lab.node.opacity = 1;
    this.lab.string = '9';
  }

  show(left: number): void {
    if (left === this.left) return;
    this.left = left;
    const isLast = left < LAST;
    if (isLast !== this.edge.active) this.warn(isLast);
    const isFinal = left <= 1; // a busy machine may skip a second
    if (isFinal && !this.final.active) this.burst();
    this.final.active = isFinal;
    this.lab.node.opacity = isLast && left >= 0 ? 255 : 1;
    if (isLast && left >= 0) {
      this.lab.string = `${left}`;
      land(this.lab.node, this.lab.node.color);
    }
  }

  private warn(isLast: boolean): void {
    const { edge } = this;
    edge.active = isLast;
    stopTweens(edge);
    edge.opacity = 255;
    if (!isLast) return;
    tween(edge)
      .forever((beat) => beat.to(0.5, { opacity: 90 }, 'sineInOut').to(0.5, { opacity: 255 }, 'sineInOut'))
      .start();
  }

  private burst(): void {
    const { final } = this;
    stopTweens(final);
    Object.assign(final, { scale: 0.3, angle: 0, opacity: 255 });
    tween(final).to(0.9, { scale: 1.6, angle: 50, opacity: 0 }, 'quadOut').start();
  }
}
