/*
 * Writes one step of a suit bonus, a title and a text, and turns both grey while the step isn't
 * reached.
 */
import type { Markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { RichTextEx } from '../../../component/texts/RichTextEx';
import { HtmlUtils } from '../../../utils/HtmlUtils';

/** What a suit gives for so many pieces. */
export class WeaponSuitTipItem extends BComponent {
  titleLab!: RichTextEx;
  contentLab!: RichTextEx;

  setData(title: Markup, content: Markup, isActive: boolean): void {
    this.titleLab.setImageString(isActive ? title : grey(title));
    this.contentLab.setImageString(isActive ? content : grey(content));
  }
}

/**
 * The text's own colours are dropped first, because a colour set inside the text would win over
 * the grey around it.
 */
const grey = (text: Markup): Markup => HtmlUtils.makeGrayHtml(HtmlUtils.dropColors(text));
