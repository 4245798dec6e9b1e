import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { dynEvent, GameEvent } from '../../../../config/GameEvent';
import { CFG_PropId_Const as Prop } from '../../../../config/newCfg/core/CFG_PropId_Const';
import { ViewId } from '../../../../config/ViewConst';
import type { Node } from '../../../../engine/node/Node';
import { BaseCom, type UINodeConfig } from '../../../component/base/BaseCom';
import type { UIButton } from '../../../component/buttons/UIButton';
import type { ActorPropertyModel } from '../../../data/ActorPropertyModel';
import { MapManager } from '../../../map/MapManager';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import type { Duel } from '../../commonComp/Duel';
import { AutoAttackController } from '../../fight/auto/AutoAttackController';
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';

/** What can't be used here would only be in the way. */
const NODES: readonly UINodeConfig[] = [
  { nodePath: 'taskCom', active: false },
  { nodePath: 'activityCom', active: false },
  { nodePath: 'top', active: false },
  { nodePath: 'darkBg', active: true },
];
const EXPEDITIONS = 3;

/** The main screen while the player drives a robber away: he fights by himself. */
export class PetBattleSceneCom extends BaseCom {
  info!: Node;
  duel!: Duel;
  quitBtn!: UIButton;
  background!: UIButton;
  private isWin = false;

  override getUINodeConfigs(): readonly UINodeConfig[] {
    return NODES;
  }

  override initUI(): void {
    this.listen(GameEvent.PET_BATTLE_RESULT_CHANGE, this.onResult);
    this.listen(GameEvent.PET_BATTLE_INFO, this.showInfo);
    this.listen(GameEvent.ADD_UNIT, (unit) => !unit.isDie() && !unit.isMainPlayer() && this.showFighters());
    this.listen(dynEvent(GameEvent.ACMODEL_PROP, Prop.CREATURE_HP), this.showHealth);
    this.quitBtn.setOnClick(this.giveUp, this);
    this.background.setOnClick(() => App.showTip('竞技场战斗中，不能操作'), this);
  }

  override onEnterScene(): void {
    super.onEnterScene();
    AutoAttackController.instance.startAutoAttack();
    App.EventManager.emitEvent(GameEvent.HIDE_TARGET_NODE);
    this.showInfo();
  }
  override onLeaveScene(): void {
    super.onLeaveScene();
    AutoAttackController.instance.stopAutoAttack(false);
    if (this.isWin && AppConfig.petExploreRobSelf) App.ViewManager.show(ViewId.PET_VIEW, [EXPEDITIONS]);
    AppConfig.petExploreRobSelf = false;
  }

  private get fighters(): readonly (ActorPropertyModel | null)[] {
    return [App.acModel, MapManager.curMap?.getOtherPlayerList()[0]?.data.acModel ?? null];
  }

  private showInfo(): void {
    this.duel.time.startMs(trips.getEnterFubenVo().lastTime * 1000);
    this.showFighters();
  }
  private showFighters(): void {
    const { fighters } = this;
    fighters[1]?.setPropValue(Prop.CREATURE_ATTACK, trips.getEnterFubenVo().attack);
    this.duel.show(fighters);
  }
  private showHealth(): void {
    this.duel.showHealth(this.fighters);
  }

  private onResult({ win }: { readonly win: number }): void {
    this.duel.time.stop();
    this.isWin = win === 1;
    this.info.active = false;
  }
  private giveUp(): void {
    AppConfig.petExploreRobSelf = false;
    PetAdventrue103.sendPetAdventrueGiveUp();
  }
}
