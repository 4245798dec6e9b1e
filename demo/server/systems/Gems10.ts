/*
 * Runs the gem board: drawing with tickets, merging, and moving pieces between their own bags and
 * the bag of what is worn. Worn gems and the worn board share that one bag and are told apart by
 * their kind, and a gem's cell is kept in its `refined_exp`. Putting on and taking off end in
 * `boardChanged`, which brings the hero's properties up to date. Requests are checked in full
 * before anything is paid or moved.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import { rowsOf, rulesIn } from '../../tables/table';
import { tables } from '../../tables/tables';
import { bagOf, type Item, type Series } from '../hero/bags';
import { propertyOf, strengthen } from '../hero/body';
import { count } from '../hero/deeds';
import { anyShape, coveredBy, qualityOfGems } from '../hero/gems';
import type { Player } from '../hero/Player';
import { kindOf } from '../hero/pieces';
import { bagTypeOf, findItem, roomIn, setCount } from '../hero/piles';
import { pick } from '../luck';
import { move } from './Depot10';
import { system } from './system';

const {
  enBag_ChessBoard: BOARDS,
  enBag_Diamond: GEMS,
  enBag_DiamondBoard: WORN,
  enBag_Other: OTHERS,
} = gameProto.enum_def.BagType;
const { achieve_GatherDiamond, achieve_TakeOnChessBoard } = gameProto.enum_def.AchieveEventID;
const [PUT_ON, TAKE_OFF] = [1, 2];
const CELLS = 36;
/**
 * Pieces of this quality can't be merged any further. It also stands in where no piece was found,
 * which refuses the merge.
 */
const BEST = 10;

const { buy_consume: PRICES, max_combine_count: MOST } = rulesIn(tables, 'CFG_DiamondBase');
/** What each kind of tickets finds. */
const FOUND = [1, 3, 5];
/**
 * Collects the ids of all items whose type passes the test. This happens once, when the module
 * loads, and later draws pick from the result.
 */
const kindsOf = (isKind: (type: number) => boolean): number[] =>
  rowsOf(tables, 'CFG_Item_Int').flatMap(({ id, type }) => (isKind(type) ? [id] : []));
const KINDS = kindsOf(StdItemType.isBaoshi);
/** Boards for them lie deeper: ten draws at once bring one up. */
const BOARD_KINDS = kindsOf(StdItemType.isChessboard);
const DEEP = 10;

const isGem = ({ id }: Item): boolean => StdItemType.isBaoshi(kindOf(id));
/**
 * The board lies in the same bag but has no cell, so it is left out.
 */
const wornGems = ({ actor }: Player): Item[] => bagOf(actor, WORN).filter(isGem);

function fits(player: Player, gem: Item, cell: number): boolean {
  if (cell < 0 || cell >= CELLS) return false;
  // The gem's own cells don't count as taken. Otherwise it couldn't shift by one cell, since its
  // old place would block the new one.
  const taken = new Set(
    wornGems(player).flatMap((other) => (other === gem ? [] : coveredBy(other, other.refined_exp ?? 0)!)),
  );
  // Where `coveredBy` gives no cells, the shape can't lie there, and the gem doesn't fit.
  return coveredBy(gem, cell)?.every((one) => !taken.has(one)) ?? false;
}

/** Who is refused hears where his gem lies: he has moved it already. */
function tellAgain(player: Player, type: typeof GEMS | typeof WORN, item: Item): void {
  if (type === WORN) player.send(gameProto.s_bag_add_new_item_2, { type, item });
  else setCount(player.actor, type, item, item.count);
}

function boardChanged(player: Player): void {
  // The higher of the noted and the present value wins, so taking a board off never lowers it: 10
  // stays 10 when only 4 is reached now.
  const best = Math.max(propertyOf(player.actor, Prop.growUpFundVal4), qualityOfGems(player.actor));
  player.hero.change({ [Prop.growUpFundVal4]: best });
  strengthen(player.actor);
}

/** So many pieces of a quality become one of the next. All of it happens, or nothing. */
function merge(
  player: Player,
  list: readonly { readonly series: readonly Series[] }[],
  bag: typeof GEMS | typeof BOARDS,
  needed: number,
): void {
  if (list.length > MOST) return;
  const used = new Map<Item, number>();
  const made = [];
  for (const { series } of list) {
    if (series.length !== needed) return;
    // A series that isn't found drops out, and the shorter list then fails the test of its length.
    const pieces = series.flatMap((one) => findItem(player.actor, bag, one) ?? []);
    const quality = pieces[0]?.quality ?? BEST;
    if (pieces.length !== needed || quality >= BEST) return;
    // Only the quality has to agree. The kinds may differ, and one of them is picked for the new
    // piece.
    if (pieces.some((piece) => piece.quality !== quality)) return;
    // Counted over all sets of the message, so that two sets can't both use up the same piece.
    for (const piece of pieces) used.set(piece, (used.get(piece) ?? 0) + 1);
    made.push({ type: Prop.Item, id: pick(pieces).id, count: 1, quality: quality + 1 });
  }
  // The last check before anything changes. A pile of 3 may be named three times, a pile of 2 may
  // not.
  if ([...used].some(([piece, times]) => times > piece.count)) return;
  for (const [piece, times] of used) setCount(player.actor, bag, piece, piece.count - times);
  player.gain(made);
}

