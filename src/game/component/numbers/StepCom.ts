/*
 * Holds a number that buttons and a keypad change, and tells the owner about it. The step buttons
 * and the digit keys go through setValue, which stores the number and runs the change callback and
 * the node event only when it differs. Opening the keypad copies the number into a separate typed
 * one, which the keys edit and confirming reads. The owner should set the minimum before the
 * maximum, because the maximum is held against the minimum in force at that moment.
 */
import { App } from '../../../App';
import { ViewId } from '../../../config/ViewConst';
import type { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import { toWorld } from '../../../engine/node/space';
import type { UIButton } from '../buttons/UIButton';
import { CalculatorAction, type CalculatorData, type CalculatorKey } from './CalculatorAction';
import { showStepButtons } from './stepButtons';

declare module '../../../engine/node/Node' {
  interface NodeEvents {
    /** The player has chosen another number on a stepper. */
    'value-changed': [value: number];
  }
}

type Listener = (value: number) => void;

/** Between the stepper and its keypad. */
const MARGIN = 60;

/**
 * A whole number that the player chooses with buttons or on a keypad. In auctions it is how much he raises the price: what
 * he types may then lie outside of the range until he confirms it.
 */
export class StepCom extends Component {
  addBtn: UIButton | null = null;
  minusBtn: UIButton | null = null;
  maxBtn: UIButton | null = null;
  minBtn: UIButton | null = null;
  editBtn: UIButton | null = null;
  numLab: Label | null = null;
  isAuction = false;

  private _minValue = 1;
  private _maxValue = 100;
  private _step = 1;
  private value = 0;
  /** What is being typed. */
  private typed = 0;
  /** The smallest raise of an auction. */
  private leastRaise = 0;
  private isLRType = false;
  private onChange: Listener | null = null;
  private onConfirm: Listener | null = null;
  private confirmTarget: unknown = null;

  protected override onLoad(): void {
    this.addBtn?.setOnClick(this.onAddBtnClick, this);
    this.minusBtn?.setOnClick(this.onMinusBtnClick, this);
    this.maxBtn?.setOnClick(this.onMaxBtnClick, this);
    this.minBtn?.setOnClick(this.onMinBtnClick, this);
    this.editBtn?.setOnClick(this.onEditBtnClick, this);
    this.draw();
  }

  protected override onDestroy(): void {
    this.onChange = this.onConfirm = null;
  }

  // What the owner sets

  get minValue(): number {
    return this._minValue;
  }
  set minValue(value: number) {
    this._minValue = Math.max(0, value);
    this.draw();
  }

  get maxValue(): number {
    return this._maxValue;
  }
  set maxValue(value: number) {
    this._maxValue = Math.max(this._minValue, value);
    this.draw();
  }

  get step(): number {
    return this._step;
  }
  set step(step: number) {
    this._step = Math.max(1, step);
  }

  get currentValue(): number {
    return this.value;
  }
  set currentValue(value: number) {
    this.setValue(value);
  }

  /** Tells nobody. */
  init(min = 0, max = 100, step = 1, value?: number): void {
    this._minValue = Math.max(0, min);
    this._maxValue = Math.max(this._minValue, max);
    this.step = step;
    // A given start value is stored without clamping, so the caller must keep it in the range.
    this.value = value ?? this._minValue;
    this.draw();
  }

  /** `allowZero`: also below the minimum. `leastRaise` holds until another one is given. */
  setValue(value: number, allowZero = false, leastRaise = 0): void {
    // Calls that pass no raise, as those from the keypad do, must not wipe the stored one.
    if (leastRaise > 0) this.leastRaise = leastRaise;
    const next = this.isAuction ? value : this.clamp(value, allowZero);
    if (next !== this.value) {
      this.value = next;
      this.onChange?.(next);
      this.node.emit('value-changed', next);
    }
    this.draw();
  }

  getCurrentValue(): number {
    return this.value;
  }

  setCurrentValue(value: number): void {
    this.setValue(value);
  }

  /** Whether the keypad opens at the side instead of above or below. */
  setLRPostion(isLRType: boolean): void {
    this.isLRType = isLRType;
  }

  setValueChangedCallback(onChange: Listener | null): void {
    this.onChange = onChange;
  }

  addValueChangedListener(listener: Listener, target?: unknown): void {
    this.node.on('value-changed', listener, target);
  }

  removeValueChangedListener(listener: Listener, target?: unknown): void {
    this.node.off('value-changed', listener, target);
  }

  setConfirmCallback(onConfirm: Listener | null, target: unknown = null): void {
    this.onConfirm = onConfirm;
    this.confirmTarget = target;
  }

  // The buttons

  onAddBtnClick(): void {
    if (this.value < this._maxValue) this.setValue(Math.min(this._maxValue, this.value + this._step));
  }

  onMinusBtnClick(): void {
    if (this.value <= this._minValue) return;
    const next = this.value - this._step;
    // In an auction a number between 0 and one step is skipped: with a minimum of 0 and a step of
    // 10, 15 goes down to 10 instead of 5, and 10 goes on to 0.
    this.setValue(this.isAuction && next && next < this._step ? this._step : next);
  }

  onMaxBtnClick(): void {
    if (this.value < this._maxValue) this.setValue(this._maxValue);
  }

  onMinBtnClick(): void {
    if (this.value > this._minValue) this.setValue(this._minValue);
  }

  onEditBtnClick(): void {
    // Typing goes on from the shown number: at 12, the key 3 gives 123 if the maximum allows it.
    this.typed = this.value;
    const data: CalculatorData = {
      position: toWorld(this.node, { x: 0, y: 0 }),
      margin: MARGIN,
      isAuction: this.isAuction,
      isLRType: this.isLRType,
      onAction: (key) => this.onCalculatorAction(key),
    };
    App.ViewManager.show(ViewId.NUM_CALCULATOR_VIEW, data, { layer: App.tipLayer });
  }

  // The keypad

  onCalculatorAction(key: CalculatorKey): void {
    // The keypad is a view of its own and can still send a key when this stepper is gone.
    if (!this.isValid) return;
    switch (key.action) {
      case CalculatorAction.ADD_DIGIT: {
        const limit = key.isAuction ? Number.MAX_SAFE_INTEGER : this._maxValue;
        this.typed = Math.min(limit, this.typed * 10 + key.digit);
        // The typed number is kept apart from the clamped one: with a minimum of 10, after
        // clearing, the key 3 shows 10 but keeps 3, so a following 5 makes 35.
        return this.setValue(this.typed);
      }
      case CalculatorAction.CLEAR:
        this.typed = 0;
        return this.setValue(0, true);
      case CalculatorAction.BACKSPACE:
        this.typed = Math.floor(this.typed / 10);
        return this.setValue(this.typed, true);
      case CalculatorAction.CONFIRM:
        return this.confirm();
      case CalculatorAction.CANCEL:
        // What was typed stays, brought back into the range: after clearing, with a minimum of 1,
        // the stepper shows 1.
        this.value = this.clamp(this.value);
        this.draw();
    }
  }

  private confirm(): void {
    // The tips only inform; the number is corrected below and still confirmed. With a least raise
    // of 50 and a maximum of 100, 20 becomes 50 and 150 becomes 100.
    if (this.isAuction && this.typed < this.leastRaise) App.showTip('每次加价不得少于一口价的10%');
    else if (this.isAuction && this.typed > this._maxValue) App.showTip('出价金额不得大于一口价');
    const value = this.clamp(Math.max(this.typed, this.leastRaise));
    this.setValue(value);
    // Runs also when the number is unchanged, and after any change callback.
    this.onConfirm?.call(this.confirmTarget, value);
  }

  private clamp(value: number, allowZero = false): number {
    // Rounds first and applies the maximum last, so the maximum wins if the minimum has been set
    // above it.
    return Math.min(this._maxValue, Math.max(allowZero ? 0 : this._minValue, Math.round(value)));
  }

  private draw(): void {
    // The stepper passes itself, because its four button fields bear the names that
    // showStepButtons looks up.
    showStepButtons(this, this.value, this._minValue, this._maxValue);
    if (this.numLab) this.numLab.string = String(this.value);
  }
}
