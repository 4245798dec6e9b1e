/*
 * Fills the fight screen for a beast found on a cell, from the data the manager keeps on the fight
 * entered. It does so again whenever the event for entering the scene comes.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SparkExpEventEx } from '../../../../config/newCfg/world/campaign';
import { CampGridType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';
import { showRewards } from './CamBagItem';
import { CampaignBeastCom } from './CampaignBeastCom';

/** During the fight with a beast that was found on a cell. */
export class CampaignBossCom extends CampaignBeastCom {
  override initUI(): void {
    super.initUI();
    this.listen(GameEvent.CAMPAIGN_BOSS_ENTER_SCENE, this.showSceneInfo);
  }

  override showSceneInfo(): void {
    const { bossIdx, serverName } = CampaignMgr.instance.enterBossVo;
    this.serverLab.string = serverName;
    this.serverLab.node.color = this.colorOf(serverName);
    // An index of 0 stands for no beast. Then the town is still written, but title and drops stay
    // as they are.
    const event = bossIdx ? CFG_SparkExpEventEx.getEvent(CampGridType.BOSS_EVENT, bossIdx) : null;
    if (!event) return;
    this.titleLab.string = event.desc;
    showRewards(this.drops, event.awards, event.score);
  }
}
