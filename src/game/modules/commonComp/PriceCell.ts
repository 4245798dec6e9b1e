/*
 * Adds a name and a count to an asset cell, both optional, and reports each new amount to one
 * listener.
 */
import { markup } from '../../../engine/parts/markup';
import type { RichTextEx } from '../../component/texts/RichTextEx';
import { ColorUtils } from '../../utils/ColorUtils';
import { HtmlUtils } from '../../utils/HtmlUtils';
import { StringUtils } from '../../utils/StringUtils';
import { AssetComp } from './AssetComp';

/** Part of a price, with its name: how much there is, of how much. */
export class PriceCell extends AssetComp {
  nameLab: RichTextEx | null = null;
  countLab: RichTextEx | null = null;
  /** Hears whether the player can pay. */
  changed: (() => void) | null = null;

  override setNum(need: number, have: number): void {
    super.setNum(need, have);
    const isEnough = this.isEnouth();
    const text = (value: number) => StringUtils.formatCurrencyKM(value, 2);
    // The item must be set by now: the name label reads it without a check.
    const item = this.voItem!;
    if (this.nameLab) {
      this.nameLab.string = item.getName();
      this.nameLab.node.color = ColorUtils.getColorByQuality(item.getQuality());
    }
    if (this.countLab) this.countLab.string = markup`${HtmlUtils.makeHtmlByBool(isEnough, text(have))}/${text(need)}`;
    // Comes last, so the labels are written before the listener runs; in GrowthAction it asks the
    // prices again whether they can be paid.
    this.changed?.();
  }
}
