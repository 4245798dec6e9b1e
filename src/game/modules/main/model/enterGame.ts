/*
 * Hands out what BoxBagMgr and ShopMgr held back.
 */
import { App } from '../../../../App';
import { ViewId } from '../../../../config/ViewConst';
import { neighbours } from '../../../../neighbours';
import { markSurveys } from './surveys';

/** Shows what came while the game was still loading. */
export function releaseHeld(): void {
  const { BoxBagMgr, ShopMgr } = neighbours;
  const { hangData } = BoxBagMgr;
  // Emptied before the view opens, so that a second call doesn't show the same reward again.
  BoxBagMgr.hangData = null;
  if (hangData) App.ViewManager.show(ViewId.SECRET_ATTACH_REWARD_VIEW, hangData);
  markSurveys(ShopMgr.questionData);
}
