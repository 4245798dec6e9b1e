import { App } from '../../../../../App';
import { AppConfig } from '../../../../../AppConfig';
import { GameEvent } from '../../../../../config/GameEvent';
import { framework } from '../../../../../framework/Framework';
import { TimeEvent } from '../../../../../manager/TimeManager';
import { neighbours } from '../../../../../neighbours';
import { BComponent } from '../../../../component/base/BComponent';
import { Team20 } from '../../../../net/protocol/Team20';

const TEAM_SECONDS = 3;

/** What the main screen asks the server and the clock while the player does something else. */
export class EachSecond extends BComponent {
  private lastTeamUpdate = 0;

  protected override onLoad(): void {
    framework.message.on(TimeEvent.SecondUpdate, this.onSecondUpdate);
    this.listen(GameEvent.ABYSS_FUBEN_COUNT_DOWN_START, this.awaitDungeon);
  }
  protected override onDestroy(): void {
    framework.message.off(TimeEvent.SecondUpdate, this.onSecondUpdate);
  }

  private readonly onSecondUpdate = (): void => {
    const { MinRobTime, MinAdventrueTime } = neighbours.PetAdventrueDataManager;
    askForDots('petRobRedPoint1', MinRobTime);
    askForDots('petRobRedPoint2', MinAdventrueTime);
    if ((App.acModel?.teamId ?? 0) > 0) this.updateTeam();
  };

  /** A dungeon that has opened by chance closes again. */
  private awaitDungeon(): void {
    this.unschedule(this.closeDungeon);
    const dungeon = neighbours.BoxBagMgr.getTriggerFubenData();
    if (!dungeon || dungeon.id <= 0) return;
    const seconds = Math.ceil(App.TimeManager.getLeftTimeBySerEnd(dungeon.time) / 1000);
    this.scheduleOnce(this.closeDungeon, Math.max(0, seconds));
  }
  private closeDungeon(): void {
    App.EventManager.emitEvent(GameEvent.ABYSS_TRIGGER_DATA_UPDATE);
  }

  private updateTeam(): void {
    const now = App.TimeManager.serverTime;
    if (now - this.lastTeamUpdate >= TEAM_SECONDS) {
      this.lastTeamUpdate = now;
      Team20.sendRefreshActor();
    }
    Team20.sendMemHpUpdate();
  }
}

/** Once an expedition is over, its dot needs no more looks. Whoever begins another one clears the flag. */
function askForDots(flag: 'petRobRedPoint1' | 'petRobRedPoint2', end: number): void {
  if (AppConfig[flag]) return;
  AppConfig[flag] = App.TimeManager.getLeftTimeBySerEnd(end) <= 0;
  App.EventManager.emitEvent(GameEvent.PET_ADVENTURE_RED_POINT_REFRESH);
}
