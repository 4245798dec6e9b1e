import { App } from '../../../../App';
import type { Point } from '../../../../engine/node/space';
import { GameController } from '../../../control/GameController';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { MapManager } from '../../../map/MapManager';
import { CELL, rideTo } from '../../../map/teleport';
import { Misc15 } from '../../../net/protocol/Misc15';

export { CELL };

/** Sends the hero to a place that the player has pointed at on a map, on his mount if he can. True if he is on his way. */
export function goTo(place: Point): boolean {
  const map = MapManager.curMap;
  const hero = map?.mainPlayer;
  if (!hero || hero.isDie() || GameController.instance.checkSecretRealmAutoExcute(true)) return false;
  if (PrivilegeMgr.instance.canFingerPos() && map.fbId <= 0) {
    hero.forgetOrders();
    Misc15.sendFingerTel(map.sceneId, Math.floor(place.x / CELL), Math.floor(place.y / CELL));
    return false;
  }
  App.showGuide = false;
  rideTo(place);
  return true;
}
