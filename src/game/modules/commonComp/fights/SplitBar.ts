/*
 * Shows two amounts as shares of one bar, with a mark where they meet and both numbers as text.
 */
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';

/** One line for two sides: the longer part has more. */
export class SplitBar extends BComponent {
  left!: ProgressBar;
  mark!: Node;
  leftLab!: Label;
  rightLab!: Label;

  show(left: number, right: number): void {
    // 30 against 10 gives 0.75; with nothing on either side the bar is split in the middle.
    const share = left + right > 0 ? left / (left + right) : 0.5;
    const { width } = this.left.node;
    this.left.value = share;
    // Counted from the middle of the bar: a share of 0.75 on a width of 200 puts the mark at 50.
    this.mark.x = (share - 0.5) * width;
    this.leftLab.string = `${left}`;
    this.rightLab.string = `${right}`;
  }
}
