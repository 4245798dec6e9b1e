/*
 * Fits the inherited duel panels to the campaign: the fight comes from CampaignMgr, giving up goes
 * out through Spark104, and leaving the scene ends in returnToWar.
 */
import { GameEvent } from '../../../../config/GameEvent';
import { markup } from '../../../../engine/parts/markup';
import { Spark104 } from '../../../net/protocol/Spark104';
import { DuelPanels } from '../../commonComp/fights/DuelPanels';
import { CampaignMgr } from '../model/CampaignMgr';
import { returnToWar } from './returnToWar';

/** The main screen while the player fights the copy that guards a find. */
export class CampaignPVPCom extends DuelPanels {
  protected override readonly busyTip = markup`正在战斗中，不能操作`;

  override initUI(): void {
    super.initUI();
    this.listen(GameEvent.ARENA_BATTLE_INFO, this.showInfo);
  }
  override onLeaveScene(): void {
    super.onLeaveScene();
    returnToWar();
  }

  /**
   * A getter, so the current enterFubenVo is read at each access and no copy is kept here.
   */
  protected override get fight() {
    return CampaignMgr.instance.enterFubenVo;
  }
  protected override giveUp(): void {
    Spark104.requestPvpGiveUp();
  }
}
