/*
 * Keeps a hero's runes: setting them into the holes of relics, taking them out, merging them into
 * better ones and buying holes. Loose runes are rows of ADT_FuWenData, with the rune as `id`, its
 * quality as `idx` and the number owned as `val`. Inlaid ones are rows of ADT_FuWenInlayData, with
 * the relic as `id`, the hole as `idx`, the rune as `lv` and its quality as `val`. A rune is
 * counted in one of the two, so handlers that move it must change both.
 */
import { gameProto } from '#proto';
import { CFG_PropId_Const as Prop } from '../../../src/config/newCfg/core/CFG_PropId_Const';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import type { Actor } from '../accounts/Accounts';
import { propertyOf, strengthen } from '../hero/body';
import { count } from '../hero/deeds';
import type { Goods } from '../hero/goods';
import { meets } from '../hero/meets';
import type { Player } from '../hero/Player';
import { rowOf, rowsOfKind, setRow } from '../hero/records';
import { system } from './system';

const { ADT_FuWenData, ADT_FuWenInlayData } = gameProto.enum_def.ActorDataType;
const { achieve_FuwenTakeOn } = gameProto.enum_def.AchieveEventID;
const MERGED = 3;
const BEST = 10;

const KINDS = new Map(rowsOf(tables, 'CFG_FuWen').map(({ id, type }) => [id, type]));
/**
 * Keyed by relic * 100 + hole: hole 3 of relic 2 is row 203.
 */
const HOLES = new Map(rowsOf(tables, 'CFG_FuWenUnlock').map((row) => [row.id, row]));
/** Else a hole that a relic hasn't would be one of the next relic. */
const holeOf = (relic: number, hole: number) => (hole > 0 && hole < 100 ? HOLES.get(relic * 100 + hole) : undefined);
type Hole = NonNullable<ReturnType<typeof holeOf>>;

/**
 * A hole without a cost counts as bought. Else its bit decides: `unlock_status` 3 looks at the
 * third bit, worth 4.
 */
const isBought = (actor: Actor, { cost, unlock_status }: Hole): boolean =>
  !cost.length || !!((propertyOf(actor, Prop.RelicFuWenUnlockPos) >> (unlock_status - 1)) & 1);

const ownedOf = (actor: Actor, rune: number, quality: number): number =>
  rowOf(actor, ADT_FuWenData, rune, quality)?.val ?? 0;
/**
 * It doesn't check the stock, so callers must make sure that a negative `by` is covered.
 */
const change = (actor: Actor, rune: number, quality: number, by: number): void =>
  setRow(actor, ADT_FuWenData, rune, quality, { val: ownedOf(actor, rune, quality) + by });

/** Runes lie in no bag. */
const runes: Goods = {
  count: (actor, { id }) =>
    rowsOfKind(actor, ADT_FuWenData).reduce((sum, row) => sum + (row.id === id ? row.val : 0), 0),
  give: (actor, { id, count: more, quality }) => change(actor, id, quality || 1, more),
  /** The poorest first. */
  take(actor, { id, count: left }) {
    const owned = rowsOfKind(actor, ADT_FuWenData).filter((row) => row.id === id);
    for (const { idx, val } of owned.sort((a, b) => a.idx - b.idx)) {
      // To take 4 from 2 of quality 1 and 5 of quality 2, it takes 2 and then 2. If he owns too
      // few, it takes what there is and reports nothing.
      const less = Math.min(val, left);
      if (less) change(actor, id, idx, -less);
      left -= less;
    }
  },
};

/** Takes a rune out of a hole, if one is there. */
function free({ actor }: Player, relic: number, hole: number): boolean {
  const inlaid = rowOf(actor, ADT_FuWenInlayData, relic, hole);
  // An `lv` of 0 marks an empty hole, as does a missing row.
  if (!inlaid?.lv) return false;
  change(actor, inlaid.lv, inlaid.val, 1);
  setRow(actor, ADT_FuWenInlayData, relic, hole, { lv: 0, val: 0 });
  return true;
}

/** The holes of relics, and what is set into them. */
export const runes9 = system(
  9,
  FuncId.Rune,
  {
    c_fuwen_take_on_9(player, { fuwen, relic_pos, pos }) {
      const row = holeOf(relic_pos, pos);
      if (!fuwen || !row || !meets(player.actor, row.unlock_conditions) || !isBought(player.actor, row)) return;
      const { id, quality } = fuwen;
      // A relic holds each rune once.
      const isTwin = rowsOfKind(player.actor, ADT_FuWenInlayData).some(
        ({ id: relic, idx, lv }) => relic === relic_pos && idx !== pos && lv === id,
      );
      // A rune may replace its like in the same hole, say with a better quality, since the twin
      // check skips that hole. The new one must be loose already: the one about to come out
      // doesn't count.
      if (isTwin || ownedOf(player.actor, id, quality) < 1) return;
      // The old rune must go back to the stock before the row is overwritten, or it would be lost.
      free(player, relic_pos, pos);
      change(player.actor, id, quality, -1);
      setRow(player.actor, ADT_FuWenInlayData, relic_pos, pos, { lv: id, val: quality });
      strengthen(player.actor);
      count(player.actor, achieve_FuwenTakeOn);
    },

    c_fuwen_take_off_10(player, { relic_pos, pos }) {
      if (free(player, relic_pos, pos)) strengthen(player.actor);
    },

    // Everything is checked before anything changes, so a refused request costs nothing. Runes of
    // one kind and quality may be mixed: 2 of one and 4 of another make 6 / 3 = 2 of the next
    // quality, and they become the rune listed first.
    c_fuwen_merge_11({ actor }, { merges }) {
      const groups = new Map<string, number>();
      const asked = new Map<string, number>();
      for (const { id, quality, count: given } of merges) {
        const rune = `${id} ${quality}`;
        const group = `${KINDS.get(id)} ${quality}`;
        asked.set(rune, (asked.get(rune) ?? 0) + given);
        groups.set(group, (groups.get(group) ?? 0) + given);
        // The sum asked so far is compared, not this entry alone, so listing a rune twice can't
        // spend it twice.
        if (given < 1 || quality >= BEST || asked.get(rune)! > ownedOf(actor, id, quality)) return;
      }
      if (![...groups.values()].every((total) => total % MERGED === 0)) return;
      for (const { id, quality, count: given } of merges) change(actor, id, quality, -given);
      for (const [group, total] of groups) {
        const [kind, quality] = group.split(' ').map(Number);
        const made = merges.find((one) => KINDS.get(one.id) === kind && one.quality === quality)!;
        change(actor, made.id, quality! + 1, total / MERGED);
      }
    },

    c_fuwen_unlock_12(player, { relic_pos, pos }) {
      const row = holeOf(relic_pos, pos);
      // Paying comes last, so he is charged only when all else allows it, and not for a hole that
      // he has or that is free.
      if (!row || !meets(player.actor, row.unlock_conditions) || isBought(player.actor, row) || !player.pay(row.cost))
        return;
      // The other holes keep their bits: with the first bought, `unlock_status` 3 turns 1 into 1 |
      // 4 = 5.
      const bits = propertyOf(player.actor, Prop.RelicFuWenUnlockPos) | (1 << (row.unlock_status - 1));
      player.hero.change({ [Prop.RelicFuWenUnlockPos]: bits });
    },
  },
  { things: { [gameProto.enum_def.ItemType.itFuWen]: runes } },
);