/** Before there was a board for them, gems lay among other things. */
function sortOut(player: Player): void {
  // The filter makes a list of its own, so emptying piles doesn't disturb the loop.
  for (const item of bagOf(player.actor, OTHERS).filter(
    ({ id }) => bagTypeOf(id) === GEMS || bagTypeOf(id) === BOARDS,
  )) {
    const { id, count } = item;
    setCount(player.actor, OTHERS, item, 0);
    player.gain([{ type: Prop.Item, id, count }]);
  }
}

/** Gems, the board on which they are worn, and where they come from. */
export const gems10 = system(
  10,
  FuncId.Baoshi,
  {
    c_diamond_buy_8(player, { id, count: times }) {
      // Each ticket has a price for one draw and one for ten: id 2 with ten draws reads
      // `PRICES[1][1]`. An id without a row has no price and is refused below.
      const price = PRICES[id - 1]?.[times === 10 ? 1 : 0];
      // Paying comes last, so a number of draws other than 1 or 10 costs nothing.
      if (!price || (times !== 1 && times !== 10) || !player.pay([price])) return;
      const quality = FOUND[id - 1]!;
      const find = (id: number, strong = 0) => ({ type: Prop.Item, id, count: 1, quality, strong });
      const awards = Array.from({ length: times }, () => find(pick(KINDS), anyShape(quality)));
      // Ten draws bring 11 awards: ten gems, and a board of the same quality. The board has no
      // shape, so `strong` stays 0.
      if (times === DEEP) awards.push(find(pick(BOARD_KINDS)));
      player.gain(awards);
      player.send(gameProto.s_common_show_awards_7, { awards });
      // Only the gems are counted, not the board that may come with them.
      count(player.actor, achieve_GatherDiamond, null, times);
    },

    c_diamond_compose_9: (player, { list }) => merge(player, list, GEMS, 3),
    c_chess_board_compose_10: (player, { list }) => merge(player, list, BOARDS, 4),

    c_diamond_take_on_11(player, { series, grid }) {
      // One message both puts a gem on and shifts a worn one. The bag in which its series is found
      // decides which.
      const from = findItem(player.actor, WORN, series) ? WORN : GEMS;
      const gem = findItem(player.actor, from, series);
      // The worn board can be found by its series as well, but has no cell to go to.
      if (!gem || !isGem(gem)) return;
      if (!fits(player, gem, grid)) return tellAgain(player, from, gem);
      gem.refined_exp = grid;
      // A shift within the board leaves the same things worn, so the properties stay as they are.
      if (from === WORN) return tellAgain(player, from, gem);
      move(player, gem, GEMS, WORN);
      boardChanged(player);
      count(player.actor, achieve_TakeOnChessBoard);
    },

    c_diamond_take_off_12(player, { grid }) {
      // `grid` must be the cell at which the gem was placed, not just one that it covers.
      const gem = wornGems(player).find(({ refined_exp }) => refined_exp === grid);
      if (!gem) return;
      if (roomIn(player.actor, GEMS) < 1) return tellAgain(player, WORN, gem);
      // 0 is a real cell too, so it is the bag, not this field, that tells whether a gem is worn.
      gem.refined_exp = 0;
      move(player, gem, WORN, GEMS);
      boardChanged(player);
    },

    c_chess_board_oper_13(player, { type, series }) {
      // What is worn and isn't a gem is the board.
      const worn = bagOf(player.actor, WORN).find((item) => !isGem(item));
      const next = type === PUT_ON ? findItem(player.actor, BOARDS, series) : undefined;
      // One that makes way for another needs no more room than that had.
      if (type === PUT_ON ? !next : type !== TAKE_OFF || !worn || roomIn(player.actor, BOARDS) < 1) return;
      // The old board leaves first, so two are never worn at once.
      if (worn) move(player, worn, WORN, BOARDS);
      if (next) move(player, next, BOARDS, WORN);
      boardChanged(player);
    },
  },
  { enter: sortOut },
);
