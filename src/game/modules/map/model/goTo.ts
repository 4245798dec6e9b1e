import { App } from '../../../../App';
import type { Point } from '../../../../engine/node/space';
import { GameController } from '../../../control/GameController';
import { PrivilegeMgr } from '../../../data/PrivilegeMgr';
import { MapManager } from '../../../map/MapManager';
import { CELL, rideTo } from '../../../map/teleport';
import { Misc15 } from '../../../net/protocol/Misc15';

export { CELL };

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
  rideTo(place);
}
