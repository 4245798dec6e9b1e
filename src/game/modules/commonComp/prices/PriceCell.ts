/*
 * Extends the number of an asset with its name and a coloured count. Each `setNum` writes both
 * labels, then calls `changed`, even if the player could pay before as well.
 */
import { type Markup, markup } from '../../../../engine/parts/markup';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { ColorUtils } from '../../../utils/ColorUtils';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { AssetComp, PRICE_ALONE, PRICE_TIMES } from './AssetComp';

/** Part of a price, with its name: how much there is, of how much. */
export class PriceCell extends AssetComp {
  nameLab: RichTextEx | null = null;
  countLab: RichTextEx | null = null;
  /** Hears whether the player can pay. */
  changed: (() => void) | null = null;

  override setNum(need: number, have: number, isColor = true, format = 1): void {
    super.setNum(need, have, isColor, format);
    const isEnough = this.isEnouth();
    // An item must have been set before, as its name and quality are read without a check.
    const item = this.voItem!;
    if (this.nameLab) {
      this.nameLab.string = item.getName();
      this.nameLab.node.color = ColorUtils.getColorByQuality(item.getQuality());
    }
    const isAlone = format === PRICE_ALONE.format;
    const isTimes = format === PRICE_TIMES.format;
    // A price standing alone turns white instead of red when the player has too little.
    const colour = isEnough ? ColorUtils.GREEN_STRING : isAlone ? ColorUtils.WHITE_STRING : ColorUtils.RED_STRING;
    // For need 5 and have 3, `PRICE_ALONE` gives "5", `PRICE_TIMES` "x5", and other formats "3/5".
    const amount = this.write(isAlone || isTimes ? need : have);
    const lit = isTimes ? markup`x${amount}` : amount;
    const rest: Markup = isAlone || isTimes ? '' : markup`/${this.write(need)}`;
    const paint = (text: Markup): Markup => (isColor ? HtmlUtils.setColor(text, colour) : text);
    if (this.countLab)
      this.countLab.string = this.isNeedWhite ? markup`${paint(lit)}${rest}` : paint(markup`${lit}${rest}`);
    this.changed?.();
  }
}
