import { CFG_AbyssItemsEx } from '../../../../config/newCfg/abyss/CFG_AbyssItemsEx';
import type { GridShape } from '../../../../config/struct/cells';
import { type Markup, markup } from '../../../../engine/parts/markup';
import { Abyss100 } from '../../../net/protocol/Abyss100';
import type { BoxBagItemVo } from './BoxBagItemVo';
import type { BoxBags } from './BoxBags';
import { BagType, type GridPos, isCongruent, isOn, isOnBoard, toServer } from './grid';
import { isWeapon, merge } from './loot';

/** What two things become, and where it would lie. */
export interface Merged {
  readonly id: number;
  readonly quality: number;
  readonly shape: GridShape;
  readonly at: GridPos;
}

/** What becomes of a thing that is let go over a bag. */
export type Drop =
  | { readonly kind: 'place' }
  | {
      readonly kind: 'merge';
      readonly partner: BoxBagItemVo;
      readonly merged: Merged;
      /** What the result lies on. */
      readonly under: readonly BoxBagItemVo[];
    }
  /** Without words where the player sees why. Two things that can't merge here still show what they would become. */
  | { readonly kind: 'refused'; readonly why?: Markup; readonly merged?: Merged };

const { TEMP, FIGHT } = BagType;
const FULL = markup`战斗背包装备已满`;
const refuse = (why?: Markup, merged?: Merged): Drop => ({
  kind: 'refused',
  ...(why && { why }),
  ...(merged && { merged }),
});

/** The dragged thing, with its lower left corner in this cell. */
export function planDrop(bags: BoxBags, item: BoxBagItemVo, bag: BagType, at: GridPos): Drop {
  const board = bags.getBoard(bag);
  const { shape } = item;
  if (!board.holds(shape, at.row, at.col) || (bag === TEMP && bags.curBoxIdx <= 0)) return refuse();
  const partner = bags
    .getConflictingItems(item, at, bag)
    .find((other) => bags.canCombine(item, other) && isCongruent(shape, at, other));
  if (partner) return planMerge(bags, item, partner, bag, at);
  if (!bags.canPutInFightBag(item.bagType, bag, item)) return refuse(FULL);
  if (!bags.canPlaceItemAtPosition(bag, shape, at.row, at.col)) return refuse();
  return bags.canPutInFightBagNormal(item.bagType, bag, item) ? { kind: 'place' } : refuse(FULL);
}

function planMerge(
  bags: BoxBags,
  item: BoxBagItemVo,
  partner: BoxBagItemVo,
  bag: BagType,
  { row, col }: GridPos,
): Drop {
  const result = merge(item, partner)!;
  const shape = CFG_AbyssItemsEx.getOrNull(result.id)?.getShape() ?? item.shape;
  // Both have the same upper edge.
  const at = { row: row + item.shape.length - shape.length, col };
  const merged = { ...result, shape, at };
  if (!bags.canPutInFightBag(item.bagType, bag, item)) return refuse(FULL, merged);
  if (!isOnBoard(bags.getBoard(bag), shape, at.row, at.col))
    return refuse(markup`合成后物品超出边界，无法合成`, merged);
  const under = bags
    .getBagItems(bag, bags.curBoxIdx)
    .filter((other) => other !== item && other !== partner && isOn(shape, at.row, at.col, other));
  if (bag === TEMP && under.length) return refuse(markup`合成后物品和其他物品重叠，无法合成`, merged);
  if (!bags.canPutBack(under)) return refuse(markup`临时背包空间不足，无法合成`, merged);
  return { kind: 'merge', partner, merged, under };
}

/** Lets it go there. What comes of it is seen at once; the server has the last word. False if it stays where it was. */
export function letGo(bags: BoxBags, item: BoxBagItemVo, bag: BagType, at: GridPos, drop: Drop): boolean {
  if (drop.kind === 'refused') return false;
  const from = item.bagType;
  if (drop.kind === 'merge') {
    const { x, y } = toServer(drop.merged.shape, drop.merged.at, bags.getBoard(bag).rows);
    Abyss100.itemMerge(bag, drop.partner.id, from, item.id, x, y, bags.curBoxIdx);
    bags.removeItemFromBag(from, item.id);
    for (const other of drop.under) bags.putBack(other);
    return true;
  }
  // Where things lie in a chest is only for the eye.
  if (from === TEMP && bag === TEMP) return bags.moveItem(from, bag, item.id, at);
  if (bag === FIGHT && isWeapon(item) && !item.takeIndex) bags.setSlot(item, bags.findEmptyWeaponPos());
  if (bag !== FIGHT) bags.setSlot(item, 0);
  const move = bags.moveOf(item, from, bag, at);
  if (!bags.moveItem(from, bag, item.id, at)) return false;
  item.asked++;
  Abyss100.itemMove([move]);
  return true;
}
