/*
 * Shows one line of formatted text in a list, handing it to the rich text label as it stands.
 */
import type { Markup } from '../../../../engine/parts/markup';
import { ItemBase } from '../../../component/base/ItemBase';
import type { RichTextEx } from '../../../component/texts/RichTextEx';

/** Something that a privilege gives. */
export class BossTipsItem extends ItemBase<Markup> {
  lab!: RichTextEx;

  override UpdateItem(line: Markup, index = 0): void {
    super.UpdateItem(line, index);
    this.lab.string = line;
  }
}
