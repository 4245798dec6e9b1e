/*
 * Shows a city that covers several cells of the map. The fixed facts come from the table entry
 * found by the tapped cell, while owner, slayer and town name come from the data of that cell.
 * draw() joins the two and go() enters the scene by the city's id.
 */
import { CFG_SparkExpBuildEx } from '../../../../../config/newCfg/world/campaign';
import type { Label } from '../../../../../engine/components/Label';
import { request } from '../../../../net/protocol/request';
import { Spark104 } from '../../../../net/protocol/Spark104';
import { CampGridState } from '../../model/CampaignGridVo';
import { CampaignMgr } from '../../model/CampaignMgr';
import { cityOf } from '../../model/sites';
import { RewardMark, showRewards } from '../CamBagItem';
import type { CampaignBuild } from '../CampaignBuild';
import { SIDES } from '../CampaignDefind';
import { CellTipView } from './CellTipView';

const campaign = CampaignMgr.instance;
const NOBODY = '暂无';

/** A city of the dragons: it belongs to the town whose hero has felled its dragon last. */
export class CampaignDragonTipView extends CellTipView {
  build!: CampaignBuild;
  slayerLab!: Label;

  private get city(): CFG_SparkExpBuildEx | undefined {
    return CFG_SparkExpBuildEx.getMultiBuildByGrid(this.index);
  }

  protected draw(): void {
    const { city, cell } = this;
    // A cell that belongs to no city leaves the window as it was.
    if (!city) return console.error(`无效建筑: ${this.index}`);
    const owner = cell?.gridData?.owner ?? 0;
    this.titleLab.string = city.name;
    this.build.show(cityOf(city.id, owner));
    const { serverName, killerName } = cell?.buildBossData ?? {};
    // An empty name gets the placeholder as well as a missing one, and an unknown owner is drawn
    // as none.
    this.owner.show(SIDES[owner] ?? 'none', serverName || NOBODY);
    this.slayerLab.string = killerName || NOBODY;
    showRewards(this.rewards, city.awards, city.kill_award, RewardMark.Dragon);
    // One cell of the city within reach is enough, even if the tapped one is not.
    const isNear = city.grids.some((one) => campaign.getGridData(one)?.canSearch);
    const isOwn = cell?.getState(campaign.camp) === CampGridState.MY_CAMP;
    this.showOffer(isNear, isOwn ? '防 守' : '入 侵', city.consume);
  }

  /** Whoever comes into the fight leaves all windows behind. */
  protected go(): Promise<unknown> | undefined {
    const { city } = this;
    if (!city || !this.hasEnergy(city.consume)) return;
    // The city's own grid is kept, not the tapped cell, so the map later opens at the same place
    // for the whole city.
    campaign.curGrid = city.grid;
    return request(() => Spark104.requestEnterBossScene(city.id), 's_spark_exp_scene_enter_scene_17');
  }
}
