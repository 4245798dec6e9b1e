/*
 * Tempers, strengthens, combines and breaks the gear of the elements, and picks the element whose
 * suit counts. The handlers check what the client names against the tables and the hero's level or
 * purse before they change anything. Combining and breaking find their pieces through named, which
 * refuses the whole request if one piece is missing or named twice. All but breaking end in
 * strengthen, so that the hero's values follow the new state.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { groupBy } from '../../../src/config/newCfg/groupBy';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import { evaluateCosts } from '../../../src/config/struct/formulas';
import { relics } from '../../tables/items/relics';
import { rowsOf } from '../../tables/table';
import { item } from '../../tables/words';
import { bagOf, type Item, isSame, type Series } from '../hero/bags';
import { propertyOf, strengthen } from '../hero/body';
import { levelRow, placesOf, RULES, stageRow, TEMPERED, temperRow, wornPieces } from '../hero/elements';
import { slotLevels } from '../hero/gear';
import type { Player } from '../hero/Player';
import { kindOf } from '../hero/pieces';
import { findItem, liftPiece, setCount } from '../hero/piles';
import { wornOf } from '../hero/worn';
import { system } from './system';

/** Only the first pieces of a set can be combined. */
const GREAT_PIECES = 6;
const COMBINED = 3;
const MOST_COMBINED = 50;

const DUST = new Map(rowsOf(relics, 'CFG_ElementEquipBreak').map(({ id, count }) => [id, count]));
const DUST_RULES = new Map(rowsOf(relics, 'CFG_ElementEquipBreakIds').map(({ id, rule_idx }) => [id, rule_idx]));
const dustOf = ({ id, strong = 1 }: Item): number => {
  const kind = kindOf(id);
  // Type 2 with index 0 gives place 201. If its rule is 3, a piece of stage 2 then looks up dust
  // 302.
  const place = StdItemType.getElementEquipType(kind) * 100 + StdItemType.getElementEquipIndex(kind) + 1;
  // A place without a rule makes the key NaN, which finds nothing, so such a piece gives 0 dust.
  return DUST.get(DUST_RULES.get(place)! * 100 + strong) ?? 0;
};

/**
 * The bag of the element's first place stands for all its places.
 */
const bagTypeOf = (element: number): gameProto.enum_def.BagType => StdItemType.getBagType(placesOf(element)[0]!);

/** What he names, each once. Undefined if any of it isn't his. */
function named(wanted: readonly Series[], find: (series: Series) => Item | undefined): readonly Item[] | undefined {
  // A series named twice finds the same piece, so the set is smaller than the list: three names
  // with one repeated give 2, not 3. Missing pieces leave undefined in the set. An empty list is
  // refused, too.
  const found = new Set(wanted.map(find));
  return wanted.length && found.size === wanted.length && !found.has(undefined) ? ([...found] as Item[]) : undefined;
}

/** Three alike become one of the next stage. If one of them was worn, it takes that place. */
function combine(player: Player, element: number, three: readonly Item[]): void {
  const { pieces } = wornOf(player.actor);
  const type = bagTypeOf(element);
  const { id, strong = 1 } = three[0]!;
  const slot = kindOf(id);
  // Asked before the loop, because the loop empties the slot.
  const isWorn = three.some((piece) => pieces.get(slot) === piece);
  for (const piece of three) {
    // A worn piece doesn't lie in the bag, so it leaves its slot instead of being counted down
    // there.
    if (pieces.get(slot) !== piece) setCount(player.actor, type, piece, 0);
    else {
      pieces.delete(slot);
      player.send(gameProto.s_take_off_equip_3, { pos: slot });
    }
  }
  player.gain([{ ...item(id), strong: strong + 1 }]);
  if (!isWorn) return;
  // This relies on gain having put the new piece at the end of the bag. It is lifted out before it
  // goes into the slot, or it would be in both places.
  const made = bagOf(player.actor, type).at(-1)!;
  liftPiece(player.actor, made);
  pieces.set(slot, made);
  player.send(gameProto.s_take_on_equip_2, { pos: slot, series: made.series });
}

