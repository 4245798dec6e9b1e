import { App } from '../../../../App';
import { GameEvent } from '../../../../config/GameEvent';
import type { Point } from '../../../../engine/node/space';
import { GameController } from '../../../control/GameController';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { MapManager } from '../../../map/MapManager';
import { Misc15 } from '../../../net/protocol/Misc15';

/** Pixels of a cell, in which the server counts. */
export const CELL = 100;
/** Ways to mount: before a walk. */
const FOR_WALK = 4;

/** Sends the hero to a place that the player has pointed at on a map. He mounts first if he can. */
export function goTo(place: Point): void {
  const map = MapManager.curMap;
  const hero = map?.mainPlayer;
  if (!hero || hero.isDie() || GameController.instance.checkSecretRealmAutoExcute(true)) return;
  if (PrivilegeMgr.instance.canFingerPos() && map.fbId <= 0) {
    hero.stopNavMove();
    return Misc15.sendFingerTel(map.sceneId, Math.floor(place.x / CELL), Math.floor(place.y / CELL));
  }
  App.showGuide = false;
  const { wearHorseId, isRide } = hero.data;
  if (wearHorseId && !isRide) {
    if (hero.isPreRiding) return;
    App.EventManager.emitEvent(GameEvent.CLICK_RIDE_ON_MINI_MAP);
    Misc15.sendRide(wearHorseId, FOR_WALK);
  }
  hero.navTo(place, null, { isOrder: true });
}
