/*
 * Shows who won a city from its dragon, the city itself and its rewards, all from the kill message
 * and the city table.
 */
import type { gameProto } from '#proto';
import { CFG_SparkExpBuildEx } from '../../../../config/newCfg/world/campaign';
import { CampaignMgr } from '../model/CampaignMgr';
import { cityOf } from '../model/sites';
import { RewardMark, showRewards } from './CamBagItem';
import { CampaignEndPage } from './CampaignEndPage';

/** A city was won from its dragon. */
export class CampaignDragonWinPage extends CampaignEndPage<{
  readonly s_spark_exp_scene_boss_kill_18: gameProto.s_spark_exp_scene_boss_kill_18;
}> {
  override onPage(): void {
    const { buildId, serverName, killName } = this.viewData.s_spark_exp_scene_boss_kill_18;
    // The town comes from the message here, in place of the default, which is the player's own.
    this.showOwner(killName, serverName);
    this.showSite(cityOf(buildId, CampaignMgr.instance.camp));
    const city = CFG_SparkExpBuildEx.getOrNull(buildId);
    showRewards(this.awards, city?.awards ?? [], city?.kill_award, RewardMark.Dragon);
  }
}
