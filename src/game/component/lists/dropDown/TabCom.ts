/*
 * Supplies the steps that `DropDown` leaves open: whether an entry may be chosen, how it looks on
 * the button, and who hears of it. A tap passes through `allows`, `showEntry` and `chosen`, in
 * that order.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { ResSprite } from '../../pictures/ResSprite';
import type { QualityLabel } from '../../texts/QualityLabel';
import { DropDown } from './DropDown';
import type { TabRecord } from './TabDataDefind';

/** A filter. It announces each choice, also the entry with which its list opens. */
export class TabCom extends DropDown<TabRecord> {
  qualityLab: QualityLabel | null = null;
  icon: ResSprite | null = null;
  /** Entries have pictures, and their names all have one colour. */
  isContainIcon = false;

  protected override allows({ data }: TabRecord, index: number): boolean {
    // An entry without a check can be chosen.
    return data.clickCheckFunc?.call(data.checkFuncObj, index) ?? true;
  }

  protected override showEntry({ data: { name, quality, bundle, icon } }: TabRecord): void {
    if (this.isContainIcon) this.qualityLab?.setName2(name, ColorUtils.GRADIENT_GRADE);
    else this.qualityLab?.setName(name, quality);
    if (bundle && icon) this.icon?.setSpriteFrame(bundle, icon);
  }

  /**
   * The owner's `picked` runs first, then the event goes out.
   */
  protected override chosen(entry: TabRecord, index: number): void {
    super.chosen(entry, index);
    App.EventManager.emitEvent(GameEvent.TAB_LIST_DATA, entry);
  }

  /**
   * Runs after each reload that leaves an entry marked, and doesn't ask `allows`.
   */
  protected override loaded(): void {
    const entry = this.mListData[this.mSelIndex];
    if (entry) this.chosen(entry, this.mSelIndex);
  }
}
