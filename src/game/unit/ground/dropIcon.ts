import { CFG_RelicNameCfg } from '../../../config/newCfg/equipment/CFG_RelicNameCfg';
import { StdItemType } from '../../../config/newCfg/items/StdItemType';
import { Bundles } from '../../utils/Bundles';
import { itemIconPath, shownItem } from '../../utils/itemIcon';
import type { VoDropItem } from '../VoDropItem';

/** Path of the picture of what lies there; empty if the tables don't know it. */
export function dropIcon(drop: VoDropItem): string {
  const { id, type, voItem } = drop;
  const row = shownItem(type, id);
  if (!row) return '';
  const kind = row.type;
  if (StdItemType.isGod(kind)) return Bundles.EQUIPMENT + CFG_RelicNameCfg.getRelicIcon(kind, voItem?.suitId ?? 0);
  return itemIconPath(row, drop.getQuality());
}
