import type { Markup } from '../../../../engine/parts/markup';
import { BComponent } from '../../../component/base/BComponent';
import type { RichTextEx } from '../../../component/texts/RichTextEx';

/** A text in a tip that may have pictures. */
export class BaseTipDescNode extends BComponent {
  titleLab!: RichTextEx;

  initDesc(text: Markup | null): void {
    this.titleLab.setImageString(text);
  }
}
