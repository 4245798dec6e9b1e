/*
 * Prepares made-up game state with which the carnival's windows can be shown without a server.
 * Each entry fills the shared managers first and then returns what the window is opened with, if
 * it needs anything. The replaced methods are not put back afterwards, so they stay in force for
 * whatever is shown next.
 */
import { App } from '../../../App';
import { GameEvent } from '../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { ConditionStd } from '../../../config/struct/ConditionStd';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { hold } from '../../component/examples';
import { OpenServerLaunchMgr } from './model/OpenServerLaunchMgr';

const [COMMON_DIE, GOLDEN_DIE] = [2071, 2072];

/** Somebody on his fifth lap, who has fetched the first of two rewards. */
function fill(): void {
  ConditionStd.answer({ met: { 16: () => true } });
  // Any item but the two dice counts as not owned.
  const owned = (id: number): number => ({ [COMMON_DIE]: 14, [GOLDEN_DIE]: 2 })[id] ?? 0;
  App.UserController.bagInfo.getItemNumById = owned;
  App.UserController.bagInfo.getThingNumByItemId = (_, id) => owned(id);
  App.TimeManager.getOpenDay = () => 5;
  App.TimeManager.getDayZeroSecond = () => 466_938_000;
  App.acModel?.setPropValue(Prop.AdventureCoin, 1260);
  App.acModel?.setPropValue(Prop.Doamin, 12_860);
  OpenServerLaunchMgr.instance.setData({
    circle_times: 4,
    cur_grid_idx: 3,
    task_times: [3, 0, 1, 2, 1, 0],
    circle_award_flag: 0b10,
    task_award_flag: 0b10000010,
  } as never);
  // Comes last, so that listeners find the new state when they read it.
  App.EventManager.emitEvent(GameEvent.OPEN_SERVER_INFO_UPDATE);
}
const fillOnly = (): undefined => {
  fill();
};
/**
 * The second number, 1, picks the goods of the first carnival; the first is the tab.
 */
const on = (page: number) => () => {
  fill();
  return [page, 1];
};

export const examples: Examples = {
  [ViewId.OPEN_SERVER_LAUNCH_VIEW]: on(0),
  [`${ViewId.OPEN_SERVER_LAUNCH_VIEW}#shop` as const]: on(1),
  [`${ViewId.OPEN_SERVER_LAUNCH_VIEW}#gifts` as const]: on(2),
  [`${ViewId.OPEN_SERVER_LAUNCH_VIEW}#offers` as const]: on(3),
  [ViewId.UNIVERSAL_DICE_VIEW]: fillOnly,
  [ViewId.DICE_TASK_PAGE]: fillOnly,
  // Needs no filled managers: the throw gets its steps and its starting face directly.
  [ViewId.DICE_ANIMATION_VIEW]: () => {
    hold(ViewId.DICE_ANIMATION_VIEW);
    return { steps: 3, from: 6 };
  },
};
