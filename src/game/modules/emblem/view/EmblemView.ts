/*
 * Frames the emblems as a window with its title, help and currencies. While it's open it listens
 * for changes of the emblem level and the ladder's flag, and notes whether the first purchase
 * opens with exactly this level. That note is used when the window closes.
 */
import { App } from '../../../../App';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { CFGFunction } from '../../../../config/newCfg/core/CFGFunction';
import { FuncId } from '../../../../config/newCfg/core/FuncId';
import { ViewId } from '../../../../config/ViewConst';
import { PlainView } from '../../../component/base/BaseView';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { emblemLevel } from '../model/levels';

/** The emblems as a window of their own. */
export class EmblemView extends PlainView {
  money: AssetComp[] = [];
  private isOpenFirstCharge = false;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '纹章';
  }
  override getHelpBtn(): number {
    return Help.emblem_desc1;
  }

  protected override start(): void {
    showMoney(this.money, [Prop.Doamin, Prop.StarCoin]);
    this.listenOwn([Prop.EmblemLevel, Prop.BitFlag0], this.updateEmblemLv);
  }

  /** With this emblem the first purchase has opened: it's shown afterwards. */
  private updateEmblemLv(): void {
    // Only the first condition counts, and the level must be equal, not higher: with a needed
    // level of 3, reaching 3 sets the note and reaching 4 clears it. Without conditions it's
    // false.
    const [condition] = CFGFunction.getOrNull(FuncId.FirstRecharge)?.conditons ?? [];
    this.isOpenFirstCharge = condition?.type === Prop.EmblemLevel && condition.value === emblemLevel();
  }
  override close(): void {
    // This window closes first, so that the next one isn't opened underneath it.
    super.close();
    if (this.isOpenFirstCharge) App.ViewManager.show(ViewId.FIRST_RECHARGE_VIEW, undefined);
  }
}
