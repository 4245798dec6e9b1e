import type { Label } from '../../../../../engine/components/Label';
import { Component } from '../../../../../engine/node/Component';
import type { TextStyle } from '../../../../../engine/parts/text';
import { StringUtils } from '../../../../utils/StringUtils';

const SHORT = 1;

/** A number that rises from a unit, with a word beside it in some prefabs. */
export class HpChangeLabel extends Component {
  hp!: Label;
  damageType: Label | null = null;

  setHp(value: number, word = '', mode = 2): void {
    this.hp.string = !value ? '' : mode === SHORT ? StringUtils.formatCurrencyKM(value, 2) : String(value);
    if (this.damageType) this.damageType.string = word;
  }
  set letters(style: TextStyle) {
    this.hp.style = style;
  }
}
