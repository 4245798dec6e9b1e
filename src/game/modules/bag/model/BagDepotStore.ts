/*
 * A store for bags that mix equipment with other things. It ranks items by their configured id and
 * chooses the class of each record by the item's type.
 */
import type { gameProto } from '#proto';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { EquipmentData } from '../../equipment/model/EquipmentData';
import { BagStoreBase } from './BagStoreBase';
import { VoItemData } from './VoItemData';

/** Items of all kinds: the depot, and what was found while the player was away. */
export class BagDepotStore extends BagStoreBase {
  protected override readonly closesGaps = true;

  protected override rankOf({ itemConfigId }: VoItemData): number {
    return itemConfigId;
  }

  protected makeRecord({ id }: gameProto.proto_common.UserItem): VoItemData {
    // An id without a configuration leaves this undefined, and the item becomes a plain record.
    const kind = CFG_Item.getOrNull(id)?.type;
    return kind !== undefined && StdItemType.isEquip(kind) ? new EquipmentData() : new VoItemData();
  }
}
