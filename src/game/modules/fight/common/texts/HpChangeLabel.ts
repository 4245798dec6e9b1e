import type { Label } from '../../../../../engine/components/Label';
import { Component } from '../../../../../engine/node/Component';
import type { TextStyle } from '../../../../../engine/parts/text';
import { StringUtils } from '../../../../utils/StringUtils';

const SHORT = 1;
/** The word is smaller than the number, and stands before it. */
const WORD_SIZE = 0.75;
const GAP = 6;

/** A number that rises from a unit, with a word beside it in some prefabs. */
export class HpChangeLabel extends Component {
  hp!: Label;
  damageType: Label | null = null;

  setHp(value: number, word = '', mode = 2): void {
    this.hp.string = !value ? '' : mode === SHORT ? StringUtils.formatCurrencyKM(value, 2) : String(value);
    if (!this.damageType) return;
    this.damageType.string = word;
    const [first, second] = [this.damageType.node, this.hp.node];
    const width = first.width + (value ? GAP + second.width : 0);
    first.x = (first.width - width) / 2;
    second.x = (width - second.width) / 2;
  }
  set letters(style: TextStyle) {
    this.hp.style = style;
    if (this.damageType) this.damageType.style = { ...style, size: style.size * WORD_SIZE };
  }
}
