import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import type { VoItemData } from '../../bag/model/VoItemData';

export interface ItemLink {
  /** Stands in the input until it is sent. */
  readonly name: string;
  readonly text: string;
}

/** Names one of the player's things, so that others can look at it. Null for one that the tables don't know. */
export function itemLink(item: VoItemData): ItemLink | null {
  const row = CFG_Item.getOrNull(item.itemConfigId);
  if (!row) return null;
  const { itemConfigId, itemQuality, suitId, strong, star, refineLv, blessLv } = item;
  const isPiece = StdItemType.isEquip(row.type) || StdItemType.isGod(item.itemType);
  const attributes = item.getRandomAttrs().map(({ show_type, type, value }) => `${show_type}#${type}#${value}]`);
  const fields = [
    ...['##showItemPanel', Prop.Item, itemConfigId, 1, itemQuality],
    ...(isPiece ? [suitId, strong, star, refineLv, blessLv] : [0, 0, 0, 0, 0]),
    attributes.join(''),
  ];
  const name = `[${item.getName()}]`;
  const grade = isPiece ? item.getQuality() : row.getShowColor();
  return { name, text: `<on click="onClickFunc" param="${fields.join(',')}"> <gr>@@item,${name},${grade}</gr></on>` };
}
