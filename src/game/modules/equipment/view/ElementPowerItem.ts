import { type Markup, markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { RichTextEx } from '../../../component/texts/RichTextEx';

/** The power of its element that a piece gives. */
export class ElementPowerItem extends BComponent {
  labName!: RichTextEx;

  init(name: Markup, value: Markup, suffix: Markup = ''): void {
    this.labName.string = markup`${name}：${value}${suffix}`;
  }
}
