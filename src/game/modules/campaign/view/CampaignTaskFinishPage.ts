/*
 * Fills the page after an errand with the cell of the player's camp, its owner and the rewards.
 */
import { CFG_SparkExpeditionBase } from '../../../../config/autoCFG/ConfigInterface';
import { CFG_SparkExpEventEx } from '../../../../config/newCfg/world/campaign';
import { CampGridType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';
import { showRewards } from './CamBagItem';
import { CampaignEndPage } from './CampaignEndPage';
import type { LitCell } from './LitCell';

/** An errand is done, and its cell belongs to the player's town. */
export class CampaignTaskFinishPage extends CampaignEndPage<{ readonly taskId: number }> {
  cell!: LitCell;

  override onPage(): void {
    this.cell.show(CampaignMgr.instance.camp);
    this.showOwner();
    const errand = CFG_SparkExpEventEx.getEvent(CampGridType.TASK, this.viewData.taskId);
    // Each errand gives the same goods from the constants, and only the score is its own. An
    // unknown taskId leaves the list empty.
    showRewards(this.awards, errand ? CFG_SparkExpeditionBase.getConstants().event_award : [], errand?.score);
  }
}
