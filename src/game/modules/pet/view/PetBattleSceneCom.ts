/*
 * Runs the duel panels during a pet fight and decides whether the pets' window opens afterwards.
 * The result arrives while the scene still stands, so it is remembered until the scene is left.
 */
import { App } from '../../../../App';
import { AppConfig } from '../../../../AppConfig';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { PetAdventrue103 } from '../../../net/protocol/PetAdventrue103';
import { DuelPanels } from '../../commonComp/fights/DuelPanels';
import { petAdventrueDataManager as trips } from '../model/PetAdventrueDataManager';

const EXPEDITIONS = 3;

/** The main screen while the player drives a robber away. */
export class PetBattleSceneCom extends DuelPanels {
  private isWin = false;

  override initUI(): void {
    super.initUI();
    this.listen(GameEvent.PET_BATTLE_RESULT_CHANGE, this.onResult);
    this.listen(GameEvent.PET_BATTLE_INFO, this.showInfo);
  }

  override onLeaveScene(): void {
    super.onLeaveScene();
    // The window returns after a win, and then just when the flag in AppConfig was set.
    if (this.isWin && AppConfig.petExploreRobSelf) App.ViewManager.show(ViewId.PET_VIEW, [EXPEDITIONS]);
    // Cleared after every fight, won or lost, so it can't carry over to the next.
    AppConfig.petExploreRobSelf = false;
  }

  protected override get fight() {
    return trips.getEnterFubenVo();
  }

  private onResult({ win }: { readonly win: number }): void {
    this.isWin = win === 1;
    this.finish();
  }
  protected override giveUp(): void {
    // Cleared before the request, so leaving after giving up doesn't open the window.
    AppConfig.petExploreRobSelf = false;
    PetAdventrue103.sendPetAdventrueGiveUp();
  }
}
