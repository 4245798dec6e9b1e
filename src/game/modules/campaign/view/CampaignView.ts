import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SparkExpBuildEx } from '../../../../config/newCfg/world/campaign';
import type { Node } from '../../../../engine/node/Node';
import type { Prefab } from '../../../../engine/prefab/prefab';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import { CampGridType } from '../model/CampaignGridVo';
import { CampaignMgr, type CampaignTask } from '../model/CampaignMgr';
import { siteAt } from '../model/sites';
import type { Holding } from './CampaignBuildItem';

const campaign = CampaignMgr.instance;
/** Pixels of the panel: above its tasks, and for each of those that are seen at once. */
const [HEADING, TASK, SEEN] = [48, 66, 4];
const CITY = 'city';

/** The map of the war with all that stands around it: errands, cities and finds. */
export class CampaignView extends BasePage<readonly [cell: number] | undefined> {
  tasks!: Node;
  taskListView!: VirtualViewList<CampaignTask>;
  buildingListView!: VirtualViewList<Holding>;
  /** Wider than the cells of finds. */
  city!: Prefab<Holding>;

  protected override onLoad(): void {
    this.buildingListView.RegisterTemplate(CITY, this.city);
    this.redrawOn(['CAMPAIGN_INFO', 'CAMPAIGN_GRID_CHANGE', 'CAMPAIGN_BOSS_CHANGE'], this.updateBuildList);
    this.redrawOn(['CAMPAIGN_TASK_CHANGE'], this.updateTaskList);
  }
  protected override onEnable(): void {
    this.updateBuildList();
    this.updateTaskList();
  }
  override onPage(): void {
    const cell = this.viewData?.[0] ?? -1;
    if (cell >= 0) App.EventManager.emitEvent(GameEvent.CAMPAIGN_MAP_POSITION, cell, true);
  }

  /** One's own town, the dragons from the greatest on, and what one's side has found. */
  private updateBuildList(): void {
    const others = CFG_SparkExpBuildEx.getList().slice(2);
    const cities = [CFG_SparkExpBuildEx.getOrNull(campaign.camp), ...others.slice(-1), ...others.slice(0, -1)];
    const finds = campaign
      .getMyBuildList()
      .filter(({ gridData }) => gridData!.type >= CampGridType.BUILD_EVENT)
      .map(({ index }) => index);
    const holdings = [...cities.map((city) => city?.grid ?? -1), ...finds].flatMap((cell): Holding[] => {
      const site = siteAt(cell);
      return site ? [{ site, cell }] : [];
    });
    this.buildingListView.UpdateData(
      holdings,
      holdings.map(({ site }) => (site.isCity ? CITY : '')),
    );
  }
  private updateTaskList(): void {
    const tasks = campaign.getTaskDataList();
    this.tasks.active = tasks.length > 0;
    this.tasks.height = HEADING + TASK * Math.min(tasks.length, SEEN);
    this.taskListView.UpdateData(tasks);
  }
}
