/*
 * Frames the war screen and decides at the start which of two pages it shows: the map while a game
 * is on, or the page for the time of rest. It also holds itself back until the picture of the two
 * towns, if that was asked for, has opened.
 */
import { App } from '../../../../App';
import { CFG_Describe_Const as Help } from '../../../../config/newCfg/core/CFG_Describe_Const';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import { BaseView } from '../../../component/base/BaseView';
import type { ViewStack } from '../../../component/lists/ViewStack';
import type { AssetComp } from '../../commonComp/prices/AssetComp';
import { showMoney } from '../../commonComp/prices/money';
import { CampaignMgr } from '../model/CampaignMgr';

const TOWNS = ViewId.CAMPAIGN_FIGHT_READY_VIEW;

/**
 * The numbers matter: they pick the page in the view stack and are handed out as the view's
 * parameter.
 */
enum Page {
  War,
  Rest,
}

/** The war of the two towns: its map from Monday to Saturday, and the winners on Sunday. */
export class CampaignMainView extends BaseView<readonly [cell: number]> {
  energy!: AssetComp;
  viewStack!: ViewStack;
  page = Page.War;

  override isShowCloseNode(): boolean {
    return true;
  }
  override getViewName(): string {
    return '星火远征';
  }
  override getHelpBtn(): number {
    return Help.spark_desc;
  }
  override getViewParams(): number {
    return this.page;
  }
  /**
   * -1 stands for a link that names no cell.
   */
  override fromLink([cell = -1]: readonly number[]): readonly [cell: number] {
    return [cell];
  }

  /** The picture of the two towns comes before the map. */
  override get isPending(): boolean {
    const { ViewManager } = App;
    // If the picture was never asked for, the second part is false and the map need not wait for
    // it.
    return super.isPending || (ViewManager.isAskedFor(TOWNS) && !ViewManager.isOpened(TOWNS));
  }

  protected override onLoad(): void {
    CampaignMgr.instance.playLoginAnim();
  }
  protected override start(): void {
    // A game id of 0 means that no war is on.
    this.page = CampaignMgr.instance.gameId > 0 ? Page.War : Page.Rest;
    if (this.page === Page.War) showMoney([this.energy], [Prop.sparkExpeditionEnergy]);
    else this.energy.initByVo(null);
    this.viewStack.showView(this.page);
  }
}
