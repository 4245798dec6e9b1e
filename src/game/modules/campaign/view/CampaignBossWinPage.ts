/*
 * Shows the site and the rewards of a felled beast, using the ids in the kill message and the rows
 * of the event table.
 */
import type { gameProto } from '#proto';
import { CFG_SparkExpEventEx } from '../../../../config/newCfg/world/campaign';
import { CampGridType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';
import { findOf } from '../model/sites';
import { showRewards } from './CamBagItem';
import { CampaignEndPage } from './CampaignEndPage';

/** A beast on the map was felled. */
export class CampaignBossWinPage extends CampaignEndPage<{
  readonly s_spark_exp_fuben_boss_kill_16: gameProto.s_spark_exp_fuben_boss_kill_16;
}> {
  override onPage(): void {
    const { bossId, bossIdx } = this.viewData.s_spark_exp_fuben_boss_kill_16;
    const type = CampGridType.BOSS_EVENT;
    // The site is made with the player's own camp as its owner.
    this.showSite(findOf({ type, id: bossId, owner: CampaignMgr.instance.camp }));
    const event = CFG_SparkExpEventEx.getEvent(type, bossIdx);
    // Without a row the cells get an empty list.
    showRewards(this.awards, event?.awards ?? [], event?.score);
  }
}
