import { App } from '../../../../App';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import type { ConditionList } from '../../../../config/struct/cells';

/** Whether a tab can't be chosen. A tip tells what it takes. */
export function isRefused(conditions: ConditionList | null | undefined): boolean {
  if (ConditionStd.checkAllMet(conditions)) return false;
  const text = ConditionStd.getName(conditions);
  if (text) App.showTip(text);
  return true;
}
