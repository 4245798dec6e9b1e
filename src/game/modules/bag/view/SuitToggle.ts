/*
 * Ties a check button to one suit and passes its clicks on; the checked state lives in the button
 * alone, so there is no second copy to keep in step.
 */
import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';

/** Whether the pieces of a suit are kept. */
export class SuitToggle extends BComponent {
  btn!: UIButton;
  nameLab!: Label;
  suit = 0;
  onChange: (() => void) | null = null;

  protected override onLoad(): void {
    // onChange is looked up at each click, so it can be set or replaced after loading, and null
    // means that nobody listens.
    this.btn.setOnClick(() => this.onChange?.(), this);
  }

  setData(suit: number, name: string, checked: boolean): void {
    this.suit = suit;
    this.nameLab.string = name;
    this.checked = checked;
  }

  get checked(): boolean {
    return this.btn.checked;
  }
  set checked(checked: boolean) {
    this.btn.checked = checked;
  }
}
