import { gameProto } from '#proto';
import { App } from '../../../../App';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { CFG_FuWenCfg } from '../../../../config/newCfg/equipment/CFG_FuWenCfg';
import { CFG_FuWenUnlockCfg } from '../../../../config/newCfg/equipment/CFG_FuWenUnlockCfg';
import { groupBy } from '../../../../config/newCfg/groupBy';
import { ConditionStd } from '../../../../config/struct/ConditionStd';
import { ActorDataStrategyFactory } from '../../../data/ActorDataStrategyFactory';
import type { ActorDataRow } from '../../../data/BaseStrategy';
import { NumberUtils } from '../../../utils/NumberUtils';
import { type Place, placeFor } from './placeFor';

const { ADT_FuWenData, ADT_FuWenInlayData } = gameProto.enum_def.ActorDataType;
/** Of each relic. They count from 1. */
export const HOLES: readonly number[] = [1, 2, 3, 4, 5];
const MERGED = 3;
const BEST_QUALITY = 10;

/** A hole of a relic: closed, to be paid for, or open. */
export enum HoleState {
  Closed = 0,
  Payable = 1,
  Open = 2,
}

/** Runes that are merged: so many of those that the player owns. */
export interface MergedRunes {
  readonly id: number;
  readonly quality: number;
  readonly originalCount: number;
  readonly count: number;
}

// The server's rows. An owned rune: its item, its quality, how many. An inlaid one: relic, hole, its item, its quality.

/** Runes that lie in no relic. */
export const ownedRunes = (): ActorDataRow[] =>
  (ActorDataStrategyFactory.getDataList(ADT_FuWenData) ?? []).filter(({ val }) => val > 0);
const inlaidRunes = (relic: number): ActorDataRow[] =>
  (ActorDataStrategyFactory.getDataList(ADT_FuWenInlayData) ?? []).filter(({ id, lv }) => id === relic && lv > 0);

export const isHoleTaken = (relic: number, hole: number): boolean => inlaidRunes(relic).some(({ idx }) => idx === hole);

export function holeState(relic: number, hole: number): HoleState {
  const row = CFG_FuWenUnlockCfg.getFuWenUnlockCfg(relic, hole);
  if (!row || !ConditionStd.checkAllMet(row.unlock_conditions)) return HoleState.Closed;
  const isPaid =
    !row.cost.length || NumberUtils.getIdxState(App.acModel?.relicFuWenUnlockPos ?? 0, row.unlock_status - 1);
  return isPaid ? HoleState.Open : HoleState.Payable;
}

export const runes = {
  /** A relic holds each rune once. A better one may replace it. */
  isCanInlay(relic: number, rune: number, quality: number): boolean {
    return !inlaidRunes(relic).some(({ lv, val }) => lv === rune && val >= quality);
  },

  /** The hole with the same rune of a lower quality; 0 for none. */
  getLowerQualityFuwenIdx(relic: number, rune: number, quality: number): number {
    return inlaidRunes(relic).find(({ lv, val }) => lv === rune && val < quality)?.idx ?? 0;
  },

  getRelicNextFuwenHoleIdx(relic: number): Place {
    return placeFor(
      HOLES,
      (hole) => holeState(relic, hole) === HoleState.Open,
      (hole) => isHoleTaken(relic, hole),
    );
  },

  /** All that can be merged at once: three of a type and quality make one of the next. */
  getCanCombineFuwenList(): MergedRunes[] {
    const best = Number(CFGGlobalDefine.getByKey('fuwen_max_quality')) || BEST_QUALITY;
    const fit = ownedRunes().flatMap(({ id, idx: quality, val: originalCount }) => {
      const type = quality < best ? CFG_FuWenCfg.getFuWenCfg(id)?.type : undefined;
      return type === undefined ? [] : [{ type, id, quality, originalCount }];
    });
    return [...groupBy(fit, ({ type, quality }) => `${type}_${quality}`).values()].flatMap((group) => {
      const total = group.reduce((sum, { originalCount }) => sum + originalCount, 0);
      let rest = total - (total % MERGED);
      return group.flatMap(({ id, quality, originalCount }) => {
        const count = Math.min(originalCount, rest);
        rest -= count;
        return count ? [{ id, quality, originalCount, count }] : [];
      });
    });
  },
};
