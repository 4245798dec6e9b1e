import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { distance, type Point } from '../../../../engine/node/space';
import { MapHelper } from '../../../map/MapHelper';
import { MapManager } from '../../../map/MapManager';
import type { MyPlayer } from '../../../unit/actor/player/MyPlayer';
import type { Npc } from '../../../unit/npc/Npc';
import { HeroManager } from '../../../unit/team/HeroManager';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { walkTo } from '../../commonComp/fights/walkTo';
import { SecretRealmAutoExecuteController } from './SecretRealmAutoExecuteController';

enum Step {
  Staying,
  /** He stands at the door. */
  Waiting,
  Leaving,
}
/** Pixels from the door. Whoever stands there already may be pushed a little. */
const REACH: Readonly<Record<Step, number>> = { [Step.Staying]: 200, [Step.Waiting]: 300, [Step.Leaving]: 300 };
/** Pixels from the hero to the place where it appears. */
const [FAR, NEAR] = [500, 300] as const;

const run = BoxBagMgr.instance;
export const heroNow = (): MyPlayer | null => {
  const hero = MapManager.curMap?.mainPlayer;
  return hero?.isValidUnit() && !hero.isDie() ? hero : null;
};

/**
 * Out of the secret realm, once its run is over: a door appears beside the hero, and whoever stands still there for a second is
 * taken away.
 */
export class WayOut {
  private step = Step.Staying;
  /** Where the door has just appeared. */
  private place: Point | null = null;

  /** Once a second. */
  tick(): void {
    if (HeroManager.instance.isSteered) this.stay();
    else if (run.isOver && this.step !== Step.Leaving && !SecretRealmAutoExecuteController.instance.isRunning)
      this.stand();
    if (!run.isOver || !run.isWin) return;
    this.showDoor();
    this.place = null;
  }
  private stand(): void {
    if (!this.isAtDoor) this.stay();
    else if (this.step === Step.Waiting) this.leave();
    else this.step = Step.Waiting;
  }
  /** The player sends him there. */
  walk(): void {
    const { door } = run;
    if (!door || !run.isOver || this.step === Step.Leaving) return;
    this.stay();
    walkTo(door.node, (end) => (end && this.isAtDoor ? this.leave() : this.stay()));
  }
  /** Something has held him back. */
  stay(): void {
    this.step = Step.Staying;
  }

  private get isAtDoor(): boolean {
    const hero = heroNow();
    const { door } = run;
    if (!hero || !door || HeroManager.instance.isSteered) return false;
    return distance(hero.position, door.node) <= REACH[this.step];
  }
  private leave(): void {
    if (this.step === Step.Leaving) return;
    this.step = Step.Leaving;
    App.EventManager.emitEvent(GameEvent.START_TRANSFER, 0, run.showResult, run);
  }

  /** Anew whenever the server speaks of a run that was won: then it comes after him. Null if it doesn't appear now. */
  placeDoor(): Npc | null {
    const hero = heroNow();
    if (!hero || !run.isOver || this.place || !run.door) return null;
    this.place = MapHelper.getRandomPassAblePoint(hero.position, FAR, NEAR);
    return this.showDoor();
  }
  private showDoor(): Npc | null {
    const { door } = run;
    if (!door || !this.place) return null;
    door.placeAt(this.place);
    door.playAni('begin', false, () => door.playAni('animation', true));
    return door;
  }
}
