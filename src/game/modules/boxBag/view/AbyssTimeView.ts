/*
 * A small window with the time left for the abyss and a text from the tables. Both are set once in
 * start, so the time doesn't count down while the window is open.
 */
import { CFG_AbyssBase } from '../../../../config/autoCFG/ConfigInterface';
import type { Label } from '../../../../engine/components/Label';
import { markup } from '../../../../engine/parts/markup';
import { PlainView } from '../../../component/base/BaseView';
import { TimeFormat, timeText } from '../../../component/numbers/CustomTimeLab';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { BoxBagMgr } from '../model/BoxBagMgr';
import { AbyssSystemType } from '../model/levels';

/** How long the abyss is open to the player today. */
export class AbyssTimeView extends PlainView {
  timeLab!: Label;
  descLab!: RichTextEx;
  override showMask = true;
  override canClickBgClose = true;

  protected override start(): void {
    const seconds = BoxBagMgr.instance.fubenLeftTime(AbyssSystemType.ABYSS);
    // The manager counts in seconds, the formatter in milliseconds: 90 becomes 90000.
    this.timeLab.string = timeText(seconds * 1000, TimeFormat.Clock);
    this.descLab.setImageString(markup`${CFG_AbyssBase.getOrign()?.time_desc ?? ''}`);
  }
}
