import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import type { Label } from '../../../../engine/components/Label';
import type { ProgressBar } from '../../../../engine/components/ProgressBar';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import { MapManager } from '../../../map/MapManager';
import { Spark104 } from '../../../net/protocol/Spark104';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';
import { ColorUtils } from '../../../utils/ColorUtils';
import type { MonsterFace } from '../../commonComp/MonsterFace';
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
  face!: MonsterFace;
  bar!: ProgressBar;
  barLab!: Label;
  drops: CamBagItem[] = [];
  quitBtn!: UIButton;
  private boss: VoMonster | null = null;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    this.listen(GameEvent.ADD_UNIT, this.notice);
    this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.CREATURE_HP), (handle) => {
      if (handle === this.boss?.acModel.handler) this.showHealth();
    });
    this.quitBtn.setOnClick(() => Spark104.requestExitFuben(), this);
  }
  /** It may have been there first. */
  override onEnterScene(): void {
    super.onEnterScene();
    this.showHealth();
    for (const unit of MapManager.curMap?.getBoss() ?? []) this.notice(unit);
  }
  override onLeaveScene(): void {
    super.onLeaveScene();
    returnToWar();
  }

  private notice(unit: Unit): void {
    const { data } = unit;
    if (unit.isDie() || !(data instanceof VoMonster) || !data.isBoss) return;
    this.boss = data;
    this.face.show(data.idExcel);
    this.showHealth();
  }
  private showHealth(): void {
    const { hp = 0, maxHp = 0 } = this.boss?.acModel ?? {};
    const share = maxHp > 0 ? hp / maxHp : 0;
    this.bar.value = share;
    this.barLab.string = `${Math.floor(100 * share)}%`;
  }

  protected colorOf(town: string): number {
    const red = CampaignMgr.instance.getServerInfo(CampType.RED)?.serverName;
    return town === red ? ColorUtils.RED : ColorUtils.BLUE;
  }
}
