/*
 * Supplies sample states with which the carnival's views can be opened without a server. The game
 * and task views read the shared model, so their examples call fill first; the two result pages
 * get all they need as view data built from the config.
 */
import { App } from '../../../App';
import { CFG_PhysicGame } from '../../../config/autoCFG/ConfigInterface';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { GlobalFunc } from '../../../manager/GlobalFunc';
import { PhysicsActivityMgr } from './model/PhysicsActivityMgr';

/**
 * Numbers of the occupied fields, counted from 0; each becomes one bit of pinPos.
 */
const FIELDS = [2, 3, 6, 9, 10, 13, 16, 17, 20, 21, 23];

/** A game that was left with eleven knives in the wheel. */
function fill(): void {
  // From here on shared singletons are changed, and nothing restores them afterwards.
  ConditionStd.answer({ met: { 16: () => true } });
  App.UserController.bagInfo.getItemNumById = () => 18;
  App.UserController.bagInfo.getThingNumByItemId = () => 18;
  App.TimeManager.getOpenDay = () => 5;
  App.TimeManager.getDayZeroSecond = () => 281_920_000;
  App.acModel?.setPropValue(Prop.LoginDays, 9);
  App.acModel?.setPropValue(Prop.PhysicCoin, 640);
  const carnival = PhysicsActivityMgr.instance;
  // Opening day 5 matches the day set above, and state 1 differs from the hidden state, so the
  // carnival is visible.
  carnival.initActCarnival({ list: [{ act_id: 1, open_day: 5, end_day: 11, stats: 1 }] });
  // Written straight into the model, so no event is emitted; the view has to be opened afterwards
  // to show it. The fields are distinct, so adding powers of two sets one bit each: 2 and 3 give 4
  // + 8 = 12.
  Object.assign(carnival.physicsData, {
    pinPos: FIELDS.reduce((mask, field) => mask + 2 ** field, 0),
    score: 186,
    awardList: [1, 0, 0, 0, 0],
    taskProgressList: [3, 0, 1, 1, 1, 0],
    taskAwardList: [1, 0, 0, 0, 0, 1, 0],
  });
}
/**
 * Returns a function, so the state is filled when an example is asked for and not while the module
 * loads.
 */
const on = (page: number) => () => {
  fill();
  return [page, 2];
};
/**
 * The count needs a config row with at least one award, since both are taken for granted.
 */
const result = (count: number, isWin: boolean) => () => {
  const [award] = GlobalFunc.parseItems(CFG_PhysicGame.getOrNull(count)!.awards);
  return { count, isWin, award: award! };
};

export const examples: Examples = {
  [ViewId.PHYSIC_GAME_VIEW]: on(0),
  [`${ViewId.PHYSIC_GAME_VIEW}#shop` as const]: on(1),
  [`${ViewId.PHYSIC_GAME_VIEW}#gifts` as const]: on(2),
  [`${ViewId.PHYSIC_GAME_VIEW}#offers` as const]: on(3),
  // Has no view data to return; the page reads the model.
  [ViewId.PHYSICS_TASK_PAGE]: (): undefined => {
    fill();
  },
  [ViewId.PHYSICS_RESULT_WIN_PAGE]: result(25, true),
  [ViewId.PHYSICS_RESULT_LOSE_PAGE]: result(7, false),
};
