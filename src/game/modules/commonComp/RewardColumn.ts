import type { Label } from '../../../engine/components/Label';
import type { ProgressBar } from '../../../engine/components/ProgressBar';
import type { Sprite } from '../../../engine/components/Sprite';
import type { Node } from '../../../engine/node/Node';
import { BComponent } from '../../component/base/BComponent';
import type { UIButton } from '../../component/buttons/UIButton';
import { Bundles } from '../../utils/Bundles';
import { ColorUtils } from '../../utils/ColorUtils';
import type { VoItemData } from '../bag/model/VoItemData';
import type { bagItem } from './bagItem';
import type { RewardState } from './rewardState';

export interface ColumnStep {
  /** What has to be reached. */
  readonly at: number;
  readonly item: VoItemData | null;
  readonly state: RewardState;
}

const GREY = 0x838790;

/** Lines up with `RewardColumn` in the kit. The first reward lies near the lower end of the bar. */
export const COLUMN = { length: 500, first: 28, step: 112, most: 5 } as const;

/** How much of the bar is full: a star that is reached always lies in it. */
export function columnFill(steps: readonly number[], value: number): number {
  const reached = steps.filter((at) => at <= value).length;
  const [last, next] = [steps[reached - 1] ?? 0, steps[reached]];
  if (next === undefined) return 1;
  const part = (value - last) / (next - last);
  const { length, first, step } = COLUMN;
  return (reached ? first + (reached - 1 + part) * step : part * first) / length;
}

/** Rewards beside an upright bar. If there are more than it has room for, those stay out of sight that are fetched. */
export class RewardColumn extends BComponent {
  bar!: ProgressBar;
  sumLab!: Label;
  stars: Sprite[] = [];
  labels: Label[] = [];
  cells: bagItem[] = [];
  lights: Node[] = [];
  /** Over the cells that wait: a tap fetches. */
  claims: UIButton[] = [];

  show(steps: readonly ColumnStep[], value: number): void {
    const fetched = steps.findIndex(({ state }) => state !== 'taken');
    const first = Math.max(0, Math.min(fetched < 0 ? steps.length : fetched, steps.length - COLUMN.most));
    const shown = steps.slice(first, first + COLUMN.most);
    this.sumLab.string = `${value}`;
    this.bar.value = columnFill(
      shown.map(({ at }) => at),
      value,
    );
    this.cells.forEach((cell, i) => this.showStep(cell, i, shown[i]));
  }

  private showStep(cell: bagItem, i: number, step: ColumnStep | undefined): void {
    const isDue = step?.state === 'due';
    const isReached = isDue || step?.state === 'taken';
    cell.node.active = !!step?.item;
    this.stars[i]!.node.active = !!step;
    this.lights[i]!.active = this.claims[i]!.node.active = isDue;
    this.labels[i]!.string = step ? `${step.at}` : '';
    if (!step?.item) return;
    this.stars[i]!.picture = `${Bundles.KIT}/star-${isReached ? 'on' : 'off'}`;
    this.labels[i]!.node.color = isReached ? ColorUtils.WHITE : GREY;
    cell.initForShow(step.item, true);
    cell.setSelectMask(step.state === 'taken');
  }

  /** What is reached is fetched with one tap, all of it. */
  setOnClaim(claim: () => unknown): void {
    for (const button of this.claims) button.setOnClick(claim);
  }
}
