import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import type { RewardEntry, RewardList } from '../../../src/config/struct/cells';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import type { Actor } from '../accounts/Accounts';
import { serverSeconds } from '../clock';
import { bagOf, bagsOf, type Item, isSame, putInto, type Series, takeOut } from './bags';
import { propertyOf } from './body';
import { type Goods, keepers } from './goods';
import { sendAfter } from './mail';
import { ITEMS, kindOf, rolled } from './pieces';
import { tell } from './presence';
import { isUnwanted, payWorth } from './recycling';

// How things lie in a hero's bags.

type BagType = gameProto.enum_def.BagType;
const { BagType } = gameProto.enum_def;

const SIZES = new Map(rowsOf(tables, 'CFG_Bag').map((row) => [row.id, row]));
/** Kinds that don't lie among other things. */
const OWN_BAGS = new Map<number, BagType>([
  [gameProto.enum_def.ItemType.itDiamond, BagType.enBag_Diamond],
  [gameProto.enum_def.ItemType.itChessBoard, BagType.enBag_ChessBoard],
]);

/** Whether they lie on one pile. */
const isAlike = (item: Item, { id, quality, strong }: Required<Pick<Item, 'id' | 'quality' | 'strong'>>): boolean =>
  item.id === id && (item.quality ?? 0) === quality && (item.strong ?? 0) === strong;

/** In which bag things of a kind lie, and how many of them on one pile. */
function placeOf(id: number): { readonly type: BagType; readonly most: number } {
  const row = ITEMS.get(id);
  if (!row) throw new Error(`There is no item ${id}.`);
  return { type: OWN_BAGS.get(row.type) ?? StdItemType.getBagType(row.type), most: row.dup || 1 };
}

export const bagTypeOf = (id: number): BagType => placeOf(id).type;

/** Slots of a bag that are free, with those that he has bought. */
export function roomIn(actor: Actor, type: BagType): number {
  const size = SIZES.get(type + 1);
  return size ? size.default + propertyOf(actor, size.cnt_prop) - bagOf(actor, type).length : Infinity;
}

/** Whether a new pile of it fits into its bag. Money and the like needs no room. */
export const hasRoomFor = (actor: Actor, { type, id }: RewardEntry): boolean =>
  type !== Prop.Item || roomIn(actor, placeOf(id).type) > 0;

/** Free places that it needs in each bag. What finds room on a pile needs no place of its own. */
export function placesFor(actor: Actor, rewards: RewardList): ReadonlyMap<BagType, number> {
  const needed = new Map<BagType, number>();
  for (const { type: kind, id, count, quality = 0, strong = 0 } of rewards) {
    if (kind !== Prop.Item || keepers.things.has(kindOf(id))) continue;
    const { type, most } = placeOf(id);
    const room = bagOf(actor, type).reduce(
      (sum, one) => sum + (isAlike(one, { id, quality, strong }) ? most - one.count : 0),
      0,
    );
    needed.set(type, (needed.get(type) ?? 0) + Math.ceil(Math.max(0, count - room) / most));
  }
  return needed;
}
/** Whether all of it can lie in his bags together. */
export const fits = (actor: Actor, rewards: RewardList): boolean =>
  [...placesFor(actor, rewards)].every(([type, places]) => !places || places <= roomIn(actor, type));

/** What he names, if he has it. */
export const findItem = (actor: Actor, type: BagType, wanted: Series | null | undefined): Item | undefined =>
  wanted ? bagOf(actor, type).find(({ series }) => isSame(series, wanted)) : undefined;

export function setCount(actor: Actor, type: BagType, item: Item, cnt: number): void {
  const { series } = item;
  item.count = cnt;
  if (cnt) return tell(actor, gameProto.s_bag_item_num_change_3, { type, series, cnt });
  takeOut(actor, type, item);
  tell(actor, gameProto.s_bag_delete_item_4, { type, series });
}

/** A piece that its owner puts on leaves its bag without a word: the client takes it out of there itself. */
export const liftPiece = (actor: Actor, item: Item): void => takeOut(actor, placeOf(item.id).type, item);

/** A piece that he takes off comes back as it was. */
export function layPiece(actor: Actor, item: Item): void {
  const { type } = placeOf(item.id);
  putInto(actor, type, item);
  tell(actor, gameProto.s_bag_add_new_item_2, { type, item });
}

export const things: Goods = {
  count(actor, { id }) {
    const items = bagOf(actor, placeOf(id).type);
    return items.reduce((sum, item) => sum + (item.id === id ? item.count : 0), 0);
  },

  /** Onto the piles of equal things first. Of gear that he doesn't want he gets the worth. What has no room follows by letter. */
  give(actor, { id, count, quality = 0, strong = 0 }) {
    const { type, most } = placeOf(id);
    for (const item of bagOf(actor, type)) {
      const more = isAlike(item, { id, quality, strong }) ? Math.min(count, most - item.count) : 0;
      if (more <= 0) continue;
      setCount(actor, type, item, item.count + more);
      count -= more;
    }
    const unwanted: Omit<Item, 'series'>[] = [];
    const left: RewardEntry[] = [];
    for (; count > 0; count -= most) {
      const piece = { id, count: Math.min(count, most), ...rolled({ id, quality, strong }) };
      if (isUnwanted(actor, piece)) unwanted.push(piece);
      else if (roomIn(actor, type) <= 0) left.push({ type: Prop.Item, id, count: piece.count, quality, strong });
      else {
        const series = { time: serverSeconds(), series: ++bagsOf(actor).lastSeries, server: actor.server };
        const item = { series, ...piece };
        putInto(actor, type, item);
        tell(actor, gameProto.s_bag_add_new_item_2, { type, item });
      }
    }
    if (unwanted.length) payWorth(actor, unwanted);
    if (left.length) sendAfter(actor, left, most);
  },

  take(actor, { id, count }) {
    const { type } = placeOf(id);
    for (const item of bagOf(actor, type).filter((one) => one.id === id)) {
      const less = Math.min(count, item.count);
      if (less) setCount(actor, type, item, item.count - less);
      count -= less;
    }
  },
};
