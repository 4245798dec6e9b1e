/*
 * Lets a player make collectibles from pieces and raise their stars and levels. Each one he owns
 * has a row among his records, where val holds the stars and lv the level; no row means it isn't
 * his. Both ways of raising check the limits first, then take the payment, and only then write the
 * row and strengthen him. Whole copies that come as goods are turned into pieces and never make a
 * row themselves.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { evaluateCosts } from '../../../src/config/struct/formulas';
import { collectibles } from '../../tables/growth/collectibles';
import { rowsOf, rulesIn } from '../../tables/table';
import type { Actor } from '../accounts/Accounts';
import { strengthen } from '../hero/body';
import { count } from '../hero/deeds';
import { type Goods, gain } from '../hero/goods';
import type { Player } from '../hero/Player';
import { rowOf, setRow } from '../hero/records';
import { curveOf, starRow } from '../hero/treasures';
import { system } from './system';

const { ADT_CollectionData } = gameProto.enum_def.ActorDataType;
const { achieve_CollectAct, achieve_CollectLvUp } = gameProto.enum_def.AchieveEventID;
const RULES = rulesIn(collectibles, 'CFG_CollectionBase');
const PIECES = new Map(rowsOf(collectibles, 'CFG_CollectionItems').map(({ id, piece }) => [id, piece]));

const isOwned = (actor: Actor, id: number): boolean => !!rowOf(actor, ADT_CollectionData, id);

/** Whole ones, which draws bring, arrive as so many pieces: enough to make the first one his own. */
const whole: Goods = {
  // At most 1, since owning is a matter of having the row and not of a number of copies.
  count: (actor, { id }) => Number(isOwned(actor, id)),
  give(actor, { id, count: copies }) {
    const piece = PIECES.get(id);
    // With a break_cnt of 30, two copies would arrive as 60 pieces. An id without a piece in the
    // table brings nothing.
    if (piece) gain(actor, [{ type: piece, id: 0, count: copies * RULES.break_cnt }]);
  },
  // Nobody asks for whole ones.
  take() {},
};

function own(actor: Actor, id: number): void {
  setRow(actor, ADT_CollectionData, id, 0, { val: 0 });
  strengthen(actor);
  count(actor, achieve_CollectAct);
}

/** The first star makes it his own. Rows count stars from 0. */
function raiseStar(player: Player, id: number): void {
  const held = rowOf(player.actor, ADT_CollectionData, id);
  // val is one less than the star. Without a row the next star is 1; with val 0 he has star 1, so
  // the next is 2, saved below as val 1.
  const star = held ? held.val + 2 : 1;
  const row = starRow(id, star);
  // Paying comes last in the check, so nothing is taken when there is no row for a further star.
  if (!row || !player.pay(row.consume)) return;
  if (!held) return own(player.actor, id);
  setRow(player.actor, ADT_CollectionData, id, 0, { val: star - 1 });
  strengthen(player.actor);
}

function raiseLevel(player: Player, id: number): void {
  const held = rowOf(player.actor, ADT_CollectionData, id);
  // Stars lift the limit for levels. With val 1 and a star_lv_limit of 10, he can reach level 20,
  // but never more than lv_max.
  if (!held || held.lv >= Math.min(RULES.lv_max, (held.val + 1) * RULES.star_lv_limit)) return;
  const level = held.lv + 1;
  if (!player.pay(evaluateCosts(curveOf(id)?.consume, { method: 'collectibles', level }))) return;
  setRow(player.actor, ADT_CollectionData, id, 0, { lv: level });
  strengthen(player.actor);
  count(player.actor, achieve_CollectLvUp);
}

/**
 * The place in the list is the type the client sends: 1 for a star, 2 for a level. Type 0 and
 * unknown ones do nothing.
 */
const RAISE = [null, raiseStar, raiseLevel];

/** Collectibles: made of their pieces, then better by stars and levels. */
export const collections15 = system(
  15,
  FuncId.CollectionPage,
  { c_collection_up_9: (player, { type, id }) => RAISE[type]?.(player, id) },
  { goods: { [Prop.Collection]: whole } },
);
