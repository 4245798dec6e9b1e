/*
 * Draws one step of a plan in the list and lets the player claim from it. UpdateItem looks up the
 * plan, compares the step with its successor for the connecting lines, and puts the free and the
 * paid items into one row of cells. The state of each share decides whether the button over its
 * cell is there. A tap sends the plan's id alone, through claimPlan, which the plan page uses for
 * its own button too.
 */
import { CFG_GrowUpFund, type CFG_GrowUpFundAwards } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import type { Sprite } from '../../../../engine/components/Sprite';
import type { Node } from '../../../../engine/node/Node';
import { ItemBase } from '../../../component/base/ItemBase';
import type { UIButton } from '../../../component/buttons/UIButton';
import { Misc15 } from '../../../net/protocol/Misc15';
import { Bundles } from '../../../utils/Bundles';
import type { ShareCell } from '../../commonComp/rewards/ShareCell';
import { itemsOf } from '../model/awards';
import { now } from '../model/buying';
import { isStepDone, planSteps, shareState } from '../model/funds';

const REACHED = 0xfff15a;
const WHITE = 0xffffff;
const DONE_OPACITY = 150;

/** Fetches all that a plan has for the player now. */
export const claimPlan = (id: number): void => now(() => Misc15.sendGetInvestAward(id));

/** A step of a plan on its line: what everybody gets, and what comes besides for whoever has bought the plan. */
export class InvestPlanCell extends ItemBase<CFG_GrowUpFundAwards> {
  face!: Sprite;
  lamp!: Sprite;
  needLab!: Label;
  /** To the step before, and to the next one. */
  links: Node[] = [];
  litLinks: Node[] = [];
  /** The free thing, then what is paid. */
  cells: ShareCell[] = [];
  btns: UIButton[] = [];

  protected override onLoad(): void {
    // The step is read at the tap and not when the handler is set, so a cell that has been given
    // another step claims for the plan it shows now.
    for (const button of this.btns) button.setOnClick(() => this.mData && claimPlan(this.mData.id), this);
  }

  /**
   * The index has to be the step's place in planSteps, because the next step is looked up from it.
   */
  override UpdateItem(step: CFG_GrowUpFundAwards, index = 0): void {
    super.UpdateItem(step, index);
    const plan = CFG_GrowUpFund.getOrNull(step.id);
    if (!plan) return;
    const steps = planSteps(plan);
    const isDone = isStepDone(step);
    const next = steps[index + 1];
    this.face.picture = `${Bundles.KIT}/row${isDone ? '-selected' : ''}`;
    this.face.node.opacity = isDone ? DONE_OPACITY : 255;
    this.lamp.picture = `${Bundles.KIT}/button-round${isDone ? '-gold' : ''}`;
    this.needLab.string = String(step.requirement);
    this.needLab.node.color = isDone ? REACHED : WHITE;
    // The first step has no link before it and the last has none after it.
    [index > 0, !!next].forEach((hasLink, i) => (this.links[i]!.active = hasLink));
    // The link before is lit by this step and the link after by the next one. If this step is done
    // and the next isn't, the result is [true, false].
    [isDone, !!next && isStepDone(next)].forEach((isLit, i) => (this.litLinks[i]!.active = isLit));
    // At most one free item is kept, so the paid ones follow it from cell 1 on, which is what `i >
    // 0` below relies on. Two free and two paid items make three entries.
    const items = [...itemsOf(step.awards).slice(0, 1), ...itemsOf(step.exAwards)];
    this.cells.forEach((cell, i) => {
      const item = items[i];
      const state = shareState(plan, step, i > 0);
      cell.node.active = !!item;
      this.btns[i]!.node.active = !!item && state === 'due';
      if (item) cell.show(item, state);
    });
  }
}