/** The gear of the elements. It is worn like any other: see Equip9. */
export const elements9 = system(9, FuncId.ElementEquip, {
  c_element_temper_16(player, { type: power }) {
    // Powers count from 1, so 0 or an unknown number finds no property and ends here.
    const property = TEMPERED[power - 1];
    if (!property) return;
    const level = propertyOf(player.actor, property) + 1;
    const price = evaluateCosts(temperRow(power)!.consumes, { method: 'tempering', level, step: 1 });
    // The level is compared before pay, so at the highest level nothing is taken from him.
    if (level > RULES.max_temper_lv || !player.pay(price)) return;
    player.hero.change({ [property]: level });
    strengthen(player.actor);
  },

  c_element_use_suit_17(player, { suit_idx: element }) {
    // The smallest number in the rules is enough to choose a suit.
    if (wornPieces(player.actor, element).length < Math.min(...RULES.ele_suit_num)) return;
    player.hero.change({ [Prop.ElementEquipUseSuitId]: element });
    strengthen(player.actor);
  },

  /** Every place rises by one level, the lowest first, as far as the dust goes. */
  c_element_grid_strength_18(player, { type: element, pos_list: wanted }) {
    const levels = slotLevels(player.actor);
    const levelOf = (slot: number): number => levels.get(slot) ?? 0;
    // An empty list means every place of the element. Places at levels 3, 1 and 2 are tried as 1,
    // 2, 3. One that can't be paid for is left out, and the next is still tried.
    const grids = placesOf(element)
      .filter((slot) => !wanted.length || wanted.includes(slot))
      .toSorted((a, b) => levelOf(a) - levelOf(b))
      .flatMap((pos) => {
        const strong = levelOf(pos) + 1;
        const next = levelRow(element, strong);
        return next && player.pay(next.consume) ? [{ pos, strong }] : [];
      });
    if (!grids.length) return;
    // Written after all payments, and only for the places that were paid for.
    for (const { pos, strong } of grids) levels.set(pos, strong);
    player.send(gameProto.s_equip_grid_data_5, { grids });
    strengthen(player.actor);
  },

  c_element_equip_combine_19(player, { type: element, series }) {
    const great = placesOf(element).slice(0, GREAT_PIECES);
    const worn = wornPieces(player.actor, element);
    // Worn pieces are looked through before the bag, so that they can be among the three. Without
    // places for this element nothing is chosen.
    const chosen =
      great.length &&
      named(
        series,
        (wanted) =>
          worn.find((piece) => isSame(piece.series, wanted)) ?? findItem(player.actor, bagTypeOf(element), wanted),
      );
    // The limit counts pieces, not results: without a rule it is 3 × 50 = 150.
    if (!chosen || chosen.length > COMBINED * (RULES.max_combine_count ?? MOST_COMBINED)) return;
    // Alike means the same id and the same stage. A piece without a stage counts as stage 1.
    const groups = [...groupBy(chosen, ({ id, strong = 1 }) => `${id} ${strong}`).values()];
    const level = propertyOf(player.actor, Prop.CREATURE_LEVEL);
    // All groups must pass before the first is combined. Six alike make two new pieces, but four
    // refuse the whole request. The next stage must exist, and the hero must have the level to
    // wear it.
    const canCombine = groups.every(([first, ...more]) => {
      const next = stageRow(first!.id, (first!.strong ?? 1) + 1);
      return great.includes(kindOf(first!.id)) && (more.length + 1) % COMBINED === 0 && next && next.on_lv <= level;
    });
    if (!canCombine) return;
    for (const group of groups)
      for (let i = 0; i < group.length; i += COMBINED) combine(player, element, group.slice(i, i + COMBINED));
    strengthen(player.actor);
  },

  /** Only what lies in the bag: nobody breaks what he wears. */
  c_element_equip_break_20(player, { type: element, series }) {
    // Elements count from 1. One without something to break into ends the request before any piece
    // is looked for.
    const dust = RULES.break_items[element - 1];
    const broken = dust && named(series, (wanted) => findItem(player.actor, bagTypeOf(element), wanted));
    if (!broken) return;
    for (const piece of broken) setCount(player.actor, bagTypeOf(element), piece, 0);
    player.gain([
      item(
        dust,
        broken.reduce((sum, piece) => sum + dustOf(piece), 0),
      ),
    ]);
  },
});
