import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import type { Node } from '../../../engine/node/Node';
import { BComponent } from '../../component/base/BComponent';
import { ColorUtils } from '../../utils/ColorUtils';

const GREY = 0x838790;
/** With more waves only those around the present one are shown, between the start and the end. */
const MOST = 5;
const range = (from: number, to: number): number[] => Array.from({ length: to - from + 1 }, (_, i) => from + i);

/** The numbers on the track, 0 for its start. */
function shownWaves(waves: number, wave: number): readonly number[] {
  if (waves <= MOST) return range(0, waves);
  const last = waves - 1;
  if (wave <= 3) return [...range(0, 4), waves];
  const around = wave >= last ? range(waves - 4, last) : range(wave - 2, wave + 1);
  return [0, ...around, waves];
}

/** The waves of a run on one track, which ends at its boss. */
export class WaveTrack extends BComponent {
  bar!: ProgressBar;
  pips: Node[] = [];
  /** Around the present one. */
  lights: Node[] = [];
  labels: Label[] = [];

  /** `wave` is the present one, from 1. */
  show(wave: number, waves: number): void {
    const { width } = this.bar.node;
    const shown = shownWaves(waves, wave);
    const share = (number: number): number => Math.max(0, shown.indexOf(number)) / (shown.length - 1);
    const between = shown.slice(1, -1);
    this.bar.value = share(wave);
    this.pips.forEach((pip, i) => {
      const number = between[i];
      pip.active = number !== undefined;
      if (number === undefined) return;
      pip.x = width * (share(number) - 0.5);
      this.lights[i]!.active = number === wave;
      this.labels[i]!.string = `${number}`;
      this.labels[i]!.node.color = number > wave ? GREY : ColorUtils.YELLOW;
    });
  }
}
