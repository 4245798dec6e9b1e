/*
 * Sells draws, one or ten at a time, from three lists of prizes. A request is checked, then paid
 * for with goods or an advertisement, and only then does prizeOf choose a prize for each draw by
 * its running number. That number is kept in a property of the hero, so the guaranteed grand prize
 * carries over from one request to the next.
 */
import { gameProto } from '#proto';
import { FuncId } from '../../../src/config/newCfg/core/FuncId';
import { rowsOf } from '../../tables/table';
import { tables } from '../../tables/tables';
import { beginAdDay, useAd } from '../hero/ads';
import { propertyOf } from '../hero/body';
import { count } from '../hero/deeds';
import { mayUse } from '../hero/functions';
import { pickByShare } from '../luck';
import { ALWAYS, system } from './system';

const { AST_LotteryResult } = gameProto.enum_def.AwardShowType;
const { achieve_Lottery, achieve_ArtifactSearch } = gameProto.enum_def.AchieveEventID;

type Tier = ReturnType<typeof rowsOf<'CFG_WeaponBook'>>[number];

interface Draw {
  readonly function: FuncId;
  /** The list of odds that the player reads. Its last tier is the grand prize. */
  readonly book: readonly Tier[];
  readonly ad: number;
  /** So many draws bring a grand prize for certain. */
  readonly round: number;
  /** So does the very first one. */
  readonly greets?: boolean;
}
/** By their number in the requests and among the draws of the tables. */
const DRAWS: Readonly<Partial<Record<number, Draw>>> = {
  1: { function: FuncId.WeaponDraw, book: rowsOf(tables, 'CFG_WeaponBook'), ad: 5, round: 50 },
  2: { function: FuncId.CollectionPray, book: rowsOf(tables, 'CFG_CollectionBook'), ad: 6, round: 30 },
  3: { function: FuncId.Artifact, book: rowsOf(tables, 'CFG_ArtifactBook'), ad: 11, round: 50, greets: true },
};
const ROWS = new Map(rowsOf(tables, 'CFG_LotterySys').map((row) => [row.id, row]));
/**
 * Requests send an index into this list, and the same index finds the price in the table row.
 */
const TIMES = [1, 10];
const ARTIFACTS = 3;

/**
 * The number of a draw starts at 1. With a round of 50, draws 50 and 100 take the last tier
 * without any luck; the others pick a tier by its share.
 */
export function prizeOf({ book, round, greets }: Omit<Draw, 'function'>, draw: number) {
  const isGrand = draw % round === 0 || (greets && draw === 1);
  const tier = isGrand ? book.at(-1)! : pickByShare(book, ({ desc2 }) => Number(desc2));
  // Entries without a share weigh 1. The share is taken off, so that only the award itself goes on
  // to the player.
  const { book: _, ...prize } = pickByShare(tier.item, ({ book: share }) => share || 1);
  return prize;
}

/** Draws of weapons, collectibles and artifacts. */
export const lottery15 = system(
  15,
  ALWAYS,
  {
    c_draw_lottery_7(player, { lib, times_idx, is_ad }) {
      const draw = DRAWS[lib];
      const row = ROWS.get(lib);
      // An advertisement pays for one draw, whatever index came with it. An unknown index gives
      // undefined and is refused below, before payment.
      const times = is_ad ? 1 : TIMES[times_idx];
      if (!draw || !row || !times || !mayUse(player, draw.function)) return;
      if (!(is_ad ? useAd(player, draw.ad) : player.pay(row.conusmes[times_idx] ?? []))) return;
      // After 45 draws, ten more are numbers 46 to 55, so the fifth of them is the grand one in a
      // round of 50. Draws by advertisement move the same counter.
      const drawn = propertyOf(player.actor, row.times_record);
      const awards = Array.from({ length: times }, (_, i) => prizeOf(draw, drawn + i + 1));
      player.hero.change({ [row.times_record]: drawn + times });
      player.gain(awards);
      player.send(gameProto.s_common_show_awards_7, { awards, show_type: AST_LotteryResult });
      count(player.actor, achieve_Lottery, lib + 1, times);
      if (lib === ARTIFACTS) count(player.actor, achieve_ArtifactSearch, null, times);
    },
  },
  { enter: beginAdDay, hour: beginAdDay },
);
