/*
 * Holds what the tips for single map cells share: finding the cell, redrawing it, and an offer
 * paid in energy. `onLoad` binds the button and the grid event, `start` draws for the first time,
 * and later changes run the same `draw`. Subclasses supply `draw` and `go`, with `showOffer` and
 * `hasEnergy` to help them.
 */
import { CFG_PropId_Const as Prop } from '../../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../../engine/components/Label';
import type { Node } from '../../../../../engine/node/Node';
import { GlobalFunc, TIPS_TYPE } from '../../../../../manager/GlobalFunc';
import { BaseView } from '../../../../component/base/BaseView';
import type { UIButton } from '../../../../component/buttons/UIButton';
import type { CellRow } from '../../../../component/lists/CellRow';
import type { OwnerBand } from '../../../commonComp/fights/OwnerBand';
import { type AssetComp, PRICE_ALONE } from '../../../commonComp/prices/AssetComp';
import type { CampaignGridVo } from '../../model/CampaignGridVo';
import { CampaignMgr } from '../../model/CampaignMgr';
import type { CamBagItem } from '../CamBagItem';
import { SIDES } from '../CampaignDefind';

/** Whose a cell is, by the name of his town. */
export function showOwner(band: OwnerBand, camp: number): void {
  // A camp without a side becomes 'none'. `||` also turns an empty server name into undefined.
  band.tell(SIDES[camp] ?? 'none', CampaignMgr.instance.getServerInfo(camp)?.serverName || undefined);
}

/** Tells of a cell of the war's map, and what the player can do there for his energy. */
export abstract class CellTipView extends BaseView<readonly [cell: number]> {
  override showMask = true;
  override canClickBgClose = true;

  titleLab!: Label;
  owner!: OwnerBand;
  rewards!: CellRow<CamBagItem>;
  offer!: Node;
  cost!: AssetComp;
  goBtn!: UIButton;
  goLab!: Label;
  /** The player's land doesn't reach it yet. */
  farAway!: Node;

  /**
   * Runs again at each grid change, so it has to set both states of whatever it switches.
   */
  protected abstract draw(): void;

  protected override onLoad(): void {
    this.goBtn.setOnClick(this.go, this);
    this.redrawOn(['CAMPAIGN_GRID_CHANGE'], this.draw);
  }
  protected override start(): void {
    this.draw();
  }

  protected get index(): number {
    return this.viewData[0];
  }
  protected get cell(): CampaignGridVo | undefined {
    // Looked up at each access, so a redraw gets the manager's present answer; it may be
    // undefined.
    return CampaignMgr.instance.getGridData(this.index);
  }

  protected abstract go(): unknown;

  /**
   * Exactly one of `farAway` and `offer` is active. Out of reach, the price keeps its former
   * value.
   */
  protected showOffer(isNear: boolean, label: string, energy: number): void {
    this.farAway.active = !isNear;
    this.offer.active = isNear;
    this.goLab.string = label;
    if (isNear) this.cost.setData({ type: Prop.Spark_Energy, id: 0, count: energy }, PRICE_ALONE);
  }
  /**
   * `isEnough` returns several values; the first is the verdict.
   */
  protected hasEnergy(count: number, tips = TIPS_TYPE.default): boolean {
    return GlobalFunc.isEnough({ type: Prop.Spark_Energy, id: 0, count }, tips)[0];
  }
}
