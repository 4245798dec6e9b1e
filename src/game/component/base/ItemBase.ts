import type { Node } from '../../../engine/node/Node';
import type { ListCell } from '../../../framework/game/VirtualList/VirtualListTypes';
import { BComponent } from './BComponent';

/**
 * The base of the cells of lists. Lists use a cell again for other data, so every `UpdateItem` sets all that the cell shows.
 *
 *     export class MailCell extends ItemBase<Mail> {
 *       titleLabel!: Label;
 *
 *       override UpdateItem(mail: Mail, index = 0): void {
 *         super.UpdateItem(mail, index);
 *         this.titleLabel.string = mail.title;
 *       }
 *     }
 *
 * Its prefab has a `<MailCell />` on the root and says that this draws the entries: `prefab(<node>…</node>, MailCell)`. It
 * goes to the list, `<List cell={mailCell} slot={$.mails} />`, which the screen fills with `this.mails.ShowData(mails)`.
 */
export abstract class ItemBase<Data = unknown> extends BComponent implements ListCell<Data> {
  /** Shown while the cell is selected. */
  selectIcon: Node | null = null;
  selectBg: Node | null = null;
  mData: Data | null = null;
  /** Row in the list. */
  mIndex = 0;
  mIsSelected = false;

  UpdateItem(data: Data, index = 0): void {
    this.mData = data;
    this.mIndex = index;
  }

  GetItemData(): Data | null {
    return this.mData;
  }

  IsSelected(): boolean {
    return this.mIsSelected;
  }

  SetSelected(selected: boolean): void {
    this.mIsSelected = selected;
    this.UpdateSelectionUI();
  }

  UpdateSelectionUI(): void {
    for (const node of [this.selectIcon, this.selectBg]) if (node) node.active = this.mIsSelected;
  }
}
