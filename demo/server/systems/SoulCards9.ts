/*
 * Opens and strengthens the places for soul cards, and raises the stars of the cards. Places are
 * known by their bag type in requests, but the tables count them from 1, hence the repeated `pos -
 * FIRST + 1`. Open places are bits of a single property of the hero, and their levels lie in the
 * map of slot levels. Each request checks everything else before it pays, so a refused one costs
 * nothing.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { StdItemId } from '../../../src/config/newCfg/items/StdItemId';
import { StdItemType } from '../../../src/config/newCfg/items/StdItemType';
import { rowsOf, rulesIn } from '../../tables/table';
import { tables } from '../../tables/tables';
import type { Item, Series } from '../hero/bags';
import { propertyOf, strengthen } from '../hero/body';
import { count } from '../hero/deeds';
import { slotLevels } from '../hero/gear';
import { investedIn } from '../hero/invested';
import type { Player } from '../hero/Player';
import { ITEMS, rollWithin } from '../hero/pieces';
import { findItem, setCount } from '../hero/piles';
import { wornOf } from '../hero/worn';
import { offered } from './Forge9';
import { system } from './system';

const { enBag_SoulCard } = gameProto.enum_def.BagType;
const { achieve_SoulCardLvUp } = gameProto.enum_def.AchieveEventID;
const CERTAIN = 10_000;
const [FIRST] = StdItemType.SOUL_CARD_BAG_TYPES as [number];

const PLACES = new Map(rowsOf(tables, 'CFG_SoulCardGrid').map(({ id, unlock }) => [id, unlock]));
const LEVELS = new Map(rowsOf(tables, 'CFG_SoulCardGridLevel').map((row) => [`${row.id} ${row.level}`, row.consumes]));
const STARS = new Map(rowsOf(tables, 'CFG_SoulCardStar').map((row) => [row.id, row]));
const ROLLS = rowsOf(tables, 'CFG_SoulCardStarAttrLib');
const { star_limit: limits } = rulesIn(tables, 'CFG_SoulCardBase');

/**
 * The first place is bit 0. With a flag of 5 (binary 101), the first and third places are open and
 * the second is not.
 */
const isOpen = ({ actor }: Player, slot: number): boolean =>
  StdItemType.isSoulCard(slot) && !!((propertyOf(actor, Prop.SoulCardUnlockFlag) >> (slot - FIRST)) & 1);

/**
 * Looks among the worn cards first, then in the bag. Both halves of the series must match.
 */
function cardOf({ actor }: Player, wanted: Series): Item | undefined {
  const worn = StdItemType.SOUL_CARD_BAG_TYPES.flatMap((slot) => wornOf(actor).pieces.get(slot) ?? []);
  const isWanted = ({ series }: Item) => series.series === wanted.series && series.time === wanted.time;
  return worn.find(isWanted) ?? findItem(actor, enBag_SoulCard, wanted);
}

/** The six places for soul cards, and the stars of the cards. */
export const soulCards9 = system(9, FuncId.SoulCard, {
  c_soulcard_grid_unlock_13(player, { pos }) {
    const price = PLACES.get(pos - FIRST + 1);
    if (!price || isOpen(player, pos) || !player.pay(price)) return;
    // The OR adds one bit and leaves the places opened before as they are.
    const bits = propertyOf(player.actor, Prop.SoulCardUnlockFlag) | (1 << (pos - FIRST));
    player.hero.change({ [Prop.SoulCardUnlockFlag]: bits });
  },

  c_soulcard_grid_strong_14(player, { pos }) {
    const levels = slotLevels(player.actor);
    // A place that was never strengthened counts as level 0, so its first price is the row of
    // level 1. Past the last row there is no price, and the request ends.
    const strong = (levels.get(pos) ?? 0) + 1;
    const price = LEVELS.get(`${pos - FIRST + 1} ${strong}`);
    if (!price || !isOpen(player, pos) || !player.pay(price)) return;
    levels.set(pos, strong);
    player.send(gameProto.s_equip_grid_data_5, { grids: [{ pos, strong }] });
    strengthen(player.actor);
    count(player.actor, achieve_SoulCardLvUp);
  },

  c_soulcard_item_star_up_15(player, { series, materials }) {
    const card = series && cardOf(player, series);
    const next = card && STARS.get((card.strong ?? 0) + 1);
    // The colour of the card sets its highest star, and colours count from 1. A colour without an
    // entry has a limit of 0, so such a card can't rise.
    if (!next || next.id > (limits[ITEMS.get(card.id)!.showColor - 1] ?? 0) || materials.length !== next.consume)
      return;
    const find = (wanted: Series) => findItem(player.actor, enBag_SoulCard, wanted);
    // Materials are sought only in the bag, so worn cards can't be eaten. They must be of the same
    // kind as the card or the one that stands for any, and never the card itself.
    const eaten = offered(find, materials, (one) => one !== card && [card.id, StdItemId.soulCardAny].includes(one.id));
    if (!eaten || !player.pay(next.consume_item)) return;
    // The materials go before the roll, so they are lost even when it fails.
    for (const one of eaten) setCount(player.actor, enBag_SoulCard, one, 0);
    // Only the card itself is used up, not its stars.
    player.gain(eaten.flatMap(investedIn));
    // Rates are parts of ten thousand: a rate of 2500 succeeds for rolls below 2500, a quarter of
    // the time, and 10000 can't fail.
    if (Math.random() * CERTAIN >= next.rate) return player.send(gameProto.s_soulcard_up_star_fail_10);
    card.strong = next.id;
    // The thousands of a row's id are its star: row 3012 belongs to star 3. The card's present
    // attributes go into the roll as well.
    card.attr = rollWithin(
      ROLLS.filter(({ id }) => Math.floor(id / 1000) === next.id),
      next.attr_cnt,
      card.attr,
    );
    player.send(gameProto.s_weapon_star_up_ret_6, { series: card.series, star: next.id, attr: card.attr });
    strengthen(player.actor);
  },
});
