import { ItemBase } from '../../base/ItemBase';
import type { QualityLabel } from '../../texts/QualityLabel';
import type { TabRecord } from './TabDataDefind';

/** An entry of a drop-down: a name in the colour of its quality. */
export class TabItem extends ItemBase<TabRecord> {
  qualityLab!: QualityLabel;

  override UpdateItem(entry: TabRecord, index = 0): void {
    super.UpdateItem(entry, index);
    const { name, quality, showColor } = entry.data;
    this.qualityLab.setName(name, quality, showColor);
  }
}
