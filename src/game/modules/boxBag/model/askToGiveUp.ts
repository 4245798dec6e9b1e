import { markup } from '../../../../engine/parts/markup';
import { askToQuit } from '../../msgBox/model/askToQuit';
import { BoxBagMgr } from './BoxBagMgr';
import { BagType } from './grid';

/** Whoever leaves a run before its end loses what he carries, and some of the day's time. */
export function askToGiveUp(giveUp: () => void): void {
  const bags = BoxBagMgr.instance;
  const loss = bags.getBagItems(BagType.FIGHT).length
    ? markup`，<color=#fb5762>作战背包里的战利品会全部丢失</color>`
    : '';
  askToQuit(markup`现在退出算挑战失败${loss}`, () => bags.isOver, giveUp);
}
