import type { Node } from '../../engine/node/Node';
import { BComponent } from './BComponent';

/** The base of the cells of lists. Lists use a cell again for other data, so every `UpdateItem` sets all that the cell shows. */
export abstract class ItemBase<Data = unknown> extends BComponent {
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
