import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { RewardEntry } from '../../../src/config/struct/cells';
import { IRON_PILE } from '../../tables/items/things';
import { rowsOf, rulesIn } from '../../tables/table';
import { tables } from '../../tables/tables';
import { item } from '../../tables/words';
import type { Item } from './bags';
import { ITEMS } from './pieces';

const { weapon_material: irons } = rulesIn(tables, 'CFG_EquipBase');
const WEAPON_STARS = rowsOf(tables, 'CFG_EquipWeaponStar');
const CARD_STARS = rowsOf(tables, 'CFG_SoulCardStar');
const BLESSINGS = rowsOf(tables, 'CFG_EquipRelicBless');

/** What the stars or the blessing of a piece have cost at least. */
export function investedIn({
  id,
  strong = 0,
  refined_exp = 0,
}: Pick<Item, 'id' | 'strong' | 'refined_exp'>): RewardEntry[] {
  const { type: kind, showColor } = ITEMS.get(id)!;
  if (StdItemType.isWeapon(kind))
    return WEAPON_STARS.filter((star) => star.id <= strong).map(({ material_cnt }) =>
      item(irons[showColor - 1]!, material_cnt * IRON_PILE),
    );
  if (StdItemType.isSoulCard(kind))
    return CARD_STARS.filter((star) => star.id <= strong).flatMap(({ consume, consume_item }) => [
      item(id, consume),
      ...consume_item,
    ]);
  if (StdItemType.isGod(kind))
    return BLESSINGS.filter((level) => level.id <= refined_exp).flatMap(({ consume }) => consume);
  return [];
}
