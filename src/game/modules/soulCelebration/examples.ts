/*
 * Sets up sample states in which the views of the celebration can be opened. fill writes into the
 * shared managers, first opening the activity and then storing tasks, draws and currency, and the
 * table below ties each view to it.
 */
import { App } from '../../../App';
import { CFG_PropId_Const as Prop } from '../../../config/newCfg/core/CFG_PropId_Const';
import { type Examples, ViewId } from '../../../config/ViewConst';
import { ActivityId, ActivityManager, ActivityStatus } from '../../data/ActivityManager';
import { SoulCelebrationMgr } from './model/SoulCelebrationMgr';

/** Somebody who has drawn 63 times, and does his tasks. It ends in two days. */
function fill(): undefined {
  const close_time = App.TimeManager.serverTime + 2 * 86_400;
  ActivityManager.instance.initActivityData({
    acts: [{ id: ActivityId.SoulCelebration, status: ActivityStatus.Open, close_time }] as never,
  });
  const feast = SoulCelebrationMgr.instance;
  // Progress goes by kind of task, fetched awards by task id less one. The single 1 at position 4
  // therefore marks task 5 as fetched.
  feast.initData_20({ event: [2, 0, 1, 3, 1, 0], list: [0, 0, 0, 0, 1, 0] });
  feast.initData_23({ count: 63 });
  App.acModel?.setPropValue(Prop.Doamin, 12_860);
}
/**
 * Returns a function, so the state is filled when an example is used and not when the table is
 * built. The page number becomes its argument.
 */
const open = (page: number) => () => {
  fill();
  return [page] as const;
};

export const examples: Examples = {
  [ViewId.SOUL_CELEBRATION_MAIN_VIEW]: open(0),
  [`${ViewId.SOUL_CELEBRATION_MAIN_VIEW}#gifts` as const]: open(1),
  [ViewId.SOUL_TASK_VIEW]: fill,
  [ViewId.SOUL_TREASURE_REWARD_VIEW]: fill,
};
