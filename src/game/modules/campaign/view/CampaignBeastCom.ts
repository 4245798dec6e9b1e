import type { Label } from '../../../../engine/components/Label';
import { markup } from '../../../../engine/parts/markup';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import { Spark104 } from '../../../net/protocol/Spark104';
import { ColorUtils } from '../../../utils/ColorUtils';
import { BossHealth } from '../../commonComp/BossHealth';
import { askToQuit } from '../../msgBox/model/askToQuit';
import { CampType } from '../model/CampaignGridVo';
import { CampaignMgr } from '../model/CampaignMgr';
import type { CamBagItem } from './CamBagItem';
import { returnToWar } from './returnToWar';

const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
  { nodePath: 'darkBg', active: true },
];

/** The main screen while the player fights a beast of the war: how it fares, and what it guards. */
export abstract class CampaignBeastCom extends BaseCom {
  titleLab!: Label;
  serverLab!: Label;
  drops!: CellRow<CamBagItem>;
  quitBtn!: UIButton;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    this.quitBtn.setOnClick(this.quit, this);
  }
  private quit(): void {
    const isOver = (): boolean => !!this.node.getComponentInChildren(BossHealth)?.isFelled;
    const leave = (): void => Spark104.requestExitFuben();
    if (isOver()) leave();
    else askToQuit(markup`现在退出，用掉的体力不会退回，它受的伤还在`, isOver, leave);
  }
  override onLeaveScene(): void {
    super.onLeaveScene();
    returnToWar();
  }

  protected colorOf(town: string): number {
    const red = CampaignMgr.instance.getServerInfo(CampType.RED)?.serverName;
    return town === red ? ColorUtils.RED : ColorUtils.BLUE;
  }
}
