/*
 * Fills the fight screen for a dragon's city from the data the manager keeps on it, and again
 * whenever the event for entering the scene comes. It names the town and the slayer, and lists the
 * city's drops.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SparkExpBuildEx } from '../../../../config/newCfg/world/campaign';
import type { Label } from '../../../../engine/components/Label';
import { ColorUtils } from '../../../utils/ColorUtils';
import { CampaignMgr } from '../model/CampaignMgr';
import { RewardMark, showRewards } from './CamBagItem';
import { CampaignBeastCom } from './CampaignBeastCom';

const NOBODY = '暂无';

/** During the fight for the city of a dragon. Whoever strikes last has slain her. */
export class CampaignDragonCom extends CampaignBeastCom {
  slayerLab!: Label;

  override initUI(): void {
    super.initUI();
    this.listen(GameEvent.CAMPAIGN_DRAGON_ENTER_SCENE, this.showSceneInfo);
  }

  override showSceneInfo(): void {
    const { buildId, serverName, killName } = CampaignMgr.instance.enterDragonVo;
    this.serverLab.string = serverName || NOBODY;
    this.slayerLab.string = killName || NOBODY;
    // The slayer's name takes the colour of the town as well. With no town yet, both are white.
    const color = serverName ? this.colorOf(serverName) : ColorUtils.WHITE;
    for (const { node } of [this.serverLab, this.slayerLab]) node.color = color;
    const city = CFG_SparkExpBuildEx.getOrNull(buildId);
    // For an unknown city the names above are already set, while title and drops stay as they
    // were.
    if (!city) return;
    this.titleLab.string = city.name;
    showRewards(this.drops, city.awards, city.kill_award, RewardMark.Dragon);
  }
}
