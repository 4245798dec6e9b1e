/*
 * Reckons what has gone into a piece that has grown, as reward entries. investedIn picks the table
 * by the kind of the piece and takes its rows up to the level reached; weapons go through ironIn,
 * where a recorded amount, even 0, goes before the table.
 */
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

type Grown = Pick<Item, 'id' | 'strong' | 'refined_exp' | 'iron'>;

/** What a weapon has eaten for its stars, in iron. If it came with them, full piles. */
export const ironIn = ({ strong = 0, iron }: Grown): number =>
  iron ??
  WEAPON_STARS.filter((star) => star.id <= strong).reduce((sum, star) => sum + star.material_cnt * IRON_PILE, 0);

/** What the stars or the blessing of a piece have cost at least. */
export function investedIn(piece: Grown): RewardEntry[] {
  const { id, strong = 0, refined_exp = 0 } = piece;
  // The id must be in ITEMS, or this throws.
  const { type: kind, showColor } = ITEMS.get(id)!;
  // Colours count from 1: showColor 3 takes irons[2]. Without iron the list stays empty.
  if (StdItemType.isWeapon(kind)) return ironIn(piece) ? [item(irons[showColor - 1]!, ironIn(piece))] : [];
  // With strong 2, the rows with ids up to 2 each add their copies of this card and their further
  // items, unmerged.
  if (StdItemType.isSoulCard(kind))
    return CARD_STARS.filter((star) => star.id <= strong).flatMap(({ consume, consume_item }) => [
      item(id, consume),
      ...consume_item,
    ]);
  if (StdItemType.isGod(kind))
    return BLESSINGS.filter((level) => level.id <= refined_exp).flatMap(({ consume }) => consume);
  return [];
}
