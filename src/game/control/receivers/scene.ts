import { App } from '../../../App';
import { framework } from '../../../framework/Framework';
import { TimingType } from '../../../sdk/TimingType';
import { CameraController } from '../../camera/CameraController';
import { MapManager } from '../../map/MapManager';
import type { Receivers } from '../../net/protocol/BaseProtocol';

/** Until then another scene has opened. */
const ARRIVAL_MS = 1500;
const NOWHERE = -1;

/** There is a light around whoever has come by a teleport. */
function arrive(): void {
  MapManager.curMap?.mainPlayer?.arrive(MapManager.isTransfer);
  MapManager.isTransfer = false;
}

/** Whoever is still on his way then comes without a light. */
function arriveElsewhere(): void {
  if (MapManager.curMap?.sceneId === MapManager.getTargetSceneId()) arrive();
  else MapManager.isTransfer = false;
}

/** The server has put the player somewhere: into another scene, or elsewhere in this one. */
export const receiveScene = (): Receivers<0> => ({
  s_actor_enter_scene_13({ sid, fid, px, py }) {
    const maps = MapManager.instance;
    const place = { x: px, y: py };
    const isSame = maps.oldSceneId !== NOWHERE && maps.oldSceneId === sid && maps.oldFbId === fid;
    if (maps.oldFbId === NOWHERE) App.SdkManger.trackEvent(TimingType.REQ_SOCKET_LOGIN_SUCESS);
    maps.oldSceneId = sid;
    maps.oldFbId = fid;
    if (!isSame) {
      framework.timer.once(ARRIVAL_MS, MapManager, arriveElsewhere);
      return MapManager.enterMap(fid, sid, place);
    }
    const map = MapManager.curMap;
    if (map && MapManager.isMapLoading()) map.bornPoint = place;
    // His figure may still be on its way.
    for (const hero of App.UserController.heroInfo.voList) Object.assign(hero, { rebornPosX: px, rebornPosY: py });
    map?.mainPlayer?.stopMove(true);
    map?.mainPlayer?.setPosition(place);
    CameraController.instance?.setViewToPoint(px, py);
    arrive();
  },
});
