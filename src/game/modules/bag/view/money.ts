import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import type { AssetComp } from '../../commonComp/AssetComp';

const MONEY = [Prop.Doamin, Prop.StarCoin, Prop.Coin] as const;
/** What the player has, and no price. */
const OWNED = 3;

/** What the player can spend, at the top of the screens of his bag. */
export function showMoney(plates: readonly AssetComp[]): void {
  MONEY.forEach((id, i) => {
    plates[i]!.initByVo(GlobalFunc.parseItem(0, id, 0), { isColor: false, format: OWNED });
  });
}
