/*
 * Fills one line of a suit card with the number of pieces a step needs and the attribute it gives.
 * It keeps no state: the caller decides whether the step is reached, and that choice sets all the
 * colours.
 */
import type { ComAttr } from '../../../../config/struct/ComAttr';
import type { Label } from '../../../../engine/components/Label';
import { markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';

const { GRAY2_STRING, WHITE_STRING, YELLOW_STRING } = ColorUtils;

/** A step of a suit. */
export class ElementSuitAttrItem extends BComponent {
  countLab!: Label;
  valueLab!: RichTextEx;

  setData(count: number, attr: ComAttr, isReached: boolean): void {
    this.countLab.string = `${count}件`;
    this.countLab.node.color = isReached ? ColorUtils.GREEN : ColorUtils.GRAY2;
    const [name, value] = [attr.getName(), attr.getValueStr()];
    // A reached step needs two coloured parts, white for the name and yellow for the value.
    // Otherwise both are joined first and turned grey as one.
    this.valueLab.string = isReached
      ? markup`${HtmlUtils.makeSampleHtml(name, WHITE_STRING)}${HtmlUtils.makeSampleHtml(value, YELLOW_STRING)}`
      : HtmlUtils.makeSampleHtml(markup`${name}${value}`, GRAY2_STRING);
  }
}
