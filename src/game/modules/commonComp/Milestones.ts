import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import type { Sprite } from '../../../engine/components/Sprite';
import type { Node } from '../../../engine/node/Node';
import { BComponent } from '../../component/base/BComponent';
import type { UIButton } from '../../component/buttons/UIButton';
import { Bundles } from '../../utils/Bundles';
import { ColorUtils } from '../../utils/ColorUtils';
import type { RewardState } from './rewardState';

export interface Milestone {
  /** What has to be reached. */
  readonly text: string;
  readonly state: RewardState;
}

const GREY = 0x838790;
const BOXES: Readonly<Record<RewardState, string>> = {
  later: 'box-closed',
  locked: 'box-closed',
  due: 'box-ready',
  taken: 'box-open',
};
/** Of the track, around the bar. */
const RIM = 2;
/** How much larger a box is that waits. */
const WAITING = 1.24;

/** Boxes over a bar, in equal steps. The first lies a step from its beginning, the last at its end. */
export class Milestones extends BComponent {
  bar!: ProgressBar;
  places: Node[] = [];
  buttons: UIButton[] = [];
  boxes: Sprite[] = [];
  lights: Node[] = [];
  ticks: Node[] = [];
  dots: Node[] = [];
  stars: Sprite[] = [];
  labels: Label[] = [];

  /** `steps` is how many of them the player has done; between two of them it is a fraction. */
  show(milestones: readonly Milestone[], steps: number): void {
    const { width } = this.bar.node;
    this.bar.value = steps / milestones.length;
    this.places.forEach((place, i) => {
      const milestone = milestones[i];
      place.active = !!milestone;
      if (!milestone) return;
      const { state, text } = milestone;
      const isReached = state === 'due' || state === 'taken';
      place.x = (width * (i + 1)) / milestones.length - width / 2;
      this.boxes[i]!.picture = `${Bundles.KIT}/${BOXES[state]}`;
      this.boxes[i]!.node.scale = state === 'due' ? WAITING : 1;
      this.lights[i]!.active = this.dots[i]!.active = state === 'due';
      this.ticks[i]!.active = state === 'taken';
      this.stars[i]!.picture = `${Bundles.KIT}/star-${isReached ? 'on' : 'off'}`;
      this.labels[i]!.string = text;
      this.labels[i]!.node.color = isReached ? ColorUtils.WHITE : GREY;
    });
  }

  /** Makes the bar so long. For tracks that scroll: before `show`. */
  stretch(length: number): void {
    const fill = this.bar.node;
    fill.parent!.width = length;
    fill.width = length - 2 * RIM;
    this.bar.bar!.x = RIM - length / 2;
  }

  /** A tap on a box gives its number, from 0. */
  setOnTap(onTap: (place: number) => void): void {
    this.buttons.forEach((button, i) => button.setOnClick(() => onTap(i)));
  }
}
