import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from './bagItem';

/** An item with a few words in a colour of their own. */
export class BagItemText extends BComponent {
  bagItem!: bagItem;
  labPro!: Label;

  init(item: VoItemData | null | undefined, text = '', color = '#FFFFFF'): void {
    if (!item) return;
    this.bagItem.initForShow(item, true);
    this.labPro.node.color = Number.parseInt(color.slice(1), 16);
    this.labPro.string = text;
  }
}
