import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { ResSprite } from '../../pictures/ResSprite';
import type { QualityLabel } from '../../texts/QualityLabel';
import { DropDown } from './DropDown';
import type { TabRecord } from './TabDataDefind';

/** A filter: its choice goes to the whole client, with the name of the drop-down in the record. */
export class TabCom extends DropDown<TabRecord> {
  qualityLab: QualityLabel | null = null;
  icon: ResSprite | null = null;
  /** Entries have pictures, and their names all have one colour. */
  isContainIcon = false;

  protected override allows({ data }: TabRecord, index: number): boolean {
    return data.clickCheckFunc?.call(data.checkFuncObj, index) ?? true;
  }

  protected override showEntry({ data: { name, quality, bundle, icon } }: TabRecord): void {
    if (this.isContainIcon) this.qualityLab?.setName2(name, ColorUtils.GRADIENT_GRADE);
    else this.qualityLab?.setName(name, quality);
    if (bundle && icon) this.icon?.setSpriteFrame(bundle, icon);
  }

  protected override chosen(entry: TabRecord): void {
    App.EventManager.emitEvent(GameEvent.TAB_LIST_DATA, entry);
  }

  protected override loaded(): void {
    const entry = this.mListData[this.mSelIndex];
    if (entry) this.chosen(entry);
  }
}
