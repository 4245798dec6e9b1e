import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { MsgBox } from '../../msgBox/model/MsgBox';
import { BoxBagMgr } from './BoxBagMgr';
import { BagType } from './grid';

/** Whoever leaves a run before its end loses what he carries. Where there is something to lose, a slip of the finger isn't enough. */
export function askToGiveUp(giveUp: () => void): void {
  const bags = BoxBagMgr.instance;
  if (!bags.getBagItems(BagType.FIGHT).length) return giveUp();
  const box = new MsgBox();
  box.showVertical('现在退出算挑战失败，<color=#fb5762>作战背包里的战利品会全部丢失</color>。<br/>确定退出？');
  // He may have won meanwhile.
  box.setOKCallBack(() => bags.isOver || giveUp(), box);
  GlobalFunc.showMsgBox(box);
}
