/*
 * A button that carries one filter option and hands it to a callback when tapped. `setData` may be
 * called again at any time to change its state, and `FilterCom` reads `option` back to do so.
 */
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { ALL, type FilterChoice } from '../../bag/model/FilterType';

/** A choice of a filter: one of its level is on. */
export class FilterBtnItem extends BComponent {
  btn!: UIButton;
  nameLab!: Label;
  option = ALL;
  private onSelect: ((option: FilterChoice) => void) | null = null;

  protected override onLoad(): void {
    // Looks the callback up at each tap, so it may be set or replaced later.
    this.btn.setOnClick(() => this.onSelect?.(this.option), this);
  }

  setData(option: FilterChoice, enabled = true, selected = false): void {
    this.option = option;
    this.nameLab.string = option.sName;
    this.btn.setGrayEffect(!enabled);
    // An option that doesn't fit is grey and takes no taps either.
    this.btn.touchEnable = enabled;
    this.btn.checked = selected;
  }

  setSelectCallBack(callback: (option: FilterChoice) => void): void {
    this.onSelect = callback;
  }
}
