import { BComponent } from '../../../component/base/BComponent';
import { MapManager } from '../../../map/MapManager';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import { FightEvent } from '../../../unit/fight/FightEvent';
import { HeroManager } from '../../../unit/team/HeroManager';
import { AutoAttackController } from './AutoAttackController';

/** Seconds between two looks at him. */
const LOOK = 0.5;

/** On a run: the hero who fights by himself does so again after whatever has stopped him, unless the player has. */
export class AutoAgain extends BComponent {
  /** Whether there is a fight now. */
  isFight = (): boolean => true;
  private isWanted = true;

  protected override onLoad(): void {
    this.listen(FightEvent.START_AUTO_ATTACK, (_name, isOn, byPlayer) => {
      if (isOn || byPlayer) this.isWanted = isOn;
    });
    this.schedule(this.look, LOOK);
  }

  private look(): void {
    const auto = AutoAttackController.instance;
    const hero = MapManager.curMap?.mainPlayer;
    if (this.isWanted && !auto.isAutoAttacking && hero && isFree(hero) && this.isFight()) auto.startAutoAttack();
  }
}

/** Neither dead nor in somebody else, and not sent anywhere by the player. */
const isFree = (hero: MyPlayer): boolean =>
  !hero.isDie() &&
  !hero.data.isAttachment &&
  !HeroManager.instance.isSteered &&
  !hero.isNavMove() &&
  !hero.isRunningPro();
