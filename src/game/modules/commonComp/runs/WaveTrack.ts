import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { Node } from '../../../../engine/node/Node';
import { tween } from '../../../../engine/tween/Tween';
import { BComponent } from '../../../component/base/BComponent';
import { ColorUtils } from '../../../utils/ColorUtils';

const GREY = 0x838790;
/** The marker hops on its place. */
const [HOP, HOP_SECONDS] = [6, 0.4];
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
  /** Light under those that are cleared, and under the present one. */
  grounds: Node[] = [];
  labels: Label[] = [];
  /** In place of the present one's number. */
  marker!: Node;

  protected override onLoad(): void {
    const { marker } = this;
    const { y } = marker;
    tween(marker)
      .forever((hop) => hop.to(HOP_SECONDS, { y: y + HOP }, 'sineOut').to(HOP_SECONDS, { y }, 'sineIn'))
      .start();
  }

  /** `wave` is the present one, from 1. */
  show(wave: number, waves: number): void {
    const { width } = this.bar.node;
    const shown = shownWaves(waves, wave);
    const share = (number: number): number => Math.max(0, shown.indexOf(number)) / (shown.length - 1);
    const between = shown.slice(1, -1);
    const placeOf = (number: number): number => width * (share(number) - 0.5);
    this.bar.value = share(wave);
    this.marker.active = between.includes(wave);
    this.marker.x = placeOf(wave);
    this.pips.forEach((pip, i) => {
      const number = between[i];
      pip.active = number !== undefined;
      if (number === undefined) return;
      pip.x = placeOf(number);
      this.grounds[i]!.active = number <= wave;
      const label = this.labels[i]!;
      label.string = `${number}`;
      label.node.active = number !== wave;
      label.node.color = number > wave ? GREY : ColorUtils.YELLOW;
    });
  }
}
