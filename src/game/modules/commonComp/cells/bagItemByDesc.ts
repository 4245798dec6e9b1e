import type { Label } from '../../../../engine/components/Label';
import { BComponent } from '../../../component/base/BComponent';
import type { VoItemData } from '../../bag/model/VoItemData';
import { rewardKind } from '../rewards/rewardKind';
import type { BagCollectItem } from './BagCollectItem';
import type { BagSkillItem } from './BagSkillItem';
import type { bagItem } from './bagItem';

const CARD_WIDTH = 126;

/** A reward with a line below it, such as its chance. The cell is as large as what it shows. */
export class bagItemByDesc extends BComponent {
  bagItem!: bagItem;
  bagCollectItem!: BagCollectItem;
  bagSkillItem!: BagSkillItem;
  labDesc!: Label;

  /** Collectibles stand as plain items unless `showCollection` is set. */
  init(item: VoItemData | null | undefined, desc: string, canClick = true, showCollection = false): void {
    if (!item) return;
    const kind = rewardKind(item);
    const { node, labDesc, bagItem: cell, bagCollectItem, bagSkillItem } = this;
    const card = kind === 'skill' ? bagSkillItem : kind === 'collectible' && showCollection ? bagCollectItem : null;
    for (const each of [cell, bagCollectItem, bagSkillItem]) each.node.active = each === (card ?? cell);
    if (card) {
      card.UpdateItem(item);
      node.setSize(CARD_WIDTH, card.node.height);
    } else {
      cell.initForShow(item, true);
      cell.btn?.setOnClickEnable(canClick);
      node.setSize(cell.node.width, cell.node.height);
    }
    labDesc.string = desc;
    labDesc.node.active = !!desc;
    if (desc) node.height += labDesc.node.height;
  }
}
