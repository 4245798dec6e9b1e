/*
 * Shows what a finished run was worth, from rewards handed over as view data and from the bags as
 * they are now. It requests nothing from the server: start fills the lists, the sum and both bag
 * grids once.
 */
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { CellRow } from '../../../component/lists/CellRow';
import type { VoItemData } from '../../bag/model/VoItemData';
import { type AssetComp, OWNED } from '../../commonComp/prices/AssetComp';
import type { SecretAwardItem } from '../../commonComp/rewards/SecretAwardItem';
import { BagType } from '../model/grid';
import { RunWorthView } from './RunWorthView';

declare module '../../../../config/ViewConst' {
  interface ViewData {
    /**
     * Ties the view's id to its data, so that opening it with anything else fails to compile.
     */
    [ViewId.ABYSS_SETTLE_VIEW]: readonly VoItemData[];
  }
}

/** The same sum at a glance, for who has the rewards already. */
export class AbyssSettleView extends RunWorthView<readonly VoItemData[]> {
  moneyComp!: AssetComp;
  awardContent!: CellRow<SecretAwardItem>;

  protected override start(): void {
    const { bags } = this;
    this.closeMaskBtn.setOnClick(this.leave, this);
    this.moneyComp.setData({ id: 0, type: Prop.AbyssMoney, count: 1 }, OWNED);
    // Without view data the list is simply empty.
    this.showItems(this.awardContent, this.viewData ?? []);
    this.showWorth(bags.calItemsRate());
    this.collectNode.active = true;
    this.fightBagCom.setBagItems(bags.getBagItems(BagType.FIGHT), true);
    this.safeBagCom.setBagItems(bags.getBagItems(BagType.SAFE), true);
  }
}
