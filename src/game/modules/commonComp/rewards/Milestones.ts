import type { Animation } from '../../../../engine/components/Animation';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import { StringUtils } from '../../../utils/StringUtils';
import { stretchBar } from '../growth/stretchBar';
import type { Lights, LoopingLight } from '../lights/LoopingLight';
import type { RewardState } from './rewardState';

export interface Milestone {
  /** What has to be reached. */
  readonly goal: number;
  readonly state: RewardState;
}

const GREY = 0x838790;
const BOXES: Readonly<Record<RewardState, string>> = {
  later: 'box-closed',
  locked: 'box-closed',
  due: 'box-ready',
  taken: 'box-open',
};
/** Behind a box that waits. */
const LIGHT: Lights = { rays: 0xffe3a0, glow: 0xffb84a };

/** A box, and under it a star on the bar and what has to be reached. */
export class MilestoneMark extends BComponent {
  button!: UIButton;
  box!: Sprite;
  /** Of the box: it "hops" while it waits, else it "rests". */
  movement!: Animation;
  light!: LoopingLight;
  tick!: Node;
  dot!: Node;
  star!: Sprite;
  label!: Label;

  show({ goal, state }: Milestone): void {
    const isDue = state === 'due';
    const isReached = isDue || state === 'taken';
    const clip = isDue ? 'hops' : 'rests';
    if (this.movement.current !== clip) this.movement.play(clip);
    this.light.show(isDue ? LIGHT : {});
    this.box.picture = `${Bundles.KIT}/${BOXES[state]}`;
    this.dot.active = isDue;
    this.tick.active = state === 'taken';
    this.star.picture = `${Bundles.KIT}/star-${isReached ? 'on' : 'off'}`;
    this.label.string = StringUtils.formatCurrencyKM(goal, 2);
    this.label.node.color = isReached ? ColorUtils.WHITE : GREY;
  }
}

/** Of the bar, up to the first box and a little beyond; each further part is a step long. */
const FIRST = 132;
/** At both ends of the bar. */
const RIMS = 4;
/** Half a box reaches beyond it. */
const MARGIN = 25;

/** Boxes over a bar that scrolls, each a step after the one before. */
export class Milestones extends BComponent {
  track!: ScrollView;
  /** Bar and boxes, from its left end. */
  strip!: Node;
  bar!: ProgressBar;
  /** Of a `MilestoneMark`. */
  mark!: Prefab;
  step = 119;
  readonly boxes: Sprite[] = [];
  private readonly marks: MilestoneMark[] = [];
  private onTap: (place: number) => unknown = () => undefined;

  /** How far the player is on the way, and what waits there. */
  show(milestones: readonly Milestone[], value: number): void {
    const { track, strip, step } = this;
    const length = FIRST + (milestones.length - 1) * step;
    stretchBar(this.bar, length + RIMS);
    this.bar.node.parent!.x = (length + RIMS) / 2;
    const done = stepsAt(milestones, value);
    this.bar.value = (Math.min(done, 1) * FIRST + Math.max(done - 1, 0) * step) / length;
    while (this.marks.length < milestones.length) this.addMark();
    this.marks.forEach((mark, i) => {
      mark.node.active = i < milestones.length;
      if (mark.node.active) mark.show(milestones[i]!);
    });
    const hidden = length + RIMS + MARGIN - track.node.width;
    track.content.width = track.node.width + Math.max(0, hidden);
    strip.x = Math.max(0, -hidden / 2);
    // The last box that was reached comes first, and the edge lies between it and the one before.
    if (hidden > 0) track.scrollToShare(((Math.floor(done) - 0.5) * step) / hidden);
  }

  private addMark(): void {
    const place = this.marks.length;
    const mark = this.strip.addChild(instantiate(this.mark)).getComponent(MilestoneMark)!;
    mark.node.x = (place + 1) * this.step;
    mark.button.setOnClick(() => this.onTap(place));
    this.marks.push(mark);
    this.boxes.push(mark.box);
  }

  /** A tap on a box gives its number, from 0. */
  setOnTap(onTap: (place: number) => unknown): void {
    this.onTap = onTap;
  }
}

/** How many of some rising goals such a value has passed; between two of them it is a fraction. */
function stepsAt(milestones: readonly Milestone[], value: number): number {
  const done = milestones.filter(({ goal }) => goal <= value).length;
  const [from, to] = [milestones[done - 1]?.goal ?? 0, milestones[done]?.goal];
  return to === undefined ? done : done + (value - from) / (to - from);
}
