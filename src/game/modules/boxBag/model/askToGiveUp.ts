/*
 * Puts the price of quitting into a question and hands it to askToQuit, together with giveUp and a
 * way to ask whether the run is over.
 */
import { App } from '../../../../App';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { markup } from '../../../../engine/parts/markup';
import { askToQuit } from '../../msgBox/model/askToQuit';
import { BoxBagMgr } from './BoxBagMgr';
import { BagType } from './grid';
import { LEAST_SECONDS } from './runTime';

/** Whoever leaves a run before its end loses what he carries, and some of the day's time. */
export function askToGiveUp(kind: keyof typeof LEAST_SECONDS, giveUp: () => void): void {
  const bags = BoxBagMgr.instance;
  const loss = bags.getBagItems(BagType.FIGHT).length
    ? markup`，<color=#fb5762>作战背包里的战利品会全部丢失</color>`
    : '';
  const rate = Math.max(1, App.acModel?.getPropValueAsNumber(Prop.abyssHangRate) ?? 1);
  // The least time applies before the rate: 90 seconds in the run, with a least of 60 and a rate
  // of 2, make 180, told as 3 minutes.
  const seconds = Math.max(LEAST_SECONDS[kind], bags.useTimeInFuben / 1000) * rate;
  askToQuit(markup`现在退出算挑战失败${loss}，今日时间扣${Math.ceil(seconds / 60)}分钟`, () => bags.isOver, giveUp);
}
