import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { ViewId } from '../../../../config/ViewConst';
import { distance } from '../../../../engine/node/space';
import { MapManager } from '../../../map/MapManager';
import type { Npc } from '../../../unit/npc/Npc';
import { NpcManager } from '../../../unit/npc/NpcManager';
import { HeroManager } from '../../../unit/team/HeroManager';
import { BoxBagMgr } from '../../boxBag/model/BoxBagMgr';
import { walkTo } from '../../commonComp/walkTo';
import { SecretRealmAutoExecuteController } from './SecretRealmAutoExecuteController';

enum Step {
  Staying,
  /** He stands at the door. */
  Waiting,
  Leaving,
}
/** Pixels from the door. Whoever stands there already may be pushed a little. */
const REACH: Readonly<Record<Step, number>> = { [Step.Staying]: 200, [Step.Waiting]: 300, [Step.Leaving]: 300 };

const bags = BoxBagMgr.instance;
export const doorNow = (): Npc | null => {
  const door = NpcManager.instance.getTaskNpc(BoxBagMgr.DOOR_NPC_ID);
  return door?.isValid ? door : null;
};

/** Out of the secret realm, once its run is over: whoever stands still at the door for a second is taken away. */
export class WayOut {
  private step = Step.Staying;

  /** Once a second. */
  tick(): void {
    if (HeroManager.instance.isSteered) return this.stay();
    if (!bags.isOver || this.step === Step.Leaving || SecretRealmAutoExecuteController.instance.isRunning) return;
    if (!this.isAtDoor) this.stay();
    else if (this.step === Step.Waiting) this.leave();
    else this.step = Step.Waiting;
  }
  /** The player sends him there. */
  walk(): void {
    const door = doorNow();
    if (!door || !bags.isOver || this.step === Step.Leaving) return;
    this.stay();
    walkTo(door.node, (end) => (end && this.isAtDoor ? this.leave() : this.stay()));
  }

  private get isAtDoor(): boolean {
    const hero = MapManager.curMap?.mainPlayer;
    const door = doorNow();
    if (!door || !hero?.isValidUnit() || hero.isDie() || HeroManager.instance.isSteered) return false;
    return distance(hero.position, door.node) <= REACH[this.step];
  }
  private leave(): void {
    if (this.step === Step.Leaving) return;
    this.step = Step.Leaving;
    App.EventManager.emitEvent(GameEvent.START_TRANSFER, 0, this.showResult, this);
  }
  /** Something has held him back. */
  stay(): void {
    this.step = Step.Staying;
  }

  showResult(): void {
    if (bags.isWin) App.ViewManager.show(ViewId.ABYSS_WIN_VIEW);
    else App.ViewManager.show(ViewId.ABYSS_FAIL_VIEW, { isDead: false });
  }
}
