/*
 * Picks the picture by the kind in the table row that `shownItem` finds, not by the drop's own
 * type; the first kind that matches decides which source the path comes from.
 */
import { CFG_RelicNameCfg } from '../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { StdItemType } from '../../../config/newCfg/items/StdItemType';
import { Bundles } from '../../utils/Bundles';
import { itemIconPath, shownItem, soulCardPicture } from '../../utils/itemIcon';
import type { VoDropItem } from '../VoDropItem';

/** Path of the picture of what lies there; empty if the tables don't know it. */
export function dropIcon(drop: VoDropItem): string {
  const { id, type, voItem } = drop;
  const row = shownItem(type, id);
  if (!row) return '';
  const kind = row.type;
  // The suit takes part in the choice of a relic's picture; a drop without `voItem` asks for suit
  // 0.
  if (StdItemType.isGod(kind)) return Bundles.EQUIPMENT + CFG_RelicNameCfg.getRelicIcon(kind, voItem?.suitId ?? 0);
  if (StdItemType.isSoulCard(kind)) return soulCardPicture(row.sub_type, row.getIcon());
  return StdItemType.isElementEquip(kind) ? Bundles.EQUIPMENT + row.getIcon() : itemIconPath(row, drop.getQuality());
}
