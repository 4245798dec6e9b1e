import type { PushesOf } from '#proto';
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { Store } from '../../../../manager/settings/Store';
import { neighbours } from '../../../../neighbours';
import { entry } from '../../../control/entry';
import { Int64Utils } from '../../../utils/Int64Utils';

const SURVEYS = 2;

/** Once a day: the questionnaire, when it's opened, notes the next midnight. */
export function hasSurvey(): boolean {
  const until = Store.getItem(`${AppConfig.openId}${AppConfig.serverID}QUESTIONNAIRE_TIME`);
  return until === '' || App.TimeManager.serverTimeMs > Number(until);
}

/** Notes for good which surveys the player has answered: a bit for each. */
export function markSurveys(answered: number): void {
  if (!answered) return;
  for (let survey = 0; survey < SURVEYS; survey++)
    if (answered > 0 && (answered >> survey) & 1) Store.setItemServer(Store.QUESTIONNAIRE + survey, 1);
  App.EventManager.emitEvent(GameEvent.QUESTIONNAIRE_REFRESH);
}

/** Before the player is in the game, his settings aren't there yet. */
export function takeSurveys(message: PushesOf<15>['s_survey_flag_24']): void {
  const answered = Number(Int64Utils.getInt64Field(message, 'flag'));
  if (entry.isInGame) markSurveys(answered);
  else neighbours.ShopMgr.questionData = answered;
}
