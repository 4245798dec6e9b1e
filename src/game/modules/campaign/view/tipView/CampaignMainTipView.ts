/*
 * Fills the tip of a main town: its name and picture, its owner, the share of the map that owner
 * holds, and the merged rewards of his income sites. The cell index from the view data gives the
 * owner's camp, and the camp gives the server record and the site list. `start` does all of it in
 * one pass and leaves early if the cell is no town or the camp has no server record, so whatever
 * comes after that point stays unfilled.
 */
import { CFG_SparkExpEvent, CFG_SparkExpeditionBase } from '../../../../../config/autoCFG/ConfigInterface';
import { CFG_SparkExpBuildEx } from '../../../../../config/newCfg/world/campaign';
import type { RewardList } from '../../../../../config/struct/cells';
import type { Label } from '../../../../../engine/components/Label';
import type { VirtualViewList } from '../../../../../framework/game/VirtualList/VirtualViewList';
import { GlobalFunc } from '../../../../../manager/GlobalFunc';
import { BaseView } from '../../../../component/base/BaseView';
import type { VoItemData } from '../../../bag/model/VoItemData';
import type { OwnerBand } from '../../../commonComp/fights/OwnerBand';
import { showReward } from '../../../commonComp/rewards/showReward';
import { type CampaignGridVo, CampGridType } from '../../model/CampaignGridVo';
import { CampaignMgr } from '../../model/CampaignMgr';
import { cityOf } from '../../model/sites';
import type { CampaignBuild } from '../CampaignBuild';
import { showOwner } from './CellTipView';

const campaign = CampaignMgr.instance;

/** What a cell will bring its town at midnight. */
function incomeOf({ index, gridData }: CampaignGridVo): RewardList {
  // A town's own awards win over an event on the same cell. A cell that is neither gives an empty
  // list, which adds nothing once the lists are flattened.
  const city = CFG_SparkExpBuildEx.getBuildByGrid(index);
  if (city) return city.awards;
  if (gridData?.type !== CampGridType.BUILD_EVENT) return [];
  const event = CFG_SparkExpEvent.getByKeys(gridData.type, gridData.id);
  if (!event) console.error(`星火远征事件配置不存在 建筑事件: ${gridData.type}, ${gridData.id}`);
  return event?.awards ?? [];
}

/** One of the two towns: how much of the land it has lit, and what that brings today. */
export class CampaignMainTipView extends BaseView<readonly [cell: number]> {
  override showMask = true;
  override canClickBgClose = true;

  titleLab!: Label;
  build!: CampaignBuild;
  owner!: OwnerBand;
  shareLab!: Label;
  sitesLab!: Label;
  descLab!: Label;
  list!: VirtualViewList<VoItemData>;

  protected override start(): void {
    const [index] = this.viewData;
    // Missing grid data counts as camp 0.
    const camp = campaign.getGridData(index)?.gridData?.owner ?? 0;
    const city = CFG_SparkExpBuildEx.getMultiBuildByGrid(index);
    if (!city) return;
    this.descLab.string = CFG_SparkExpeditionBase.getOrign()?.main_build_desc ?? '';
    this.titleLab.string = city.name;
    this.build.show(cityOf(city.id, camp));
    showOwner(this.owner, camp);
    const server = campaign.getServerInfo(camp);
    if (!server) return console.error(camp ? 'serverInfo is null' : '主城不可能为0');

    const total = campaign.getTotalGridCount();
    // With 30 of 400 cells this reads 7.50%. A total of 0 gives 0.00% instead of a division by
    // zero.
    this.shareLab.string = `${(total ? (100 * server.gridCount) / total : 0).toFixed(2)}%`;
    const sites = campaign.getIncomeBuildList(camp);
    // An empty list would otherwise read -1.
    this.sitesLab.string = `${Math.max(0, sites.length - 1)}`; // without the town itself
    const items = GlobalFunc.parseItems(sites.flatMap(incomeOf)).filter((item) => item !== null);
    this.list.SetCallbacks({ onItemUpdate: showReward });
    // Equal items are merged before sorting, so each sum takes one place, with the highest colour
    // first.
    this.list.ShowData(GlobalFunc.mergeSameItem(items).sort((a, b) => b.getShowColor() - a.getShowColor()));
  }
}
