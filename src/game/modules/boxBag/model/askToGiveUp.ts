import { markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { MsgBox } from '../../msgBox/model/MsgBox';
import { BoxBagMgr } from './BoxBagMgr';
import { BagType } from './grid';

/** Whoever leaves a run before its end loses what he carries, and some of the day's time: a slip of the finger isn't enough. */
export function askToGiveUp(giveUp: () => void): void {
  const bags = BoxBagMgr.instance;
  const loss = bags.getBagItems(BagType.FIGHT).length
    ? markup`，<color=#fb5762>作战背包里的战利品会全部丢失</color>`
    : '';
  const box = new MsgBox();
  box.showVertical(markup`现在退出算挑战失败${loss}。<br/>确定退出？`);
  // He may have won meanwhile.
  box.setOKCallBack(() => bags.isOver || giveUp(), box);
  GlobalFunc.showMsgBox(box);
}
