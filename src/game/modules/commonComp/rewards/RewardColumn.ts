import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import type { ScrollView } from '../../../../engine/components/ScrollView';
import type { Sprite } from '../../../../engine/components/Sprite';
import { instantiate, type Prefab } from '../../../../engine/prefab/prefab';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Bundles } from '../../../utils/Bundles';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../cells/bagItem';
import { stretchBar } from '../growth/stretchBar';
import { type LoopingLight, READY_LIGHT } from '../lights/LoopingLight';
import type { RewardState } from './rewardState';

interface ColumnStep {
  /** What has to be reached. */
  readonly at: number;
  readonly item: VoItemData | null;
  readonly state: RewardState;
}

const GREY = 0x838790;
/** From the lower end of the bar to the first reward, and from each to the next. */
const FIRST = 93;
const STEP = 80;
/** Over the last one, and under the bar. */
const HEAD = 40;
const FOOT = 6;
const lengthOf = (steps: number): number => FIRST + (steps - 1) * STEP;

/** How much of the bar is full. */
export function columnFill(steps: readonly number[], value: number): number {
  const reached = steps.filter((at) => at <= value).length;
  const [last, next] = [steps[reached - 1] ?? 0, steps[reached]];
  if (next === undefined) return 1;
  const part = (value - last) / (next - last);
  return (reached ? lengthOf(reached) + part * STEP : part * FIRST) / lengthOf(steps.length);
}

/** A star on the bar, beside it what it brings. */
export class ColumnMark extends BComponent {
  star!: Sprite;
  label!: Label;
  cell!: bagItem;
  light!: LoopingLight;
  /** Over a cell that waits: a tap fetches. */
  claim!: UIButton;

  show({ at, item, state }: ColumnStep): void {
    const isReached = state === 'due' || state === 'taken';
    this.star.picture = `${Bundles.KIT}/star-${isReached ? 'on' : 'off'}`;
    this.label.string = `${at}`;
    this.label.node.color = isReached ? ColorUtils.WHITE : GREY;
    this.light.show(state === 'due' ? READY_LIGHT : {});
    this.claim.node.active = state === 'due';
    this.cell.node.active = !!item;
    if (!item) return;
    this.cell.initForShow(item, true);
    this.cell.setSelectMask(state === 'taken');
  }
}

/** Rewards beside an upright bar, the first one lowest. */
export class RewardColumn extends BComponent {
  bar!: ProgressBar;
  sumLab!: Label;
  scroll!: ScrollView;
  /** Of a `ColumnMark`. */
  mark!: Prefab;
  private readonly marks: ColumnMark[] = [];
  private onClaim: () => unknown = () => undefined;

  /** `filled`: so far the bar reaches, while what has brought more is still to be seen. */
  show(steps: readonly ColumnStep[], value: number, filled = value): void {
    const { content } = this.scroll;
    const length = lengthOf(steps.length);
    content.height = FOOT + length + HEAD;
    const foot = FOOT - content.height / 2;
    this.sumLab.string = `${value}`;
    stretchBar(this.bar, length);
    this.bar.node.parent!.parent!.y = foot + length / 2;
    this.bar.value = columnFill(
      steps.map(({ at }) => at),
      filled,
    );
    while (this.marks.length < steps.length) this.addMark();
    this.marks.forEach((mark, i) => {
      const step = steps[i];
      mark.node.active = !!step;
      mark.node.y = foot + lengthOf(i + 1);
      if (step) mark.show(step);
    });
  }

  private addMark(): void {
    const mark = this.scroll.content.addChild(instantiate(this.mark)).getComponent(ColumnMark)!;
    mark.claim.setOnClick(() => this.onClaim());
    this.marks.push(mark);
  }

  /** To where the bar ends. */
  scrollToFill(): void {
    this.scroll.scrollToShare(1 - this.bar.value);
  }

  /** What is reached is fetched with one tap, all of it. */
  setOnClaim(claim: () => unknown): void {
    this.onClaim = claim;
  }
}
