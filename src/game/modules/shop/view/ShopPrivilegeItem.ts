import { StdItemId } from '../../../../config/newCfg/items/StdItemId';
import type { Animation } from '../../../../engine/components/Animation';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { VoItemData } from '../../bag/model/VoItemData';
import type { bagItem } from '../../commonComp/cells/bagItem';

/** A thing that comes with a pack. Privilege cards shine, each in its own way. */
export class ShopPrivilegeItem extends BComponent {
  item!: bagItem;
  shine!: Animation;
  /** Behind it and above. */
  lights: Node[] = [];

  protected override onLoad(): void {
    if (this.item.btn) this.item.btn.stopPropagation = true; // who asks what it is doesn't buy it
  }

  initData(item: VoItemData): void {
    this.item.initForShow(item, true);
    const card = StdItemId.isPrivilegeCard(item.itemConfigId) ? item.itemConfigId - StdItemId.privilegeCard + 1 : 0;
    for (const light of this.lights) light.active = card > 0;
    if (card) this.shine.play(`sponsor_00${card}`);
    else this.shine.stop();
  }
}
