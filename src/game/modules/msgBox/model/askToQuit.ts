import { type Markup, markup } from '../../../../engine/parts/markup';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { MsgBox } from './MsgBox';

/** A slip of the finger isn't enough to leave a fight. `loss` says what that costs; it may be decided before he answers. */
export function askToQuit(loss: Markup, isOver: () => boolean, quit: () => void): void {
  const box = new MsgBox();
  box.showVertical(markup`${loss}。<br/>确定退出？`);
  box.setOKCallBack(() => isOver() || quit(), box);
  GlobalFunc.showMsgBox(box);
}
