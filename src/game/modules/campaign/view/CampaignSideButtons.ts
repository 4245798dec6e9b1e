/*
 * Opens the views for rewards, ranks, report and boxes, and keeps the report's red dot and the
 * number of boxes up to date. Both signs follow their own changes and are also written whenever
 * the component is enabled.
 */
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import type { Label } from '../../../../engine/components/Label';
import type { Node } from '../../../../engine/node/Node';
import { BComponent } from '../../../component/base/BComponent';
import type { UIButton } from '../../../component/buttons/UIButton';
import { BOXES, CampaignMgr } from '../model/CampaignMgr';

const campaign = CampaignMgr.instance;

/** The ways to rewards, ranks, report and boxes, during the war and after it. */
export class CampaignSideButtons extends BComponent {
  giftBtn!: UIButton;
  rankBtn!: UIButton;
  logBtn!: UIButton;
  logBtnRed!: Node;
  rewardBtn!: UIButton;
  /** How many boxes wait. */
  boxNumLab!: Label;

  protected override onLoad(): void {
    const { ViewManager } = App;
    this.giftBtn.setOnClick(() => ViewManager.show(ViewId.CAMPAIGN_AWARD_VIEW, undefined), this);
    this.rankBtn.setOnClick(() => ViewManager.show(ViewId.CAMPAIGN_RANK_VIEW, undefined), this);
    this.rewardBtn.setOnClick(() => ViewManager.show(ViewId.CAMPAIGN_OPEN_BOX_VIEW), this);
    this.logBtn.setOnClick(this.openLog, this);
    // This dot hangs on a red point key, whereas the one of the report is switched by
    // updateSettlement.
    this.bindRedPoint('CAMPAIGN_BOX_RED', this.rewardBtn.node);
    this.listen(GameEvent.CAMPAIGN_SETTLEMENT_CHANGE, this.updateSettlement);
    this.listenOwn(BOXES, this.updateBoxScore);
  }
  protected override onEnable(): void {
    this.updateSettlement();
    this.updateBoxScore();
  }

  private updateSettlement(): void {
    this.logBtnRed.active = campaign.checkDailySettlementRed();
  }
  private updateBoxScore(): void {
    this.boxNumLab.string = `${campaign.getBoxCount()}`;
  }

  /** During the war, a day has to end first. */
  private openLog(): void {
    // Asked first, so on a cross server this tip comes even if the report is also missing.
    if (App.UserController.userInfo.isCrossSrv) return App.showTip('跨服不可查看');
    // Only a gameId above 0 makes the report a condition. With 0 the view opens even without
    // settlementData.
    if (campaign.gameId > 0 && !campaign.settlementData) return App.showTip('战报正在生成中');
    App.ViewManager.show(ViewId.CAMPAIGN_LOG_VIEW);
  }
}
