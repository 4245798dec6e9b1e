/*
 * Puts an AssetComp into its OWNED mode for one property, with id and count at 0.
 */
import type { CFG_PropId_Const as Prop } from '../../../../../../config/newCfg/core/CFG_PropId_Const';
import { type AssetComp, OWNED } from '../../../../commonComp/prices/AssetComp';

/** It follows every change by itself. */
export function showOwned(amount: AssetComp, property: Prop): void {
  amount.setData({ type: property, id: 0, count: 0 }, OWNED);
}
