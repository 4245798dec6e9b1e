import { App } from '../../../../App';
import {
  CFG_AbyssFund,
  CFG_AbyssFundAwards,
  CFG_GrowUpFund,
  CFG_GrowUpFundAwards,
} from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ownNumber } from '../../../../manager/ownNumber';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { RewardState } from '../../commonComp/rewards/rewardState';
import { sumOf } from './awards';
import { hasBought } from './offers';

// Rewards that are taken in their order: a property of the hero counts how many.

const stepsOf = (fund: CFG_AbyssFund): readonly CFG_AbyssFundAwards[] =>
  CFG_AbyssFundAwards.getList().filter(({ id }) => id === fund.id);

/** The first one is free. */
export const hasAbyssFundRedDot = (): boolean =>
  CFGFunction.canOpen(FuncId.AbyssFund, false) &&
  CFG_AbyssFund.getList().some(
    (fund) =>
      (!fund.rmb || hasBought(fund.rmb)) &&
      stepsOf(fund).some(({ condition }, i) => i >= ownNumber(fund.gift_flag) && ConditionStd.checkAllMet(condition)),
  );
export const isAbyssFundAllGet = (): boolean =>
  !!App.acModel && CFG_AbyssFund.getList().every((fund) => ownNumber(fund.gift_flag) >= stepsOf(fund).length);

type Plan = CFG_GrowUpFund;
type Step = CFG_GrowUpFundAwards;
export const planSteps = (plan: Plan): Step[] => CFG_GrowUpFundAwards.getList().filter(({ id }) => id === plan.id);
export const isStepDone = ({ cond }: Step): boolean => ConditionStd.checkAllMet(cond);

/** Of one share of a step. */
export function shareState(plan: Plan, step: Step, isPaid: boolean): RewardState {
  if (ownNumber(isPaid ? plan.ex_gift_flag : plan.gift_flag) >= step.idx) return 'taken';
  if (isPaid && !hasBought(plan.rmb)) return 'locked';
  return isStepDone(step) ? 'due' : 'later';
}

/** All that these steps give whoever has bought their plan, the best first. */
export const paidShareOf = (steps: readonly Step[]): VoItemData[] =>
  sumOf(steps.flatMap(({ exAwards }) => exAwards)).sort(
    (a, b) => b.getQuality() - a.getQuality() || b.itemConfigId - a.itemConfigId,
  );

/** Whether a plan has a reward for him, from its free share or from the one that he has bought. */
export function canGetInvestAward(id: number): boolean {
  const plan = CFG_GrowUpFund.getOrNull(id);
  if (!App.acModel || !plan || !CFGFunction.canOpen(plan.func_id, false)) return false;
  const isBought = hasBought(plan.rmb);
  const taken = Math.min(ownNumber(plan.gift_flag), isBought ? ownNumber(plan.ex_gift_flag) : Number.POSITIVE_INFINITY);
  return CFG_GrowUpFundAwards.getList().some(
    (step) => step.id === id && step.idx > taken && ConditionStd.checkAllMet(step.cond),
  );
}
