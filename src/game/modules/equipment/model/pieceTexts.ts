/*
 * Builds the short texts that describe an item: its grade, its kind and the level needed to wear
 * it. The words come from language keys put together from config values, and the kind decides
 * which parts appear. `kindText` relies on `wearLevel` for the kinds that show a level.
 */
import { App } from '../../../../App';
import { CFG_ElementEquip } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_Item } from '../../../../config/newCfg/items/CFG_Item';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { type Markup, markup } from '../../../../engine/parts/markup';
import type { VoItemData } from '../../bag/model/VoItemData';
import { EquipmentData } from './EquipmentData';

const { isBaoshi, isChessboard, isElementEquip, isSoulCard, isWeapon } = StdItemType;
const word = (key: string): Markup => App.getLanCustom(key);

/** From which level it can be worn; null if the tables don't say. */
export function wearLevel({ itemType, itemConfigId, stageLv }: VoItemData): number | null {
  if (isElementEquip(itemType)) return CFG_ElementEquip.getByKeys(itemConfigId, stageLv)?.on_lv ?? null;
  // The value of the first condition is taken as the level without looking at its type, so the
  // level has to come first in the row.
  return CFG_Item.getOrNull(itemConfigId)?.conds?.[0]?.value ?? null;
}

/** What a grade is called, with the class of a piece that has one: "传奇二阶". */
export function gradeText(item: VoItemData, grade: number): Markup {
  const { itemType: kind } = item;
  // The class is a method of `EquipmentData`, so the `instanceof` test must come before the call.
  const hasClass = item instanceof EquipmentData && !isWeapon(kind) && !isElementEquip(kind);
  return markup`${word(`item_quality_${grade}`)}${hasClass ? (item.getEquipClassStr() as Markup) : ''}`;
}

/** What kind of thing it is: "战斧/近战", "30级/头盔". */
export function kindText(item: VoItemData): Markup {
  const { itemType: kind, itemConfigId } = item;
  const row = CFG_Item.getOrNull(itemConfigId);
  if (isBaoshi(kind)) return markup`宝石`;
  if (isChessboard(kind)) return markup`棋盘`;
  if (isWeapon(kind))
    return markup`${word(`item_sub_type_${row?.sub_type ?? 0}`)}/${word(`item_range_type_${row?.range_type ?? 0}`)}`;
  if (isSoulCard(kind)) return markup`魂卡/${word(`soul_card_type${row?.sub_type ?? 0}`)}`;
  const level = wearLevel(item);
  // The index counts from 0 but the language keys from 1: index 0 reads `ele_equip_type1`.
  const name = isElementEquip(kind)
    ? word(`ele_equip_type${StdItemType.getElementEquipIndex(kind) + 1}`)
    : StdItemType.getDefendEquipTypeName(kind);
  return markup`${level === null ? '' : markup`${level}级`}/${name}`;
}
