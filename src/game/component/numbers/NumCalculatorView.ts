/*
 * Turns presses on a number pad into CalculatorKey values and passes them to the callback from its
 * view data. Loading binds the buttons and then places the pad around the given position through
 * BaseTip. A digit, clear or backspace leaves the pad open, while confirm and cancel also close
 * it.
 */
import type { Node } from '../../../engine/node/Node';
import { BaseTip } from '../base/BaseTip';
import { BaseView } from '../base/BaseView';
import type { UIButton } from '../buttons/UIButton';
import { CalculatorAction, type CalculatorData, type CalculatorKey } from './CalculatorAction';

export { CalculatorAction } from './CalculatorAction';

declare module '../../../config/ViewConst' {
  interface ViewData {
    [ViewId.NUM_CALCULATOR_VIEW]: CalculatorData;
  }
}

/** A keypad for numbers. It keeps none: it tells each key to the stepper that opened it. */
export class NumCalculatorView extends BaseView<CalculatorData> {
  calNode!: Node;
  /** 0 to 9 */
  digits: UIButton[] = [];
  btnClear: UIButton | null = null;
  btnBack: UIButton | null = null;
  btnConfirm: UIButton | null = null;
  btnCancel: UIButton | null = null;
  private onAction: CalculatorData['onAction'] | null = null;

  protected override onLoad(): void {
    const { position, margin, isAuction, isLRType, onAction } = this.viewData;
    this.onAction = onAction;
    // The place in the array is the digit that is sent: the button at index 7 adds a 7, so the
    // order of the buttons matters.
    this.digits.forEach((button, digit) => {
      button.setOnClick(() => this.press({ action: CalculatorAction.ADD_DIGIT, digit, isAuction }));
    });
    this.btnClear?.setOnClick(() => this.press({ action: CalculatorAction.CLEAR }));
    this.btnBack?.setOnClick(() => this.press({ action: CalculatorAction.BACKSPACE }));
    this.btnConfirm?.setOnClick(() => this.pressLast({ action: CalculatorAction.CONFIRM }));
    this.btnCancel?.setOnClick(() => this.pressLast({ action: CalculatorAction.CANCEL }));
    const tip = this.getComponent(BaseTip);
    if (isLRType) tip?.initPosLR(this.calNode, margin, position);
    else tip?.initPosUD(this.calNode, margin, position);
  }

  setActionCallback(onAction: CalculatorData['onAction']): void {
    this.onAction = onAction;
  }

  private press(key: CalculatorKey): void {
    this.onAction?.(key);
  }

  private pressLast(key: CalculatorKey): void {
    // The key goes out first, so the callback has run before the view begins to close.
    this.press(key);
    this.close();
  }
}
