import type { Component } from '../../../engine/node/Component';
import type { Node } from '../../../engine/node/Node';
import { dot, group } from '../../../manager/redPoint/describe';
import type { Feature } from '../../Feature';
import { hasSurvey } from './model/surveys';
import { ActivityCom } from './view/activities/ActivityCom';
import { MainUIControler } from './view/MainUIControler';

declare module '../../../neighbours' {
  interface Neighbours {
    /** The main screen, while it is there. Its button opens the menu. */
    MainUIControler: { readonly btnNav: Component } | null;
    /** The buttons of what goes on at present. A guide unfolds them. */
    ActivityCom: { findBtnByFuncId(funcId: number): Node | null; setState(isExpanded: boolean): void } | null;
  }
}

/** The main screen. */
export const main = {
  managers: { MainUIControler: () => MainUIControler.instance, ActivityCom: () => ActivityCom.instance },
  dots: () => [group('NAV'), dot('QUESTIONNAIRE_RED', null, hasSurvey, ['QUESTIONNAIRE_CHANGE', 'SYNC_SERVER_TIME'])],
  forgets: { 'MainUIControler.isEnterGameFinish': () => MainUIControler.instance?.leaveGame() },
} satisfies Feature;
