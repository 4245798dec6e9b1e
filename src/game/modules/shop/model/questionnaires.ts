import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { CFG_Survey } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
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

/** Those that the player is asked to answer now, by their places. */
export const offeredSurveys = (): number[] =>
  CFG_Survey.getList().flatMap(({ show_condition }, place) =>
    isShowQuestionnaire(Store.QUESTIONNAIRE + place) && ConditionStd.checkAllMet(show_condition) ? [place] : [],
  );

/** Without a service of its own, a build asks its back end. */
const HOST: string = import.meta.env?.VITE_SURVEYS ?? '';

/** Its page in the browser. It learns who answers; his number has more digits than a number of the language can hold. */
export function surveyAddress(survey: number): string {
  const ext = `{"id":${survey},"srv":${App.UserController.userInfo.rawServer},"aid":${App.acModel?.getPropValue(Prop.ENTITY_ID) ?? 0}}`;
  return `${HOST || AppConfig.apiUrl}/s/survey-${survey}?ext=${encodeURIComponent(ext)}`;
}
