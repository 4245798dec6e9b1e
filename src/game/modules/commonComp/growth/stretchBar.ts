import type { ProgressBar } from '../../../../engine/components/ProgressBar';

/** Of the track, around the bar. */
const RIM = 2;

/** Makes a `Bar` of the kit so long: for tracks that scroll. */
export function stretchBar({ node: fill, bar }: ProgressBar, length: number): void {
  fill.parent!.width = length;
  fill.width = length - 2 * RIM;
  bar!.x = RIM - length / 2;
}
