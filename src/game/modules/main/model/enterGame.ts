import type { gameProto } from '#proto';
import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import { markSurveys } from './surveys';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    [ViewId.SECRET_ATTACH_REWARD_VIEW]: Pick<gameProto.s_abyss_hang_data_9, 'items' | 'time'>;
  }
}

/** Shows what came while the game was still loading. */
export function releaseHeld(): void {
  const { BoxBagMgr, ShopMgr } = neighbours;
  const { hangData } = BoxBagMgr;
  BoxBagMgr.hangData = null;
  if (hangData) App.ViewManager.show(ViewId.SECRET_ATTACH_REWARD_VIEW, { items: hangData.items, time: hangData.time });
  markSurveys(ShopMgr.questionData);
}
