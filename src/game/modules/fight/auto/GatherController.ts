/*
 * Finds the gatherable monster nearest to the hero, has a button offered for it, and carries a
 * gathering through from the request to the final report. A tap sends a request through Skill5;
 * onStartGatherMonster then remembers the spot and starts the hero's progress bar, and finish()
 * reports success for it. The remembered spot is what marks a gathering as running, so it is
 * dropped on finishing and on a failed result.
 */
import { gameProto } from '#proto';
import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import { CFGGlobalDefine } from '../../../../config/newCfg/core/CFGGlobalDefine';
import { Logger } from '../../../../framework/log/Logger';
import { MapManager } from '../../../map/MapManager';
import { Skill5 } from '../../../net/protocol/Skill5';
import type { Unit } from '../../../unit/base/Unit';
import { VoMonster } from '../../../unit/VoMonster';

const { enGatherMonster } = gameProto.enum_def.EntityType;
const { ORIT_Gather } = gameProto.enum_def.OperationResultIndexType;
/** Milliseconds in which a second tap is the same one. */
const PAUSE = 100;

const isSpot = ({ data }: Unit): boolean => data instanceof VoMonster && data.cfgMonster?.race === enGatherMonster;

/** Things on the map that the hero gathers: he stands there until the bar over him is full. */
export class GatherController {
  static readonly instance = new GatherController();
  private spot: Unit | null = null;
  private lastRequest = 0;
  private shown: Unit | null = null;

  get gatheringMonster(): boolean {
    return !!this.spot;
  }

  /** Shows the button beside a spot, while he is near enough. */
  update(): void {
    const map = MapManager.curMap;
    const hero = map?.mainPlayer;
    // A missing or unreadable setting counts as 0, which leaves only spots at distance 0 in reach.
    const reach = Number(CFGGlobalDefine.getByKey('building_distance')) || 0;
    let nearest: Unit | null = null;
    let distance = reach;
    if (hero && !hero.isDie())
      for (const unit of map.monsterList) {
        if (!isSpot(unit) || unit.isDie()) continue;
        const away = hero.getDistance(unit);
        // The limit shrinks with each spot accepted. With a reach of 240 and spots at 200, 220 and
        // 150, the first is taken, the second skipped and the third wins; of two equally far the
        // later one wins.
        if (away > distance) continue;
        nearest = unit;
        distance = away;
      }
    // The event goes out only when the nearest spot changes, which includes the change to none.
    if (nearest === this.shown) return;
    this.shown = nearest;
    App.EventManager.emitEvent(GameEvent.SHOW_GATHER_BUTTON, !!nearest, nearest);
  }

  onStartGather(spot: Unit | null): void {
    const hero = MapManager.curMap?.mainPlayer;
    const now = Date.now();
    if (!hero || now - this.lastRequest < PAUSE) return;
    // Set before the next check, so a tap turned down because of another bar starts the pause too.
    this.lastRequest = now;
    if (hero.isRunningPro()) return Logger.log('正在进行其他读条');
    if (spot?.isValidUnit()) Skill5.sendGatherMonster(spot.data.unitId);
    else App.showTip('距离宝箱过远');
  }

  onStartGatherMonster(handler: string, milliseconds: number): void {
    const map = MapManager.curMap;
    const spot = map?.getEntityByHandle(handler);
    if (!spot || milliseconds <= 0) return;
    this.spot = spot;
    map?.mainPlayer?.beginPro(
      milliseconds,
      () => this.finish(),
      () => this.clear(),
    );
  }
  private finish(): void {
    const { spot } = this;
    // Empties the field first; the local copy still holds the spot for the check and the message
    // below.
    this.clear();
    if (!spot?.isValidUnit()) return;
    spot.playAnim('fx', false);
    Skill5.sendGatherMonsterSuccess(spot.data.unitId);
  }

  /** Somebody else was faster, or he was struck. */
  onServerOperatorResult(succeeded: boolean, operation: number): void {
    if (operation !== ORIT_Gather || succeeded) return;
    this.clear();
    const hero = MapManager.curMap?.mainPlayer;
    if (hero?.isRunningPro()) hero.interruptPro();
  }

  clear(): void {
    this.spot = null;
  }
}
