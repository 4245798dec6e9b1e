import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFG_SparkExpBuildEx } from '../../../../config/newCfg/world/campaign';
import type { Node } from '../../../../engine/node/Node';
import type { VirtualViewList } from '../../../../framework/game/VirtualList/VirtualViewList';
import { BasePage } from '../../../component/base/BasePage';
import { CampaignMgr, type CampaignTask } from '../model/CampaignMgr';
import type { Holding } from './CampaignBuildItem';
import { cityOf, findOf } from './CampaignDefind';

const campaign = CampaignMgr.instance;
/** Pixels of the panel: above its tasks, and for each of those that are seen at once. */
const [HEADING, TASK, SEEN] = [48, 66, 4];

/** The map of the war with all that stands around it: errands, cities and finds. */
export class CampaignView extends BasePage<readonly [cell: number] | undefined> {
  tasks!: Node;
  taskListView!: VirtualViewList<CampaignTask>;
  buildingListView!: VirtualViewList<Holding>;

  protected override onLoad(): void {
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
    const cities = CFG_SparkExpBuildEx.getList().slice(2);
    const ids = [campaign.camp, ...cities.slice(-1), ...cities.slice(0, -1)].map((city) =>
      typeof city === 'object' ? city.id : city,
    );
    const holdings = ids.flatMap((id): Holding[] => {
      const cell = CFG_SparkExpBuildEx.getOrNull(id)?.grid ?? -1;
      const owner = campaign.getGridData(cell)?.gridData?.owner ?? 0;
      const site = cityOf(id, owner);
      return site ? [{ site, cell, owner }] : [];
    });
    const finds = campaign.getMyBuildList().flatMap((cell): Holding[] => {
      const site = findOf(cell);
      return site ? [{ site, cell: cell.index, owner: campaign.camp }] : [];
    });
    this.buildingListView.UpdateData([...holdings, ...finds]);
  }
  private updateTaskList(): void {
    const tasks = campaign.getTaskDataList();
    this.tasks.active = tasks.length > 0;
    this.tasks.height = HEADING + TASK * Math.min(tasks.length, SEEN);
    this.taskListView.ShowData(tasks);
  }
}
