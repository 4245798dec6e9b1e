import { CFG_PropId } from '../../config/autoCFG/ConfigInterface';
import { CFG_DefendNameCfg } from '../../config/newCfg/equipment/CFG_DefendNameCfg';
import { CFG_RelicNameCfg } from '../../config/newCfg/equipment/CFG_RelicNameCfg';
import { CFG_Item } from '../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../config/newCfg/items/StdItemType';
import { isItem } from '../../manager/global/items';
import { Bundles } from './Bundles';
import { StringUtils } from './StringUtils';

/** The item that a cost or reward shows: its own, or the one that stands for a property. */
export const shownItem = (type: number, id: number): CFG_Item | null =>
  CFG_Item.getOrNull(isItem(type) ? id : (CFG_PropId.getOrNull(type)?.item ?? 0));

/** Artifacts are numbered, and so are their pictures. Those of their fragments have names. */
export const artifactPicture = (icon: number | string): string =>
  Bundles.ITEM + (Number(icon) ? `icon_sq_shenqi_${StringUtils.getIdStr(icon)}` : icon);

/** Path of an item's picture. Defence items have one for each colour. */
export function itemIconPath(item: CFG_Item, color = 1): string {
  const { type } = item;
  if (StdItemType.isDefend(type)) return Bundles.EQUIPMENT + CFG_DefendNameCfg.getDefendIcon(type, color);
  if (StdItemType.isGod(type)) return Bundles.EQUIPMENT + CFG_RelicNameCfg.getRelicIcon(type, 0);
  if (StdItemType.isArtifact(type)) return artifactPicture(item.getIcon());
  const isWorn = StdItemType.isWeapon(type) || StdItemType.isSoulCard(type) || StdItemType.isElementEquip(type);
  return (isWorn ? Bundles.EQUIPMENT : Bundles.ITEM) + item.getIcon();
}
