import { CFG_Survey } from '../../../../config/autoCFG/ConfigInterface';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { Store } from '../../../../manager/settings/Store';

/** Their bits among the player's settings, in the order of the table: set once he has answered. */
const ANSWERED = [Store.QUESTIONNAIRE, Store.QUESTIONNAIRE_2];

export const isShowQuestionnaire = (bit: number): boolean => !Store.getItemServer(bit);

export const hasQuestionnaire = (): boolean =>
  ANSWERED.some(
    (bit, i) => isShowQuestionnaire(bit) && ConditionStd.checkAllMet(CFG_Survey.getList()[i]?.show_condition),
  ) && CFGFunction.canOpen(FuncId.Questionnaire, false);
