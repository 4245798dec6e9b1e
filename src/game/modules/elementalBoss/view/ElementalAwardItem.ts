import type { BadgeReward } from '../../../../config/struct/cells';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { bagItem } from '../../commonComp/bagItem';
import { itemsOf } from '../../shop/model/awards';

/** Something that an invader leaves behind. What comes only perhaps says so. */
export class ElementalAwardItem extends BComponent {
  item!: bagItem;
  tag!: Node;
  tagLab!: Label;

  show(award: BadgeReward): void {
    const [item] = itemsOf([award]);
    if (item) this.item.initForShow(item, true);
    this.tag.active = !!award.desc;
    this.tagLab.string = award.desc ?? '';
  }
}
