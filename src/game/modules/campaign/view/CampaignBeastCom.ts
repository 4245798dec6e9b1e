/*
 * Holds what the fight screens for beasts of the war share: which parts of the main screen are
 * shown, the button to quit, and the way back to the war once the scene is left. A subclass fills
 * in the title, town and drops, and calls the inherited initUI from its own.
 */
import type { Label } from '../../../../engine/components/Label';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { CellRow } from '../../../component/lists/CellRow';
import { Spark104 } from '../../../net/protocol/Spark104';
import { ColorUtils } from '../../../utils/ColorUtils';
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
    // This only asks to leave. The way back is taken in onLeaveScene.
    this.quitBtn.setOnClick(() => Spark104.requestExitFuben(), this);
  }
  override onLeaveScene(): void {
    super.onLeaveScene();
    returnToWar();
  }

  /**
   * Towns are told apart by name. Whatever is not the red town's name gets blue, also while
   * nothing is known of the red town.
   */
  protected colorOf(town: string): number {
    const red = CampaignMgr.instance.getServerInfo(CampType.RED)?.serverName;
    return town === red ? ColorUtils.RED : ColorUtils.BLUE;
  }
}
