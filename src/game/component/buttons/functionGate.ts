import { CFGFunction } from '../../../config/newCfg/core/CFGFunction';
import { ConditionStd } from '../../../config/struct/ConditionStd';

/** Whether a function of the game is open to the player. If not, a tip says what is missing. 0 and unknown ids are open. */
export function isFunctionOpen(funId: number): boolean {
  const row = funId > 0 ? CFGFunction.getOrNull(funId) : null;
  return !row || ConditionStd.checkAllMet(row.conditons, true);
}
