/*
 * Fills one cell of a drop-down list from its entry, with the name as outlined rich text and the
 * picture if there is one.
 */
import { escape } from '../../../../engine/parts/markup';
import { HtmlUtils } from '../../../utils/HtmlUtils';
import { ItemBase } from '../../base/ItemBase';
import type { ResSprite } from '../../pictures/ResSprite';
import type { RichTextEx } from '../../texts/RichTextEx';
import type { TabRecord } from './TabDataDefind';

/** An entry of a drop-down: a picture and a name. */
export class TabIconItem extends ItemBase<TabRecord> {
  lab!: RichTextEx;
  icon: ResSprite | null = null;

  override UpdateItem(entry: TabRecord, index = 0): void {
    super.UpdateItem(entry, index);
    const { name, bundle, icon } = entry.data;
    // Escaping comes first: done after the outline, it would also escape the outline's own markup.
    this.lab.string = HtmlUtils.setOutline(escape(name));
    if (bundle && icon) this.icon?.setSpriteFrame(bundle, icon);
  }
}
