import type { Label } from '../../../engine/components/Label';
import type { Node } from '../../../engine/node/Node';
import { BComponent } from '../../component/base/BComponent';
import { land } from '../../component/pictures/blow';

/** Before the end of a fight from which its clock is a large number. */
const LAST = 10;

/** The last seconds of a fight: a large number, and red light at the edge of the screen. */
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
    const isLast = left < LAST;
    if (left === this.left) return;
    this.left = left;
    this.edge.active = isLast;
    this.final.active = left <= 1;
    this.lab.node.opacity = isLast && left >= 0 ? 255 : 1;
    if (isLast && left >= 0) {
      this.lab.string = `${left}`;
      land(this.lab.node, this.lab.node.color);
    }
  }
}
