/*
 * Tells whether runes can be merged, holes unlocked or filled, or inlaid runes replaced by better
 * ones. The small checks ask the rune model and the wallet, and the combined ones join them by
 * hole, by relic and finally over all relics. Nothing is changed or remembered.
 */
import { canPay } from '../../../../config/newCfg/canPay';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { CFG_FuWenUnlockCfg } from '../../../../config/newCfg/equipment/CFG_FuWenUnlockCfg';
import { StdItemType } from '../../../../config/newCfg/items/StdItemType';
import { HOLES, HoleState, holeState, isHoleTaken, ownedRunes, runes } from './runes';

/** Whether something can be done with runes. Relics go by their slots, holes count from 1. */
export const runeDots = {
  getFuwenCombineRed(): boolean {
    return CFGFunction.isOpen(FuncId.Rune) && runes.getCanCombineFuwenList().length > 0;
  },

  getFuwenUnlockHoleRed(relic: number, hole: number): boolean {
    if (!CFGFunction.isOpen(FuncId.Rune) || holeState(relic, hole) !== HoleState.Payable) return false;
    // `Payable` is returned only if the row exists, which is why the `!` holds.
    return canPay(CFG_FuWenUnlockCfg.getFuWenUnlockCfg(relic, hole)!.cost);
  },

  getHoleCanInlayRed(relic: number, hole: number): boolean {
    if (!CFGFunction.isOpen(FuncId.Rune) || isHoleTaken(relic, hole) || holeState(relic, hole) !== HoleState.Open)
      return false;
    // One owned rune is enough, provided the relic lacks it or holds it in a lower quality.
    return ownedRunes().some(({ id, idx: quality }) => runes.isCanInlay(relic, id, quality));
  },

  getHighQualityFuwenRed(relic: number, rune: number, quality: number): boolean {
    // Holes count from 1, so 0 can stand for none. Owning quality 4 while quality 2 lies in hole 3
    // gives 3.
    return runes.getLowerQualityFuwenIdx(relic, rune, quality) > 0;
  },
  getHighQualityAllFuwenRed(relic: number): boolean {
    return ownedRunes().some(({ id, idx: quality }) => runeDots.getHighQualityFuwenRed(relic, id, quality));
  },

  getFuwenHoleAllRed(relic: number, hole: number): boolean {
    return runeDots.getFuwenUnlockHoleRed(relic, hole) || runeDots.getHoleCanInlayRed(relic, hole);
  },
  getFuwenHoleAndItemRed(relic: number, hole: number): boolean {
    // The second half ignores the hole: one better rune makes this true for every hole of the
    // relic.
    return runeDots.getFuwenHoleAllRed(relic, hole) || runeDots.getHighQualityAllFuwenRed(relic);
  },

  /** The relic with which the rune screen opens. */
  getRelicRedIndex(): number {
    const relics = StdItemType.GOD_BAG_TYPES;
    const waits = (relic: number) => HOLES.some((hole) => runeDots.getFuwenHoleAndItemRed(relic, hole));
    // With nothing to do, the first relic is taken.
    return relics.find(waits) ?? relics[0]!;
  },
};
