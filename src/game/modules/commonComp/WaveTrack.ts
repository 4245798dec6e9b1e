import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import type { Node } from '../../../engine/node/Node';
import { BComponent } from '../../component/base/BComponent';
import { ColorUtils } from '../../utils/ColorUtils';

const GREY = 0x838790;

/** The waves of a run on one track, which ends at its boss. */
export class WaveTrack extends BComponent {
  bar!: ProgressBar;
  pips: Node[] = [];
  /** Around the present one. */
  lights: Node[] = [];
  ticks: Node[] = [];
  labels: Label[] = [];

  /** `wave` is the present one, from 1; `isDone`: the next one hasn't begun. */
  show(wave: number, waves: number, isDone = false): void {
    const { width } = this.bar.node;
    this.bar.value = wave / waves;
    this.pips.forEach((pip, i) => {
      const number = i + 1;
      const isPassed = number < wave || (number === wave && isDone);
      const isNow = number === wave && !isDone;
      pip.active = number < waves;
      pip.x = (width * number) / waves - width / 2;
      this.lights[i]!.active = isNow;
      this.ticks[i]!.active = isPassed;
      this.labels[i]!.string = isPassed ? '' : `${number}`;
      this.labels[i]!.node.color = isNow ? ColorUtils.YELLOW : GREY;
    });
  }
}
