/*
 * Shortens a number with a unit symbol and writes it to the Label on its node. Setting the value,
 * prefix or suffix writes the label at once, and start writes it too, so that it is filled even if
 * nothing was set. formatNumber does the work without an instance and also takes other units.
 */
import { Label } from '../../../engine/components/Label';
import { Component } from '../../../engine/node/Component';
import { cutDecimals } from '../../utils/text/amounts';

/** From `minValue` on, numbers are shown in units of `unitValue`. */
interface NumberUnit {
  readonly minValue: number;
  readonly unitValue: number;
  readonly symbol: string;
  /** Decimals that are kept. */
  readonly fixedCount: number;
}

/** A label that shows a number in short. Its units aren't those of `formatCurrencyKM`: 10,000,000 is 100M here. */
export class UINumberFormatter extends Component {
  /**
   * Ordered from the largest threshold down, since the first match is taken; the last row with 0
   * catches the small numbers.
   */
  static readonly common_separators: readonly NumberUnit[] = [
    { minValue: 1e10, unitValue: 1e8, symbol: 'B', fixedCount: 1 },
    { minValue: 1e7, unitValue: 1e5, symbol: 'M', fixedCount: 1 },
    { minValue: 1e4, unitValue: 1e3, symbol: 'K', fixedCount: 0 },
    { minValue: 0, unitValue: 1, symbol: '', fixedCount: 1 },
  ];

  private _prefix = '';
  private _value = 0;
  private _suffix = '';

  /** `decimals` above 0 replace those of the unit. */
  static formatNumber(
    value: number,
    prefix = '',
    suffix = '',
    decimals = 0,
    separators = UINumberFormatter.common_separators,
  ): string {
    // The sign plays no part in the choice: −25,000 passes 10,000 as 25,000 does, and is divided
    // by 1,000 to −25 before the K. NaN matches no row and is written as it is.
    const unit = separators.find(({ minValue }) => minValue <= Math.abs(value));
    const text = unit ? cutDecimals(value / unit.unitValue, decimals || unit.fixedCount) + unit.symbol : String(value);
    return prefix + text + suffix;
  }

  get prefix(): string {
    return this._prefix;
  }
  set prefix(prefix: string) {
    this._prefix = prefix;
    this.updateLabel();
  }

  get value(): number {
    return this._value;
  }
  set value(value: number) {
    this._value = value;
    this.updateLabel();
  }

  get suffix(): string {
    return this._suffix;
  }
  set suffix(suffix: string) {
    this._suffix = suffix;
    this.updateLabel();
  }

  protected override start(): void {
    this.updateLabel();
  }

  updateLabel(): void {
    const label = this.node?.getComponent(Label);
    if (label) label.string = UINumberFormatter.formatNumber(this._value, this._prefix, this._suffix);
  }
}
