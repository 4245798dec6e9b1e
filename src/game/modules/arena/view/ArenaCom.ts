import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { entry } from '../../../control/entry';
import { Arena101 } from '../../../net/protocol/Arena101';
import { DuelPanels } from '../../commonComp/fights/DuelPanels';
import { ArenaMgr, WON } from '../model/ArenaMgr';

const arena = ArenaMgr.instance;

/** The main screen during a duel in the arena. */
export class ArenaCom extends DuelPanels {
  override initUI(): void {
    super.initUI();
    this.listen(GameEvent.ARENA_BATTLE_RESULT_CHANGE, this.onResult);
    this.listen(GameEvent.ARENA_BATTLE_INFO, this.showInfo);
  }

  override onEnterScene(): void {
    super.onEnterScene();
    if (arena.getResultVo()) this.onResult(); // it was over before this page was ready
  }
  /** The next challenge begins where this one did, unless the player leaves the game. */
  override onLeaveScene(): void {
    super.onLeaveScene();
    arena.setCurrentEnemy(null);
    if (App.acModel && entry.isInGame) App.ViewManager.show(ViewId.ARENA_VIEW);
  }

  protected override get fight() {
    return arena.getEnterFubenVo();
  }

  private onResult(): void {
    this.finish();
    App.ViewManager.show(arena.getResultVo()?.win === WON ? ViewId.ARENA_WIN_VIEW : ViewId.ARENA_FAIL_VIEW);
  }
  protected override giveUp(): void {
    Arena101.requestArenaGiveUpBattle();
  }
}
