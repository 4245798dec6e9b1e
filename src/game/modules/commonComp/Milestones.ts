import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import type { Sprite } from '../../../engine/components/Sprite';
import type { Node } from '../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../engine/prefab/prefab';
import { BComponent } from '../../component/base/BComponent';
import type { UIButton } from '../../component/buttons/UIButton';
import { Bundles } from '../../utils/Bundles';
import { ColorUtils } from '../../utils/ColorUtils';
import type { RewardState } from './rewardState';
import { stretchBar } from './stretchBar';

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
/** How much larger a box is that waits. */
const WAITING = 1.24;

/** A box, and under it a star on the bar and what has to be reached. */
export class MilestoneMark extends BComponent {
  button!: UIButton;
  box!: Sprite;
  light!: Node;
  tick!: Node;
  dot!: Node;
  star!: Sprite;
  label!: Label;

  show({ state, text }: Milestone): void {
    const isReached = state === 'due' || state === 'taken';
    this.box.picture = `${Bundles.KIT}/${BOXES[state]}`;
    this.box.node.scale = state === 'due' ? WAITING : 1;
    this.light.active = this.dot.active = state === 'due';
    this.tick.active = state === 'taken';
    this.star.picture = `${Bundles.KIT}/star-${isReached ? 'on' : 'off'}`;
    this.label.string = text;
    this.label.node.color = isReached ? ColorUtils.WHITE : GREY;
  }
}

/** Boxes over a bar, in equal steps. The first lies a step from its beginning, the last at its end. */
export class Milestones extends BComponent {
  bar!: ProgressBar;
  /** Of a `MilestoneMark`. */
  mark!: Prefab;
  readonly boxes: Sprite[] = [];
  private readonly marks: MilestoneMark[] = [];
  private onTap: (place: number) => unknown = () => undefined;

  /** `steps` is how many of them the player has done; between two of them it is a fraction. */
  show(milestones: readonly Milestone[], steps: number): void {
    const { width } = this.bar.node;
    this.bar.value = steps / milestones.length;
    while (this.marks.length < milestones.length) this.addMark();
    this.marks.forEach((mark, i) => {
      const milestone = milestones[i];
      mark.node.active = !!milestone;
      if (!milestone) return;
      mark.node.x = (width * (i + 1)) / milestones.length - width / 2;
      mark.show(milestone);
    });
  }

  private addMark(): void {
    const place = this.marks.length;
    const mark = this.node.addChild(instantiate(this.mark)).getComponent(MilestoneMark)!;
    mark.button.setOnClick(() => this.onTap(place));
    this.marks.push(mark);
    this.boxes.push(mark.box);
  }

  /** Makes the bar so long. For tracks that scroll: before `show`. */
  stretch(length: number): void {
    stretchBar(this.bar, length);
  }

  /** A tap on a box gives its number, from 0. */
  setOnTap(onTap: (place: number) => unknown): void {
    this.onTap = onTap;
  }
}
