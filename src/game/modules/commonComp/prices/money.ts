import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { GlobalFunc } from '../../../../manager/GlobalFunc';
import { type AssetComp, OWNED } from './AssetComp';

const PURSE: readonly Prop[] = [Prop.Doamin, Prop.StarCoin, Prop.Coin];

/** What the player can spend, at the top of a screen. */
export function showMoney(plates: readonly AssetComp[], money = PURSE): void {
  money.forEach((id, i) => {
    plates[i]!.initByVo(GlobalFunc.parseItem(0, id, 0), OWNED);
  });
}
